using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

[Planet("242", GameBuild.Newer, typeof(GameManager_P242_New)), Planet("242", GameBuild.Adaptive, typeof(GameManager_P242_AL))]
sealed class MachineDoorScene : DoorScene<MachineDoorGame>
{
    private const float Zoom = 0.6f, RunInTime = 1, Dash = 0.9f;
    private const int KeyWidth = DoorArt.KeyWidth, KeyGap = 18;

    protected override void BuildShow()
    {
        (Game.audio_Type, Game.audio_Rattle) = (Resources.Sound("type"), Resources.Sound("gear"));
        using (Inside(Group("world")))
        {
            Game.worldTweenPos = Ready(Here, new PositionTween(), Zoom, Ease.InOut);
            Game.worldTweenSca = Ready(Here, new ScaleTween { From = Vector3.One, To = new(Near) }, Zoom, Ease.InOut);
            Game.doors = Array.ConvertAll(Room(),
                wing => Ready(wing, new ScaleTween { From = Vector3.One, To = new(0, 1, 1) }, DoorTime, Ease.InOut));
            Machine();
            using (Inside(Panel("figures", 2)))
                Figures();
        }
        using (Inside(Panel("keypad", 3)))
            Buttons();
        if (Game is GameManager_P242_AL)
            RightAnswer();
        else
            Tutorial();
    }

    private void Machine()
    {
        const float firstRattle = 0.1f, secondRattle = 0.6f, loose = 1.1f, gone = 1.9f;
        using (Inside(Sprite("machine", DoorArt.Machine(Cast), MachineOnWall.X, MachineOnWall.Y).Scaled(1 / Near)))
        {
            (Game.q_Label1, Game.q_Label2, Game.a_Label) = (Line(0), Line(1), AnswerDisplay("0"));
            var plate = Sprite("plate", DoorArt.Plate(Cast)).Deep(5);
            var sparks = Part<ParticleSystem>("sparks").Sparkle(900, 640).Deep(6).Hidden();
            var events = Here.Add(Game is GameManager_P242_AL ? new AnswerButtonAnimEvents_P242_AL() : new AnswerButtonAnimEvents_P242());
            events.gameManager = Game;
            Game.controlPanelAnimator = Here.Animated().State("Null").State("Machine_RemovePanel", 2, clip => clip
                .At(firstRattle, events.Audio_Rattle).At(secondRattle, events.Audio_Rattle).At(loose, events.Audio_RemovePanel)
                .On(sparks).Shown((0, true), (1.5f, false))
                .On(plate).Wobble(firstRattle, 0.3f, 2).Wobble(secondRattle, 0.3f, 4).Turn((loose, 0), (gone, -28))
                .Offset((loose, 0, 0), (gone, 260, -1800)).Eased(Ease.In).Shown((0, true), (gone, false)));
        }
    }

    private void Figures()
    {
        using (Inside(Part<Widget>("fading")))
        {
            Game.spyTweenAlpha = Ready(Here, new AlphaTween { From = 1 }, Zoom, Ease.OutQuart);
            using (Inside(Group("spy", HeroX, HeroY)))
            {
                var hero = Actor(Cast.Hero(Mood.Happy));
                Game.spyAnimator = Here.Animated().State("Null", clip => clip.On(hero.Way).Alpha((0, 0)))
                    .State("Idle", clip => Waits(clip, hero)).Loop()
                    .State(DoorGame.Glad, clip => Cheers(clip, hero)).Loop()
                    .State("Character_RunIn", clip => RunsIn(clip, hero, RunInTime, isCarried: false)).Then("Idle")
                    .State("Character_True", clip => Escapes(clip, hero, JoyTime, Dash, isCarried: false))
                    .State("Character_False", clip => IsStopped(clip, hero, isCarried: false));
            }
        }
        using (Inside(Group("guard", GuardPost.X, GuardPost.Y)))
        {
            var guard = Actor(Cast.Guard(Mood.Thinking));
            Game.guardAnimator = Here.Animated().State("Null", clip => Watches(clip, guard)).Loop()
                .State("Guard_True", clip => Misses(clip, guard, Dash, isCarried: false))
                .State("Guard_False", clip => Catches(clip, guard, isCarried: false));
        }
    }

    private void Buttons()
    {
        (var arm, Game.handHologramTweenSca, Game.handHologramUiTweenAlpha, Game.answer_Parent) = Keypad();
        Game.button_Submit.Add<EventTrigger>().Pressed.Add(Game.Button_Pressed);
        Game.handTweenPos = arm.Object.Get<PositionTween>();
        using (Inside(Game.answer_Parent))
            for (var i = 0; i < MissingNumberRules.ChoiceCount; i++)
                AnswerButton(i);
        using (Inside(Group("reach", 0, KeysY - MachineDoorGame.FingerReach)))
        using (Inside(Group("hand")))
        {
            Game.fingerTweenPos = Ready(Here, new PositionTween { From = new(0, -640, 0) }, 0.2f, Ease.Out);
            Finger(0, 0);
        }
    }

    private void AnswerButton(int index)
    {
        var area = Part<Widget>($"key {index + 1}", (index - 2) * (KeyWidth + KeyGap));
        (area.Width, area.Height) = (KeyWidth + KeyGap - 1, DoorArt.KeyHeight + 30);
        Touchable(area);
        using (Inside(area))
        {
            var button = Here.Add(Game is GameManager_P242_AL ? new AnswerButton_P242_AL() : new AnswerButton_P242());
            (button.gameManager, button.ink) = (Game, Color.Black);
            Here.Add<EventTrigger>().Pressed.Add(button.Button_Pressed);
            var raised = Sprite("raised", DoorArt.Key(index, KeyWidth)).Deep(2);
            var pressed = Sprite("pressed", Look.Tile(index).Down(KeyWidth, DoorArt.KeyHeight));
            using (Inside(button.raisedFace = raised.Object))
                button.label = KeyNumber(NumberY, button.ink).Deep(3);
            using (Inside(pressed))
                button.pressedLabel = Text("number", "", 0, 0, Look.Tile(index).Letters(108), 124, 140);
            button.ring = KeyRing();
            button.idle = KeyIdle(raised, pressed, button.ring);
        }
    }

    private void Tutorial()
    {
        Game.tutorialSteps = TutorialSteps(
            StepWithHand("Tap the number that fits both lines."),
            StepWithHand("Now press GO!"),
            TutorialStep("You got through! Ready to play?", StepY, () => Game.tutorialSteps!.GoToNextTutorialStep()));
        Game.tutorialSteps.retryStep = StepWithHand("Not quite. Try once more!");
    }
}
