using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.GearExample;

/// <summary>
/// Comparing fractions: of one denominator, of one numerator, of denominators that are multiples, then a sum against a
/// fraction, at last against a sum. Each sign is right about as often as the others.
/// </summary>
[QuestionsFor(GearScene.Planet, "Gear Comparison", "Comparing fractions")]
public sealed class GearQuestions : QuestionMaker<ResponseQuestion_Example2>
{
    protected override ResponseQuestion_Example2 Make(int level, Random random)
    {
        var wanted = random.Between(-1, 1);
        var (left, right) = random.Until(draw => Sides(level, draw), sides => Compare(sides.Left, sides.Right) == wanted);
        return ResponseQuestion_Example2.Of(Texts(left), Texts(right), "<=>"[Compare(left, right) + 1].ToString());
    }

    private static (Side Left, Side Right) Sides(int level, Random random)
    {
        var parts = random.Between(level > 3 ? 4 : 3, level == 3 ? 6 : 9);
        int Some(int most) => random.Between(1, most);
        var taken = Some(2);
        return level switch
        {
            1 => (new(parts, Some(parts - 1)), new(parts, Some(parts - 1))),
            2 => (new(parts, taken), new(random.Between(3, 9), taken)),
            3 => (new(parts, Some(parts - 1)), new(parts * 2, Some(parts * 2 - 1))),
            4 => (new(parts, Some(parts / 2), Some(parts / 2)), new(parts, Some(parts - 1))),
            _ => (new(parts, Some(parts / 2), Some(parts / 2)), new(parts * 2, Some(parts), Some(parts))),
        };
    }

    private static int Compare(Side left, Side right) => Math.Sign((left.First + left.Second) * right.Parts - (right.First + right.Second) * left.Parts);

    private static string[] Texts(Side side) => side.Second == 0 ? [$"{side.First}/{side.Parts}"] : [$"{side.First}/{side.Parts}", "+", $"{side.Second}/{side.Parts}"];

    private readonly record struct Side(int Parts, int First, int Second = 0);
}
