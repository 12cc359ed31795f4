using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.ControlPanel;

// What explains the game, and the whole sequence after a mistake.
sealed partial class PanelScene
{
    private const int TotalTime = 300, StepY = 690;
    private const string HowToPlay = "Find the rule. Turn each orange knob to the missing number!";

    private void Teach(PanelGame game, GoButton go)
    {
        game.totalGameTime = TotalTime;
        game.idleHint = IdleHint(() => game.NextGesture(go));
        using (Inside(Card("answered", 0, 412, 980, 386, Tint.Cream).Hidden()))
            game.answered = Solved().At(0, 3);
        using (AnswerPictures())
            game.solved = Solved();
        if (Attribute.Build != GameBuild.Adaptive)
        {
            game.tutorialSteps = TutorialSteps(TutorialStep("Turn the orange knob to the missing number. Then tap GO!", StepY));
            game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
            return;
        }
        // As at the level, the steps are equal, grow, are times 2, or go down.
        Instruction(HowToPlay, () => Turning("4", "8", "?", "16"));
        Instruction(HowToPlay, () => Turning("9", "10", "?", "15"), fromLevel: 3);
        Instruction(HowToPlay, () => Turning("3", "6", "?", "24"), fromLevel: 4);
        Instruction(HowToPlay, () => Turning("20", "16", "?", "8"), fromLevel: 5);
    }

    /// <summary>The window rolls from 11 to 12, which takes the place of "?".</summary>
    private Gesture Turning(params string[] terms)
    {
        const int pitch = 190, y = 210, x = pitch / 2, wheelY = -90;
        foreach (var (i, term) in terms.Index())
        {
            var place = (i - 1.5f) * pitch;
            Sprite("term", term == "?" ? Look.Slot(160, 140) : Look.Tile(Tint.White).Up(160, 140), place, y);
            if (term != "?")
                Text("number", term, place, y + 6, TermLetters, 140);
        }
        var unknown = Text("unknown", "?", x, y, TermLetters.In(Tint.Orange), 140).Object;
        var found = Text("found", "12", x, y, TermLetters, 140).Hidden().Object;
        Window(12);
        var before = Window(11);
        return ThenGo(Gesture.Slide(GripOn(before), 0, -110).Hides(before, unknown).Shows(found), -200, wheelY);

        SceneObject Window(int value)
        {
            var wheel = NumberWheel("window", x, wheelY, 10, 13, Tint.Orange).Scaled(0.76f);
            wheel.Value = value;
            return wheel.Object;
        }
    }

    private SolvedSequence Solved()
    {
        const int width = 160, height = 170, boxY = -90, arcY = 50;
        var jumpLetters = Letters.Heading with { Size = 70, Color = Tint.Orange.Ink };
        var solved = Part<SolvedSequence>("solved");
        using var _ = Inside(solved);
        foreach (var i in Enumerable.Range(0, NumberSequence.Longest))
        {
            var box = Sprite($"box {i + 1}", Look.Rounded(width, height, 32), 0, boxY);
            solved.boxes = [.. solved.boxes, box];
            using (Inside(box))
            {
                solved.terms = [.. solved.terms, Text("number", "", 0, 0, TermLetters with { Size = 78 }, width - 14)];
                solved.ticks = [.. solved.ticks, Tick(0, -130, 100).Object];
            }
            if (i == 0)
                continue;
            using (Inside(Group($"jump {i}", 0, arcY)))
            {
                solved.arcs = [.. solved.arcs, Here];
                Sprite("arc", PanelArt.Arc);
                solved.jumps = [.. solved.jumps, Sum("step", "", 0, 80, jumpLetters, 164, 90)];
            }
        }
        return solved;
    }
}
