using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>One bout: two sides, and the sign that belongs between them.</summary>
public sealed record Duel(Side Left, Side Right, Relation Answer)
{
    private static readonly char[] FractionMarks = ['/', 'x', '&'];

    public static Duel Of(Side left, Side right) => new(left, right, Relations.Between(left.Value, right.Value));

    /// <summary>Two products, such as "3x2/5". They stand in the first piece of each side.</summary>
    public static Duel ReadProducts((QuestionsQuestionP07 Sides, string? Sign) record) =>
        new(new(Shown(record.Sides.left[0])), new(Shown(record.Sides.right[0])), Sign(record.Sign));

    /// <summary>Two numbers. The pieces in which a side stands go by the level, and so does its notation.</summary>
    public static Duel ReadNumbers((QuestionsQuestionP07 Sides, string? Sign) record, int level)
    {
        var pieces = record.Sides;
        var (left, right) = (pieces.left[2], pieces.right[0]);
        return new(
            level > 3 && (IsCount(pieces.left[0]) || IsCount(pieces.left[1]))
                ? Side.Of(PlaceCounts.Read(pieces.left[0], pieces.left[1], left)) : Number(left),
            level > 3 && (IsCount(pieces.right[1]) || IsCount(pieces.right[2]))
                ? Side.Of(PlaceCounts.Read(right, pieces.right[1], pieces.right[2])) : Number(right),
            Sign(record.Sign));

        static bool IsCount(string? piece) => piece?.Length > 1;

        Side Number(string? text) => new(
            level == 3 && Shown(text).Split(FractionMarks) is [var whole, var numerator, var denominator]
                ? $"{whole} {numerator}/{denominator}" : Shown(text));
    }

    public TwoSidesQuestion WriteProducts() => TwoSidesQuestion.Of([Left.Text, "", ""], [Right.Text, "", ""], Answer);

    public TwoSidesQuestion WriteNumbers() => TwoSidesQuestion.Of(
        Left.Counts?.Write() ?? ["", "", Left.Text.Replace(' ', '&')],
        Right.Counts?.Write() ?? [Right.Text.Replace(' ', '&'), "", ""], Answer);

    /// <summary>
    /// Both sides so that they can be compared at a glance: 14 and 17 1/2 by their wholes, other fractions over one denominator (7/4
    /// beside 1 2/4 as 1 3/4), and decimals place by place. Null where a side is no number.
    /// </summary>
    public (string Left, string Right)? Solve()
    {
        if (!Left.TryWork(out var left) || !Right.TryWork(out var right))
            return null;
        if (!Left.IsFraction && !Right.IsFraction)
        {
            var places = PlaceColumns.Of(left, right, leastDecimals: 0);
            return (places.Upper.Trim(), places.Lower.Trim());
        }
        if (left.Whole != right.Whole)
            return (left.Reduced.ToMixed(), right.Reduced.ToMixed());
        if (Left.Product is null && Right.Product is null)
        {
            var parts = Fraction.Lcm(left.Denominator, right.Denominator);
            return (left.Over(parts).ToMixed(), right.Over(parts).ToMixed());
        }
        var denominator = Fraction.Lcm(left.Reduced.Denominator, right.Reduced.Denominator);
        return ($"{left.Reduced.Over(denominator)}", $"{right.Reduced.Over(denominator)}");
    }

    /// <summary>The same, with the way there: "84/6 = 14" for 21 × 4/6.</summary>
    public (string Left, string Right)? SolveInSteps()
    {
        return Solve() is var (one, other) ? (Steps(Left, one), Steps(Right, other)) : null;

        static string Steps(Side side, string value) =>
            side.Product is { } product && $"{product}" != value ? $"{product}={value}" : value;
    }

    /// <summary>
    /// Both values, and the part into which they can be cut: the one over which both are written, or a whole where that makes too many.
    /// Where wholes are too many as well, it is as large as the larger value. Null where a side is no number.
    /// </summary>
    public (Fraction Left, Fraction Right, Fraction Part)? Measure()
    {
        const int mostParts = 12;
        if (!Left.TryWork(out var left) || !Right.TryWork(out var right))
            return null;
        var larger = left < right ? right : left;
        var part = new Fraction(1, Fraction.Lcm(left.Reduced.Denominator, right.Reduced.Denominator));
        if (left.Whole != right.Whole || larger > part * mostParts)
            part = 1;
        return (left, right, larger > part * mostParts ? larger : part);
    }

    /// <summary>
    /// A stretch of the number line between round numbers that is short enough to tell both values apart, and how many steps lead from
    /// one round number to the next: 2.5 to 2.7 in hundredths for 2.56 and 2.62, 5 to 6 in sixths for 5 1/2 and 5 2/3. Null where a
    /// side is no number.
    /// </summary>
    public (LineScale Scale, int Steps)? Zoom()
    {
        const int mostRounds = 2, mostParts = 20;
        if (!Left.TryWork(out var left) || !Right.TryWork(out var right))
            return null;
        var (low, high) = left < right ? (left, right) : (right, left);
        var parts = Fraction.Lcm(left.Reduced.Denominator, right.Reduced.Denominator);
        var steps = (Left.IsFraction || Right.IsFraction) && parts <= mostParts ? parts : 10;
        for (var round = steps % parts == 0 ? 1 : new Fraction(1, 10); ; (round, steps) = (round * 10, 10))
        {
            var (from, to) = ((low / round).Whole, (high / round).Whole + ((high / round).IsWhole ? 0 : 1));
            if (from == to)
                (from, to) = (Math.Max(from - 1, 0), to + 1);
            if (to - from <= mostRounds)
                return (new((round * from).Reduced, (round * to).Reduced, (to - from) * steps), steps);
        }
    }

    private static string Shown(string? side) =>
        string.IsNullOrWhiteSpace(side) || side == "NULL" ? throw new FormatException("A side has nothing to show") : side;

    private static Relation Sign(string? sign) => Relations.Find(sign) ?? throw new FormatException($"No target carries \"{sign}\"");
}

/// <summary>What stands on one side: a sum as <see cref="Sums"/> shows it, or so many ones, tenths and hundredths.</summary>
public sealed record Side(string Text, PlaceCounts? Counts = null)
{
    public bool IsFraction => Text.Contains('/');

    public Fraction Value => TryWork(out var value) ? value : throw new FormatException($"\"{Text}\" can't be worked out");

    /// <summary>Of two factors, not reduced: 21 × 4/6 is 84/6.</summary>
    public Fraction? Product =>
        Text.Split('x') is [var one, var other] && Fraction.TryParse(one, out var first) && Fraction.TryParse(other, out var second)
            ? first * second : null;

    public static Side Of(PlaceCounts counts) => new("", counts);

    public bool TryWork(out Fraction value)
    {
        if (Counts is null)
            return Arithmetic.TryEvaluate(Text, out value);
        value = Counts.Value;
        return true;
    }
}

/// <summary>"2 ones 14 tenths". There may be more than nine of a place; null is a place that isn't named.</summary>
public sealed record PlaceCounts(int? Ones, int? Tenths, int? Hundredths)
{
    private static readonly char[] CountEnds = ['/', 'x', ' '];

    public Fraction Value => new((Ones ?? 0) * 100 + (Tenths ?? 0) * 10 + (Hundredths ?? 0), 100);

    /// <summary>What each place is worth: "1+1.4+0.16".</summary>
    public string Sum => string.Join('+', new[] { Ones, Tenths / 10m, Hundredths / 100m }.Where(static worth => worth > 0)
        .Select(static worth => worth!.Value.ToString("0.##", CultureInfo.InvariantCulture)));

    public static PlaceCounts Read(string? ones, string? tenths, string? hundredths)
    {
        return new(Count(ones), Count(tenths), Count(hundredths));

        static int? Count(string? piece) => string.IsNullOrEmpty(piece) ? null
            : int.TryParse(piece.Split(CountEnds)[0], CultureInfo.InvariantCulture, out var count) ? count
            : throw new FormatException($"\"{piece}\" doesn't begin with a count");
    }

    public string[] Write()
    {
        return [Named(Ones, "one"), Named(Tenths, "tenth"), Named(Hundredths, "hundredth")];

        static string Named(int? count, string place) => count switch { null => "", 1 => $"1 {place}", _ => $"{count} {place}s" };
    }
}
