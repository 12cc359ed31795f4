using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Waits on screen for a tap or a key and then hides itself; whoever showed it waits for that.</summary>
public sealed class TapToContinue : Behaviour
{
    protected override void Update()
    {
        if (Keys.AnyPressed)
            Object.Hide();
    }
}
