using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>Tiles side by side, read from the left. The others make room for the one that a finger carries along.</summary>
public sealed class TileRow : Behaviour, ILockable
{
    private const float Room = 1010, Largest = 1.25f;

    /// <summary>From the middle of a tile to that of the next.</summary>
    public int cellWidth;

    public P324_TileDragDrop[] tileSlots = [];

    /// <summary>Lies where the carried tile would come to rest.</summary>
    public SceneObject placeholder;

    private readonly List<P324_TileDragDrop> order = [];

    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            foreach (var tile in tileSlots)
                tile.IsLocked = value;
        }
    }

    /// <summary>From the left, without those that the expression doesn't need.</summary>
    public IReadOnlyList<P324_TileDragDrop> Tiles => order;

    /// <summary>The order is the child's, no longer the one that was dealt.</summary>
    [NotCopied] public bool WasSorted { get; private set; }

    public string Text => string.Concat(order.Select(tile => tile.face.Character));

    public void Lay(string characters)
    {
        order.Clear();
        order.AddRange(tileSlots.Take(characters.Length));
        placeholder.Hide();
        WasSorted = false;
        Object.LocalScale = new(MathF.Min(Largest, Room / (characters.Length * cellWidth)));
        foreach (var (i, tile) in tileSlots.Index())
        {
            tile.Object.Active = i < characters.Length;
            if (!tile.Object.Active)
                continue;
            tile.face.SetData(characters[i], fadeOutAlpha: true);
            tile.Object.GlideTo(PlaceOf(i), atOnce: true);
        }
    }

    public Vector3 PlaceOf(int index) => new((index - (order.Count - 1) / 2f) * cellWidth, 0, 0);

    internal void OnLifted(P324_TileDragDrop tile)
    {
        placeholder.GlideTo(PlaceOf(order.IndexOf(tile)), atOnce: true);
        placeholder.Show();
    }

    /// <summary>Beyond half the way to a neighbour, the two change places.</summary>
    internal void OnCarried(P324_TileDragDrop tile)
    {
        var index = (int)MathF.Round(tile.Object.X / cellWidth + (order.Count - 1) / 2f);
        index = Math.Clamp(index, 0, order.Count - 1);
        if (index == order.IndexOf(tile))
            return;
        order.Remove(tile);
        order.Insert(index, tile);
        WasSorted = true;
        placeholder.GlideTo(PlaceOf(index));
        foreach (var (i, other) in order.Index())
            if (!other.IsCarried)
                other.Object.GlideTo(PlaceOf(i));
    }

    internal void OnLetGo(P324_TileDragDrop tile)
    {
        placeholder.Active = order.Exists(other => other != tile && other.IsCarried);
        tile.Object.GlideTo(PlaceOf(order.IndexOf(tile)));
    }
}
