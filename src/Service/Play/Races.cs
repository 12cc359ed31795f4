using System.Globalization;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>The ghost race: what each player has reached, and the recordings that others race against.</summary>
sealed class Races(Database data, ResultBook results)
{
    /// <summary>A race with fewer would be a dull opponent.</summary>
    private const int FewestAnswers = 10;

    /// <summary>Seconds between two right answers, on average.</summary>
    private const double Thinking = 2;

    /// <summary>So many recordings are looked at, since they are long. If none of them will do, robots race.</summary>
    private const int MostLookedAt = 20;

    /// <summary>More than anybody can give in one race, and more characters than each of them takes.</summary>
    private const int MostAnswers = 1000, LongestAnswer = 200;

    /// <summary>Stands for the race where the result table names a planet.</summary>
    private const string Name = "ghost race";

    public (RaceProgress Progress, int TopScore) Reached(Player player) => data.First<(RaceProgress, int)?>(
        $"select level, experience, top_score from racer where player = {player.Id}",
        row => (new(row.GetInt32(0), row.GetDouble(1)), row.GetInt32(2))) ?? (new(), 0);

    /// <summary>
    /// Recordings of other players of the same grade. Their answers are read only as each is taken, which takes long and needs no
    /// database.
    /// </summary>
    public IEnumerable<ResponseOpponentPMulti01> Opponents(Player player, Random dice)
    {
        var grade = RaceQuestions.GradeOf(player.Grade);
        var others = data.All($"select id from ghost where grade = {grade} and player <> {player.Id}", row => row.GetInt64(0)).ToArray();
        dice.Shuffle(others);
        return others.Take(MostLookedAt).Select(Recording).ToArray().Select(Read).Where(CanBeBeaten);
    }

    /// <summary>
    /// Whether a child can win against a recording. With right answers quicker than any child's it would
    /// end the race as soon as it has begun. A recording begins anew after its last answer, so its whole
    /// length counts, and any ten right answers.
    /// </summary>
    private static bool CanBeBeaten(ResponseOpponentPMulti01 recording)
    {
        const int row = 10;
        static double Time(ResponseOpponentPMulti01GhostData answer) => double.Parse(answer.complete_time, CultureInfo.InvariantCulture);
        double[] right = [.. recording.ghost_data.Where(answer => answer.correct == "1").Select(Time)];
        return Time(recording.ghost_data[^1]) >= (right.Length - 1) * Thinking
            && right.Skip(row - 1).Zip(right, (last, first) => last - first).All(time => time >= (row - 1) * Thinking);
    }

    private (string Level, string Score, string Answers, long Id) Recording(long id) => data.First(
        $"select level, score, answers from ghost where id = {id}", row => (row.GetString(0), row.GetString(1), row.GetString(2), id));

    private static ResponseOpponentPMulti01 Read((string Level, string Score, string Answers, long Id) recording) => new()
    {
        play_id = $"{recording.Id}", level = recording.Level, score = recording.Score,
        ghost_data = GameJson.Read<ResponseOpponentPMulti01GhostData[]>(recording.Answers)!,
    };

    /// <summary>
    /// Counts a race once, however often it is sent. Its points are added up from the answers and to what was reached here: who
    /// raced without a connection didn't know that.
    /// </summary>
    public Kept Keep(Player player, string json, string random, string hash)
    {
        if (!results.IsSigned(json, random, hash))
            return Kept.WrongHash;
        if (json.Length > MostAnswers * LongestAnswer
            || GameJson.ReadOrNull<JsonResultPMulti01>(json)?.answers is not { Length: <= MostAnswers } answers || !IsRace(answers))
            return Kept.Unreadable;
        var tally = new RaceTally();
        foreach (var answer in answers)
            tally.Count(answer.correct, int.Parse(answer.difficulty, CultureInfo.InvariantCulture));
        var score = tally.playerTotalScore;
        if (results.Remember(player, Name, hash, "", adaptive: false, score) is not Kept.Yes and var otherwise)
            return otherwise;

        var (before, top) = Reached(player);
        var after = before.After(score);
        data.Run($"""
            replace into racer(player, level, experience, top_score)
            values ({player.Id}, {after.playerLevel}, {after.playerExperience}, {Math.Max(top, score)})
            """);
        if (answers.Length >= FewestAnswers)
            data.Run($"""
                replace into ghost(player, grade, level, score, answers)
                values ({player.Id}, {RaceQuestions.GradeOf(player.Grade)}, {after.playerLevel}, {score}, {GameJson.Write(answers.Select(Recorded))})
                """);
        return Kept.Yes;
    }

    /// <summary>Other children's games will play it, so each value is looked at.</summary>
    private static bool IsRace(AnswerPMulti01[] answers)
    {
        var last = 0.0;
        foreach (var answer in answers)
        {
            if (answer is not { difficulty: "1" or "2" or "3", answer_option: "1" or "2" or "3" or "4", answer.Length: <= 20, complete_time.Length: <= 10 }
                || !double.TryParse(answer.complete_time, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var time)
                || time < last || time > RaceRules.Seconds + 1)
                return false;
            last = time;
        }
        return true;
    }

    private static ResponseOpponentPMulti01GhostData Recorded(AnswerPMulti01 answer) => new()
    {
        answer = answer.answer, answer_option = answer.answer_option, correct = answer.correct ? "1" : "0",
        complete_time = answer.complete_time, difficulty = answer.difficulty,
    };
}
