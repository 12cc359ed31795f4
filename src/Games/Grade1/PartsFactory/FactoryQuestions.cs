using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>What both factories' makers do alike.</summary>
public abstract class FactoryQuestions : QuestionMaker<FactoryOrder>
{
    protected static readonly (int One, int Other)[] Pairs = [(0, 1), (1, 2), (0, 2)];

    /// <summary>All ways to split a sum into three different counts, of which C is at least 2.</summary>
    protected static IEnumerable<int[]> Triples(int sum) =>
        from a in Enumerable.Range(1, sum - 3)
        from b in Enumerable.Range(1, sum - 2 - a)
        let c = sum - a - b
        where a != b && b != c && a != c
        select new[] { a, b, c };

    /// <summary>The answer is drawn first, so that small differences don't come more often than large ones.</summary>
    protected static FactoryOrder Evenly(IEnumerable<FactoryOrder> orders, Random random) =>
        random.Pick<FactoryOrder>([.. random.Pick([.. orders.GroupBy(order => order.Answer)])]);
}

/// <summary>
/// Level 1 has up to 8 parts in two categories and asks for all or for a short row, level 2 reads one of two that make 10,
/// level 3 finds the least of three, level 4 the difference of A and C, level 5 that of any two.
/// </summary>
[QuestionsFor(FactoryScene.Rivudadi, "Rivudadi Factory", "Reading data in categories", Emblem = "factory")]
[Meant("different questions", "ten splits into two unlike categories in eight ways, and either is asked for")]
public sealed class PartsCategoryQuestions : FactoryQuestions
{
    private const string Noun = "Category";
    private const int FewestParts = 5;

    protected override FactoryOrder Make(int level, Random random) => Evenly(level switch
    {
        1 => TotalsAndShortRows(),
        2 => from a in Enumerable.Range(1, 9) where a != 5 from kind in Enumerable.Range(0, 2) select FactoryOrder.HowMany(a, 10 - a, kind),
        3 => Triples(12).Select(FactoryOrder.Least),
        4 => Triples(14).Select(counts => FactoryOrder.Difference(counts, Noun, 0, 2)),
        _ => from counts in Triples(15) from pair in Pairs select FactoryOrder.Difference(counts, Noun, pair.One, pair.Other),
    }, random);

    protected override IReadOnlyList<string> Choices(FactoryOrder question, int level, Random random) =>
        question.Choices(FactoryOrder.TotalPartsAt(level), random);

    /// <summary>A total is nearly always the dial's biggest number, so every other question asks for a small one.</summary>
    private static IEnumerable<FactoryOrder> TotalsAndShortRows() =>
        from total in Enumerable.Range(FewestParts, 4)
        from a in Enumerable.Range(1, total - 1)
        let b = total - a
        from order in new[] { FactoryOrder.Total(a, b), FactoryOrder.HowMany(a, b, kind: 0), FactoryOrder.HowMany(a, b, kind: 1) }
        where order.Text == FactoryOrder.AskTotal || order.Counts[order.Concerned[0]] < FewestParts
        select order;
}

/// <summary>
/// The difference of two bars of 15 parts in all. The longer one grows with the level, and from level 3 on the two need not be
/// neighbours.
/// </summary>
[QuestionsFor(FactoryScene.Vizizev, "Vizizev Factory", "Reading data in categories", Emblem = "nut-and-bolt")]
public sealed class PartsDifferenceQuestions : FactoryQuestions
{
    /// <summary>A larger one would be known by its size among the dial's numbers.</summary>
    private const int LargestDifference = GameManager_VizizevFactoryV2.ChoicesBelow - 1;

    protected override FactoryOrder Make(int level, Random random)
    {
        var (shortest, longest) = level switch { 1 => (3, 6), 2 => (5, 7), 3 => (6, 8), 4 => (7, 9), _ => (8, 10) };
        return Evenly(
            from counts in Triples(15)
            from pair in Pairs[..(level < 3 ? 2 : 3)]
            let longer = Math.Max(counts[pair.One], counts[pair.Other])
            where longer >= shortest && longer <= longest && Math.Abs(counts[pair.One] - counts[pair.Other]) <= LargestDifference
            select FactoryOrder.Difference(counts, "Parts", pair.One, pair.Other), random);
    }

    protected override IReadOnlyList<string> Choices(FactoryOrder question, int level, Random random) =>
        question.Choices(GameManager_VizizevFactoryV2.ChoicesBelow, random);
}
