using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;

namespace Tolvik.Screens.Hub;

/// <summary>The guide, his speech box and the hand, and what he says in each step.</summary>
[HubWing(order: 90)]
sealed class TutorialWing : HubWing
{
    private const int GuideHeight = 440;

    /// <summary>Heights of the speech box: below the guide's feet, above his head, and up in the sky.</summary>
    private const int Low = -835, Overhead = -150, High = 690;

    private Hub_GuidedTutorial tutorial;

    protected override void Build()
    {
        tutorial = Part<Hub_GuidedTutorial>("tutorial");
        (tutorial.narrator, tutorial.list_TutorialSteps) = (Speaker(), Steps());
        tutorial.list_ObjectsToDisableDuringGuidedTutorial = Station.HiddenInTutorial;
        Places();
        Guide();
        using var _ = Inside(tutorial.guidedTutorial_Obj = PopUp("guidance", TutorialDepth).Object);
        tutorial.guidedTutorial_Blocker = Blocker("listening").Object;
        SpeechBox();
        PointingHand();
    }

    /// <summary>
    /// The steps with their texts. What the child does in the rooms goes on by one text and
    /// then expects the box to close, so a step that waits for the child has a single text,
    /// unless it is the last step. The hand's places are on the screen.
    /// </summary>
    private static List<TutorialTextList> Steps() =>
    [
        Step(Low, Points("Hello! Tap your ship\nand fly to the planets.", -70, -300)),
        Step(Low, Says("Hello, space explorer!\nLet's use your coins."), Says("I have a surprise outside.\nFollow me!")),
        Step(Low, Says("This is your\nvery own moon!"), Says("All it needs is a house.\nCome along!")),
        Step(Low, Points("Your house goes here.\nTap the lock!", 20, 160)),
        Step(Low, Points("Tap the green button\nto build it.", 60, -430)),
        Step(Low, Points("You built a house!\nTap the green button.", 100, -410)),
        Step(Low, Points("What a lovely house!\nTap the door to go in.", 0, -260)),
        Step(High, Points("Let's win something\nfor your room. Tap here!", 385, -825)),
        Step(High, Points("Tap the big handle.\nThen tap your prize!", 105, -335)),
        Step(Low, Points("Your prize is in the box.\nOpen it!", -322, 8)),
        Step(Low, Says("Wonderful! Play games\nto earn more coins."), Says("Now I'll show you\na quick way back.")),
        Step(Low, Points("This is a magic portal.\nTap it!", 0, -310)),
        Step(Low, Points("Tap the planet to go\nback to your ship.", -240, 270)),
        Step(Overhead, Points("This map is yours now.\nTap it!", -410, -825)),
        Step(Low, Points("It shows every place.\nTap the X to close it.", 420, 625), Says("You're all set.\nHave fun exploring!")),
    ];

    private static TutorialTextList Step(float boxHeight, params TutorialText[] texts) =>
        new() { boxHeight = boxHeight, list_TutorialTexts = [.. texts] };

    private static TutorialText Says(string text)
    {
        Narrator.Knows(text);
        return new() { text = text };
    }

    private static TutorialText Points(string text, float x, float y)
    {
        var line = Says(text);
        (line.enableHand, line.handPos) = (true, new(x, y));
        return line;
    }

    private void Places()
    {
        (tutorial.room_ToShipInterior, tutorial.room_ToShipExterior) = (Travel.room_ExitToInterior, Travel.room_ExitToExterior);
        (tutorial.room_RewardSystem1, tutorial.room_Shop) = (Station.Rooms[HubRoom.Building1], Travel.room_Shop);
        (tutorial.fastTravelPortal, tutorial.button_FastTravel) = (Travel.portalButton, Travel.button_FastTravel);
        var door = Travel.door_ToExterior;
        (tutorial.door_ToExterior, tutorial.obj_Door) = (door, door.Object);
        door.State(DoorOpens).Clip = door[Hub_DoorAnimTrigger.Open].Clip;
        door.State(DoorCloses).Then(Hub_DoorAnimTrigger.Closed).Clip = door[Hub_DoorAnimTrigger.Close].Clip;
    }

    private void Guide()
    {
        const string walking = "Walk";
        using var _ = Inside(Station.World);
        using var __ = Inside(Panel("guide", ZivoreroDepth + 1));
        var start = Travel.room_PlanetSelect.LocalPosition with { Y = Travel.list_Areas[0].zivorero_StartHeight };
        var way = tutorial.npc_TweenPos = Here.Add(new PositionTween { From = start with { X = start.X + WaitsAt }, Duration = 1.1f });
        tutorial.npc_Animator = Hero(Cast.Robot, 0, 0, GuideHeight).figure.When(_ => way.Running, walking)
            .State(walking, clip => Feels(clip, Mood.Happy).Jump(24, 0, 0.2f).Jump(24, 0.2f, 0.2f)
                .Turn((0, 0), (0.1f, 6), (0.3f, -6), (0.4f, 0)))
            .Loop().When(_ => !way.Running, Game.UiKit.Hero.Waiting)
            .State(Hello, HelloTime, clip => clip.Pictures(4, Looks(Mood.Cheering), Looks(Mood.Happy)).Wobble(0, HelloTime, 7)
                .At(0, () => Hub_SceneManager.PlaySound("pop"))).Then(Game.UiKit.Hero.Waiting)
            .State(Excited, JoyTime, clip => Feels(clip, Mood.Cheering).Jump(70, 0, 0.4f).Jump(70, 0.45f, 0.4f).Joy(0.9f, 1, 130))
            .Then(Game.UiKit.Hero.Waiting)
            .State(Happy, JoyTime, clip => Feels(clip, Mood.Cheering).Joy(0, 1.1f, 90).Wobble(1.1f, 0.9f, 6)).Then(Game.UiKit.Hero.Waiting);

        static Picture Looks(Mood mood) => Cast.Robot(mood, GuideHeight);
        static AnimationClip Feels(AnimationClip clip, Mood mood) => clip.Pictures(1, Looks(mood));
    }

    private void SpeechBox()
    {
        const int width = 1030, height = 236, tail = 44;
        using var _ = Inside(Group("speech"));
        var box = Sprite("speech box", Look.Bubble(width, height, 0.84f));
        Touchable(box).Object.Add<EventTrigger>().Clicked.Add(tutorial.ContinueText);
        tutorial.guidedTutorial_TextBox = box.Object.Add(new PositionTween { From = new(1100, 0, 0), Duration = 0.3f, Method = Ease.Out });
        using var __ = Inside(box);
        var words = Part<InBubble>("words");
        (words.bubble, words.shift, words.listening) = (box, tail / 2f, tutorial.guidedTutorial_Blocker);
        using var ___ = Inside(words);
        Sprite("speaker", Cast.Robot(Mood.Happy, 170), -425, 2);
        tutorial.guidedTutorial_Label = Text("line", "", 10, 0, Letters.Heading with { Size = 56 }, 720, 160);
        using (Inside(words.goOn = tutorial.goOn = Bobs(Sprite("go on", Look.Round(Tint.Green).Up(110, 110), 435, -8)).Object))
            Sprite("sign", Look.Sign(Icon.Next, 60, Color.White), 0, 5);
    }

    private void PointingHand()
    {
        var hand = Part<WhileItCounts>("hand");
        tutorial.hand = hand.Object;
        using var _ = Inside(hand);
        hand.shown = Fingertip();
    }

    /// <summary>The hand points only while a tap would count, and not at the guide as he walks by.</summary>
    private sealed class WhileItCounts : Behaviour
    {
        public SceneObject shown;

        protected override void LateUpdate() => shown.Active = !Hub_SceneManager.isAnimating && !GetNPCTweenPos.Running;
    }

    /// <summary>Keeps clear of the bubble's tail, and shows an arrow while the bubble is the thing to tap.</summary>
    private sealed class InBubble : Behaviour
    {
        public Sprite bubble;
        public float shift;
        public SceneObject listening, goOn;

        protected override void LateUpdate()
        {
            Object.LocalPosition = new(0, bubble.FlipY ? -shift : shift, 0);
            goOn.Active = listening.Active && !Hub_SceneManager.isAnimating;
        }
    }
}
