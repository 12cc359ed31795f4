using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>How far a player has come on one planet.</summary>
sealed record PlanetProgress(int Stars = 0, int BestScore = 0, int BestSkill = 0, int HighestLevel = 0, bool Passed = false, int ServedLevel = 0)
{
    /// <summary>The level that is open next.</summary>
    public int NextLevel => Math.Min(Stars + 1, 5);
}

sealed class Progress(Database data)
{
    /// <summary>Of every planet what the menu shows. Each value more would cost all others time.</summary>
    public Dictionary<string, UserMap.SystemPlanetResultProgress> Of(Player player) => data.All(
        $"select planet, stars, best_score from progress where player = {player.Id}",
        row => KeyValuePair.Create(row.GetString(0), new UserMap.SystemPlanetResultProgress { best_stars = row.GetInt32(1), best_score = row.GetInt32(2) }))
        .ToDictionary();

    public PlanetProgress On(Player player, string planet) => data.First($"""
        select stars, best_score, best_skill, highest_level, passed, served_level from progress where player = {player.Id} and planet = {planet}
        """, row => new PlanetProgress(
            row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), row.GetBoolean(4), row.GetInt32(5))) ?? new();

    /// <summary>Older games post results that do not name their level.</summary>
    public void Served(Player player, string planet, int level) => data.Run($"""
        insert into progress(player, planet, served_level) values ({player.Id}, {planet}, {level})
        on conflict(player, planet) do update set served_level = excluded.served_level where served_level <> excluded.served_level
        """);

    public int Stars(Player player) => (int)data.Number($"select sum(stars) from progress where player = {player.Id}");

    public bool HasResults(Player player) =>
        data.Number($"select exists(select 1 from result where player = {player.Id})") > 0 || Stars(player) > 0;

    /// <summary>On each planet the taker keeps the better of the two; the giver loses nothing.</summary>
    public void Copy(Player giver, Player taker)
    {
        foreach (var planet in Of(giver).Keys)
            Raise(taker, planet, On(giver, planet));
        AddUp(taker);
    }

    /// <summary>Nothing a player has reached is ever lost by a worse game. A lost adaptive game shows no score, so it is no best one either.</summary>
    public void Raise(Player player, string planet, GameResult result)
    {
        var score = result is { Adaptive: true, Passed: false } ? 0 : result.Score;
        Raise(player, planet, new PlanetProgress(result.Stars, score, result.SkillPercentage, result.HighestLevel, result.Passed));
        AddUp(player);
    }

    private void AddUp(Player player) => data.Run($"""
        update player set total_score = (select coalesce(sum(best_score), 0) from progress where player = {player.Id}) where id = {player.Id}
        """);

    private void Raise(Player player, string planet, PlanetProgress to) => data.Run($"""
        insert into progress(player, planet, stars, best_score, best_skill, highest_level, passed)
        values ({player.Id}, {planet}, {to.Stars}, {to.BestScore}, {to.BestSkill}, {to.HighestLevel}, {(to.Passed ? 1 : 0)})
        on conflict(player, planet) do update set
            stars = max(stars, excluded.stars), best_score = max(best_score, excluded.best_score),
            best_skill = max(best_skill, excluded.best_skill), highest_level = max(highest_level, excluded.highest_level),
            passed = max(passed, excluded.passed)
        """);
}
