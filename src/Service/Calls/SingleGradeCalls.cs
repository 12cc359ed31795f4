using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>The edition in which a parent signs in and the child only picks a card.</summary>
sealed class SingleGradeCalls(
    Database data, Accounts accounts, Players players, Deletions deletions, Progress progress, Rewards rewards, Outfits outfits, Tries tries)
{
    /// <summary>The screen has no more cards.</summary>
    private const int MostPlayers = 3;

    public void AddTo(CallTable calls)
    {
        calls.Add("players", call => AsBearer(call, All));
        calls.Add("player/create", call => AsBearer(call, account => Create(account, call)));
        calls.Add("player/get", call => WithOwnPlayer(call, (_, player) => List([player])));
        calls.Add("player/edit", call => WithOwnPlayer(call, (account, player) => Rename(account, player, call.Field("display_name"))));
        calls.Add("player/delete", call => WithOwnPlayer(call, Delete));
        calls.Add("students/check-in", CheckIn);
    }

    private Reply AsBearer(Call call, Func<Account, Reply> answer) =>
        data.Do(() => accounts.ByKey(call.Bearer) is { } account ? answer(account) : Reply.Unauthorised);

    private Reply WithOwnPlayer(Call call, Func<Account, Player, Reply> answer) => AsBearer(call, account =>
        players.Find(call.GameCode) is { } player && player.Account == account.Id ? answer(account, player) : Reply.Unauthorised);

    private Reply Create(Account account, Call call)
    {
        var name = call.Field("display_name");
        if ((players.OfAccount(account.Id).Count >= MostPlayers ? AccountRules.AccountIsFull : Profiles.FlawOfName(name)) is { } why)
            return Reply.Refused(why);
        // A deleted one makes room for the next, but its codes stay known.
        if (!tries.Allow(tries.OfSignUps(call.Machine)))
            return Reply.Refused(AccountRules.TooManyTries);
        players.Create(account.Id, name.Trim(), initial: "", grade: "1");
        return All(account);
    }

    private Reply Rename(Account account, Player player, string name)
    {
        if (Profiles.FlawOfName(name) is { } flaw)
            return Reply.Refused(flaw);
        players.Describe(player, name.Trim(), player.Initial, player.Grade);
        return All(account);
    }

    private Reply Delete(Account account, Player player)
    {
        deletions.Delete(player);
        return All(account);
    }

    private Reply CheckIn(Call call, Player player)
    {
        var (day, coins) = rewards.SignIn(player);
        return Reply.With(new JsonObject { ["login_reward"] = new JsonObject { ["day"] = day, ["coins"] = coins } });
    }

    private Reply All(Account account) => List(players.OfAccount(account.Id));

    private Reply List(IEnumerable<Player> list) => Reply.With(new JsonObject
    {
        ["profiles"] = new JsonArray([.. list.Select(player => new JsonObject
        {
            ["id"] = player.SecretCode,
            ["display_name"] = AccountRules.NameOf(player.FirstName, Nicknames.Chosen(player.Nickname1, player.Nickname2)),
            ["stars"] = progress.Stars(player),
            ["coins"] = Math.Min(player.Coins, int.MaxValue),
            ["avatar"] = outfits.Saved(player) is { } outfit
                ? new JsonObject { ["gender"] = outfit.gender, ["selection"] = OutfitCalls.Selection(outfit) }
                : new JsonObject { ["gender"] = "" },
        })]),
    });
}
