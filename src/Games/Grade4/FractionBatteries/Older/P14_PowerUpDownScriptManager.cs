using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>The first-generation build.</summary>
public sealed class P14_PowerUpDownScriptManager : HookGame
{
    public P14_PowerUpDownScriptManager() => (retryStays, feedbackTime, timeBeforeScore, timeAfterScore) = (3, 2, 1, 0);

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>From the first question on, that of the tutorial included, and through all that is shown.</summary>
    protected override bool TimeBonusRuns => TimesAsked > 0 && currentGameStatus is GameStatus.TUTORIAL or GameStatus.GAME_STARTED;

    protected override BatteryRecord TutorialQuestion => new()
    {
        op = "+", number1 = "2/3", number1_multiplier = 2, number2 = "", number3 = "3/4", number3_multiplier = 3, answer = "1/12",
    };

    protected override IEnumerator<Wait> BringIn(BatteryRecord question)
    {
        SetUpQuestion(question);
        ResetStage();
        StartQuestionInAnimation();
        yield return Sliding;
    }

    protected override IEnumerator<Wait> ShowOutcome(BatteryRecord question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        signals.Turn();
        Light(isRight);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? ShowStepFeedback(isRight) : base.ShowFeedback(isRight);

    /// <summary>The bar is marked meanwhile.</summary>
    protected override IEnumerator<Wait> TakeOut(BatteryRecord question, bool isRight)
    {
        if (!IsTutorial)
            StartRoutine(StartQuestionOutAnimation());
        yield break;
    }

    protected override object Record(GameResult result, string difficulty) => RecordWithMultipliers(result, difficulty);
}
