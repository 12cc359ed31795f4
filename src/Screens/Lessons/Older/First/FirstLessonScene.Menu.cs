/*
 * Builds the menu half of the scene and fills the fields that AnimatedLessonMenuScript works with.
 * Menu creates the script and the grades panel, then Row adds the grade buttons, Lists the three
 * lists with their shared topic button, and Detail the panel that starts a lesson. Objects land in
 * whichever group the enclosing Inside has opened, so the nesting of the using statements is the
 * scene's tree. The positions are tied to numbers in the menu script, namely its page width and
 * open height.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

sealed partial class FirstLessonScene
{
    /// <summary>
    /// GradeStep is half of the menu's jumpWidthGradeButtonParent: 2 × 275 = 550, so one page turn
    /// moves the row by two buttons.
    /// </summary>
    private const float MenuScale = 1.7f, TitleY = 496, RowY = 300, GradeStep = 275;

    private static readonly Tint[] Tints = MenuDataScene.Tints;

    private AnimatedLessonMenuScript menu;

    /// <summary>
    /// Needs the player with its menuSceneName already set, as the menu copies both.
    /// </summary>
    private void Menu()
    {
        menu = Part<AnimatedLessonMenuScript>("menu");
        (menu.animatedLessonManagerScript, menu.menuSceneName) = (player, player.menuSceneName);
        // Holds until the method ends, so what follows becomes part of the group that the player
        // hides during a lesson.
        using var _ = Inside(player.menuPanelsParent = Group("menu panels"));
        Backdrop(Backdrops.Space(7));
        Sprite("curtains", CinemaArt.Curtains((int)StageSize.X));
        if (Installation.IsDevelopment)
            Button("Create JSON", 50 - StageSize.X / 2, StageSize.Y / 2 - 50, Look.Grey, "Create JSON", 100, 100)
                .Calls(Part<AnimatedLessonJson>("sample").CreateJson);
        using (Inside(menu.gradeMenuPanel = Part<Panel>("grades").Scaled(MenuScale).Object))
        {
            IconButton("leave", -880, 450, Icon.Back).Calls(menu.OnClickBackHubButton);
            IconButton("forget watched", 880, -450, Icon.Trash, tint: Tint.Grey).Calls(player.OnClickResetPlayerPrefButton);
            Sprite("marquee", CinemaArt.Marquee(), 0, TitleY).Scaled(0.62f);
            Text("title", "Cinema", 0, TitleY, Letters.Title with { Size = 56 }, 290);
            Sprite("robot", Cast.Robot(Mood.Happy, 460), -700, -280);
            Sprite("left ticket", CinemaArt.Ticket(), -80, -90).Scaled(0.8f).Turned(14);
            Sprite("right ticket", CinemaArt.Ticket(), 80, -90).Scaled(0.8f).Turned(-14);
            Text("hint", "Tap to choose a grade.", 0, -340, Letters.Title with { Size = 68 }, 860);
            Row();
            Lists();
        }
        using (Inside(Panel("detail", 2).Scaled(MenuScale)))
        using (Inside(menu.displayVideoPanel = Group("panel")))
            Detail();
    }

    private void Row()
    {
        menu.gradeLeftButtonObject = IconButton("previous", -540, RowY, Icon.Back, 150, Tint.Yellow).Calls(menu.OnClickLeftButton).Object;
        menu.gradeRightButtonObject = IconButton("next", 540, RowY, Icon.Next, 150, Tint.Yellow).Calls(menu.OnClickRightButton).Object;
        // The height sits on an outer group, because the menu resets the inner one to 0 in Start
        // and then slides it sideways.
        using var _ = Inside(Group("row", 0, RowY));
        using var __ = Inside(menu.gradeButtonsParent = Group("pages"));
        (menu.gradeKVideoMenuButtonParent, menu.gradeKColor) = Grade(0, menu.OnClickGradeKButton);
        (menu.grade1VideoMenuButtonParent, menu.grade1Color) = Grade(1, menu.OnClickGrade1Button);
        (menu.grade2VideoMenuButtonParent, menu.grade2Color) = Grade(2, menu.OnClickGrade2Button);
        (menu.grade3VideoMenuButtonParent, menu.grade3Color) = Grade(3, menu.OnClickGrade3Button);
        (menu.grade4VideoMenuButtonParent, menu.grade4Color) = Grade(4, menu.OnClickGrade4Button);
        (menu.grade5VideoMenuButtonParent, menu.grade5Color) = Grade(5, menu.OnClickGrade5Button);
        (menu.grade6VideoMenuButtonParent, menu.grade6Color) = Grade(6, menu.OnClickGrade6Button);
    }

    /// <summary>
    /// Builds one grade's button with an up and a down look, and returns it with the colour that
    /// the detail panel's badge takes for this grade.
    /// </summary>
    private (SceneObject, Color) Grade(int year, Action choose)
    {
        const int size = 230;
        var name = LessonList.FirstOfEachGrade[year].Grade;
        // Year 0 lands at -275, year 1 at 0 and year 2 at 275, which centres the first page.
        var button = Button("grade " + name, (year - 1) * GradeStep, 0, Look.Tile(Tints[year]).Up(size, size)).Calls(choose).Object;
        using var _ = Inside(button);
        // The menu's Start fetches this script from the button, so it has to be on that same
        // object.
        var looks = button.Add<ButtonUpDownController_QV>();
        (looks.mainParent, looks.normalStateObject, looks.pressedStateObject) = (button, Group("normal"), Group("pressed").Hidden());
        using (Inside(looks.normalStateObject))
            Numeral(Tints[year]);
        using (Inside(looks.pressedStateObject))
        {
            Sprite("lit", Look.Tile(Tint.White).Up(size, size));
            Numeral(Tint.White);
        }
        return (button, Tints[year].Lower);

        void Numeral(Tint face) => Label("numeral", name, 0, 8, Look.Tile(face).Letters(150));
    }

    /// <summary>
    /// Builds a list for each of the three places on a page; a grade opens the one below its
    /// button.
    /// </summary>
    private void Lists()
    {
        // The height equals the menu's OpenHeight, and the topic button is centred by it.
        const int width = 940, height = 575;
        const float pointerY = 140, top = -25;
        (menu.videoListLeftBGArrow, menu.videoListLeftBGSpriteClass) = List("left", -GradeStep);
        (menu.videoListMiddleBGArrow, menu.videoListMiddleBGSpriteClass) = List("middle", 0);
        (menu.videoListRightBGArrow, menu.videoListRightBGSpriteClass) = List("right", GradeStep);
        // The middle of an open list: 140 - 25 - 287.5 = -172.5. One button serves the three
        // lists, as their backgrounds cover the same spot.
        using var _ = Inside(menu.topicButton1 = Group("list", 0, pointerY + top - height / 2f));
        var topic = Button("topic", 0, 0, Look.Tile(Tint.Indigo).Up(width - 80, height - 90));
        // The term is read at the click, since the label changes with each list that opens.
        topic.Calls(() => menu.OnClickVideoButton(menu.topicButtonLabelClass.Term ?? ""));
        using var __ = Inside(topic);
        Poster(-240, 8, 0.58f);
        menu.topicButtonLabelClass = Text("name", "", 170, 8, Letters.Title with { Size = 64 }, 450, 380);

        (SceneObject, Sprite) List(string name, float x)
        {
            // The group's origin is at the pointer, so scaling it makes the list grow out of the
            // pointer.
            using var _ = Inside(Group(name, x, pointerY));
            Sprite("pointer", Look.Triangle(110, 64));
            var background = Sprite("background", Look.Rounded(width, height, 56));
            // Pivoted at its top edge, the background gains height downwards and stays attached to
            // the pointer.
            background.Pivot = new(0.5f, 1);
            // Moving back by -x cancels the group's own x: the left list is at -275 + 275 = 0, and
            // so are the others.
            return (Here, background.At(-x, top));
        }
    }

    private void Detail()
    {
        Veil();
        Card("card", 0, 0, 1400, 800);
        Poster(-380, 5, 1);
        menu.gradeDisplaySpriteClass = Sprite("badge", Look.Circle(170), 290, 250);
        menu.gradeDisplayLabelClass = Text("grade", "", 290, 250, Letters.Title with { Size = 110 }, 150);
        menu.topicLabelClass = Text("name", "", 290, 30, Letters.Heading, 700, 230);
        // Hands on the term that RunDetail put in the label, so the lesson played is titled as the
        // one shown.
        IconButton("watch", 290, -220, Icon.Play, 210, Tint.Green).Calls(() => menu.OnClickPlayVideoWithTopicButton(menu.topicLabelClass.Term ?? ""));
        IconButton("close", 670, 370, Icon.Close, tint: Tint.Red).Calls(menu.OnClickBackMenuButton);
        // A grade has one lesson, so there is none to leaf to.
        (menu.displayVideoLeftButtonObject, menu.displayVideoRightButtonObject) = (Group("earlier lesson"), Group("later lesson"));
    }

    /// <summary>
    /// Starts with the first lesson's picture and then follows the open list. The menu field must
    /// be set by now.
    /// </summary>
    private void Poster(float x, float y, float scale) =>
        Sprite("poster", LessonPosters.Of(LessonList.All[0]), x, y).Scaled(scale).Object.Add<PosterOfOpenList>().menu = menu;

    private sealed class PosterOfOpenList : Behaviour
    {
        public AnimatedLessonMenuScript menu;

        private string shown = "";

        protected override void LateUpdate()
        {
            // The grade is stored within the test, so the year is looked up once per change and
            // not on each frame. A grade without a year leaves the last picture, which keeps the
            // poster steady while a list closes.
            if (shown != menu.currentVideoListGrade && LessonList.YearOf(shown = menu.currentVideoListGrade) is { } year)
                Object.Get<Sprite>().Picture = LessonPosters.Of(LessonList.FirstOfEachGrade[year]);
        }
    }
}
