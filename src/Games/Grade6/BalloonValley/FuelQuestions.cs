using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>
/// First the parts of the whole are tenths, twentieths or fiftieths; then quarters, fifths and twenty-fifths come in. From level 3 on the
/// fraction has to be reduced first: from tens such as 18/40, from odd parts such as 21/35, and at last from more than a hundred parts.
/// </summary>
/// <remarks>There are never a hundred parts: the number above the line would be the answer.</remarks>
[QuestionsFor("212", "Balloon Valley", "Percent", Emblem = "parachute")]
public sealed class FuelQuestions : QuestionMaker<FuelQuestion>
{
    private static readonly int[][] Parts =
    [
        [10, 20, 50], [4, 5, 20, 25], [30, 40, 60, 70, 80, 90], [12, 15, 35, 36, 45, 75, 75], [120, 125, 150, 200, 250, 300, 400, 500],
    ];

    protected override FuelQuestion Make(int level, Random random)
    {
        var parts = random.Pick(Parts[level - 1]);
        // The smallest step that is a whole percent.
        var step = parts / Fraction.Gcd(parts, FuelQuestion.Full);
        var count = random.Between(1, parts / step - 1);
        return new(new(count * step, parts), FuelQuestion.Full / (parts / step) * count);
    }
}
