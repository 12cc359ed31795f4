using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order for a child who can't read: the shape, and a block for each part that it takes.</summary>
public sealed class Wish : Behaviour
{
    public const int ShapeSize = 170;

    private const int Apart = 46;

    public Sprite shape;
    public SceneObject[] parts = [];

    public void Show(ShipOrder order)
    {
        shape.Picture = order.Shape.Tile(ShapeSize, ShipArt.TintOf(order.Shape));
        foreach (var (i, part) in parts.Index())
            (part.Active, part.LocalPosition) = (i < order.Pieces.Count, new((i - (order.Pieces.Count - 1) / 2f) * Apart, 0, 0));
        Object.Replay();
    }
}
