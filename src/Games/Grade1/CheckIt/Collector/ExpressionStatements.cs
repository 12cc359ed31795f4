using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// Level 1 adds single letters, level 2 collects like terms, level 3 multiplies them and keeps unlike ones apart, level 4 opens a
/// bracket, and level 5 opens one and collects. A true statement holds for every number; a false one uses the other
/// operation or forgets a part.
/// </summary>
[QuestionsFor("189", "X Collector", "Algebraic expressions", Emblem = "gem")]
public sealed class ExpressionStatements : StatementMaker
{
    protected override ResponseQuestion_CorrectCollector_New Make(int level, bool isTrue, Random random)
    {
        var a = random.Pick(["a", "b", "n", "y"]);
        var (p, q, r) = (random.Between(2, 5), random.Between(3, 6), random.Between(2, 4));
        var (left, right, mistakes) = (level, random.Next(2) == 0) switch
        {
            (1, true) => Sides(string.Join('+', Enumerable.Repeat(a, r)), $"{r}{a}", $"{a}^{r}", $"{r + 1}{a}"),
            (1, _) => Sides($"{q}{a}+{a}", $"{q + 1}{a}", $"{q}{a}", $"{q}{a}^2"),
            (2, true) => Sides($"{p}{a}+{q}{a}", $"{p + q}{a}", $"{p * q}{a}"),
            (2, _) => Sides($"{p + q}{a}-{q}{a}", $"{p}{a}", $"{p + 2 * q}{a}", $"{p}"),
            (3, true) => Sides($"{p}{a}*{q}{a}", $"{p * q}{a}^2", $"{p + q}{a}^2", $"{p * q}{a}"),
            (3, _) => Sides($"{q}{a}+{p}+{r}{a}", $"{q + r}{a}+{p}", $"{p + q + r}{a}", $"{q * r}{a}+{p}"),
            (4, true) => Sides($"{p}({a}+{q})", $"{p}{a}+{p * q}", $"{p}{a}+{q}", $"{p}{a}+{p + q}"),
            (4, _) => Sides($"{p}({q}{a}-{r})", $"{p * q}{a}-{p * r}", $"{p * q}{a}-{r}", $"{p + q}{a}-{p * r}"),
            (_, true) => Sides($"{p}({a}+{q})+{r}{a}", $"{p + r}{a}+{p * q}", $"{p + r}{a}+{p + q}", $"{r + 1}{a}+{p * q}"),
            _ => Sides($"{p}({r}{a}+{q})-{a}", $"{p * r - 1}{a}+{p * q}", $"{p * r + 1}{a}+{p * q}", $"{p * r - 1}{a}+{p + q}"),
        };
        return CollectorRules.Statement($"{left}={(isTrue ? right : random.Pick(mistakes))}", isTrue);
    }

    private static (string Left, string Right, string[] Mistakes) Sides(string left, string right, params string[] mistakes) =>
        (left, right, mistakes);
}
