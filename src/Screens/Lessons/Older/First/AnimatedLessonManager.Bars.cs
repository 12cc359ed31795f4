/*
 * Slides the two button bars in and out and shows the buttons that suit the lesson's state. A
 * touch brings the bars in through MoveBars, which starts a countdown; Update runs it and sends
 * them out when it ends. OnOffButtons reads isPausing and isPlaying, so those have to be set
 * before it is called.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

// The two bars and their buttons.
public sealed partial class AnimatedLessonManager
{
    private const float BarSeconds = 2.5f;

    public SceneObject buttonTopPanel, buttonBottomPanel, screenTouchedWidget, mutedSign;
    public SceneObject playButton, pauseButton, replayButton, largePlayButton, fastForwardIconObject;
    public SceneObject fastForwardButton, fastForwardNormalStateButton, fastForwardPressedStateButton;
    public Vector3 topOutOfScreen = new(0, 1300, 0), bottomOutOfScreen = new(0, -1300, 0);

    private Vector3 topInScreen, bottomInScreen;
    private bool isButtonPanelsInScreen;
    private float buttonPanelsInScreenTimer;

    public void OnClickScreenTouchedWidget() => InOutButtonPanels(true);

    protected override void Update()
    {
        // The time runs down only while the bars are in, as && skips the subtraction otherwise.
        if (isButtonPanelsInScreen && (buttonPanelsInScreenTimer -= GameClock.FrameTime) <= 0)
            InOutButtonPanels(false);
    }

    private void InOutButtonPanels(bool in_isIn) => MoveBars(in_isIn, 0.3f);

    private void MoveBars(bool isIn, float seconds)
    {
        buttonTopPanel.MoveTo(isIn ? topInScreen : topOutOfScreen, seconds, Ease.InOut);
        buttonBottomPanel.MoveTo(isIn ? bottomInScreen : bottomOutOfScreen, seconds, Ease.InOut);
        (isButtonPanelsInScreen, buttonPanelsInScreenTimer) = (isIn, BarSeconds);
    }

    /// <summary>
    /// Moves nothing: it only restarts the countdown, with the caller's seconds in place of
    /// BarSeconds.
    /// </summary>
    private void KeepBarsIn(float seconds) => (isButtonPanelsInScreen, buttonPanelsInScreenTimer) = (true, seconds);

    private void OnOffButtons(bool in_isOn)
    {
        playButton.Active = in_isOn && isPausing;
        pauseButton.Active = fastForwardButton.Active = fastForwardNormalStateButton.Active = in_isOn && !isPausing;
        // Each call puts fast-forward back to its normal look.
        fastForwardPressedStateButton.Hide();
        replayButton.Active = in_isOn && isPlaying;
    }

    private void ButtonChangesIsPausing() => OnOffButtons(true);
}
