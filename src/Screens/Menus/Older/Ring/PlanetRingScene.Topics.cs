using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus.Older.Ring;

partial class PlanetRingScene
{
    private const int TopicSize = 150, TopicStep = 172, TopicsLeft = TopicStep / 2 + 14 - 540;

    /// <summary>Above the buttons, which take no notice of the markers.</summary>
    private const int MarkersY = 92;

    private PlanetsIconsCollider passing;
    private SceneObject topicName;
    private TopicRow topics;
    private ShowSignUp signUp;

    private void Topics()
    {
        using (Inside(topicName = Group("topic", 0, NameY)))
            Text("name", "", 0, 0, Letters.Title with { Markup = false }, 700, 110).Tagged(Tagger.SystemNameLabel).Object.Add<SelfRegistrar>();
        GradeShown();
        using var _ = Inside(Group("topics", 0, RowY));
        var view = ScrollView("row", 0, 0, 1080, 176, horizontal: true);
        hub.scrollV = view.Object.Add<ScrollViewOffset>();
        hub.scrollV.uip = view;
        using var __ = Inside(view);
        topics = view.Object.Add<TopicRow>();
        (topics.step, topics.placement, topics.end) = (TopicStep, placement, Part<Widget>("end"));
        topics.end.Width = topics.end.Height = 2;
        Sprite("chosen", Look.Rounded(TopicSize + 18, TopicSize + 18, 46)).Tinted(0xFFD75E).Object.Add<T2Highlighter>();
        topics.buttonPrefab = Topic();
        topics.markers = [.. Enumerable.Range(0, PlanetTree.Grades).Select(Marker)];
    }

    private ScrollButtonUI2 Topic()
    {
        var look = Look.Tile(Tint.White);
        var button = Button("topic", TopicsLeft, 0, look, "", TopicSize, TopicSize).Hidden();
        var topic = button.Object.Add<ScrollButtonUI2>();
        button.Calls(topic.OnClick);
        using var _ = Inside(button);
        Sprite("picture", null, -6, 12, 100, 100);
        Sprite("group", null, 46, -40, 60, 60);
        topic.nameOverRing = Part<UpdateLabelWithSystemName>("name over the ring");
        topic.nameOverRing.Object.Hide();
        return topic;
    }

    private SetTopicIcons Marker(int grade)
    {
        var marker = Part<SetTopicIcons>("marker " + PlanetTree.NameOfGrade(grade), 0, MarkersY).Tagged(Tagger.Node).Hidden();
        marker.Object.Add<BoxCollider>().Size = new(TopicStep, 4);
        (marker.grade, marker.sprite) = (PlanetTree.NameOfGrade(grade), Resources.Picture(RingArt.GradeSigns[grade])!);
        (marker.color, marker.camColor, marker.bGColor) = (GradeTints[grade].Lower, MenuArt.SkyAbove[grade], MenuArt.SkyBelow[grade]);
        return marker;
    }

    /// <summary>On both sides of the topic's name: what the grade is known by, and its number.</summary>
    private void GradeShown()
    {
        passing = Part<PlanetsIconsCollider>("passing grade", TopicsLeft, RowY + MarkersY);
        passing.Object.Add<BoxCollider>().Size = new(4, 4);
        passing.Object.Add<TweenPlanetsRing>().ts = hub.planetsRing.Get<ScaleTween>();
        (passing.BG, passing.camBGColor) = (sky.Below, sky.Above);
        using var _ = Inside(Group("grade", 0, NameY));
        passing.gradeIconBG = Sprite("disc", Look.Circle(112), 450).Tinted(GradeTints[0].Lower);
        passing.gradeIconBG.Object.Add<GradeIconColor>().tranSpeed = SkyPace;
        using (Inside(passing.gradeIconBG))
            passing.gradeLabel = Text("number", "K", 0, 0, Letters.Light with { Size = 72 }, 90);
        var sign = Group("sign", -450);
        (passing.tp, passing.ts) = (sign.Add<PositionTween>(), sign.Add<ScaleTween>());
        (passing.tp.From, passing.tp.To, passing.tp.Duration) = (new(-450, 0, 0), new(-440, -24, 0), 0.4f);
        (passing.ts.From, passing.ts.To, passing.ts.Duration) = (new(1), new(1.3f), 0.4f);
        using var __ = Inside(sign);
        passing.topicBGIcon = Sprite("disc", Look.Circle(112)).Tinted(GradeTints[0].Lower);
        passing.topicIcon = Image("picture", RingArt.GradeSigns[0], 0, 0, 76);
    }

    /// <summary>The form itself lies in front of two things that fly in beside it.</summary>
    private void SignUp()
    {
        var form = SignUpForm();
        var panel = Panel("sign-up", FormDepth + 30);
        panel.Object.Add<SignUpPanelReg>();
        (signUp.form, signUp.closing) = (form, panel.Object.Add<CloseButtonSignUP_UI2>());
        using var _ = Inside(panel);
        (signUp.comit, signUp.spaceShip) = (Flying("comet", "comet", -420, 860, -700), Flying("spaceship", "rocket", 420, 860, 700));

        SceneObject Flying(string name, string picture, float x, float y, float fromX)
        {
            var thing = Image(name, picture, x, y, 150).Object;
            var (way, size) = (thing.Add<PositionTween>(), thing.Add<ScaleTween>());
            (way.From, way.To, way.Duration, way.Method) = (new(fromX, y - 300, 0), new(x, y, 0), 0.7f, Ease.Out);
            (size.From, size.To, size.Duration) = (new(0.3f), new(1), 0.7f);
            return thing;
        }
    }

    private void Thanks(SceneObject stage)
    {
        var thanks = Part<ThanksForSginingUp>("thanks");
        thanks.hiddenMeanwhile = [stage, hub.scrollV.Object.Parent!, passing.gradeIconBG.Object.Parent!, topicName];
        using var _ = Inside(thanks);
        using var __ = Inside(Card("sheet", 0, 60, 900, 760).Hidden());
        Image("picture", "rocket", 0, 180, 260);
        Text("title", "Thank you!", 0, -30, Letters.Heading with { Size = 84 }, 800);
        Text("name", "", 0, -130, Letters.Body with { Markup = false }, 800).Object.Add<GetFNameAPI>();
        Button("go on", 0, -270, Look.Go, "OK", 420).Calls(thanks.OnClick);
    }

    private void Tutorial()
    {
        (string Words, float X, float Y, int Size, float BoxY)[] steps =
            [("Pick a topic", TopicsLeft, RowY, 130, 400), ("Swipe to turn the planets", 0, RingY - 103, 300, -290), ("Press PLAY", 0, CardY - 232, 350, -190)];
        var panel = Panel("tutorial", TutorialDepth).Hidden();
        var tutorial = panel.Object.Add<Tutorial_ForMenu>();
        map.tutorial_ToMenu = panel.Object;
        using var _ = Inside(panel);
        var around = Blocker("around");
        around.TouchOnly = true;
        AddButton(around.Object).Calls(tutorial.GoOn);
        tutorial.darkness = Sprite("darkness", RingArt.Spotlight);
        tutorial.arr_Button = [.. steps.Select(step =>
        {
            var place = Part<Widget>(step.Words, step.X, step.Y);
            place.Width = place.Height = step.Size;
            return place;
        })];
        tutorial.highlight = Sprite("highlight", Look.Ring(256, 12)).Tinted(Tint.Yellow.Lower).Hidden();
        Touchable(tutorial.highlight);
        tutorial.highlight.Object.Add<EventTrigger>().Calls(tutorial.Tutorial_ButtonTextbox);
        tutorial.hands = [.. steps.Select((step, i) =>
        {
            // The fingertip lies on the place.
            var hand = Sprite("hand", Look.Hand(230), step.X + 55, step.Y - 95).Deep(2).Hidden();
            if (i != 1)
                return Taps(hand).Object;
            hand.Animated().State("Swipe", 2, clip => clip.Offset((0, 230, 0), (0.4f, 230, 0), (1.2f, -230, 0), (2, -230, 0)).Alpha((0, 0), (0.3f, 1), (1.2f, 1), (1.6f, 0))).Loop();
            return hand.Object;
        })];
        tutorial.textbox_Arrow = Sprite("arrow", RingArt.Pointer).Hidden();
        tutorial.textbox_Arrow.Pivot = new(0.5f, 0);
        tutorial.arr_Textbox = [.. steps.Select(step => TextBox(step.Words, step.BoxY, tutorial.Tutorial_ButtonHighlight))];
        tutorial.arr_Textbox[^1].Add<SnapSVafterTut>().sv_set = placement;
    }

    /// <summary>It is read out too.</summary>
    private SceneObject TextBox(string words, float y, Action goOn)
    {
        using var _ = Inside(PopsIn(Button("text box", 0, y, Look.Blue, words, 940, 200).Calls(goOn)).Hidden());
        Sound("voice", Narrator.Line(words)).Follows(AudioSettingType.SOUND_EFFECT).PlayOnEnabled = true;
        return Here;
    }
}
