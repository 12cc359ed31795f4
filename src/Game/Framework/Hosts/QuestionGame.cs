using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// A game that asks one question after the other, in normal and in adaptive mode. It carries everything that such games
/// do alike: reading the questions, handing them to the adaptive engine, the tutorial question, feedback, the panel with
/// the right answer, record, progress, and the way on. A game overrides the steps:
/// <see cref="BringIn"/> shows a question, <see cref="Judge"/> tells whether it was answered rightly,
/// <see cref="ShowOutcome"/> plays what follows from the answer.
/// </summary>
/// <typeparam name="TRecord">The question as the service sends it.</typeparam>
public abstract class QuestionGame<TRecord> : GameManager_Tolvik where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    /// <summary>Seconds that a feedback card is given in normal mode.</summary>
    public float feedbackTime = 1.8f;

    [NotCopied] public JsonResponse<ResponseData<TRecord>>? questionData;
    [NotCopied] public List<TRecord> dummyQuestionList = [];

    /// <summary>True while an answer may be given: from the end of <see cref="BringIn"/> to the submit.</summary>
    protected bool IsOpen { get; private set; }

    protected static bool IsAdaptive => GameSetting.IsAdaptiveLearningMode;

    protected bool IsTutorial => currentGameStatus == GameStatus.TUTORIAL;

    /// <summary>1 to 5: the adaptive engine's level, else the one that the service chose.</summary>
    protected int CurrentLevel => IsAdaptive
        ? AdaptiveLearningManager.Instance!.currentDifficultyLevel
        : int.TryParse(playerCurrentDifficulty, CultureInfo.InvariantCulture, out var level) ? Math.Clamp(level, 1, 5) : 1;

    // The steps that a game fills in.

    /// <summary>Sets up the question and plays its entrance. When the steps end, it can be answered.</summary>
    protected abstract IEnumerator<Wait> BringIn(TRecord question);

    protected abstract bool Judge(TRecord question);

    /// <summary>The child's answer in the game's notation, as the record keeps it.</summary>
    protected abstract string AnswerText { get; }

    /// <summary>What the answer leads to on the stage, before the feedback.</summary>
    protected virtual IEnumerator<Wait> ShowOutcome(TRecord question, bool isRight)
    {
        yield break;
    }

    /// <summary>Writes the right answer on the panel.</summary>
    protected virtual void FillPanel(CorrectAnswerDisplay panel, TRecord question) => panel.corrAnsUi_qLabel().Text = question.answer ?? "";

    /// <summary>Clears the stage after the feedback, before the next question.</summary>
    protected virtual IEnumerator<Wait> TakeOut(TRecord question, bool isRight)
    {
        yield break;
    }

    /// <summary>The one question of the tutorial.</summary>
    protected abstract TRecord TutorialQuestion { get; }

    // What all of them do alike.

    protected override void OnStart()
    {
        SingletonForScene<VoiceOverAssetBundleManager>.Instance?.Initialize();
        GetSoundManager()?.PlayBackgroundMusic(backgroundMusicClip);
    }

    protected override void SetUpGame()
    {
        if (!IsAdaptive)
            return;
        AdaptiveLearningManager.Instance!.onQuestionInitialized = InitializeQuestion;
        AdaptiveLearningManager.Instance!.onQuestionReplayed = InitializeQuestion;
    }

    protected override void DeserializeObjectFromJson(string jsonString)
    {
        questionData = GameJson.Read<JsonResponse<ResponseData<TRecord>>>(jsonString);
        if (!IsAdaptive || questionData?.data is not { } data)
            return;
        var engine = AdaptiveLearningManager.Instance!;
        // The set-up comes first: the map draws the first question of the starting level.
        if (engine.isOnline)
            engine.SetUpForOnline(this, data, totalGameTime);
        engine.SetTotalQuestionsForDifficulties((data.all_questions ?? []).ToDictionary(
            group => int.Parse(group.difficulty!, CultureInfo.InvariantCulture), group => group.questions?.Count ?? 0));
    }

    protected override ResponseData? GetQuestionResponseData() => questionData?.data;

    protected override void OnJsonDataDeserialized() { }

    protected override void OnGameStarted() => InitializeQuestion();

    protected override void OnGameEnded() { }

    protected override void ProceedToGameTutorial() => InitializeQuestion();

    protected override void ProceedToPlayingGame() => StartGame();

    protected override void RunNextQuestionAnimation() => InitializeQuestion();

    protected override void InitializeQuestion() => StartRoutine(RunAsking());

    protected override void OnAnswerSubmitted() => IsOpen = false;

    protected override void RunSubmittingAnswer() => StartRoutine(RunAnswer());

    protected override void RunSubmittingAnswerForTutorial() => StartRoutine(RunAnswer());

    protected override void GenerateDummyQuestions()
    {
        var maker = QuestionBank.Plain(planetID, 1, 1);
        dummyQuestionList = [.. (maker ?? []).Select(node => GameJson.Read<TRecord>(node!.ToJsonString())!)];
    }

    /// <summary>For the submit control: takes the answer once, and only while one is asked for.</summary>
    public void TrySubmit()
    {
        if (IsOpen)
            SubmitAnswer();
    }

    protected TRecord GetCurrentQuestion()
    {
        if (IsTutorial)
            return TutorialQuestion;
        if (useDummyData)
            return dummyQuestionList[currentQuestionIndex];
        if (!IsAdaptive)
            return questionData!.data!.questions![currentQuestionIndex];
        var engine = AdaptiveLearningManager.Instance!;
        return GetQuestions(engine.currentDifficultyLevel.ToString(CultureInfo.InvariantCulture))![engine.GetCurrentQuestionIndex()];
    }

    protected List<TRecord>? GetQuestions(string difficulty) =>
        questionData?.data?.all_questions?.Find(group => group.difficulty == difficulty)?.questions;

    private IEnumerator<Wait> RunAsking()
    {
        yield return Wait.For(BringIn(GetCurrentQuestion()));
        IsOpen = true;
        if (IsAdaptive)
            AdaptiveLearningManager.Instance!.OnQuestionReadyToBeAnswered();
    }

    private IEnumerator<Wait> RunAnswer()
    {
        var question = GetCurrentQuestion();
        var isRight = Judge(question);
        GameLog.Debug($"Player answer: {AnswerText}, right: {isRight}");
        yield return Wait.For(ShowOutcome(question, isRight));
        GetSoundManager()?.PlaySoundEffect(isRight ? winningSoundClip : losingSoundClip);
        if (isRight && !IsTutorial)
            IncreaseUserCorrectCount();
        if (isRight)
            ShowCorrect();
        else
            ShowWrong();
        if (IsAdaptive)
            yield return Wait.While(() => AdaptiveLearningManager.Instance!.feedbackController is { isPlayingAnimation: true });
        else
            yield return feedbackTime;
        if (!isRight && panelAnswerDisplay.Exists())
            yield return Wait.For(RunRightAnswer(panelAnswerDisplay, question));
        yield return Wait.For(TakeOut(question, isRight));
        if (IsTutorial)
        {
            // Right ends the tutorial, wrong asks the same once more: nobody gets stuck in it.
            if (isRight)
                StartGame();
            else
                ProceedToGameTutorial();
            yield break;
        }
        AddUserAnswerIntoList(new() { question_id = question.id, answer = AnswerText, correct = isRight ? "1" : "0" });
        UpdateCurrentQuestionInProgressBar(isRight, question.id ?? "", AnswerText);
        if (IsAdaptive)
            yield break;
        yield return Wait.For(UpdateUserScore());
        yield return 0.4f;
        if (isRight || gameTypeID != GameSetting.GameTypeID.ACCURACY)
            NextQuestion();
        else
        {
            ResetUserCorrectCount();
            EndGame();
        }
    }

    private IEnumerator<Wait> RunRightAnswer(CorrectAnswerDisplay panel, TRecord question)
    {
        FillPanel(panel, question);
        yield return Wait.For(panel.PlayCorrectPanelIn());
        if (tapToContinueCorrectAnswer is { } tap)
        {
            tap.Show();
            yield return Wait.Until(() => !tap.Active);
        }
        yield return Wait.For(panel.PlayCorrectPanelOut());
    }
}
