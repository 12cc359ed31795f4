using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>A parent signs up and in, and deletes the account.</summary>
sealed class AccountCalls(Database data, Accounts accounts, Deletions deletions, Tries tries)
{
    public void AddTo(CallTable calls)
    {
        calls.AddSlow("auth/sign-in", call => accounts.WithPassword(call.Machine, call.Field("email"), call.Field("password"), SignIn, Reply.Refused));
        calls.AddSlow("auth/sign-up", SignUp);
        // The same for every address, so that it tells nobody who has an account.
        calls.Add("auth/forgot-password", _ => Reply.Refused(AccountRules.NoMail));
        calls.AddSlow("user/delete", Delete);
        // No sign-in ever tells a game to move its account, so there is nothing to do.
        calls.Add("migrate-database-v2", _ => Reply.Done);
    }

    private Reply SignIn(Account account) => Reply.With(new JsonObject
    {
        ["user"] = User(account),
        ["old_db"] = "no",
        ["access_token"] = accounts.NewKey(account),
    });

    private Reply SignUp(Call call)
    {
        var form = new Application(
            call.Field("name"), call.Field("email").Trim(), call.Field("password"),
            call.Field("register_from"), call.Field("country"), call.Field("is_marketing"));
        if ((form.HasEmail ? form.Flaw : "The email address you used is invalid.") is { } flaw)
            return Reply.Refused(flaw);
        var hash = Passwords.Hash(form.Password);
        return data.Do(() =>
        {
            if (!tries.Allow(tries.OfSignUps(call.Machine)))
                return Reply.Refused(AccountRules.TooManyTries);
            if (accounts.Create(form, hash) is not { } account)
                return Reply.Refused("The email address had already been used.");
            var user = User(account);
            (user["email"], user["country"], user["is_marketing"]) = (account.Email, form.Country, form.IsMarketing);
            (user["created_at"], user["updated_at"]) = (account.CreatedAt, account.CreatedAt);
            return Reply.With(new JsonObject { ["user"] = user });
        });
    }

    private Reply Delete(Call call) => accounts.WithPassword(call.Machine, call.Field("email"), call.Field("password"), account =>
    {
        if (accounts.ByKey(call.AccountKey) != account)
            return Reply.Unauthorised;
        deletions.Delete(account);
        return Reply.Done;
    }, Reply.Refused);

    private JsonObject User(Account account) => new()
    {
        ["id"] = accounts.NewKey(account), ["role"] = account.Role, ["name"] = account.Name, ["register_from"] = account.RegisterFrom,
    };
}
