using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// What every game has, whatever its questions look like: it loads them, offers the tutorial, keeps the answers, and scores and
/// posts the result. The rounds between lie in <see cref="QuestionGame{TRecord}"/>, on which all games stand.
/// <para>
/// A game runs in two modes. In adaptive mode, when the scene holds an <see cref="AdaptiveLearningManager"/>, that chooses the
/// questions, scores and posts. In normal mode the game does it.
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

    /// <summary>The oldest builds have no time limit but this: seconds that run down. Below 0 they count as 1.</summary>
    public float timeBonus = 240;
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

    protected static bool IsAdaptive => GameSetting.IsAdaptiveLearningMode;

    private protected static bool IsQuiz => DataManager.selectedGameMode == DataManager.GameMode.QUIZ;

    private protected static AdaptiveLearningManager Adaptive => AdaptiveLearningManager.Instance!;

    private protected static UiManager_Tolvik? Ui => UiManager_Tolvik.Instance;

    /// <summary>An instruction or a hint lies over the game.</summary>
    protected internal static bool IsExplaining => IsAdaptive
        ? Adaptive.hintController is { isPlayingHintAnimation: true }
        : Ui is { } ui && (ui.GetIsPlayingInstructionAnimation() || ui.hintAnimation is { IsShown: true });

    /// <summary>An instruction, a hint or the panel with the right answer lies over the game.</summary>
    internal bool IsCovered => IsExplaining || panelAnswerDisplay is { panel.Active: true };

    /// <summary>A story that the child reads or hears before the tutorial is offered, in normal mode.</summary>
    protected virtual IEnumerator<Wait> TellStory()
    {
        yield break;
    }

    /// <summary>The result page opens at the end of a normal game.</summary>
    protected virtual bool ShowsResultPage => true;

    /// <summary>
    /// The one question of the tutorial. It is asked until it is answered rightly; then the game begins. Without one no
    /// tutorial is offered, unless the scene has an animation that explains the game.
    /// </summary>
    protected virtual ResponseQuestion? TutorialQuestion => null;

    /// <summary>Beside the pause button, as long as the game is played.</summary>
    internal bool HasHelpButton => IsAdaptive ? !Adaptive.IsOver : showHintButton;

    /// <summary>An older game that brings its questions along: it needs no connection and no voices, and begins by itself.</summary>
    private protected virtual bool IsOnItsOwn => false;

    // Moments that a game may want to know of. These methods and Update are empty here, so an override needs no base call.

    /// <summary>Called at creation.</summary>
    protected virtual void OnAwake() { }

    /// <summary>The scene's first state. The music may still be chosen.</summary>
    protected virtual void OnStart() { }

    /// <summary>The game's set-up before questions arrive.</summary>
    protected virtual void SetUpGame() { }

    protected virtual void OnJsonDataDeserialized() { }

    protected virtual void OnGameReady() { }

    /// <summary>Before the first question comes in; in an adaptive build, before it opens.</summary>
    protected virtual void OnGameStarted() { }

    protected virtual void OnGameEnded() { }

    // The questions, which only the game can read.

    protected abstract void GenerateDummyQuestions();

    protected abstract void DeserializeObjectFromJson(string jsonString);

    protected abstract ResponseData? GetQuestionResponseData();

    // What others call of a round. QuestionGame.Rounds.cs tells all of it.

    /// <summary>From the dialog or the tutorial into play.</summary>
    protected virtual void ProceedToPlayingGame() => StartGame();

    /// <summary>Asks the next question. An adaptive one has come in behind its caption, and opens now.</summary>
    protected abstract void InitializeQuestion();

    /// <summary>Takes what stands as the child's answer. A question takes one.</summary>
    public abstract void SubmitAnswer();

    /// <summary>Goes on to the next question of a normal game, or to its end after the last.</summary>
    public abstract void NextQuestion();

    /// <summary>Ends a normal game at once; an answer that is being shown still counts. An adaptive game is ended by its engine.</summary>
    public abstract void EndGame();

    protected sealed override void OnCreated()
    {
        DataManager.ResetComingOutFromDailyMissionGameResultToHub();
        // The scene before may have been left while it stood still.
        (GameClock.Scale, BackButtonScript.isEnablePauseMenu) = (1, false);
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
