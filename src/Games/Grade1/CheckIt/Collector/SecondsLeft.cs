using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The number on the timer. In the last quarter it turns red with the dial, and trembles.</summary>
public sealed class SecondsLeft : Behaviour
{
    private const float Urgent = 0.25f, Tremble = 4, TremblesPerSecond = 8;

    public RadialCountdownTimer timer;
    public Label label;

    private int shown = -1;

    protected override void LateUpdate()
    {
        var seconds = (int)MathF.Round(Math.Max(0, timer.remainingTime));
        if (timer.isTimerSetUp && seconds != shown)
            label.Text = $"{shown = seconds}";
        var isUrgent = timer.IsRunning() && timer.remainingTime <= Urgent * timer.totalTime;
        label.Color = isUrgent ? Tint.Red.Lip : Tint.White.Ink;
        label.At(isUrgent ? Tremble * MathF.Sin(timer.remainingTime * TremblesPerSecond * MathF.Tau) : 0, label.Object.Y);
        if (isUrgent || !timer.IsRunning())
            timer.fillerSprite.Color = isUrgent ? Tint.Red.Lower : timer.fillerSpriteOriginalColor;
    }
}
