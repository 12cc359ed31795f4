using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>A chest for each day of the series. The sign-in has paid today's already; this only shows it.</summary>
public sealed class DailyLoginRewardSystem : Behaviour
{
    public const int Days = DailyRules.LoginDays;
    public const string Waiting = "ChestWantingtobeOpen", Opening = "ChestOpen", CoinInPosition = "CoinInPosition";
    public const float RattleTime = 0.5f, OpenTime = 1, CoinTime = 1.5f;

    private sealed class Visit(DailyLoginRewardSystem? panel)
    {
        public readonly DailyLoginRewardSystem? Panel = panel;
        public int Day, Reward, Balance;
        public bool IsOpen = true, IsCounterDue;
        public string RewardKey = "";
    }

    private static readonly Shared<Visit> Now = new(() => new(null));

    public SceneObject popUp, mainpanel, todaycoin, dupcoin;

    /// <summary>Played in reverse it opens the panel.</summary>
    public ScaleTween selftweenscale;

    public Label fakecoinlabel, todaycoinlabel;
    public Collider tapcoll;

    /// <summary>What a tap will do: open the chest, or close the panel.</summary>
    public SceneObject tapToOpen, tapToClose;

    /// <summary>Stands in the chest's place when there is none to open.</summary>
    public SceneObject tomorrow;

    /// <summary>One for each day.</summary>
    public List<Animator> chestanim = [], rewardanim = [];

    /// <inheritdoc cref="chestanim"/>
    public List<SceneObject> chesttop = [], chestbody = [];

    /// <inheritdoc cref="chestanim"/>
    public List<ScaleTween> tick = [];

    public List<SceneObject> particle = [];
    public AudioSource audiosource;
    public AudioClip openchestaudio, rewardappearaudio;

    public static DailyLoginRewardSystem? _this => Now.Value.Panel;

    /// <summary>Of today's chest, from 0.</summary>
    public static int logindaynumber { get => Now.Value.Day; private set => Now.Value.Day = value; }

    /// <summary>The coins of today's chest, which the counter leaves out until the chest is open.</summary>
    public static int difference { get => Now.Value.Reward; private set => Now.Value.Reward = value; }

    public static int realcoinvalue { get => Now.Value.Balance; private set => Now.Value.Balance = value; }

    /// <summary>Also true when there is none to open.</summary>
    public static bool chestopen { get => Now.Value.IsOpen; private set => Now.Value.IsOpen = value; }

    private static bool first { get => Now.Value.IsCounterDue; set => Now.Value.IsCounterDue = value; }

    private static string str { get => Now.Value.RewardKey; set => Now.Value.RewardKey = value; }

    /// <summary>Coins that the sign-in has left to be shown.</summary>
    public static int WaitingReward => StoredSettings.GetInt(Key("loginreward"));

    /// <summary>The panel is open, or will open in this visit.</summary>
    public static bool IsDue => WaitingReward > 0 || _this is { popUp.Active: true };

    /// <summary>Set once the service has told of the day's chest.</summary>
    public static KeptText IsTodayKnown => new(Key("_chest_known"));

    public static void OpenDailyLogin() => _this!.ShowToday();

    public static void setcoin(int coin) => realcoinvalue = coin;

    /// <summary>
    /// Brings the chest of a new day to a child who has left the game open over night, and so hasn't signed in. Not every
    /// service gives one.
    /// </summary>
    public IEnumerator<Wait> AskForToday()
    {
        if (IsTodayKnown.IsSet || StoredSettings.GetInt(Key("loginday")) == 0)
            yield break;
        yield return Wait.For(PlayerRequests.CheckIn().RunPlainly(answer =>
        {
            if (!answer.Succeeded)
                return;
            IsTodayKnown.Set("1");
            if (answer.Reply.data?.login_reward is { day: not 0 } reward)
                StudentSession.KeepReward(UserProfileManager.GetCurrentLoggedInGameCode(), reward);
        }));
        if (WaitingReward == 0)
            yield break;
        Hub_GetAPI.Coins += WaitingReward;
        SetUpCoinLabels();
        yield return Wait.Until(static () => !isAnimating && !IsSomethingOpen);
        ShowToday();
    }

    /// <summary>Shows the series again.</summary>
    public void openpanel()
    {
        if (isAnimating || isGuidedTutorial)
            return;
        setcoin(Hub_SceneManager._this!.ShownCoins);
        ShowCounter();
        RunLocked(Grow());
    }

    public void openchest(SceneObject tapanywherelabel) => RunLocked(chestopen ? Close() : OpenChest(tapanywherelabel));

    public void deactive(SceneObject? obj) => particle.ForEach(sparks => sparks.Hide());

    protected override void OnCreated()
    {
        Now.Value = new(this);
        deactive(null);
    }

    protected override void Start()
    {
        popUp.SetParent(GetForPopUpsObj, Keep.Local);
        popUp.LocalPosition = mainpanel.LocalScale = Vector3.Zero;
    }

    protected override void Update()
    {
        if (first)
            ShowCounter();
        first = false;
    }

    private static string Key(string name) => StoredSettings.GetText(UserProfileManager.GameCodeKey) + name;

    private static void Track(string action, string? label = null) =>
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.DAILY_BONUS, action, label ?? action);

    private void ShowToday()
    {
        setcoin(Hub_SceneManager._this!.ShownCoins);
        GameLog.Debug("Trying to open daily login!");
        str = Key("loginreward");
        var (day, reward) = (StoredSettings.GetInt(Key("loginday")), StoredSettings.GetInt(str));
        GameLog.Debug($"loginday: {day}, loginreward: {reward}");

        // A service that counts on past the last chest begins the row anew.
        var dayOfRow = day < 1 ? 0 : (day - 1) % Days + 1;
        (difference, chestopen) = (Math.Max(0, reward), reward < 1);
        logindaynumber = chestopen ? dayOfRow : Math.Max(0, dayOfRow - 1);
        TickOff(logindaynumber);
        ShowReward();
        if (chestopen)
        {
            mainpanel.LocalScale = new(1, 0, 1);
            return;
        }

        Track("Daily Login panel appear");
        first = true;
        StartRoutine(Grow());
        chestanim[logindaynumber].Play(Waiting, 0);
        dupcoin.LocalPosition = tick[logindaynumber].Object.Parent!.LocalPosition;
        todaycoinlabel.Text = $"{reward}";
        particle.ForEach(sparks => sparks.Show());
        StoredSettings.SetInt(str, 0);
        IsTodayKnown.Set("1");
        Track("Receveied Daily login reward", todaycoinlabel.Text + "coins");
    }

    /// <summary>Shows the chests of so many days as opened, each with a tick.</summary>
    private void TickOff(int days)
    {
        for (var day = 0; day < Days; day++)
        {
            chesttop[day].Active = chestbody[day].Active = day >= days;
            tick[day].Reset();
            if (day < days)
                tick[day].Forward().Finish();
        }
    }

    private void ShowReward()
    {
        todaycoin.Active = dupcoin.Active = tapToOpen.Active = !chestopen;
        tomorrow.Active = tapToClose.Active = chestopen;
        deactive(null);
    }

    private void ShowCounter() => fakecoinlabel.ShowNumber(Math.Max(0, realcoinvalue - difference));

    private IEnumerator<Wait> Grow()
    {
        StopZivoreroMove();
        PlaySound("open");
        popUp.Show();
        mainpanel.LocalScale = Vector3.One;
        selftweenscale.Forward().Finish();
        yield return selftweenscale.Reverse();
    }

    private IEnumerator<Wait> OpenChest(SceneObject tapanywherelabel)
    {
        tapanywherelabel.Hide();
        (chestopen, tapcoll.Enabled) = (true, false);
        chestanim[logindaynumber].Play(Opening, 0);
        yield return RattleTime;
        audiosource.PlayOneShot(openchestaudio);
        yield return OpenTime;
        rewardanim[logindaynumber].Play(CoinInPosition + logindaynumber);
        yield return CoinTime;

        tick[logindaynumber].Forward();
        difference = 0;
        ShowCounter();
        audiosource.PlayOneShot(rewardappearaudio);
        (dupcoin.Active, tapToClose.Active, tapcoll.Enabled) = (false, true, true);
    }

    private IEnumerator<Wait> Close()
    {
        var wasCollected = todaycoin.Active;
        if (wasCollected)
            Track("Collected Daily login reward");
        yield return selftweenscale.Forward();
        popUp.Hide();
        if (wasCollected)
            TickOff(logindaynumber + 1);
        ShowReward();
    }
}
