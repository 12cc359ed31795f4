namespace Tolvik.Game.Adaptive;

// The result of an adaptive game: as its result page shows it, and as it is sent.
public partial class AdaptiveLearningManager
{
    /// <summary>A point of the result's graph.</summary>
    /// <param name="timeUsed">Seconds of answering since the point before.</param>
    public sealed class ResultProgress(float progressRate, int numberOfStars, float timeUsed)
    {
        public readonly float progressRate = progressRate;
        public readonly int numberOfStars = numberOfStars;
        public readonly float timeUsed = timeUsed;

        public float GetProgressRate() => progressRate;
        public int GetNumberOfStars() => numberOfStars;
        public float GetTimeUsed() => timeUsed;
    }

    /// <param name="skillPercentage">0 to 1: the best stars ever, a fifth each.</param>
    /// <param name="numberOfStarsObtained">0 when the game wasn't completed.</param>
    /// <param name="totalTime">Seconds of answering.</param>
    public sealed class AdaptiveLearningResult(
        string planetID, string skillName, float skillPercentage, int minimumStarsToPass, int numberOfStarsObtained, bool isPassed, float totalTime,
        List<ResultProgress> graphResult, int lifeScore, int starScore, int timeScore, int accuracyScore, int totalScore, int highestCompletionLevel)
    {
        public string planetID = planetID;
        public string skillName = skillName;
        public float skillPercentage = skillPercentage;
        public int minimumStarsToPass = minimumStarsToPass;
        public int numberOfStarsObtained = numberOfStarsObtained;
        public bool isPassed = isPassed;
        public float totalTime = totalTime;
        public List<ResultProgress> graphResult = graphResult;
        public int lifeScore = lifeScore, starScore = starScore, timeScore = timeScore, accuracyScore = accuracyScore, totalScore = totalScore;
        public int highestCompletionLevel = highestCompletionLevel;
        public string extraParameter = "";

        /// <summary>Before the first game of a planet.</summary>
        public static AdaptiveLearningResult? GetResultWithInitialValues(AdaptiveLearningGameData? gameData) => gameData is null
            ? null
            : new(gameData.planetID, gameData.skillName, 0, gameData.minimumStarsToPass, 0, false, 0, [], 0, 0, 0, 0, 0, 0);

        public string GetSkillName() => skillName;
        public float GetSkillPercentage() => skillPercentage;
        public int GetMinimumStarsToPass() => minimumStarsToPass;
        public int GetNumberOfStarsObtained() => numberOfStarsObtained;
        public bool GetIsPassed() => isPassed;
        public float GetTotalTime() => totalTime;
        public List<ResultProgress> GetGraphResult() => graphResult;
        public int GetLifeScore() => lifeScore;
        public int GetStarScore() => starScore;
        public int GetTimeScore() => timeScore;
        public int GetAccuracyScore() => accuracyScore;
        public int GetTotalScore() => totalScore;
        public int GetHighestCompletionLevel() => highestCompletionLevel;
        public string GetExtraParameter() => extraParameter;
        public void SetExtraParameter(string parameter) => extraParameter = parameter;
    }

    // Their order is the order in which they are signed and sent. Times are milliseconds.

    public class EnterprisePostResultData
    {
        public string device_name { get; set; } = "";
        public EnterprisePostResultData_ResultProgress result_progress { get; set; } = new();
        public List<EnterprisePostResultData_Answer> answers { get; set; } = [];
    }

    public class EnterprisePostResultData_ResultProgress
    {
        public int skill_percentage { get; set; }
        public int number_of_stars_obtained { get; set; }
        public int is_passed { get; set; }
        public long total_time { get; set; }
        public int life_score { get; set; }
        public int star_score { get; set; }
        public int time_score { get; set; }
        public int accuracy_score { get; set; }
        public int total_score { get; set; }
        public int highest_completion_level { get; set; }

        /// <summary>The version of the weights that made the score; "local" for the game's own.</summary>
        public string score_weightage_version { get; set; } = "";
        public long game_given_time { get; set; }
        public List<EnterprisePostResultData_ResultProgress_GraphResult> graph_result { get; set; } = [];
        public string extra_parameter { get; set; } = "";
    }

    public class EnterprisePostResultData_ResultProgress_GraphResult
    {
        public float progress_rate { get; set; }
        public int number_of_stars { get; set; }
        public long time_used { get; set; }
    }

    /// <summary>One attempt.</summary>
    public class EnterprisePostResultData_Answer
    {
        public string question_id { get; set; } = "";

        /// <summary>"1" to "5".</summary>
        public string difficulty { get; set; } = "";
        public string answer { get; set; } = "";

        /// <summary>"1" or "0".</summary>
        public string correct { get; set; } = "";
        public float time_spent { get; set; }
    }

    public class EnterprisePostResultResponse
    {
        public string? status { get; set; }
        public string? message { get; set; }
    }
}
