using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

abstract partial class MultiplayerDesign
{
    /// <param name="scale">Of each friend, who would be 400 high.</param>
    protected MakeBelieveFriends Friends(float y, int width, int height, float scale)
    {
        var friends = Part<MakeBelieveFriends>("friends", 0, y);
        (friends.menu, friends.zivorero_Parent, friends.maxWidth, friends.maxHeight) = (Menu, friends.Object, width, height);
        using (Inside(friends))
            friends.list_Zivorero = [.. ZivoreroOutfit.Presets.Select(outfit => Friend(outfit, scale))];
        friends.panel = Sheets("friend panels", PopUpDepth, 3);
        var (ask, sent, accepted) = (friends.panel.sheets[0], friends.panel.sheets[1], friends.panel.sheets[2]);
        Keyboard(friends.panel, null, friends.Button_FriendClose);
        using (Inside(ask))
        {
            NoticeSheet("hand-wave", "Who is your friend?", "");
            IconButton("close", 420, 380, Icon.Close, 140, Tint.Red).Calls(friends.Button_FriendClose);
            friends.inputfriend = InputField("name", 0, 40, "ID", 700);
            friends.inputfriend.Changed.Add(friends.Input_OnChange);
            var send = Button("send", 0, -235, Look.Go, "SEND", 400, 170).Calls(friends.Button_FriendOpen2);
            friends.confirm = send.Object.Add(new ScaleTween { To = Vector3.One, Duration = 0.2f, Method = Ease.BackOut });
        }
        Closing(sent, "envelope", "On its way!", "Your friend is asked now.");
        Closing(accepted, "party-popper", "A new friend!", "Your friend has come to the lobby.");
        return friends;

        void Closing(ScaleTween sheet, string picture, string title, string text)
        {
            using var _ = Inside(sheet);
            NoticeSheet(picture, title, text);
            Button("OK", 0, -235, Look.Go, "OK", 400, 170).Calls(friends.Button_FriendClose);
        }
    }

    private FriendFigure Friend(ZivoreroOutfit outfit, float scale)
    {
        var friend = Part<FriendFigure>("friend").Scaled(scale).Hidden();
        using var _ = Inside(friend);
        friend.panel = friend.Object.Add<Panel>();
        friend.zivorero = Zivorero("zivorero", 0, -160, 400);
        friend.zivorero.Wear(outfit);
        friend.zivorero.figure.Enabled = false;
        // No child stands behind it.
        using (Inside(friend.zivorero.figure))
            RobotMarks();
        friend.label = Text("name", "", 0, -240, Letters.Light with { Size = 100, Markup = false }, 460);
        return friend;
    }
}
