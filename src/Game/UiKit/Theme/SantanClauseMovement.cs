/*
 * Flies Santa to and fro between two points outside the screen. SetSantanClauseOnOff resets
 * everything and, when switching on, draws a side and lets ResetNewDestination place him, the mark
 * and the pace. PhysicsUpdate then moves him towards the mark, and on arrival ResetRandomLeftRight
 * swaps the side and starts the next crossing. Setting isMoving directly works too, since the
 * physics step compares it with isAlreadyMoving.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Santa crosses the screen, turns round outside it and comes back at another height and pace.</summary>
public sealed class SantanClauseMovement : Behaviour
{
    public SceneObject santanClauseObject;

    /// <summary>The trail.</summary>
    public SceneObject shooterParticleObject;

    /// <summary>Marks where he flies.</summary>
    public SceneObject targetDestinationObject;

    /// <summary>World units in a physics step.</summary>
    public float minMovingSpeed, maxMovingSpeed;
    /// <summary>
    /// Local units of the mark's parent, whereas the speeds are in world units.
    /// </summary>
    public float minDestinationPosY, maxDestinationPosY;

    /// <summary>Set by the scene, it lets him fly.</summary>
    public bool isMoving;
    [NotCopied] public bool isReachDestination, isAlreadyMoving;
    [NotCopied] public Vector3 newDestinationVector;

    /// <summary>1 flies to the right, 0 to the left.</summary>
    [NotCopied] public int randomLeftRight;
    [NotCopied] public float movingSpeed;
    /// <summary>
    /// SetSantanClauseOnOff puts these back to -1300 and 1300 at each call.
    /// </summary>
    public float initialLeftPosX = -1300, initialRightPosX = 1300;

    protected override void OnCreated() => GameLog.Debug("santan script start");

    public void SetSantanClauseOnOff(bool in_isMoving)
    {
        GameLog.Debug(in_isMoving ? "activate santan clause" : "deactivate santan clause");
        (initialLeftPosX, initialRightPosX) = (-1300, 1300);
        santanClauseObject.LocalPosition = new(initialLeftPosX, 0, 0);
        santanClauseObject.Alpha = 0;
        shooterParticleObject.Hide();
        // Setting isAlreadyMoving along with isMoving keeps the next physics step from calling
        // this again. When switching on, isReachDestination is true only until ResetNewDestination
        // clears it below.
        isMoving = isAlreadyMoving = isReachDestination = in_isMoving;
        santanClauseObject.Active = in_isMoving;
        if (!in_isMoving)
            return;
        // The upper end is left out, so this gives 0 or 1.
        randomLeftRight = GameRandom.Range(0, 2);
        ResetNewDestination();
    }

    public void ResetNewDestination()
    {
        GameLog.Debug("reset new destination with randomLeftRight: " + randomLeftRight);
        var (from, to) = randomLeftRight == 1 ? (initialLeftPosX, initialRightPosX) : (initialRightPosX, initialLeftPosX);
        newDestinationVector = new(to, GameRandom.Range(minDestinationPosY, maxDestinationPosY), 0);
        targetDestinationObject.LocalPosition = newDestinationVector;
        // He keeps his height and drifts to the new one on the way. After a crossing, this start
        // is the place he has just reached, so he doesn't jump.
        santanClauseObject.LocalPosition = new(from, santanClauseObject.Y, 0);
        movingSpeed = GameRandom.Range(minMovingSpeed, maxMovingSpeed);
        SetSantanClauseRotation(randomLeftRight == 1 ? 0 : 180);
        santanClauseObject.Alpha = 1;
        shooterParticleObject.Show();
        isReachDestination = false;
    }

    public void ResetRandomLeftRight()
    {
        randomLeftRight = 1 - randomLeftRight;
        ResetNewDestination();
    }

    /// <summary>Which way he looks: 0 to the right, 180 to the left. The trail stays behind him.</summary>
    public void SetSantanClauseRotation(float in_lookAtAngle)
    {
        santanClauseObject.LocalAngles = new(0, in_lookAtAngle, 0);
        // A half turn about the upright axis reverses local x and z. At 180 the -70 therefore
        // still lies behind him, and 222 comes out at the same depth as -222 does at 0.
        shooterParticleObject.LocalPosition = new(-70, 0, in_lookAtAngle == 0 ? -222 : 222);
    }

    protected override void PhysicsUpdate()
    {
        if (isMoving != isAlreadyMoving)
            SetSantanClauseOnOff(isMoving);
        if (!isMoving || isReachDestination)
            return;
        var (here, target) = (santanClauseObject.Position, targetDestinationObject.Position);
        var way = target - here;
        // The last step lands on the target instead of passing it. It also covers a distance of
        // zero, which Normalize would turn into NaN.
        santanClauseObject.Position = way.Length() <= movingSpeed ? target : here + Vector3.Normalize(way) * movingSpeed;
        // Measured again after the move, so arrival counts in the same step.
        way = target - santanClauseObject.Position;
        if (MathF.Abs(way.X) > 0.1f || MathF.Abs(way.Y) > 0.1f)
            return;
        GameLog.Debug("reach destination");
        isReachDestination = true;
        ResetRandomLeftRight();
    }
}
