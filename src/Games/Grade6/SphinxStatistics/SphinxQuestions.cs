using System.Text.Json;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>
/// 1 to 4: seven numbers up to 20, 25, 30 and 40, one of which comes twice. 5: nine up to 50, where two come more than once, so that
/// the mode has to be counted.
/// </summary>
[QuestionsFor(SphinxScene.Planet, "Sphinx Statistics", "Mean, median and mode", Emblem = "lion")]
public sealed class SphinxQuestions : QuestionMaker<DataSet>
{
    private const int DifferentNumbers = 6;

    protected override DataSet Make(int level, Random random)
    {
        var (count, highest) = level switch { 1 => (7, 20), 2 => (7, 25), 3 => (7, 30), 4 => (7, 40), _ => (9, 50) };
        // By nature the mean mostly lies half way between the ends. Then a child could tell it by that alone.
        var isMeanCentral = random.Next(3) == 0;
        var set = random.Until(dice => dice.Until(Draw, IsFair), set => set.IsMeanCentral == isMeanCentral);
        return new(random.Shuffled(set.Values));

        bool IsFair(DataSet set) => set.Values.All(value => value >= 1 && value <= highest)
            && set.Values.Distinct().Count() == DifferentNumbers && set.IsFair;

        DataSet Draw(Random dice)
        {
            var numbers = dice.Shuffled(Enumerable.Range(1, highest));
            int[] drawn = level == 5 ? [numbers[0], numbers[0], numbers[0], numbers[1], .. numbers[1..5]] : [numbers[0], .. numbers[..5]];
            // The last one makes the mean a number of the set.
            var last = dice.Pick(drawn) * count - drawn.Sum();
            return new([.. drawn, last]);
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(DataSet set) =>
    [
        new ResponseQuestion_P325
        {
            qVar = JsonSerializer.Serialize(set.Values.Select(DataSet.Write)),
            mean = DataSet.Write(set.Mean), median = DataSet.Write(set.Median), mode = DataSet.Write(set.Modes[0]),
        },
    ];

    protected override string Identity(DataSet set) => string.Join(" ", set.Sorted);

    protected override string Answer(DataSet set) => $"{set.Mean} {set.Median} {set.Modes[0]}";
}
