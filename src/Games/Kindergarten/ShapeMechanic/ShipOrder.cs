using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>A shape to be built, and the pieces that make it as they lie in the tray.</summary>
public sealed record ShipOrder(FlatShape Shape, IReadOnlyList<Piece> Pieces)
{
    /// <summary>Each pair makes a part of a circle, hexagon or rectangle, and so a true shape that the rules would call wrong.</summary>
    private static readonly IReadOnlyList<(string, string)> NeverSpareTogether =
    [
        ("1T42", "1T42"), ("3QC22", "3QC22"), ("1QC41", "2QC41"), ("S22", "S22"),
        ("6QT22", "6QT22"), ("7QT22", "7QT22"), ("6QT22", "7QT22"), ("6QT22", "2QT41"), ("7QT22", "3QT41"),
    ];

    /// <summary>Where each of the pieces goes to fill the outline, with the fewest taps.</summary>
    public Arrangement Solution => field ??= Solve() ?? throw new FormatException($"These pieces make no {Shape}");

    public int Taps => TapsFor(Solution);

    /// <summary>The whole that the pieces are cut from, and its clockwise quarter turns.</summary>
    public (Whole Whole, int Quarters) Outline =>
        Shape == FlatShape.Rectangle ? (Whole.Rectangle, 0) : (Pieces[0].Kind.Whole, Solution.Pieces[0].Piece.Quarters);

    /// <exception cref="FormatException">Nobody could build this.</exception>
    public static ShipOrder Read(ResponseQuestion_P283 record)
    {
        var words = record.question ?? "";
        var named = ShapeRules.Shapes.Where(shape => words.Contains($"{shape}", StringComparison.OrdinalIgnoreCase)).ToArray();
        if (named.Length == 0 || record.shape_count is not ("2" or "4"))
            throw new FormatException($"This is no order: {words}, {record.shape_count} pieces");
        var order = new ShipOrder(named[0], [.. record.answer_options.Take(record.shape_count == "2" ? 2 : 4).Select(Piece.Read)]);
        _ = order.Solution;
        return order;
    }

    public bool IsBuiltBy(IReadOnlyList<LaidPiece> laid) => ShapeRules.CheckIsCorrectShapeCombination(Shape, Pieces.Count, new(laid));

    /// <summary>The order's own pieces, then spare ones up to this count.</summary>
    /// <param name="forTriangle">The builds differ in this table of spare pieces.</param>
    public List<Piece> FillTray(int count, string? difficulty, IReadOnlyList<string> forTriangle, Random random)
    {
        var spares = new List<Piece>();
        while (Pieces.Count + spares.Count < count)
            spares.Add(random.Until(dice => ReturnRandomAnswer(difficulty, forTriangle, dice), Fits));
        return [.. Pieces, .. spares];

        bool Fits(Piece piece) => !spares.Any(spare =>
            NeverSpareTogether.Contains((spare.Kind.Code, piece.Kind.Code)) || NeverSpareTogether.Contains((piece.Kind.Code, spare.Kind.Code)));
    }

    /// <summary>A piece that isn't needed. One that stands in a table twice comes twice as often.</summary>
    private Piece ReturnRandomAnswer(string? difficulty, IReadOnlyList<string> forTriangle, Random random)
    {
        var codes = Shape switch
        {
            FlatShape.Square or FlatShape.Rectangle when difficulty is "1" or "2" => ["1T42", "HC42", "1QC41", "1HH42", "2HH42"],
            FlatShape.Square or FlatShape.Rectangle =>
                ["4QH41", "2QT41", "3QT41", "1HH42", "2HH42", "1QC41", "2QC41", "6QT22", "7QT22", "3QC22"],
            FlatShape.Triangle => forTriangle,
            _ => ["S22", "HC42", "R42", "1HH42", "2HH42", "1QC41", "2QC41", "6QT22", "7QT22", "3QC22", "1HH42", "2QT41", "7QT22"],
        };
        var piece = new Piece(PieceKind.Of(random.Pick(codes)), OptionRotationType.TOP);
        return difficulty is "2" or "4" or "5" ? piece.Tapped(random.Next(4)) : piece;
    }

    private Arrangement? Solve()
    {
        var turns = Shape == FlatShape.Triangle ? [Pieces[0].Quarters] : ShapeRules.TurnsOf(Shape);
        return ShapeRules.Cuts[Shape].Where(cut => Codes(cut.Pieces.Select(laid => laid.Piece)).SequenceEqual(Codes(Pieces)))
            .SelectMany(cut => turns.Select(quarters => InOwnOrder(cut.Turned(quarters)))).MinBy(TapsFor);

        static IEnumerable<string> Codes(IEnumerable<Piece> pieces) => pieces.Select(piece => piece.Kind.Code).Order();
    }

    /// <summary>Pieces that lie right already choose their places first.</summary>
    private Arrangement InOwnOrder(Arrangement cut)
    {
        var (free, places) = (cut.Pieces.ToList(), new LaidPiece?[Pieces.Count]);
        for (var taps = 0; taps < 4; taps++)
            foreach (var (i, piece) in Pieces.Index())
                if (places[i] is null && free.Find(laid => laid.Piece.Appearance == piece.Tapped(taps).Appearance) is { } place)
                    free.Remove(places[i] = place);
        return new(places!);
    }

    private int TapsFor(Arrangement solution) => Pieces.Zip(solution.Pieces, (piece, laid) => piece.TapsTo(laid.Piece)).Sum();
}
