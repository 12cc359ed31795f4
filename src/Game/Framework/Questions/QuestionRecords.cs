using System.Globalization;

namespace Tolvik.Game.Framework;

// The records in which questions arrive: from the web service and from packed texts, which have the same shape.
// Property names are the JSON keys. A key that the text lacks leaves null or 0, so a game turns its records into
// a question of its own in one place (its rules) and works with that.
public abstract partial class GameManager_Tolvik
{
    /// <summary>The root of a question text.</summary>
    public class JsonResponse
    {
        /// <summary>"success", or a word that tells what went wrong.</summary>
        public string? status { get; set; }
    }

    public class JsonResponse<TData> : JsonResponse where TData : ResponseData
    {
        public TData? data { get; set; }
    }

    /// <summary>What every game reads beside its own questions.</summary>
    public class ResponseData
    {
        public ResponsePlanet? planet { get; set; }
        public ResponseStatus? status { get; set; }
        public ResponseCoinReward? coin_rewards { get; set; }

        /// <summary>World top scores, best first.</summary>
        public List<ResponsePlanetTopScore>? planet_top_score { get; set; }
        public ResponseAdaptiveLearningResultProgress? result_progress { get; set; }
        public PercentileCalculator.PercentileInfo[]? percentiles { get; set; }

        /// <summary>The player's earlier scores, oldest first.</summary>
        public int[]? score_history { get; set; }
        public ResponseData_NextPlanet[]? next_planets { get; set; }
    }

    public class ResponseData<TQuestion> : ResponseData where TQuestion : ResponseQuestion
    {
        /// <summary>The questions of one level, for a plain game.</summary>
        public List<TQuestion>? questions { get; set; }

        /// <summary>The questions of all levels, for an adaptive game.</summary>
        public List<QuestionGroup<TQuestion>>? all_questions { get; set; }
    }

    public class QuestionGroup<TQuestion> where TQuestion : ResponseQuestion
    {
        /// <summary>"1" to "5".</summary>
        public string? difficulty { get; set; }
        public List<TQuestion>? questions { get; set; }
    }

    public class ResponsePlanet
    {
        public string? id { get; set; }
        public string? system_id { get; set; }

        /// <summary>The game's title.</summary>
        public string? name { get; set; }
        public string? description { get; set; }
        public string? parameters { get; set; }
        public string? question_count { get; set; }
        public ResponseBadges? badges { get; set; }

        /// <summary>What the game trains; also a translation key.</summary>
        public string? skill_name { get; set; }
        public ResponseAdaptiveLearningFormulaSettings? formula_settings { get; set; }
        public ResponseAdaptiveLearningScoreWeightage? score_weightage { get; set; }

        /// <summary>Null when the planet is no mission today.</summary>
        public ResponseDailyMission? daily_mission { get; set; }
    }

    public class ResponseBadges
    {
        public string? speed { get; set; }
        public string? accuracy { get; set; }
    }

    /// <summary>How the player stands on this planet.</summary>
    public class ResponseStatus
    {
        public string? star { get; set; }

        /// <summary>The level that is served and played, "1" to "5".</summary>
        public string? difficulty { get; set; }
        public string? top_score { get; set; }
    }

    /// <summary>Adaptive games pay by the stars reached.</summary>
    public class ResponseCoinReward : Framework.ResponseCoinReward
    {
        public ResponseCoinReward_GamePass[]? game_pass_for_all { get; set; }
    }

    public class ResponseCoinReward_GamePass
    {
        /// <summary>The number of stars reached.</summary>
        public int difficulty { get; set; }
        public int coin { get; set; }
    }

    public class ResponsePlanetTopScore
    {
        public string? nickname1 { get; set; }
        public string? nickname2 { get; set; }
        public string? avatar { get; set; }
        public string? score { get; set; }
    }

    /// <summary>What every question has; each game adds keys of its own.</summary>
    public class ResponseQuestion
    {
        /// <summary>Goes back with the answer as its question_id.</summary>
        public string? id { get; set; }
        public string? question { get; set; }
        public string? answer { get; set; }

        /// <summary>"1" to "5".</summary>
        public string? difficulty { get; set; }
        public List<QuestionSubject>? subject { get; set; }

        /// <summary>The level that the question names itself, whatever it is.</summary>
        public int? Level() => int.TryParse(difficulty, CultureInfo.InvariantCulture, out var level) ? level : null;
    }

    public class QuestionSubject
    {
        public string? subject_code { get; set; }
        public string? name { get; set; }
        public string? description { get; set; }
    }

    /// <summary>How an adaptive game moves between levels. Entry i of each list holds for level i + 1.</summary>
    public class ResponseAdaptiveLearningFormulaSettings
    {
        public int minimum_stars_to_pass { get; set; }
        public int starting_number_of_lives { get; set; }
        public int maximum_number_of_lives { get; set; }

        /// <summary>Percent of the progress bar that a right answer adds.</summary>
        public int[]? progress_increments { get; set; }

        /// <summary>Right first tries in a row that raise the level.</summary>
        public int[]? numbers_to_upgrade { get; set; }

        /// <summary>Failed questions in a row that lower the level.</summary>
        public int[]? numbers_to_downgrade { get; set; }
        public int[]? upgrade_gained_lives { get; set; }

        /// <summary>Tries that one question allows.</summary>
        public int[]? same_question_chances { get; set; }
    }

    /// <summary>What each part of an adaptive result weighs in its score.</summary>
    public class ResponseAdaptiveLearningScoreWeightage
    {
        public string? version { get; set; }
        public int life { get; set; }
        public int star { get; set; }
        public int time { get; set; }
        public int accuracy { get; set; }
    }

    /// <summary>The player's best adaptive results so far.</summary>
    public class ResponseAdaptiveLearningResultProgress
    {
        public int best_skill_percentage { get; set; }
        public int best_stars { get; set; }
        public int is_passed_previously { get; set; }
        public int best_score { get; set; }
        public int highest_completion_level { get; set; }
    }

    public class ResponseDailyMission
    {
        public int planet_id { get; set; }
        public int coins { get; set; }
        public int is_completed { get; set; }
    }

    public class ResponseData_NextPlanet
    {
        public int id { get; set; }
        public string? name { get; set; }
        public string? description { get; set; }
        public string? skill_name { get; set; }

        /// <summary>The highest are offered first.</summary>
        public float weight { get; set; }
    }
}

/// <summary>The coins that a result can earn.</summary>
public class ResponseCoinReward
{
    public int game_pass { get; set; }
    public int game_daily_first { get; set; }
    public int watch_tutorial { get; set; }
    public int watch_video { get; set; }

    /// <summary>Watching a tutorial earns nothing, so it is never noted.</summary>
    private bool hasWatchedTutorial => false;

    public bool GetHasWatchedTutorial() => hasWatchedTutorial;

    public void ApplyWatchedTutorial(bool hasWatchedTutorial) { }
}
