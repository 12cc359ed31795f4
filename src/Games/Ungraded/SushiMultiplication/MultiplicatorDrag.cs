using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>A sushi roll with a digit. It loses a little rice while it is carried.</summary>
public sealed class MultiplicatorDrag : Behaviour
{
    public SnapPiece piece;
    public SceneObject RiceDropParticle;

    protected override void Update() => RiceDropParticle.Active = piece.IsCarried;
}
