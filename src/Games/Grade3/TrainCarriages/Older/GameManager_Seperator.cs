using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The oldest build: it records what would have been right, whatever the child did.</summary>
public sealed class GameManager_Seperator : OlderCarriageGame
{
    public GameManager_Seperator() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2, 2, 0, 0);

    protected override ResponseQuestion_P208 TutorialQuestion => new Sharing(4, 2).ToRecord();

    protected override string AnswerText => $"{Asked.Each}";

    /// <summary>From the first moment on, through the tutorial too.</summary>
    protected override bool TimeBonusRuns => !IsDeparting && currentGameStatus != GameStatus.GAME_ENDED;

    protected override bool ScorePulsesAlways => true;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        PlaySound(isRight ? "passengers-cheer" : "passengers-groan");
        return base.ShowFeedback(isRight);
    }
}
