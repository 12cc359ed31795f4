using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Game.Core;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>Results as they are made, those kept while there was no connection, and those of practice mode.</summary>
sealed class ResultCalls(Players players, ResultBook results)
{
    public void AddTo(CallTable calls)
    {
        calls.AddResult("game/play/{planet}/result", Result, mayBeLarge: true);
        calls.AddResult("game/play/push-result", Pushed, mayBeLarge: true);
        calls.Add("game/play/result-offline", PracticeCount);
        calls.Add("game/play/{planet}/result-offline", call => Practice(call, calls), mayBeLarge: true);
        // Before a game relies on this service, it asks here whether its results will be taken.
        calls.Add(ServiceCheck.Path, call =>
            results.IsSigned(ServiceCheck.SignedText, call.Field("random"), call.Field("hash")) ? Reply.Done : Reply.Unauthorised);
    }

    private Reply Result(Call call, Player player) => Answer([results.Keep(player, call.Part("planet"), call.Field("game_result"),
        call.Field("random"), call.Field("hash"), call.Field("played_time"), call.Field("playlist_id"))]);

    private Reply Pushed(Call call, Player player) => Read(call.Field("result"), sent => sent.GetArrayLength() > PendingResults.MostAtOnce
        ? Reply.UnreadableResult
        : Answer([.. sent.EnumerateArray().Select(entry => results.Keep(
            player, Text(entry, "planet_id"), Text(entry, "game_result"), Text(entry, "random"), Text(entry, "hash"),
            Text(entry, "played_time"), Text(entry, "playlist_id")))]));

    /// <summary>A claim may hold weeks of play. It is kept in parts, so that others are answered in between.</summary>
    private Reply Practice(Call call, CallTable calls) => Read(call.Field("game_result"), sent =>
    {
        List<Kept> kept = [];
        foreach (var part in sent.GetProperty("all_game_results").EnumerateArray().Chunk(PendingResults.MostAtOnce))
        {
            var reply = calls.OfPlayer((_, player) =>
            {
                // Signed as it was written, so it is checked as it was sent.
                kept.AddRange(part.Select(entry => results.KeepPractice(
                    player, call.Part("planet"), entry.GetProperty("game_result").GetRawText(), Text(entry, "random"), Text(entry, "hash"))));
                return kept.Contains(Kept.Later) ? Reply.Later : Reply.Done;
            })(call);
            if (reply != Reply.Done)
                return reply;
        }
        return Answer([.. kept]) is { Succeeded: false } refusal ? refusal : calls.OfPlayer(Balance)(call);
    });

    /// <summary>Only says how many games were passed.</summary>
    private Reply PracticeCount(Call call, Player player)
    {
        var count = call.Field("number_of_game_pass");
        if (!results.IsSigned($"\"{count}\"", call.Field("random"), call.Field("hash")))
            return Reply.Unauthorised;
        if (!int.TryParse(count, out var passed) || passed is < 0 or > 10_000)
            return Reply.UnreadableResult;
        var kept = results.Remember(player, "", call.Field("hash"), "", adaptive: false, score: 0);
        if (kept == Kept.Yes)
            players.Pay(player, passed * Rewards.PracticePass);
        return kept == Kept.Later ? Reply.Later : Balance(call, player);
    }

    private Reply Balance(Call call, Player player) => Reply.With(new JsonObject
    {
        ["profile"] = new JsonObject { ["username"] = call.GameCode, ["coins"] = players.ById(player.Id)!.Coins },
    });

    private static Reply Read(string json, Func<JsonElement, Reply> answer)
    {
        try
        {
            using var sent = JsonDocument.Parse(json);
            return answer(sent.RootElement);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            return Reply.UnreadableResult;
        }
    }

    /// <summary>
    /// One answer for all results that were sent. After a success the game forgets them, also a spoilt one among them: it
    /// can never be kept, and refusing all for it would hold the good ones back for ever.
    /// </summary>
    private static Reply Answer(Kept[] kept) =>
        kept.Contains(Kept.Later) ? Reply.Later :
        kept.Length == 0 || kept.Any(one => one is Kept.Yes or Kept.Known) ? Reply.Done :
        kept.Contains(Kept.WrongHash) ? Reply.Unauthorised with { Message = "wrong hash" } : Reply.UnreadableResult;

    private static string Text(JsonElement entry, string name) => entry.TryGetProperty(name, out var value) ? value.ToString() : "";
}
