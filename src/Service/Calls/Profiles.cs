using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>A player as the login screens and the parents' portal read one. Numbers travel as texts here.</summary>
static class Profiles
{
    private static readonly string[] Grades = ["K", "1", "2", "3", "4", "5", "6", "6+"];

    /// <summary>As it is kept; null for what is no grade.</summary>
    public static string? Grade(string sent) => Grades.FirstOrDefault(grade => grade.Equals(sent, StringComparison.OrdinalIgnoreCase));

    /// <summary>Null for a name that will do.</summary>
    public static string? FlawOfName(string name) =>
        name.Trim() == "" ? AccountRules.NoName : name.Length > AccountRules.LongestName ? AccountRules.TooLong : null;

    public static JsonObject List(IEnumerable<Player> players, Players store) =>
        new() { ["game_profiles"] = new JsonArray([.. players.Select(player => Profile(player, store))]) };

    /// <summary>Without a login the portal shows the code, and a button that claims the player.</summary>
    public static JsonObject Claimable(Player player, Players store)
    {
        var profile = Profile(player, store);
        (profile["user_id"], profile["username"], profile["password"]) = ("", "", "");
        return profile;
    }

    public static JsonObject Profile(Player player, Players store) => new()
    {
        ["id"] = player.Id,
        ["profile_type"] = "",
        ["user_id"] = store.KeyOf(player),
        ["class_id"] = "",
        ["school"] = "",
        ["student_id"] = player.StudentId,
        ["username"] = player.Username,
        ["password"] = store.Password(player),
        ["first_name"] = player.FirstName,
        ["initial"] = player.Initial,
        ["nickname"] = Nicknames.Chosen(player.Nickname1, player.Nickname2),
        ["grade"] = player.Grade,
        ["user_role"] = player.Role,
        ["avatar"] = Avatar(player),
        ["coin"] = player.Coins.ToString(),
    };

    /// <summary>What a device needs to make a card and to change the login.</summary>
    public static JsonObject Login(Player player, Players store) => new()
    {
        ["student_id"] = player.StudentId,
        ["username"] = player.Username,
        ["password"] = store.Password(player),
        ["id"] = player.Id,
        ["user_id"] = store.KeyOf(player),
    };

    /// <summary>The login screen knows a player without avatar by the number, the parents' portal by the name.</summary>
    public static JsonObject Avatar(Player player)
    {
        var name = player.Avatar == Player.NoAvatar ? "default" : "avatar" + player.Avatar;
        return new() { ["id"] = player.Avatar.ToString(), ["name"] = name, ["filename"] = name + ".png" };
    }
}
