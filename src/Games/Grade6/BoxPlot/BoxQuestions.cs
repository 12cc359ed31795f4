using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>
/// 1: the two ends. 2: the median. 3: the first quartile. 4: both quartiles. 5: all five. A quartile is the same in every school:
/// ten numbers have plain halves, and of nine those beside a quartile are alike, so the median may count into the halves or not.
/// </summary>
[QuestionsFor(BoxScene.Planet, "Box and Whiskers", "Box plots", Emblem = "package")]
public sealed class BoxQuestions : QuestionMaker<FiveNumbers>
{
    /// <summary>At least so many cells lie between a quartile and the median, so that there is room for the pips.</summary>
    private const int LeastApart = 2;

    protected override FiveNumbers Make(int level, Random random)
    {
        // Where a quartile is asked for, a pair of like numbers would tell it.
        var count = level < 3 ? 9 : 10;
        return FiveNumbers.Of(random.Shuffled(random.Until(Draw, IsFair)), (Asking)level);

        int[] Draw(Random dice)
        {
            int[] numbers = [.. Enumerable.Range(0, count).Select(_ => dice.Between(1, FiveNumbers.LastCell - 1)).Order()];
            if (count == 9)
                (numbers[2], numbers[6]) = (numbers[1], numbers[7]);
            return numbers;
        }

        static bool IsFair(int[] sorted)
        {
            var cells = FiveNumbers.Of(sorted, Asking.ALL).Cells;
            return (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) % 2 == 0 && cells[0] < cells[1] && cells[3] < cells[4]
                && cells[2] - cells[1] >= LeastApart && cells[3] - cells[2] >= LeastApart;
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(FiveNumbers five) =>
    [
        new ResponseQuestion_P335
        {
            question = string.Join(",", five.Numbers), answer = string.Join(",", five.Cells),
            answers = [.. five.Cells.Select(cell => $"{cell}")],
        },
    ];

    protected override string Identity(FiveNumbers five) => string.Join(" ", five.Sorted);

    protected override string Answer(FiveNumbers five) => string.Join(" ", five.Asked.Select(pip => five.Cells[(int)pip]));
}
