using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>One operation that was selected in a row.</summary>
/// <param name="First">Where the symbols begin that its value replaces.</param>
/// <param name="Kind">One of <see cref="IceMoves"/>' kinds.</param>
public sealed record P337_EvalResult(int First, int Count, int LeftValue, string Operator, int RightValue, string Kind)
{
    /// <summary>A quotient loses its fraction.</summary>
    public int Result => Operator switch
    {
        "+" => LeftValue + RightValue,
        "-" => LeftValue - RightValue,
        "/" => RightValue == 0 ? 0 : LeftValue / RightValue,
        _ => LeftValue * RightValue,
    };
}

/// <summary>The right move of a row: where it begins, how many symbols it has, and how it is written with its value.</summary>
public sealed record P337_QuestionAnswer(int startIndex, int tileCount, string correctAnswer);

/// <summary>
/// Works an expression out one operation at a time. A row is a list of symbols: whole numbers, + - x / and ( ). Each level has
/// its list of moves, and a question has to fit it.
/// </summary>
public static class IceMoves
{
    /// <summary>An operation without brackets, and one that touches the brackets around it.</summary>
    public const string Times = "x", Any = "any", TimesInBrackets = "()x", AnyInBrackets = "()any";

    /// <summary>A number times one in brackets, without a sign: 2 ( 7 ).</summary>
    public const string Unwritten = "()xi";

    /// <summary>So many symbols fit into a row.</summary>
    public const int MostSymbols = 11;

    private const int Operation = 3, Product = 4;

    /// <summary>The kind of move that each row of a level expects.</summary>
    public static IReadOnlyList<IReadOnlyList<string>> AnswerMoves { get; } =
    [
        [Times, Any, Any],
        [TimesInBrackets, Unwritten, Any, Any],
        [AnyInBrackets, Unwritten, Times, Any],
        [TimesInBrackets, AnyInBrackets, Any],
        [AnyInBrackets, AnyInBrackets, Times],
    ];

    /// <exception cref="FormatException">The moves of this level don't solve it.</exception>
    public static IReadOnlyList<string> Read(string? question, int level)
    {
        var row = (question ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return row.Length is > 1 and <= MostSymbols && Solve(row, level) is [.., [_]]
            ? row
            : throw new FormatException($"\"{question}\" doesn't fit the moves of level {level}");
    }

    /// <summary>The rows from the question down to its value, or to where the level's moves end.</summary>
    public static List<IReadOnlyList<string>> Solve(IReadOnlyList<string> row, int level)
    {
        List<IReadOnlyList<string>> rows = [row];
        foreach (var kind in AnswerMoves[level - 1])
        {
            if (NextMove(rows[^1], kind) is not { } move)
                break;
            rows.Add(Play(rows[^1], move));
        }
        return rows;
    }

    /// <summary>
    /// What a stroke comes to. The ice is narrow, so a finger often touches the sign beside an operation, too. Who draws over a sign and
    /// only one of its numbers means that sign.
    /// </summary>
    public static P337_EvalResult? Meant(IReadOnlyList<string> row, int first, int count) =>
        count == 0 ? null
        : count == 2 && IsSign(row[first]) ? TryEval(row, first - 1, Operation)
        : count == 2 && IsSign(row[first + 1]) ? TryEval(row, first, Operation)
        : IsSign(row[first]) ? Meant(row, first + 1, count - 1)
        : IsSign(row[first + count - 1]) ? Meant(row, first, count - 1)
        : TryEval(row, first, count);

    /// <summary>What a selection comes to; null where it is no operation. A bracket at its ends may be left out or taken along.</summary>
    public static P337_EvalResult? TryEval(IReadOnlyList<string> row, int first, int count)
    {
        return row.Skip(first).Take(count).ToArray() switch
        {
            [_, "+" or "-" or "x" or "/", _] or [_, "+" or "-" or "x" or "/", _, ")"] => Operate(first),
            ["(", _, "+" or "-" or "x" or "/", _] or ["(", _, "+" or "-" or "x" or "/", _, ")"] => Operate(first + 1),
            [_, "(", _] or [_, "(", _, ")"] when At(row, first + 3) == ")" => Multiply(first, first, first + 2),
            [_, ")", _] when At(row, first - 1) == "(" => Multiply(first - 1, first, first + 2),
            ["(", _, ")", _] => Multiply(first, first + 1, first + 3),
            _ => null,
        };

        P337_EvalResult? Operate(int start)
        {
            if (Number(row, start) is not { } left || Number(row, start + 2) is not { } right)
                return null;
            var (opening, closing, sign) = (At(row, start - 1) == "(", At(row, start + Operation) == ")", row[start + 1]);
            var kind = (opening || closing ? "()" : "") + (sign == "x" ? Times : Any);
            // Beside a number the brackets mean times, and stay until it is multiplied.
            var collapses = opening && closing && Number(row, start - 2) is null && Number(row, start + Operation + 1) is null;
            return collapses ? new(start - 1, Operation + 2, left, sign, right, kind) : new(start, Operation, left, sign, right, kind);
        }

        P337_EvalResult? Multiply(int start, int one, int other) =>
            Number(row, one) is { } left && Number(row, other) is { } right ? new(start, Product, left, "x", right, Unwritten) : null;
    }

    /// <summary>Whether this operation may be done now, as its row expects it.</summary>
    public static bool IsNext(IReadOnlyList<string> row, P337_EvalResult move, string kind) =>
        move.Kind == kind && (kind == Unwritten || KeepsValue(row, move) && KeepsOrder(row, move));

    /// <summary>The first operation of a row that may be done now.</summary>
    public static P337_EvalResult? NextMove(IReadOnlyList<string> row, string kind) =>
        Candidates(row, kind).Select(each => each.Move).FirstOrDefault();

    public static P337_QuestionAnswer GetCorrectMove(IReadOnlyList<string> row, string kind)
    {
        foreach (var (first, count, move) in Candidates(row, kind))
        {
            var written = string.Join(' ', row.Skip(first).Take(count)).Replace("( ", "(").Replace(" )", ")");
            return new(first, count, $"{written} = {move.Result}");
        }
        return new(0, 0, "");
    }

    /// <summary>Why the move that begins there comes before the others: what decides in its brackets, or else in the whole row.</summary>
    public static string Rule(IReadOnlyList<string> row, int start)
    {
        string[] before = [.. row.Take(start)];
        var opening = Array.LastIndexOf(before, "(");
        var isInBrackets = opening > Array.LastIndexOf(before, ")");
        string[] rivals = isInBrackets ? [.. row.Skip(opening + 1).TakeWhile(symbol => symbol != ")")] : [.. row];
        // 2 ( 12 ) is a product too.
        var (products, sums) = (rivals.Count(symbol => symbol is "x" or "/" or "("), rivals.Count(symbol => symbol is "+" or "-"));
        return products > 1 && sums > 0 ? "× and ÷ first, from left to right"
            : products > 0 && sums > 0 ? "× and ÷ before + and −"
            : products + sums > 1 ? "From left to right"
            : isInBrackets ? "Brackets first"
            : "";
    }

    /// <summary>The value takes the place of the operation.</summary>
    public static IReadOnlyList<string> Play(IReadOnlyList<string> row, P337_EvalResult move) =>
        [.. row.Take(move.First), Written(move.Result), .. row.Skip(move.First + move.Count)];

    /// <summary>Four values, all different: the right one, and what the other signs would give.</summary>
    public static int[] Choices(P337_EvalResult move, Random random)
    {
        var (a, b, result) = (move.LeftValue, move.RightValue, move.Result);
        int[] values = [result, a + b, Math.Abs(a - b), a * b, 2 * a > b ? 2 * a - b : 3 * a - b, result + 1, result + 2, result + 10];
        var choices = values.Distinct().Take(4).ToArray();
        random.Shuffle(choices);
        return choices;
    }

    private static IEnumerable<(int First, int Count, P337_EvalResult Move)> Candidates(IReadOnlyList<string> row, string kind)
    {
        var count = kind == Unwritten ? Product : Operation;
        for (var first = 0; first + count <= row.Count; first++)
            if (TryEval(row, first, count) is { } move && IsNext(row, move, kind))
                yield return (first, count, move);
    }

    /// <summary>Brackets around what comes next change nothing: 8 - ( 6 / 2 ) is 8 - 6 / 2, but ( 8 - 6 ) / 2 isn't.</summary>
    private static bool KeepsValue(IReadOnlyList<string> row, P337_EvalResult move)
    {
        var first = row[move.First] == "(" ? move.First + 1 : move.First;
        string[] bracketed = [.. row.Take(first), "[", .. row.Skip(first).Take(Operation), "]", .. row.Skip(first + Operation)];
        return !Arithmetic.TryEvaluate(Joined(row), out var value)
            || Arithmetic.TryEvaluate(Joined(bracketed), out var other) && other == value;
    }

    /// <summary>With only + and - left, the row is worked out from its start. A division comes before them.</summary>
    private static bool KeepsOrder(IReadOnlyList<string> row, P337_EvalResult move) =>
        row.Contains("(") || row.Contains("x") || move.First == 0 || move.Operator == "/";

    /// <summary>The row as one text. A division has its own sign, since "/" would be written as a fraction bar.</summary>
    public static string Joined(IReadOnlyList<string> row) => string.Concat(row).Replace('/', '÷');

    private static bool IsSign(string symbol) => symbol is "+" or "-" or "x" or "/";

    private static string? At(IReadOnlyList<string> row, int index) => index >= 0 && index < row.Count ? row[index] : null;

    private static int? Number(IReadOnlyList<string> row, int index) =>
        int.TryParse(At(row, index), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static string Written(int number) => number.ToString(CultureInfo.InvariantCulture);
}
