using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// Quiet cards for grown-ups, the questions before leaving, and what covers the whole screen.
sealed partial class FlightScene
{
    private void Settings()
    {
        const int pitch = 205, top = 660;
        var panel = Panel("settings window", WindowDepth).Hidden();
        menu.panelSettings = panel.Object;
        using (Inside(panel))
        {
            Veil();
            using var _ = Inside(PopsIn(Card("sheet", 0, 0, SheetWidth, top * 2)));
            Text("title", "For grown-ups", -90, top - 130, Letters.Heading, 640);
            IconButton("close", 380, top - 130, Icon.Close, Target, Tint.Red).Calls(menu.PanelSettingsClose);
            (string Caption, string Picture, ButtonLook Look, Action Does)[] rows =
            [
                ("The child's name", "pencil", Look.Blue, menu.PanelSettingsNameChangeOpen), ("Language", "earth", Look.Blue, menu.PanelSettingsLanguageSelectionOpen),
                ("Credits", "palette", Look.Blue, menu.GoToCreditsScene), ("To the title", "house", Look.Blue, menu.ReturnToTitle), ("Begin anew", "broom", Look.Orange, menu.PanelResetConfirmOpen),
            ];
            foreach (var (i, (caption, picture, look, does)) in rows.Index())
                PictureRow(caption, picture, look).At(0, top - 340 - i * pitch).Calls(does);
        }

        using (Inside(Window("name window", menu.PanelSettingsNameChangeClose)))
        {
            menu.panelSettingsNameChange = Here;
            Veil();
            using var _ = Inside(PopsIn(Card("sheet", 0, 260, SheetWidth, 780)));
            IconButton("back", -380, 280, Icon.Back, Target).Calls(menu.PanelSettingsNameChangeCloseNoAlter);
            menu.inputSettingsNameChange = Field("name", "What's your name?", 20);
            Button("take", 0, -230, Look.Go, "OK", 520, 170).Calls(menu.PanelSettingsNameChangeClose);
        }

        using (Inside(Window("name is kept", menu.CloseNameChangeConfirm)))
        {
            menu.tweenerWindowNameChangeConfirm = Popping(Here);
            Veil();
            using var _ = Inside(Card("sheet", 0, 0, 860, 1060));
            Sprite("friend", StarFolk.All[4].Feeling(Mood.Cheering, 420), 0, 240);
            menu.labelPlayerName = [.. menu.labelPlayerName, Text("new name", "", 0, -60, Letters.Heading with { Size = 100, Markup = false }, 760)];
            IconButton("ok", 0, -310, Icon.Check, 260, Tint.Green).Calls(menu.CloseNameChangeConfirm);
        }
    }

    /// <summary>They are asked in pictures.</summary>
    private void Questions()
    {
        menu.tweenerWindowExitConfirm = Question("exit", Tint.Blue, menu.PanelExitConfirmClose, menu.ReturnToTitle, () =>
        {
            Sprite("ship", Spaceships.OfPlayer(0, 260), -170, 170).Turned(-90).Deep(1);
            Image("home", "house", 190, 170, 250).Deep(1);
        });
        menu.tweenerWindowResetConfirm = Question("begin anew", Tint.Orange, menu.PanelResetConfirmClose, menu.PerformGameReset, () =>
            Text("question", "All stars and ships of this child will be gone. Begin anew?", 0, 170, Letters.Body with { Size = 58 }, 780, 380).Deep(1));
    }

    private ScaleTween Question(string name, Tint tint, Action no, Action yes, Action ask)
    {
        using var _ = Inside(Window(name + " window", yes));
        var popping = Popping(Here);
        Veil();
        using var __ = Inside(Sprite("sheet", Look.Dialog(960, 980, tint)));
        ask();
        IconButton("no", -220, -250, Icon.Close, 260, Tint.Red).Calls(no);
        IconButton("yes", 220, -250, Icon.Check, 260, Tint.Green).Calls(yes);
        return popping;
    }

    private void Gate()
    {
        using (Inside(Window("gate", menu.SubmitParentGateAnswer)))
        {
            menu.objectWindowResetParentGate = Here;
            Veil();
            using var _ = Inside(Sheet("sheet", 0, -40, 940, 1240, Tint.Teal));
            IconButton("close", 380, 510, Icon.Close, Target, Tint.Red).Calls(menu.ParentGateCancel);
            menu.tweenerWindowResetParentGateParentSpriteNormal = [Popping(Sprite("parent", KindergartenArt.GrownUp.Feeling(Mood.Thinking, 440), 0, 560).Deep(1))];
            Text("heading", "For grown-ups", 0, 310, Letters.Heading with { Size = 60 }, 800, 80);
            menu.labelWindowParentGateMessage = Text("question", "", 0, 190, Letters.Heading with { Size = 92 }, 800, 160);
            menu.inputWindowParentGateAnswer = InputField("answer", 0, 20, "?", 460, 170).Calls(menu.SubmitParentGateAnswer);
            menu.inputWindowParentGateAnswer.Limit = 4;
            Button("submit", 0, -300, Look.Go, "OK", 460, 180).Calls(menu.SubmitParentGateAnswer);
        }
        using (Inside(Panel("notice", NoticeDepth).Hidden()))
        {
            menu.tweenerNotificationWindow = Popping(Here);
            using var _ = Inside(Sprite("card", Look.Rounded(940, 190, 80), 0, 800).Tinted(Tint.Orange.Lower));
            menu.labelNotificationWindow = Text("words", "", 0, 0, Letters.Light with { Size = 62 }, 860, 170);
        }
    }

    private Panel Window(string name, Action confirm)
    {
        var panel = Panel(name, SecondWindowDepth).Hidden();
        // The flight itself hears Escape.
        Keyboard(panel, confirm, null);
        return panel;
    }

    private void Debug()
    {
        using var _ = Inside(Panel("debug", InterfaceDepth + 20));
        menu.objectDebug = Here;
        IconButton("debug ships", 450, 120, Icon.Eye, Target, Tint.Grey).Calls(menu.PanelDebugToggle);
        using var __ = Inside(menu.panelDebugMenu = Group("ships").Hidden());
        for (var ship = 1; ship < Spaceships.Types; ship++)
        {
            var type = ship;
            Button($"unlock {ship}", (ship - 3) * 200, 300, Spaceships.OfPlayer(ship, 170)).Calls(() => menu.ShipUnlock(type));
        }
        IconButton("unlock all", -100, 120, Icon.Check, Target, Tint.Green).Calls(menu.DebugShipUnlockAll);
        IconButton("lock all", 100, 120, Icon.Lock, Target, Tint.Red).Calls(menu.DebugShipLockAll);
    }

    private void Covers()
    {
        using (Inside(Panel("white cover", 980).Hidden()))
        {
            Sprite("white", Look.Rectangle(8, 8), 0, 0, 1080, 1920);
            var fade = menu.objectIntroScreenCoverFadeFromWhite = Here.Add<AlphaTween>();
            (fade.From, fade.To, fade.Method, fade.Enabled) = (1, 0, Ease.InQuart, false);
        }
        using (Inside(Panel("skip", 985)))
            menu.buttonSkipCutscene = IconButton("skip story", 440, 850, Icon.FastForward, Target).Calls(menu.SkipCutscene).Object.Hidden();
        using (Inside(Panel("blocker", BlockerDepth).Hidden()))
        {
            menu.panelCollisionBlocker = Here;
            Blocker("touches").TouchOnly = true;
        }
    }
}
