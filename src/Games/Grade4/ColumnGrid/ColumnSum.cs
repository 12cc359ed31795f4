using System.Buffers;
using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>A sum that is written in columns: a row for each number, and the result below the line.</summary>
public sealed record ColumnSum(IReadOnlyList<WrittenRow> Rows) : IQuestion<ResponseQuestion_P193>
{
    /// <summary>So many digits are missing at first.</summary>
    public const int Blanks = 4;

    /// <summary>Characters of a row: its sign and four digits.</summary>
    private const int Width = 5;

    private const string Empty = "x= ";

    private static readonly SearchValues<char> Digits = SearchValues.Create("0123456789");

    public WrittenRow Result => Rows[^1];

    /// <summary>
    /// What is carried to each place of the first number, and -1 where the next lower place has borrowed. Only zeros where the number is
    /// multiplied by several digits.
    /// </summary>
    public IReadOnlyList<int> Carries
    {
        get
        {
            var numbers = Terms.Select(static row =>
                int.Parse(row.Digits, CultureInfo.InvariantCulture) * (row.Sign == "-" ? -1 : 1)).ToList();
            if (Rows[1] is { Sign: "×", Digits.Length: 1 })
                numbers = [.. Enumerable.Repeat(numbers[0], numbers[1])];
            else if (Terms.Any(static row => row.Sign == "×"))
                numbers = [];
            var units = Rows[0].Digits.Select(static (_, place) => Math.Pow(10, place));
            return [.. units.Select(unit => (int)Math.Floor(numbers.Sum(number => number % unit) / unit))];
        }
    }

    public IReadOnlyList<string> CarryMarks => [.. Carries.Select(static carried => carried == 0 ? "" : $"{carried}")];

    private IEnumerable<WrittenRow> Terms => Rows.SkipLast(1);

    /// <summary>"1234+1234" or "123x4", worked out.</summary>
    public static ColumnSum Of(string sum) => new(WrittenSum.Rows(sum));

    /// <summary>
    /// "x1234+1234=2468" has a row in every five characters. "x", "=" and a space are empty places. What is left over after the
    /// last whole row isn't part of the sum.
    /// </summary>
    /// <exception cref="FormatException">It can't be laid out.</exception>
    public static ColumnSum Read(string? grid)
    {
        var count = (grid?.Length ?? 0) / Width;
        var rows = Enumerable.Range(0, count).Select(row => ReadRow(grid!.Substring(row * Width, Width), row, row == count - 1)).ToArray();
        return count >= 2 && Array.TrueForAll(rows, static row => row is not null)
            ? new([.. rows.Select(static row => row!)])
            : throw new FormatException($"\"{grid}\" is no sum in columns");
    }

    public ResponseQuestion_P193 ToRecord() => new()
    {
        difficulty = "1", answer = Result.Digits,
        question = string.Concat(Rows.Select((row, i) => Mark(row, i == 0 ? "x" : "") + row.Digits.PadLeft(Width - 1))),
    };

    /// <summary>
    /// Draws the digits that the child has to find, each by its row and place. They differ where the sum has enough different ones:
    /// each digit rides past only once in a while. The result's first digit is never missing: no 0 can come before 453.
    /// </summary>
    public (int Row, int Place)[] DrawBlanks(Random random) =>
    [
        .. random.Shuffled(Rows.SelectMany((row, i) => row.Digits[(row.IsRuledOff ? 1 : 0)..].Reverse()
                .Select((digit, place) => (digit, Cell: (i, place + row.Place)))))
            .GroupBy(static blank => blank.digit, static blank => blank.Cell)
            .SelectMany(static cells => cells.Index())
            .OrderBy(static cell => cell.Index)
            .Take(Blanks)
            .Select(static cell => cell.Item),
    ];

    /// <summary>The sum with the digits that the child has written. None may be missing.</summary>
    public ColumnSum With(IEnumerable<string> written) => new([.. Rows.Zip(written, static (row, digits) => row with { Digits = digits })]);

    /// <summary>What a child has written, read up to the first blank: the terms with their signs, and the result.</summary>
    /// <param name="written">The digits of each row, with "?" for a blank.</param>
    public (string Terms, string Result) Collect(IReadOnlyList<string> written)
    {
        var terms = string.Concat(Terms.Select((row, i) => row.Sign + written[i]));
        var blank = terms.IndexOf('?');
        return blank >= 0 ? (terms[..blank], "") : (terms, written[^1].Split('?')[0]);
    }

    /// <summary>Any digits that make the sum true are right. A result that begins with 0 never is.</summary>
    public bool IsTrue(IReadOnlyList<string> written) => IsFilled(written)
        && Arithmetic.TryEvaluate(Collect(written).Terms, out var value) && $"{value}" == written[^1];

    /// <summary>What the child's terms really make, beside the result that stands there: 763 × 8 = 6,104 ≠ 6,024.</summary>
    public string? Refute(IReadOnlyList<string> written) =>
        IsFilled(written) && Collect(written) is var (terms, result) && Arithmetic.TryEvaluate(terms, out var value) && $"{value}" != result
            ? $"{terms} = {value} != {result}" : null;

    /// <summary>The same where each row is worked into the total of those above it: 2, + 3, × 4 make 20.</summary>
    public bool IsTrueRowByRow(IReadOnlyList<string> written)
    {
        if (!IsFilled(written))
            return false;
        var total = 0L;
        foreach (var (row, digits) in Terms.Zip(written))
        {
            var number = long.Parse(digits, CultureInfo.InvariantCulture);
            total = row.Sign switch { "-" => total - number, "×" => total * number, _ => total + number };
        }
        return $"{total}" == written[^1];
    }

    /// <summary>The whole grid as one line, with "[]" for a blank.</summary>
    public string Layout(IReadOnlyList<string> written) => string.Concat(Rows.Select((row, i) =>
        Mark(row) + written[i].Replace("?", "[]", StringComparison.Ordinal)));

    private static string Mark(WrittenRow row, string none = "") => row.IsRuledOff ? "=" : row.Sign is "" ? none : row.Sign;

    private static bool IsFilled(IEnumerable<string> written) => written.All(static digits => !digits.Contains('?'));

    private static WrittenRow? ReadRow(string text, int number, bool isResult)
    {
        var (sign, digits) = (text[..1], text[1..].Trim([.. Empty]));
        var isSigned = number == 0 || isResult ? Empty.Contains(sign) : sign is "+" or "-" or "×";
        return isSigned && digits.Length > 0 && !digits.AsSpan().ContainsAnyExcept(Digits)
            ? new(digits, Empty.Contains(sign) ? "" : sign, text.Length - text.TrimEnd([.. Empty]).Length, isResult)
            : null;
    }
}
