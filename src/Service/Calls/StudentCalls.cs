using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>A child signs in and chooses an avatar.</summary>
sealed class StudentCalls(Database data, Players players, Tries tries, Rewards rewards)
{
    public void AddTo(CallTable calls)
    {
        calls.Add("auth/students/sign-in", SignIn);
        calls.Add("game/profiles", Choose);
    }

    private Reply SignIn(Call call)
    {
        var username = call.Field("username").Trim();
        var reply = Reply.Refused(Accounts.WrongLogin);
        // A device without a last login asks with an empty name at every start.
        if (username == "")
            return reply;
        // The refusal stays outside: as the result it would undo the count of the wrong try.
        data.Do(() =>
        {
            var player = players.ByUsername(username);
            var isOwnDevice = player is not null && players.IsProvenBy(player, "", call.Proof);
            var guesses = Tries.OfPassword(player?.KeptPassword, username, isOwnDevice ? "own device" : call.Machine);
            if (tries.MustWait(guesses))
                reply = Reply.Refused(AccountRules.TooManyTries);
            else if (player is not null && players.PasswordMatches(player, call.Field("password")))
            {
                tries.Forget(guesses);
                reply = Welcome(player, looksOnly: call.Field("look_only") != "");
            }
            else
                tries.Count(guesses);
        });
        return reply;
    }

    /// <param name="looksOnly">No child is there to see the chest of the day, so it stays shut.</param>
    private Reply Welcome(Player player, bool looksOnly)
    {
        var (day, coins) = looksOnly ? (player.LoginDay, 0) : rewards.SignIn(player);
        player = players.ById(player.Id)!;
        JsonObject Entry()
        {
            var profile = Profiles.Profile(player, players);
            profile["login_reward"] = new JsonObject { ["day"] = day, ["coins"] = coins };
            return profile;
        }
        // The game reads who signed in from the first entry and the reward from the second.
        return Reply.With(new JsonObject { ["old_db"] = "no", ["game_profile"] = new JsonArray(Entry(), Entry()) });
    }

    private Reply Choose(Call call, Player player)
    {
        if (!int.TryParse(call.Field("avatar_id"), out var avatar) || avatar is < 1 or > 5)
            return Reply.Refused("unknown avatar");
        // An older screen sends an age in place of the grade; the grade then stays.
        var grade = Profiles.Grade(call.Field("grade")) ?? player.Grade;
        data.Run($"""
            update player set avatar = {avatar}, grade = {grade}, nickname1 = {Word("nickname1", player.Nickname1, NicknameWords.First)},
                nickname2 = {Word("nickname2", player.Nickname2, NicknameWords.Second)} where id = {player.Id}
            """);
        if (player.Avatar == Player.NoAvatar)
            rewards.ForgetUntouchedMissions(player);
        return Reply.Done;

        int Word(string field, int before, IReadOnlyList<string> words) =>
            int.TryParse(call.Field(field), out var position) && position >= 1 && position <= words.Count ? position : before;
    }
}
