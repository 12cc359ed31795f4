using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

sealed record Player(
    string Id, string Account, string Role, string StudentId, string Username, string FirstName, string Initial, string Grade,
    int Avatar, int Nickname1, int Nickname2, long Coins, long PlayTime, int LoginDay, byte[] SealedPassword)
{
    /// <summary>The placeholder of a player who has not chosen yet; screens then open the avatar scene first.</summary>
    public const int NoAvatar = 999;
}

sealed class Players(Database data, Secrets secrets)
{
    public const string DemoUsername = "demo";
    public const string Grade6DemoUsername = "demo6";

    private const string Columns = """
        select p.id, p.account, a.role, p.student_id, p.username, p.first_name, p.initial, p.grade,
            p.avatar, p.nickname1, p.nickname2, p.coins, p.play_time, p.login_day, p.password
        from player p join account a on a.id = p.account
        """;

    /// <summary>By login name, present or former, or by a code that the service gave out. Null for any other.</summary>
    public Player? Find(string gameCode)
    {
        if (gameCode == "")
            return null;
        if (gameCode == secrets.DevelopmentGameCode)
            gameCode = DemoUsername;
        else if (gameCode == secrets.Grade6GameCode)
            gameCode = Grade6DemoUsername;
        return One("where p.id = (select player from code where code = {0})", gameCode);
    }

    public Player? ById(string id) => One("where p.id = {0}", id);

    public List<Player> OfAccount(string account) =>
        data.All(Select("where p.account = {0} order by p.rowid", account), Read);

    public string Password(Player player) =>
        Passwords.Decipher(player.SealedPassword, player.Id, secrets.ChildPasswordKey) ?? "";

    public bool PasswordMatches(Player player, string password) => password != "" && Same(Password(player), password);

    /// <summary>
    /// What a child's device is told in place of the account's id, and sends back as that. It opens this one profile; the id
    /// itself, which opens all of the family, is only given to a parent who has signed in.
    /// </summary>
    public string KeyOf(Player player) => Derived("profile " + player.Id);

    /// <summary>Tells accounts apart and opens nothing: for answers that anybody gets who knows a login name.</summary>
    public string AccountTagOf(Player player) => Derived("account " + player.Account);

    /// <summary>The profile with this id, for who brings its key or its account's id.</summary>
    public Player? Open(string id, string key) => ById(id) is { } player && (Same(key, player.Account) || Same(key, KeyOf(player))) ? player : null;

    /// <summary>Makes up a login where none is given.</summary>
    public Player Create(string account, string firstName, string initial, string grade, string age = "", string username = "", string password = "")
    {
        var id = NewId();
        var studentId = "S" + RandomNumberGenerator.GetString("BCDFGHJKLMNPQRSTVWXZ23456789", 11);
        if (username == "")
            username = FreeUsername(firstName);
        if (password == "")
            password = RandomNumberGenerator.GetString("bcdfghjkmnpqrstvwxz", 4) + RandomNumberGenerator.GetString("23456789", 2);
        data.Run($"""
            insert into player(id, account, student_id, username, password, first_name, initial, grade, age)
            values ({id}, {account}, {studentId}, {username}, {Passwords.Encipher(password, id, secrets.ChildPasswordKey)}, {firstName}, {initial}, {grade}, {age})
            """);
        foreach (var code in new[] { id, studentId, username })
            data.Run($"insert into code(code, player) values ({code}, {id})");
        return ById(id)!;
    }

    /// <summary>Nobody else answers to that name, nor ever did.</summary>
    public bool IsFree(string username, string forPlayer = "") =>
        data.Number($"select count(*) from code where code = {username} and player <> {forPlayer}") == 0;

    /// <summary>A login name travels in a header of every call, which takes plain letters only.</summary>
    public static bool IsUsername(string text) =>
        text.Length is >= 3 and <= 50 && text.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or '.' or '@');

    public void Edit(Player player, string username, string password, string firstName, string initial, string grade)
    {
        data.Run($"""
            update player set username = {username}, password = {Passwords.Encipher(password, player.Id, secrets.ChildPasswordKey)},
                first_name = {firstName}, initial = {initial}, grade = {grade} where id = {player.Id}
            """);
        data.Run($"insert into code(code, player) values ({username}, {player.Id}) on conflict(code) do nothing");
    }

    public void Pay(Player player, long coins) => data.Run($"update player set coins = coins + {coins} where id = {player.Id}");

    public static string NewId() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    private static bool Same(string one, string other) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(one), Encoding.UTF8.GetBytes(other));

    private string Derived(string text) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secrets.ChildPasswordKey), Encoding.UTF8.GetBytes(text)), 0, 16);

    private string FreeUsername(string firstName)
    {
        var name = new string([.. firstName.Where(char.IsAsciiLetter).Take(12)]).ToLowerInvariant();
        if (name.Length < 3)
            name = "star";
        string username;
        do
            username = name + RandomNumberGenerator.GetInt32(100, 100_000);
        while (!IsFree(username));
        return username;
    }

    private Player? One(string where, string value) => data.First(Select(where, value), Read);

    private static FormattableString Select(string where, string value) =>
        System.Runtime.CompilerServices.FormattableStringFactory.Create(Columns + " " + where, value);

    private static Player Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5), row.GetString(6), row.GetString(7),
        row.GetInt32(8), row.GetInt32(9), row.GetInt32(10), row.GetInt64(11), row.GetInt64(12), row.GetInt32(13), row.GetFieldValue<byte[]>(14));
}
