using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Menus;

/// <summary>A much reduced planet menu: it shows who plays and notes the topic chosen, but has no planets.</summary>
public sealed class PlanetSelectionMenuV4 : PlanetMenu
{
    private sealed class Visits
    {
        public int Grade;
        public bool IsLeavingForHub, ShowsPlanets = true;
    }

    private static readonly Shared<Visits> Visited = new(() => new());
    private static readonly Shared<PlanetSelectionMenuV4?> Running = new(() => null);

    public Sprite userProfileImage;
    public Label totalBestStarLabel;
    public SceneObject? panelRewardIntro;

    public GameGrade lastSelectedGrade;
    public int selectedSystemNumber = -1, selectedSubsystemNumber = -1;
    public bool isNotIdle, displayRewardIntro, displayRateGame;
    public float systemIdlePeriod;

    public static PlanetSelectionMenuV4? planetSelectionMenuComponent { get => Running.Value; private set => Running.Value = value; }

    public static bool boolIsLeavingScene { get => Visited.Value.IsLeavingForHub; set => Visited.Value.IsLeavingForHub = value; }

    public static bool displayingPlanets { get => Visited.Value.ShowsPlanets; set => Visited.Value.ShowsPlanets = value; }

    /// <summary>7 on the way to the hub.</summary>
    public static int displayGrade { get => Visited.Value.Grade; set => Visited.Value.Grade = value; }

    public Label userCoinLabel => labelUserInfo4;

    /// <summary>The menu stays where it is.</summary>
    protected override Action? AfterMapError => null;

    public override IEnumerator<Wait> GetUserInformation()
    {
        yield return Wait.Frame;
        ShowStarsAndCoins(totalBestStarLabel);
        userProfileImage.Picture = AvatarPictures.Of(Map!.profile!.avatar?.id, userProfileImage.Width);
        listTableOfContentsShortcut = Map.Shortcuts(planet => planet.enable == 1);
        BringIn();
        CallToCheckForLatestPremiumContent();
        OfferClaimOrReconnection();
    }

    /// <summary>Without planets there is no place to keep.</summary>
    public override void SaveLastNavigationInfo(bool rememberLastUserType = false) { }

    public void CreateTopicList(GameGrade grade) => lastSelectedGrade = grade;

    public void OnTopicSelectionButtonSelected(int system, int subsystem) =>
        (selectedSystemNumber, selectedSubsystemNumber) = (system, subsystem);

    public void ShowRateGame() => (displayRateGame, isNotIdle) = (displayRateGame || !displayRewardIntro, true);

    public void ShowRewardIntro()
    {
        displayRewardIntro = isNotIdle = true;
        panelRewardIntro?.Show();
    }

    public void HideRewardIntro() => displayRewardIntro = isNotIdle = false;

    public void SystemIdleFalse() => isNotIdle = true;

    public void SystemIdleTrue() => isNotIdle = false;

    public void SystemIdleTimerReset() => systemIdlePeriod = 0;

    protected override void Start()
    {
        DataManager.selectedGameMode = DataManager.GameMode.NORMAL;
        AudioSettingManager.SetUpAllToFollowAudioSettings();
        (planetSelectionMenuComponent, boolIsLeavingScene) = (this, false);
        totalBestStarLabel.Text = userCoinLabel.Text = "-";
        LoadMapByLoginMode();
    }

    protected override void MarkLeaving(bool forHub)
    {
        (displayingPlanets, selectedSystemNumber) = (false, -2);
        if (forHub)
            (boolIsLeavingScene, displayGrade) = (true, PlanetTree.Grades);
    }
}
