using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>
/// The older adaptive build. It brings its questions along, moves between the levels by itself, and ends on a result of its
/// own that is neither sent nor saved.
/// </summary>
public sealed class GameManager_P10_AdaptiveLearning : GameManager_AdaptiveLearning, IAsks
{
    private const float FeedbackTime = 1.5f, TimeAfterRight = 0.5f, TimeAfterLostLife = 0.1f, TimeBeforeResult = 0.6f;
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
    public TutorialSteps tutorialSteps;

    /// <summary>How to play, and then the hints at the ones, the tens and the hundreds.</summary>
    public GameHintAnimation[] hints = [];

    private readonly int[] questionNumbers = [-1, -1, -1, -1, -1];
    private readonly List<CoursePoint> resultProgressList = [];
    private JsonResponse<ResponseData<Level>>? questionData;
    private float questionStartedTime;

    public bool IsOpen { get; private set; }

    public bool IsTutorial => currentGameStatus == GameStatus.TUTORIAL;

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

    public void ClickToSubmit()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        SubmitAnswer();
    }

    protected override void OnAwake()
    {
        if (sampleJsonData.Length == 0)
            sampleJsonData = PackedQuestions.Adaptive(planetID)[0].Replace("\"all_questions\"", "\"questions\"");
    }

    protected override void DeserializeObjectFromJson(string jsonString) =>
        questionData = GameJson.Read<JsonResponse<ResponseData<Level>>>(jsonString);

    protected override ResponseData? GetQuestionResponseData() => questionData?.data;

    protected override void OnStart()
    {
        GetSoundManager()?.PlayBackgroundMusic(backgroundMusicClip);
        Standing = AdaptiveStanding.Start(stars: 0, Formula);
        StartRoutine(RunOpeningAnimation());
    }

    protected override void SetUpGame() => bench.ResetAll();

    protected override void OnGameStarted() => InitializeQuestion();

    protected override void ProceedToGameTutorial()
    {
        InitializeQuestion();
        tutorialSteps.GoToNextTutorialStep();
    }

    protected override void ProceedToPlayingGame() => StartGame();

    protected override void InitializeQuestion()
    {
        bench.SetUp(IsTutorial || useDummyData ? CellOrder.Tutorial : CellOrder.Read(NextOfLevel()));
        (IsOpen, questionStartedTime) = (true, GameClock.Time);
    }

    protected override void RunNextQuestionAnimation()
    {
        Standing = Standing.NextQuestion(Formula);
        OfferHint(0);
        InitializeQuestion();
    }

    protected override void RunSubmittingAnswer() => StartRoutine(RunAnswer(GameClock.Time - questionStartedTime));

    protected override void RunSubmittingAnswerForTutorial() => StartRoutine(RunTutorialAnswer());

    protected override void OnJsonDataDeserialized() { }

    protected override void OnAnswerSubmitted() => bench.ShowOutcome();

    protected override void OnGameEnded() { }

    /// <summary>They are all the tutorial's question.</summary>
    protected override void GenerateDummyQuestions() { }

    private ResponseQuestion_P10_New NextOfLevel()
    {
        var questions = questionData!.data!.questions![Standing.Level - 1].questions;
        ref var number = ref questionNumbers[Standing.Level - 1];
        var step = isQuestionRandomized ? GameRandom.Range(1, questions.Count + (number < 0 ? 1 : 0)) : 1;
        number = (number + step) % questions.Count;
        return questions[number];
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

    private IEnumerator<Wait> RunFeedback(bool isRight, float delay = 0)
    {
        GetSoundManager()?.PlaySoundEffect(isRight ? winningSoundClip : losingSoundClip);
        yield return delay;
        ShowCard(isRight);
        yield return FeedbackTime;
    }

    private IEnumerator<Wait> RunTutorialAnswer()
    {
        var isRight = bench.IsRight;
        yield return Wait.For(RunFeedback(isRight, delay: isRight ? 1 : 0.5f));
        if (isRight)
        {
            tutorialSteps.OffAllInteractiveTutorialObjects();
            StartGame();
        }
        else
        {
            tutorialSteps.ShowRetryStep();
            RunNextQuestionAnimation();
        }
    }

    private IEnumerator<Wait> RunAnswer(float seconds)
    {
        var isRight = bench.IsRight;
        yield return Wait.For(RunFeedback(isRight));
        yield return Wait.For(isRight ? RunRight(seconds) : RunWrong(seconds));
    }

    private IEnumerator<Wait> RunRight(float seconds)
    {
        IncreaseUserCorrectCount();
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
        resultProgressList.Add(new(Standing.Progress, Standing.Level, seconds));
        if (step.Next == AdaptiveNext.Completed)
        {
            yield return TimeBeforeResult;
            ShowResult();
        }
        else
            GoOn(hasChangedLevel: step.FinishesLevel);
    }

    private IEnumerator<Wait> RunWrong(float seconds)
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
            yield return Wait.For(RunSecondTry(hintNumber));
            yield break;
        }
        if (step.FailsLevel)
        {
            display.ShowLevel(Standing.Level);
            resultProgressList.Add(new(Standing.Progress, Standing.Level, seconds));
        }
        GoOn(hasChangedLevel: step.FailsLevel);
    }

    private IEnumerator<Wait> RunSecondTry(int hintNumber)
    {
        if (isHintAnimationHidden)
            OfferHint(hintNumber);
        else
            yield return Wait.For(RunHint(hintNumber));
        display.Announce(GameSetting.GetLocalizedString("TRY AGAIN"), Tint.Pink);
        bench.Refill();
        yield return Wait.While(() => bench.IsBusy);
        IsOpen = true;
    }

    private void GoOn(bool hasChangedLevel)
    {
        if (!hasChangedLevel)
            display.Announce(GameSetting.GetLocalizedString("NEXT QUESTION"), Tint.Blue);
        RunNextQuestionAnimation();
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
