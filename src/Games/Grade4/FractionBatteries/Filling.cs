using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>Batteries that come in empty and then fill up to what is written on them.</summary>
static class Filling
{
    public const float Time = 0.5f;

    public static void Drain(this Battery battery) => battery.charge.Object.HeightTo(0, 0);

    public static void FillUp(this Battery battery) =>
        battery.charge.Object.HeightTo((int)(battery.cells.Height * Math.Min((float)battery.Fraction, 1)), Time, Ease.BounceIn);

    public static void Refill(this Battery battery)
    {
        battery.Drain();
        battery.FillUp();
    }
}
