using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>The rays behind what the orbs bring to life turn very slowly.</summary>
public sealed class P17_StarRotationScript : Behaviour
{
    /// <summary>Degrees in a second.</summary>
    public float Speed = 1;

    private float degrees;

    protected override void Update() => this.Turned(degrees += Speed * GameClock.FrameTime);
}
