using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>The whole equation stands in <c>question</c>, as in "{[2(1+3)]+2}=10".</summary>
public sealed class ResponseQuestion_P211 : GameManager_Tolvik.ResponseQuestion;

/// <summary>
/// An expression whose signs lie on tablets, one on each, and the value that it has. Any order of the tablets with that value opens
/// the door.
/// </summary>
public sealed partial record DoorEquation(string Expression, string Answer) : IQuestion<ResponseQuestion_P211>
{
    public const int MostTablets = 20;

    /// <summary>
    /// Shows how brackets stand in brackets, and that a number right beside one multiplies, where no tablet says so. Else empty.
    /// </summary>
    public string Example =>
        Expression.Contains('{') ? "{5[(1 + 2) + 4]} = {5 × [3 + 4]}"
        : Expression.Contains('[') ? "5[(1 + 2) + 4] = 5 × [3 + 4]"
        : UnwrittenTimes().IsMatch(Expression) ? "4(1 + 2) = 4 × (1 + 2)"
        : "";

    public static DoorEquation Of(string expression) => new(expression, Arithmetic.Evaluate(Divided(expression)).ToDecimal());

    /// <exception cref="FormatException">There is nothing to lay out, or its value isn't the one that is asked for.</exception>
    public static DoorEquation Read(ResponseQuestion_P211 record)
    {
        var sides = (record.question ?? "").Replace(" ", "").Split('=');
        return sides is [{ Length: > 0 and <= MostTablets } expression, var answer, ..]
            && new DoorEquation(expression, answer) is var equation && equation.IsSolvedBy(expression)
            ? equation
            : throw new FormatException($"\"{record.question}\" is no equation for the door");
    }

    public ResponseQuestion_P211 ToRecord() => new() { question = $"{Expression}={Answer}", answer = Answer };

    public static bool HasValue(string row) => Arithmetic.TryEvaluate(Divided(row), out _);

    public bool IsSolvedBy(string row) =>
        Arithmetic.TryEvaluate(Divided(row), out var value) && Arithmetic.TryEvaluate(Answer, out var asked) && value == asked;

    /// <summary>The row with its own value, and beside it the one that was asked for, where that is another: "2x(1+3)=8!=6".</summary>
    public string Compare(string row) => $"{row}={Of(row).Answer}{(IsSolvedBy(row) ? "" : $"!={Answer}")}";

    /// <summary>The tablets in an order that can't be worked out: an answer is what the child has laid.</summary>
    public string Shuffle(Random random)
    {
        const int mostTries = 20;
        var row = Expression;
        for (var i = 0; i < mostTries && HasValue(row); i++)
            row = string.Concat(random.Shuffled(Expression));
        return row;
    }

    /// <summary>Worked out from the innermost brackets to the value: "[2*4]", "8".</summary>
    public IEnumerable<string> Steps()
    {
        var sum = Expression;
        while (Innermost().Match(sum) is { Success: true } inner)
        {
            var value = Arithmetic.Evaluate(Divided(inner.Groups["sum"].Value)).ToDecimal();
            var (before, after) = (sum[..inner.Index], sum[(inner.Index + inner.Length)..]);
            sum = $"{before}{Times(before.LastOrDefault(), ")]}")}{value}{Times(after.FirstOrDefault(), "([{")}{after}";
            yield return sum;
        }
        if (sum != Answer)
            yield return Answer;

        // The unwritten sign beside a bracket has to be written beside a number.
        static string Times(char neighbour, string brackets) => char.IsAsciiDigit(neighbour) || brackets.Contains(neighbour) ? "*" : "";
    }

    /// <summary>Tablets have no fraction bars: between them, "/" is a division.</summary>
    private static string Divided(string sum) => sum.Replace('/', '÷');

    [GeneratedRegex(@"[(\[{](?<sum>[^()\[\]{}]+)[)\]}]")]
    private static partial Regex Innermost();

    [GeneratedRegex(@"[\d)\]}][(\[{]|[)\]}]\d")]
    private static partial Regex UnwrittenTimes();
}
