using Tolvik.Engine;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The adaptive build. While the child thinks, the thieves' buttons swell one after the other.</summary>
public sealed class P25_GameManager_302_AL : HideoutGame
{
    public float buttonTimer = 1;

    private float buttonCountdown;
    private bool isButtonTScaleCountdowning;

    protected override (float In, float Out) Running => (0.6f * Places.Count, 0.5f * Places.Count);

    protected override ResponseQuestion_P302? TutorialQuestion => null;

    protected override void BeginAiming() => (isButtonTScaleCountdowning, buttonCountdown) = (true, 1 + buttonTimer);

    protected override void OnAnswerSubmitted() => isButtonTScaleCountdowning = false;

    protected override void Update()
    {
        if (!IsOpen || !isButtonTScaleCountdowning || (buttonCountdown -= GameClock.FrameTime) > 0)
            return;
        isButtonTScaleCountdowning = false;
        StartRoutine(StartButtonBouncingAnimation(TimesAsked));
    }

    /// <summary>The buttons swell one after the other. Then the countdown begins anew, unless the next question has come.</summary>
    private IEnumerator<Wait> StartButtonBouncingAnimation(int question)
    {
        foreach (var button in ButtonsInPlay.ToArray())
        {
            button.PlayIconTScale();
            yield return 0.3f;
            button.PlayIconTScale();
            yield return 1;
        }
        yield return 0.5f;
        if (question == TimesAsked)
            (isButtonTScaleCountdowning, buttonCountdown) = (true, buttonTimer);
    }
}
