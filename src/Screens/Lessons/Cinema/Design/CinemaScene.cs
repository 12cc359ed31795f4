using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Lessons;

/// <summary>A small cinema in space, with the grades between its curtains.</summary>
[Scene(GameSetting.SCENE_OF_ANIMATED_LESSON)]
sealed class CinemaScene : HubDesign
{
    /// <summary>The list's window ends here; the first grade, and an open one, stand just below.</summary>
    internal const int ListTop = 700, FirstGradeY = ListTop - GradePanelTemplate.Height / 2;

    /// <summary>Of panels. An open grade has those from <see cref="OpenDepth"/> up to the buttons'.</summary>
    internal const int ClosedDepth = 2, DarkDepth = 5, OpenDepth = 10, ButtonsDepth = 20, GuideDepth = 30;

    private const int ListBottom = -930, ListY = (ListTop + ListBottom) / 2, ButtonY = 840;

    private AnimatedLessonMenuManager menu;

    protected override void Build()
    {
        // If nobody has signed in, since the scene was opened by its name, the demo player plays.
        if (UserProfileManager.GetCurrentLoggedInGameCode() == "")
            Part<DemoPlayer>("player");
        menu = Part<AnimatedLessonMenuManager>("cinema");
        menu.soundEffectHandler = Part<AudioSettingHandler>("sounds");
        var music = Sound("music", Resources.Sound("music/calm"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        music.PlayOnEnabled = true;
        music.Object.Add<GameMusic>();
        Hall();
        Grades();
        using (Inside(Panel("buttons", ButtonsDepth)))
        {
            menu.returnToHubButton = IconButton("back", -410, ButtonY, Icon.Back, 150).Calls(menu.goBackToHub);
            menu.closeGradePanelButton = IconButton("close", 390, 575, Icon.Close, 150, Tint.Red).Calls(menu.closeGradeButtonAction).Hidden();
        }

        Guide();
        menu.loadingObject = LoadingPanel();
    }

    private void Hall()
    {
        Backdrop(Backdrops.Space(7));
        Sprite("curtains", CinemaArt.Curtains());
        using (Inside(Sprite("marquee", CinemaArt.Marquee(), 0, ButtonY)))
            Text("title", "Cinema", 0, 4, Letters.Title with { Size = 100 }, 440);
        Image("popcorn", "popcorn", 410, ButtonY, 170).Turned(-10);
    }

    private void Grades()
    {
        var list = ScrollView("grades", 0, ListY, 1080, ListTop - ListBottom);
        menu.scrollviewPanel = list.Object.Get<Panel>();
        using (Inside(list))
            menu.gradePanelGroupUIGrid = Grid("grid", 0, FirstGradeY - ListY, 0, GradePanelTemplate.Height + 20, perLine: 1);
        using (Inside(Panel("scroll bar", DarkDepth - 1)))
        {
            list.VerticalBar = ScrollBar("bar", 502, ListY, 1500, thickness: 22);
            (menu.scrollBarPanel = Here.Add<AnimatedLesson_ScrollBar>())._collider = list.VerticalBar.Object.Get<BoxCollider>();
        }

        using (Inside(Panel("dark", DarkDepth)))
            menu.panelOpenDarkLayerBlocker = Veil(0.72f).Scaled(0).Object.Add(CinemaTweens.Growing(Ease.In));
    }

    private void Guide()
    {
        const int robotHeight = 250, lineY = 150, plateY = 142;
        var narrator = Speaker();
        using var _ = Inside(Panel("guide", GuideDepth).Hidden());
        var guide = menu.animatedLessonTutorial = Here.Add<AnimatedLessonTutorial>();
        guide.narrator = narrator;
        guide.onClickNextStep = Veil(0.45f).Object.Add<EventTrigger>();
        guide.onClickNextStep.Clicked.Add(guide.GoOnFromGreeting);
        using (Inside(guide.textBox = Group("speech", 0, 690)))
        {
            // It covers the sign and the way back, for which there is no use while he speaks up there.
            Sprite("rim", Look.Rounded(1066, 276, 56), 0, plateY).Tinted(Tint.Yellow.Lower);
            Sprite("plate", Look.Rounded(1050, 260, 48), 0, plateY).Tinted(Tint.Night.Lower);
            Card("card", 0, lineY - 8, 650, 216);
            guide.guidedLabel = Text("line", "", 0, lineY, Letters.Heading with { Size = 52 }, 600, 180);
            guide.goOn = Bobs(Sprite("go on", Look.Round(Icon.Next, Tint.Green).Up(130, 130), 425, plateY)).Object;
            guide.robotAnimator = Sprite("robot", Cast.Robot(Mood.Happy, robotHeight), -425, plateY).Animated()
                .State("Idle", clip => clip.Hover()).Loop()
                .State(guide.robotHappyState, clip => Cheers(clip).Wobble()).Then("Idle")
                .State(guide.robotExcitedState, clip => Cheers(clip).Joy()).Then("Idle");
        }

        guide.textBox.LocalScale = new(0.95f);
        guide.handAnimator = Fingertip();

        static AnimationClip Cheers(AnimationClip clip) => clip.Pictures(1, Cast.Robot(Mood.Cheering, robotHeight));
    }
}
