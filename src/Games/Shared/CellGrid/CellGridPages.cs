using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.CellGrid")]
sealed class CellGridPage : PiecePage
{
    private const int Pitch = 130;

    protected override void Place()
    {
        Backdrop(Backdrops.Meadow(2));
        Task("Colour cells, move the blocks");
        var count = Counter("count", "", 0, -135, 200);
        var field = CellGrid("field", 0, 240, new(7, 4, Pitch), Choosing.Stroke);
        field.Calls(() => count.Text = $"{field.Chosen.Count}");
        field.Choose(new Cell(1, 1).Block(3, 2));

        var yard = CellGrid("yard", 0, -500, new(7, 4, Pitch) { RowsRunDown = true });
        Block(yard, "plank", Tint.Blue, new(0, 0), 3, 1);
        Block(yard, "box", Tint.Pink, new(4, 1), 2, 2);
    }

    private void Block(CellGrid yard, string name, Tint tint, Cell first, int columns, int rows)
    {
        var block = Sprite(name, Look.Tile(tint).Up(columns * Pitch - 6, rows * Pitch - 6));
        Touchable(block);
        var piece = block.Object;
        yard.TryPut(piece, [.. first.Block(columns, rows)]);
        piece.Add<DragPiece>().Released.Add(() =>
        {
            if (!yard.TryPut(piece, yard.BlockUnder(piece, columns, rows)))
                yard.TryPut(piece, [.. yard.CellsOf(piece)]);
        });
    }
}

[Scene("Gallery.CoordinateGrid")]
sealed class CoordinateGridPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Classroom());
        Task("Touch a point");
        Card("point card", 0, -620, 620, 200);
        var point = Text("point", "", 0, -614, Letters.Heading with { Size = 110 }, 560);
        var plane = CoordinateGrid("plane", 0, 30, new(9, 9, 100) { First = new(-4, -4) });
        plane.Calls(() => point.ShowSum(string.Concat(plane.Chosen)));
        plane.Choose(new Cell(3, 2));
    }
}

[Scene("Gallery.WidePlane")]
sealed class WidePlanePage : PiecePage
{
    protected override void Place()
    {
        const int reach = 8, pitch = 200;
        Backdrop(Backdrops.Underwater());
        Task("Pull the plane", 150);
        var window = Panel("window", 1);
        window.ClipSize = StageSize;
        using var _ = Inside(window);
        var layout = new CellLayout(2 * reach + 1, 2 * reach + 1, pitch) { First = new(-reach, -reach) };
        var plane = WidePlane("plane", layout, 0x70FFFFFF, 0xE8FFFFFF);
        plane.Add<BoxCollider>().Size = layout.Size;
        plane.Add<DragPiece>();
    }
}
