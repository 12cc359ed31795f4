using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>A tile of the row. A tap lifts it and lays it down again; a drag takes it to another place.</summary>
public sealed class P324_TileDragDrop : CarriedPiece
{
    private static readonly Vector3 Lift = new(0, 50, 0);

    public TileRow row;
    public TileFace face;

    protected override void OnLifted()
    {
        row.OnLifted(this);
        Object.LocalPosition += Lift;
        Object.SwellTo(new(Feel.SlightlySwollen));
    }

    protected override void OnCarried()
    {
        if (WasDragged)
            row.OnCarried(this);
    }

    protected override void OnLetGo(bool byChild)
    {
        row.OnLetGo(this);
        Object.SwellTo(Vector3.One);
    }
}
