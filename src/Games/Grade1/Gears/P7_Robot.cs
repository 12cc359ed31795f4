using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>A treasure hunter on one wheel. Its object stands on the ground below that wheel.</summary>
public sealed class P7_Robot : Behaviour
{
    public const string Rolling = "Default", Idle = "RobotCharacter Idle", Win = "RobotCharacter Win", Lose = "RobotCharacter Lose";
    public const string Tapped = "RobotCharacter Tapped";

    /// <summary>The jetty is nearer than the tower, so the robot is so much larger there.</summary>
    public const float NearScale = 1.34f;

    public Animator characterAnimation;

    /// <summary>Shown in turn, each for <see cref="rollDistance"/> units of the way.</summary>
    public SceneObject wheelOne, wheelTwo;
    public float rollDistance = 18;
    public Vector3 startingPoint, waitingPoint, boardingPoint;

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public Vector3[] chestPoints = [];

    [NotCopied] public bool isTappingEnabled;

    private Vector3 lastPosition;

    public void MoveToStartingPoint() => (Object.LocalPosition, Object.LocalScale) = (startingPoint, new(NearScale, NearScale, 1));

    public IEnumerator<Wait> RollTo(Vector3 point, float seconds)
    {
        characterAnimation.Play(Rolling);
        yield return Object.MoveTo(point, seconds, Ease.InOut);
    }

    public void PlayIdle() => characterAnimation.Play(Idle);

    public void Answer(bool isRight) => characterAnimation.Play(isRight ? Win : Lose);

    public void PlayTapped()
    {
        if (!isTappingEnabled)
            return;
        characterAnimation.Play(Tapped);
        Feel.Hear("robot");
    }

    protected override void Update()
    {
        if (Vector3.Distance(Object.LocalPosition, lastPosition) < rollDistance)
            return;
        (wheelOne.Active, wheelTwo.Active, lastPosition) = (wheelTwo.Active, wheelOne.Active, Object.LocalPosition);
    }
}
