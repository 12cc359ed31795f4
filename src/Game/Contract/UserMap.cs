using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Contract;

/// <summary>
/// What the service knows of a player: profile, planets with their stars, percentiles, playlists. Property names are the
/// service's keys, and texts stay texts also where they hold a number.
/// </summary>
public static class UserMap
{
    private static readonly Shared<JsonResponsePSM?> InUse = new(() => null);

    /// <summary>The map in use; null until a menu or the hub has read one. Its player's face is the one that games and races show.</summary>
    public static JsonResponsePSM? currentUserMapResponse
    {
        get => InUse.Value;
        set
        {
            InUse.Value = value;
            if (value?.data?.profile?.avatar?.id is { } avatar)
                StoredSettings.SetText(AvatarPictures.StoredKey, avatar);
        }
    }

    /// <summary>A planet's entry in the map in use; an empty one where it has none.</summary>
    /// <exception cref="FormatException">An id on the way is no number.</exception>
    public static SystemPlanets GetGameData(int system_id, int subsystem_id, int planet_id) =>
        currentUserMapResponse?.data?.system_planet?.Find(system => Is(system.system_id, system_id))
            ?.subsystem?.Find(subsystem => Is(subsystem.subsystem_id, subsystem_id))
            ?.planet?.Find(planet => Is(planet.planet_id, planet_id)) ?? new();

    /// <summary>Null for a damaged text. The tree comes whole: no list is missing, and each planet's id is a plain number.</summary>
    public static JsonResponsePSM? Read(string text)
    {
        JsonResponsePSM? reply;
        try
        {
            reply = GameJson.Read<JsonResponsePSM>(text);
        }
        catch (JsonException)
        {
            return null;
        }
        if (reply?.data is not { } map)
            return reply;
        map.percentile_for_all_games = [.. map.percentile_for_all_games?.Where(row => row is not null) ?? []];
        foreach (var system in map.system_planet = Whole(map.system_planet))
            foreach (var subsystem in system.subsystem = Whole(system.subsystem))
                subsystem.planet = Whole(subsystem.planet).FindAll(planet => int.TryParse(planet.planet_id, NumberStyles.None, null, out _));
        return reply;
    }

    private static List<T> Whole<T>(List<T>? list) where T : new() => list?.ConvertAll(entry => entry ?? new()) ?? [];

    private static bool Is(string? text, int id) => int.Parse(text ?? "", CultureInfo.InvariantCulture) == id;

    public class JsonResponsePSM
    {
        public string? status { get; set; }
        public MainSystemDataAPI? data { get; set; }
        public string? message { get; set; }
    }

    public class MainSystemDataAPI
    {
        public UserProfile? profile { get; set; }
        public PercentileCalculator.PercentileInfo[]? percentile_for_all_games { get; set; }
        public List<SystemsData>? system_planet { get; set; }
        public PlaylistJsonResponse? playlist { get; set; }

        /// <summary>Null while no test of the child's class waits.</summary>
        public WaitingTest? pre_post_test { get; set; }
    }

    /// <param name="type">"pretest" or "posttest".</param>
    public sealed record WaitingTest(string? grade, string? topic, string? type);

    public class UserProfile
    {
        public string? first_name { get; set; }
        public string? last_name { get; set; }
        public string? initial { get; set; }
        public string? grade { get; set; }
        public int stars { get; set; }
        public int total_best_stars { get; set; }
        public int total_best_score { get; set; }

        /// <summary>In milliseconds.</summary>
        public string? total_play_time { get; set; }

        /// <summary>The game code.</summary>
        public string? username { get; set; }
        public string? nick_name1 { get; set; }
        public string? nick_name2 { get; set; }
        public string? coin { get; set; }

        /// <summary>0 for a player without an account.</summary>
        public int signed_up { get; set; }

        /// <summary>2 for a player without an account: what the older menus read.</summary>
        public int user_type { get; set; }

        /// <summary>The stars of all planets, for the older menus.</summary>
        public string? total_star { get; set; }

        /// <summary>Of the account, such as "teacher" or "parent".</summary>
        public string? user_role { get; set; }
        public string? user_id { get; set; }
        public string? user_country { get; set; }
        public UserAvatarInfo? avatar { get; set; }
        public List<DailyMission>? daily_missions { get; set; }
        public UserAvatarSelection? avatar_Selection { get; set; }
    }

    public class UserAvatarInfo
    {
        /// <summary>"999" until one was chosen.</summary>
        public string? id { get; set; }
        public string? name { get; set; }
        public string? filename { get; set; }
    }

    public class SystemsData
    {
        public string? system_id { get; set; }
        public string? name { get; set; }
        public List<SubSystems>? subsystem { get; set; }
    }

    public class SubSystems
    {
        public string? subsystem_id { get; set; }
        public string? subsystem_name { get; set; }
        public List<SystemPlanets>? planet { get; set; }
    }

    public class SystemPlanets
    {
        public string? planet_id { get; set; }

        public string? name { get; set; }

        /// <summary>A term.</summary>
        public string? description { get; set; }

        [JsonIgnore]
        public string Term => PlanetEntry.TermOf(name, planet_id);

        /// <summary>Used where there is no <see cref="result_progress"/>.</summary>
        public string? star { get; set; }
        public int enable { get; set; }
        public int playable { get; set; }
        public SystemPlanetResultProgress? result_progress { get; set; }
    }

    public class SystemPlanetResultProgress
    {
        public int best_stars { get; set; }
        public int best_score { get; set; }
    }

    public class DailyMission
    {
        public int planet_id { get; set; }
        public string? game_name { get; set; }

        [JsonIgnore]
        public string Term => PlanetEntry.TermOf(game_name, $"{planet_id}");
        public int coins { get; set; }
        public int is_completed { get; set; }
    }

    public class UserAvatarSelection
    {
        public string? gender { get; set; }
        public UserAvatarSkin? skin { get; set; }
        public UserAvatarHat? hat { get; set; }
        public UserAvatarEye? eye { get; set; }
        public UserAvatarClothes? clothes { get; set; }
    }

    public class UserAvatarPart
    {
        public string? path { get; set; }
        public string? name { get; set; }
    }

    public class UserAvatarSkin
    {
        public string? id { get; set; }
        public UserAvatarPart? body { get; set; }
        public UserAvatarPart? arm { get; set; }
        public UserAvatarPart? leg { get; set; }
    }

    public class UserAvatarHat
    {
        public string? id { get; set; }
        public UserAvatarPart? hat { get; set; }
        public UserAvatarPart? helmet { get; set; }
    }

    public class UserAvatarEye
    {
        public string? id { get; set; }
        public UserAvatarPart? eye { get; set; }
        public UserAvatarPart? eyebrow { get; set; }
    }

    public class UserAvatarClothes
    {
        public string? id { get; set; }
        public UserAvatarPart? shirt { get; set; }
        public UserAvatarPart? pants { get; set; }
        public UserAvatarPart? sleeve { get; set; }
        public UserAvatarPart? shoe { get; set; }
        public UserAvatarPart? front { get; set; }
        public UserAvatarPart? back { get; set; }
    }
}
