using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.UserProfileManager;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Chooses a scene's questions by what the child can do. A scene that holds one runs in the adaptive mode.
/// <para>
/// The game shows the question at <see cref="GetCurrentQuestionIndex"/> of the level <see cref="currentDifficultyLevel"/>,
/// says <see cref="OnQuestionReadyToBeAnswered"/>, and reports each attempt once through <see cref="UpdateProgress"/>. The
/// engine then answers once: with <see cref="onQuestionInitialized"/> for the next question, with
/// <see cref="onQuestionReplayed"/> for the same one, or with the result page. Until then the game takes no input. It hears of
/// the question sooner, through <see cref="onQuestionComing"/>, so that the stage changes while a caption is read.
/// </para>
/// </summary>
public partial class AdaptiveLearningManager : Behaviour
{
    private const string LayerName = "AdaptiveLearningUI";

    private static readonly Shared<AdaptiveLearningManager?> Found = new(() => null);

    public SceneObject uiRootRef;
    public Camera cameraOneForUI, cameraTwoForUI;
    public AudioSource audioSourceRef;
    public AdaptiveLearningGUI guiController;
    public AdaptiveLearningHintController hintController;
    public AdaptiveLearningBackground backgroundController;
    public QuestionFeedback feedbackController;

    /// <summary>The window in which a grown-up tells what is wrong with a question.</summary>
    public FeedbackForm feedbackFormRef;

    /// <summary>The game's own panels; the result page takes their place.</summary>
    public SceneObject? gamePanelObject;
    public SceneObject?[] otherGamePanelObjects = [];

    /// <summary>Questions and formula come from the web service, or from a packed text in its shape; else the local formula serves.</summary>
    public bool isOnline;

    /// <summary>A wrong attempt opens the hint if another one is left.</summary>
    public bool enableMicroskillHint = true;

    /// <summary>Offers the hint by a button instead of opening it.</summary>
    public bool isHintAnimationHidden;

    /// <summary>Seconds between two hearts gained.</summary>
    public float showingGainedLifeInterval = 1;

    [NotCopied] public string currentPlanetID = "";

    /// <summary>Seconds that the game gives the child. They count in the score only; nothing ends when they are over.</summary>
    [NotCopied] public float currentTotalGameTime;
    [NotCopied] public AdaptiveLearningGameData? selectedGameData;
    [NotCopied] public GameManager_Tolvik? gameManagerRef;
    [NotCopied] public ResponseData? currentGetQuestionResponseData;

    /// <summary>The game starts.</summary>
    [NotCopied] public Action? onGameStarted;

    /// <summary>The next question is chosen, or the same one comes again (true). Bring it in behind its caption, but don't open it yet.</summary>
    [NotCopied] public Action<bool>? onQuestionComing;

    /// <summary>Show the next question.</summary>
    [NotCopied] public Action? onQuestionInitialized;

    /// <summary>Show the same question again.</summary>
    [NotCopied] public Action? onQuestionReplayed;

    /// <summary>Around the animation that explains the game; a game may hold its own motion meanwhile.</summary>
    [NotCopied] public Action? onInstructionAnimationStarted, onInstructionAnimationEnded;

    [NotCopied] public SceneObject? blockerObject;
    [NotCopied] public int currentHintIndex = -1;

    /// <summary>Who reaches one of them for the first time sees how to play there, as at the start.</summary>
    public int[] levelsWithNews = [];

    /// <summary>Questions shown so far, replays included.</summary>
    [NotCopied] public int questionCount;

    [NotCopied] private ResponseAdaptiveLearningFormulaSettings formula = FormulaTable.Standard;
    [NotCopied] private AdaptiveStanding standing = AdaptiveStanding.Start(0, FormulaTable.Standard);

    /// <summary>The scene's engine, looked up on first use and kept while it lives; null in a scene without one.</summary>
    public static AdaptiveLearningManager? Instance => Found.Value ??= Finder.First<AdaptiveLearningManager>();

    public static bool IsEnabled => Instance is not null;

    /// <summary>How the child is signed in. The older login sets no mode, but whoever has a game code is signed in.</summary>
    internal static PlayerLoginMode LoginMode => currentPlayerLoginMode == PlayerLoginMode.NONE && StoredSettings.GetText(GameCodeKey).Length > 0
        ? PlayerLoginMode.NORMAL_MODE
        : currentPlayerLoginMode;

    /// <summary>The layer on which the adaptive screens and their blockers live.</summary>
    public static string GetLayerOfAdaptiveLearningUI() => LayerName;

    public int currentNumberOfStars { get => standing.Stars; set => standing = standing with { Stars = value }; }
    public int currentDifficultyLevel => standing.Level;
    public int completedDifficultyLevel => standing.CompletedLevel;
    public int numberOfLives => standing.Lives;
    public int numberOfChances => standing.Chances;
    public float currentProgress => standing.Progress;
    public int correctQuestionsInRow => standing.CorrectInRow;
    public int wrongQuestionsInRow => standing.WrongInRow;
    public int startingNumberOfLives => formula.starting_number_of_lives;
    public int maximumNumberOfLives => formula.maximum_number_of_lives;
    public int[] progressIncrements => formula.progress_increments!;
    public int[] sameQuestionChances => formula.same_question_chances!;
    public int[] upgradeGainedLives => formula.upgrade_gained_lives!;
    public int[] numbersToUpgrade => formula.numbers_to_upgrade!;
    public int[] numbersToDowngrade => formula.numbers_to_downgrade!;

    public int GetCurrentDifficultyLevel() => currentDifficultyLevel;
    public int GetCurrentNumberOfStars() => currentNumberOfStars;
    public int GetNumberOfLives() => numberOfLives;
    public int GetStartingNumberOfLives() => startingNumberOfLives;
    public int GetMaximumNumberOfLives() => maximumNumberOfLives;
    public int GetCurrentSameQuestionChance() => standing.At(sameQuestionChances);
    public int GetCurrentNewGainedLifeWhenUpgrade() => standing.At(upgradeGainedLives);
    public int GetCurrentNumberToUpgrade() => standing.At(numbersToUpgrade);
    public int GetCurrentNumberToDowngrade() => standing.At(numbersToDowngrade);
    public int GetQuestionCount() => questionCount;
    public AdaptiveLearningGUI GetGuiController() => guiController;
    public AdaptiveLearningHintController GetHintController() => hintController;
    public QuestionFeedback GetFeedbackController() => feedbackController;
    public FeedbackForm GetFeedbackFormRef() => feedbackFormRef;
    public SceneObject GetUiRootRef() => uiRootRef;
    public GameManager_Tolvik? GetGameManagerRef() => gameManagerRef;
    public ResponseData? GetCurrentGetQuestionResponseData() => currentGetQuestionResponseData;
    public List<EnterprisePostResultData_Answer> GetUserAnswerDataList() => userAnswerDataList;
    public List<ResultProgress> GetResultProgressList() => resultProgressList;
    public bool GetIsOnline() => isOnline;
    public void SetIsOnline(bool online) => isOnline = online;
    public int GetCurrentHintIndex() => currentHintIndex;
    public void SetCurrentHintIndex(int index) => currentHintIndex = index;

    protected override void OnCreated()
    {
        if (Found.Value is { } first && first != this)
        {
            Object.Destroy();
            return;
        }
        Found.Value = this;
        audioSourceRef.Object.Tag = AudioSettingManager.SOUND_EFFECT_TAG;
        audioSourceRef.Mute = !AudioSettingManager.IsSoundEffectOn();
        RunningGame.Current.PutAway.Add(OnPutAway);
    }

    protected override void Start()
    {
        if (InterfaceCamera.EventMode is { } mode)
            cameraOneForUI.EventMode = cameraTwoForUI.EventMode = mode;
        feedbackController.Object.Layer = LayerName;
    }

    protected override void OnDestroyed() => RunningGame.Current.PutAway.Remove(OnPutAway);

    /// <summary>Called at the end of the opening animation.</summary>
    public void StartGame()
    {
        questionCount = 1;
        onGameStarted?.Invoke();
        DestroyBlockerObject();
    }

    /// <summary>Keeps touches from the game while it loads.</summary>
    public void CreateBlockerObject() => blockerObject ??= GameUtilTolv.CreateGameBlocker(Object);

    public void DestroyBlockerObject()
    {
        blockerObject?.Destroy();
        blockerObject = null;
    }

    public void ShowCorrect()
    {
        switch (currentDifficultyLevel)
        {
            case 1: feedbackController.ShowCorrectFeedbackOfDifficultyOne(); break;
            case 2: feedbackController.ShowCorrectFeedbackOfDifficultyTwo(); break;
            case 3: feedbackController.ShowCorrectFeedbackOfDifficultyThree(); break;
            case 4: feedbackController.ShowCorrectFeedbackOfDifficultyFour(); break;
            case 5: feedbackController.ShowCorrectFeedbackOfDifficultyFive(); break;
        }
    }

    public void ShowWrong() => feedbackController.ShowWrongFeedback();

    public void UpdateBackground()
    {
        switch (currentDifficultyLevel)
        {
            case 1: backgroundController.ShowLevelOne(); break;
            case 2: backgroundController.ShowLevelTwo(); break;
            case 3: backgroundController.ShowLevelThree(); break;
            case 4: backgroundController.ShowLevelFour(); break;
            case 5: backgroundController.ShowLevelFive(); break;
        }
    }

    public void PlaySoundEffect(AudioClip? soundEffectClip, float volumeScale) => audioSourceRef.PlayOneShot(soundEffectClip, volumeScale);

    /// <summary>Where the game stands, for the statistics.</summary>
    public string GetGameEventTrackingLabel() => string.Create(CultureInfo.InvariantCulture,
        $"Scene: {SceneLoader.ActiveName}, Question: {questionCount}, Difficulty: {currentDifficultyLevel}, Time: {(gameManagerRef is { } game ? GameClock.Time - game.gameStartedTime : 0):F3} s, Star: {currentNumberOfStars}, Life: {numberOfLives}");

    private void OnPutAway(bool isAway)
    {
        GameLog.Debug("pauseStatus = " + isAway);
        if (isAway)
            TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.IN_GAME, "App_In_Background", GetGameEventTrackingLabel());
    }
}
