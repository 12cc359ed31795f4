using Tolvik.Engine;
using Tolvik.Game.Contract;
using Profile = Tolvik.Screens.Multiplayer.TolvikMulti_Profile;

namespace Tolvik.Screens.Multiplayer;

// The search: a room, the other child or else a robot, and the way into the duel.
public abstract partial class RoomLobby
{
    private const float Greeting = 1;

    /// <summary>Seconds in which the duel has to open once somebody was found. Another game may greet and then fall silent.</summary>
    private const float LongestMeeting = 10;

    /// <summary>So often another player may go away again before a robot comes.</summary>
    private const int MostLost = 2;

    public FindPlayerPanel findPlayer;
    public MenuPanel sameusernameerrorpanel;

    /// <summary>From Play until the duel opens or the child gives up.</summary>
    private bool isSearching;

    /// <summary>No other player has come yet, and the clock runs.</summary>
    private bool searchingroom;

    /// <summary>Somebody was found, a child or a robot, and the clock runs on until the duel.</summary>
    private bool hasMet;

    private float roomsearchtime;
    private int lost;
    private bool playwithbot, isOpeningDuel;

    /// <summary>What leads into a room, and later into the duel.</summary>
    private Routine? steps;

    /// <summary>Seconds after which a robot comes.</summary>
    protected abstract float SearchTime { get; }

    /// <summary>The Play button.</summary>
    public void Connect()
    {
        if (menu.isAnimating || isSearching)
            return;
        (isSearching, playwithbot, isOpeningDuel, lost) = (true, false, false, 0);
        EnableWays();
        findPlayer.Open();
        steps = StartRoutine(RunConnecting());
    }

    public void cancelsearch()
    {
        StopRoutine(steps);
        isSearching = searchingroom = hasMet = false;
        Rooms.Disconnect();
        findPlayer.Close();
        menu.circle?.Forward();
        EnableWays();
    }

    protected internal override void OnReadyToMatch()
    {
        if (!isSearching)
            return;
        if (playwithbot)
            Rooms.Open(1);
        else
            Rooms.Match();
    }

    protected internal override void OnRoomOpened()
    {
        if (playwithbot)
            steps = StartRoutine(readytostartgame());
    }

    protected internal override void OnRoomJoined() => Greet();

    protected internal override void OnPlayerEntered(RoomPlayer player) => Greet();

    /// <summary>The search goes on. Once the duel is opening, a robot takes their place there.</summary>
    protected internal override void OnPlayerLeft(RoomPlayer player)
    {
        if (!isSearching || playwithbot || isOpeningDuel || Rooms.Duel is not null)
            return;
        if (++lost == MostLost)
        {
            CallRobot();
            return;
        }
        hasMet = false;
        StopRoutine(steps);
        menu.circle?.Forward();
        findPlayer.Look();
        // Two who wait alone, each in a room of their own, would never meet.
        Rooms.Leave();
    }

    protected internal override void OnDisconnected(bool isLost)
    {
        if (!isLost || !isSearching)
            return;
        cancelsearch();
        Profile.TellOfLostConnection();
    }

    protected override void Update()
    {
        if (!searchingroom && !hasMet || Rooms.Duel is not null)
            return;
        roomsearchtime += GameClock.FrameTime;
        if (searchingroom)
            findPlayer.ShowTimeLeft(1 - roomsearchtime / SearchTime);
        if (roomsearchtime < (searchingroom ? SearchTime : LongestMeeting))
            return;
        // Not even the robot's room opens.
        if (playwithbot)
            OnDisconnected(isLost: true);
        else
            CallRobot();
    }

    /// <summary>Connects as soon as the child's outfit is known, since the other child should see it.</summary>
    private IEnumerator<Wait> RunConnecting()
    {
        yield return Wait.Until(() => Outfit is not null);
        if (Rooms.IsConnected)
            OnReadyToMatch();
        else
            Rooms.Connect();
    }

    private void Greet()
    {
        if (playwithbot)
            return;
        (searchingroom, roomsearchtime) = (true, 0);
        CallOthers(nameof(sendzivorerodetails), Outfit!.gender, Outfit.arr_CurrentClothes, Rooms.Me!.Name);
    }

    [RoomCall]
    private void sendzivorerodetails(string gender, string[] str, string senderusername)
    {
        if (!searchingroom)
            return;
        (searchingroom, hasMet, roomsearchtime) = (false, true, 0);
        // The service's word for who came in. The other game may send any name.
        var other = Rooms.Players.First(static player => player != Rooms.Me).Name;
        if (other == Rooms.Me!.Name)
        {
            cancelsearch();
            StartRoutine(RunWhenStill(sameusernameerrorpanel.Open));
            return;
        }
        // The other game may send an empty list of parts.
        var outfit = ZivoreroOutfit.OfAvatar(AvatarPictures.Usual).With(gender, str);
        findPlayer.Meet(other, outfit);
        steps = StartRoutine(readytostartgame());
    }

    private void CallRobot()
    {
        StopRoutine(steps);
        menu.circle?.Forward();
        (searchingroom, hasMet, roomsearchtime, playwithbot) = (false, true, 0, true);
        var outfit = DuelRobot.RandomOutfit();
        StoredSettings.SetText(DuelRobot.OutfitKey, string.Join(' ', outfit));
        findPlayer.Meet(null, new(Outfit!.gender, outfit));
        Rooms.Leave();
    }

    /// <summary>Both see each other for a moment. Who opened the room then opens the duel for both.</summary>
    private IEnumerator<Wait> readytostartgame()
    {
        yield return findPlayer.opponentSlot;
        yield return Greeting;
        StoredSettings.SetInt(PlayedKey, 1);
        if (!Rooms.IsMaster)
            yield break;
        if (menu.circle is { } circle)
            yield return circle.Reverse();
        isOpeningDuel = true;
        Rooms.LoadScene(RoomRules.DuelScene);
    }
}
