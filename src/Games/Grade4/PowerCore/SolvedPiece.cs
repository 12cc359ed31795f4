using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>A piece on the panel that follows a mistake, and how many of it make the power.</summary>
public sealed class SolvedPiece : Behaviour
{
    public Widget card;
    public Label face, count;
    public SceneObject tick;

    public void Show(Fraction piece, int taken)
    {
        const float unused = 0.45f;
        face.ShowSum(piece);
        count.Text = $"{taken}";
        tick.Active = taken > 0;
        card.Alpha = taken > 0 ? 1 : unused;
    }
}
