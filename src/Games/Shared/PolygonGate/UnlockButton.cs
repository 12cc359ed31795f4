using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The console's arm waits at the edge and presses along with the child.</summary>
public sealed class UnlockButton : Behaviour
{
    public SceneObject hand;

    private float rest;

    public void PressButton()
    {
        const int reach = 210;
        const float there = 0.15f, back = 0.4f;
        hand.MoveTo(rest - reach, hand.Y, there);
        After(there, () => hand.MoveTo(rest, hand.Y, back));
    }

    protected override void OnCreated() => rest = hand.X;
}
