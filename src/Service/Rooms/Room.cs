using Tolvik.Game.Contract;

namespace Tolvik.Service.Rooms;

/// <summary>A game that is connected to the rooms.</summary>
/// <param name="patience">A game that takes nothing for so long is cut off.</param>
sealed class Member(string connection, string playerId, string version, RoomPlayer player, TimeSpan patience, Action hangUp)
{
    public string Connection => connection;
    public string PlayerId => playerId;
    public string Version => version;
    public RoomPlayer Player => player;
    public Room? Room { get; set; }

    /// <summary>How many others have left this game alone without a duel.</summary>
    public int TimesLeftAlone { get; set; }

    /// <summary>The last message to this game. It is done once the line has taken it and all before it, which is at once for some hundreds.</summary>
    public Task LastSent { get; private set; } = Task.CompletedTask;

    public void HangUp() => hangUp();

    public void Send(Func<Task> send) => LastSent = HangUpUnlessTaken(send());

    private async Task HangUpUnlessTaken(Task message)
    {
        try
        {
            await message.WaitAsync(patience);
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

    /// <summary>
    /// Whoever waits here and was left twice may catch children and never play. A lobby doesn't wait for a third: it brings a robot.
    /// </summary>
    public bool Takes(Member member, int players) =>
        HasSeat && version == member.Version && size == players && Members[0].TimesLeftAlone < 2;

    /// <summary>That player is alone here and waits for another.</summary>
    public bool IsWaitedInBy(string playerId) => HasSeat && Members is [var alone] && alone.PlayerId == playerId;
}
