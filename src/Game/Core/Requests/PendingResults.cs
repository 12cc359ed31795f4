using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>One result, as it was signed, until the service has it.</summary>
public class JsonOfflineResult
{
    public string planet_id { get; set; }
    public string game_result { get; set; }
    public string random { get; set; }
    public string hash { get; set; }
    public string played_time { get; set; }

    /// <summary>Who earned it. The service learns it from the identity header; results of older versions name nobody.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? game_code { get; set; }

    /// <summary>The teacher's playlist from which the game was played.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? playlist_id { get; set; }

    /// <summary>Where a quiz's or a test's result goes (<see cref="ClassResults"/>); it is not signed and names no planet.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public ResultCall? call { get; set; }

    /// <summary>The present player's, signed with today's date.</summary>
    public static JsonOfflineResult Sign(string planet, string result, string? playedTime = null)
    {
        var random = GameClock.Now.Date.ToString(CultureInfo.InvariantCulture);
        return new()
        {
            planet_id = planet, game_result = result, random = random, hash = GameUtilTolv.GetPostResultHash(result, random),
            played_time = playedTime!, game_code = UserProfileManager.GetCurrentLoggedInGameCode(),
        };
    }

    internal JsonOfflineResult ForService() => new()
    {
        planet_id = planet_id, game_result = game_result, random = random, hash = hash, played_time = played_time, playlist_id = playlist_id,
    };

    internal bool IsSameAs(JsonOfflineResult other) =>
        (planet_id, game_result, hash, played_time, game_code) ==
        (other.planet_id, other.game_result, other.hash, other.played_time, other.game_code);
}

public class JsonOfflineResultArr
{
    [JsonRequired]
    public List<JsonOfflineResult> offlineResultArr { get; set; } = [];
}

/// <summary>
/// Every result is written down before it is sent and crossed out when the service has confirmed it. So none is lost,
/// whenever the program ends; the service keeps one that reaches it twice only once.
/// </summary>
public static class PendingResults
{
    /// <summary>The service takes no more of them in one call.</summary>
    public const int MostAtOnce = 50;

    private static readonly Shared<JsonOfflineResult?> Newest = new(() => null);

    /// <summary>
    /// Results that the disk had no room for. They are sent like the others, and written with the next one or at the end.
    /// </summary>
    private static readonly Shared<List<JsonOfflineResult>> Unwritten = new(() =>
    {
        RunningGame.Current.Quitting.Add(WriteUnwritten);
        return [];
    });

    public static List<JsonOfflineResult> All => [.. DataFiles.Load(GameSetting.PendingFile, Parse) ?? [], .. Unwritten.Value];

    /// <summary>The one written down last, whatever became of it.</summary>
    public static JsonOfflineResult? Latest { get => Newest.Value; set => Newest.Value = value; }

    public static bool Add(JsonOfflineResult result)
    {
        Latest = result;
        Unwritten.Value.Add(result);
        return Write(All);
    }

    public static void Remove(IReadOnlyCollection<JsonOfflineResult> confirmed)
    {
        var left = All;
        foreach (var result in confirmed)
            if (left.FindIndex(result.IsSameAs) is >= 0 and var place)
            {
                Unwritten.Value.Remove(left[place]);
                left.RemoveAt(place);
            }
        if (left.Count > 0)
            Write(left);
        else
            GameSetting.Reset();
    }

    /// <summary>A player's results follow them to a new game code; null drops them.</summary>
    public static void Reassign(string from, string? to)
    {
        var all = All;
        var theirs = all.FindAll(result => result.game_code == from);
        if (theirs.Count == 0)
            return;
        if (to is null)
            Remove(theirs);
        else
        {
            theirs.ForEach(result => result.game_code = to);
            Write(all);
        }
    }

    private static void WriteUnwritten()
    {
        if (Unwritten.Value.Count > 0)
            Write(All);
    }

    private static bool Write(List<JsonOfflineResult> results)
    {
        var isWritten = GameSetting.WritePendingPost(GameJson.Write(new JsonOfflineResultArr { offlineResultArr = results }));
        if (isWritten)
            Unwritten.Value.Clear();
        return isWritten;
    }

    private static List<JsonOfflineResult> Parse(string text) =>
        string.IsNullOrWhiteSpace(text) ? []
        : GameJson.Read<JsonOfflineResultArr>(text)?.offlineResultArr is { } results &&
            results.TrueForAll(IsWhole) ? results
        : throw new JsonException("It holds what is no result.");

    private static bool IsWhole(JsonOfflineResult? result) =>
        result is { planet_id: not null, game_result: not null, hash: not null, call: null or { path: not null, field: not null } };
}
