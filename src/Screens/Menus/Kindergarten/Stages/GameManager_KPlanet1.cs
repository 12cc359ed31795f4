using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The map of a kindergarten planet. A child walks along its road from stage to stage, and each stage opens a game. Places on the
/// road are counted from 0, where the ship stands, to 1.
/// </summary>
public sealed partial class GameManager_KPlanet1 : Behaviour, IPlaysOffline
{
    private const string IntroKey = "isIntroPlanet1Played", Played = "played";

    /// <summary>The planet's key.</summary>
    public string SubName = "";

    public Vector3[] path = [];

    /// <summary>By a stage's number. The first entry is the ship, the last the end of the road.</summary>
    public float[] stagesPercentage = [];
    public SceneObject[] stages = [];

    /// <summary>The ship, which leads back to space, and the end, to which nobody walks.</summary>
    public SceneObject startObject, endObject;

    public CharacterScript character;

    /// <summary>Seconds of any walk, however long.</summary>
    public float speedWalk = 1.4f;

    /// <summary>From here on a button leads back to the ship.</summary>
    public float iconRocketTriggerPercentage = 0.2f;
    public ScalingPanel iconRocket;

    public ScalingPanel PanelStageDetail, PanelBackToSpace;
    public ScrollBar verticleScrollBar;

    /// <summary>Moves the child in debug mode.</summary>
    public Slider scrollbarDebug;

    public SceneObject backButton;

    public Sprite playerSpaceship;
    public Picture[] spaceShipSprite = [];
    public SceneObject[] maleObjects = [], femaleObjects = [];

    /// <summary>Shows the first press: on the map, and then in the stage's panel.</summary>
    public SceneObject handOnMap, handInPanel;

    public AudioSource gameBGM;
    public AudioClip? s_showDialog, s_backToSpace, s_deny;
    public Narrator narrator;

    /// <summary>Every stage can be played and shows made-up stars.</summary>
    public bool isDebug;

    /// <summary>Where the child stands, or walks to.</summary>
    [NotCopied] public float percentage;

    /// <summary>False during a walk or a refusal.</summary>
    [NotCopied] public bool isAbleToSelectStage = true;
    [NotCopied] public string selectedObjectName = "";
    [NotCopied] public PlanetStageScript? stageDetail;
    [NotCopied] public int playerShipType;
    [NotCopied] public SystemMenuV4.Gender playerGender;
    [NotCopied] public bool isGoingBackToSpace;

    [NotCopied] private KindergartenPlanet planet;
    [NotCopied] private AudioSource audioSource;
    [NotCopied] private PlanetStageScript[] stageScripts = [];
    [NotCopied] private Routine? intro;

    private static GameSystemDataManagement_Data Data => GameSystemDataManagement_Data.data;

    protected override void Start()
    {
        planet = KindergartenPlanets.All.Single(each => each.Key == SubName);
        audioSource = Object.Need<AudioSource>();
        stageScripts = [.. stages.Select(stage => stage.Find<PlanetStageScript>()).OfType<PlanetStageScript>()];
        backButton.Hide();
        if (GameSystemDataManagement.IsSaved)
            GameSystemDataManagement.Load();
        playerShipType = Data.playerShipType;
        playerGender = Data.playerGender is 1 or 2 ? (SystemMenuV4.Gender)Data.playerGender : SystemMenuV4.Gender.None;
        scrollbarDebug.Object.Active = isDebug;

        percentage = Math.Clamp(StoredSettings.GetFloat(planet.LastPlaceKey), 0, 1);
        UpdateCharacterPos(percentage);
        scrollbarDebug.Value = percentage;
        ShowRocket();
        if (StoredSettings.GetText(IntroKey) != Played)
            intro = StartRoutine(RunIntroScroll());

        if (playerShipType >= 0 && playerShipType < spaceShipSprite.Length)
            playerSpaceship.Picture = spaceShipSprite[playerShipType];
        var isBoy = playerGender == SystemMenuV4.Gender.Male;
        Show(maleObjects, isBoy);
        Show(femaleObjects, !isBoy);
        character.setGender(isBoy);
        handOnMap.Active = handInPanel.Active = percentage == 0 && stageScripts.All(stage => stage.dataResult is null);

        var isEnded = IsEndingPlayed;
        ShowEnded(isEnded);
        if (!isEnded)
            StartRoutine(RunCheckingAllPassed());
        After(1, () => backButton.Show());
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Escape))
            backToSpace();
    }

    public void backToSpace()
    {
        if (IsLeaving)
            return;
        GameLog.Debug("backToSpace");
        isGoingBackToSpace = true;
        GameUtilTolv.CreateAllBlocker(Object.Root);
        SceneTransitionV4.SceneLoad(GameSetting.SCENE_OF_KINDERGARTEN_FLIGHT, 0);
    }

    /// <summary>Puts the child there, and the view with it.</summary>
    public void UpdateCharacterPos(float fraction)
    {
        character.Object.LocalPosition = Kit.OnPath(path, fraction);
        UpdateScroll(1 - fraction);
    }

    public void UpdateScroll(float value) => verticleScrollBar.Value = value;

    public void onScrollDebugChanged()
    {
        percentage = scrollbarDebug.Value;
        UpdateCharacterPos(percentage);
    }

    /// <summary>An empty one where there is no such stage.</summary>
    public PlanetStageScript GetStageData(string name) => Array.Find(stageScripts, stage => stage.Object.Name == name) ?? new();

    /// <summary>The first planet ever visited shows how long its road is.</summary>
    private IEnumerator<Wait> RunIntroScroll()
    {
        yield return Wait.While(() => SceneTransitionV4.IsCovering);
        yield return verticleScrollBar.Object.Count(1, 0, 1, UpdateScroll, Ease.InQuart);
        yield return 3;
        yield return verticleScrollBar.Object.Count(0, 1, 4, UpdateScroll, Ease.OutQuart);
        EndIntroScroll();
    }

    /// <summary>Ends the view along the road, also if the child walks off before it is over.</summary>
    private void EndIntroScroll()
    {
        if (intro is null)
            return;
        intro.Stop();
        intro = null;
        verticleScrollBar.Object.Find<ValueTween>()?.Stop();
        StoredSettings.SetText(IntroKey, Played);
    }

    private static void Show(SceneObject[] things, bool isShown)
    {
        foreach (var thing in things)
            thing.Active = isShown;
    }
}
