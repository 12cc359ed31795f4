using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>Where a figure stands, and how large.</summary>
public readonly record struct Spot(float X, float Y, float Scale)
{
    public void Place(SceneObject thing) => (thing.LocalPosition, thing.LocalScale) = (new(X, Y, 0), new(Scale));
}
