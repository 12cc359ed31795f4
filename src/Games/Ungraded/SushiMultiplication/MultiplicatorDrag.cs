using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>A roll loses a little rice while it is carried.</summary>
public sealed class MultiplicatorDrag : Behaviour
{
    public SnapPiece piece;
    public SceneObject RiceDropParticle;

    protected override void Update() => RiceDropParticle.Active = piece.IsCarried;
}
