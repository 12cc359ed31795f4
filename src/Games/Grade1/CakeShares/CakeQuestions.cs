using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>
/// Level 1: one child, and a cake in halves or quarters. Level 2: two children share four pieces, and a quarter may be called a fourth.
/// Level 3: eight pieces, so a quarter is no longer one of them. Level 4: three children. Level 5: twelve pieces. Often some pieces are
/// left bare.
/// </summary>
[QuestionsFor(CakeScene.Planet, "Zadu Zudedeziv", "Halves and quarters", Emblem = "birthday-cake")]
[Meant("different questions", "one child can ask for halves and quarters of two or four pieces in eight ways")]
public sealed class CakeQuestions : QuestionMaker<CakeOrder>
{
    private const int Whole = 4;

    private static readonly string[] Numbers = ["One", "Two", "Three", "Four"];

    protected override CakeOrder Make(int level, Random random)
    {
        var (children, pieces) = level switch { 1 => (1, random.Pick([2, 4, 4, 4])), 2 => (2, 4), 3 => (2, 8), 4 => (3, 8), _ => (3, 12) };
        var shares = random.Until(
            draw => Enumerable.Range(0, children).Select(_ => draw.Between(1, Whole)).ToArray(),
            drawn => drawn.Sum() <= Whole && drawn.All(quarters => quarters * pieces % Whole == 0));
        return new(pieces,
            [.. shares.Select(quarters => new CakeRequest(Words(quarters, pieces, level, random), quarters * pieces / Whole))]);
    }

    protected override string Answer(CakeOrder question) => string.Join(", ", question.Requests.Select(request => request.Pieces));

    private static string Words(int quarters, int pieces, int level, Random random)
    {
        if (quarters % 2 == 0 && (pieces == 2 || random.Next(3) > 0))
            return quarters == Whole ? "Two halves" : "One half";
        return $"{Numbers[quarters - 1]} {(level == 1 ? "quarter" : random.Pick(["quarter", "fourth"]))}{(quarters > 1 ? "s" : "")}";
    }
}
