using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

// The two bars, which come at a touch, and the buttons that each mode shows on them.
public sealed partial class AnimatedLessonPlayer
{
    public SceneObject playButton, pauseButton, resetButton, disableMuteIcon;
    public SceneObject fastForwardPressButton, fastForwardReleaseButton, rewindPressButton, rewindReleaseButton;
    public Label videoTitleLabel;
    public PositionTween topBarTween, bottomBarTween;
    public Vector3 topBarStartPosition, bottomBarStartPosition;
    public float MAX_VIDEO_BAR_SHOW_DURATION;

    private bool isTouchOnScreen;
    private float videoBarDuration;
    private Routine? barRoutine;

    [Flags]
    private enum Buttons
    {
        Play = 1, Pause = 2, ForwardActive = 4, ForwardIdle = 8, RewindActive = 16, RewindIdle = 32,
        Playing = Pause | ForwardIdle | RewindIdle,
        Paused = Play | ForwardIdle | RewindIdle,
        Forwarding = Play | ForwardActive,
        Rewinding = Play | RewindActive,
        AtEnd = RewindIdle,
        AtStart = Play,
    }

    public void TouchOnScreen()
    {
        (isTouchOnScreen, videoBarDuration) = (true, MAX_VIDEO_BAR_SHOW_DURATION);
        OnTouchScreenCallback?.Invoke();
        barRoutine ??= StartRoutine(RunBars());
    }

    private IEnumerator<Wait> RunBars()
    {
        topBarTween.Forward();
        bottomBarTween.Forward();
        yield return Wait.Frame;
        SetBarAlpha(1);
        while (isTouchOnScreen)
        {
            videoBarDuration = Math.Max(0, videoBarDuration - GameClock.FrameTime);
            isTouchOnScreen = videoBarDuration > 0;
            yield return Wait.Frame;
        }
        barRoutine = null;
        topBarTween.Reverse();
        bottomBarTween.Reverse();
    }

    private void SetBarAlpha(float alpha) => topBarTween.Object.Alpha = bottomBarTween.Object.Alpha = alpha;

    private void Show(Buttons shown)
    {
        resetButton.Active = true;
        playButton.Active = shown.HasFlag(Buttons.Play);
        pauseButton.Active = shown.HasFlag(Buttons.Pause);
        fastForwardPressButton.Active = shown.HasFlag(Buttons.ForwardActive);
        fastForwardReleaseButton.Active = shown.HasFlag(Buttons.ForwardIdle);
        rewindPressButton.Active = shown.HasFlag(Buttons.RewindActive);
        rewindReleaseButton.Active = shown.HasFlag(Buttons.RewindIdle);
    }
}
