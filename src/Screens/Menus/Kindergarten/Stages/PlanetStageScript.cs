using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>A stage on a planet's map: the sign of its game, with its stars or its lock. A press sends the child there.</summary>
public sealed class PlanetStageScript : Behaviour, IPressed
{
    /// <summary>The stage's number, and the name that its object takes.</summary>
    public string stage_id = "";

    /// <summary>Planet ids of the stage's game and of the one before it.</summary>
    public string stage_pid = "", stage_previous_pid = "";

    public string sceneName = "";

    /// <summary>Said when the game is started.</summary>
    public AudioClip? s_LetsGo;

    public bool stage_isAvailableToPlay, isFirstStage;

    /// <summary>A closed lock, and what shows once that it has opened.</summary>
    public SceneObject imgLock, imgUnlocked;

    public SceneObject[] stars = [];

    /// <summary>The row of stars, shown once the lock is gone.</summary>
    public SceneObject starRow;

    /// <summary>Shown while this is the next to be passed.</summary>
    public SceneObject glow;

    /// <summary>The picture on the sign rocks a little; each in a time of its own.</summary>
    public PositionTween rocking;

    [NotCopied] public string stage_name = "", stage_desc = "";
    [NotCopied] public int stage_star_collected;
    [NotCopied] public bool stage_isPassed, isStageIconAtRightSideOfScreen;
    [NotCopied] public float stage_skillPercentage;
    [NotCopied] public AdaptiveLearningManager.AdaptiveLearningResult? dataResult;
    [NotCopied] public GameManager_KPlanet1? gm;

    [NotCopied] private ScrollView? map;

    private string UnlockedKey => KindergartenPlanet.UnlockedKey(stage_pid);

    public void OnPress(bool isPressed)
    {
        Object.ScaleTo(isPressed ? 0.93f : 1, 0.1f);
        if (!isPressed && map is not { IsDragging: true })
            gm?.walkToPercentage(Object);
    }

    protected override void OnCreated()
    {
        map = Object.FindInParents<ScrollView>();
        gm = Finder.Tagged("GameManager")?.Find<GameManager_KPlanet1>();
        if (gm is null)
            GameLog.Debug("NO Game Manager !");
        if (gm is { isDebug: true })
            TakeDemoData();
        else
            TakeData();
        Object.Name = stage_id;
        isStageIconAtRightSideOfScreen = Object.X > 0;
    }

    protected override void Start()
    {
        rocking.Duration = GameRandom.Range(1, 1.5f);
        rocking.Forward();
        for (var i = 0; i < stage_star_collected && i < stars.Length; i++)
            stars[i].Show();
        var isOpen = stage_isAvailableToPlay && (isFirstStage || StoredSettings.GetInt(UnlockedKey) == 1);
        ShowOpen(isOpen);
        if (stage_isAvailableToPlay && !isOpen)
            StartRoutine(RunUnlocking());
    }

    private void TakeData()
    {
        GameLog.Debug("Setting up " + stage_pid);
        if (AdaptiveLearningManager.GetAdaptiveLearningGameData(stage_pid) is { } game)
            (stage_desc, stage_name) = (game.skillName, game.planetName);
        dataResult = AdaptiveLearningManager.LoadAdaptiveLearningResultData(stage_pid);
        if (dataResult is not null)
            (stage_star_collected, stage_skillPercentage, stage_isPassed) = (dataResult.highestCompletionLevel, dataResult.skillPercentage, dataResult.isPassed);
        if (!isFirstStage)
            stage_isAvailableToPlay = AdaptiveLearningManager.LoadAdaptiveLearningResultData(stage_previous_pid) is { isPassed: true };
    }

    private void TakeDemoData()
    {
        // Real locks are left alone.
        stage_pid = stage_id;
        (stage_desc, stage_name, stage_isAvailableToPlay) = ("Demo_Desc", "DemoName", true);
        (stage_star_collected, stage_skillPercentage) = (GameRandom.Range(3, 6), GameRandom.Range(0f, 1));
    }

    /// <summary>The child sees it once.</summary>
    private IEnumerator<Wait> RunUnlocking()
    {
        yield return Wait.While(() => SceneTransitionV4.IsCovering);
        yield return 1;
        StoredSettings.SetInt(UnlockedKey, 1);
        imgUnlocked.Show();
        ShowOpen(true);
    }

    private void ShowOpen(bool isOpen)
    {
        imgLock.Active = !isOpen;
        starRow.Active = isOpen;
        glow.Active = isOpen && !stage_isPassed;
    }
}
