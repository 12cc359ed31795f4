using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Small calculations for code that moves things frame by frame.</summary>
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

    /// <summary>A place on a smooth curve through the points: 0 is the first, 1 the last, and each leg takes an equal share.</summary>
    public static Vector3 OnPath(IReadOnlyList<Vector3> points, float t)
    {
        if (points.Count < 2)
            return points.Count == 0 ? Vector3.Zero : points[0];
        var along = Math.Clamp(t, 0, 1) * (points.Count - 1);
        var leg = Math.Min((int)along, points.Count - 2);
        var (from, to, u) = (points[leg], points[leg + 1], along - leg);
        // Each point is passed in the direction from its one neighbour to the other; at the ends the curve runs straight on.
        var leaving = leg > 0 ? (to - points[leg - 1]) / 2 : to - from;
        var arriving = leg + 2 < points.Count ? (points[leg + 2] - from) / 2 : to - from;
        return Vector3.Lerp(from, to, u * u * (3 - 2 * u)) + (leaving * (1 - u) - arriving * u) * u * (1 - u);
    }

    /// <summary>Where a way points, in degrees from the right and anticlockwise, as objects are turned.</summary>
    public static float AngleOf(Vector2 way) => MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);

    /// <summary>Between two angles in degrees, the short way round.</summary>
    public static float LerpAngle(float from, float to, float t) => from + DeltaAngle(from, to) * Math.Clamp(t, 0, 1);

    /// <summary>From one angle to another the short way, −180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var way = (to - from) % 360;
        return way > 180 ? way - 360 : way < -180 ? way + 360 : way;
    }
}
