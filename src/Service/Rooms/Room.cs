using Tolvik.Game.Contract;

namespace Tolvik.Service.Rooms;

/// <summary>A game that is connected to the rooms.</summary>
/// <param name="patience">A game that takes nothing for so long is cut off.</param>
sealed class Member(string connection, string playerId, string version, RoomPlayer player, TimeSpan patience, Action hangUp)
{
    /// <summary>Messages that may wait for one game before the others in its room have to wait too.</summary>
    private const int LongestLine = 100;

    private readonly Queue<Task> line = [];
    private Task last = Task.CompletedTask;

    public string Connection => connection;
    public string PlayerId => playerId;
    public string Version => version;
    public RoomPlayer Player => player;
    public Room? Room { get; set; }

    /// <summary>Done as soon as no more than a hundred messages wait for this game.</summary>
    public Task CatchingUp { get; private set; } = Task.CompletedTask;

    public void HangUp() => hangUp();

    /// <summary>Sends a message after those before it. The room doesn't wait for a slow game: its messages stand in line.</summary>
    public void Send(Func<Task> send)
    {
        line.Enqueue(last = SendAfter(last, send));
        if (line.Count > LongestLine)
            CatchingUp = line.Dequeue();
    }

    private async Task SendAfter(Task before, Func<Task> send)
    {
        await before;
        try
        {
            await send().WaitAsync(patience);
        }
        catch (TimeoutException)
        {
            hangUp();
        }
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
