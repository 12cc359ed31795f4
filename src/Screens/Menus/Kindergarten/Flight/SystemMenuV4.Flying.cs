using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// How the ship flies. All places are counted in the navigation group, which moves the other way, so that the ship stays in sight.
public sealed partial class SystemMenuV4
{
    public enum CameraFollow { None, PlayerShip, SelectedPlanet }

    /// <summary>On its own course a ship comes to rest this near to a planet's middle.</summary>
    private const float ArrivesAt = 285;

    public float speedThrustAcceleration = 1800, speedThrustMaximum = 900;
    public float objectGroupNavigationPosLerpRate = 4, shipRotationLerpRate = 8;

    /// <summary>Half of the width and of the height in which a ship may fly.</summary>
    public Vector2 shipBoundaryBox = new(3000, 3500);
    public float shipBoundaryPushbackForce = 2, shipBoundaryPushbackDuration = 1;

    public SceneObject objectGroupNavigation;

    /// <summary>The nearer a layer, the larger its share of the movement.</summary>
    public SceneObject[] objectBackgroundParallax = [];
    public float[] floatBackgroundParallaxPositionMultiplier = [0.08f];

    public SceneObject objectPlayerShip, objectPlayerShipHighlight;
    public ParticleSystem particleShipThrusters;
    public AudioSource audioSourceThrusters;

    /// <summary>The glowing edges of space.</summary>
    public AlphaTween[] shipBoundaryPushbackParticle = [];
    public ImpactWave shipBoundaryPushbackImpactWave;

    [NotCopied] public CameraFollow mCameraFollow;
    [NotCopied] public bool allowPlayerControl, shipMove, tappedShip;
    [NotCopied] public float speedThrustCurrent;

    /// <summary>The planet that was pressed. The ship flies there by itself until the child steers again.</summary>
    [NotCopied] private SystemMenuV4_PlanetInfo? course;

    private Vector3 Facing => Vector3.TransformNormal(Vector3.UnitY, Matrix4x4.CreateRotationZ(float.DegreesToRadians(objectPlayerShip.Angle)));

    /// <summary>Called when the sky is pressed: the ship flies towards the finger, after a push from the edge as soon as that is over.</summary>
    public void EnableShipThruster()
    {
        if (CheckIfWindowIsOpen())
            return;
        (shipMove, course) = (true, null);
        HearFirstTouch();
    }

    public void DisableShipThruster() => shipMove = false;

    private void Fly(float step)
    {
        if (enteringPlanet)
            objectPlayerShip.Angle = Kit.LerpAngle(objectPlayerShip.Angle, 0, 2 * step);
        else
        {
            FindPlanet();
            Thrust(step);
        }
        Follow(step);
        PointAtPlanet();
        ShowOnMaps();
    }

    private void Thrust(float step)
    {
        var isFree = allowPlayerControl && !CheckIfWindowIsOpen();
        if (isFree && (shipMove || course is not null) && Steer(step))
        {
            speedThrustCurrent = Math.Min(speedThrustMaximum, speedThrustCurrent + speedThrustAcceleration * step);
            Burn(true);
        }
        else
        {
            speedThrustCurrent = Math.Max(0, speedThrustCurrent - speedThrustAcceleration * step);
            Burn(false);
        }
        objectPlayerShip.LocalPosition += Facing * (speedThrustCurrent * step);
        var place = objectPlayerShip.LocalPosition;
        if (allowPlayerControl && (MathF.Abs(place.X) > shipBoundaryBox.X || MathF.Abs(place.Y) > shipBoundaryBox.Y))
            StartRoutine(RunPushback());
    }

    /// <summary>Towards the finger, or towards the planet that was pressed. Returns whether to speed up.</summary>
    private bool Steer(float step)
    {
        if (course is null)
        {
            // A thumb that only rests on the sky doesn't steer.
            if (!Pointer.Held())
                return false;
            TurnTowards(Pointer.Position, step);
            return true;
        }
        var way = course.Object.LocalPosition - objectPlayerShip.LocalPosition;
        var (left, distanceToStop) = (way.Length() - ArrivesAt, speedThrustCurrent * speedThrustCurrent / (2 * speedThrustAcceleration));
        if (left <= distanceToStop)
        {
            if (speedThrustCurrent < speedThrustAcceleration * step)
                course = null;
            return false;
        }
        TurnTowards(new(way.X, way.Y), step);
        // First the turn, then the flight: else it would circle the planet.
        return Vector3.Dot(Facing, way) > way.Length() * 0.8f;
    }

    private void TurnTowards(Vector2 way, float step)
    {
        if (way != Vector2.Zero)
            objectPlayerShip.Angle = Kit.LerpAngle(objectPlayerShip.Angle, Kit.AngleOf(way) - 90, step * shipRotationLerpRate);
    }

    private void Burn(bool isBurning)
    {
        if (particleShipThrusters.IsPlaying != isBurning)
        {
            if (isBurning)
                particleShipThrusters.Play();
            else
                particleShipThrusters.Stop();
        }
        if (audioSourceThrusters.IsPlaying == isBurning)
            return;
        if (isBurning)
            audioSourceThrusters.Play();
        else
            audioSourceThrusters.Stop();
    }

    private void Follow(float step)
    {
        var group = objectGroupNavigation;
        Vector3? target = mCameraFollow switch
        {
            CameraFollow.SelectedPlanet when planetCurrentSelected is { } planet => planet.Object.LocalPosition + planetSelectedViewOffset,
            CameraFollow.PlayerShip => objectPlayerShip.LocalPosition,
            _ => null,
        };
        if (target is { } place)
            group.LocalPosition = Kit.Lerp(group.LocalPosition, -place with { Z = -group.LocalPosition.Z }, step * objectGroupNavigationPosLerpRate);
        for (var i = 0; i < Math.Min(objectBackgroundParallax.Length, floatBackgroundParallaxPositionMultiplier.Length); i++)
            objectBackgroundParallax[i].LocalPosition = group.LocalPosition * floatBackgroundParallaxPositionMultiplier[i];
    }

    /// <summary>The edge of space glows and throws the ship back, turned round.</summary>
    private IEnumerator<Wait> RunPushback()
    {
        Track("HitFlightBoundary");
        (speedThrustCurrent, allowPlayerControl, course) = (0, false, null);
        var facing = Facing;
        shipBoundaryPushbackImpactWave.setImpactPos(0.5f + facing.X * 0.2f, 0.5f + facing.Y * 0.2f);
        PlaySound(clipBoundaryPushback);
        foreach (var edge in shipBoundaryPushbackParticle)
            edge.Restart();
        yield return Wait.Frame;
        var back = objectPlayerShip.Angle + 180;
        for (var force = 1f; force > 0; force -= GameClock.FrameTime / shipBoundaryPushbackDuration)
        {
            objectPlayerShip.LocalPosition += Facing * (speedThrustMaximum * GameClock.FrameTime * force * shipBoundaryPushbackForce);
            objectPlayerShip.Angle = Kit.LerpAngle(objectPlayerShip.Angle, back, GameClock.FrameTime * shipRotationLerpRate * 2);
            yield return Wait.Frame;
        }
        var (place, box) = (objectPlayerShip.LocalPosition, shipBoundaryBox - new Vector2(10));
        objectPlayerShip.LocalPosition = new(Math.Clamp(place.X, -box.X, box.X), Math.Clamp(place.Y, -box.Y, box.Y), place.Z);
        allowPlayerControl = true;
    }
}
