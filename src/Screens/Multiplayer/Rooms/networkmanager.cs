using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

#pragma warning disable CS8981 // Its name is all in small letters.
/// <summary>Gives each player of a room an object of their own when a scene is played there, and leads out of the room.</summary>
public sealed class networkmanager : RoomBehaviour
#pragma warning restore CS8981
{
    private const float Height = 5;

    /// <summary>The template below "Rooms/" for the room's master, and the one for the other. Who is alone gets both.</summary>
    public string? masterTemplate, otherTemplate;

    protected override void Start()
    {
        if (masterTemplate is null)
        {
            GameLog.Error("The player template reference is missing");
            return;
        }
        var isOther = Rooms.IsInRoom && !Rooms.IsMaster;
        Make(isOther ? otherTemplate : masterTemplate);
        if (Rooms.Players.Count == 1)
            Make(otherTemplate);
    }

    public void LoadArena()
    {
        if (!Rooms.IsMaster)
            GameLog.Error("Only the room's master can load a level");
        GameLog.Debug($"Loading the level for {Rooms.Players.Count}");
        Rooms.LoadScene(RoomRules.ArenaScene);
    }

    public void LeaveRoom() => Rooms.Leave();

    protected internal override void OnRoomLeft() => SceneLoader.Load(0);

    protected internal override void OnPlayerEntered(RoomPlayer player) => Report($"{player.Name} entered the room");

    protected internal override void OnPlayerLeft(RoomPlayer player) => Report($"{player.Name} left the room");

    private static void Make(string? template)
    {
        if (template is not null)
            Rooms.Make(template, 0, Height);
    }

    private static void Report(string what) => GameLog.Debug(what + (Rooms.IsMaster ? "; this player is its master" : ""));
}
