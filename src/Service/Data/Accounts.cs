using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Tolvik.Game.Contract;

namespace Tolvik.Service.Data;

/// <param name="Id">Never leaves the service: a parent's device holds a key in its place.</param>
/// <param name="Password">Its hash; null for an account that nobody signs in to.</param>
sealed record Account(string Id, string Email, string Name, string Role, string RegisterFrom, string CreatedAt, string? Password);

/// <summary>What a parent filled in to get an account.</summary>
sealed record Application(string Name, string Email, string Password, string RegisterFrom, string Country = "", string IsMarketing = "")
{
    public bool HasEmail => AccountRules.IsEmail(Email);

    /// <summary>
    /// What is wrong with the form; null if nothing is. The address isn't looked at, since each screen
    /// expects words of its own about it.
    /// </summary>
    public string? Flaw =>
        Name.Trim() == "" ? AccountRules.NoName
        : new[] { Name, RegisterFrom, Country, IsMarketing }.Any(text => text.Length > AccountRules.LongestName) ? AccountRules.TooLong
        : Accounts.FlawOfPassword(Password);
}

/// <summary>Parents, their keys, and which players are theirs. All but <see cref="WithPassword"/> runs inside <see cref="Database.Do{T}"/>.</summary>
sealed class Accounts(Database data, Players players, Tries tries, TimeProvider clock)
{
    /// <summary>The screens search for a part of it.</summary>
    public const string WrongLogin = "We can't find that username or password in our records.";

    public const int MostPlayers = 10;

    /// <summary>A device that signs in again forgets its former key; the oldest make room.</summary>
    private const int KeysKept = 400;

    /// <summary>Compared against where no account is, so that the time taken does not tell who has one.</summary>
    private static readonly Lazy<string> NobodysPassword = new(() => Passwords.Hash(""));

    public static string? FlawOfPassword(string password) =>
        password.Length < AccountRules.ShortestPassword ? AccountRules.PasswordTooShort
        : password.Length > AccountRules.LongestPassword ? AccountRules.TooLong : null;

    public Account? ByEmail(string email) =>
        data.First($"select id, email, name, role, register_from, created_at, password from account where email = {email.Trim()}", Read);

    public Account? ByKey(string key) => data.First($"""
        select a.id, email, name, role, register_from, created_at, password
        from account_key k join account a on a.id = k.account where k.hash = {Passwords.Fingerprint(key)}
        """, Read);

    /// <summary>Does <paramref name="work"/> for who knows the password; <paramref name="refuse"/> gets the reason otherwise.</summary>
    public T WithPassword<T>(string machine, string email, string password, Func<Account, T> work, Func<string, T> refuse)
    {
        // The hash is slow on purpose and nobody else waits for it. So the try counts first: many at once get no further than five.
        var (mustWait, guesses, account) = data.Do(() =>
        {
            var account = ByEmail(email);
            var guesses = Tries.OfPassword(account?.Password, email.Trim(), machine);
            var mustWait = tries.MustWait(guesses);
            if (!mustWait)
                tries.Count(guesses);
            return (mustWait, guesses, account);
        });
        if (mustWait)
            return refuse(AccountRules.TooManyTries);
        if (!Passwords.Matches(password, account?.Password ?? NobodysPassword.Value) || account?.Password == null)
            return refuse(WrongLogin);
        data.Do(() => tries.Forget(guesses));
        // It may have been reset or deleted meanwhile.
        return data.Do(() => ByEmail(email) == account ? work(account) : refuse(WrongLogin));
    }

    /// <summary>Null when the address is in use. Players who were kept for it become the account's.</summary>
    public Account? Create(Application form, string passwordHash)
    {
        if (ByEmail(form.Email) != null)
            return null;
        var id = Players.NewId();
        data.Run($"""
            insert into account(id, email, password, name, role, country, is_marketing, register_from, created_at)
            values ({id}, {form.Email}, {passwordHash}, {form.Name.Trim()}, 'parent', {form.Country}, {form.IsMarketing},
                {form.RegisterFrom}, {clock.GetUtcNow().ToString("u")})
            """);
        data.Run($"update player set account = {id}, kept_for = null where kept_for = {form.Email}");
        return ByEmail(form.Email);
    }

    /// <summary>Opens the account until its password is reset or it is deleted. Only its hash is kept.</summary>
    public string NewKey(Account account)
    {
        var key = RandomNumberGenerator.GetHexString(48, lowercase: true);
        data.Run($"insert into account_key(hash, account) values ({Passwords.Fingerprint(key)}, {account.Id})");
        data.Run($"""
            delete from account_key where id in (select id from account_key where account = {account.Id} order by id desc limit -1 offset {KeysKept})
            """);
        return key;
    }

    public static void Reset(Database data, string email, string passwordHash)
    {
        data.Run($"update account set password = {passwordHash} where email = {email}");
        data.Run($"delete from account_key where account = (select id from account where email = {email})");
        // Anyone who had the account's key also knows the codes of its players.
        foreach (var player in data.All($"select p.id from player p join account a on a.id = p.account where email = {email}", row => row.GetString(0)))
            Players.EndSignIns(data, player);
    }

    public bool IsFull(Account account) => players.OfAccount(account.Id).Count >= MostPlayers;

    /// <summary>Why the player can't become the account's; null when nothing stands against it.</summary>
    public string? AgainstAdopting(Account account, Player player) =>
        !player.IsGuest ? AccountRules.HasOwner : IsFull(account) ? AccountRules.AccountIsFull : null;

    /// <summary>The guest keeps stars, coins and login, and gets a login where there was none.</summary>
    public Player Adopt(Account account, Player guest)
    {
        data.Run($"update player set account = {account.Id}, kept_for = null where id = {guest.Id}");
        return players.WithLogin(players.ById(guest.Id)!);
    }

    private static Account Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5),
        row.IsDBNull(6) ? null : row.GetString(6));
}
