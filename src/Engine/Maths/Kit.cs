using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Steps that movements written out frame by frame are made of.</summary>
public static class Kit
{
    public static float Lerp(float from, float to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    /// <summary>Towards the target by at most so much; never past it.</summary>
    public static float MoveTowards(float value, float target, float most) =>
        MathF.Abs(target - value) <= most ? target : value + MathF.Sign(target - value) * most;

    public static Vector3 MoveTowards(Vector3 value, Vector3 target, float most)
    {
        var way = target - value;
        var length = way.Length();
        return length <= most || length == 0 ? target : value + way / length * most;
    }

    /// <summary>Between two angles in degrees, the short way round.</summary>
    public static float LerpAngle(float from, float to, float t) => from + DeltaAngle(from, to) * Math.Clamp(t, 0, 1);

    /// <summary>From one angle to another the short way, −180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var way = (to - from) % 360;
        return way > 180 ? way - 360 : way < -180 ? way + 360 : way;
    }
}
