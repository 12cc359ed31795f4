using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>A part on the belt. It waits unseen, and then rides towards the child, a little faster all the time.</summary>
public sealed class ObjectPart_RivudadiFactory : Behaviour
{
    /// <summary>Speeds are given in units per frame, for a game that runs at this many frames a second.</summary>
    public const float FramesPerSecond = 60;

    public int partID = -1;
    public float delayBeforeMoving, moveSpeed = 10, moveSpeedIncrementRate = 0.1f, despawnAtPositionY = -1000, initialMoveSpeed;
    public Vector3 moveAwayFromThisPoint, spawnPoint;
    public Sprite sRend;

    public bool IsMissed => Object.Y < despawnAtPositionY;

    /// <summary>How far to the right it is when it passes this height.</summary>
    public float XAt(float y) => float.Lerp(
        moveAwayFromThisPoint.X, spawnPoint.X, (y - moveAwayFromThisPoint.Y) / (spawnPoint.Y - moveAwayFromThisPoint.Y));

    public void WaitAtSpawnPoint(float seconds) =>
        (Object.LocalPosition, delayBeforeMoving, moveSpeed, sRend.Alpha) = (spawnPoint, seconds, initialMoveSpeed, 0);

    public void Advance(float seconds)
    {
        if (delayBeforeMoving > 0)
        {
            delayBeforeMoving -= seconds;
            return;
        }
        sRend.Alpha = 1;
        Object.LocalPosition += Vector3.Normalize(Object.LocalPosition - moveAwayFromThisPoint) * moveSpeed * seconds * FramesPerSecond;
        moveSpeed += moveSpeedIncrementRate * seconds * moveSpeed / initialMoveSpeed;
    }
}
