using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>For trying out rooms: it seats whoever opens it, shows who is there, and leads on to the arena, which looks alike.</summary>
[Scene("RoomTest"), Scene(RoomRules.ArenaScene)]
sealed class RoomTestScene : ScreenDesign
{
    protected override void Build()
    {
        Backdrop(Attribute.Name == RoomRules.ArenaScene ? Backdrops.Evening() : Backdrops.Space());
        // A step is one world unit, so the players are seen from afar.
        Part<Camera>("camera");
        var far = Part<Camera>("players' camera");
        (far.Layers, far.Size, far.Order) = ([RoomTestPlayer.Layer], 8, 1);

        var manager = Part<networkmanager>("room manager").Hidden();
        (manager.masterTemplate, manager.otherTemplate) = ("TestPlayer1", "TestPlayer2");
        var test = Part<RoomTest>("test");
        test.manager = manager;
        test.members = Text("members", "", 0, 800, Letters.Title with { Markup = false }, 1000);
        Button("arena", -250, -820, Look.Go, "Arena", 460, 150).Calls(manager.LoadArena);
        Button("leave", 250, -820, Look.Blue, "Leave", 460, 150).Calls(test.Leave);
    }
}

[Template("Rooms/TestPlayer1")]
sealed class FirstRoomTestPlayer() : RoomTestPlayer(Cast.Alien(Mood.Happy, 1200));

[Template("Rooms/TestPlayer2")]
sealed class SecondRoomTestPlayer() : RoomTestPlayer(Cast.Robot(Mood.Happy, 1200));

abstract class RoomTestPlayer(Picture figure) : ScreenDesign
{
    public const string Layer = "Room players";

    protected override void Build()
    {
        Here.Layer = Layer;
        Here.Add<PlayerAnimatorManager>();
        Here.Add<Animator>();
        Sprite("figure", figure);
    }
}

sealed class RoomTest : RoomBehaviour
{
    public networkmanager manager;
    public Label members;

    protected override void Start()
    {
        if (Rooms.IsInRoom)
            OnRoomJoined();
        else
            Rooms.Connect(RoomRules.TrialVersion);
    }

    public void Leave()
    {
        if (Rooms.IsInRoom)
            manager.LeaveRoom();
        else
            SceneLoader.Load(0);
    }

    protected internal override void OnReadyToMatch() => Rooms.Match();

    protected internal override void OnRoomJoined()
    {
        manager.Object.Show();
        ShowMembers();
    }

    protected internal override void OnPlayerEntered(RoomPlayer player) => ShowMembers();

    protected internal override void OnPlayerLeft(RoomPlayer player) => ShowMembers();

    protected internal override void OnRoomLeft() => Rooms.Disconnect();

    protected internal override void OnDisconnected(bool isLost) => members.ShowTerm(isLost ? "No connection" : "");

    private void ShowMembers() => members.Text = string.Join(" + ", Rooms.Players.Select(static player => player.Name));
}
