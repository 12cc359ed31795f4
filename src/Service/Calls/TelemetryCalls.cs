using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>
/// What the game tells about itself. After a refusal it would only tell more, so nothing is refused: what is too long is
/// cut, and the newest reports replace the oldest.
/// </summary>
sealed class TelemetryCalls(Database data, TimeProvider clock)
{
    private const int LongestName = 200, LongestText = 4000, LargestImage = 2_000_000;
    private const int ReportsKept = 250, FeedbackKept = 100, ImagesKept = 4;

    private static readonly string[] FeedbackDetails =
    [
        "app_version", "device_name", "device_model", "scene_name", "last_planet_id", "current_planet_id", "current_time_spent",
    ];

    public void AddTo(CallTable calls)
    {
        // Nobody evaluates what children tap, so nothing of it is kept.
        calls.Add("game/event_tracking", _ => Reply.Done);
        calls.Add("game/app_error_tracking", KeepError, mayBeLarge: true);
        calls.Add("total-play-time", KeepPlayTime);
        calls.Add("game/feedback", KeepFeedback, mayBeLarge: true);
    }

    /// <summary>The game sends a report again until it is confirmed. It is taken from anybody: wrong codes are reported too.</summary>
    private Reply KeepError(Call call) => data.Do(() =>
    {
        // It may have waited on a device since before the deletion.
        if (Deletions.SuccessorOf(data, call.GameCode) != null)
            return Reply.Done;
        data.Run($"""
            insert into error_report(game_code, error_message, device_name, scene, planet_id)
            values ({Cut(call.GameCode)}, {Cut(call.Field("error_message"), LongestText)},
                {Cut(call.Field("device_name"))}, {Cut(call.Field("scene"))}, {Cut(call.Field("planet_id"))})
            on conflict(game_code, error_message) do nothing
            """);
        data.Run($"delete from error_report where id <= (select id from error_report order by id desc limit 1 offset {ReportsKept})");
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
            details[name] = Cut(call.Field(name));
        details["question_status_list"] = Cut(call.Field("question_status_list"), 2 * LongestText);
        using var image = new MemoryStream();
        using (var sent = call.File("image") is { Length: <= LargestImage } file ? file.OpenReadStream() : null)
            sent?.CopyTo(image);
        data.Run($"""
            insert into feedback(player, sent_at, subject, comment, details, image)
            values ({player.Id}, {clock.GetUtcNow().ToString("u")}, {Cut(call.Field("subject"))}, {Cut(call.Field("comment"), LongestText)},
                {details.ToJsonString()}, {(image.Length > 0 ? image.ToArray() : null)})
            """);
        data.Run($"""
            delete from feedback where id <= (select id from feedback order by id desc limit 1 offset {FeedbackKept});
            update feedback set image = null
            where id in (select id from feedback where image is not null order by id desc limit -1 offset {ImagesKept})
            """);
        return Reply.Done;
    }

    private static string Cut(string text, int length = LongestName) => text.Length > length ? text[..length] : text;
}
