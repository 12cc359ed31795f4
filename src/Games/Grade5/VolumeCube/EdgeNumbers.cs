using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>
/// Writes how long the edges of a box are. However the box is turned, each number stands upright beside an edge of its outline, so
/// none ever covers the cubes. Of the six edges there, every second one has a number, so none comes near another.
/// </summary>
public sealed class EdgeNumbers : Behaviour
{
    /// <summary>So far a side must have turned to the viewer, or away, before the numbers change over: the sine of the angle.</summary>
    private const float Reluctance = 0.05f;

    /// <summary>Of the way to its place that a number goes in a second, roughly.</summary>
    private const float Haste = 9;

    /// <summary>Between the cubes and a number's plate.</summary>
    private const float Apart = 14;

    private static readonly Vector3[] Axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    public CubePile pile;

    /// <summary>Width, height and length.</summary>
    public Label[] numbers = [];

    public SceneObject[] plates = [];

    public Vector2 plateSize;

    /// <summary>For each axis, which of the two faces that it meets is seen: 1 or -1.</summary>
    private readonly int[] seen = [1, 1, 1];
    private int[] extents = [1, 1, 1];

    /// <param name="box">Null for a solid without edges of its own.</param>
    public void Show(CubeSolid? box)
    {
        Object.Active = box is not null;
        if (box is null)
            return;
        extents = [box.Width, box.Height, box.Length];
        foreach (var (i, number) in numbers.Index())
            number.Text = $"{extents[i]}";
        Place(1);
    }

    protected override void Update() => Place(Math.Min(1, Haste * GameClock.FrameTime));

    private void Place(float share)
    {
        var turned = Array.ConvertAll(Axes, axis => Vector3.Transform(axis, pile.pivot.WorldTurn));
        foreach (var (i, axis) in turned.Index())
            if (Math.Abs(axis.Z) > Reluctance)
                seen[i] = Math.Sign(axis.Z);
        for (var i = 0; i < plates.Length; i++)
        {
            // An edge of the outline lies between a face that is seen and one that isn't.
            var middle = ToFace((i + 1) % 3) - ToFace((i + 2) % 3);
            var outwards = Outwards(new(turned[i].X, turned[i].Y), middle);
            var plate = Vector2.Dot(Vector2.Abs(outwards), plateSize / 2);
            plates[i].LocalPosition = Vector3.Lerp(plates[i].LocalPosition, new(middle + outwards * (plate + Apart), 0), share);
        }

        Vector2 ToFace(int axis) => new Vector2(turned[axis].X, turned[axis].Y) * (seen[axis] * extents[axis] * pile.Unit / 2);
    }

    /// <summary>Square to the edge. One that is seen from its end is only a point.</summary>
    private static Vector2 Outwards(Vector2 edge, Vector2 middle)
    {
        const float point = 0.1f;
        if (edge.Length() < point)
            return Vector2.Normalize(middle);
        var across = Vector2.Normalize(new(-edge.Y, edge.X));
        return Vector2.Dot(across, middle) < 0 ? -across : across;
    }
}
