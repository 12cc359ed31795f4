using Tolvik.Game.Contract;

namespace Tolvik.Service.Rooms;

/// <summary>A game that is connected to the rooms.</summary>
sealed class Member(string connection, string playerId, string version, RoomPlayer player)
{
    public string Connection => connection;
    public string PlayerId => playerId;
    public string Version => version;
    public RoomPlayer Player => player;
    public Room? Room { get; set; }
}

sealed class Room(string version, int size)
{
    /// <summary>In the order in which they came.</summary>
    public List<Member> Members { get; } = [];

    public Dictionary<int, RoomThing> Things { get; } = [];
    public Member? Master { get; set; }
    public bool IsShut { get; set; }
    public RoomNews.SceneOpened? Scene { get; set; }

    public bool Takes(Member member, int players) =>
        !IsShut && version == member.Version && size == players && Members.Count < size;
}
