using Tolvik.Engine;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>One customer: waits and looks about now and then, and is happy or sad with the answer.</summary>
public sealed class P62_CharacterScript_309 : Behaviour
{
    public const string Idle = "Idle", EyeMove = "CharIdleEyeMove_309", Happy = "CharHappyState_309", Sad = "CharSadState_309";

    /// <summary>Plays the states above.</summary>
    public Animator look;

    /// <summary>Seconds from one look about to the next.</summary>
    public float idleEyeElapsedTime;

    private float currentElapsedTime;
    private bool isIdle;

    public void SetIdleState(float seconds)
    {
        (idleEyeElapsedTime, isIdle) = (seconds, true);
        Object.Show();
        look.Play(Idle);
    }

    public void SetResultState(bool isCorrect)
    {
        isIdle = false;
        look.Play(isCorrect ? Happy : Sad, 0);
    }

    public void ResetAllState()
    {
        (isIdle, currentElapsedTime) = (false, idleEyeElapsedTime);
        Object.Hide();
    }

    protected override void Update()
    {
        if (!isIdle || (currentElapsedTime -= GameClock.FrameTime) > 0)
            return;
        currentElapsedTime = idleEyeElapsedTime;
        look.Play(EyeMove, 0);
    }
}
