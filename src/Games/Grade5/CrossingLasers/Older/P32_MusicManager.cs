using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>Turns the star in the astronomer's globe.</summary>
public sealed class P32_MusicManager : Behaviour
{
    private const float DegreesPerStep = 0.3f;

    public SceneObject milkyStarObject;
    public bool isRotatingMilkyStar;

    protected override void PhysicsUpdate()
    {
        if (isRotatingMilkyStar)
            milkyStarObject.LocalAngles += new Vector3(0, DegreesPerStep, DegreesPerStep);
    }
}
