using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>
/// Writes how long the edges of a box are. However the box is turned, each number stands upright, beside the one of the four equal
/// edges that lies farthest out, so none ever covers the cubes.
/// </summary>
public sealed class EdgeNumbers : Behaviour
{
    /// <summary>Another edge must lie so much farther out before a number changes over to it.</summary>
    private const float Reluctance = 1.15f;

    /// <summary>Of the way to its place that a number goes in a second, roughly.</summary>
    private const float Haste = 9;

    /// <summary>Keeps a number's plate off the cubes.</summary>
    private const float Apart = 30;

    private static readonly Vector3[] Axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    public CubePile pile;

    /// <summary>Width, height and length.</summary>
    public Label[] numbers = [];

    public SceneObject[] plates = [];

    private readonly Vector2[] sides = [Vector2.One, Vector2.One, Vector2.One];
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
        for (var i = 0; i < plates.Length; i++)
        {
            var (one, other) = (HalfWay((i + 1) % 3), HalfWay((i + 2) % 3));
            foreach (var side in new Vector2[] { new(1, 1), new(1, -1), new(-1, 1), new(-1, -1) })
                if (At(side).Length() > At(sides[i]).Length() * Reluctance)
                    sides[i] = side;
            var place = At(sides[i]);
            place += Vector2.Normalize(place) * Apart;
            plates[i].LocalPosition = Vector3.Lerp(plates[i].LocalPosition, new(place, 0), share);

            Vector2 At(Vector2 side) => one * side.X + other * side.Y;
        }
    }

    /// <summary>From the middle to half a cube beyond the face that an axis meets, as it is seen.</summary>
    private Vector2 HalfWay(int axis)
    {
        var way = Vector3.Transform(Axes[axis], pile.pivot.WorldTurn) * (extents[axis] + 1) / 2 * pile.Unit;
        return new(way.X, way.Y);
    }
}
