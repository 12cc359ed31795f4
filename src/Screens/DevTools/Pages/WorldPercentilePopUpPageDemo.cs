/*
 * Shows the player's place in the world on a page in a small screen, beside a play-time clock. On
 * Start the demo starts the clock and asks the service; the answer comes back to
 * OnGettingUserMapComplete, which fills the page and shows it after a short delay. The buttons
 * repeat these steps one by one, and PlayTimeLabel follows the shared clock by itself.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("Tool.World", "Place in the world", "Close the page, stop the clock, and look again")]
sealed class WorldScene : ToolScene
{
    protected override void BuildTrial()
    {
        // Added only where no game code is logged in, and ahead of the demo, whose request takes
        // its headers from that code.
        if (UserProfileManager.GetCurrentLoggedInGameCode() == "")
            Part<DemoPlayer>("player");
        var clock = Part<TotalPlayTimeCounterDemo>("clock");
        var demo = Part<WorldPercentilePopUpPageDemo>("demo");
        // The page fills a whole screen: here it has a small one.
        Sprite("case", Look.Card(645, 1115, Tint.Navy), 0, 150);
        // At 0.56 the full screen of 1080 by 1920 becomes about 605 by 1075, which leaves some 20
        // of the card free on each side.
        var screen = Panel("screen", 2).At(0, 150).Scaled(0.56f);
        screen.ClipSize = new(1080, 1920);
        using (Inside(screen))
        {
            var ground = Sprite("ground", Look.Rectangle(1080, 1920)).Tinted(Tint.Navy.Lower);
            Image("stopwatch", "stopwatch", 0, 200, 640);
            Part<PlayTimeLabel>("played").label = Text("time", "", 0, -330, Letters.Title with { Size = 150 }, 1000);
            var page = demo.worldPercentilePopUpPageRef = Templates.Make<WorldPercentilePopUpPage>("Prefabs/Panel_WorldPercentile", Here)!;
            page.uiRootRef = ground.Object;
        }
        Control("Start the clock", clock.ClickToStartTimer, Look.Go);
        Control("Stop the clock", clock.ClickToStopTimer, Look.Red);
        Control("Log the time", clock.ClickToShowPlayTime);
        Control("Ask again", demo.Ask);
        Control("Show the page", demo.ShowPage);
    }
}

/// <summary>Shows the page with what the service says of the player.</summary>
sealed class WorldPercentilePopUpPageDemo : Behaviour
{
    public WorldPercentilePopUpPage worldPercentilePopUpPageRef;
    public float delayToShowPage = 0.5f;

    public void Ask() => WWWProcessorManager.CallAPI(
        GameSetting.DOMAIN_NAME + "game/user-map", WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.GET),
        OnGettingUserMapComplete, loadingObject: null, timeOutDuration: 60);

    /// <summary>
    /// A failed call, an answer that can't be read and one without data end alike: a line in the
    /// log, and the page keeps what it had. Only a good answer fills it, and it is filled before it
    /// is shown.
    /// </summary>
    public void OnGettingUserMapComplete(ResponseStatusType statusType, string jsonString)
    {
        // The answer may come when the scene has gone.
        if (!this.Exists())
            return;
        if (statusType != ResponseStatusType.SUCCESS || UserMap.Read(jsonString)?.data is not { } map)
        {
            GameLog.Debug("OnGettingUserMapComplete: FAILED");
            return;
        }
        GameLog.Debug("OnGettingUserMapComplete: SUCCESS");
        worldPercentilePopUpPageRef.SetUp(map);
        After(delayToShowPage, ShowPage);
    }

    public void ShowPage() => worldPercentilePopUpPageRef.Show();

    protected override void Start()
    {
        TotalPlayTimeCounter.Instance?.StartTimer();
        Ask();
    }
}

sealed class TotalPlayTimeCounterDemo : Behaviour
{
    public void ClickToStartTimer() => TotalPlayTimeCounter.Instance?.StartTimer();

    public void ClickToStopTimer() => TotalPlayTimeCounter.Instance?.StopTimer();

    /// <summary>
    /// Without a counter the line is still logged, with nothing after the equals sign.
    /// </summary>
    public void ClickToShowPlayTime() => GameLog.Debug($"Play Time In Milliseconds = {TotalPlayTimeCounter.Instance?.GetPlayTimeInMilliseconds()}");
}

sealed class PlayTimeLabel : Behaviour
{
    public Label label;

    protected override void Update()
    {
        // Written only while the clock runs, so the last time stays to be read after a stop.
        // 93,784,000 ms give 1.02:03:04, the days standing before the point.
        if (TotalPlayTimeCounter.Instance is { } clock && clock.GetIsTimerRunning())
            label.Text = $"{TimeSpan.FromMilliseconds(clock.GetPlayTimeInMilliseconds()):d\\.hh\\:mm\\:ss}";
    }
}
