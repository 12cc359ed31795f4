using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A cell, worth ten or one. It swims to its place, a tap takes it away, and ten-cells of the two tubes break each other.</summary>
public sealed class Collide : Behaviour, IPressed, IContacted
{
    /// <summary>The tags of the ten-cells of tube 1 and of tube 2.</summary>
    public const string One = "One", Two = "Two";

    /// <summary>How fast it swims: each second the way that is left shrinks by e to this power.</summary>
    private const float Pace = 7;

    public BreakingTensManager manager;
    public CellGroup group;

    /// <summary>Where it appears: between the two, at this height.</summary>
    public int x1, x2, y;

    /// <summary>The cells that it goes after, in place of keeping to its own.</summary>
    [NotCopied] public CellGroup? prey;

    private bool OneTag => Object.Tag == One;

    public void PutBack()
    {
        Object.Hide();
        (Object.LocalPosition, prey) = (new(GameRandom.Range(x1, x2), y, 0), null);
    }

    public void SwimTo(Vector2 place) =>
        Object.LocalPosition = Vector3.Lerp(new(place, 0), Object.LocalPosition, MathF.Exp(-Pace * GameClock.FrameTime));

    public void OnPress(bool isPressed)
    {
        if (!isPressed)
            manager.Remove(group, this);
    }

    // Both cells hear of a contact. One that has just broken another breaks no second.
    public void OnContactBegin(Collider own, Collider other)
    {
        if (!OneTag || other.Object.Tag != Two || !Object.Active || !other.Object.Active)
            return;
        Object.Hide();
        other.Object.Hide();
        manager.OnCellsBroken(Object.Position);
    }
}
