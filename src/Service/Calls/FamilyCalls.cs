using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>The players of an account: listed, made, claimed and changed.</summary>
sealed class FamilyCalls(Database data, Accounts accounts, Players players, Tries tries, LocalServiceOptions options)
{
    /// <summary>
    /// For so many seconds a second request for the same child counts as a repetition, since the first answer was lost.
    /// </summary>
    private const int Repeat = 5 * 60;

    public void AddTo(CallTable calls)
    {
        calls.Add("students", call => AsParent(call, account => Family(account)));
        calls.Add("students/create", call => AsParent(call, account => Create(account, new(call))));
        calls.Add("claim/anonymous", call => AsParent(call, account => Claim(account, call)));
        calls.Add("students/{id}", call => WithProfile(call, Show));
        calls.Add("students/{id}/edit", call => WithProfile(call, player => Edit(player, call)));
        calls.Add("check-user-type/{code}", call => data.Do(() => Reply.With(new JsonObject
        {
            ["user_type"] = players.ByStudentId(call.Part("code")) is { IsGuest: true } ? "anonymous" : "student",
        })));
    }

    private Reply AsParent(Call call, Func<Account, Reply> answer) =>
        data.Do(() => accounts.ByKey(call.AccountKey) is { } account ? answer(account) : Reply.Unauthorised);

    /// <summary>Those who have signed up alone under the address are shown as guests, whom the parent can claim.</summary>
    private Reply Family(Account account)
    {
        var list = Profiles.List(players.OfAccount(account.Id), players);
        foreach (var guest in players.KeptFor(account.Email))
            list["game_profiles"]!.AsArray().Add((JsonNode)Profiles.Claimable(guest, players));
        return Reply.With(list);
    }

    /// <summary>
    /// Answers a call about one profile. It holds the child's password, so only the owning account may have it, and a device
    /// on which the child has signed in. If the keys were lost, no card can prove that any more; in the owner's own folder
    /// it may have the profile all the same.
    /// </summary>
    private Reply WithProfile(Call call, Func<Player, Reply> answer) => data.Do(() =>
        players.ById(call.Part("id")) is { } player &&
        (players.IsKeyOf(player, call.AccountKey) || accounts.ByKey(call.AccountKey) is { } account && account.Id == player.Account ||
            options.IsOwnersAlone && players.IsLockedOut(player))
            ? answer(player)
            : Reply.Unauthorised);

    /// <summary>
    /// Whether the child signed up with a class. Its devices are shared, and each holds the key of every
    /// child who has signed in there. So that key shows neither password nor long code, and changes the
    /// login only until the child has signed in.
    /// </summary>
    private static bool IsOnSharedDevice(Player player) => player.Role == Members.Role;

    private Reply Show(Player player)
    {
        var list = Profiles.List([player], players);
        if (IsOnSharedDevice(player))
            (list["game_profiles"]![0]!["password"], list["game_profiles"]![0]!["student_id"]) = ("", "");
        return Reply.With(list);
    }

    private Reply Create(Account account, ChildForm child)
    {
        if (child.Flaw is { } flaw)
            return Reply.Explained(flaw);
        var now = options.Clock.GetUtcNow().ToUnixTimeSeconds();
        var known = data.First($"""
            select id from player where account = {account.Id} and abs({now} - asked_at) <= {Repeat}
                and first_name = {child.FirstName} and initial = {child.Initial} and grade = {child.Grade} and age = {child.Age}
            """, row => row.GetString(0));
        if (known != null)
            return List([players.ById(known)!]);
        if (accounts.IsFull(account))
            return Reply.Explained(AccountRules.AccountIsFull);
        var player = child.MakePlayer(players, account.Id);
        data.Run($"update player set asked_at = {now} where id = {player.Id}");
        return List([player]);
    }

    private Reply Claim(Account account, Call call)
    {
        if (players.ByStudentId(call.Field("student_id")) is not { } guest)
            return Reply.Explained(AccountRules.UnknownPlayer);
        var child = new ChildForm(call);
        if ((accounts.AgainstAdopting(account, guest) ?? child.Flaw) is { } why)
            return Reply.Explained(why);
        var player = accounts.Adopt(account, players.Describe(guest, child.FirstName, child.Initial, child.Grade!, child.Age));
        return Reply.With(Profiles.Login(player, players));
    }

    private Reply Edit(Player player, Call call)
    {
        if (IsOnSharedDevice(player) && player.LoginDay > 0)
            return Reply.Unauthorised;
        var (username, password) = (call.Field("username").Trim(), call.Field("password"));
        // A screen that has emptied its form by now sends no name; the player's stays.
        var child = new ChildForm(call) is { FirstName: not "" } sent
            ? sent with { Grade = sent.Grade ?? player.Grade }
            : new(player.FirstName, player.Initial, player.Grade, "");
        var flaw = !Players.IsUsername(username) ? AccountRules.NoUsername
            : !players.IsFree(username, forPlayer: player) ? "That username is taken."
            : Players.FlawOfPassword(password) ?? child.Flaw
            ?? (players.Find(username) is null && !tries.Allow(tries.OfNewNames(player)) ? AccountRules.TooManyTries : null);
        return flaw != null
            ? Reply.Refused(flaw)
            : List([players.Describe(players.SetLogin(player, username, password), child.FirstName, child.Initial, child.Grade!)]);
    }

    private Reply List(IEnumerable<Player> list) => Reply.With(Profiles.List(list, players));
}
