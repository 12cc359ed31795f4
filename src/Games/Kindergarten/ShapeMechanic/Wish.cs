using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order for a child who can't read: the shape, and a block for each part that it takes.</summary>
public sealed class Wish : Behaviour
{
    public const int ShapeSize = 170;

    private const int Apart = 46;

    public Sprite shape;

    /// <summary>Over the shape, its parts. Only the hexagon of four has them: nobody finds that one without.</summary>
    public Patchwork seams;
    public SceneObject[] parts = [];

    public void Show(ShipOrder order)
    {
        var tint = ShipArt.TintOf(order.Shape);
        shape.Picture = order.Shape.Tile(ShapeSize, tint);
        var hasSeams = order is { Shape: FlatShape.Hexagon, Pieces.Count: 4 };
        (shape.Object.Active, seams.Object.Active) = (!hasSeams, hasSeams);
        if (hasSeams)
            seams.Lay(order.Solution, [.. order.Pieces.Select(_ => tint)]);
        foreach (var (i, part) in parts.Index())
            (part.Active, part.LocalPosition) = (i < order.Pieces.Count, new((i - (order.Pieces.Count - 1) / 2f) * Apart, 0, 0));
        Object.Replay();
    }
}
