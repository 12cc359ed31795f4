using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

[Template(ResultPage_Prototype_QV.Template)]
sealed class LevelUpTemplate : LevelUpDesign
{
    private const string FoundPart = "You found a part of the rocket!";
    private const int ChestY = -260;

    private ResultPage_Prototype_QV page;

    protected override void Build()
    {
        Here.Layer = Game.Core.InterfaceCamera.Layer;
        page = Here.Add<ResultPage_Prototype_QV>();
        page.sfxAudioSource = Sound("rising", Resources.Sound("level-up")).Follows(AudioSettingType.SOUND_EFFECT);
        using (Inside(page.resultPagePanel = Panel("level", PanelDepths.Result).Object))
            Page();
        using (Inside(page.treasurePanel = Panel("treasure", PanelDepths.Result + 20).Object))
            Treasure();
        using (Inside(page.tryAgainPanel = Panel("try again", PanelDepths.Result + 20).Object))
            TryAgain();
        page.loadingPanel = LoadingPage(PanelDepths.Loading);
        page.loadingPanel.Hide();
    }

    private void Page()
    {
        Blocker("blocker").TouchOnly = true;
        Sprite("sky", Backdrops.Space(seed: 2)).Deep(-10);
        page.expCircle = Ring();
        page.characterIconObjectArray = [.. Icons().Select(icon => icon.Object)];
        page.levelText = Level();
        page.starParticle = Stars();
        using (Inside(page.rewardChest = Group("chest to come", 0, -420)))
        {
            Sprite("chest", QuestArt.Chest(250), 0, -60);
            page.rewardChestCapSpriteClass = Sprite("lid", QuestArt.Lid(1, 250), 0, 56).Deep(1);
        }
        var ok = Button("ok", 0, -760, Look.Go, "", 460, 220).Calls(page.OnClickBackGameMenu);
        page.okButton = ok.Object;
        using (Inside(ok))
            Sprite("sign", Look.Sign(Icon.Check, 140, Color.White), 0, Look.Go.Lift(460, 220)).Deep(1);
    }

    private void Treasure()
    {
        Blocker("blocker").TouchOnly = true;
        Sprite("sky", Backdrops.Space(seed: 4)).Deep(-10);
        Rocket();
        var saucer = Image("saucer", "ufo", -1500, 330, 620).Deep(12);
        using (Inside(page.chestParent = Part<Widget>("chest", 0, ChestY).Object))
        {
            var area = Here.Add<BoxCollider>();
            area.Size = new(560, 560);
            AddButton(Here).Calls(page.OnClickTreasureChest);
            page.chestTRotation = Here.Add<RotationTween>();
            (page.chestTRotation.From, page.chestTRotation.To, page.chestTRotation.Duration) = (new(0, 0, -4), new(0, 0, 4), 0.25f);
            (page.chestTRotation.Style, page.chestTRotation.Method, page.chestTRotation.Enabled) = (TweenStyle.PingPong, Ease.InOut, false);
            Sprite("chest", QuestArt.Chest(QuestArt.ChestWidth), 0, -80).Deep(6);
            page.chestCapSpriteArray = [.. Enumerable.Range(1, QuestArt.LidCount).Select(level => QuestArt.Lid(level, QuestArt.ChestWidth))];
            page.chestCapSpriteObject = Sprite("lid", page.chestCapSpriteArray[0], 0, 130).Deep(7);
        }
        page.fingerSpriteObject = Group("finger", 150, ChestY - 190);
        using (Inside(page.fingerSpriteObject))
            Taps(Sprite("hand", Look.Hand(230)).Deep(14));
        var light = Part<ParticleSystem>("light", 0, ChestY + 60).StarBurst().Deep(13).Hidden();
        page.treasurePanelAnimator = Here.Animated();
        page.treasurePanelAnimator.State("Waiting");
        page.treasurePanelAnimator.State(ResultPage_Prototype_QV.Delivery, 1.6f, clip => clip
            .On(page.chestParent).Offset((0, -1500, 280), (0.55f, 0, 280), (0.65f, 0, 280), (0.95f, 0, 0)).Eased(Ease.InOut)
            .On(saucer).Offset((0, 0, 0), (0.55f, 1500, 0), (0.8f, 1500, 0), (1.6f, 3100, 500)).Eased(Ease.InOut)
            .At(0.1f, () => page.sfxAudioSource.PlayOneShot(Resources.Sound("whoosh")))
            .At(0.95f, () => page.sfxAudioSource.PlayOneShot(Resources.Sound("land"))));
        page.treasurePanelAnimator.State(ResultPage_Prototype_QV.LootBox, 2.5f, clip => clip
            .On(page.chestParent).Offset((0, 0, 0), (0.2f, -16, 0), (0.4f, 16, 0), (0.6f, -16, 0), (0.8f, 0, 0))
            .On(page.chestCapSpriteObject).Offset((0.8f, 0, 0), (1.2f, 160, 330), (1.9f, 900, -900)).Turn((0.8f, 0), (1.9f, -300))
            .On(light).Shown((0, false), (0.85f, true))
            .At(0.1f, () => page.sfxAudioSource.PlayOneShot(Resources.Sound("drum-roll")))
            .At(0.85f, () => page.sfxAudioSource.PlayOneShot(Resources.Sound("gift"))));
    }

    /// <summary>All its parts but the one in the chest.</summary>
    private void Rocket()
    {
        const int rocketY = 130;
        var parts = Enumerable.Range(0, QuestArt.PartCount).Select(QuestArt.RocketPart).ToArray();
        page.rocketPartSpriteArray = [.. parts.Select(part => part.Picture)];
        using (Inside(page.outlineContainerParent = Part<Widget>("rocket", 0, rocketY).Object))
        {
            Sprite("glow", Look.Glow(1300)).Tinted(0x80FFE9A0);
            Sprite("outline", QuestArt.Rocket(QuestArt.RocketSize)).Tinted(0x2A2F5C).Deep(1);
            page.rocketPartObjectArray = [.. parts.Select((part, i) => Sprite($"part {i}", part.Picture, part.X, part.Y).Deep(2).Object)];
        }
        // It moves among them.
        using (Inside(Group("found", 0, rocketY)))
            page.chestRocketPartSpriteClass = Sprite("part", parts[0].Picture, 0, ChestY - rocketY).Deep(9);
        page.rocketDescriptionObject = Text("words", FoundPart, 0, -660, Letters.Title with { Size = 88 }, 1000, 260).Deep(10).Object;
        page.rocketClip = Narrator.Line(FoundPart);
    }

    private void TryAgain()
    {
        Veil();
        using var _ = Inside(Sheet("sheet", 0, 0, 900, 900, Tint.Orange));
        Sprite("child", KindergartenArt.Of(SystemMenuV4.playerGender).Feeling(Mood.Thinking, 420), 0, 190).Deep(1);
        Text("words", "Try again?", 0, -80, Letters.Heading with { Size = 96 }, 800).Deep(1);
        page.noButton = Answer("no", -210, Look.Blue, Icon.Back, page.OnClickNoButton);
        page.yesButton = Answer("yes", 210, Look.Go, Icon.Replay, page.OnClickYesButton);

        SceneObject Answer(string name, float x, ButtonLook look, Icon icon, Action handler)
        {
            using var _ = Inside(Button(name, x, -290, look, "", 350, 200).Calls(handler));
            Sprite("sign", Look.Sign(icon, 120, Color.White), 0, look.Lift(350, 200)).Deep(2);
            return Here;
        }
    }
}

/// <summary>The page by itself: a tap on the sky plays it anew, at the level that the quest has reached.</summary>
[Scene("Gallery.LevelUp")]
sealed class LevelUpScene : ScreenDesign
{
    protected override void Build()
    {
        InterfaceCamera();
        Backdrop();
        var page = Templates.Make<ResultPage_Prototype_QV>(ResultPage_Prototype_QV.Template, Here)!;
        (page.restartQuestGameSceneName, page.finishGameSceneName) = (Attribute.Name, Attribute.Name);
        Button("chest", 0, 130, Look.Go, "CHEST", 500, 200).Calls(() => page.OnResultPage(false, true));
        Button("try again", 0, -130, Look.Orange, "TRY AGAIN", 500, 200).Calls(() => page.OnResultPage(true, false));
    }
}
