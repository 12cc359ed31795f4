using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The oldest build: the captain comes to his desk for each question, and a monster waits where the ship goes astray.</summary>
public sealed class P37_GameManager_216 : RateGame
{
    private const float CaptainAway = 620;

    private float captainY;

    public P37_GameManager_216() => (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (2, 0, 1, 0.2f);

    /// <summary>The first record only tells the level.</summary>
    protected override int FirstRecord => 1;

    protected override int ChoiceLevel => CurrentLevel;

    protected override float ShortAlert => 0.3f;

    protected override bool TimeBonusRuns => currentGameStatus == GameStatus.GAME_STARTED;

    protected override ResponseQuestion_P216 TutorialQuestion => new RateQuestion("2 km/fuel", "20 km", ShipResource.Fuel, 10).ToRecord();

    /// <summary>Sets everything back to how it was when the question came. The time runs on.</summary>
    public void OnClickResetButton() => Lock(BringIn(Question));

    protected override object Record(GameResult result, string difficulty) => RecordInNumbers(result, difficulty);

    protected override void OnStart() => captainY = window.captain.Object.Y;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P216 question)
    {
        const float fading = 0.3f;
        SetUp(question);
        Place(captainY - CaptainAway, 0);
        StartRoutine(StartScalingQuestionIconAnimation());
        StartRoutine(cover.Open(fading));
        yield return fading;
        StartRoutine(RunCaptainIn());
    }

    protected override IEnumerator<Wait> RunArrival(bool isRight)
    {
        const float seen = 1;
        if (isRight)
            window.ReachHome();
        else
            window.MeetMonster();
        yield return seen;
        window.SlowDown();
        if (!isRight)
            yield return Wait.For(RunTellingAmount());
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P216 question, bool isRight)
    {
        const float closing = 0.3f;
        if (!IsTutorial)
            StartRoutine(cover.Close(closing));
        yield break;
    }

    private IEnumerator<Wait> RunCaptainIn()
    {
        const float rising = 0.5f, settling = 0.2f, tooFar = 15;
        yield return Place(captainY + tooFar, rising);
        yield return Place(captainY, settling);
    }

    private Tween Place(float y, float seconds) => window.captain.Object.MoveTo(window.captain.Object.X, y, seconds);
}
