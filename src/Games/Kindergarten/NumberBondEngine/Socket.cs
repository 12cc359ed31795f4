using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>One of the engine's two slots.</summary>
public sealed class Socket : Behaviour
{
    private static readonly Color Greyed = 0xAFAFAF;

    public Slot slot;
    public Sprite holder;
    public NumberFace cell;
    public SceneObject unknown, padlock, ring, sparks;

    public void Show(Bond bond)
    {
        cell.Show(bond[slot]);
        unknown.Active = bond[slot] == Bond.Empty;
        padlock.Active = bond.Locked == slot;
        holder.Color = padlock.Active ? Greyed : Color.White;
    }

    /// <summary>A cell has just gone in.</summary>
    public void Spark()
    {
        cell.Object.Pop(1.25f);
        sparks.Replay();
    }
}
