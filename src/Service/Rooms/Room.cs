using Tolvik.Game.Contract;

namespace Tolvik.Service.Rooms;

/// <summary>A game that is connected to the rooms.</summary>
sealed class Member(string connection, string playerId, string version, RoomPlayer player, Action hangUp)
{
    /// <summary>Messages that wait for one game. If there are more, that game takes nothing any more.</summary>
    private const int LongestLine = 500;

    private int inLine;

    public string Connection => connection;
    public string PlayerId => playerId;
    public string Version => version;
    public RoomPlayer Player => player;
    public Room? Room { get; set; }

    /// <summary>
    /// Sends a message to this game. The room doesn't wait for a slow one: its messages stand in line, and if the line gets
    /// too long, the game is cut off.
    /// </summary>
    public async Task Send(Func<Task> send)
    {
        if (Interlocked.Increment(ref inLine) > LongestLine)
        {
            hangUp();
            return;
        }
        await send();
        Interlocked.Decrement(ref inLine);
    }
}

sealed class Room(string version, int size)
{
    /// <summary>In the order in which they came.</summary>
    public List<Member> Members { get; } = [];

    public Dictionary<int, RoomThing> Things { get; } = [];
    public Member? Master { get; set; }
    public bool IsShut { get; set; }
    public RoomNews.SceneOpened? Scene { get; set; }

    public bool IsOfTrial => version == RoomRules.TrialVersion;

    private bool HasSeat => !IsShut && Members.Count < size;

    public bool Takes(Member member, int players) => HasSeat && version == member.Version && size == players;

    /// <summary>That player is alone here and waits for another.</summary>
    public bool IsWaitedInBy(string playerId) => HasSeat && Members is [var alone] && alone.PlayerId == playerId;
}
