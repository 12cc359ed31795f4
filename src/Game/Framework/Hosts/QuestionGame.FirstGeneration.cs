using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

// The oldest builds. The game's time is no budget there but a bonus that runs down, and they play on without a connection.
// A scene's attribute says which build it is, so such a build is its show and nothing else.
public abstract partial class QuestionGame<TRecord>
{
    /// <summary>Seconds left of the bonus. It may fall below 0, which counts as 1.</summary>
    public float timeBonus = 240;

    protected bool IsFirstGeneration => build == GameBuild.First;

    /// <summary>While an answer is awaited, unless the game says otherwise.</summary>
    protected virtual bool TimeBonusRuns => IsOpen;

    /// <summary>So many of the service's records are passed over: 1 where a build begins at the second.</summary>
    protected virtual int FirstRecord => 0;

    private protected sealed override float RemainingTime => IsFirstGeneration ? timeBonus : base.RemainingTime;

    /// <summary>For the <see cref="GameManager_Tolvik.Score"/> of a build that scores by itself. Who passes gets the next level.</summary>
    protected GameResult EarlyScore(string difficulty, float remainingTime)
    {
        var result = GameUtilTolv.EarlyResult(userCorrectCount, totalQuestions, remainingTime, difficulty);
        if (result.isPassed)
            GameSetting.SetPlanetDiff(planetID, $"{CurrentLevel + 1}");
        return result;
    }

    /// <summary>For the <see cref="GameManager_Tolvik.Record"/> of a build that sends score, ids and marks as numbers.</summary>
    protected object RecordInNumbers(GameResult result, string difficulty)
    {
        var plain = (JsonResult)base.Record(result, difficulty);
        return new { score = result.userScore, plain.status, plain.difficulty, plain.badges, answers = AnswersInNumbers() };
    }

    /// <summary>For that of one that leaves the level out: the service then takes the one that it served last.</summary>
    protected object RecordWithoutLevel(GameResult result, string difficulty)
    {
        var plain = (JsonResult)base.Record(result, difficulty);
        return new { plain.score, plain.status, plain.badges, plain.answers };
    }

    /// <summary>For that of one that sends ids and marks as numbers, and badges with three multipliers that nobody sets.</summary>
    /// <param name="answers">Where the build writes them in its own way.</param>
    protected object RecordWithMultipliers(GameResult result, string difficulty, IEnumerable<object>? answers = null)
    {
        var plain = (JsonResult)base.Record(result, difficulty);
        string? none = null;
        var badges = new
        {
            plain.badges!.speed, plain.badges.accuracy, score_mul_base = none, score_mul_accuracy = none, score_mul_speed = none,
        };
        return new { plain.score, plain.status, plain.difficulty, badges, answers = answers ?? AnswersInNumbers() };
    }

    private IEnumerable<object> AnswersInNumbers() => userAnswerList.Select(static given => new
    {
        question_id = int.TryParse(given.question_id, out var id) ? id : 0, given.answer, correct = given.correct == "1" ? 1 : 0,
    });

    private void RunTimeBonus()
    {
        if (IsFirstGeneration && TimeBonusRuns)
            timeBonus -= GameClock.FrameTime;
    }
}
