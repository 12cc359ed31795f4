using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

// How each build is submitted and explained.
sealed partial class TimeScene
{
    private void Teach(GameManager_P198_AL game)
    {
        Instruction("Drag the handle to the nearest ten.", DrawHandle);
        game.idleHint = IdleHint(() => Gesture.Sway(game.answerdrag.Object, 230, 0));
        using (AnswerPictures())
            game.solved = SolvedRuler();
    }

    private void Teach(GameManager_P198 game)
    {
        game.lever = Lever("lever", 370, -600).Scaled(1.1f).Calls(game.TrySubmit);
        OnlyWhileOpen(game, game.lever);
        game.tutorialSteps = TutorialSteps(
            TutorialStep("The arrow shows the number. Which ten is nearer?"),
            TutorialStep("Turn the wheels to the nearest ten."),
            TutorialStep("Pull the lever."));
        game.tutorialsuccess = TutorialStep("The machine works! Now it counts.").Hidden();
    }

    private void Teach(timemachineGameManager game)
    {
        game.NumbersBorder = Sprite("border", Look.Frame(1040, 530, Tint.Red), 0, -500).Hidden().Object;
        game.Submitbutton = Go(game.TrySubmit, () => true, y: -850);
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Tap the up arrow to increase the number and tap the down arrow to decrease the number."));
        game.retryLabel = TutorialStep("Don’t give up, Try again").Hidden();
        game.closingCards = [WaitingCard("Congratulations, you did it! Keep up the good work!")];
    }

    private Gesture DrawHandle()
    {
        const float tens = 250, railY = -130;
        Text("number", "18", 0, 210, Large with { Color = Tint.Orange.Lower }, 300, 150);
        foreach (var (ten, x) in new[] { ("10", -tens), ("20", tens) })
            using (Inside(Card(ten, x, 60, 220, 150, Tint.Cream)))
                Text("ten", ten, 0, 5, Large, 190, 130);
        Sprite("groove", Look.Bar(720, 90), 0, railY);
        return Gesture.Drag(Sprite("handle", TimeArt.Handle, 0, railY).Object, Group("end", tens, railY));
    }

    private TensRuler SolvedRuler()
    {
        const float lineY = -30, pointerY = 110;
        var ruler = Part<TensRuler>("solved", 0, lineY);
        using (Inside(ruler))
        {
            ruler.line = NumberLine("tens", 0, 0, length: 640, rim: 90);
            ruler.way = Sprite("way", Look.Rectangle(8, 20)).Tinted(Tint.Orange.Lower);
            ruler.pointer = Group("pointer", 0, pointerY);
            using (Inside(ruler.pointer))
            {
                ruler.number = Sum("number", "", 0, 60, Large with { Color = Tint.Orange.Lower }, 240, 140);
                Sprite("arrow", Look.Arrow(70, 66, Tint.Pink), 0, -50).Turned(-90);
            }
            ruler.tick = Tick(0, -190, 90).Object;
        }
        return ruler;
    }
}
