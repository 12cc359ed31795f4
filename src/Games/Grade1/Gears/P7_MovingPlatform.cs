using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The lift between the robot's jetty and the three floors.</summary>
public sealed class P7_MovingPlatform : Behaviour
{
    public Vector3 startingPoint;

    /// <summary>The legs of the way to each floor, in the order of <see cref="Relation"/>.</summary>
    public (Vector3 Point, float Seconds)[][] routes = [];

    public void MoveToStartingPoint() => Object.LocalPosition = startingPoint;

    public IEnumerator<Wait> Carry(SceneObject rider, Relation floor)
    {
        var ground = rider.Parent;
        rider.SetParent(Object, Keep.World);
        foreach (var (point, seconds) in routes[(int)floor])
            yield return Object.MoveTo(point, seconds, Ease.Out);
        rider.SetParent(ground, Keep.World);
    }
}
