using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>Crawls along the line that was drawn. At the mean it stays, and is a bridge.</summary>
public sealed class Snake_VedodiVavUvovuzo : Behaviour
{
    public const string Idle = "Idle", Crawl = "Crawl", Happy = "Happy", Angry = "Angry";

    private const float StartX = -1060, EndX = 35, EndXFail = -560, Duration = 1.2f, FailedDuration = 0.6f;

    public Animator animator;

    public IEnumerator<Wait> RunMove(float y)
    {
        SetOff(y);
        yield return Object.MoveTo(EndX, y, Duration, Ease.Out);
        animator.Play(Idle);
    }

    /// <summary>Crawls out and back again: the mean isn't in this row.</summary>
    public IEnumerator<Wait> RunMoveFail(float y)
    {
        SetOff(y);
        yield return Object.MoveTo(EndXFail, y, FailedDuration, Ease.Out);
        yield return Object.MoveTo(StartX, y, FailedDuration, Ease.In);
        Object.Hide();
    }

    private void SetOff(float y)
    {
        Object.Show();
        Object.MoveTo(StartX, y, 0);
        Feel.Hear("snake-slither");
        animator.Play(Crawl);
    }
}
