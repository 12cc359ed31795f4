using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>
/// The older adaptive build. It brings its questions along, moves between the levels by itself, and ends on a result of its
/// own that is neither sent nor saved.
/// </summary>
public sealed class GameManager_P10_AdaptiveLearning : GameManager_AdaptiveLearning<GameManager_P10_AdaptiveLearning.Level>
{
    private const float TimeAfterRight = 0.5f, TimeAfterLostLife = 0.1f, TimeBeforeResult = 0.6f;
    private const float HintTime = 9, TimeAfterSkip = 0.4f, ShowingGainedLifeInterval = 1;

    public bool isQuestionRandomized, isUsingAdminPageSettings, isUsingFormulaSettingsJSON;

    /// <summary>The hint after a mistake waits behind the second hint button.</summary>
    public bool isHintAnimationHidden;

    /// <summary>Counted in half hearts, unless a formula is used.</summary>
    public int totalNumberOfLives = 3;

    public CellBench bench;
    public GoButton submitButton;
    public CourseDisplay display;
    public CourseResult result;

    /// <summary>How to play, and then the hints at the ones, the tens and the hundreds.</summary>
    public GameHintAnimation[] hints = [];

    private readonly int[] questionNumbers = [-1, -1, -1, -1, -1];
    private readonly List<CoursePoint> resultProgressList = [];
    private float questionStartedTime, answerSeconds;

    public GameManager_P10_AdaptiveLearning() => feedbackTime = 1.5f;

    [NotCopied] public AdaptiveStanding Standing { get; private set; }

    private bool CountsHalves => !isUsingAdminPageSettings && !isUsingFormulaSettingsJSON;

    private ResponseAdaptiveLearningFormulaSettings Formula => field ??=
        isUsingAdminPageSettings ? AdaptiveLearningAdminPage.SelectedFormula
        : isUsingFormulaSettingsJSON ? AdaptiveLearningAdminPage.LoadFormulaSettingsJSON(planetID).ForGames()
        : new()
        {
            starting_number_of_lives = totalNumberOfLives,
            maximum_number_of_lives = totalNumberOfLives,
            progress_increments = [2, 4, 6, 8, 10],
            numbers_to_upgrade = [3, 3, 3, 3, 3],
            numbers_to_downgrade = [2, 2, 2, 2, 2],
            upgrade_gained_lives = [0, 0, 0, 0, 0],
            same_question_chances = [2, 2, 2, 2, 2],
        };

    protected override string AnswerText => $"{bench.userPoints}";

    protected override void OnAwake()
    {
        if (sampleJsonData.Length == 0)
            sampleJsonData = PackedQuestions.Adaptive(planetID)[0].Replace("\"all_questions\"", "\"questions\"");
    }

    protected override void OnStart()
    {
        Standing = AdaptiveStanding.Start(stars: 0, Formula);
        StartRoutine(RunOpeningAnimation());
    }

    protected override void SetUpGame() => bench.ResetAll();

    /// <summary>A level without questions stands for the tutorial's question.</summary>
    protected override Level GetCurrentQuestion() => IsTutorial || useDummyData ? new() : Records[Standing.Level - 1];

    protected override IEnumerator<Wait> BringIn(Level level)
    {
        if (IsAskedAgain)
        {
            display.Announce(GameSetting.GetLocalizedString("TRY AGAIN"), Tint.Pink);
            bench.Refill();
            yield return Wait.While(() => bench.IsBusy);
            yield break;
        }
        Standing = Standing.NextQuestion(Formula);
        OfferHint(0);
        bench.SetUp(level.questions.Count == 0 ? CellOrder.Tutorial : CellOrder.Read(NextOf(level)));
        questionStartedTime = GameClock.Time;
    }

    protected override void OnAnswerSubmitted()
    {
        answerSeconds = GameClock.Time - questionStartedTime;
        bench.ShowOutcome();
    }

    protected override bool Judge(Level level) => bench.IsRight;

    protected override IEnumerator<Wait> GoOn(bool isRight) => isRight ? RunRight() : RunWrong();

    private ResponseQuestion_P10_New NextOf(Level level)
    {
        ref var number = ref questionNumbers[Standing.Level - 1];
        var step = isQuestionRandomized ? GameRandom.Range(1, level.questions.Count + (number < 0 ? 1 : 0)) : 1;
        number = (number + step) % level.questions.Count;
        return level.questions[number];
    }

    private IEnumerator<Wait> RunOpeningAnimation()
    {
        yield return Wait.For(display.RunComingIn(Standing.Lives, Formula.maximum_number_of_lives, CountsHalves));
        yield return Wait.For(RunHint(0));
        yield return Wait.Until(() => currentGameStatus >= GameStatus.READY);
        display.ShowLevel(1);
        StartGame();
    }

    /// <summary>Plays to its end, unless the child closes it.</summary>
    private IEnumerator<Wait> RunHint(int number)
    {
        var (hint, end) = (hints[number], GameClock.Time + HintTime);
        hint.OpenHint();
        yield return Wait.While(() => hint.IsShown && GameClock.Time < end);
        if (hint.IsShown)
            hint.CloseHint();
        else
            yield return TimeAfterSkip;
    }

    private void OfferHint(int number)
    {
        UiManager_Tolvik.Instance!.hintAnimation = hints[number];
        display.ShowHintButtonTwo(number > 0);
    }

    private IEnumerator<Wait> RunRight()
    {
        yield return TimeAfterRight;
        var step = Standing.AfterCorrect(Formula);
        Standing = step.To;
        StartRoutine(RunGainingLives(CountsHalves ? Standing.Lives % 2 : step.GainedLives));
        if (step.FinishesLevel)
        {
            display.levelUpgradeParticle.Replay();
            display.ShowLevel(Standing.Level);
        }
        display.ShowProgress(Standing.Progress);
        resultProgressList.Add(new(Standing.Progress, Standing.Level, answerSeconds));
        if (step.Next == AdaptiveNext.Completed)
        {
            yield return TimeBeforeResult;
            ShowResult();
        }
        else
            AskNext(hasChangedLevel: step.FinishesLevel);
    }

    private IEnumerator<Wait> RunWrong()
    {
        var hintNumber = bench.Order.HintNumber(bench.userPoints);
        bench.ResetAll();
        Standing = Standing.LoseLife();
        yield return Wait.For(display.MinusLife(Standing.Lives));
        yield return TimeAfterLostLife;
        if (Standing.Lives < 1)
        {
            ShowResult();
            yield break;
        }
        var step = Standing.AfterWrong(Formula);
        Standing = step.To;
        if (step.Next == AdaptiveNext.SameQuestion)
        {
            if (isHintAnimationHidden)
                OfferHint(hintNumber);
            else
                yield return Wait.For(RunHint(hintNumber));
            Ask(again: true);
            yield break;
        }
        if (step.FailsLevel)
        {
            display.ShowLevel(Standing.Level);
            resultProgressList.Add(new(Standing.Progress, Standing.Level, answerSeconds));
        }
        AskNext(hasChangedLevel: step.FailsLevel);
    }

    private void AskNext(bool hasChangedLevel)
    {
        if (!hasChangedLevel)
            display.Announce(GameSetting.GetLocalizedString("NEXT QUESTION"), Tint.Blue);
        InitializeQuestion();
    }

    private IEnumerator<Wait> RunGainingLives(int lifeAmount)
    {
        for (var i = 0; i < lifeAmount && Standing.Lives < Formula.maximum_number_of_lives; i++)
        {
            Standing = Standing.GainLife(Formula.maximum_number_of_lives);
            display.GainLife(Standing.Lives);
            yield return ShowingGainedLifeInterval;
        }
    }

    private void ShowResult() => result.Show(resultProgressList, Standing, GameClock.Time - gameStartedTime);

    /// <summary>The questions of one level. The five stand in the order of their levels.</summary>
    public sealed class Level : ResponseQuestion
    {
        public List<ResponseQuestion_P10_New> questions { get; set; } = [];
    }
}
