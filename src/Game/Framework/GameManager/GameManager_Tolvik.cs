using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// The base of every game that gets its questions from the service. It carries a game from its questions to the result
/// page; a game supplies what is asked, shown and right through the hooks below.
/// <para>
/// It runs in two modes. In normal mode the base counts, scores and posts. In adaptive mode, when the scene holds an
/// <see cref="AdaptiveLearningManager"/>, that chooses the questions and does the rest.
/// </para>
/// </summary>
public abstract partial class GameManager_Tolvik : Behaviour
{
    public enum GameStatus { NONE, LOADING, READY, TUTORIAL, GAME_STARTED, GAME_PAUSED, GAME_ENDED }

    private const bool IS_FORCING_ONLINE_TO_PLAY_GAME = true, IS_FORCING_GETTING_QUESTION_ONLINE = true;
    private const float INTERNET_CHECKING_INTERVAL = 2;
    private const float OFFLINE_TOLERANCE_TIME = 3;
    private const float UsualSeconds = 180;

    /// <summary>The game's number, as text: it names the game to the service and in stored keys.</summary>
    public string planetID = "";

    /// <summary>Set by the scene.</summary>
    public GameBuild build = GameBuild.Plain;
    public GameSetting.GameTypeID gameTypeID;
    public string gameTitle = "The Game";
    public string[] rankNameArray = ["Beginner", "Rookie", "Captain", "Ranger", "Champion"];

    /// <summary>Seconds; what is left of them at the end is the time bonus. In a quiz that counts down from the usual time in every game.</summary>
    public float totalGameTime = UsualSeconds;
    public int totalQuestions = 5;

    /// <summary>Seconds between the end of a normal game and its result.</summary>
    public float timeBeforeResult = 0.3f;

    /// <summary>Percent of right answers that passes the game.</summary>
    public int passingAccuracy = 60;

    /// <summary>Shown by games after a wrong answer. It carries a <see cref="TapToContinue"/>, so the first tap or key hides it.</summary>
    public SceneObject? tapToContinueCorrectAnswer;

    /// <summary>Slides in after a wrong answer; a tap sends it away.</summary>
    public CorrectAnswerDisplay? panelAnswerDisplay;

    /// <summary>Where praise and comfort stand. A game that shows low on the stage why an answer is right lifts them above that.</summary>
    public float verdictY = VerdictCard.LowY;

    public AudioClip? backgroundMusicClip, winningSoundClip, losingSoundClip;
    public Picture? winningSprite, losingSprite;

    /// <summary>Plays the game's own built-in questions; nothing is asked of the service or sent to it.</summary>
    public bool useDummyData;

    /// <summary>Like <see cref="useDummyData"/>, but only in the development build.</summary>
    public bool useDummyQuestion;

    /// <summary>In the development build it takes the place of the level that the menu chose.</summary>
    public string overrideDifficulty = "";
    public bool useDefaultFeedbackImages;
    public bool isDebugMode;

    /// <summary>The game has the two hint buttons and opens play by itself.</summary>
    public bool showHintButton;

    [NotCopied] public SceneObject? loadingPanel, tutorialDialogBox;
    [NotCopied] public string? currentGetQuestionJsonString;
    [NotCopied] public string playerCurrentDifficulty = "1";
    [NotCopied] public List<JsonAnswer> userAnswerList = [];
    [NotCopied] public float currentGameTime;
    [NotCopied] public GameStatus currentGameStatus;
    [NotCopied] public float gameStartedTime;
    [NotCopied] public int currentQuestionIndex;
    [NotCopied] public int userCorrectCount;
    [NotCopied] public DebugController? gameDebugController;
    [NotCopied] public List<string>? questionIdList;
    [NotCopied] public bool hasGameStarted;
    [NotCopied] public bool panelGuiBackButtonScriptEnabled = true;

    /// <summary>Writes the task on its card again, where a solved sum took its place.</summary>
    internal Action? renewTask;

    private static bool IsNormal => GameSetting.IsNormalGameMode;

    private static bool IsQuiz => DataManager.selectedGameMode == DataManager.GameMode.QUIZ;

    private static AdaptiveLearningManager Adaptive => AdaptiveLearningManager.Instance!;

    private static UiManager_Tolvik? Ui => UiManager_Tolvik.Instance;

    /// <summary>An instruction or a hint lies over the game.</summary>
    protected static bool IsExplaining => IsNormal
        ? Ui is { } ui && (ui.GetIsPlayingInstructionAnimation() || ui.hintAnimation is { IsShown: true })
        : Adaptive.hintController is { isPlayingHintAnimation: true };

    /// <summary>An instruction, a hint or the panel with the right answer lies over the game.</summary>
    internal bool IsCovered => IsExplaining || panelAnswerDisplay is { panel.Active: true };

    /// <summary>A story that the child reads or hears before the tutorial is offered, in normal mode.</summary>
    protected virtual IEnumerator<Wait> TellStory()
    {
        yield break;
    }

    /// <summary>The result page opens at the end of a normal game.</summary>
    protected virtual bool ShowsResultPage => true;

    /// <summary>The game's own start: the scene's first state.</summary>
    protected abstract void OnStart();

    /// <summary>The game's set-up before questions arrive.</summary>
    protected abstract void SetUpGame();

    protected abstract void OnJsonDataDeserialized();

    /// <summary>At the end of <see cref="StartGame"/>. A game without a host shows its first question here.</summary>
    protected abstract void OnGameStarted();

    protected abstract void OnGameEnded();

    /// <summary>Starts the game's own interactive tutorial.</summary>
    protected abstract void ProceedToGameTutorial();

    /// <summary>From the dialog or the tutorial into play.</summary>
    protected abstract void ProceedToPlayingGame();

    protected abstract void InitializeQuestion();

    protected abstract void OnAnswerSubmitted();

    protected abstract void RunSubmittingAnswer();

    protected abstract void RunSubmittingAnswerForTutorial();

    protected abstract void RunNextQuestionAnimation();

    protected abstract void GenerateDummyQuestions();

    protected abstract void DeserializeObjectFromJson(string jsonString);

    protected abstract ResponseData? GetQuestionResponseData();

    protected virtual void OnGameReady() { }

    /// <summary>Called at creation.</summary>
    protected virtual void OnAwake() { }

    // A host does its own work in these, which no game can override. So the hooks above are empty there, and need no base call.

    /// <summary>An older game that brings its questions along: it needs no connection and no voices, and begins by itself.</summary>
    private protected virtual bool IsOnItsOwn => false;

    /// <summary>Opens the tutorial dialog as soon as the game is ready.</summary>
    private protected virtual bool OffersTutorial => !showHintButton && !IsOnItsOwn;

    /// <summary>Called where no tutorial is offered: the game opens play by itself.</summary>
    private protected virtual void PlayWithoutTutorial() { }

    /// <summary>Seconds that are left at the end and count into the score.</summary>
    private protected virtual float RemainingTime => (IsQuiz ? UsualSeconds : totalGameTime) - (GameClock.Time - gameStartedTime);

    /// <summary>The first mistake ends a game of accuracy, and takes all points. A quiz counts each right answer.</summary>
    private protected bool EndsAtMistake => gameTypeID == GameSetting.GameTypeID.ACCURACY && !IsQuiz;

    /// <summary>Between <see cref="OnStart"/>, which may choose the music, and <see cref="SetUpGame"/>, which may rewire.</summary>
    private protected virtual void PrepareHost() { }

    private protected virtual void AskFirstQuestion() { }

    /// <summary>False refuses the answer.</summary>
    private protected virtual bool TakeAnswer() => true;

    /// <summary>The game is over: nothing more is asked, answered or shown.</summary>
    private protected virtual void CloseRound() { }

    protected sealed override void OnCreated()
    {
        DataManager.ResetComingOutFromDailyMissionGameResultToHub();
        // A game that was left through its pause menu may have kept it.
        BackButtonScript.isEnablePauseMenu = false;
        currentGameStatus = GameStatus.LOADING;
        userAnswerList = [];
        OnAwake();
    }

    protected sealed override void OnDestroyed() => currentPlanetID = 0;

    public string GetPlayerCurrentDifficulty() => playerCurrentDifficulty;

    public int GetCurrentQuestionIndex() => currentQuestionIndex;

    public GameStatus GetCurrentGameStatus() => currentGameStatus;

    public int GetUserCorrectCount() => userCorrectCount;

    public float GetGameStartedTime() => gameStartedTime;

    public string? GetCurrentGetQuestionJsonString() => currentGetQuestionJsonString;

    public SoundManager_Tolvik? GetSoundManager() => SoundManager_Tolvik.Instance;

    public virtual bool IsDebugMode()
    {
        if (Installation.IsDevelopment)
            GameSetting.isDebugMode = true;
        return GameSetting.isDebugMode;
    }
}
