/*
 * Plays one grade's lesson. The menu sets a static grade and topic, the set-up shows the lesson
 * panels, and the play button starts a routine that runs the clip. That routine counts clipTimer
 * up to the clip's length, while the buttons steer it through shared flags, the clip speed and the
 * game clock. After such a change KeepVoiceInStep puts the narration back at clipTimer. The end of
 * the clip brings back the controls or, for a lesson not yet marked as watched, opens the rating
 * questions. ShowMenu ends a lesson by stopping its routines and dropping its animator and sounds.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

/// <summary>The first lesson player. It times the lesson itself, and asks once for each grade how it was.</summary>
public sealed partial class AnimatedLessonManager : Behaviour
{
    public string menuSceneName = "";
    public SceneObject menuPanelsParent, animatedPanelsParent, confirmBackMenuPanel;
    public SceneObject ratingPanel, ratingYesButtonObject, ratingNoButtonObject, ratingBackVideoMenuButtonObject;
    public Label topicLabelClass;
    public AudioSource bgmAudioSource, sfxAudioSource;
    public bool isOnAudio;

    private Animator? currentAnimator;
    private AnimationClip? currentClip;
    private AudioSource? currentGradeAudioSource;
    private string currentStateName = "";
    /// <summary>
    /// clipTimer counts seconds of the clip, not of the viewer: at speed 2 it gains 2 for each
    /// second of game time.
    /// </summary>
    private float currentClipLength, clipTimer, animationClipSpeed = 1;
    /// <summary>
    /// A paused lesson keeps isPlaying true, because its routine is still there to be resumed.
    /// </summary>
    private bool isPlaying, isPausing = true, isFastForwarding;

    /// <summary>
    /// The bars' places as built are noted before ShowMenu moves the bars out; the other way round,
    /// the wrong places would be kept.
    /// </summary>
    protected override void Start()
    {
        (topInScreen, bottomInScreen) = (buttonTopPanel.LocalPosition, buttonBottomPanel.LocalPosition);
        ShowMenu();
    }

    public void OnClickPlayAnimationButton()
    {
        Track("ClickPlayAnimatedLesson");
        SetUpLessonAnimation();
    }

    public void OnClickPlayButton()
    {
        (GameClock.Scale, isPausing) = (1, false);
        // Starting or resuming turns the sound on, even if it was muted before.
        SetAudioOn(true);
        RunAtPlainSpeed();
        // While isPlaying is true the routine still exists, and the running clock is enough to
        // resume it. A second routine would add to the same clipTimer and end the lesson early.
        if (!isPlaying && currentAnimator is not null)
        {
            currentAnimator.Enabled = true;
            StartRoutine(PlayLessonClipCoroutine(currentAnimator));
        }
        // Has to follow StartRoutine: the voice stays silent unless the routine has already set
        // isPlaying and clipTimer.
        KeepVoiceInStep();
        ButtonChangesIsPausing();
        largePlayButton.Hide();
    }

    public void OnClickPauseButton()
    {
        GameLog.Debug("pausing");
        (GameClock.Scale, isPausing) = (0, true);
        isFastForwarding = fastForwardIconObject.Active = false;
        KeepVoiceInStep();
        ButtonChangesIsPausing();
        isButtonPanelsInScreen = false;
    }

    public void OnClickFastForward()
    {
        Track("Fast-Forward");
        // Changes the speed just as holding the "× 2" button does, then swaps the keys, so that
        // the play key now showing leads back to normal speed.
        OnPressingFastForward();
        fastForwardIconObject.Active = playButton.Active = fastForwardPressedStateButton.Active = true;
        pauseButton.Active = fastForwardNormalStateButton.Active = fastForwardButton.Active = false;
    }

    public void OnPressingFastForward()
    {
        (isFastForwarding, animationClipSpeed) = (true, 2);
        KeepBarsIn(currentClipLength);
        KeepVoiceInStep();
    }

    public void OnReleasingFastForward()
    {
        RunAtPlainSpeed();
        KeepVoiceInStep();
    }

    public void OnClickReplayButton()
    {
        Track("Replay");
        // The old routine must go before a new one starts, as both would advance clipTimer.
        StopAllRoutines();
        (GameClock.Scale, isPlaying, isPausing) = (1, false, false);
        RunAtPlainSpeed();
        if (currentAnimator is not null)
            StartRoutine(PlayLessonClipCoroutine(currentAnimator));
        KeepVoiceInStep();
        ButtonChangesIsPausing();
    }

    public void OnClickIsOnAudio()
    {
        SetAudioOn(!isOnAudio);
        KeepVoiceInStep();
    }

    public void OnClickRatingYesButton() => Rate("RateYes");

    public void OnClickRatingNoButton() => Rate("RateNo");

    public void OnClickBackVideoMenuButton()
    {
        OnClickPauseButton();
        confirmBackMenuPanel.Show();
        confirmBackMenuPanel.ScaleTo(1, 0.1f, Ease.Linear);
    }

    public void OnClickNoBackMenuButton() => confirmBackMenuPanel.ScaleTo(0, 0.1f, Ease.Linear);

    public void OnClickYesBackMenuButton() => ShowMenu();

    public void OnClickBackToSystemMenuButton()
    {
        // A paused lesson must not leave the clock standing.
        GameClock.Scale = 1;
        SceneLoader.Load(menuSceneName);
    }

    internal static void Track(string action) =>
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.ANIM_LESSON, action, DateTimeHelper.GetCurrentStandardDateTimeInString());

    /// <summary>
    /// Relies on currentGrade and currentTopicName, which the menu sets before it calls. Without a
    /// clip the menu stays up; a clip of length 0 would end the play loop before its first frame.
    /// </summary>
    private void SetUpLessonAnimation()
    {
        RetrieveIsWatch(currentGrade);
        SetAnimatedLessonDetail(currentGrade);
        topicLabelClass.ShowTerm(currentTopicName);
        if (currentClip is null || currentClipLength == 0)
        {
            GameLog.Debug("something wrong in set up");
            return;
        }
        GameLog.Debug(FormattableString.Invariant(
            $"set up lesson clip: {currentClip.Name}, clip length: {currentClipLength:0.00}, is watched: {isWatchedVideo}"));
        (animatedPanelsParent.Active, menuPanelsParent.Active) = (true, false);
        StartRoutine(InitializeObjects());
    }

    /// <summary>
    /// Takes a second, in two halves, before the bars come in. The clip itself waits for
    /// OnClickPlayButton.
    /// </summary>
    private IEnumerator<Wait> InitializeObjects()
    {
        // The film stands where its last showing ended, and a caption that was just shown would type by itself.
        currentAnimator?.Object.Find<Reel>()?.ShowAt(0);
        bgmAudioSource.Play();
        currentGradeAudioSource?.Stop();
        yield return 0.5f;
        OnOffButtons(true);
        screenTouchedWidget.Show();
        yield return 0.5f;
        InOutButtonPanels(true);
    }

    private IEnumerator<Wait> PlayLessonClipCoroutine(Animator animator)
    {
        (isPlaying, isFastForwarding, clipTimer, animator.Speed) = (true, false, 0, animationClipSpeed);
        animator.Play(currentStateName, 0);
        while (clipTimer < currentClipLength)
        {
            yield return Wait.Frame;
            // Read again on each frame, so a new speed takes effect in mid-clip. A 60-second clip
            // wound from start to end is over after 30 seconds.
            animator.Speed = animationClipSpeed;
            clipTimer += GameClock.FrameTime * (isFastForwarding ? animationClipSpeed : 1);
        }
        (isPlaying, isPausing, fastForwardIconObject.Active) = (false, true, false);
        yield return 0.1f;
        // A watched lesson goes straight back to its controls. Otherwise the questions open, and
        // an answer marks the grade as watched through Rate.
        if (isWatchedVideo)
        {
            ButtonChangesIsPausing();
            InOutButtonPanels(true);
            isButtonPanelsInScreen = false;
            yield break;
        }
        GameLog.Debug("first time video grade " + currentGrade);
        ratingPanel.Active = ratingYesButtonObject.Active = ratingNoButtonObject.Active = true;
        ratingBackVideoMenuButtonObject.Hide();
    }

    private void RunAtPlainSpeed()
    {
        isFastForwarding = fastForwardIconObject.Active = false;
        animationClipSpeed = 1;
        KeepBarsIn(BarSeconds);
    }

    private void SetAudioOn(bool isOn) => (isOnAudio, mutedSign.Active) = (isOn, !isOn);

    /// <summary>Sets the narration to the picture's place. It is heard only while the picture plays at its normal speed.</summary>
    private void KeepVoiceInStep()
    {
        if (currentGradeAudioSource is not { } voice)
            return;
        voice.Stop();
        // With the sound off the voice still runs along, muted.
        voice.Mute = isFastForwarding || !isOnAudio;
        if (!isPlaying || isPausing || isFastForwarding)
            return;
        voice.Play();
        // After 3 seconds of winding at speed 2, clipTimer is 6 seconds further on, and the voice
        // resumes there.
        voice.Time = clipTimer;
    }

    /// <summary>
    /// Either answer marks the grade as watched, then leaves by the same confirmation as the back
    /// key.
    /// </summary>
    private void Rate(string action)
    {
        Track(action);
        SetPlayerPrefIsWatch(currentGrade, 1);
        OnClickBackVideoMenuButton();
    }

    private void ShowMenu()
    {
        // Comes first, because a routine still running could bring the bars or the rating panel
        // back after they are hidden here.
        ResetAnimatedLesson();
        MoveBars(isIn: false, seconds: 0);
        OnOffButtons(false);
        menuPanelsParent.Show();
        screenTouchedWidget.Active = animatedPanelsParent.Active = ratingPanel.Active = false;
        confirmBackMenuPanel.ScaleTo(0, 0);
        confirmBackMenuPanel.Hide();
    }

    private void ResetAnimatedLesson()
    {
        // A lesson left from a pause has the scale at 0.
        GameClock.Scale = 1;
        StopAllRoutines();
        bgmAudioSource.Stop();
        isPlaying = isFastForwarding = fastForwardIconObject.Active = false;
        (isPausing, animationClipSpeed) = (true, 1);
        // Switched off here, while the reference is still held; the next step drops it.
        currentAnimator?.Enabled = false;
        (currentAnimator, bgmAudioSource.Clip, currentGradeAudioSource) = (null, null, null);
        foreach (var set in Sets)
            set.Panel.Hide();
        largePlayButton.Show();
    }
}
