using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Games.Shared;

/// <summary>One row of a sum that is written in columns.</summary>
/// <param name="Digits">From the left.</param>
/// <param name="Sign">Stands before the row, such as "+".</param>
/// <param name="Place">Below which place the last digit stands: 0 for the ones, 1 for the tens.</param>
/// <param name="IsRuledOff">A line runs above the row.</param>
public sealed record WrittenRow(string Digits, string Sign = "", int Place = 0, bool IsRuledOff = false);

/// <summary>How a sum of whole numbers is worked out on paper.</summary>
public static partial class WrittenSum
{
    /// <summary>
    /// "345+128" and "702-315" have their result below the line. "123x45" has a partial product for each digit of 45 between two
    /// lines, each with its noughts. What can't be written so throws.
    /// </summary>
    public static WrittenRow[] Rows(string sum)
    {
        if (Parts().Match(sum) is not { Success: true, Groups: var parts })
            throw new FormatException($"\"{sum}\" can't be written in columns");
        long[] numbers = [.. parts["number"].Captures.Select(number => long.Parse(number.ValueSpan, CultureInfo.InvariantCulture))];
        string[] signs = ["", .. parts["sign"].Captures.Select(sign => sign.Value is "x" or "*" ? "×" : sign.Value)];
        var terms = numbers.Zip(signs, (number, sign) => new WrittenRow($"{number}", sign));
        if (!signs.Contains("×"))
            return [.. terms, new($"{numbers.Zip(signs, (number, sign) => sign == "-" ? -number : number).Sum()}", IsRuledOff: true)];
        var (upper, lower) = (numbers[0], $"{numbers[1]}");
        var products = lower.Reverse().Select((digit, place) => upper * (digit - '0') * (long)Math.Pow(10, place)).ToList();
        var partials = products.Count == 1 ? [] : products.Select((product, i) => new WrittenRow($"{product}", i > 0 ? "+" : "", IsRuledOff: i == 0));
        return [.. terms, .. partials, new($"{products.Sum()}", IsRuledOff: true)];
    }

    /// <summary>
    /// Whether the digits below two factors can surely be put in order in one way only. Those of 45 × 16 also make 450 + 270, with the
    /// tens first, and those of 12 × 13 make 26 + 130, as below 13 × 12.
    /// </summary>
    /// <param name="rows">Both factors, their partial products, with noughts at their ends or without, and the result.</param>
    public static bool HasOneWay(IReadOnlyList<WrittenRow> rows)
    {
        var (upper, lower, partials) = (rows[0].Digits, rows[1].Digits, rows.Skip(2).SkipLast(1).ToArray());
        return !Digits($"{upper}x{lower}").SequenceEqual(Digits($"{lower}x{upper}"))
            && !partials.Index().Any(row => partials.Skip(row.Index + 1).Any(below => Fits(row.Item, below)));

        // Without noughts: 53 × 202 has a row for the 0 that nobody writes.
        static IEnumerable<char> Digits(string product) => Rows(product).SelectMany(static row => row.Digits).Where(static digit => digit != '0').Order();

        static bool Fits(WrittenRow row, WrittenRow below) =>
            new string('0', below.Place - row.Place) is var noughts
            && row.Digits.EndsWith(noughts, StringComparison.Ordinal) && row.Digits.Length == below.Digits.Length + noughts.Length;
    }

    /// <summary>
    /// What a child writes above each digit of the first number, from the ones on. "748+213" carries 1 to the tens. In "941-213" the
    /// ones borrow a ten: 11 ones and 3 tens. Empty where nothing changes.
    /// </summary>
    public static string[] Regrouped(string sum)
    {
        var isDifference = sum.Contains('-');
        if (sum.Split('+', '-') is not [var first, var second])
            throw new FormatException($"\"{sum}\" has not two numbers");
        var marks = new string[first.Length];
        var moved = 0;
        for (var place = 0; place < marks.Length; place++)
        {
            var (upper, lower) = (DigitOf(first, place), DigitOf(second, place));
            var written = isDifference ? upper - moved : moved;
            var isShort = isDifference ? written < lower : upper + lower + moved > 9;
            if (isDifference && isShort)
                written += 10;
            marks[place] = written == (isDifference ? upper : 0) ? "" : $"{written}";
            moved = isShort ? 1 : 0;
        }
        return marks;

        static int DigitOf(string number, int place) => place < number.Length ? number[^(place + 1)] - '0' : 0;
    }

    [GeneratedRegex(@"^\s* (?<number>[0-9]{1,9}) ( (\s*(?<sign>[-+])\s* (?<number>[0-9]{1,9}))+ | \s*(?<sign>[x*×])\s* (?<number>[0-9]{1,9}) ) \s*$",
        RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Parts();
}
