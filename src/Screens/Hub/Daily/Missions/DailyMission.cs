using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Screens.Hub.Hub_SceneManager;
using static Tolvik.Screens.Hub.MissionState;

namespace Tolvik.Screens.Hub;

/// <summary>
/// The hub's panel of the day's two missions. The service says what is done and <see cref="MissionCoins"/> what this device
/// has shown; the difference is celebrated when the panel opens.
/// </summary>
public sealed class DailyMission : MissionRoute
{
    public const string StarAnimation = "StarAnimation";
    public const string FirstWinReward = "FirstWinReward", SecondWinReward = "SecondWinReward", FinalWinReward = "FinalWinReward";
    public const float SegmentTime = 0.15f;
    public const int Stars = 5;

    private const float BetweenQuestions = 60;

    public SceneObject NoMission, Display, hint;

    /// <summary>The bonus lies in a chest, which is shut until it is won.</summary>
    public SceneObject shutLid, openLid;

    public Label planet1progressnum, planet2progressnum;
    public ScaleTween planet1progressscale, planet2progressscale, planet1starpanelscale, planet2starpanelscale;
    public ScaleTween planet1tickscale, planet2tickscale, planet3tickscale;
    public Animator planet1staranim, planet2staranim, coinanim;

    /// <summary>Nothing else is being shown, or about to be: the day's chest comes first.</summary>
    private static bool IsStageFree => !isAnimating && !isGuidedTutorial && !SceneTransitionV4.IsCovering && !DailyLoginRewardSystem.IsDue;

    public override void SetPlanet(int planetid1, int completed1, string gamename1, int planetid2, int completed2, string gamename2)
    {
        GameLog.Debug($"Missions completed: {completed1}, {completed2}");
        Display.Active = planetid1 >= LowestPlanet && planetid2 >= LowestPlanet;
        NoMission.Active = !Display.Active;
        if (NoMission.Active)
        {
            iscompleted1 = iscompleted2 = 1;
            nextbuttoncoll.Object.Hide();
            return;
        }

        (pid1, pid2) = (planetid1, planetid2);
        (iscompleted1, iscompleted2) = (MissionCoins.IsShown(1) ? 1 : 0, MissionCoins.IsShown(2) ? 1 : 0);
        var state = MissionStates.Of(completed1 == 1, iscompleted1 == 1, completed2 == 1, iscompleted2 == 1);
        Lay(state, gamename1, gamename2);
        // One that was won from the menu is celebrated at once, too.
        if (IsRoute1Due || IsRoute2Due)
            DataManager.OnComingOutFromDailyMissionGameResultToHub();
        if (state is FirstDone or SecondNew or AllDone)
            TickOff(planet1starpanelscale, planet1tickscale);
        if (state is FirstDone)
            reward1scale.Reverse();
        if (state is AllDone)
        {
            TickOff(planet2starpanelscale, planet2tickscale);
            planet3tickscale.Forward();
            OpenChest();
        }

        if (state is not (BothNew or SecondNew or AllDone))
            return;
        nextbuttoncoll.Object.Hide();
        StartRoutine(CreditBonus(state));
    }

    protected override void Start()
    {
        base.Start();
        planet1tickscale.Reset();
        planet2tickscale.Reset();
        planet3tickscale.Reset();
        GameLog.Debug($"loginreward: {DailyLoginRewardSystem.WaitingReward}");
        hint.Active = DailyLoginRewardSystem.WaitingReward > 0;
        DataManager.EndMission();
        StartRoutine(WatchDay());
    }

    protected override void Update()
    {
        if (DataManager.comeOutFromDailyMissionGameResultToHub && IsStageFree)
            openpanel();
    }

    protected override void OnOpening()
    {
        DataManager.ResetComingOutFromDailyMissionGameResultToHub();
        hint.Hide();
        StopZivoreroMove();
        PlaySound("open");
    }

    protected override bool TakesNext() => iscompleted2 == 0;

    protected override IEnumerator<Wait> RunNews()
    {
        yield return Breath;
        if (IsRoute1Due)
        {
            yield return Wait.For(CountStars(planet1staranim, planet1progressscale, planet1progressnum, planet1starpanelscale));
            yield return Wait.For(Pay(1, FirstWinReward, planet1tickscale, reward1scale));
            yield return Wait.For(Fill(route1, SegmentTime));
            reward2scale.Forward();
        }

        if (IsRoute2Due)
        {
            reward2scale.Reverse();
            yield return Wait.For(CountStars(planet2staranim, planet2progressscale, planet2progressnum, planet2starpanelscale));
            yield return Wait.For(Pay(2, SecondWinReward, planet2tickscale, reward2scale));
            yield return Wait.For(Fill(route2, SegmentTime));
            reward3scale.Forward();
        }

        // Without missions both count as done, and nothing was won.
        if (iscompleted2 != 1 || MissionCoins.AreBothShown || NoMission.Active)
            yield break;
        GameLog.Debug("Complete");
        MissionCoins.NoteBothShown();
        OpenChest();
        coinanim.Play(FinalWinReward, 0);
        yield return 1.2f;
        SetUpCoinLabels();
        planet3tickscale.Forward();
    }

    /// <summary>Nobody pays for yesterday's missions, and only the service knows when its day ends. At night it may be out of reach.</summary>
    private IEnumerator<Wait> WatchDay()
    {
        while (true)
        {
            yield return Wait.Until(() => blocker.Active && IsStageFree);
            var request = WebRequest.Get(GameSetting.DOMAIN_NAME + "game/user-map", GameUtilTolv.Identity());
            yield return request;
            if (UserMap.Read(request.Text)?.data?.profile?.daily_missions is { } missions && blocker.Active && IsStageFree &&
                GameJson.Write(missions) != GameJson.Write(UserMap.currentUserMapResponse!.data!.profile!.daily_missions))
            {
                DataManager.OnComingOutFromDailyMissionGameResultToHub();
                // The child arrives beside the panel, wherever they came from.
                Hub_FastTravel.lastScene = null;
                Hub_FastTravel._this!.GoToScene(GameSetting.SCENE_OF_HUB);
            }
            yield return BetweenQuestions;
        }
    }

    private void OpenChest() => (shutLid.Active, openLid.Active) = (false, true);

    private static void TickOff(ScaleTween starPanel, ScaleTween tick)
    {
        Put(starPanel, true);
        tick.Forward();
    }

    /// <summary>The bonus counts as paid only when the service has answered. If the call is lost, the next visit asks again.</summary>
    private static IEnumerator<Wait> CreditBonus(MissionState state)
    {
        if (!MissionCoins.AreBothShown)
        {
            Hub_GetAPI.SetCoins(Hub_GetAPI.Coins + DailyRules.BothMissions);
            yield return Hub_GetAPI.UntilReady();
        }

        if (state is AllDone)
            MissionCoins.NoteBothShown();
        SetUpCoinLabels();
        if (state is not BothNew)
            yield break;
        MissionCoins.NoteShown(1);
        MissionCoins.NoteShown(2);
    }

    private static IEnumerator<Wait> CountStars(Animator stars, ScaleTween progress, Label number, ScaleTween starPanel)
    {
        stars.Play(StarAnimation);
        yield return 1.2f;
        progress.Forward();
        yield return 0.5f;
        number.Text = $"{Stars}";
        yield return 0.2f;
        starPanel.Forward();
        yield return 0.4f;
    }

    private IEnumerator<Wait> Pay(int mission, string coins, ScaleTween tick, ScaleTween reward)
    {
        coinanim.Play(coins, 0);
        yield return 1.5f;
        MissionCoins.NoteShown(mission);
        SetUpCoinLabels();
        tick.Forward();
        yield return 0.4f;
        reward.Reverse();
        yield return 0.4f;
    }
}
