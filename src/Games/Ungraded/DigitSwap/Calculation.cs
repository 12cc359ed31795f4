using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>A calculation as it is written on paper. What stands below its two numbers is for the child to put in order.</summary>
/// <param name="Sign">"+", "-", "x" or "/"</param>
/// <param name="Working">The rows between the question and its result, or, where one divides, below both.</param>
public sealed record Calculation(string First, char Sign, string Second, string Answer, IReadOnlyList<string> Working)
    : IQuestion<ResponseQuestion_P74_New>
{
    private const char Point = '.';

    /// <summary>So many rows a long division has below the dividend. The last rest is left out where there is no room for it.</summary>
    private const int MostRows = 5;

    private static readonly char[] delimeters = ['+', '-', 'x', '/'];

    public bool IsDivision => Sign == '/';

    /// <summary>Both numbers have one decimal place, which moves away before the child begins.</summary>
    public bool IsDecimal => First.Contains(Point);

    public string Question => $"{First}{Sign}{Second}";

    /// <summary>The calculation on one line, such as "144 / 12". The spaces tell a division from a fraction.</summary>
    public string Plain => $"{First} {Sign} {Second}";

    /// <summary>The row of the result. Its digits are the child's answer.</summary>
    public int AnswerRow => IsDivision ? 0 : Rows.Count - 1;

    /// <summary>From the top. In a division the quotient comes first, then "12 144", then the working.</summary>
    public IReadOnlyList<WrittenRow> Rows => Sign switch
    {
        'x' => [new(First), new(Second, "×"), .. Working.Select((row, i) => new WrittenRow(row, i > 0 ? "+" : "", IsRuledOff: i == 0)), Result],
        '/' => [new(Quotient), new($"{Second} {First}"), .. WorkingRows],
        _ => [new(First), new(Second, $"{Sign}"), Result],
    };

    /// <summary>The same when the points have moved: "0.6 73.8" has become "6. 738."</summary>
    public IReadOnlyList<WrittenRow> SolvedRows =>
        IsDecimal ? [Rows[0], new($"{Moved(Second)} {Moved(First)}"), .. WorkingRows] : Rows;

    /// <summary>All that the child may touch, row by row.</summary>
    public string Tiles => string.Concat(Rows.Where((_, row) => IsOpen(row)).Select(static row => row.Digits));

    private WrittenRow Result => new(Answer, IsRuledOff: true);

    /// <summary>The point that has moved in the dividend stands in the quotient too.</summary>
    private string Quotient => IsDecimal ? Answer + Point : Answer;

    /// <summary>The first product stands below the digits that it is taken from, and each digit that is brought down leads on by one.</summary>
    private IEnumerable<WrittenRow> WorkingRows => Working.Select((row, i) =>
        new WrittenRow(row, Place: Answer.Length - 1 - Math.Min((i + 1) / 2, Answer.Length - 1) + (IsDecimal ? 1 : 0)));

    /// <summary>Whether the child can touch a row.</summary>
    public bool IsOpen(int row) => IsDivision ? row != 1 : row > 1;

    /// <summary>The sum whose result stands in this row, such as "81x9". A remainder of a division is given as a number.</summary>
    public string SumOf(int row)
    {
        var step = row - 2;
        return row == AnswerRow ? Plain
            : Sign == 'x' ? $"{First}x{Second[^(step + 1)]}{new string('0', step)}"
            : step % 2 == 0 ? $"{Whole(Second)}x{Answer[step / 2]}" : Working[step];
    }

    /// <summary>Works out "345+128", "23x14", "144/12" or "4.5/0.5".</summary>
    public static Calculation Of(string question)
    {
        var at = question.IndexOfAny(delimeters);
        var (first, sign, second) = (question[..at], question[at], question[(at + 1)..]);
        var (one, other) = (Whole(first), Whole(second));
        return sign switch
        {
            'x' => new(first, sign, second, $"{one * other}", [$"{one * (other % 10)}", $"{one * (other / 10 * 10)}"]),
            '/' => new(first, sign, second, $"{one / other}", [.. Divide(one, other).Take(MostRows).Select(static row => $"{row}")]),
            _ => new(first, sign, second, $"{(sign == '+' ? one + other : one - other)}", []),
        };
    }

    /// <summary>Throws over what isn't true or can't be laid out; the host then says a kind word and leads back.</summary>
    public static Calculation Read(ResponseQuestion_P74_New record)
    {
        var (question, answer) = (record.question ?? "", record.answer ?? "");
        var at = question.IndexOfAny(delimeters);
        // An empty row has nothing to be put in order.
        string[] working = [.. (record.questionparameter ?? "").Split('/').Where(static row => row.Length > 0)];
        if (at < 1 || !Arithmetic.IsTrue($"{question}={answer}"))
            throw Unreadable();
        var calculation = new Calculation(question[..at], question[at], question[(at + 1)..], answer, question[at] is 'x' or '/' ? working : []);
        var isWhole = calculation.Sign switch
        {
            'x' => working.Length == 2 && working.Sum(Whole) == Whole(answer),
            '/' => working.Length is > 0 and <= MostRows && Places(answer) == 0
                && Places(calculation.First) is var places and <= 1 && places == Places(calculation.Second),
            _ => true,
        };
        return isWhole ? calculation : throw Unreadable();

        FormatException Unreadable() => new($"Question {record.id}, {question}={answer}, can't be written in columns");
    }

    public ResponseQuestion_P74_New ToRecord() => new()
    {
        question = Question, answer = Answer, difficulty = "1",
        questionparameter = string.Join('/', IsDivision ? [.. Working, .. Enumerable.Repeat("", MostRows - Working.Count)] : Working),
    };

    /// <summary>The number without its decimal point.</summary>
    private static int Whole(string number) => int.Parse(number.Replace(".", ""), NumberStyles.None, CultureInfo.InvariantCulture);

    /// <summary>The number of decimal places. The game can move only one away.</summary>
    private static int Places(string number) => number.IndexOf(Point) is >= 0 and var at ? number.Length - 1 - at : 0;

    /// <summary>"0.6" becomes "6."</summary>
    private static string Moved(string number) => $"{Whole(number)}{Point}";

    /// <summary>A product, what is left of it with the next digit, the next product and so on. At last the rest.</summary>
    private static IEnumerable<int> Divide(int dividend, int divisor)
    {
        var (rest, hasBegun) = (0, false);
        foreach (var digit in $"{dividend}")
        {
            var part = rest * 10 + digit - '0';
            if (hasBegun)
                yield return part;
            rest = part % divisor;
            if (!hasBegun && part < divisor)
                continue;
            hasBegun = true;
            yield return part - rest;
        }
        yield return rest;
    }
}
