using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>One of the three batteries beside the machine.</summary>
public sealed class BatteryChoice : Behaviour
{
    public Battery battery;
    public SnapPiece piece;

    /// <summary>Beside the stage, until it slides in.</summary>
    public void Lay(Fraction fraction)
    {
        battery.Fraction = fraction;
        battery.Empty();
    }

    public void SlideTo(float x, float seconds) => Object.MoveTo(x, piece.Home.Y, seconds, Ease.Out);
}
