using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order for a child who can't read: the shape, and a block for each part that it takes.</summary>
public sealed class Wish : Behaviour
{
    public const int ShapeSize = 170;

    private const int Apart = 46;

    public Sprite shape;

    /// <summary>
    /// The shape as its parts make it. Only a hexagon of four is shown so, which is hard to find, and only where the grid has no outline.
    /// </summary>
    public Patchwork? seams;
    public SceneObject[] parts = [];

    public void Show(ShipOrder order)
    {
        var tint = ShipArt.TintOf(order.Shape);
        shape.Picture = order.Shape.Tile(ShapeSize, tint);
        var hasSeams = order is { Shape: FlatShape.Hexagon, Pieces.Count: 4 };
        seams?.Lay(order.Solution, [.. order.Pieces.Select(_ => tint)]);
        seams?.Object.Active = hasSeams;
        shape.Object.Active = seams is null || !hasSeams;
        foreach (var (i, part) in parts.Index())
            (part.Active, part.LocalPosition) = (i < order.Pieces.Count, new((i - (order.Pieces.Count - 1) / 2f) * Apart, 0, 0));
        Object.Replay();
    }
}
