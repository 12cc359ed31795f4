using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>
/// Five places from fast backwards to fast forwards. It follows the finger and stays where it is let go.
/// </summary>
public sealed class DecimalFactor_Lever : HandControl
{
    /// <summary>Between two places.</summary>
    public const float Apart = 180;

    private const int Middle = 2;

    public SceneObject handle;

    [NotCopied] public Gear vehicleDir { get; private set; } = Gear.none;

    public enum Gear { back2 = 0, back1 = 25, none = 50, front1 = 75, front2 = 100 }

    public static float XOf(Gear gear) => ((int)gear / 25 - Middle) * Apart;

    /// <summary>Back to the middle, or the next vehicle would set off by itself.</summary>
    public void PutBack()
    {
        vehicleDir = Gear.none;
        handle.MoveTo(0, 0, 0);
    }

    protected override void OnGrab(Vector2 at) => ShiftTo(at);

    protected override void OnMove(Vector2 from, Vector2 to) => ShiftTo(to);

    private void ShiftTo(Vector2 place)
    {
        var gear = (Gear)(25 * Math.Clamp((int)MathF.Round(place.X / Apart) + Middle, 0, 2 * Middle));
        if (gear == vehicleDir)
            return;
        Play("lever");
        vehicleDir = gear;
        handle.GlideTo(new(XOf(gear), 0, 0));
        Changed.Call();
    }
}
