using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The livelier cell: it hops in, pulses when it is called to, sparkles as it pops and splits in slow motion.</summary>
public sealed class P10_CellController_Proto : P10_CellController_New
{
    private const float SettleTime = 0.5f, PulseTime = 0.5f, SlowTime = 3, Hop = 0.4f;

    public float popSlowMoFX = 0.75f;

    private float readyAt;

    protected override float SplitRadius => 100;

    /// <summary>Does nothing while the cell is new, held or still pulsing.</summary>
    public void PlayPulseAnimation()
    {
        if (GameClock.Time < readyAt || IsHeld)
            return;
        readyAt = GameClock.Time + PulseTime;
        figure.Pop(Feel.SlightlySwollen);
    }

    protected override void OnSpawned() => (readyAt, body.Velocity) = (GameClock.Time + SettleTime, new Vector2(0, Hop));

    protected override void OnPopped() => tank.Burst(tank.tapParticle, Object);

    protected override void OnSplitting() => tank.SlowDown(popSlowMoFX, SplitDelay + SlowTime);

    protected override void PlayCharging() => PlayChargingLoop(volume: 0.2f);
}
