using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order for a child who can't read: the shape, and a block for each part that it takes.</summary>
public sealed class Wish : Behaviour
{
    public const int ShapeSize = 170;

    private const int Apart = 46;

    /// <summary>Only where the grid has the shape's outline.</summary>
    public Sprite? shape;

    /// <summary>Where it has none: the shape with the seams between its parts.</summary>
    public Patchwork? seams;
    public SceneObject[] parts = [];

    public void Show(ShipOrder order)
    {
        var tint = ShipArt.TintOf(order.Shape);
        shape?.Picture = order.Shape.Tile(ShapeSize, tint);
        seams?.Lay(order.Solution, [.. order.Pieces.Select(_ => tint)]);
        foreach (var (i, part) in parts.Index())
            (part.Active, part.LocalPosition) = (i < order.Pieces.Count, new((i - (order.Pieces.Count - 1) / 2f) * Apart, 0, 0));
        Object.Replay();
    }
}
