using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

// How to play. Each page shows the moves that its levels need, and no other.
sealed partial class LingosScene
{
    private const int ExampleSumY = 225, ExampleRowY = 20, ExampleFirstX = -305, ExamplePitch = 176, ExampleLowY = -215;

    private void Explanations()
    {
        Instruction("Drag tens to the monster to take them away. Then tap GO!", Feeding);
        Instruction("Tap +10 for more tens. Drag tens to the monster to take them away.", AddingAndFeeding, fromLevel: 3);
        Instruction("Tap +10 to put back what was taken. Then tap GO!", PuttingBack, fromLevel: 5);
    }

    private Gesture Feeding() => Feed(ThreeTens());

    private Gesture AddingAndFeeding()
    {
        var tens = ThreeTens();
        return Gesture.Tap(ExampleButton(ExampleFirstX, ExampleLowY)).Shows(tens[2].Hidden()).Then(Feed(tens));
    }

    private Gesture PuttingBack()
    {
        var (asked, solved) = ExampleSum("? - 20 = 10", answer: "30");
        var tens = ThreeTens();
        var add = ExampleButton(x: 280, ExampleRowY);
        return ThenGo(Gesture.Tap(add).Shows(tens[1].Hidden())
            .Then(Gesture.Tap(add)).Shows(tens[2].Hidden()).Hides(asked).Shows(solved), 0, ExampleLowY);
    }

    /// <summary>Two of them: with a single one it would seem that the monster always gets one.</summary>
    private Gesture Feed(SceneObject[] tens)
    {
        var (asked, solved) = ExampleSum("30 - 20 = ?", answer: "10");
        var monster = Sprite("monster", Cast.Monster(Mood.Cheering, height: 330), x: 285, ExampleRowY - 30).Object;
        return ThenGo(Gesture.Drag(tens[2], monster).Hides(tens[2])
            .Then(Gesture.Drag(tens[1], monster)).Hides(tens[1], asked).Shows(solved), 0, ExampleLowY);
    }

    private SceneObject[] ThreeTens() =>
        [.. Enumerable.Range(0, 3).Select(index => Biscuit("ten", new Vector2(ExampleFirstX + index * ExamplePitch, ExampleRowY)))];

    private SceneObject ExampleButton(float x, float y)
    {
        var look = Look.Tile(Tint.Orange);
        using var _ = Inside(Sprite("more", look.Up(PipeButton, PipeButton), x, y));
        Sum("label", "+10", 0, look.Lift(PipeButton, PipeButton), look.Letters(76), PipeButton - 16, PipeButton - 30);
        return Here;
    }

    private (SceneObject Asked, SceneObject Solved) ExampleSum(string sum, string answer)
    {
        Label Line(string name) => Sum(name, sum, 0, ExampleSumY, Letters.Heading with { Size = 110 }, width: 760, height: 140);
        var (asked, solved) = (Line("sum"), Line("solved").Hidden());
        solved.ShowSum(sum, answer);
        return (asked.Object, solved.Object);
    }
}
