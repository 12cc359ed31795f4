using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The oldest build, on a board of its own: the gear turns a pointer, and a hero walks to the chest that it shows.</summary>
public sealed class GameManagerP07 : GearsGame
{
    public const int numOfQuestions = 10;

    private const float DiamondDelay = 0.4f, ExplosionDelay = 0.8f, PraiseDelay = 0.2f;

    public GearWalk walk;

    public GameManagerP07()
    {
        totalQuestions = numOfQuestions;
        (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0, 0);
    }

    protected override bool ScorePulsesAlways => !IsTimeUp;

    protected override (float Scale, float Seconds) ScorePulse => (2, 0.5f);

    protected override bool TimeBonusRuns => timeBonus > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override IEnumerator<Wait> RunEntrance() => TimesAsked == 1
        ? walk.RunFirstQuestion(Comparison.Left.Text, Comparison.Right.Text)
        : walk.RunNextQuestion(Comparison.Left.Text, Comparison.Right.Text);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P7_New question, bool isRight)
    {
        var gear = rack.Chosen!;
        yield return Wait.For(walk.RunToChest(gear, IsTutorial ? null : currentQuestionIndex));
        walk.ShowFeeling(isRight);
        After(isRight ? DiamondDelay : ExplosionDelay, () => walk.OpenChest(gear.relation, isRight));
        yield return isRight ? 1 : 0.5f;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        if (isRight)
            After(PraiseDelay, ShowCorrect);
        else
            ShowWrong();
        yield return feedbackTime;
    }

    /// <summary>A time-out doesn't end a game of accuracy.</summary>
    protected override IEnumerator<Wait> GoOn(bool isRight) => base.GoOn(isRight || IsTimeUp);
}
