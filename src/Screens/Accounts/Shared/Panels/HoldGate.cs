using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A bar that fills while a button is held, and runs back when it is let go too soon.</summary>
public abstract class HoldGate : Behaviour
{
    private const float HoldSeconds = 3, DrainSeconds = 0.05f;

    private static readonly Vector3 Empty = new(0, 1, 1);

    /// <summary>Its end calls <see cref="ResetFillBar"/>.</summary>
    public ScaleTween fillBar;

    protected override void OnEnabled() => Rearm();

    public void HoldButtonChoice() => fillBar.Forward();

    public void ReleaseButtonChoice()
    {
        (fillBar.From, fillBar.To, fillBar.Duration) = (fillBar.Value, Empty, DrainSeconds);
        fillBar.Restart();
    }

    public void ResetFillBar()
    {
        var isFull = fillBar.Value.X >= 1;
        Rearm();
        if (isFull)
            OnPassed();
    }

    protected abstract void OnPassed();

    protected void Rearm()
    {
        (fillBar.From, fillBar.To, fillBar.Duration) = (Empty, Vector3.One, HoldSeconds);
        fillBar.Reset();
    }
}
