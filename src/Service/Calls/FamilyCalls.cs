using System.Text.Json.Nodes;
using Tolvik.Game.Accounts;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>The players of an account: listed, made, claimed and changed.</summary>
sealed class FamilyCalls(Database data, Accounts accounts, Players players, Members members, Tries tries, LocalServiceOptions options)
{
    /// <summary>For so many seconds the same create is taken for one whose answer was lost.</summary>
    private const int Repeat = 5 * 60;

    /// <summary>A child as the forms describe one.</summary>
    private sealed record Child(string FirstName, string Initial, string? Grade, string Age)
    {
        public Child(Call call)
            : this(call.Field("first_name").Trim(), call.Field("initial").Trim(), Profiles.Grade(call.Field("grade")), call.Field("age"))
        {
        }

        public string? Flaw => Profiles.FlawOfName(FirstName)
            ?? (Math.Max(Initial.Length, Age.Length) > AccountRules.LongestName ? AccountRules.TooLong : Grade == null ? AccountRules.NoGrade : null);
    }

    public void AddTo(CallTable calls)
    {
        calls.Add("students", call => AsParent(call, account => List(players.OfAccount(account.Id))));
        calls.Add("students/create", call => AsParent(call, account => Create(account, new(call))));
        calls.Add("claim/anonymous", call => AsParent(call, account => Claim(account, call)));
        calls.Add("students/create/app-only", call => members.WithTypedCode(call, joined => data.Do(() =>
            !tries.Allow(tries.OfSignUps(call.Machine)) ? Reply.Refused(AccountRules.TooManyTries)
            : joined is not null ? CreateInClass(joined, new(call))
            : CreateAtHome(call.Field("parent_email").Trim(), new(call)))));
        calls.Add("students/{id}", call => WithProfile(call, player => List([player])));
        calls.Add("students/{id}/edit", call => WithProfile(call, player => Edit(player, call)));
        calls.Add("check-user-type/{code}", call => data.Do(() => Reply.With(new JsonObject
        {
            ["user_type"] = players.ByStudentId(call.Part("code")) is { IsGuest: true } ? "anonymous" : "student",
        })));
    }

    private Reply AsParent(Call call, Func<Account, Reply> answer) =>
        data.Do(() => accounts.ByKey(call.AccountKey) is { } account ? answer(account) : Reply.Unauthorised);

    /// <summary>A profile holds the child's password, so it opens only to the owning account and where that child has signed in.</summary>
    private Reply WithProfile(Call call, Func<Player, Reply> answer) => data.Do(() =>
        players.ById(call.Part("id")) is { } player &&
        (players.IsKeyOf(player, call.AccountKey) || accounts.ByKey(call.AccountKey) is { } account && account.Id == player.Account)
            ? answer(player)
            : Reply.Unauthorised);

    private Reply Create(Account account, Child child)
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
        var player = Add(account.Id, child);
        data.Run($"update player set asked_at = {now} where id = {player.Id}");
        return List([player]);
    }

    private Reply CreateInClass(SchoolClass joined, Child child) =>
        child.Flaw is { } flaw ? Reply.Refused(flaw)
        : members.SignUp(joined, account => Add(account, child)) is { } player ? List([player])
        : Reply.Refused(AccountRules.AccountIsFull);

    /// <summary>A child signs up alone, under a parent's address.</summary>
    private Reply CreateAtHome(string email, Child child)
    {
        var account = accounts.ByEmail(email);
        if (account == null && (options.RunsAlone || !Accounts.IsEmail(email)))
            return Reply.Refused("invalid email address or class code");
        if (child.Flaw is { } flaw)
            return Reply.Refused(flaw);
        if (data.Number($"select count(*) from player where account = {account?.Id} or kept_for = {email}") >= Accounts.MostPlayers)
            return Reply.Refused("This email address has exceeded its player profile limit.");
        var player = Add(account?.Id, child);
        if (account == null)
            data.Run($"update player set kept_for = {email} where id = {player.Id}");
        return List([player]);
    }

    private Reply Claim(Account account, Call call)
    {
        if (players.ByStudentId(call.Field("student_id")) is not { } guest)
            return Reply.Explained(AccountRules.UnknownPlayer);
        var child = new Child(call);
        if ((accounts.AgainstAdopting(account, guest) ?? child.Flaw) is { } why)
            return Reply.Explained(why);
        var player = accounts.Adopt(account, players.Describe(guest, child.FirstName, child.Initial, child.Grade!, child.Age));
        return Reply.With(Profiles.Login(player, players));
    }

    private Reply Edit(Player player, Call call)
    {
        var (username, password) = (call.Field("username").Trim(), call.Field("password"));
        // A screen that has emptied its form by now sends no name; the player's stays.
        var child = new Child(call) is { FirstName: not "" } sent
            ? sent with { Grade = sent.Grade ?? player.Grade }
            : new(player.FirstName, player.Initial, player.Grade, "");
        var flaw = !Players.IsUsername(username) ? AccountRules.NoUsername
            : !players.IsFree(username, forPlayer: player) ? "That username is taken."
            : password == "" ? AccountRules.NoPassword
            : password.Length > AccountRules.LongestPassword ? AccountRules.TooLong : child.Flaw;
        return flaw != null
            ? Reply.Refused(flaw)
            : List([players.Describe(players.SetLogin(player, username, password), child.FirstName, child.Initial, child.Grade!)]);
    }

    private Player Add(string? account, Child child) => players.Create(account, child.FirstName, child.Initial, child.Grade!, child.Age);

    private Reply List(IEnumerable<Player> list) => Reply.With(Profiles.List(list, players));
}
