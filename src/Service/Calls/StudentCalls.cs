using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>A child signs in and chooses an avatar.</summary>
sealed class StudentCalls(Database data, Players players, Rewards rewards)
{
    private static readonly string[] Grades = ["K", "1", "2", "3", "4", "5", "6", "6+"];

    public void AddTo(CallTable calls)
    {
        calls.Add("auth/students/sign-in", SignIn);
        calls.Add("students/{id}", Profile);
        calls.Add("game/profiles", Choose);
    }

    private Reply SignIn(Call call) => data.Do(() =>
    {
        var player = players.Find(call.Field("username"));
        if (player == null || !player.Username.Equals(call.Field("username"), StringComparison.OrdinalIgnoreCase) ||
            !players.PasswordMatches(player, call.Field("password")))
            return Reply.Refused("We can't find that username or password in our records.");

        var (day, coins) = rewards.SignIn(player);
        player = players.ById(player.Id)!;
        JsonObject Entry()
        {
            var profile = Profiles.Profile(player, players);
            profile["login_reward"] = new JsonObject { ["day"] = day, ["coins"] = coins };
            return profile;
        }
        // The game reads who signed in from the first entry and the reward from the second.
        return Reply.With(new JsonObject { ["old_db"] = "no", ["game_profile"] = new JsonArray(Entry(), Entry()) });
    });

    /// <summary>Holds a child's password, so it goes only to the owning account and to where that child has signed in.</summary>
    private Reply Profile(Call call) => data.Do(() => players.Open(call.Part("id"), call.AccountId) is { } player
        ? Reply.With(Profiles.List([player], players))
        : Reply.Unauthorised);

    private Reply Choose(Call call, Player player)
    {
        if (!int.TryParse(call.Field("avatar_id"), out var avatar) || avatar is < 1 or > 5)
            return Reply.Refused("unknown avatar");
        // An older screen sends an age in place of the grade; the grade then stays.
        var grade = Grades.FirstOrDefault(grade => grade.Equals(call.Field("grade"), StringComparison.OrdinalIgnoreCase)) ?? player.Grade;
        data.Run($"""
            update player set avatar = {avatar}, grade = {grade}, nickname1 = {Word("nickname1", player.Nickname1)},
                nickname2 = {Word("nickname2", player.Nickname2)} where id = {player.Id}
            """);
        return Reply.Done;

        int Word(string field, int before) => int.TryParse(call.Field(field), out var position) && position is >= 1 and <= 100 ? position : before;
    }
}
