using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>Questions with all that a game shows and counts with beside them: levels, lives, weights, coins, scores.</summary>
sealed class QuestionCalls(
    Database data, Planets planets, Progress progress, Percentiles percentiles, Rewards rewards, QuizCalls quizzes, LocalServiceOptions options)
{
    private static readonly Reply NoPlanet = Reply.Refused("planet not found");

    private readonly Random? draw = options.Seed is { } seed ? new(seed) : null;

    public void AddTo(CallTable calls)
    {
        calls.Add("game/play/{planet}/request", Plain);
        calls.Add("game/play/{planet}/request-all", Adaptive);
    }

    private Reply Plain(Call call, Player player)
    {
        var planet = call.Part("planet");
        if (!Planets.IsId(planet))
            return NoPlanet;
        var reached = Reached(player, planet);
        var level = options.Level is null && int.TryParse(call.Query("difficulty"), out var asked) ? Math.Clamp(asked, 1, 5) : reached.NextLevel;
        // Anybody may ask for any number, so it is kept only where there is a game.
        if (reached.ServedLevel != level && (planets.IsListed(planet) || QuestionBank.MakerOf(planet) is not null))
            progress.Served(player, planet, level);
        quizzes.Begin(player, planet);
        var (reply, seed) = (Surroundings(player, planet, reached, level), NextSeed());
        return Reply.After(() =>
        {
            // With an empty list the game falls back on the questions packed beside it.
            var questions = options.PlainQuestions(planet, level, seed) ?? [];
            reply["planet"]!["question_count"] = questions.Count.ToString();
            reply["questions"] = QuestionBank.MakerOf(planet)?.Wrap(questions, level) ?? questions;
            return Reply.With(reply);
        });
    }

    private Reply Adaptive(Call call, Player player)
    {
        var planet = call.Part("planet");
        if (!Planets.IsId(planet))
            return NoPlanet;
        var reached = Reached(player, planet);
        var (reply, seed) = (Surroundings(player, planet, reached, reached.NextLevel), NextSeed());
        return Reply.After(() =>
        {
            if (options.AdaptiveQuestions(planet, seed) is not { } groups)
                return NoPlanet;
            reply["all_questions"] = groups;
            return Reply.With(reply);
        });
    }

    private PlanetProgress Reached(Player player, string planet)
    {
        var reached = progress.On(player, planet);
        return options.Level is { } level ? reached with { Stars = level - 1 } : reached;
    }

    private int NextSeed() => draw?.Next() ?? System.Security.Cryptography.RandomNumberGenerator.GetInt32(int.MaxValue);

    /// <summary>
    /// Ends with these three keys, and the questions behind them: tools cut packed questions out of the text there.
    /// </summary>
    private JsonObject Surroundings(Player player, string planet, PlanetProgress reached, int level) => new()
    {
        ["planet"] = Planet(player, planet),
        ["status"] = new JsonObject { ["star"] = reached.Stars.ToString(), ["difficulty"] = level.ToString(), ["top_score"] = reached.BestScore.ToString() },
        ["coin_rewards"] = new JsonObject
        {
            ["game_pass"] = Rewards.GamePass,
            ["game_pass_for_all"] = new JsonArray([.. Enumerable.Range(1, 5).Select(stars =>
                (JsonNode)new JsonObject { ["difficulty"] = stars, ["coin"] = Rewards.ForStars(stars) })]),
            ["game_daily_first"] = rewards.FirstPassStillWorth(player),
            ["watch_tutorial"] = 0,
            ["watch_video"] = 0,
        },
        ["planet_top_score"] = new JsonArray(TopScore(planet)),
        ["score_history"] = new JsonArray([.. data.All(
            $"select score from result where player = {player.Id} and planet = {planet} and adaptive = 1 order by id", row => (JsonNode)row.GetInt32(0))]),
        ["next_planets"] = new JsonArray(),
        ["result_progress"] = new JsonObject
        {
            ["best_skill_percentage"] = reached.BestSkill,
            ["best_stars"] = reached.Stars,
            ["is_passed_previously"] = reached.Passed ? 1 : 0,
            ["best_score"] = reached.BestScore,
            ["highest_completion_level"] = reached.HighestLevel,
        },
        ["percentiles"] = percentiles.On(planet),
    };

    private JsonObject Planet(Player player, string id)
    {
        var planet = planets.Find(id);
        var entry = new JsonObject
        {
            ["id"] = id,
            ["system_id"] = planet.Place.TopicId.ToString(),
            ["name"] = planet.Title,
            ["description"] = planet.Skill,
            ["parameters"] = "",
            ["question_count"] = "10",
            ["badges"] = new JsonObject
            {
                ["speed"] = "", ["accuracy"] = "", ["score_mul_base"] = "1", ["score_mul_accuracy"] = "1", ["score_mul_speed"] = "1",
            },
            ["skill_name"] = planet.Skill,
            ["formula_settings"] = Json(FormulaTable.Of(id)),
            ["score_weightage"] = Json(FormulaTable.Weights),
        };
        if (rewards.Missions(player).FirstOrDefault(mission => mission.Id == id) is { } mission)
            entry["daily_mission"] = new JsonObject
            {
                ["planet_id"] = int.Parse(id), ["coins"] = Rewards.DailyMission, ["is_completed"] = rewards.IsDone(player, mission) ? 1 : 0,
            };
        return entry;
    }

    private static JsonNode? Json<T>(T record) => JsonValue.Create(record, (JsonTypeInfo<T>)GameJson.Options.GetTypeInfo(typeof(T)));

    /// <summary>The best of everybody; games read a first entry always.</summary>
    private JsonObject TopScore(string planet)
    {
        var (one, two, avatar, score) = data.First($"""
            select p.nickname1, p.nickname2, p.avatar, best_score from progress join player p on p.id = player
            where planet = {planet} order by best_score desc limit 1
            """, row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3)));
        var (first, second) = Nicknames.Of(one, two);
        return new() { ["nickname1"] = first, ["nickname2"] = second, ["avatar"] = avatar.ToString(), ["score"] = score.ToString() };
    }
}
