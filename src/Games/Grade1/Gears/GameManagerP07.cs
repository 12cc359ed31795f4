using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The oldest build, on a board of its own: the gear turns a pointer, and a hero walks to the chest that it shows.</summary>
public sealed class GameManagerP07 : GearsGame
{
    public const int numOfQuestions = 10;

    private const float DiamondDelay = 0.4f, ExplosionDelay = 0.8f;

    public GearWalk walk;

    public GameManagerP07()
    {
        totalQuestions = numOfQuestions;
        (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1.5f, 0, 0);
    }

    protected override bool ScorePulsesAlways => !IsTimeUp;

    protected override (float Scale, float Seconds) ScorePulse => (2, 0.5f);

    protected override bool TimeUpCanLose => false;

    protected override bool TimeBonusRuns => timeBonus > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override IEnumerator<Wait> RunEntrance() => TimesAsked == 1 ? animStart() : animNextQuestion();

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P7_New question, bool isRight)
    {
        var gear = rack.Chosen!;
        yield return Wait.For(walk.RunToChest(gear, IsTutorial ? null : currentQuestionIndex));
        walk.ShowFeeling(isRight);
        After(isRight ? DiamondDelay : ExplosionDelay, () => walk.OpenChest(gear.relation, isRight));
        yield return isRight ? 1 : 0.5f;
    }

    private IEnumerator<Wait> animStart()
    {
        walk.Clear();
        walk.SlideHingeIn();
        yield return 1;
        rack.missingGear.FadeTo(1, 1);
        yield return Wait.For(walk.RunArrival(1, Comparison.Left.Text, Comparison.Right.Text));
    }

    private IEnumerator<Wait> animNextQuestion()
    {
        var hasWalked = rack.Chosen is not null;
        rack.ReturnGears();
        if (hasWalked)
            yield return walk.WalkOut(0.5f) + 0.5f;
        walk.Clear();
        yield return 0.3f;
        walk.TurnBack();
        yield return Wait.For(walk.RunArrival(0.5f, Comparison.Left.Text, Comparison.Right.Text));
        walk.SlideHingeIn();
        yield return 0.5f;
        rack.missingGear.FadeTo(1, 0.5f);
    }
}
