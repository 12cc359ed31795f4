using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The plain build: 25 seconds, and cards that say nothing. A child who has seen enough may close the cards before the count does.</summary>
public sealed class GameManager_P284 : FortuneGame
{
    public const int FlipButtonY = -915, FlipButtonAwayY = -1200;

    private const float ButtonInTime = 0.4f, ButtonOutTime = 1, FadeTime = 1;

    public SceneObject flipbutton;

    public GameManager_P284() => (timeBeforeScore, timeAfterScore, totalGameTime) = (0, 0, 600);

    protected override float timelimit => 25;

    protected override string AnswerText => "";

    protected override bool ProgressComesFirst => !showHintButton || !Deal.IsSolved;

    protected override bool ScoreComesFirst => true;

    /// <summary>With hint buttons the fortune takes the place of the praise, for so many seconds. The bar is marked after it.</summary>
    private float FortuneTime => Deal.Level switch { 1 => 2, 2 => 1.55f, 3 => 1.7f, _ => 1.95f };

    protected override void OnDealt() => flipbutton.MoveTo(0, FlipButtonY, ButtonInTime, Ease.Out);

    protected override void OnClosed() => flipbutton.MoveTo(0, FlipButtonAwayY, ButtonOutTime);

    /// <summary>A lost deal is told first, over its open cards, and marked in the bar only as they fade.</summary>
    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P284 question, bool isRight)
    {
        if (!isRight)
            foreach (var card in OnTable)
                card.Open();
        return isRight || IsTutorial ? base.ShowOutcome(question, isRight) : base.ShowFeedback(isRight);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
            FadeCards(FadeTime);
        if (IsTutorial || isRight && !showHintButton)
        {
            yield return Wait.For(base.ShowFeedback(isRight));
            yield break;
        }
        if (isRight)
        {
            PlaySound(winningSoundClip);
            yield return FortuneTime;
            RecordAnswer();
            PlaySound(Aha);
        }
        hero.Answer(isRight);
        yield return EndingTime;
    }
}
