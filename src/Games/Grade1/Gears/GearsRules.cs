using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

public enum P7_GameMode { NORMAL, FRACTION }

/// <summary>One side of a comparison: a number, or a number, an operator and a number.</summary>
/// <param name="Value">Null for a side that is no simple sum. It is shown all the same.</param>
public sealed record Side(string First, string Operator, string Second, Fraction? Value)
{
    /// <summary>The third piece of a flat record's side that has none.</summary>
    public const string Nothing = "NULL";

    /// <summary>As a plain sum.</summary>
    public string Text => First + Operator + Second;

    public bool IsSum => Operator != "";

    public static Side Of(Fraction number) => new($"{number}", "", "", number);

    public static Side Sum(Fraction first, Fraction second) => new($"{first}", "+", $"{second}", first + second);

    public static Side Difference(Fraction first, Fraction second) => new($"{first}", "-", $"{second}", first - second);

    /// <param name="text">"-2" or "1/4+2/4": a sign at the start belongs to the number.</param>
    public static Side Parse(string text) => text.IndexOfAny(['+', '-'], 1) is > 0 and var at
        ? Read([text[..at], text[at..(at + 1)], text[(at + 1)..]], P7_GameMode.NORMAL)
        : Read([text, "", null], P7_GameMode.NORMAL);

    /// <exception cref="FormatException">There is nothing to show.</exception>
    public static Side Read(string?[] pieces, P7_GameMode mode)
    {
        var (first, sign, second) = (pieces[0] ?? "", pieces[1] ?? "", pieces[2]);
        second = second is null or Nothing || mode == P7_GameMode.FRACTION && sign == "" ? "" : second;
        if (string.IsNullOrWhiteSpace(first + sign + second))
            throw new FormatException("A side of the comparison is empty");
        return new(first, sign, second, ValueOf(first, sign, second));
    }

    private static Fraction? ValueOf(string first, string sign, string second)
    {
        if (second == "")
            return Fraction.TryParse(first + sign, out var number) ? number : null;
        if (!Fraction.TryParse(first, out var one) || !Fraction.TryParse(second, out var other))
            return null;
        return sign switch { "+" => one + other, "-" => one - other, _ => (Fraction?)null };
    }
}

/// <summary>Two sides, and the sign that belongs between them. The record says which that is.</summary>
public sealed record Comparison(Side Left, Side Right, string? Answer) : IQuestion<ResponseQuestion_P7_New>
{
    public static Comparison Of(Side left, Side right) => new(left, right, Relations.Between(left.Value!.Value, right.Value!.Value).Sign());

    /// <summary>No gear is never right, whatever the record says.</summary>
    public bool IsAnsweredBy(Relation? gear) => gear is { } relation && relation.Sign() == Answer;

    /// <param name="record">Its flat keys or its nested records.</param>
    public static Comparison Read((QuestionsQuestionP07 Sides, string? Sign) record, P7_GameMode mode) =>
        new(Side.Read(record.Sides.left, mode), Side.Read(record.Sides.right, mode), record.Sign);

    public ResponseQuestion_P7_New ToRecord() => new()
    {
        question = $"{Left.Text} ? {Right.Text}",
        answer = Answer,
        answers = new(Answer),
        questions = new() { left = Pieces(Left, ""), right = Pieces(Right, "") },
        left = Pieces(Left, Side.Nothing), right = Pieces(Right, Side.Nothing),
    };

    /// <summary>A short stretch of the number line, in round steps, that holds both numbers with a step to spare.</summary>
    public static LineScale ScaleAround(Fraction one, Fraction other)
    {
        const int fewestSteps = 4, mostSteps = 6;
        var (low, high) = one < other ? (one, other) : (other, one);
        var unit = one.IsWhole && other.IsWhole ? 1 : new Fraction(1, 10);
        for (; ; unit *= 10)
            foreach (var step in (Fraction[])[unit, unit * 2, unit * 5])
            {
                var (from, to) = (-Floor(-low / step) - 1, Floor(high / step) + 1);
                from = low >= 0 ? Math.Max(from, 0) : from;
                to = Math.Max(to, from + fewestSteps);
                if (to - from <= mostSteps)
                    return new((step * from).Reduced, (step * to).Reduced, to - from);
            }

        static int Floor(Fraction value) => value.Whole - (value.Rest < 0 ? 1 : 0);
    }

    private static string[] Pieces(Side side, string nothing) => [side.First, side.Operator, side.IsSum ? side.Second : nothing];
}
