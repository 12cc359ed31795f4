using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A gear with a sign on it. It glows in the child's hand.</summary>
public sealed class SignGear : Behaviour
{
    private const float GlowSeconds = 0.25f;

    public Relation relation;
    public SnapPiece piece;

    /// <summary>The wheel turns behind the sign.</summary>
    public SceneObject wheel, glow;

    /// <summary>Strikes the sign out where it makes a false statement: "14 ≯ 18".</summary>
    public SceneObject slash;

    private bool glows;

    protected override void Update()
    {
        if (glows == piece.IsCarried)
            return;
        glows = piece.IsCarried;
        glow.FadeTo(glows ? 1 : 0, GlowSeconds);
    }
}
