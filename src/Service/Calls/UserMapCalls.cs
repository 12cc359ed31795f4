using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Game.Framework;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>The player, the menu's planets with what was reached on each, and how all players compare.</summary>
sealed class UserMapCalls(
    Players players, Planets planets, Progress progress, Percentiles percentiles, Rewards rewards, Outfits outfits, Members members,
    Playlists playlists, PrePostTests tests)
{
    public void AddTo(CallTable calls) => calls.Add("game/user-map", UserMap);

    private Reply UserMap(Call call, Player player)
    {
        var reached = progress.Of(player);
        var tree = Tree(reached);
        if (call.Query("version") == "1.0")
            return Reply.With(FirstShape(tree));
        var classes = members.ShownTo(call, player);
        var map = new JsonObject
        {
            ["profile"] = Profile(call, classes is [] ? player : player with { Role = Members.Role }, reached.Values),
            ["percentile_for_all_games"] = percentiles.OfAll(),
            ["system_planet"] = JsonValue.Create(tree),
            ["playlist"] = playlists.ForMap(player, classes),
        };
        if (tests.ForMap(player, classes) is { } waiting)
            map["pre_post_test"] = waiting;
        return Reply.With(map);
    }

    /// <summary>It is made while the answer is written, when others have the database again.</summary>
    private IEnumerable<UserMap.SystemsData> Tree(Dictionary<string, UserMap.SystemPlanetResultProgress> reached)
    {
        foreach (var system in PlanetTree.Of(planets.All, id => reached.GetValueOrDefault(id) ?? new()))
            yield return system;
    }

    /// <summary>As the first planet menu reads the tree: systems with their planets, without groups and without the player.</summary>
    private static JsonArray FirstShape(IEnumerable<UserMap.SystemsData> tree) =>
    [
        .. tree.Select(system => new JsonObject
        {
            ["system_id"] = system.system_id,
            ["name"] = system.name,
            ["planets"] = new JsonArray([.. system.subsystem!.SelectMany(group => group.planet!).Select(planet => new JsonObject
            {
                ["planet_id"] = planet.planet_id,
                ["name"] = planet.name,
                ["description"] = planet.description,
                ["star"] = planet.Stars(),
                ["subjects"] = Subjects(planet.planet_id!),
                ["enable"] = $"{planet.enable}",
            })]),
        }),
    ];

    private static JsonArray Subjects(string planet) =>
        PlanetTable.Find(planet) is { Ccss.Length: > 0 } row ? [new JsonObject { ["id"] = row.Ccss, ["code"] = row.Ccss }] : [];

    private JsonObject Profile(Call call, Player player, ICollection<UserMap.SystemPlanetResultProgress> reached)
    {
        var stars = reached.Sum(planet => planet.best_stars);
        var (first, second) = Nicknames.Of(player);
        var profile = new JsonObject
        {
            ["first_name"] = player.FirstName,
            ["last_name"] = "",
            ["initial"] = player.Initial,
            ["grade"] = player.Grade,
            ["stars"] = stars,
            ["total_star"] = stars.ToString(),
            ["total_best_stars"] = stars,
            // The game reads it into 32 bits.
            ["total_best_score"] = Math.Min(reached.Sum(planet => (long)planet.best_score), int.MaxValue),
            ["total_play_time"] = player.PlayTime.ToString(),
            // The game takes a map under any other name for another player's.
            ["username"] = call.GameCode,
            ["game_code"] = call.GameCode,
            ["nick_name1"] = first,
            ["nick_name2"] = second,
            ["coin"] = player.Coins.ToString(),
            ["signed_up"] = player.IsGuest ? 0 : 1,
            ["user_type"] = player.IsGuest ? 2 : 1,
            ["user_role"] = player.Role,
            ["user_id"] = players.AccountTagOf(player),
            ["user_country"] = "",
            ["avatar"] = Profiles.Avatar(player),
            ["daily_missions"] = Missions(player),
        };
        // Without it the hub lets the child choose an outfit first.
        if (outfits.Saved(player) is { } outfit)
        {
            profile["avatar_Selection"] = OutfitCalls.Selection(outfit);
            profile["avatar_Selection"]!["gender"] = outfit.gender;
        }
        return profile;
    }

    /// <summary>The hub reads two, always; a number below 100 is none.</summary>
    private JsonArray Missions(Player player)
    {
        var missions = rewards.Missions(player).Select(mission =>
            MissionEntry(int.Parse(mission.Id), mission.Title, rewards.IsDone(player, mission) ? 1 : 0)).ToArray();
        return missions.Length > 0 ? new(missions) : new(MissionEntry(0, "", 0), MissionEntry(0, "", 0));
    }

    private static JsonNode MissionEntry(int planet, string title, int completed) => new JsonObject
    {
        ["planet_id"] = planet, ["game_name"] = title, ["coins"] = Rewards.DailyMission, ["is_completed"] = completed,
    };
}
