using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The lift between the robot's jetty and the three floors.</summary>
public sealed class P7_MovingPlatform : Behaviour
{
    public Vector3 startingPoint;

    /// <summary>Where it stops and how long the way there takes, in the order of <see cref="Relation"/>.</summary>
    public (Vector3 Point, float Seconds)[] stops = [];

    public void MoveToStartingPoint() => Object.LocalPosition = startingPoint;

    public IEnumerator<Wait> Carry(SceneObject rider, Relation floor)
    {
        var (ground, stop) = (rider.Parent, stops[(int)floor]);
        rider.SetParent(Object, Keep.World);
        yield return Object.MoveTo(stop.Point, stop.Seconds, Ease.Out);
        rider.SetParent(ground, Keep.World);
    }
}
