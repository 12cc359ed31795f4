using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>How a question is asked.</summary>
public enum OreKind
{
    /// <summary>"3x2=?,2x3=?": two trains, which are loaded alike.</summary>
    Pair,

    /// <summary>"2x3x4": the first two factors, and then the whole.</summary>
    ThreeFactors,

    /// <summary>"(2x2)+?=2x3": a block is marked, and the rest is missing.</summary>
    MissingPart,
}

/// <summary>One sum on the sign.</summary>
/// <param name="Ores">So many are to be added to those that are marked already.</param>
public readonly record struct OreStep(string Sum, int Ores);

/// <summary>An array of ores, and the block of it that is known first. Both begin at the upper left.</summary>
public readonly record struct OreArray(int Columns, int Rows, int KnownColumns = 0, int KnownRows = 0)
{
    public int Total => Columns * Rows;

    public IEnumerable<Cell> Known => new Cell(0, 0).Block(KnownColumns, KnownRows);

    public bool FitsGrid => Columns is > 0 and <= OreOrder.Columns && Rows is > 0 and <= OreOrder.Rows;
}

/// <summary>One question: what the sign asks step by step, and how the solved array looks.</summary>
public sealed partial record OreOrder(OreKind Kind, string Text, int Answer, OreStep[] Steps, OreArray Solved) : IQuestion<ResponseQuestion>
{
    public const int Columns = 11, Rows = 8;

    /// <summary>Marked from the beginning: at the upper left, or at the upper right where the unknown stands first.</summary>
    public IReadOnlyList<Cell> Given { get; private init; } = [];

    /// <summary>What the first of two sums asks for, in one frame. Empty where the grid has no room for such a frame.</summary>
    public Cell[] FirstBlock
    {
        get
        {
            var block = Kind == OreKind.Pair ? new Cell(0, 0).Block(Solved.Columns, Solved.Rows) : Solved.Known;
            return block.Count() == Steps[0].Ores ? [.. block] : [];
        }
    }

    public static CellLayout Grid(float pitch) => new(Columns, Rows, pitch) { RowsRunDown = true };

    /// <summary>Both ways to multiply two numbers.</summary>
    public static OreOrder Pair(int columns, int rows) => Read($"{columns}x{rows}=?,{rows}x{columns}=?", columns * rows);

    public static OreOrder ThreeFactors(int first, int second, int third) => Read($"{first}x{second}x{third}", first * second * third);

    /// <param name="unknownFirst">"?+(2x2)=2x3"</param>
    public static OreOrder MissingPart(OreArray array, bool unknownFirst)
    {
        var known = $"({array.KnownColumns}x{array.KnownRows})";
        var missing = array.Total - array.KnownColumns * array.KnownRows;
        return Read($"{(unknownFirst ? $"?+{known}" : $"{known}+?")}={array.Columns}x{array.Rows}", missing);
    }

    /// <summary>The text alone tells the kind. Throws over one that can't be built with this grid, or whose answer is wrong.</summary>
    public static OreOrder Read(ResponseQuestion record) => Read(record.question ?? "", WholeNumber.Read(record.answer) ?? 0);

    public ResponseQuestion ToRecord() => new() { question = Text, answer = $"{Answer}" };

    private static OreOrder Read(string text, int answer)
    {
        var order = text.Contains(',') ? ReadPair(text, answer)
            : text.Contains('+') ? ReadMissingPart(text, answer)
            : ReadThreeFactors(text, answer);
        // Only GO can answer "nothing more".
        var canBeBuilt = order is { Steps: [.. var checkedAtOnce, { Ores: >= 0 }], Solved.Total: <= Columns * Rows }
            && checkedAtOnce.All(step => step.Ores > 0);
        return canBeBuilt
            ? order!
            : throw new FormatException($"\"{text}\" with {answer} can't be built from ores");
    }

    private static OreOrder? ReadPair(string text, int answer)
    {
        var sums = text.Split(',', StringSplitOptions.TrimEntries);
        if (sums.Length != 2 || !sums.All(sum => sum.Contains('?') && Arithmetic.IsTrue(sum.Replace("?", $"{answer}"))))
            return null;
        var factors = Number().Matches(sums[0]).Select(ToInt).ToArray();
        return new(OreKind.Pair, text, answer, [new(sums[0], answer), new(sums[1], answer)], Shape(factors[0], answer));
    }

    private static OreOrder? ReadThreeFactors(string text, int answer)
    {
        if (!Factors().IsMatch(text) || Number().Matches(text).Select(ToInt).ToArray() is not [var first, var second, var third]
            || (long)first * second * third != answer)
            return null;
        var known = first * second;
        // It grows downwards where there is room, and to the right where there isn't.
        var solved = new[] { new OreArray(first, second * third, first, second), new OreArray(first * third, second, first, second) }
            .FirstOrDefault(array => array.FitsGrid, Shape(first, answer));
        return new(OreKind.ThreeFactors, text, answer, [new($"{first}x{second}=?", known), new($"{text}=?", answer - known)], solved);
    }

    private static OreOrder? ReadMissingPart(string text, int answer)
    {
        var match = Missing().Match(text);
        if (!match.Success || !Arithmetic.IsTrue(text.Replace("?", $"{answer}")))
            return null;
        var (columns, rows) = (ToInt(match.Groups["columns"]), ToInt(match.Groups["rows"]));
        if (columns is 0 or > Columns || rows is 0 or > Rows)
            return null;
        var whole = Shape(ToInt(match.Groups["whole"]), columns * rows + answer);
        var holdsBlock = whole.Columns >= columns && whole.Rows >= rows;
        return new(OreKind.MissingPart, text, answer, [new(text, answer)],
            holdsBlock ? whole with { KnownColumns = columns, KnownRows = rows } : whole)
        {
            Given = [.. new Cell(text.StartsWith('?') ? Columns - columns : 0, 0).Block(columns, rows)],
        };
    }

    /// <summary>So many ores in rows of this length, or in full rows of the grid if that makes no array.</summary>
    private static OreArray Shape(int columns, int total) =>
        columns > 0 && total % columns == 0 && new OreArray(columns, total / columns) is { FitsGrid: true } array
            ? array
            : new(Math.Min(total, Columns), (total + Columns - 1) / Columns);

    private static int ToInt(Capture digits) => int.TryParse(digits.Value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    [GeneratedRegex(@"^\d+x\d+x\d+$")]
    private static partial Regex Factors();

    [GeneratedRegex(@"^(\?\+)?\(?(?<columns>\d+)x(?<rows>\d+)\)?(?(1)|\+\?)=(?<whole>\d+)(x\d+)?$")]
    private static partial Regex Missing();
}
