using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyDrop;

// The agent's way down the rope.
public abstract partial class SpyDropGame
{
    public const string RopeSound = "0";
    private const float OutOfSight = 960, EntranceHeight = 500, ArrivalRate = 4, ClimbsFaster = 1.6f, SinkingTime = 0.3f;

    public SceneObject objectCharacter;

    /// <summary>The cases that the agent has come down, counted beside him: a child sees what her number means.</summary>
    public CountedCases ropeCount;

    public AudioClip? clipRopeLoop, clipRopeShake, clipKnockIntoObjective, clipObjectiveDrop, clipArrival, clipGrab;

    public Vector3 objectiveDropDirection = new(0.6f, -1, 0);
    public float objectiveDropEndAtPosition = -545, objectiveDropSpeed = 300, objectiveDropRotateRate = -240;
    public float objectCharacterMoveSpeed = 200, spriteObjectiveRisePeriod = 0.6f, spriteObjectiveRiseSpeed = 100;

    private Vector3 objectCharacterInitialPos;

    /// <summary>These routines run beside the round's steps. They must be stopped, or they would run on into the next question.</summary>
    private Routine? agentMoves, objectiveFalls;

    /// <summary>How far above the end of the rope's reach the agent stops, in heights of the objective.</summary>
    protected virtual float Clearance => 0.2f;

    private float AgentY
    {
        get => objectCharacter.Y;
        set => objectCharacter.Y = value;
    }

    private void SetUpCast()
    {
        TurnGuards(inwards: false);
        AlertGuards(false);
        ropeCount.Count = 0;
        Act("Hang");
        PlaySound(clipArrival);
        objectCharacter.LocalPosition = objectCharacterInitialPos + new Vector3(0, EntranceHeight, 0);
        agentMoves = StartRoutine(RunArrival());
    }

    private void EndShow()
    {
        agentMoves?.Stop();
        objectiveFalls?.Stop();
        StopRope();
        spriteScreenFlash.Object.Hide();
    }

    private IEnumerator<Wait> RunArrival()
    {
        while (AgentY - objectCharacterInitialPos.Y > 0.1f)
        {
            yield return Wait.Frame;
            AgentY = float.Lerp(AgentY, objectCharacterInitialPos.Y, ArrivalRate * GameClock.FrameTime);
        }
    }

    private IEnumerator<Wait> RunDescent()
    {
        agentMoves?.Stop();
        objectCharacter.LocalPosition = objectCharacterInitialPos;
        Act("Drop");
        GetSoundManager()?.PlaySoundEffectInLoop(RopeSound, clipRopeLoop, 1);
        var target = Math.Max(Line.RopeEndY(Length) + Clearance * spriteObjective.Height, Line.ObjectiveY - 0.5f * spriteObjective.Height);
        yield return Wait.For(RunMovingAgent(target, objectCharacterMoveSpeed));
        switch (SpyDropRules.Drop(Asked, Length))
        {
            case DropResult.TooShort:
                yield return Wait.For(RunDangling());
                break;
            case DropResult.TooLong:
                Act("Bump");
                objectiveFalls = StartRoutine(DropObjective());
                yield return Wait.For(RunMovingAgent(AgentY - objectCharacterMoveSpeed * SinkingTime, objectCharacterMoveSpeed));
                StopRope();
                break;
        }
        yield return 0.2f;
    }

    private IEnumerator<Wait> RunDangling()
    {
        StopRope();
        Act("Dangle");
        yield return 0.5f;
        PlaySound(clipRopeShake);
        for (var i = 0; i < 8; i++)
        {
            objectCharacter.X = i % 2 == 0 ? 10 : 0;
            yield return 0.06f;
        }
    }

    private IEnumerator<Wait> DropObjective()
    {
        PlaySound(clipKnockIntoObjective);
        spriteObjectiveBeam.Faded(0);
        var objective = spriteObjective.Object;
        while (objective.Y > objectiveDropEndAtPosition)
        {
            yield return Wait.Frame;
            objective.LocalPosition += Vector3.Normalize(objectiveDropDirection) * objectiveDropSpeed * GameClock.FrameTime;
            objective.Angle += objectiveDropRotateRate * GameClock.FrameTime;
        }
        PlaySound(clipObjectiveDrop);
    }

    private IEnumerator<Wait> RunGrabbing()
    {
        if (build == GameBuild.First)
            StopRope();
        Act("Grab");
        PlaySound(clipGrab);
        for (var time = 0f; time < spriteObjectiveRisePeriod; time += GameClock.FrameTime)
        {
            yield return Wait.Frame;
            spriteObjective.Object.LocalPosition += new Vector3(0, spriteObjectiveRiseSpeed * GameClock.FrameTime, 0);
        }
        spriteObjective.Object.Hide();
        spriteObjectiveBeam.Faded(0);
        agentMoves = StartRoutine(MoveCharacterBackUpwards());
    }

    private IEnumerator<Wait> MoveCharacterBackUpwards()
    {
        Act("Climb");
        yield return Wait.For(RunMovingAgent(OutOfSight, objectCharacterMoveSpeed * ClimbsFaster));
        StopRope();
    }

    private IEnumerator<Wait> RunMovingAgent(float y, float speed)
    {
        while (AgentY != y)
        {
            yield return Wait.Frame;
            AgentY = Kit.MoveTowards(AgentY, y, speed * GameClock.FrameTime);
            var casesDown = (int)MathF.Round((objectCharacterInitialPos.Y - AgentY) / Line.CaseLength);
            ropeCount.Count = Math.Clamp(casesDown, ropeCount.Count, Length);
        }
    }

    private void Act(string state) => objectCharacter.Get<Animator>().Play(state);

    private void StopRope() => GetSoundManager()?.StopSoundEffectInLoop(RopeSound);
}
