using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

// What follows the game, and the operator's panel over it.
sealed partial class DemoScene
{
    private void Result(DemoResultPageScript page)
    {
        using (Inside(Panel("result", MenuDepth).Hidden()))
        {
            page.resultMainPanel = Here;
            Blocker("blocker");
            Sprite("sunset", Backdrops.Sunset(2), 0, 0, (int)StageSize.X, (int)StageSize.Y);
            YourScore(page);
            LeaderBoard(page);
        }
        (page.registerUserPanel, page.form) = Form("register", "You are among the best!", "School", asksState: true,
            ("OK", page.OnClickEnterButton), ("NO, THANKS", page.OnClickNoThanksButton));
        (page.invalidEmailWarningPanel, page.warningLabel) =
            Message("result warning", "Oops!", "Please enter a valid email.", () =>
            {
                page.invalidEmailWarningPanel.Hide();
                page.form.playButtonObject.Show();
            });
        (page.offlineWarningPanel, _) = Message("result offline", "Offline", "Your score can't be sent now.", page.OnClickGotInternetButton);
        page.updatingDataPanel = Busy("updating result");
        using (Inside(Panel("thank you", FormDepth).Hidden()))
        {
            page.thankYouPanel = Here;
            Sheet("sheet", 0, 0, 860, 420);
            Text("word", "Thank you for playing!", 0, 0, Letters.Heading, 760);
        }
    }

    private void YourScore(DemoResultPageScript page)
    {
        using var _ = Inside(page.yourScorePanel = Group("your score").Hidden());
        page.displayNameLabelClassISTE = Text("name", "", 0, 620, Letters.Title with { Markup = false }, 980);
        page.displayScoreLabelClassISTE = Text("score", "", 0, 420, Letters.Golden with { Size = 190 }, 980, 240);
        Sprite("friend", Animals.Mouse.Wearing(Hat.Builder).Feeling(Mood.Cheering, 560), 0, -40);
        var board = Button("leaderboard", 0, -460, Look.Blue, "LEADERBOARD", 620, 160);
        board.Clicked.Add(page.GETLeaderBoard);
        board.Object.Active = Attribute.Name == Online;
        Button("end", 0, -660, Look.Go, "NEXT PLAYER", 620, 170).Calls(page.OnClickEndGameButtonISTE);
    }

    private void LeaderBoard(DemoResultPageScript page)
    {
        const int top = 560, step = 106;
        using var _ = Inside(page.leaderBoardPanel = Group("leader board").Hidden());
        Text("title", "Leaderboard", 0, 760, Letters.Title, 980);
        Card("card", 0, top - 5 * step, 1000, 12 * step, Tint.Cream);
        page.highlightSpriteObject = Sprite("highlight", Look.Rounded(960, step - 8, 40)).Tinted(0xFFE07A).Object;
        for (var i = 0; i <= DemoResultPageScript.OwnRow; i++)
            using (Inside(Group($"row {i + 1}", 0, top - i * step)))
            {
                var (name, score) = (Text("name", "", -130, 0, Letters.Body with { Markup = false }, 640), Text("score", "", 340, 0, Letters.Value, 220));
                page.displayObjectArray.Add((Here, name, score));
            }
        var ok = Button("ok", 0, -790, Look.Go, "OK", 520, 160);
        ok.Clicked.Add(page.OnClickOKEndGameButton);
        page.okButtonObject = ok.Object;
    }

    private void Settings(DemoGame game)
    {
        // Then only the gear of the start screen changes the time: it asks for the password.
        if (Installation.EventPassword != "")
            return;
        var settings = Part<DemoSettingScript>("operator");
        settings.mainGameScript = game;
        using (Inside(Panel("operator's button", BoardDepth + 2)))
            IconButton("settings", -470, -880, Icon.Settings, 110, Tint.Grey).Calls(settings.OnClickTimeDifficultySettingButton);
        using var _ = Inside(Panel("operator's panel", FormDepth).Hidden());
        settings.timeDifficultySettingPanel = Here;
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 0, 960, 680));
        Text("title", "Settings of the event", 0, 250, Letters.Heading, 800);
        Text("time", "Seconds to play", 0, 135, Letters.Body, 800);
        settings.gameTimeInputUILabelClass = InputField("seconds", -130, 25, "", 540, 130);
        Button("change", 280, 25, Look.Go, "OK", 240, 140).Calls(settings.OnChangeGameTime);
        Button("cancel", 0, -195, Look.Blue, "BACK", 460, 150).Calls(settings.OnClickCancelButton);
    }
}

/// <summary>Leads to the event's kiosk, with a service or without one.</summary>
[Scene("Vizirozadur_Demo_119_Menu")]
sealed class Vizirozadur_Demo_119_Menu : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Sunset(2));
        InterfaceCamera();
        IconButton("back", -440, 850, Icon.Back).Calls(() => SceneLoader.Load(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
        Text("title", "Vizirozadur", 0, 560, Letters.Golden, 980);
        Sprite("amber", HexagonArt.Amber(3), 0, 180);
        Button("online", 0, -240, Look.Go, "WITH THE SERVICE", 760, 180).Calls(GoOnline);
        Button("offline", 0, -480, Look.Blue, "WITHOUT", 760, 180).Calls(GoOffline);
    }

    private static void GoOnline() => SceneLoader.Load(DemoScene.Online);

    private static void GoOffline() => SceneLoader.Load(DemoScene.Offline);
}
