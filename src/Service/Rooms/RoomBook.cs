using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Rooms;

/// <summary>
/// Who sits in which room, and what each may do there: members call, owners share values, the master lets in, hands on and opens
/// scenes. What isn't allowed does nothing. All that happens in a room reaches its members in one order.
/// </summary>
sealed class RoomBook(IHubContext<RoomHub> hub, LocalServiceOptions options)
{
    /// <summary>How many objects one member may make. Games make two.</summary>
    private const int MostThings = 20;

    /// <summary>How many games of one player are connected: on two machines, and where a connection was lost a moment ago.</summary>
    private const int MostOfPlayer = 3;

    private readonly Lock gate = new();
    private readonly Dictionary<string, Member> members = [];

    /// <summary>The oldest first.</summary>
    private readonly List<Room> rooms = [];
    private int lastPlayer, lastThing;

    public RoomPlayer Enter(string connection, string playerId, string name, string version, Action hangUp)
    {
        lock (gate)
        {
            Quit(connection);
            var own = members.Values.Where(other => other.PlayerId == playerId).OrderByDescending(other => other.Player.Number);
            foreach (var oldest in own.Skip(MostOfPlayer - 1))
                oldest.HangUp();
            var member = new Member(connection, playerId, version, new(++lastPlayer, name), options.RoomSilence, hangUp);
            members[connection] = member;
            return member.Player;
        }
    }

    public void Quit(string connection)
    {
        lock (gate)
            if (members.Remove(connection, out var member))
                Leave(member);
    }

    /// <summary>Who sends faster than the others in the room take it has to wait for this.</summary>
    public Task CatchingUp(string connection)
    {
        lock (gate)
            return !members.TryGetValue(connection, out var member) ? Task.CompletedTask
                : Task.WhenAll((member.Room?.Members ?? [member]).Select(static each => each.LastSent));
    }

    public void Match(string connection, int players) => As(connection, member =>
    {
        players = Math.Clamp(players, 1, RoomRules.MostPlayers);
        // In the newest room a child has just asked for company. Who has waited for long may want none.
        if (member.Room is null)
            Seat(member, rooms.FindLast(room => room.Takes(member, players)), players);
    });

    public void Open(string connection, int players) => As(connection, member =>
    {
        if (member.Room is null)
            Seat(member, null, Math.Clamp(players, 1, RoomRules.MostPlayers));
    });

    public void Leave(string connection) => InRoom(connection, (member, _) => Release(member));

    public void Shut(string connection) => AsMaster(connection, static (_, room) => room.IsShut = true);

    public void HandOn(string connection, int player) => AsMaster(connection, (_, room) =>
    {
        if (room.Members.Find(member => member.Player.Number == player) is not { } next)
            return;
        room.Master = next;
        Tell(room, new RoomNews.Mastered(player));
    });

    public void Call(string connection, string target, string method, bool toAll, JsonElement[] arguments) => InRoom(connection, (member, room) =>
        Tell(room, new RoomNews.Called(target, method, arguments), except: toAll ? null : member));

    public void Make(string connection, string template, float x, float y, float z) => InRoom(connection, (member, room) =>
    {
        if (room.Things.Values.Count(made => made.Owner == member.Player.Number) == MostThings)
            return;
        var thing = new RoomThing(++lastThing, template, member.Player.Number, x, y, z);
        room.Things[thing.Number] = thing;
        Tell(room, new RoomNews.Made(thing));
    });

    public void Remove(string connection, int thing) => AsOwner(connection, thing, (member, room, _) =>
    {
        room.Things.Remove(thing);
        Tell(room, new RoomNews.Removed(thing), except: member);
    });

    public void Share(string connection, int thing, JsonElement[] values) => AsOwner(connection, thing, (member, room, known) =>
    {
        room.Things[thing] = known with { Values = values };
        Tell(room, new RoomNews.Shared(thing, values), except: member);
    });

    /// <summary>A room has one duel, since each scene that opens takes the other child out of the one before.</summary>
    /// <returns>Who plays, if a duel begins with it.</returns>
    public (string Duel, string[] Players)? LoadScene(string connection, string name)
    {
        (string, string[])? begun = null;
        AsMaster(connection, (_, room) =>
        {
            if (room.Scene?.Duel is not null || name != RoomRules.DuelScene && !(name == RoomRules.ArenaScene && room.IsOfTrial))
                return;
            var duel = name == RoomRules.DuelScene ? Players.NewId() : null;
            room.Scene = new(name, duel);
            if (duel is not null)
            {
                room.IsShut = true;
                begun = (duel, [.. room.Members.Select(member => member.PlayerId)]);
            }
            Tell(room, room.Scene);
        });
        return begun;
    }

    public void Settle(string connection) => As(connection, member => Tell(member, new RoomNews.Settled()));

    private void Seat(Member member, Room? room, int size)
    {
        var isNew = room is null;
        if (room is null)
        {
            // A player waits in one room alone, since each of them would take a child who looks for somebody.
            foreach (var former in rooms.FindAll(other => other.IsWaitedInBy(member.PlayerId)))
                Release(former.Members[0]);
            rooms.Add(room = new(member.Version, size) { Master = member });
        }
        Tell(room, new RoomNews.Entered(member.Player));
        room.Members.Add(member);
        member.Room = room;
        Tell(member, new RoomNews.Joined(
            [.. room.Members.Select(each => each.Player)], room.Master!.Player.Number, isNew, [.. room.Things.Values], room.Scene));
    }

    private void Release(Member member)
    {
        Leave(member);
        Tell(member, new RoomNews.Left());
    }

    private void Leave(Member member)
    {
        if (member.Room is not { } room)
            return;
        member.Room = null;
        room.Members.Remove(member);
        foreach (var thing in room.Things.Values.Where(thing => thing.Owner == member.Player.Number).ToArray())
            room.Things.Remove(thing.Number);
        if (room.Members is not [var next, ..])
        {
            rooms.Remove(room);
            return;
        }
        if (room.Master == member)
            room.Master = next;
        if (room.Scene is null && !room.IsOfTrial)
            next.TimesLeftAlone++;
        Tell(room, new RoomNews.Gone(member.Player.Number, room.Master!.Player.Number));
    }

    private void As(string connection, Action<Member> act)
    {
        lock (gate)
            if (members.TryGetValue(connection, out var member))
                act(member);
    }

    private void InRoom(string connection, Action<Member, Room> act) => As(connection, member =>
    {
        if (member.Room is { } room)
            act(member, room);
    });

    private void AsMaster(string connection, Action<Member, Room> act) => InRoom(connection, (member, room) =>
    {
        if (room.Master == member)
            act(member, room);
    });

    private void AsOwner(string connection, int thing, Action<Member, Room, RoomThing> act) => InRoom(connection, (member, room) =>
    {
        if (room.Things.TryGetValue(thing, out var known) && known.Owner == member.Player.Number)
            act(member, room, known);
    });

    private void Tell(Room room, RoomNews news, Member? except = null)
    {
        foreach (var member in room.Members)
            if (member != except)
                Tell(member, news);
    }

    private void Tell(Member member, RoomNews news) =>
        member.Send(() => hub.Clients.Client(member.Connection).SendCoreAsync(RoomRules.Hear, [new[] { news }]));
}
