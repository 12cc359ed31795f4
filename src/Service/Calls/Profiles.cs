using System.Text.Json.Nodes;
using Tolvik.Service.Data;

namespace Tolvik.Service.Calls;

/// <summary>A player as the login screens and the parents' portal read one. Numbers travel as texts here.</summary>
static class Profiles
{
    public static JsonObject List(IEnumerable<Player> players, Players store) =>
        new() { ["game_profiles"] = new JsonArray([.. players.Select(player => Profile(player, store))]) };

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
        ["grade"] = player.Grade,
        ["user_role"] = player.Role,
        ["avatar"] = Avatar(player),
        ["coin"] = player.Coins.ToString(),
    };

    /// <summary>The login screen knows a player without avatar by the number, the parents' portal by the name.</summary>
    public static JsonObject Avatar(Player player)
    {
        var name = player.Avatar == Player.NoAvatar ? "default" : "avatar" + player.Avatar;
        return new() { ["id"] = player.Avatar.ToString(), ["name"] = name, ["filename"] = name + ".png" };
    }
}
