using Tolvik.Game.Contract;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>A child signs up alone, with a class code or under a parent's address, and plays at once.</summary>
sealed class SignUpCalls(Database data, Accounts accounts, Players players, Members members, Tries tries, LocalServiceOptions options)
{
    /// <summary>
    /// How many children may wait for one parent. Anybody may name a parent's address, so these children take no place in
    /// the account until the parent claims them. One who has never played makes room for the next.
    /// </summary>
    private const int MostWaitingForParent = 5;

    public void AddTo(CallTable calls) =>
        calls.Add("students/create/app-only", call => members.WithTypedCode(call, joined => data.Do(() => SignUp(call, joined))));

    /// <summary>
    /// Makes the child's player. If the form comes again because an answer was lost, its number is the
    /// same, and so is the player.
    /// </summary>
    private Reply SignUp(Call call, SchoolClass? joined)
    {
        var number = call.Field(AccountRules.SignUpNumber) is { Length: AccountRules.SignUpNumberLength } sent ? Passwords.Fingerprint(sent) : null;
        if (data.First($"select id from player where sign_up = {number}", row => row.GetString(0)) is { } known)
            return Made(players.ById(known)!);
        if (!tries.Allow(tries.OfSignUps(call.Machine)))
            return Reply.Refused(AccountRules.TooManyTries);
        var child = new ChildForm(call);
        var email = call.Field("parent_email").Trim();
        if (joined is null && (options.RunsAlone || !AccountRules.IsEmail(email)) && accounts.ByEmail(email) is null)
            return Reply.Refused("invalid email address or class code");
        if (child.Flaw is { } flaw)
            return Reply.Refused(flaw);
        var made = joined is null ? KeepFor(email, child) : members.SignUp(joined, account => child.MakePlayer(players, account));
        if (made is not { } player)
            return Reply.Refused(joined is null ? "This email address has exceeded its player profile limit." : AccountRules.AccountIsFull);
        data.Run($"update player set sign_up = {number} where id = {player.Id}");
        return Made(player);
    }

    private Player? KeepFor(string email, ChildForm child)
    {
        if (players.KeptFor(email).Count >= MostWaitingForParent && !MakeRoom(email))
            return null;
        var player = child.MakePlayer(players, account: null);
        data.Run($"update player set kept_for = {email} where id = {player.Id}");
        return player;
    }

    private bool MakeRoom(string email) => data.Run($"""
        update player set kept_for = null where id = (
            select id from player p where kept_for = {email} and not exists(select 1 from result where player = p.id) order by rowid limit 1)
        """) > 0;

    private Reply Made(Player player) => Reply.With(Profiles.List([player], players));
}
