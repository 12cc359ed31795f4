using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The plain build: the next question is set up 2.4 seconds after an answer.</summary>
public sealed class GameManager_CorrectCollector_New : CollectorGame
{
    public GameManager_CorrectCollector_New() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.5f);

    protected override bool ScorePulsesAlways => true;
}

/// <summary>The oldest build. Everything comes in at once, and its bonus runs from the scene's start except under a feedback card.</summary>
public sealed class GameManager_CorrectCollector1 : CollectorGame
{
    private const float OpeningTime = 0.5f, ClosingTime = 1;

    private bool isCardShown, isOpening;

    public GameManager_CorrectCollector1() => (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (2, 0, 0, 0);

    protected override bool ScorePulsesAlways => true;

    protected override string TimeUpAnswerText => "Wrong";

    protected override bool TimeBonusRuns => !isCardShown && currentGameStatus != GameStatus.GAME_ENDED;

    protected override bool TimerRuns => (IsOpen || isOpening) && !IsTutorial;

    protected override string TutorialClock => Records[0].question_type ?? CollectorRules.Analog;

    protected override void OnStart()
    {
        if (exhibit is SpecimenExhibit specimen)
            specimen.leavesWildly = true;
        if (exhibit is ClockExhibit clock)
            (clock.spinTime, clock.randomTimes) = (0.25f, 4);
    }

    protected override IEnumerator<Wait> Anim_Start()
    {
        StartRoutine(exhibit.RunIn());
        buttons.Slide(isIn: true);
        FadeStatement(1);
        isOpening = true;
        yield return OpeningTime;
        isOpening = false;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        isCardShown = true;
        yield return Wait.For(base.ShowFeedback(isRight));
        isCardShown = false;
    }

    protected override IEnumerator<Wait> RunExit(bool isRight)
    {
        StartRoutine(exhibit.RunOut(isRight));
        buttons.HideMarks();
        exhibit.PutToolAway();
        FadeStatement(0);
        yield return ClosingTime;
        buttons.Slide(isIn: false);
    }
}
