using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.Multiplayer;

[Scene("TolvikMulti_MainMenu_First")]
sealed class OlderMenuScene : MultiplayerDesign
{
    protected override void Build()
    {
        const int portrait = 420, beside = 262, portraitY = 130;
        Place(isOnMoon: false);
        var first = Part<TolvikMulti_MainMenu>("first menu");
        (first.menu, first.friends) = (Menu, Friends(250, 600, 840, scale: 0.42f));
        var buttons = Panel("buttons", BarDepth);
        Keyboard(buttons, first.Button_Play, first.back);
        using (Inside(buttons))
        {
            IconButton("back", -440, BarY, Icon.Back, 140).Calls(first.back);
            Text("title", "Duel", 0, BarY, Letters.Title, 500);
            FlyIn(
                PlayButton(first.Button_Play),
                RoundButton("Duel stars", -200, Resources.Picture("trophy"), Tint.Orange, first.Button_LeaderboardOpen),
                RoundButton("New friend", 200, Resources.Picture("hand-wave"), Tint.Teal, first.friends.Button_FriendOpen1));
        }
        first.leaderboard = Board(first.Button_LeaderboardClose).Panel;
        first.reward = Notice("reward", "gift", "Welcome back!", "Good to see you again.", first.Button_RewardClose);

        first.list_CharPortrait = [.. Enumerable.Range(1, AvatarPictures.Count).Select(avatar => AvatarPictures.Of(avatar, portrait))];
        first.search = Sheets("search", PopUpDepth, veil: 0.88f);
        using (Inside(first.search.sheets[0]))
        {
            Text("title", "A robot plays with you!", 0, 620, Letters.Title, 1000);
            first.slots = [Slot("child", -beside), Slot("robot", beside)];
            Image("against", "lightning", 0, portraitY - 190, 150);
        }
        using (Inside(first.slots[1]))
            Sprite("robot sign", Look.Paint("robot sign", 130, 130, static canvas => DuelRobot.PaintSign(canvas, 65, 65, 130)), 140, -140);
        Menu.circle = Wipe();

        AlphaTween Slot(string name, float x) =>
            Sprite(name, null, x, portraitY, portrait, portrait).Object.Add(new AlphaTween { To = 1, Duration = 0.4f });
    }
}

[Scene("SignInMock")]
sealed class SignInMockScene : HubDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Evening());
        var mock = Part<SignInMockScript>("sign in");
        mock.mocksignin =
        [
            Page("Who are you?", "hand-wave", "Name", "NEXT", mock.nextmocksignin),
            Page("What is your secret word?", "lock-and-key", "Secret word", "NEXT", mock.nextmocksignin).Hidden(),
            Page("Welcome!", "party-popper", null, "START", mock.loadgame).Hidden(),
        ];
        mock.loadinganim = LoadingPanel();
    }

    private SceneObject Page(string title, string picture, string? field, string caption, Action goesOn)
    {
        var page = Panel(title, 1);
        Keyboard(page, goesOn, null);
        using var _ = Inside(page);
        using var __ = Inside(Sheet("sheet", 0, 0, 940, 900));
        Badge("badge", picture, 430);
        Text("title", title, 0, 200, Letters.Heading, 800);
        if (field is not null)
            InputField("field", 0, 0, field, 720).Calls(goesOn);
        Button("next", 0, -250, Look.Go, caption, 460, 170).Calls(goesOn);
        return page.Object;
    }
}
