using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>How many blocks stand in each column at first, and how many fall.</summary>
public sealed record Load(IReadOnlyList<int> Initials, int Blocks);

/// <summary>
/// From level to level more numbers fall, and faster. Where they are fast, the columns begin low: a number that is swiped in time must
/// still pass over them.
/// </summary>
[QuestionsFor(HistogramScene.Planet, "Cargo Columns", "Histograms", Emblem = "ship")]
public sealed class HistogramQuestions : QuestionMaker<Load>
{
    protected override Load Make(int level, Random random)
    {
        var (blocks, highest) = level switch { 1 => (5, 2), 2 => (6, 3), 3 => (7, 3), 4 => (8, 2), _ => (9, 2) };
        return new([.. Enumerable.Range(0, Bins.Count).Select(column =>
            // Blocks fall from above this column, so it stays lower.
            random.Between(0, column == P334_GameBoard.StartColumn ? highest - 1 : highest))], blocks);
    }

    protected override IEnumerable<ResponseQuestion> Write(Load load) =>
    [
        new ResponseQuestion_P334 { questionVars = [.. load.Initials.Select(count => $"{count}")], blocks = load.Blocks },
    ];
}
