using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

// What explains the game, and what shows the right answer.
sealed partial class FenceScene
{
    private void Teach(FenceGame game)
    {
        if (game is GameManager_P296_AL adaptive)
        {
            Instruction("Dig plots. The area counts the plots. The perimeter is the length of the fence.", Digging);
            game.idleHint = IdleHint(() => NextMove(game));
            using (AnswerPictures())
                adaptive.solved = Solved();
            return;
        }
        var (dig, submit) = (
            TutorialStep("Drag over the grass to dig plots. A fence grows around them."),
            TutorialStep("Watch area and perimeter. When they are right, tap GO!"));
        using (Inside(dig))
            Hand(() => NextMove(game));
        game.tutorialSteps = TutorialSteps(dig, submit);
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Look at the sign and try again!");
        game.selector.Calls(() => game.tutorialSteps.Done(0));
    }

    private Gesture NextMove(FenceGame game) => Gesture.Sway(game.selector.Object, 2 * Pitch, 0).Until(go);

    /// <summary>Three plots in a row. Between two of them no fence stands.</summary>
    private Gesture Digging()
    {
        const int pitch = 200, count = 3;
        var points = Enumerable.Range(0, count).Select(i => Point((i - 1) * pitch, 70, pitch)).ToArray();
        var counts = Enumerable.Range(0, count + 1).Select(dug => Text(
            $"count {dug}", $"{Area(dug)}     {Perimeter(dug)}", 0, -150, Letters.Heading with { Size = 64 }, 780, 90).Hidden().Object).ToArray();
        counts[0].Show();
        return Enumerable.Range(0, count).Select(Dig).Aggregate((first, next) => first.Then(next));

        Gesture Dig(int i)
        {
            var lines = points[i].container_Lines;
            var dug = Gesture.Tap(points[i].Object).Hides(counts[i]).Shows(counts[i + 1], points[i].ground.Object,
                lines[(int)Side.Right], lines[(int)Side.Up], lines[(int)Side.Down]);
            return i == 0 ? dug.Shows(lines[(int)Side.Left]) : dug.Hides(points[i - 1].container_Lines[(int)Side.Right]);
        }

        static string Area(int dug) => $"Area: {dug}";

        static string Perimeter(int dug) => $"Perimeter: {(dug == 0 ? 0 : 2 * dug + 2)}";
    }

    private SolvedField Solved()
    {
        const int pitch = 84, countY = -250;
        var solved = Part<SolvedField>("solved");
        using var _ = Inside(solved);
        solved.land = Land("land", 0, 50, pitch);
        solved.area = Text("area", "", -220, countY, Letters.Heading with { Size = 64 }, 300, 90);
        solved.perimeter = Text("perimeter", "", 130, countY, Letters.Heading with { Size = 64 }, 400, 90);
        solved.tick = PopsIn(Tick(380, countY, size: 90)).Hidden().Object;
        return solved;
    }
}
