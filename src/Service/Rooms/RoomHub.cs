using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Rooms;

/// <summary>What a game may send. Those of one connection are done one after the other.</summary>
sealed class RoomHub(RoomBook book, Database data, Players players, PublicNames names, Duels duels, Tries tries) : Hub
{
    private string Me => Context.ConnectionId;

    /// <summary>
    /// Has to come first: without it no other call does anything. A login name isn't enough, since classmates know it.
    /// </summary>
    public RoomPlayer Enter(string version, string gameCode, string proof)
    {
        var (id, name) = data.Do(() => players.Find(gameCode) is { } player && players.IsCaller(player, gameCode, proof)
            ? (player.Id, names.Of(player))
            : throw new HubException("unknown player"));
        Context.Items[nameof(Player)] = id;
        return book.Enter(Me, id, name, version, Context.Abort);
    }

    public void Match(int size) => book.Match(Me, size);

    public void Open(int size) => book.Open(Me, size);

    public void Leave() => book.Leave(Me);

    public void Shut() => book.Shut(Me);

    public void HandOn(int player) => book.HandOn(Me, player);

    public void Call(string target, string method, bool toAll, JsonElement[] arguments) => book.Call(Me, target, method, toAll, Plain(arguments));

    public void Make(string template, float x, float y, float z)
    {
        if (!float.IsFinite(x + y + z))
            throw new HubException("there is no such place");
        book.Make(Me, template, x, y, z);
    }

    public void Remove(int thing) => book.Remove(Me, thing);

    public void Share(int thing, JsonElement[] values) => book.Share(Me, thing, Plain(values));

    public void LoadScene(string name)
    {
        if (name == RoomRules.DuelScene && !data.Do(() => tries.Allow(tries.OfDuels($"{Context.Items[nameof(Player)]}"))))
            return;
        if (book.LoadScene(Me, name) is { } begun)
            duels.Begin(begun.Duel, begun.Players);
    }

    public void Settle() => book.Settle(Me);

    public override Task OnConnectedAsync()
    {
        Context.Items[nameof(Pace)] = new Pace();
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        book.Quit(Me);
        return Task.CompletedTask;
    }

    /// <summary>Lets through what games send. Anything else may be impossible to write again, which would cut off whoever is to hear it.</summary>
    private static JsonElement[] Plain(JsonElement[]? sent) => sent is not null && Array.TrueForAll(sent, IsPlain)
        ? sent
        : throw new HubException("only texts, numbers, true, false and lists of texts are passed on");

    private static bool IsPlain(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.True or JsonValueKind.False => true,
        JsonValueKind.Number => float.IsFinite(value.GetSingle()),
        JsonValueKind.Array => value.EnumerateArray().All(IsText),
        _ => IsText(value),
    };

    private static bool IsText(JsonElement value)
    {
        try
        {
            return value.ValueKind == JsonValueKind.String && value.GetString() is not null;
        }
        catch (InvalidOperationException)
        {
            // It holds half a letter.
            return false;
        }
    }
}
