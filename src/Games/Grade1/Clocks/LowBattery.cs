using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>Lets the bar blink once less than a quarter of the time is left.</summary>
public sealed class LowBattery : Behaviour
{
    private const float Low = 0.25f, BlinksPerSecond = 1.5f;

    public RadialCountdownTimer timer;

    protected override void LateUpdate()
    {
        if (timer.isTimerSetUp && timer.remainingTime < Low * timer.totalTime)
            timer.fillerSprite.Alpha = 0.65f + 0.35f * MathF.Cos(GameClock.Time * BlinksPerSecond * MathF.Tau);
    }
}
