using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

[Scene(Hub_Multiplayer.Scene)]
sealed class HubLobbyScene : LobbyDesign<Hub_Multiplayer>
{
    protected override void Build()
    {
        Build(isOnMoon: true);
        using (Inside(Lobby.loadingscreenship = Panel("under way", NoticeDepth).Hidden().Object))
        {
            Touchable(Backdrop());
            Text("words", "Loading...", 0, -620, Letters.Title, 700);
            using var _ = Inside(Bobs(Group("saucer", 0, -180).Animated()));
            (Lobby.pilot, var flame) = Saucer();
            flame.Object.Show();
        }
        Menu.circle = Wipe();
    }
}

[Scene(GameSetting.SCENE_OF_MULTIPLAYER_MENU)]
sealed class MenuLobbyScene : LobbyDesign<TolvikMulti_MainMenu1>
{
    protected override void Build()
    {
        Build(isOnMoon: false);
        if (!Installation.IsDevelopment)
            return;
        var friends = Friends(600, 900, 240, scale: 0.45f);
        using (Inside(Panel("friends' button", BarDepth)))
        using (Inside(Button("add a friend", 440, BarY, Look.Round(Tint.Teal), "", 140, 140).Calls(friends.Button_FriendOpen1)))
            Image("sign", "hand-wave", 0, 6, 84);
    }
}
