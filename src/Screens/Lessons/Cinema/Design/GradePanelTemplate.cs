using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Lessons.CinemaScene;

namespace Tolvik.Screens.Lessons;

/// <summary>A grade's card, and the showcase that unrolls below it. Places count from the card's middle.</summary>
[Template(AnimatedLesson_GradePanel.Template)]
sealed class GradePanelTemplate : ScreenDesign
{
    internal const int Width = 920, Height = 226;

    /// <summary>
    /// How high an open grade's card stands on the screen, and the things in its showcase,
    /// counted from the card. The guide's hand points to these places.
    /// </summary>
    private const int OpenY = 360, PostersY = -130 - OpenY, ArrowsY = -310 - OpenY, NameY = -550 - OpenY, PlayY = -735 - OpenY;

    private const int CaseHeight = 1260;
    private const float Unrolling = 0.3f;

    private AnimatedLesson_GradePanel grade;

    protected override void Build()
    {
        grade = Here.Add<AnimatedLesson_GradePanel>();
        (grade.top, grade.originalDepth, grade.expandDepth) = (new(0, FirstGradeY, 0), ClosedDepth, OpenDepth);
        (grade.panel = Here.Add<Panel>()).Depth = ClosedDepth;
        (grade.boxCollider2D = Here.Add<BoxCollider>()).Size = new(Width, Height);
        Here.Add<GeneralButtonPresetter>();
        grade.closeClicker = Blocker("beside").Object.Add<EventTrigger>().Hidden();
        grade.closeClicker.Pressed.Add(grade.Close);
        grade.tweenPos = Group("body").Add(
            new PositionTween { To = new(0, OpenY - FirstGradeY, 0), Duration = Unrolling, Method = Ease.InOut, Enabled = false });
        using var _ = Inside(grade.tweenPos);
        grade.blocker2D = Blocker("blocker", Width, CaseHeight + Height / 2).At(0, (Height / 2 - CaseHeight) / 2);
        Showcase();
        Heading();
        Carousel();
        using var __ = Inside(Panel("counter", OpenDepth + 5, 0, PlayY));
        PlayButton();
        TicketSlot();
    }

    private void Showcase()
    {
        grade.tweenScale = Group("showcase").Add(
            new ScaleTween { From = new(1, 0.05f, 1), To = new(1), Duration = Unrolling, Method = Ease.InOut, Enabled = false });
        grade.tweenScale.Object.LocalScale = grade.tweenScale.From;
        using var _ = Inside(grade.tweenScale);
        var edge = Sprite("edge", Look.Rounded(Width, CaseHeight, 60), 0, -CaseHeight / 2).Hidden();
        grade.panelThicknessColorSprites = [edge];
        using var __ = Inside(edge);
        grade.panelColorSprites.Add(Sprite("frame", Look.Rounded(Width, CaseHeight - 20, 60), 0, 10));
        grade.panelInnerColorSprites.Add(Sprite("inside", Look.Rounded(Width - 44, CaseHeight - 64, 42), 0, 10));
        Sprite("spotlight", Look.Glow(860), 0, CaseHeight / 2 + PostersY).Faded(0.35f);
    }

    private void Heading()
    {
        grade.panelColorSprites.Add(Sprite("card", Look.Tile(Tint.White).Up(Width, Height)));
        grade.panelInnerColorSprites.Add(Sprite("disc", Look.Circle(176), -340, 8));
        grade.numeral = Text("numeral", "", -340, 10, Letters.Title with { Size = 140 }, 160);
        grade.label = Text("name", "", -55, 10, Letters.Title with { Size = 76 }, 360);
        grade.thumbnails =
        [
            Sprite("first poster", CinemaArt.BlankPoster(), 210, 10, 136).Turned(5).Hidden(),
            Sprite("second poster", CinemaArt.BlankPoster(), 350, 8, 136).Turned(-5).Hidden(),
        ];
    }

    private void Carousel()
    {
        var row = grade.videoSelection = Part<AnimatedLesson_VideoSelection>("lessons", 0, PostersY).Scaled(0);
        row.tweenScale = row.Object.Add(CinemaTweens.Growing(Ease.Out));
        using var _ = Inside(row);
        var swipes = row.swipeDetection = Part<SwipeDetection>("swipes");
        (swipes.minimumSwipeDistance, swipes.maximumSwipeTime) = (140, 0.8f);
        (swipes.boxCollider2D = swipes.Object.Add<BoxCollider>()).Size = new(Width, CinemaArt.PosterHeight);
        swipes.Object.Add<AnimatedLesson_PosterTap>().grade = grade;
        row.previewScrollViewPanel = Panel("window", OpenDepth + 1);
        row.previewScrollViewPanel.ClipSize = new(Width - 44, CinemaArt.PosterHeight + 20);
        using (Inside(row.previewScrollViewPanel))
            row.previewUIGrid = Grid("posters", 0, 0, CinemaArt.PosterWidth - 30, CinemaArt.PosterHeight);

        using (Inside(row.videoPreviewPrefab = Group("poster").Hidden()))
        {
            var preview = Here.Add<AnimatedLesson_VideoPreview>();
            (preview.panel, preview.originalDepth, preview.showDepth) = (Here.Add<Panel>(), OpenDepth + 2, OpenDepth + 3);
            preview.previewSprite = Sprite("picture", CinemaArt.BlankPoster());
        }

        row.videoNameLabel = Text("title", "", 0, NameY - PostersY, Letters.Title with { Size = 62 }, 820, 150);
        using var __ = Inside(Panel("arrows", OpenDepth + 4, 0, ArrowsY - PostersY));
        row.previousButton = IconButton("previous", -385, 0, Icon.Back, 170, Tint.Yellow).Calls(row.previous);
        row.nextButton = IconButton("next", 385, 0, Icon.Next, 170, Tint.Yellow).Calls(row.next);
    }

    private void PlayButton()
    {
        var play = grade.playButton = Part<AnimatedLesson_PlayButton>("start");
        play.tweenScale = play.Object.Add(CinemaTweens.Growing(Ease.BackOut));
        using var _ = Inside(play);
        play.button = Button("play", 0, 0, Look.Go, "", 400, 190).Calls(play.Click);
        using var __ = Inside(play.button);
        play.button.Caption = Sprite("icon", Look.Sign(Icon.Play, 120, Color.White), 0, Look.Go.Lift(400, 190)).Object;
    }

    private void TicketSlot()
    {
        var slot = grade.ticketSlot = Part<AnimatedLesson_TicketSlot>("ticket slot", 0, -60);
        using var _ = Inside(slot);
        slot.audioSources = Sound("sound", Resources.Sound("card")).Follows(AudioSettingType.SOUND_EFFECT);
        Sprite("plate", Look.Tile(Tint.Yellow).Up(420, 120), 0, -8);
        Sprite("slit", Look.Rounded(330, 30, 15)).Tinted(Tint.Night.Lip);
        var above = Panel("above", OpenDepth + 6);
        (above.ClipSize, above.ClipOffset) = (new(600, 800), new(0, 400));
        using var __ = Inside(above);
        slot.animator = Sprite("ticket", CinemaArt.Ticket(), 0, -220).Animated()
            .State("Idle")
            .State(AnimatedLesson_TicketSlot.Insertion, clip => clip.At(0, slot.audioSources.Play)
                .Offset((0, 0, 0), (0.4f, 0, 450), (0.9f, 0, 450), (1.3f, 0, 0)).Wobble(0.4f, 0.5f, 6));
    }
}
