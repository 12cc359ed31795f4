using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Waits on screen for a tap or a key and then hides itself; whoever showed it waits for that.</summary>
public sealed class TapToContinue : Behaviour
{
    protected override void Update()
    {
        // Taps on a pause menu or a box above it are not meant for this.
        if (Keys.AnyPressed && GameClock.Scale > 0)
            Object.Hide();
    }
}
