using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Waits on screen for a tap or a key and then hides itself; whoever showed it waits for that.</summary>
public sealed class TapToContinue : Behaviour
{
    /// <summary>Hides the card that says right or wrong, since this takes its place.</summary>
    protected override void OnEnabled()
    {
        foreach (var word in Finder.All<VerdictCard>())
            word.Object.Hide();
    }

    protected override void Update()
    {
        // Its blocker hears the taps that are meant for it.
        if (Keys.AnyPressed && !Pointer.Pressed() && GameClock.Scale > 0)
            Object.Hide();
    }
}
