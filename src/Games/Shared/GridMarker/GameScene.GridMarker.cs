using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A round point on a grid or plane, to be dragged.</summary>
    protected GridMarker GridMarker(CellGrid grid, string name, Cell cell, Tint? tint = null, int size = 92)
    {
        using var _ = Inside(grid);
        var point = Sprite(name, Look.Round(tint ?? Tint.Pink).Up(size, size + 8)).Deep(2);
        point.Object.Add(new BoxCollider { Size = new(Math.Max(size, 110)) });
        return GridMarker(grid, point.Object, cell);
    }

    /// <summary>Makes a marker of anything that has a collider, or of what only code moves.</summary>
    protected static GridMarker GridMarker(CellGrid grid, SceneObject thing, Cell cell)
    {
        thing.SetParent(grid.Object, Keep.World);
        var marker = thing.Add(new GridMarker
        {
            grid = grid, liftSound = Resources.Sound("pick-up"), tickSound = Resources.Sound("tick"), snapSound = Resources.Sound("snap"),
        });
        marker.Send(cell, atOnce: true);
        return marker;
    }

    /// <summary>A line over a grid. Place it before the markers that it joins, so that they lie over it.</summary>
    protected GridPath GridPath(CellGrid grid, string name = "path", Tint? tint = null)
    {
        using var _ = Inside(grid);
        var path = Part<GridPath>(name);
        path.grid = grid;
        using (Inside(path.view = path.Object.Add<LineView>()))
        {
            path.view.line = Sprite("line", Look.BarFill(200, 18, tint ?? Tint.Orange)).Deep(1).Hidden();
            path.view.ring = Sprite("ring", null).Hidden();
        }
        return path;
    }
}
