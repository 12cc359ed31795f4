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

    [GeneratedRegex(@"^\s* (?<number>[0-9]{1,9}) ( (\s*(?<sign>[-+])\s* (?<number>[0-9]{1,9}))+ | \s*(?<sign>[x*×])\s* (?<number>[0-9]{1,9}) ) \s*$",
        RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Parts();
}
