using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>Nests in rows and columns, and a machine whose boxes shall make a fly for each of them.</summary>
/// <param name="PerBox">The number that is right: what each box has to make.</param>
public sealed record CloneOrder(int Rows, int Columns, int Boxes, int PerBox) : IQuestion<ResponseQuestion_P120>
{
    public const int FewestBoxes = 2, MostBoxes = 5, Cards = 5;

    /// <summary>As many as the largest card makes in the largest machine.</summary>
    public const int MostFlies = MostBoxes * Cards;

    public int Nests => Rows * Columns;

    /// <summary>Each box fills a column. Else each fills a row.</summary>
    public bool BoxesFillColumns => Boxes == Columns;

    /// <summary>Which box makes this fly. Where each fills a row they take turns, for the nests are filled column by column.</summary>
    /// <param name="card">So many come from each box.</param>
    public int BoxOf(int fly, int card) => BoxesFillColumns ? fly / card : fly % Boxes;

    public static CloneOrder Read(ResponseQuestion_P120 record)
    {
        var order = new CloneOrder(
            record.option_rows, record.option_columns, record.option_boxes, int.Parse(record.answer ?? "", CultureInfo.InvariantCulture));
        return order is { Rows: > 0, Columns: > 0, Boxes: >= FewestBoxes and <= MostBoxes, PerBox: >= 1 and <= Cards }
            && order.Boxes * order.PerBox == order.Nests
                ? order
                : throw new FormatException($"No card fills these nests: {order}");
    }

    /// <summary>What the machine does with a card, added up: "4+4+4=12".</summary>
    public string Sum(int card) => $"{string.Join('+', Enumerable.Repeat(card, Boxes))}={Boxes * card}";

    public ResponseQuestion_P120 ToRecord() => new()
    {
        answer = $"{PerBox}", option_rows = Rows, option_columns = Columns, option_boxes = Boxes, option_product = Nests,
    };
}
