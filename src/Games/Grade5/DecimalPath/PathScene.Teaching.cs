using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalPath;

// How each build is explained, and the way that follows a mistake.
sealed partial class PathScene
{
    private const int StepY = 704;

    private void Teach(PathGame game)
    {
        game.idleHint = IdleHint(game.NextGesture);
        using (AnswerPictures())
            game.solved = Solved();
        if (game is GameManager_P247_AL)
        {
            const string howToPlay = "Tap the stones that lead to the number.";
            Instruction(howToPlay, () => Attribute.Id == "258" ? Leading("5.1", "+0.1", "+0.01") : Leading("50", "x10", "÷10"));
            if (Attribute.Id == "255")
                Instruction(howToPlay, () => Leading("500", "x10^2", "x10^1"), fromLevel: 4);
            return;
        }
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Tap a stone to lay a path.", game.NextGesture, StepY),
            TutorialStep("You can take it back: tap it again.", game.NextGesture, StepY),
            TutorialStep("Now find the way to the number at the top.", game.NextGesture, StepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
    }

    /// <summary>From 5 over one stone to the end, and not over the other.</summary>
    private Gesture Leading(string finish, string operation, string other)
    {
        Sign("finish", 0, 262, Tint.Yellow, 0.6f).ShowSum(finish);
        Sign("start", 0, -262, Tint.Blue, 0.6f).ShowSum("5");
        const float rightX = -150, endY = 132;
        var (right, end) = (Stone(operation, rightX, 0), Stone("End", 0, endY));
        Stone(other, 150, 0);
        Stone("", 0, -132);
        var (onRight, onEnd) = (Marker(rightX, 0), Marker(0, endY));
        return Gesture.Tap(right).Shows(onRight).Then(Gesture.Tap(end)).Hides(onRight).Shows(onEnd);

        SceneObject Marker(float x, float y) => Sprite("marker", PathArt.Marker, x, y).Hidden().Object;

        SceneObject Stone(string text, float x, float y)
        {
            using (Inside(Sprite($"stone {text}", PathArt.Stone(Crossing), x, y)))
            {
                Sum("text", Localiser.Translate(text), 0, 12, OnStone, 180, 90);
                return Here;
            }
        }
    }

    private SolvedPath Solved()
    {
        const float numberY = 140, rowY = -90;
        var solved = Part<SolvedPath>("solved");
        using var _ = Inside(solved);
        solved.start = Sum("start", "", -265, numberY, Large, 320, 130);
        Sprite("arrow", Look.Arrow(110, 90, Tint.Orange), -40, numberY);
        solved.finish = Sum("finish", "", 185, numberY, Large, 320, 130);
        solved.tick = Tick(400, numberY, 90).Object;
        using var __ = Inside(solved.row = Group("row", 0, rowY));
        solved.line = Sprite("line", Look.Rounded(60, 16, 8)).Tinted(Tint.Yellow.Lower);
        solved.stones = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var stone = Part<SolvedStone>($"stone {i + 1}");
            using var ___ = Inside(stone);
            Sprite("top", PathArt.Stone(Crossing)).Scaled(0.7f);
            stone.operation = Sum("operation", "", 0, 8, Letters.Heading with { Size = 58 }, 138, 76);
            stone.reached = Sum("reached", "", 0, SolvedPath.NumberY, Letters.Heading with { Size = 58 }, SolvedPath.Pitch - SolvedPath.Gap, 68);
            return stone;
        })];
        return solved;
    }
}
