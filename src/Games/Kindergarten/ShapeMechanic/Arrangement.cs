namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>Pieces as they lie to each other, wherever that is on the grid. Their upper left corner is (0, 0).</summary>
public sealed class Arrangement
{
    public Arrangement(IReadOnlyList<LaidPiece> pieces) => Pieces =
        [.. pieces.Select(piece => piece.Moved(-pieces.Min(each => each.Corner.Column), -pieces.Min(each => each.Corner.Row)))];

    public IReadOnlyList<LaidPiece> Pieces { get; }

    public int Columns => Pieces.Select(laid => laid.Corner.Column + laid.Piece.Columns).Append(1).Max();

    public int Rows => Pieces.Select(laid => laid.Corner.Row + laid.Piece.Rows).Append(1).Max();

    private IEnumerable<string> Appearance => Pieces.Select(laid => $"{laid.Piece.Appearance} {laid.Corner}").Order();

    /// <summary>From "HC42 TOP 0 0; HC42 DOWN 0 2": each piece's code, turn, column and row.</summary>
    public static Arrangement Read(string text) => new(
    [
        .. from piece in text.Split("; ")
        let words = piece.Split(' ')
        let turn = Enum.Parse<OptionRotationType>(words[1])
        select new LaidPiece(new(PieceKind.Of(words[0]), turn), new(int.Parse(words[2]), int.Parse(words[3]))),
    ]);

    public bool LooksLike(Arrangement other) => Appearance.SequenceEqual(other.Appearance);

    /// <summary>All of it, by so many clockwise quarter turns.</summary>
    public Arrangement Turned(int quarters) => quarters == 0 ? this : new Arrangement(
    [
        .. from laid in Pieces
        select new LaidPiece(laid.Piece.Tapped(laid.Piece.Kind.Way), new(-laid.Corner.Row - laid.Piece.Rows, laid.Corner.Column)),
    ]).Turned(quarters - 1);
}
