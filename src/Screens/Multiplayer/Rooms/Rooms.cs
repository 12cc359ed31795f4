using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// Where children meet. The service seats them; everything that happens in the room is told to each <see cref="RoomBehaviour"/>
/// at a frame's start. docs/rooms.md shows how to use it. Nothing is loaded before the first <see cref="Connect"/>.
/// </summary>
public static class Rooms
{
    private const int FramesPerValue = 6, FramesPerSign = 120;

    private static readonly Shared<Seat> Here = new(static () => new());

    public static bool IsConnected => Here.Value.Link is not null;

    public static bool IsInRoom => Here.Value.Players.Count > 0;

    /// <summary>Null while there is no connection.</summary>
    public static RoomPlayer? Me => Here.Value.Link?.Me;

    /// <summary>The members, this game's player too, in the order in which they came; empty outside a room.</summary>
    public static IReadOnlyList<RoomPlayer> Players => Here.Value.Players;

    /// <summary>Who opened the room, or has stayed longest since.</summary>
    public static RoomPlayer? Master => Here.Value.Players.Find(static player => player.Number == Here.Value.Master);

    public static bool IsMaster => IsInRoom && Master == Me;

    /// <summary>What the service calls the duel whose scene was opened last in this room.</summary>
    public static string? Duel => Here.Value.Duel;

    /// <summary>The scenes that the master opens are opened here too.</summary>
    public static bool FollowsScenes
    {
        get => Here.Value.FollowsScenes;
        set => Here.Value.FollowsScenes = value;
    }

    /// <summary>Ends in <see cref="RoomBehaviour.OnReadyToMatch"/> or <see cref="RoomBehaviour.OnDisconnected"/>. Only those of one version meet.</summary>
    public static void Connect(string version = "1")
    {
        var seat = Here.Value;
        if (seat.Attempt is not null)
            return;
        var attempt = seat.Attempt = new();
        var identity = GameUtilTolv.Identity();
        var waits = RunningGame.Current.Options.FramesPerAnswer > 0;
        var opening = Network.IsUnplugged
            ? Task.FromException<RoomLink>(new IOException("There is no connection"))
            : Task.Run(() => RoomLink.Open(
                new(GameSetting.DOMAIN_NAME_NO_VERSION + RoomRules.Path), version,
                identity[GameUtilTolv.GetApiHeaderXGameCodeKey()], identity.GetValueOrDefault(UserProfileManager.ProofHeader, ""), waits));
        if (waits)
            ((IAsyncResult)opening).AsyncWaitHandle.WaitOne();
        Beside.Run(() => opening, (link, failure) =>
        {
            if (seat.Attempt != attempt)
                link?.Close();
            else if (link is null)
            {
                GameLog.Warning($"The rooms can't be reached: {failure?.Message}");
                Lose();
            }
            else
            {
                seat.Link = link;
                RunningGame.Current.Quitting.Add(link.Close);
                Tell(static behaviour => behaviour.OnReadyToMatch());
                Step();
            }
        });
    }

    /// <summary>Takes a free seat in an open room of this size, or opens one: children who ask at once are seated together.</summary>
    public static void Match(int players = RoomRules.MostPlayers) => Send("Match", players);

    /// <summary>Opens a room, in which others may be seated unless it is for one.</summary>
    public static void Open(int players) => Send("Open", players);

    /// <summary>Ends in <see cref="RoomBehaviour.OnRoomLeft"/>, and then one may look for another room.</summary>
    public static void Leave()
    {
        Here.Value.IsLeaving = true;
        Send("Leave");
    }

    /// <summary>At once; <see cref="RoomBehaviour.OnDisconnected"/> is told at the next frame's start.</summary>
    public static void Disconnect()
    {
        if (Here.Value.Attempt is null)
            return;
        End();
        RunningGame.Current.Post(static () => Tell(static behaviour => behaviour.OnDisconnected(isLost: false)));
    }

    /// <summary>The master lets nobody else in.</summary>
    public static void Shut() => Send("Shut");

    /// <summary>The master hands its role on.</summary>
    public static void HandOn(RoomPlayer player) => Send("HandOn", player.Number);

    /// <summary>The master opens a scene for all members: the duel or the arena. The duel's shuts the room.</summary>
    public static void LoadScene(string name) => Send("LoadScene", name);

    /// <summary>
    /// Makes the template "Rooms/…" in the game of every member, also of those who come later. In this game, too, it appears
    /// only when the service has passed the call on. It is removed when it is destroyed here, or when this player leaves.
    /// Positions are world units.
    /// </summary>
    public static void Make(string template, float x = 0, float y = 0, float z = 0) => Send("Make", template, x, y, z);

    internal static void Send(string method, params object?[] arguments)
    {
        if (Here.Value.Link is { } link)
            link.Send(method, arguments);
        else
            GameLog.Warning($"{method} needs a connection to the rooms");
    }

    internal static void Forget(RoomObject thing)
    {
        if (Here.Value.Things.Remove(thing.Number) && thing.IsMine && IsConnected)
            Send("Remove", thing.Number);
    }

    internal static void Detach(RoomObject thing) => Here.Value.Things.Remove(thing.Number);

    /// <summary>Once a frame, at its start, as long as there is a connection.</summary>
    private static void Step()
    {
        var seat = Here.Value;
        if (seat.Link is not { } link)
            return;
        if (seat.Opening is { IsDone: true } or { Failed: true })
        {
            seat.Opening = null;
            MakeWaiting(seat);
        }
        var (frame, framesPerAnswer) = (GameClock.FrameCount, RunningGame.Current.Options.FramesPerAnswer);
        if (framesPerAnswer > 0 && frame % framesPerAnswer != 0)
        {
            RunningGame.Current.Post(Step);
            return;
        }
        if (framesPerAnswer > 0)
            link.Settle();
        else if (frame % FramesPerSign == 0)
            link.Send("Settle");
        // A new object must have started before it gets its first message.
        while (seat.Link == link && !seat.IsBusy && link.TryTake(out var news))
            Take(seat, news!);
        if (seat.Link != link)
            return;
        if (Network.IsUnplugged || link.IsClosed && !seat.IsBusy)
        {
            Lose();
            return;
        }
        if (frame % FramesPerValue == 0)
            foreach (var thing in seat.Things.Values.ToArray())
                if (thing.IsMine && thing.Values() is { Length: > 0 } values)
                    link.Send("Share", thing.Number, values);
        RunningGame.Current.Post(Step);
    }

    private static void Take(Seat seat, RoomNews news)
    {
        switch (news)
        {
            case RoomNews.Joined joined:
                (seat.Master, seat.Duel, seat.IsLeaving) = (joined.Master, joined.Scene?.Duel, false);
                seat.Players.AddRange(joined.Players);
                if (joined.IsNew)
                    Tell(static behaviour => behaviour.OnRoomOpened());
                Tell(static behaviour => behaviour.OnRoomJoined());
                if (joined.Scene is { } scene)
                    Follow(seat, scene);
                seat.Waiting.AddRange(joined.Things);
                MakeWaiting(seat);
                break;
            case RoomNews.Entered(var player):
                seat.Players.Add(player);
                Tell(behaviour => behaviour.OnPlayerEntered(player));
                break;
            case RoomNews.Gone(var number, var master):
                var gone = seat.Players.Find(player => player.Number == number)!;
                seat.Players.Remove(gone);
                seat.Master = master;
                Tell(behaviour => behaviour.OnPlayerLeft(gone));
                seat.Clear(thing => thing.Owner == gone);
                break;
            case RoomNews.Left:
                seat.LeaveRoom();
                Tell(static behaviour => behaviour.OnRoomLeft());
                if (IsConnected)
                    Tell(static behaviour => behaviour.OnReadyToMatch());
                break;
            case RoomNews.Mastered(var master):
                seat.Master = master;
                break;
            case RoomNews.Called called:
                Call(seat, called);
                break;
            case RoomNews.Made(var thing):
                seat.Waiting.Add(thing);
                MakeWaiting(seat);
                break;
            case RoomNews.Removed(var number):
                seat.Waiting.RemoveAll(thing => thing.Number == number);
                seat.Clear(thing => thing.Number == number);
                break;
            case RoomNews.Shared(var number, var values):
                seat.Things.GetValueOrDefault(number)?.Take(values);
                break;
            // Who is on the way out doesn't follow any more.
            case RoomNews.SceneOpened opened when !seat.IsLeaving:
                seat.Duel = opened.Duel ?? seat.Duel;
                Follow(seat, opened);
                break;
        }
    }

    private static void Follow(Seat seat, RoomNews.SceneOpened scene)
    {
        if (seat.FollowsScenes || IsMaster)
            seat.Opening = SceneLoader.Load(scene.Name);
    }

    /// <summary>What belongs into a scene that is only about to open waits for it.</summary>
    private static void MakeWaiting(Seat seat)
    {
        if (seat.Opening is not null)
            return;
        foreach (var thing in seat.Waiting)
            if (seat.Players.Find(player => player.Number == thing.Owner) is { } owner && RoomObject.Make(thing, owner) is { } made)
                seat.Things[thing.Number] = made;
        seat.Waiting.Clear();
        seat.MadeAt = GameClock.FrameCount;
    }

    private static void Call(Seat seat, RoomNews.Called called)
    {
        var receivers = int.TryParse(called.Target, out var number)
            ? seat.Things.GetValueOrDefault(number)?.Object.All<RoomBehaviour>() ?? []
            : Finder.All<RoomBehaviour>().Where(behaviour => behaviour.Object.Name == called.Target);
        foreach (var behaviour in receivers.ToArray())
            RoomCallAttribute.Call(behaviour, called.Method, called.Arguments);
    }

    private static void Lose()
    {
        End();
        Tell(static behaviour => behaviour.OnDisconnected(isLost: true));
    }

    private static void End()
    {
        var seat = Here.Value;
        if (seat.Link is { } link)
        {
            RunningGame.Current.Quitting.Remove(link.Close);
            link.Close();
        }
        (seat.Link, seat.Attempt) = (null, null);
        seat.LeaveRoom();
    }

    private static void Tell(Action<RoomBehaviour> news)
    {
        foreach (var behaviour in Finder.All<RoomBehaviour>().ToArray())
            if (behaviour.ActiveAndEnabled)
                Safely(() => news(behaviour));
    }

    internal static void Safely(Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            GameLog.Error(exception);
        }
    }

    /// <summary>What this game knows of its room.</summary>
    private sealed class Seat
    {
        public readonly List<RoomPlayer> Players = [];
        public readonly Dictionary<int, RoomObject> Things = [];
        public readonly List<RoomThing> Waiting = [];
        public object? Attempt;
        public RoomLink? Link;
        public int Master;
        public string? Duel;
        public bool FollowsScenes = true, IsLeaving;
        public SceneLoad? Opening;
        public int MadeAt;

        public bool IsBusy => Opening is not null || MadeAt == GameClock.FrameCount;

        public void LeaveRoom()
        {
            Players.Clear();
            Waiting.Clear();
            (Opening, Duel, FollowsScenes, IsLeaving) = (null, null, true, false);
            Clear(static _ => true);
        }

        public void Clear(Func<RoomObject, bool> isGone)
        {
            Waiting.RemoveAll(thing => !Players.Exists(player => player.Number == thing.Owner));
            foreach (var thing in Things.Values.Where(isGone).ToArray())
            {
                Things.Remove(thing.Number);
                thing.Object.Destroy();
            }
        }
    }
}
