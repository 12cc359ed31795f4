namespace Tolvik.Service.Data;

/// <summary>Something that is counted for one name, player or machine.</summary>
/// <param name="Free">So often it costs no wait.</param>
/// <param name="Pause">Each time that so many seconds have passed, one is forgotten; a part of one in a part of them.</param>
readonly record struct Counted(string Hash, int Free, double Pause = double.PositiveInfinity);

/// <summary>
/// Slows down whoever guesses passwords or codes, or does more than children do. Who has used up what is free waits 30 s, and twice as
/// long after each further time, up to 15 minutes. A machine may be a whole school behind one address, so what is counted for it goes
/// on at a steady pace instead. The count outlives a restart.
/// </summary>
/// <param name="isShared">A family's own service lets everybody do as much as they like.</param>
sealed class Tries(Database data, TimeProvider clock, bool isShared = false)
{
    /// <summary>For a name, known or not. A right one or a quiet day ends the count.</summary>
    private const int WrongPasswords = 5;

    /// <summary>
    /// Wrong codes, guests or sign-ups of one machine: so many at once, and then one each time that so many seconds have passed. So 300
    /// children who come in the same morning are all in after 20 minutes.
    /// </summary>
    private const int OfMachine = 100, PauseOfMachine = 6;

    /// <summary>In an hour, so two a minute. Results that waited on a device come in parts of 50.</summary>
    private const int PaidGamesOfPlayer = 120;

    /// <summary>In a day, won or lost: more than anybody plays, and room for what was played in weeks without a connection.</summary>
    private const int ResultsOfPlayer = 1000;

    /// <summary>In a day: five hours of them.</summary>
    private const int DuelsOfPlayer = 300;

    /// <summary>In a day. Each stays the player's, so that nobody else is given it.</summary>
    private const int NewNamesOfPlayer = 20;

    /// <summary>In seconds.</summary>
    private const int FirstWait = 30, LongestWait = 15 * 60, Hour = 60 * 60, Day = 24 * Hour;

    private long Now => clock.GetUtcNow().ToUnixTimeSeconds();

    /// <param name="kept">The password as it is kept: with a new one all counts begin anew. Null where nobody has that name.</param>
    /// <param name="caller">The machine, or the child's own device: who guesses elsewhere shuts out neither.</param>
    public static Counted OfPassword(string? kept, string name, string caller)
    {
        // Names that nobody has share a few counts. There is no end of them, and each count is kept for a day.
        kept ??= Passwords.Fingerprint(name.ToLowerInvariant())[..2];
        return new(Passwords.Fingerprint($"password {kept} {caller}"), WrongPasswords);
    }

    /// <summary>Wrong codes of classes and quizzes. They belong to no name, so they are counted for the machine.</summary>
    public Counted OfCodes(string machine) => Steady("codes", machine);

    /// <summary>Of children and parents.</summary>
    public Counted OfSignUps(string machine) => Steady("sign-ups", machine);

    public Counted OfGuests(string machine) => Steady("guests", machine);

    public Counted OfPaidGames(Player player) => Within(Hour, "paid games", Earner(player), PaidGamesOfPlayer);

    public Counted OfResults(Player player) => Within(Day, "results", Earner(player), ResultsOfPlayer);

    public Counted OfDuels(string playerId) => Within(Day, "duels", playerId, DuelsOfPlayer);

    public Counted OfNewNames(Player player) => Within(Day, "new names", player.Id, NewNamesOfPlayer);

    public bool MustWait(Counted what)
    {
        var (count, last) = data.First($"select count, last_at from wrong_try where name_hash = {what.Hash}", row => (row.GetDouble(0), row.GetInt64(1)));
        // A clock that was set back must not shut anybody out until it has caught up.
        var passed = Math.Abs(Now - last);
        var over = count - passed / what.Pause - what.Free;
        return over > -1 && passed < Math.Min(FirstWait * Math.Pow(2, over), LongestWait);
    }

    public void Count(Counted what)
    {
        data.Run($"delete from wrong_try where last_at < {Now - Day}");
        data.Run($"""
            insert into wrong_try(name_hash, count, last_at) values ({what.Hash}, 1, {Now})
            on conflict(name_hash) do update set count = max(0, count - abs({Now} - last_at) / {what.Pause}) + 1, last_at = excluded.last_at
            """);
    }

    /// <summary>Counts something that is no mistake. False if it has to wait, which isn't counted.</summary>
    public bool Allow(Counted what)
    {
        if (!isShared)
            return true;
        if (MustWait(what))
            return false;
        Count(what);
        return true;
    }

    public void Forget(Counted what) => data.Run($"delete from wrong_try where name_hash = {what.Hash}");

    private static string Earner(Player player) => player.IsCalledByFormerCode ? "former " + player.Id : player.Id;

    private static Counted Steady(string what, string machine) => new(Passwords.Fingerprint($"{what} {machine}"), OfMachine, PauseOfMachine);

    private Counted Within(int time, string what, string who, int free) => new(Passwords.Fingerprint($"{what} {who} {Now / time}"), free);
}
