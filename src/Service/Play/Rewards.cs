using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>What earns coins, and what does so only once a day.</summary>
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

    private const string FirstPass = "first pass";

    public static int ForStars(int stars) => stars * 10;

    private DateTime Today => clock.GetLocalNow().Date;
    private string Date => Today.ToString("yyyy-MM-dd");

    /// <summary>The day's two, or none. Once given they stay, whatever becomes of the menu or, after a first choice, of the player's grade.</summary>
    public PlanetEntry[] Missions(Player player)
    {
        var given = data.First<PlanetEntry[]>(
            $"select first, second from mission where player = {player.Id} and date = {Date}",
            row => [planets.Find(row.GetString(0)), planets.Find(row.GetString(1))]);
        if (given is not null)
            return given;
        if (ChooseMissions(player) is not [var first, var second] chosen)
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
        var day = player.LoginDay % LoginDays + 1;
        data.Run($"update player set login_day = {day} where id = {player.Id}");
        players.Pay(player, DailyLogin);
        return (day, DailyLogin);
    }

    /// <summary>Two planets of the player's grade, others tomorrow; of any grade where there are too few.</summary>
    private PlanetEntry[] ChooseMissions(Player player)
    {
        var grade = player.Grade == "6+" ? "6" : player.Grade;
        var choice = planets.All.Where(planet => planet.Grade.Equals(grade, StringComparison.OrdinalIgnoreCase)).ToList();
        if (choice.Count < 2)
            choice = [.. planets.All];
        if (choice.Count < 2)
            return [];
        var first = (int)(Today.Ticks / TimeSpan.TicksPerDay * 2 % choice.Count);
        return [choice[first], choice[(first + 1) % choice.Count]];
    }

    private static string Mission(string planet) => "mission " + planet;

    private bool HasMark(Player player, string mark) =>
        data.Number($"select count(*) from day where player = {player.Id} and date = {Date} and mark = {mark}") > 0;

    /// <summary>Notes that something was done today. True the first time.</summary>
    private bool Mark(Player player, string mark) =>
        data.Run($"insert into day(player, date, mark) values ({player.Id}, {Date}, {mark}) on conflict(player, date, mark) do nothing") > 0;
}
