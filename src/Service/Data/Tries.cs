namespace Tolvik.Service.Data;

/// <summary>
/// Slows down whoever guesses passwords or class codes. After five wrong ones for a name, known or not, or from a machine, it
/// waits 30 s, and twice as long after each further one, up to 15 minutes. The count outlives a restart; a right one or a quiet
/// day ends it.
/// </summary>
sealed class Tries(Database data, TimeProvider clock)
{
    private const int Free = 5;

    /// <summary>In seconds.</summary>
    private const int FirstWait = 30, LongestWait = 15 * 60, Memory = 24 * 60 * 60;

    private long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>A child's login may be spelled like a parent's address, and must not clear that one's count.</summary>
    public static string OfChild(string username) => Passwords.Fingerprint("child " + Folded(username));

    public static string OfParent(string email) => Passwords.Fingerprint("parent " + Folded(email.Trim()));

    /// <summary>A class code opens no name that could be counted for.</summary>
    public static string OfMachine(string address) => Passwords.Fingerprint("machine " + address);

    public bool MustWait(string name)
    {
        var (count, last) = data.First($"select count, last_at from wrong_try where name_hash = {name}", row => (row.GetInt32(0), row.GetInt64(1)));
        // A clock that was set back must not shut anybody out until it has caught up.
        return count >= Free && Math.Abs(Now - last) < Math.Min(FirstWait * Math.Pow(2, count - Free), LongestWait);
    }

    public void Count(string name)
    {
        data.Run($"delete from wrong_try where last_at < {Now - Memory}");
        data.Run($"""
            insert into wrong_try(name_hash, count, last_at) values ({name}, 1, {Now})
            on conflict(name_hash) do update set count = count + 1, last_at = excluded.last_at
            """);
    }

    public void Forget(string name) => data.Run($"delete from wrong_try where name_hash = {name}");

    /// <summary>As the database compares names. Were two accounts to share a count, the owner of one could clear the other's.</summary>
    private static string Folded(string name) => new([.. name.Select(c => char.IsAsciiLetterUpper(c) ? char.ToLowerInvariant(c) : c)]);
}
