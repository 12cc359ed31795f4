using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The names of a piece's turns, as an answer is written.</summary>
public enum OptionRotationType { TOP, DOWN, LEFT, RIGHT }

/// <summary>A piece at one of its turns.</summary>
public sealed record Piece(PieceKind Kind, OptionRotationType Turn)
{
    /// <summary>From tap to tap. Records number them from 1.</summary>
    private static readonly OptionRotationType[] Turns =
        [OptionRotationType.TOP, OptionRotationType.RIGHT, OptionRotationType.DOWN, OptionRotationType.LEFT];

    /// <summary>Clockwise quarter turns away from how it is drawn.</summary>
    public int Quarters => Step * Kind.Way & 3;

    public int Columns => Quarters % 2 == 0 ? Kind.Width : Kind.Height;

    public int Rows => Quarters % 2 == 0 ? Kind.Height : Kind.Width;

    /// <summary>Equal for pieces that a child can't tell apart.</summary>
    public string Appearance => $"{Kind.Code}/{Quarters % Kind.Looks}";

    /// <summary>As a record holds it: "HC42,3".</summary>
    public string Option => $"{Kind.Code},{Step + 1}";

    private int Step => Array.IndexOf(Turns, Turn);

    public static Piece Read(string? option) =>
        option?.Split(',') is [var code, var turn, ..] && int.Parse(turn, CultureInfo.InvariantCulture) is >= 1 and <= 4 and var id
            ? new(PieceKind.Of(code), Turns[id - 1])
            : throw new FormatException($"This is no piece with its turn: {option}");

    public Piece Tapped(int times = 1) => this with { Turn = Turns[Step + times & 3] };

    /// <summary>Until it looks like another piece of its kind.</summary>
    public int TapsTo(Piece other) => Enumerable.Range(0, Turns.Length).First(taps => Tapped(taps).Appearance == other.Appearance);
}

/// <summary>A piece on the grid, by its upper left cell. Rows run down.</summary>
public sealed record LaidPiece(Piece Piece, Cell Corner)
{
    public Cell[] Cells => [.. Corner.Block(Piece.Columns, Piece.Rows)];

    public LaidPiece Moved(int columns, int rows) => this with { Corner = new(Corner.Column + columns, Corner.Row + rows) };
}
