using System.Globalization;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>What earns coins, what does so only once a day, and when a child moves up a grade.</summary>
sealed class Rewards(Database data, Players players, Planets planets, TimeProvider clock)
{
    public const int GamePass = 10;
    public const int FirstPassOfDay = 20;
    public const int DailyMission = DailyRules.EachMission;
    public const int BothMissions = DailyRules.BothMissions;
    /// <summary>What the screen promises for each game passed without a connection.</summary>
    public const int PracticePass = 50;

    private const int DailyLogin = 50;
    private const int LoginDays = DailyRules.LoginDays;

    /// <summary>On so many of the latest days a child has to pass harder games alone to move up, and on these days so many different ones.</summary>
    private const int DaysAhead = 10, DaysCompared = 15, GamesAhead = 3;

    private const string FirstPass = "first pass";

    public static int ForStars(int stars) => stars * 10;

    private DateTime Today => clock.GetLocalNow().Date;
    private string Date => Written(Today);

    /// <summary>The day's two, or none. Once given they stay, whatever becomes of the menu or, after a first choice, of the player's grade.</summary>
    public PlanetEntry[] Missions(Player player)
    {
        var given = data.First<PlanetEntry[]>(
            $"select first, second from mission where player = {player.Id} and date = {Date}",
            row => [planets.Find(row.GetString(0)), planets.Find(row.GetString(1))]);
        if (given is not null)
            return given;
        if (ChooseMissions(player, Today) is not [var first, var second] chosen)
            return [];
        data.Run($"replace into mission(player, date, first, second) values ({player.Id}, {Date}, {first.Id}, {second.Id})");
        return chosen;
    }

    /// <summary>A newcomer's were given before the child was asked for a grade. The next look gives those of that grade.</summary>
    public void ForgetUntouchedMissions(Player player)
    {
        if (!Missions(player).Any(mission => IsDone(player, mission)))
            data.Run($"delete from mission where player = {player.Id}");
    }

    public bool IsDone(Player player, PlanetEntry mission) => HasMark(player, Mission(mission.Id));

    public int FirstPassStillWorth(Player player) => HasMark(player, FirstPass) ? 0 : FirstPassOfDay;

    /// <summary>Pays for a passed game.</summary>
    public void PayPass(Player player, int forGame) =>
        players.Pay(player, forGame + (Mark(player, FirstPass) ? FirstPassOfDay : 0));

    public void PayMission(Player player, string planet)
    {
        if (Missions(player).Any(mission => mission.Id == planet) && Mark(player, Mission(planet)))
            players.Pay(player, DailyMission);
    }

    /// <summary>Once a day, when both are done.</summary>
    public void PayBothMissions(Player player)
    {
        if (Missions(player) is [var first, var second] && IsDone(player, first) && IsDone(player, second) && Mark(player, "both missions"))
            players.Pay(player, BothMissions);
    }

    /// <summary>The day of the series, and its coins when this is the first sign-in of the day, already paid.</summary>
    public (int Day, int Coins) SignIn(Player player)
    {
        if (!Mark(player, "login"))
            return (player.LoginDay, 0);
        MoveUpIfAhead(player);
        var day = player.LoginDay % LoginDays + 1;
        data.Run($"update player set login_day = {day} where id = {player.Id}");
        players.Pay(player, DailyLogin);
        return (day, DailyLogin);
    }

    /// <summary>
    /// Notes that a game of the player's grade, or a harder one, was passed. Easier ones and missions, which the child doesn't choose,
    /// say nothing about the grade.
    /// </summary>
    /// <param name="signed">When it was played, as the game has signed it.</param>
    public void NotePass(Player player, string planet, bool adaptive, string signed)
    {
        var (own, passed, day) = (RaceQuestions.GradeOf(player.Grade), RaceQuestions.GradeOf(planets.Find(planet).Grade), DayOf(adaptive, signed));
        if (passed >= own && planets.IsListed(planet) && ChooseMissions(player, day).All(mission => mission.Id != planet))
            Mark(player, passed == own ? PassedOwn(player) : PassedHarder(player, planet), day);
    }

    /// <summary>Where a guest's stars go, the notes go too.</summary>
    public void CopyNotes(Player giver, Player taker) => data.Run($"""
        insert into day(player, date, mark)
        select {taker.Id}, date, mark from day where player = {giver.Id} and mark glob {Passed(taker)}
        on conflict(player, date, mark) do nothing
        """);

    /// <summary>By one grade, and never down. Only a day's first sign-in does so: then all screens name the same grade all day.</summary>
    private void MoveUpIfAhead(Player player)
    {
        var notes = data.All(
            $"select date, mark from day where player = {player.Id} and mark glob {Passed(player)} order by date desc",
            row => (Date: row.GetString(0), Mark: row.GetString(1)));
        var ahead = notes.GroupBy(note => note.Date, note => note.Mark).Take(DaysCompared).Where(day => !day.Contains(PassedOwn(player))).ToList();
        if (ahead.Count < DaysAhead || ahead.SelectMany(day => day).Distinct().Count() < GamesAhead)
            return;
        data.Run($"delete from day where player = {player.Id} and mark glob {Passed(player)}");
        data.Run($"update player set grade = {PlanetTree.NameOfGrade(RaceQuestions.GradeOf(player.Grade) + 1)} where id = {player.Id}");
        ForgetUntouchedMissions(player);
    }

    /// <summary>Adaptive games sign the moment, others their date. Where neither can be read, or a clock is fast, it is today.</summary>
    private DateTime DayOf(bool adaptive, string signed)
    {
        if (!DateTimeOffset.TryParse(signed, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var played))
            return Today;
        var day = (adaptive ? TimeZoneInfo.ConvertTime(played, clock.LocalTimeZone) : played).Date;
        return day < Today ? day : Today;
    }

    /// <summary>Two planets of the player's grade, others the next day; of any grade where there are too few.</summary>
    private PlanetEntry[] ChooseMissions(Player player, DateTime day)
    {
        var grade = player.Grade == "6+" ? "6" : player.Grade;
        var choice = planets.All.Where(planet => planet.Grade.Equals(grade, StringComparison.OrdinalIgnoreCase)).ToList();
        if (choice.Count < 2)
            choice = [.. planets.All];
        if (choice.Count < 2)
            return [];
        var first = (int)(day.Ticks / TimeSpan.TicksPerDay * 2 % choice.Count);
        return [choice[first], choice[(first + 1) % choice.Count]];
    }

    private static string Written(DateTime day) => day.ToString("yyyy-MM-dd");

    private static string Mission(string planet) => "mission " + planet;

    // They name the grade that the player had, so they begin anew when somebody chooses another one.
    private static string PassedOwn(Player player) => $"passed grade {player.Grade}";
    private static string PassedHarder(Player player, string planet) => $"passed {planet} above grade {player.Grade}";

    /// <summary>The pattern of both. An earlier version noted "passed above grade 1", without the planet: all such notes count as one game.</summary>
    private static string Passed(Player player) => $"passed*grade {player.Grade}";

    private bool HasMark(Player player, string mark) =>
        data.Number($"select count(*) from day where player = {player.Id} and date = {Date} and mark = {mark}") > 0;

    /// <summary>Notes that something was done on a day, or today. True the first time.</summary>
    private bool Mark(Player player, string mark, DateTime? day = null) =>
        data.Run($"insert into day(player, date, mark) values ({player.Id}, {Written(day ?? Today)}, {mark}) on conflict(player, date, mark) do nothing") > 0;
}
