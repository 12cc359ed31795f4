using Tolvik.Game.Contract;

namespace Tolvik.Service.Rooms;

/// <summary>A game that is connected to the rooms.</summary>
sealed class Member(string connection, string playerId, string version, RoomPlayer player, Action hangUp)
{
    /// <summary>More than a game that takes anything at all ever has before it.</summary>
    private const int LongestLine = 500;

    private int inLine;

    public string Connection => connection;
    public string PlayerId => playerId;
    public string Version => version;
    public RoomPlayer Player => player;
    public Room? Room { get; set; }

    /// <summary>Nobody waits for a slow one: what is sent stands in line. Who lets too much gather there is cut off.</summary>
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
