using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>
/// Ever more numbers to add: two or three that make up to 8, three or four up to 13, four or five up to 22, five up to 22, and five
/// that nearly fill the tray. From level 3 on the totals lie around 20, where the answer's rank among the customers' numbers changes.
/// </summary>
[Meant("number 2 by size", "below 20 one customer's number is smaller and two are larger; the small trays hold no more than that")]
[Meant("number 3 by size", "from 20 on two are smaller and one is larger")]
[QuestionsFor(TrayScene.Planet, "Add Them Up", "Addition", Emblem = "plate")]
public sealed class TrayQuestions : QuestionMaker<(int Level, FoodTray Tray)>
{
    protected override (int Level, FoodTray Tray) Make(int level, Random random)
    {
        var (fewest, most, lowest, highest) = level switch
        {
            1 => (2, 3, 4, 8), 2 => (3, 4, 8, 13), 3 => (4, 5, 16, 22), 4 => (5, 5, 17, 22), _ => (5, 5, 17, 24),
        };
        var size = FoodTray.SizeAt(level);
        // The total is drawn first, so that a full tray comes as often as any other.
        var total = random.Between(lowest, highest);
        var counts = random.Until(
            dice => Enumerable.Range(0, dice.Between(fewest, most)).Select(_ => dice.Between(FoodPiece.Fewest, size)).ToArray(),
            drawn => drawn.Sum() == total);
        return (level, random.Until(dice => Pack(size, counts, dice), tray => tray.Total == total));
    }

    protected override IEnumerable<ResponseQuestion> Write((int Level, FoodTray Tray) question) => [question.Tray.ToRecord(question.Level)];

    protected override IReadOnlyList<string> Choices((int Level, FoodTray Tray) question, int level, Random random) =>
        [.. FoodTray.DealNumbers(question.Tray.Total, random).Select(number => number.ToString(CultureInfo.InvariantCulture))];

    /// <summary>
    /// Lays the pieces where there is room, the longest first. The last ones may find none. The sum names them as they are read, from
    /// the top.
    /// </summary>
    private static FoodTray Pack(int size, int[] counts, Random dice)
    {
        var tray = new FoodTray(size, []);
        foreach (var count in counts.OrderDescending())
        {
            var free =
                from isUpright in (bool[])[false, true]
                from column in Enumerable.Range(0, size)
                from row in Enumerable.Range(0, size)
                let larger = tray with { Pieces = [.. tray.Pieces, new(column, row, count, isUpright)] }
                where larger.HasRoom
                select larger;
            if (free.ToArray() is { Length: > 0 } trays)
                tray = dice.Pick(trays);
        }
        return tray with { Pieces = [.. tray.Pieces.OrderBy(piece => piece.Row).ThenBy(piece => piece.Column)] };
    }
}
