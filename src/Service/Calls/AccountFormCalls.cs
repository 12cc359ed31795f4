using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>
/// The two forms that join a player and an account from inside the game. Each answers with a game code: for a new player the
/// long one, otherwise the one that was sent, since a login name must not tell the long one.
/// </summary>
sealed class AccountFormCalls(Database data, Accounts accounts, Players players, Tries tries)
{
    public void AddTo(CallTable calls)
    {
        calls.AddSlow("game/login/actions", LogIn);
        calls.AddSlow("game/sign-up", call => SignUp(call, account => Link(account, call.GameCode, call.Proof, accountIsNew: true)));
        calls.AddSlow("game/sign-up-request-profile", call => SignUp(call, AddPlayer));
    }

    private Reply LogIn(Call call) => accounts.WithPassword(call.Machine, call.Field("username"), call.Field("password"), account => call.Field("action") switch
    {
        "verify" => Reply.With(""),
        "link" => Link(account, call.Field("student_id"), call.Proof),
        "add_profile" => AddPlayer(account),
        _ => Reply.Refused("unknown action"),
    }, why => Reply.Refused(why == Accounts.WrongLogin ? "invalid username/password" : why));

    private Reply SignUp(Call call, Func<Account, Reply> then)
    {
        var form = new Application(call.Field("name"), call.Field("email").Trim(), call.Field("password"), call.Field("register_from"));
        if ((form.HasEmail ? form.Flaw : "invalid email format") is { } flaw)
            return Reply.Refused(flaw);
        var hash = Passwords.Hash(form.Password);
        return data.Do(() => !tries.Allow(tries.OfSignUps(call.Machine)) ? Reply.Refused(AccountRules.TooManyTries)
            : accounts.Create(form, hash) is { } account ? then(account) : Reply.Refused("email used"));
    }

    /// <summary>A login name can be guessed, so it needs the long code beside it.</summary>
    private Reply Link(Account account, string gameCode, string proof, bool accountIsNew = false)
    {
        if (players.Find(gameCode) is not { } player)
            return Reply.Refused(AccountRules.UnknownPlayer);
        // This player was already waiting for this address, so the new account has just adopted them.
        if (accountIsNew && player.Account == account.Id)
            return Reply.With(gameCode);
        if (accounts.AgainstAdopting(account, player) is { } why)
            return Reply.Refused(why);
        if (!players.IsProvenBy(player, gameCode, proof))
            return Reply.Refused(AccountRules.UnknownPlayer);
        accounts.Adopt(account, player);
        return Reply.With(gameCode);
    }

    private Reply AddPlayer(Account account) => accounts.IsFull(account)
        ? Reply.Refused(AccountRules.AccountIsFull)
        : Reply.With(accounts.Adopt(account, players.CreateGuest()).StudentId);
}
