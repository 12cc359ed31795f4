/*
 * Builds the Christmas parts of a menu in code and ties them to one ChristmasSetting, which holds
 * the state and answers the clicks. Build adds that component first, because the other methods
 * write the objects they make into its fields and hand its methods to their buttons. Inside makes
 * an object the parent of what is created until its using ends, and Here names that object
 * meanwhile. A click on the box leads through the parental gate to the share card; the gift panel
 * and the continue card wait beside it in the same panel.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Everything that Christmas brings to a menu: the box in its corner, the way to the gift, snow, Santa and music. The menu
/// names its own music and the parts that make room.
/// </summary>
[Template("Prefabs/ChristmasTheme")]
sealed class ChristmasThemeTemplate : GameDesign
{
    /// <summary>The snow falls before the menu and behind its sheets.</summary>
    private const int ThemeDepth = 5, BoxDepth = 7, CardDepth = 200;

    protected override void Build()
    {
        var theme = Here.Add<ChristmasSetting>();
        Dress(theme);
        Boxes(theme);
        // One panel at depth 200 holds the veil and all three cards, so the theme can switch them
        // together. It lies above the box at 7 and below the gate at 220.
        using (Inside(Panel("Share", CardDepth)))
        {
            theme.christmasSharePanel = Here;
            Veil();
            theme.shareCardPanel = ShareCard(theme);
            theme.afterSharePanel = GiftPanel(theme);
            theme.continueCardPanel = ContinueCard(theme);
        }
        theme.christmasAudio = Resources.Sound("music/christmas");
        theme.christmasMusicObject = Sound("Christmas music", theme.christmasAudio, loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).Hidden();
        theme.giftOpenedAudio = Resources.Sound("gift");
        // Made without a clip, unlike the music; the clip is kept apart in giftOpenedAudio.
        theme.giftOpenedAudioObject = Sound("Gift sound").Follows(AudioSettingType.SOUND_EFFECT);
    }

    private void Dress(ChristmasSetting theme)
    {
        using var _ = Inside(Panel("Theme", ThemeDepth));
        theme.christmasThemePanel = Here;
        theme.snowTopSpriteObject = Sprite("Snow top", ChristmasArt.SnowTop(1080), 0, 965).Object;
        theme.snowGeneratorObject = Snow("Snow");
        theme.santanClauseScriptObject = Santa("Santa");
    }

    private SnowGenerator Snow(string name)
    {
        // The ranges are read whenever a flake appears. The lifetime also sets the pace, at 0.25
        // to 0.5 times its value: 3 seconds give 0.75 to 1.5 units a physics step, 8 seconds give
        // 2 to 4.
        var snow = Part<SnowGenerator>(name);
        (snow.minGenerateSnowPosX, snow.maxGenerateSnowPosX, snow.minGenerateSnowPosY, snow.maxGenerateSnowPosY) = (-560, 560, -300, 1000);
        (snow.minSnowWidth, snow.maxSnowWidth, snow.minSnowTimelife, snow.maxSnowTimelife) = (16, 56, 3, 8);
        // A flake looks for its generator on its direct parent, so the flakes must be made
        // straight inside this part. Without a generator they would get no place, size or
        // lifetime.
        using var _ = Inside(snow);
        (snow.snowflakeObjectArray1, snow.snowflakeObjectArray2) = (Flakes(Look.Glow(64)), Flakes(Resources.Picture("snowflake")));
        (snow.snowflakeObjectArray3, snow.snowflakeObjectArray4) = (Flakes(Look.Glow(64)), Flakes(Look.Glow(64)));
        return snow;
    }

    /// <summary>
    /// Makes 12 flakes, so 48 in the four batches. They start hidden because the generator shows
    /// each batch in its turn. The spread into an array runs the query at once, while the caller's
    /// Inside still holds; a lazy query could create the sprites under another parent.
    /// </summary>
    private SceneObject[] Flakes(Picture? picture) =>
        [.. Enumerable.Range(0, 12).Select(_ => Sprite("flake", picture).Hidden().Object.Add<SnowMovement>().Object)];

    private SantanClauseMovement Santa(string name)
    {
        var santa = Part<SantanClauseMovement>(name);
        (santa.minMovingSpeed, santa.maxMovingSpeed, santa.minDestinationPosY, santa.maxDestinationPosY) = (0.004f, 0.009f, 100, 700);
        using var _ = Inside(santa);
        // The mark is a sibling of the sleigh, so the local positions of both count from the same
        // origin. Inside the sleigh it would move along with him and he could not reach it.
        santa.targetDestinationObject = Group("Destination");
        using (Inside(Panel("Sleigh", ThemeDepth + 1)))
        {
            santa.santanClauseObject = Here;
            santa.shooterParticleObject = Part<ParticleSystem>("Trail").Sparkle(60, 40).Object;
            santa.shooterParticleObject.Get<ParticleSystem>().StaysInWorld = true;
            Image("Santa", "santa", -40, 52, 120);
            // Angle 0 means flying to the right in SetSantanClauseRotation, so the parts are laid
            // out for that: deer ahead at x 140, sledge at -50, trail behind. A turn of the whole
            // sleigh serves the way back.
            Image("Sledge", "sledge", -50, -20, 210).FlipX = true;
            Image("Deer", "deer", 140, 10, 190).FlipX = true;
        }
        return santa;
    }

    private void Boxes(ChristmasSetting theme)
    {
        // Twenty above the cards, so the gate covers the share panel as well.
        var gate = ParentalGate(rating: null, CardDepth + 20);
        const int size = 110;
        using var _ = Inside(Panel("Box", BoxDepth, 478, 246));
        var closed = Button("Closed", 0, 0, Resources.Picture("gift"), size).Calls(() =>
        {
            theme.OnClickShareIconButton();
            // Set at each click, just before the gate opens, so that passing it leads to the share
            // card.
            gate.onPassed = theme.TurnOnShareCardPanelFromParentalGate;
            gate.Open();
        });
        closed.Animated().State("Wait", clip => clip.Wobble());
        theme.christmasBoxClosedObject = closed.Object;
        // Stands in the same place as the closed box and passes its click to that button, so both
        // go through the gate by the same code.
        theme.christmasBoxOpenedObject = Button("Opened", 0, 0, Resources.Picture("christmas-tree"), size).Calls(closed.OnClick).Object;
        // Leaving the gate by its close button cancels the sharing as the card's own close button
        // does. The path has to match the names inside the gate.
        gate.verifyPanel.Find("Sheet/Close")!.Get<Button>().Calls(theme.OnClickCancelShareCardButton);
    }

    private SceneObject ShareCard(ChristmasSetting theme)
    {
        using var _ = Inside(Card("Share card"));
        Image("Picture", "santa", 0, 330, 320);
        // Title and text share a parent so that one switch covers both. The thanks at y 40 take up
        // the same space as these lines at 90 and 20, and are a separate object for that reason.
        using (Inside(Group("Before")))
        {
            theme.beforeShareLabelParent = Here;
            Text("Title", "A gift for you!", 0, 90, Letters.Heading, 780);
            Paragraph("Text", "Tell another family about Tolvik, and Christmas comes to your game.", 0, 20, Letters.Body, 740);
        }
        theme.afterShareLabelObject = Text("After", "Thank you for sharing Tolvik!", 0, 40, Letters.Heading, 740, 200).Object;
        var share = Button("Share", 0, -320, Look.Go, "I want it!", 560, 170).Calls(theme.OnClickCommonShareButton);
        (theme.shareButtonObject, theme.shareButtonLabelObject) = (share.Object, share.Caption!.Get<Label>());
        IconButton("Close", 420, 530, Icon.Close, 120, Tint.Red).Calls(theme.OnClickCancelShareCardButton);
        return Here;
    }

    private SceneObject GiftPanel(ChristmasSetting theme)
    {
        const int size = 620;
        using var _ = Inside(Group("Gift panel"));
        Sprite("Rays", Look.Rays(1300)).Animated().State("Turn", clip => clip.Turn((0, 0), (30, 360)).Eased(Ease.Linear)).Loop();
        Text("Title", "Open your gift!", 0, 560, Letters.Golden, 980, 170);
        var gift = Button("Gift", 0, -40, Resources.Picture("gift"), size).Calls(theme.OnClickChristmasGift);
        theme.afterShareGiftButtonObject = gift.Object;
        // The gift is drawn in two pieces from the same picture at the same size: the lower 0.6
        // here, the upper 0.4 as the lid. The shares must add up to 1, or a gap or an overlap
        // shows.
        gift.Object.Get<Sprite>().Filled(FillKind.Up, 0.6f);
        // Swings from -4 to 4 degrees and back. The lid is made inside the gift and so swings with
        // it.
        var wobble = gift.Object.Add<RotationTween>();
        (wobble.From, wobble.To, wobble.Duration, wobble.Style, wobble.Method) = (new(0, 0, -4), new(0, 0, 4), 0.25f, TweenStyle.PingPong, Ease.InOut);
        using (Inside(gift))
        {
            // The 160 here and the 160 in the pivot belong together: 160 / 620 is about 0.258,
            // which puts the pivot at 0.758 of the height. Change one without the other and the
            // lid no longer sits on the box.
            var lid = Image("Lid", "gift", 0, 160, size).Filled(FillKind.Down, 0.4f);
            // It turns about its own middle.
            lid.Pivot = new(0.5f, 0.5f + 160f / size);
            theme.afterShareGiftButtonTopSprite = lid.Object;
        }
        return Here;
    }

    private SceneObject ContinueCard(ChristmasSetting theme)
    {
        using var _ = Inside(Card("Continue card"));
        Image("Picture", "christmas-tree", 0, 330, 340);
        Text("Title", "Merry Christmas!", 0, 90, Letters.Heading, 780);
        Paragraph("Text", "Snow has come to your game. Santa is on his way!", 0, 20, Letters.Body, 740);
        Button("Continue", 0, -320, Look.Go, "CONTINUE", 560, 170).Calls(theme.OnClickContinueButton);
        return Here;
    }

    /// <summary>
    /// The frame of both the share card and the continue card, so a new size here calls for a look
    /// at the places of the parts in both.
    /// </summary>
    private Sprite Card(string name) => Sprite(name, Look.Dialog(940, 1160, Tint.Red));
}
