using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What all multiplayer menus look like: a launch pad, buttons that fly in, and sheets over it.</summary>
abstract partial class MultiplayerDesign : HubDesign
{
    private const int Away = 900;

    protected MultiplayerMenu Menu { get; private set; }

    protected void Place(bool isOnMoon)
    {
        // If nobody has signed in, since the scene was opened by its name, the demo player plays.
        if (UserProfileManager.GetCurrentLoggedInGameCode() == "")
            Part<DemoPlayer>("player");
        Backdrop(LobbyArt.LaunchPad(isOnMoon));
        Sound("music", Resources.Sound("music/hub"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        Menu = Part<MultiplayerMenu>("menu");
        Menu.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
    }

    /// <summary>Its big picture says what it leads to; the word is for those who read.</summary>
    protected Button RoundButton(string caption, float x, Picture? sign, Tint tint, Action does)
    {
        const int size = 196;
        var button = WithWord(Button(caption, x, -775, Look.Round(tint), "", size, size), 300, 170).Calls(does);
        using var _ = Inside(button);
        Sprite("sign", sign, 0, 10, 124, 124);
        Text("caption", caption, 0, -134, Letters.Light with { Size = 46 }, 300);
        return button;
    }

    protected Button PlayButton(Action does) => Button("PLAY", 0, -540, Look.Go, "PLAY", 620, 200).Calls(does);

    /// <summary>In the order in which they fly in from below.</summary>
    protected void FlyIn(params ReadOnlySpan<Button> buttons)
    {
        Menu.buttons = new PositionTween[buttons.Length];
        for (var i = 0; i < buttons.Length; i++)
        {
            var place = buttons[i].Object.LocalPosition;
            Menu.buttons[i] = buttons[i].Object.Add(
                new PositionTween { From = place - new Vector3(0, Away, 0), To = place, Duration = 0.35f, Method = Ease.BackOut });
        }
    }

    /// <summary>Place the content inside each of its sheets.</summary>
    protected MenuPanel Sheets(string name, int depth, int count = 1, float veil = 0.7f)
    {
        var layer = Panel(name, depth).Hidden();
        using var _ = Inside(layer);
        Veil(veil);
        var panel = layer.Object.Add(new MenuPanel { menu = Menu });
        panel.fade = layer.Object.Add(new AlphaTween { To = 1, Duration = 0.15f });
        panel.sheets = new ScaleTween[count];
        for (var i = 0; i < count; i++)
            panel.sheets[i] = Group($"sheet {i + 1}").Add(new ScaleTween { To = Vector3.One, Duration = 0.3f, Method = Ease.BackOut });
        return panel;
    }

    /// <summary>A picture, a headline, a sentence and a button.</summary>
    protected MenuPanel Notice(string name, string picture, string title, string text, Action closes, int depth = PopUpDepth)
    {
        var notice = Sheets(name, depth);
        Keyboard(notice, closes, closes);
        using var _ = Inside(notice.sheets[0]);
        NoticeSheet(picture, title, text);
        Button("OK", 0, -235, Look.Go, "OK", 400, 170).Calls(closes);
        return notice;
    }

    protected void NoticeSheet(string picture, string title, string text)
    {
        Sprite("paper", Look.Dialog(940, 860));
        Badge("badge", picture, 410);
        Text("title", title, 0, 205, Letters.Heading, 800);
        Paragraph("text", text, 0, 110, Letters.Body with { Size = 58 }, 780);
    }

    protected (MenuPanel Panel, LobbyBoard Board) Board(Action closes)
    {
        var panel = Sheets("leaderboard", PopUpDepth);
        Keyboard(panel, closes, closes);
        using var _ = Inside(panel.sheets[0]);
        Sprite("paper", Look.Dialog(980, 1360, Tint.Orange));
        Badge("badge", "trophy", 660, Tint.Orange);
        Text("title", "Duel stars", 0, 470, Letters.Heading with { Size = 84 }, 700);
        IconButton("close", 425, 625, Icon.Close, 140, Tint.Red).Calls(closes);
        var board = Part<LobbyBoard>("board");
        using var __ = Inside(board);
        var rows = Enumerable.Range(0, LobbyBoard.Rows).Select(row => LobbyBoard.FirstRow - row * LobbyBoard.RowStep).ToArray();
        foreach (var y in rows)
            Sprite("row", Look.Rounded(860, 80, 40), 0, y).Tinted(0xFFF0DC);
        board.leaderboardhighlight = Sprite("own row", Look.Rounded(900, 88, 44)).Tinted(0xFFD04A).Hidden().Object;
        var letters = Letters.Heading with { Size = 50 };
        board.leaderboardrank = [.. rows.Select(y => Text("rank", "", -370, y, Letters.Value with { Size = 52 }, 90))];
        board.leaderboardname = [.. rows.Select(y => Text("name", "", -50, y, letters with { Align = TextAlign.Left, Markup = false }, 500))];
        board.leaderboardscore = [.. rows.Select(y => Text("score", "", 300, y, letters with { Align = TextAlign.Right }, 190))];
        return (panel, board);
    }
}
