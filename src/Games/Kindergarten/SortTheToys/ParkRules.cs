namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>What a wagon takes. Each name is the word on its sign.</summary>
public enum Category { Circles, Squares, Red, Blue }

public readonly record struct ToyKind(bool IsCircle, bool IsRed)
{
    public static readonly ToyKind BlueSquare = new(false, false), RedSquare = new(false, true);
    public static readonly ToyKind BlueCircle = new(true, false), RedCircle = new(true, true);

    public bool Is(Category category) => category switch
    {
        Category.Circles => IsCircle,
        Category.Squares => !IsCircle,
        Category.Red => IsRed,
        _ => !IsRed,
    };
}

/// <summary>The toys of one question, and what they are sorted by.</summary>
public sealed record Load(IReadOnlyList<ToyKind> Toys, bool ByColour)
{
    public const int MostToys = 30;

    public Category Left => ByColour ? Category.Red : Category.Circles;

    public Category Right => ByColour ? Category.Blue : Category.Squares;

    public int Count(Category category) => Toys.Count(toy => toy.Is(category));

    /// <summary>Throws unless the counts are numbers, and the machine can hold the toys.</summary>
    public static Load Read(bool byColour, params (ToyKind Kind, string? Count)[] heaps)
    {
        var counts = Array.ConvertAll(heaps, heap => int.TryParse(heap.Count, out var count) && count <= MostToys ? count : -1);
        return counts.Min() >= 0 && counts.Sum() is >= 1 and <= MostToys
            ? new([.. heaps.SelectMany((heap, i) => Enumerable.Repeat(heap.Kind, counts[i]))], byColour)
            : throw new FormatException($"The machine can't hold {string.Join(" + ", heaps.Select(heap => heap.Count))} toys");
    }
}
