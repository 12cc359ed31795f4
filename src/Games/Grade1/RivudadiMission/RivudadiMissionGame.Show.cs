using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RivudadiMission;

// The agent's way down the rope, and what the guards make of it.
public abstract partial class RivudadiMissionGame
{
    public const string RopeSound = "0";
    public const float MarkHeight = -396;
    private const float OutOfSight = 960;

    public SceneObject objectCharacter;
    public Sprite spriteScreenFlash;

    /// <summary>Left and right. Unmirrored, a guard looks to the left.</summary>
    public List<Sprite> objectGuard = [], objectGuardExclamationMark = [];
    public List<Animator> animatorGuard = [];

    /// <summary>Calm, and alerted.</summary>
    public List<Picture> objectGuardSprite = [];
    public AudioClip? clipRopeLoop, clipRopeShake, clipGuardLaugh, clipKnockIntoObjective, clipObjectiveDrop, clipArrival, clipGrab, clipGuardTurn, clipAlarm;

    public Vector3 objectiveDropDirection = new(0.6f, -1, 0);
    public float objectiveDropEndAtPosition = -545, objectiveDropSpeed = 300, objectiveDropRotateRate = -240;
    public float objectCharacterMoveSpeed = 200, spriteObjectiveRisePeriod = 0.6f, spriteObjectiveRiseSpeed = 100;
    public float objectGuardScale = 0.6f, objectGuardExclamationMarkRiseSpeed = 100, objectGuardExclamationMarkOpacityDecreaseRate = 0.8f;

    private Vector3 objectCharacterInitialPos;

    /// <summary>What moves beside the round's own steps. It would run on into the next question.</summary>
    private Routine? agentMoves, objectiveFalls;

    /// <summary>How far above the end of the rope's reach the agent stops, in heights of the objective.</summary>
    protected virtual float Clearance => 0.2f;

    private float AgentY => objectCharacter.LocalPosition.Y;

    /// <summary>The guards have seen the agent.</summary>
    protected virtual void OnAlerted() { }

    private void SetUpCast()
    {
        TurnGuards(inwards: false);
        AlertGuards(false);
        Act("Hang");
        PlaySound(clipArrival);
        objectCharacter.LocalPosition = objectCharacterInitialPos + new Vector3(0, 500, 0);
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
            objectCharacter.LocalPosition = Kit.Lerp(objectCharacter.LocalPosition, objectCharacterInitialPos, 4 * GameClock.FrameTime);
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
        switch (RivudadiMissionRules.Drop(Asked, Length))
        {
            case DropResult.TooShort:
                yield return Wait.For(RunDangling());
                break;
            case DropResult.TooLong:
                Act("Bump");
                objectiveFalls = StartRoutine(DropObjective());
                yield return Wait.For(RunMovingAgent(AgentY - objectCharacterMoveSpeed * 0.3f, objectCharacterMoveSpeed));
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
            objectCharacter.LocalPosition = objectCharacter.LocalPosition with { X = i % 2 == 0 ? 10 : 0 };
            yield return 0.06f;
        }
    }

    private IEnumerator<Wait> DropObjective()
    {
        PlaySound(clipKnockIntoObjective);
        spriteObjectiveBeam.Faded(0);
        var objective = spriteObjective.Object;
        while (objective.LocalPosition.Y > objectiveDropEndAtPosition)
        {
            yield return Wait.Frame;
            objective.LocalPosition += Vector3.Normalize(objectiveDropDirection) * objectiveDropSpeed * GameClock.FrameTime;
            objective.Angle += objectiveDropRotateRate * GameClock.FrameTime;
        }
        PlaySound(clipObjectiveDrop);
    }

    private IEnumerator<Wait> RunGrabbing()
    {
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
        yield return Wait.For(RunMovingAgent(OutOfSight, objectCharacterMoveSpeed * 1.6f));
        StopRope();
    }

    private IEnumerator<Wait> RunAlert()
    {
        yield return 0.4f;
        TurnGuards(inwards: true);
        PlaySound(clipGuardTurn);
        yield return 1;
        OnAlerted();
        Act("Caught");
        AlertGuards(true);
        spriteScreenFlash.Object.Show();
        spriteScreenFlash.Object.Get<AlphaTween>().Restart();
        PlaySound(clipGuardLaugh);
        PlaySound(clipAlarm);
        for (var time = 0f; time * objectGuardExclamationMarkOpacityDecreaseRate < 1; time += GameClock.FrameTime)
        {
            foreach (var mark in objectGuardExclamationMark)
                mark.At(mark.Object.LocalPosition.X, MarkHeight + objectGuardExclamationMarkRiseSpeed * time)
                    .Faded(1 - objectGuardExclamationMarkOpacityDecreaseRate * time).Object.Show();
            yield return Wait.Frame;
        }
        foreach (var mark in objectGuardExclamationMark)
            mark.Object.Hide();
    }

    private IEnumerator<Wait> RunMovingAgent(float y, float speed)
    {
        while (AgentY != y)
        {
            yield return Wait.Frame;
            objectCharacter.LocalPosition = objectCharacter.LocalPosition with { Y = Kit.MoveTowards(AgentY, y, speed * GameClock.FrameTime) };
        }
    }

    private void TurnGuards(bool inwards)
    {
        foreach (var (i, guard) in objectGuard.Index())
            guard.Object.LocalScale = new((i == 0) == inwards ? -1 : 1, 1, 1);
    }

    private void AlertGuards(bool alerted)
    {
        var picture = objectGuardSprite[alerted ? 1 : 0];
        foreach (var guard in objectGuard)
            (guard.Picture, guard.Width, guard.Height) = (picture, (int)MathF.Round(picture.Width * objectGuardScale), (int)MathF.Round(picture.Height * objectGuardScale));
        foreach (var animator in animatorGuard)
            animator.Set("alerted", alerted);
    }

    private void Act(string state) => objectCharacter.Get<Animator>().Play(state);

    private void StopRope() => GetSoundManager()?.StopSoundEffectInLoop(RopeSound);
}
