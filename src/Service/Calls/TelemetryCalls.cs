using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>What the game tells about itself. A refusal here would only make it tell more.</summary>
sealed class TelemetryCalls(Database data, TimeProvider clock)
{
    private static readonly string[] FeedbackDetails =
    [
        "app_version", "device_name", "device_model", "scene_name", "last_planet_id", "current_planet_id", "current_time_spent", "question_status_list",
    ];

    public void AddTo(CallTable calls)
    {
        // Nobody evaluates what children tap, so nothing of it is kept.
        calls.Add("game/event_tracking", _ => Reply.Done);
        calls.Add("game/app_error_tracking", KeepError);
        calls.Add("total-play-time", KeepPlayTime);
        calls.Add("game/feedback", KeepFeedback);
    }

    /// <summary>The game sends a report again until it is confirmed. It is taken from anybody: wrong codes are reported too.</summary>
    private Reply KeepError(Call call) => data.Do(() =>
    {
        data.Run($"""
            insert into error_report(game_code, error_message, device_name, scene, planet_id)
            values ({call.GameCode}, {call.Field("error_message")}, {call.Field("device_name")}, {call.Field("scene")}, {call.Field("planet_id")})
            on conflict(game_code, error_message) do nothing
            """);
        return Reply.Done;
    });

    private Reply KeepPlayTime(Call call, Player player)
    {
        if (!long.TryParse(call.Field("total_play_time"), out var milliseconds) || milliseconds < 0)
            return Reply.Refused("invalid play time");
        data.Run($"update player set play_time = max(play_time, {milliseconds}) where id = {player.Id}");
        return Reply.Done;
    }

    private Reply KeepFeedback(Call call, Player player)
    {
        var details = new JsonObject();
        foreach (var name in FeedbackDetails)
            details[name] = call.Field(name);
        using var image = new MemoryStream();
        using (var sent = call.File("image")?.OpenReadStream())
            sent?.CopyTo(image);
        data.Run($"""
            insert into feedback(player, sent_at, subject, comment, details, image)
            values ({player.Id}, {clock.GetUtcNow().ToString("u")}, {call.Field("subject")}, {call.Field("comment")}, {details.ToJsonString()}, {(image.Length > 0 ? image.ToArray() : null)})
            """);
        return Reply.Done;
    }
}
