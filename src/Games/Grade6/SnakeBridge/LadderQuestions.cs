using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>
/// Level 1 has four ladders and a whole deviation, level 2 one that ends in a half. Levels 3 and 4 have five ladders and tenths, first
/// close to the mean and then further away. Level 5 has six ladders.
/// <para>Each deviation of a level is as likely as its others, so none can be guessed.</para>
/// </summary>
[QuestionsFor(LadderScene.Planet, "Snake Bridge", "Mean and deviation", Emblem = "ladder")]
public sealed class LadderQuestions : QuestionMaker<DataRow>
{
    private const int Near = 3;

    /// <summary>By level, all data rows in order of size, grouped by their deviation.</summary>
    private static readonly Lazy<DataRow[][][]> Levels = new(() =>
    [
        Group(4, data => data.Deviation % 10 == 0),
        Group(4, data => data.Deviation % 10 == 5),
        Group(5, data => data.Distances.Max() <= Near && data.Deviation is > 5 and < 20),
        Group(5, data => data.Distances.Max() > Near && data.Deviation is > 10 and < 30),
        Group(6, data => data.Distances.Max() >= Near),
    ]);

    protected override DataRow Make(int level, Random random) =>
        new(random.Shuffled(random.Pick(random.Pick(Levels.Value[level - 1])).Values));

    /// <summary>The same ladders in another order are no new question.</summary>
    protected override string Identity(DataRow data) => string.Join(' ', data.Values.Order());

    protected override string Answer(DataRow data) => $"{data.Mean} ± {DataRow.Shortest(data.Deviation)}";

    private static DataRow[][] Group(int count, Func<DataRow, bool> fits) =>
    [
        .. Rising(count, 1).Select(values => new DataRow([.. values]))
            .Where(data => data.CanBeAsked && data.Values.Distinct().Count() > 2 && fits(data))
            .GroupBy(data => data.Deviation).Select(group => group.ToArray()),
    ];

    private static IEnumerable<IEnumerable<int>> Rising(int count, int lowest) => count == 0
        ? [[]]
        : Enumerable.Range(lowest, DataRow.Highest - lowest + 1)
            .SelectMany(first => Rising(count - 1, first).Select(rest => rest.Prepend(first)));
}
