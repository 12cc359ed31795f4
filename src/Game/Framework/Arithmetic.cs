using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.XPath;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Works out the sums that games write as texts, such as "3+4", "(2+2)x2" or "12÷3".
/// The numbers are those of XPath 1.0, which the class library evaluates over an empty document: 1/0 is infinite,
/// "%" is the remainder with the sign of the dividend, a word or an empty text is no number (NaN), and "3+4=7" is 1.
/// </summary>
public static partial class Arithmetic
{
    /// <param name="expression">Numbers, + - * / % and round brackets.</param>
    /// <param name="writtenSigns">Also take x and X for times and ÷ for divided by, as children see them.</param>
    /// <returns>False when the text is no expression, such as "3+" or "2 3".</returns>
    public static bool TryEvaluate(string expression, out double value, bool writtenSigns = true)
    {
        if (writtenSigns)
            expression = expression.Replace('x', '*').Replace('X', '*').Replace('÷', '/');
        // Blanks keep a minus from being read as part of a name.
        expression = PlusMinusTimes().Replace(expression, " $0 ").Replace("/", " div ").Replace("%", " mod ");
        value = 0;
        try
        {
            if (Nothing.CreateNavigator().Evaluate($"number({expression})") is not double result)
                return false;
            value = result;
            return true;
        }
        catch (XPathException)
        {
            return false;
        }
    }

    /// <exception cref="FormatException">The text is no expression.</exception>
    public static double Evaluate(string expression, bool writtenSigns = true) =>
        TryEvaluate(expression, out var value, writtenSigns) ? value : throw new FormatException($"\"{expression}\" cannot be evaluated.");

    /// <summary>0 for a text that is no expression, with a line in the log: for games that go on all the same.</summary>
    public static double EvaluateOrZero(string expression, bool writtenSigns = true)
    {
        if (!TryEvaluate(expression, out var value, writtenSigns))
            GameLog.Debug("Evaluation Failed");
        return value;
    }

    /// <summary>
    /// Works out a text with (round), [square] and {curly} brackets, from the inner kind to the outer; a number that
    /// touches a bracket multiplies it, as in "{[2(1+3)]+2}", which is 10.
    /// </summary>
    /// <returns>The value as a child writes it, or null when the brackets or the sums in them make no sense.</returns>
    public static string? Calculate(string submission)
    {
        foreach (var (open, close) in new[] { ('(', ')'), ('[', ']'), ('{', '}') })
        {
            for (var start = submission.IndexOf(open); start >= 0; start = submission.IndexOf(open))
            {
                var end = submission.IndexOf(close, start);
                if (end <= start + 1 || !TryEvaluate(submission[(start + 1)..end], out var inside))
                    return null;
                var before = start > 0 && char.IsAsciiDigit(submission[start - 1]) ? "*" : "";
                var after = end + 1 < submission.Length && char.IsAsciiDigit(submission[end + 1]) ? "*" : "";
                submission = submission[..start] + before + Text(inside) + after + submission[(end + 1)..];
            }
            if (submission.Contains(close))
                return null;
        }
        return TryEvaluate(submission, out var value) && double.IsFinite(value) ? Text(value) : null;
    }

    /// <summary>A number as answers are written and compared: at most 15 digits, no "3.0", a point in every language.</summary>
    public static string Text(double value) => (value + 0).ToString("G15", CultureInfo.InvariantCulture);

    private static readonly XPathDocument Nothing = new(new StringReader("<r/>"));

    [GeneratedRegex(@"[+\-*]")]
    private static partial Regex PlusMinusTimes();
}
