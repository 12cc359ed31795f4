using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>A battery bears its fraction from the start, and its charge rises when it has arrived.</summary>
static class Charging
{
    public const float Time = 0.4f;

    public static void Empty(this Battery battery) => battery.charge.Object.HeightTo(0, 0);

    public static Tween FillUp(this Battery battery) =>
        battery.charge.Object.HeightTo((int)(battery.cells.Height * (float)battery.Fraction), Time, Ease.Out);
}
