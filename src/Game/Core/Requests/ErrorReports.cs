using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>What the service is told of a failed call.</summary>
public class ErrorTrackingData
{
    public string device_name { get; set; }
    public string scene { get; set; }

    /// <summary>JSON: what was called, and what came back.</summary>
    public string error_message { get; set; }
    public string planet_id { get; set; }

    /// <summary>Who met the error; it stands in the waiting file only and goes out as the identity header.</summary>
    public string? game_code { get; set; }
}

/// <summary>
/// Reports of failed calls. Each is written down before it is sent and crossed out when the service has it, so none is
/// lost, whenever the program ends. The file holds one report a line. After a summer without the service there are
/// thousands, and only the newest go on waiting.
/// </summary>
static class ErrorReports
{
    private const string FileName = "/ErrorTrackingPendingData.txt";

    private const int MostWaiting = 100;

    private static readonly Shared<HashSet<string>> OnTheWay = new(() => []);

    /// <summary>Confirmed, or impossible to read. They are crossed out together, since the whole file is written each time.</summary>
    private static readonly Shared<HashSet<string>> Settled = new(() => []);

    public static void Add(ApiCall call, string began, ResponseStatusType status, string text)
    {
        var report = GameJson.Write(new ErrorTrackingData
        {
            device_name = $"{GameUtilTolv.GetDeviceName()} ( {Engine.Device.Model} )",
            scene = SceneLoader.ActiveName,
            error_message = Describe(call, began, status, text).ToJsonString(GameJson.Options),
            planet_id = GameManager_Tolvik.currentPlanetID.ToString(),
            game_code = UserProfileManager.GetCurrentLoggedInGameCode(),
        });
        DataFiles.Write(FileName, string.Join('\n', [.. Waiting(), report]));
        if (GameSetting.isOnline)
            Send(report);
    }

    public static void SendWaiting()
    {
        foreach (var report in Waiting())
            Send(report);
    }

    public static void Forget() => DataFiles.Write(FileName, "");

    private static string[] Waiting() =>
        [.. (DataFiles.Read(FileName) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).TakeLast(MostWaiting).Except(Settled.Value)];

    private static void Send(string postedData)
    {
        if (!OnTheWay.Value.Add(postedData))
            return;
        ErrorTrackingData? data;
        try
        {
            data = GameJson.Read<ErrorTrackingData>(postedData);
        }
        catch (JsonException exception)
        {
            GameLog.Warning("An error report can't be read: " + exception.Message);
            data = null;
        }
        if (data is not { device_name: not null, scene: not null, error_message: not null, planet_id: not null })
        {
            End(postedData, isSettled: true);
            return;
        }
        var headers = GetHeaders(RequestMethodType.POST).Concat(GameUtilTolv.Identity(data.game_code)).ToDictionary();
        var form = new Dictionary<string, string>
        {
            ["device_name"] = data.device_name, ["scene"] = data.scene, ["error_message"] = data.error_message, ["planet_id"] = data.planet_id,
        };
        // Straight through the processor, so that a report is never itself reported.
        WWWProcessor.CallAPI(GameSetting.DOMAIN_NAME + "game/app_error_tracking", form, headers,
            (status, _) => End(postedData, isSettled: status == ResponseStatusType.SUCCESS));
    }

    private static void End(string report, bool isSettled)
    {
        OnTheWay.Value.Remove(report);
        if (isSettled)
            Settled.Value.Add(report);
        if (OnTheWay.Value.Count == 0 && Settled.Value.Count > 0 && DataFiles.Write(FileName, string.Join('\n', Waiting())))
            Settled.Value.Clear();
    }

    private static JsonObject Describe(ApiCall call, string began, ResponseStatusType status, string text)
    {
        var report = new JsonObject { ["url"] = call.Url, ["error_time"] = began };
        if (call.Headers is { } headers)
            report["headers"] = Texts(headers);
        if (call.Form is { } form)
            report["form_parameters"] = Texts(form);
        if (call.Files is { } files)
            report["form_binary_data"] = new JsonObject(files.Select(file => KeyValuePair.Create(file.Key, (JsonNode?)file.Value.ToString())));
        report["response"] = Response(status, text);
        return report;
    }

    private static JsonObject Texts(Dictionary<string, string> texts) =>
        new(texts.Select(text => KeyValuePair.Create(text.Key, (JsonNode?)Private.Reported(text.Key, text.Value))));

    private static JsonObject Response(ResponseStatusType status, string text)
    {
        if (status is ResponseStatusType.FAILED_WITH_TIME_OUT or ResponseStatusType.FAILED_WITH_OFFLINE)
            return new() { ["from"] = "client", ["status"] = status == ResponseStatusType.FAILED_WITH_OFFLINE ? "offline" : "time_out" };
        var response = new JsonObject { ["from"] = "server" };
        try
        {
            var reply = GameJson.Read<ServerResponse>(text);
            if (reply?.status != "")
                response["status"] = reply?.status ?? "";
            if (reply?.message != "")
                response["message"] = reply?.message ?? "";
        }
        catch (JsonException exception)
        {
            response["status"] = "500 Internal Server Error";
            response["message"] = exception.Message;
        }
        return response;
    }
}
