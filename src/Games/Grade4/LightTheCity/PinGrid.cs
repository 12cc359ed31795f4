using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>
/// The pins of a circuit: a square of dots, and around it arrows that lead on the inner rows and columns and the long diagonals.
/// Columns and rows count from the upper left dot, so an arrow stands at −1 or one behind the last.
/// </summary>
public sealed record PinGrid(int Size)
{
    /// <summary>First the dots, then the arrows, each in reading order.</summary>
    public IReadOnlyList<Cell> Pins { get; } =
    [
        .. new Cell().Block(Size, Size),
        .. new Cell(-1, -1).Block(Size + 2, Size + 2).Where(place => IsEnd(place.Column, Size) && IsEnd(place.Row, Size)
            || IsEnd(place.Column, Size) && IsInner(place.Row, Size) || IsEnd(place.Row, Size) && IsInner(place.Column, Size)),
    ];

    /// <summary>The dot from which an arrow leads on. A dot is its own.</summary>
    public Cell DotOf(Cell pin) => new(Math.Clamp(pin.Column, 0, Size - 1), Math.Clamp(pin.Row, 0, Size - 1));

    public bool IsArrow(Cell pin) => DotOf(pin) != pin;

    /// <summary>A dot has eight neighbours, an arrow only its dot.</summary>
    public bool MayJoin(Cell one, Cell other) => IsArrow(one) || IsArrow(other)
        ? IsArrow(one) != IsArrow(other) && DotOf(one) == DotOf(other)
        : one != other && Math.Abs(one.Column - other.Column) <= 1 && Math.Abs(one.Row - other.Row) <= 1;

    private static bool IsEnd(int place, int size) => place == -1 || place == size;

    private static bool IsInner(int place, int size) => place > 0 && place < size - 1;
}
