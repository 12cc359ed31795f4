using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Snapping")]
sealed class SnappingPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Meadow());
        Task("Tiles in the sum, fruit on the plate", 150);
        var board = SnapBoard();
        var signs = Letters.Heading with { Size = 110 };
        using (Inside(Sprite("machine", Look.Board(980, 360), 0, 380)))
        {
            SnapSlot[] terms = [SnapSlot(board, "first", -330, 8), SnapSlot(board, "second", 10, 8)];
            Sum("plus", "+", -160, 12, signs, 100, 140);
            var total = Sum("total", "=?", 290, 12, signs, 320, 230);
            foreach (var slot in terms)
                slot.takes = piece => piece.label is not null;
            board.Calls(() => total.ShowSum("=?", terms is [{ Piece: { } a }, { Piece: { } b }]
                ? (Fraction.Parse(a.Value) + Fraction.Parse(b.Value)).ToMixed()
                : null));
        }

        var plate = SnapSlot(board, Card("plate", 0, 20, 520, 220, Tint.Cream));
        (plate.places, plate.pieceScale, plate.takes) = ([new(-110, 8), new(110, 8)], 0.9f, piece => piece.label is null);
        using (Inside(plate))
            foreach (var place in plate.places)
                Sprite("place", Look.Circle(150), place.X, place.Y).Tinted(Tint.Cream.Lip.WithAlpha(0.2f));

        Sprite("tray", Look.Tray(1000, 560), 0, -520);
        foreach (var (i, value) in new[] { "1", "2", "1/4", "1/2" }.Index())
            SnapTile(board, $"tile {i + 1}", value, (i - 1.5f) * 235, -390, Tint.Tiles[i]);
        foreach (var (i, fruit) in new[] { "apple", "banana", "strawberry" }.Index())
            SnapPiece(board, Image(fruit, fruit, (i - 1) * 260, -660, 190).Deep(1));
    }
}
