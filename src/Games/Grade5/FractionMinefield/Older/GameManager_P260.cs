using Tolvik.Engine;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>The plain build.</summary>
public sealed class GameManager_P260 : MinefieldGame
{
    private const float TransitionTime = 0.5f;

    /// <summary>Dust, in which the next field takes the place of the last.</summary>
    public ParticleSystem transition;

    public GameManager_P260() => (timeBeforeScore, timeAfterScore) = (0, TransitionTime);

    /// <summary>The score only counts up: nothing waits for it.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowCard(isRight);
        yield return 2.5f;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        transition.Object.Replay();
        yield return IsTutorial ? TransitionTime : 0;
    }
}
