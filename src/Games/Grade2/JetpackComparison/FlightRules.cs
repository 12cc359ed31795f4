using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>What stands on the two monitors, and how the left one compares with the right one.</summary>
/// <param name="Left">A number or a sum: "52,300", "250+130", "0.45".</param>
public sealed record Comparison(string Left, string Right, Relation Answer)
{
    private static readonly char[] Operators = ['+', '-'];

    public bool HasSum => IsSum(Left) || IsSum(Right);

    public static bool IsSum(string side) => side.IndexOfAny(Operators) > 0;

    public static Comparison Of(string left, string right) => new(left, right, Relations.Between(Work(left), Work(right)));

    /// <param name="pieces">Which sides are shown with all their pieces. Of the others it is the first one.</param>
    public static Comparison ReadNested(TwoSidesQuestion record, SidePieces pieces) =>
        Read(record.ReadNested(), pieces);

    /// <inheritdoc cref="ReadNested"/>
    public static Comparison ReadFlat(TwoSidesQuestion record, SidePieces pieces) =>
        Read(record.ReadFlat(), pieces);

    /// <param name="inPieces">A sum of two numbers takes all three pieces of its side.</param>
    public TwoSidesQuestion ToRecord(bool inPieces = false) =>
        TwoSidesQuestion.Of(Pieces(Left, inPieces), Pieces(Right, inPieces), Answer);

    /// <summary>
    /// Both sides worked out, digit below digit, with every place that is written: of 0.21 and 0.210 the last 0 too. Null where a
    /// side is no sum that can be.
    /// </summary>
    public PlaceColumns? ToColumns() =>
        TryWork(Left, out var left) && TryWork(Right, out var right) && left >= 0 && right >= 0
            ? PlaceColumns.Of(left, right, leastDecimals: $"{Left}+{Right}".Split(Operators).Max(PlaceColumns.Decimals))
            : null;

    private static Fraction Work(string side) =>
        TryWork(side, out var value) ? value : throw new FormatException($"\"{side}\" can't be worked out");

    private static bool TryWork(string side, out Fraction value) => Arithmetic.TryEvaluate(side.Replace(",", ""), out value);

    private static string[] Pieces(string side, bool inPieces) => inPieces && side.IndexOfAny(Operators) is > 0 and var at
        ? [side[..at], $"{side[at]}", side[(at + 1)..]]
        : [side, "", ""];

    private static Comparison Read((QuestionsQuestionP07 Sides, string? Sign) record, SidePieces pieces)
    {
        var (sides, sign) = record;
        var left = pieces.AllOfLeft ? string.Concat(sides.left) : sides.left[0];
        var right = pieces.AllOfRight ? string.Concat(sides.right) : sides.right[0];
        return string.IsNullOrWhiteSpace(left) || string.IsNullOrWhiteSpace(right)
            ? throw new FormatException("A monitor has nothing to show")
            : new(left, right, Relations.Find(sign) ?? throw new FormatException($"No zone stands for \"{sign}\""));
    }
}

public readonly record struct SidePieces(bool AllOfLeft, bool AllOfRight);

/// <summary>The three zones of the sky, one above the other. The height at which a creature flies is its answer.</summary>
/// <param name="LessUpTo">The upper edge of the lowest zone.</param>
public readonly record struct Zones(float LessUpTo)
{
    public static readonly Zones InPlay = new(-410), InPractice = new(-350);

    private const float EqualUpTo = 0;

    public Relation At(float height) => height > EqualUpTo ? Relation.More : height > LessUpTo ? Relation.Equal : Relation.Less;

    /// <summary>Where a creature is carried that has chosen this zone.</summary>
    public static float MiddleOf(Relation relation) => relation switch { Relation.More => 181, Relation.Equal => -162, _ => -519 };
}
