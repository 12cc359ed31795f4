using System.Net.Mail;
using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>A parent signs up and in, makes players and changes their logins.</summary>
sealed class AccountCalls(Database data, Players players, TimeProvider clock)
{
    private sealed record Account(string Id, string Name, string Role, string RegisterFrom, string? Password);

    /// <summary>Compared against where no account is, so that the time taken does not tell who has one.</summary>
    private static readonly Lazy<string> NobodysPassword = new(() => Passwords.Hash(""));

    public void AddTo(CallTable calls)
    {
        calls.Add("auth/sign-in", SignIn);
        calls.Add("auth/sign-up", SignUp);
        calls.Add("students", call => data.Do(() => Exists(call.AccountId) ? Players(players.OfAccount(call.AccountId)) : Reply.Unauthorised));
        calls.Add("students/create", call => data.Do(() => Exists(call.AccountId) ? Create(call, call.AccountId) : Reply.Unauthorised));
        calls.Add("students/create/app-only", CreateAtHome);
        calls.Add("students/{id}/edit", Edit);
    }

    private Reply SignIn(Call call)
    {
        // The hash is slow on purpose, so nobody else waits for it.
        var account = data.Do(() => Find(call.Field("email")));
        var matches = Passwords.Matches(call.Field("password"), account?.Password ?? NobodysPassword.Value);
        if (account?.Password == null || !matches)
            return Reply.Refused("We can't find that username or password in our records.");
        return Reply.With(new JsonObject
        {
            ["user"] = new JsonObject { ["id"] = account.Id, ["role"] = account.Role, ["name"] = account.Name, ["register_from"] = account.RegisterFrom },
            ["old_db"] = "no",
        });
    }

    private Reply SignUp(Call call)
    {
        var email = call.Field("email").Trim();
        if (!MailAddress.TryCreate(email, out var address) || address.Address != email)
            return Reply.Refused("The email address you used is invalid.");
        if (call.Field("password") == "")
            return Reply.Refused("A password is needed.");
        var password = Passwords.Hash(call.Field("password"));
        return data.Do(() =>
        {
            if (Find(email) != null)
                return Reply.Refused("The email address had already been used.");
            var user = new JsonObject
            {
                ["id"] = Data.Players.NewId(),
                ["name"] = call.Field("name"),
                ["email"] = email,
                ["role"] = "parent",
                ["country"] = call.Field("country"),
                ["is_marketing"] = call.Field("is_marketing"),
                ["register_from"] = call.Field("register_from"),
                ["created_at"] = clock.GetUtcNow().ToString("u"),
                ["updated_at"] = clock.GetUtcNow().ToString("u"),
            };
            string Value(string name) => (string)user[name]!;
            data.Run($"""
                insert into account(id, email, password, name, role, country, is_marketing, register_from, created_at)
                values ({Value("id")}, {email}, {password}, {Value("name")}, {Value("role")}, {Value("country")}, {Value("is_marketing")}, {Value("register_from")}, {Value("created_at")})
                """);
            return Reply.With(new JsonObject { ["user"] = user });
        });
    }

    /// <summary>A child signs up alone, under the address of a parent who has an account.</summary>
    private Reply CreateAtHome(Call call) => data.Do(() =>
        Find(call.Field("parent_email")) is { } account ? Create(call, account.Id) : Reply.Refused("invalid email address or class code"));

    private Reply Create(Call call, string account)
    {
        if (call.Field("first_name").Trim() == "" || call.Field("grade") == "")
            return Reply.Explained("A first name and a grade are needed.");
        var player = players.Create(account, call.Field("first_name").Trim(), call.Field("initial"), call.Field("grade"), call.Field("age"));
        return Players([player]);
    }

    private Reply Edit(Call call) => data.Do(() =>
    {
        if (players.Open(call.Part("id"), call.AccountId) is not { } player)
            return Reply.Unauthorised;
        var username = call.Field("username");
        if (!Data.Players.IsUsername(username) || !players.IsFree(username, forPlayer: player.Id))
            return Reply.Refused("That username is taken.");
        if (call.Field("password") == "")
            return Reply.Refused("A password is needed.");
        players.Edit(player, username, call.Field("password"), call.Field("first_name"), call.Field("initial"), call.Field("grade"));
        return Players([players.ById(player.Id)!]);
    });

    private Reply Players(IEnumerable<Player> list) => Reply.With(Profiles.List(list, players));

    private bool Exists(string account) => data.Number($"select count(*) from account where id = {account}") > 0;

    private Account? Find(string email) => email == "" ? null : data.First(
        $"select id, name, role, register_from, password from account where email = {email}",
        row => new Account(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.IsDBNull(4) ? null : row.GetString(4)));
}
