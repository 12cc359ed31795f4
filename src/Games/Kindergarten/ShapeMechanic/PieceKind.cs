namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>What pieces are cut from, each in 4 × 4 cells. The triangle points left.</summary>
public enum Whole { Circle, Square, Rectangle, Triangle, FlatHexagon, SharpHexagon }

/// <summary>A piece as it is drawn at its first turn: so many cells out of a whole, counted from the upper left.</summary>
public sealed record PieceKind(string Code, Whole Whole, int Left, int Top, int Width, int Height)
{
    private static readonly Dictionary<string, PieceKind> ByCode = new PieceKind[]
    {
        new("HC42", Whole.Circle, 0, 0, 4, 2),
        new("1QC41", Whole.Circle, 0, 0, 4, 1),
        new("2QC41", Whole.Circle, 0, 1, 4, 1),
        new("3QC22", Whole.Circle, 0, 0, 2, 2),
        new("S22", Whole.Square, 0, 0, 2, 2) { Looks = 1 },
        new("R42", Whole.Square, 0, 0, 4, 2) { Looks = 2 },
        new("QR12", Whole.Square, 0, 0, 2, 1) { Looks = 2 },
        new("HR14", Whole.Square, 0, 0, 4, 1) { Looks = 2 },
        new("1T42", Whole.Triangle, 0, 0, 4, 2),
        new("2T42", Whole.Triangle, 0, 2, 4, 2) { Way = -1 },
        new("1QT21", Whole.Triangle, 2, 0, 2, 1),
        new("2QT41", Whole.Triangle, 0, 1, 4, 1),
        new("3QT41", Whole.Triangle, 0, 2, 4, 1),
        new("4QT21", Whole.Triangle, 2, 3, 2, 1),
        new("5QT21", Whole.Triangle, 0, 1, 2, 1),
        new("6QT22", Whole.Triangle, 2, 0, 2, 2),
        new("7QT22", Whole.Triangle, 2, 2, 2, 2),
        new("8QT21", Whole.Triangle, 0, 2, 2, 1),
        new("1HH42", Whole.FlatHexagon, 0, 0, 4, 2),
        new("3QH41", Whole.FlatHexagon, 0, 0, 4, 1),
        new("4QH41", Whole.FlatHexagon, 0, 1, 4, 1),
        new("2HH42", Whole.SharpHexagon, 0, 0, 4, 2),
        new("1QH41", Whole.SharpHexagon, 0, 0, 4, 1),
        new("2QH41", Whole.SharpHexagon, 0, 1, 4, 1) { Looks = 2 },
    }.ToDictionary(kind => kind.Code);

    /// <summary>How many of its four turns can be told apart.</summary>
    public int Looks { get; private init; } = 4;

    /// <summary>1 where a tap turns it clockwise, −1 where the other way round.</summary>
    public int Way { get; private init; } = 1;

    public static PieceKind Of(string code) => ByCode.GetValueOrDefault(code) ?? throw new FormatException($"There is no piece {code}");
}
