using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The lobbies in which children look for each other.</summary>
abstract class LobbyDesign<T> : MultiplayerDesign where T : RoomLobby, new()
{
    private const int Beside = 262, PortraitY = 130, Portrait = 420;

    protected T Lobby { get; private set; }

    protected void Build(bool isOnMoon)
    {
        Place(isOnMoon);
        var narrator = Speaker();
        MultiplayerProfile();
        // All lobbies carry this name: it is where they call each other.
        Lobby = Part<T>("lobby");
        Lobby.menu = Menu;
        var figure = Panel("figure", BarDepth - 1);
        Keyboard(figure, Lobby.Connect, GoBack);
        using (Inside(figure))
            Lobby.lobbyzivorero = Zivorero("zivorero", 0, LobbyArt.PadY, 760);
        using (Inside(Panel("buttons", BarDepth)))
        {
            Lobby.backbutton = IconButton("back", -440, BarY, Icon.Back, 140).Calls(Lobby.quitmulti);
            Text("title", "Duel", 0, BarY, Letters.Title, 500);
            var cup = Lobby.leaderboardbutton = RoundButton("Duel stars", -330, Resources.Picture("trophy"), Tint.Orange, Lobby.Button_LeaderboardOpen);
            using (Inside(cup))
                Lobby.loadingleaderboard = Image("hourglass", "hourglass-running", 70, 70, 80).Hidden().Object;
            Lobby.wardrobebutton = RoundButton("Clothes", 0, Resources.Picture("shirt"), Tint.Pink, Lobby.loadwardrobe);
            FlyIn(PlayButton(Lobby.Connect), cup, Lobby.wardrobebutton, RoundButton("Team race", 330, LobbyArt.TeamFlag(124), Tint.Purple, Lobby.LoadRace));
        }
        (Lobby.leaderboard, Lobby.board) = Board(Lobby.Button_LeaderboardClose);
        Lobby.noleaderboard = Notice(
            "no leaderboard", "trophy", "Nobody is here yet", "Play a duel and be the first!", Lobby.closenoleaderboard);
        Search(narrator);
        Lobby.sameusernameerrorpanel = Notice(
            "same player", "mobile-phone", "Is that you?", "You are playing on another device too. Two different players can meet.",
            () => Lobby.closescalepanel(Lobby.sameusernameerrorpanel));
        Lobby.failgetapipanel = Notice(
            "no answer", "satellite-dish", "Oops!", "The lobby can't be opened right now. Please try again later.", Lobby.closefailgetapipanel, NoticeDepth);
    }

    private void GoBack()
    {
        if (Lobby.backbutton.Enabled)
            Lobby.quitmulti();
    }

    private void Search(Narrator narrator)
    {
        var panel = Sheets("find player", PopUpDepth, veil: 0.88f);
        Keyboard(panel, null, Lobby.cancelsearch);
        var search = Lobby.findPlayer = panel.Object.Add(new FindPlayerPanel { panel = panel });
        using var sheet = Inside(panel.sheets[0]);
        Sprite("rays", Look.Rays(1500), 0, PortraitY).Tinted(0x30FFFFFF);
        search.title = Text("title", "", 0, 620, Letters.Title, 1000);
        search.narrator = narrator;
        foreach (var news in (string[])[FindPlayerPanel.Looking, FindPlayerPanel.Found, FindPlayerPanel.Robot])
            Narrator.Knows(news);
        Medallion(Tint.Orange, -Beside);
        (search.playerSlot, search.playerzivorero, _) = Slot("player", "You", -Beside, Tint.Orange);

        Medallion(Tint.Blue, Beside);
        Sprite("spent", Look.Ring(Portrait + 70, 24), Beside, PortraitY).Tinted(0x50FFFFFF);
        var left = Sprite("time left", Look.Ring(Portrait + 70, 24), Beside, PortraitY).Tinted(Tint.Green.Upper);
        search.ring = left.Filled(FillKind.Clockwise);
        var mark = Text("question mark", "?", Beside, PortraitY, Letters.Golden with { Size = 300 }, 300);
        mark.Animated().State("Spin", clip => clip.Stretch((0, 1, 1), (0.5f, 0.05f, 1), (1, 1, 1))).Loop();
        search.findplayerloading = mark.Object;
        (search.opponentSlot, search.opponentzivorero, search.opponentName) = Slot("opponent", "", Beside, Tint.Blue);
        using (Inside(search.opponentzivorero.figure))
            search.robotMarks = RobotMarks().Hidden().Object;
        Image("against", "lightning", -10, PortraitY - 190, 150);
        // Below PLAY, so that who taps that twice, slowly, goes on looking.
        TickOrCross("CANCEL", 0, -780, isYes: false, 520).Calls(Lobby.cancelsearch);

        void Medallion(Tint tint, float x) => Sprite("medallion", LobbyArt.Medallion(tint, Portrait), x, PortraitY);
    }

    /// <summary>What fades in: somebody in front of their medallion, and their name.</summary>
    private (AlphaTween Slot, TolvikMulti_ZivoreroParts Figure, Label Name) Slot(string name, string caption, float x, Tint tint)
    {
        const int feet = PortraitY - Portrait / 2 + 20, plateWidth = 470, plateHeight = 112;
        var slot = Panel(name, PopUpDepth, x);
        using var _ = Inside(slot);
        var figure = Zivorero("zivorero", 0, feet, 430);
        var look = Look.Button(tint);
        using var __ = Inside(Sprite("plate", look.Up(plateWidth, plateHeight), 0, feet - 110));
        var label = Text("name", caption, 0, look.Lift(plateWidth, plateHeight), look.Letters(58) with { Markup = false }, 410);
        return (slot.Object.Add(new AlphaTween { To = 1, Duration = 0.4f }), figure, label);
    }
}
