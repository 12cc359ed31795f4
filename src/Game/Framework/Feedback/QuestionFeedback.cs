using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>The animated answer of adaptive mode, drawn from the set of the child's level.</summary>
public sealed class QuestionFeedback : Behaviour
{
    private const string APPEAR_STATE_NAME = "Appear", LeaveState = "Leave";
    private const int MostDraws = 10;

    public SceneObject blockerObject;
    public Animator[] correctFeedbacksOfDifficultyOne = [], correctFeedbacksOfDifficultyTwo = [], correctFeedbacksOfDifficultyThree = [],
        correctFeedbacksOfDifficultyFour = [], correctFeedbacksOfDifficultyFive = [], wrongFeedbacks = [];
    public AudioSource[] feedbackAudioSources = [];

    [NotCopied] public bool isPlayingAnimation;

    private int lastFeedbackIndex = -1;
    private float leavesAt;

    /// <summary>Praise or a caption is being said.</summary>
    public bool IsSpeaking => Array.Exists(feedbackAudioSources, static source => source.IsSounding);

    protected override void OnCreated()
    {
        foreach (var source in feedbackAudioSources)
            source.AsEffect();
    }

    protected override void Start()
    {
        InterfaceCamera.BringForward(Object, -5);
        blockerObject.Hide();
    }

    public bool GetIsPlayingAnimation() => isPlayingAnimation;

    public void ShowCorrectFeedbackOfDifficultyOne() => PlayFeedbackAnimation(correctFeedbacksOfDifficultyOne);

    public void ShowCorrectFeedbackOfDifficultyTwo() => PlayFeedbackAnimation(correctFeedbacksOfDifficultyTwo);

    public void ShowCorrectFeedbackOfDifficultyThree() => PlayFeedbackAnimation(correctFeedbacksOfDifficultyThree);

    public void ShowCorrectFeedbackOfDifficultyFour() => PlayFeedbackAnimation(correctFeedbacksOfDifficultyFour);

    public void ShowCorrectFeedbackOfDifficultyFive() => PlayFeedbackAnimation(correctFeedbacksOfDifficultyFive);

    public void ShowWrongFeedback() => PlayFeedbackAnimation(wrongFeedbacks);

    /// <summary>
    /// Seconds until the card has left, though play goes on already. Only the first call after a card gets them; the
    /// next gets 0.
    /// </summary>
    public float TakeRest()
    {
        var rest = Math.Max(0, leavesAt - GameClock.Time);
        leavesAt = 0;
        return rest;
    }

    /// <summary>Adds seconds to what <see cref="TakeRest"/> will tell. The card itself leaves at its time.</summary>
    public void Postpone(float seconds) => leavesAt = leavesAt > 0 ? leavesAt + seconds : 0;

    public void HideThisGameObject() => Object.Hide();

    public void PlayFeedbackAnimation(Animator[] animators)
    {
        if (animators.Length == 0)
            return;
        isPlayingAnimation = true;
        blockerObject.Show();
        var index = 0;
        for (var draw = 0; draw < MostDraws && animators.Length > 1; draw++)
        {
            index = GameRandom.Range(0, animators.Length);
            if (index != lastFeedbackIndex)
                break;
        }
        lastFeedbackIndex = index;
        animators[index].Object.Show();
        animators[index].Play(APPEAR_STATE_NAME);
        StartRoutine(RunHiding(animators[index]));
    }

    private IEnumerator<Wait> RunHiding(Animator animator)
    {
        yield return 0.1f;
        // Whoever waits goes on a frame later.
        leavesAt = GameClock.Time + GameClock.FrameSeconds + animator.Current.Length + animator[LeaveState].Length;
        yield return animator.Current.Length;
        blockerObject.Hide();
        isPlayingAnimation = false;
        // The game goes on meanwhile.
        yield return animator.Play(LeaveState);
        animator.Object.Hide();
    }
}
