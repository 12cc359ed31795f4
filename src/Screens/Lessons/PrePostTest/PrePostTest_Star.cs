using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>A star behind the test, which goes out and comes back every few seconds.</summary>
public sealed class PrePostTest_Star : Behaviour
{
    private const float Bright = 0.7f;

    private bool isShining = true, isShiningTimer = true;
    private float timerToFade, timerToShine, durationOfTAlpha;

    public void StartStarTAlpha()
    {
        isShiningTimer = false;
        Object.Alpha = isShining ? Bright : 0;
        Object.FadeTo(isShining ? 0 : Bright, durationOfTAlpha, Ease.BounceIn);
        isShining = !isShining;
        DrawTimers();
        After(durationOfTAlpha + 0.5f, () => isShiningTimer = true);
    }

    protected override void Start()
    {
        DrawTimers();
        Object.Alpha = Bright;
    }

    protected override void Update()
    {
        if (isShiningTimer && (isShining ? timerToFade -= GameClock.FrameTime : timerToShine -= GameClock.FrameTime) <= 0)
            StartStarTAlpha();
    }

    private void DrawTimers() =>
        (timerToFade, timerToShine, durationOfTAlpha) = (GameRandom.Range(3f, 8f), GameRandom.Range(3f, 8f), GameRandom.Range(0.5f, 3f));
}
