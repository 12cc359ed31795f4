using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

// The formula, the place where a child begins, and which question of a level comes next.
public partial class AdaptiveLearningManager
{
    private const int MostDraws = 100;

    /// <summary>Each next question of a level is drawn; else they come in order.</summary>
    public bool isQuestionRandomized;

    /// <summary>None is drawn again before all others of its level had their turn.</summary>
    public bool useAdvancedRandomizationForQuestion = true;

    /// <summary>The current question of each level.</summary>
    [NotCopied] public int[] questionNumbers = [-1, -1, -1, -1, -1];
    [NotCopied] public Dictionary<int, int> totalQuestionsForDifficulties = [];

    /// <summary>By level, the questions not drawn yet.</summary>
    [NotCopied] public Dictionary<int, List<int>> totalIndexesForDifficulties = [];

    public class GetQuestionApiResponse
    {
        public GetQuestionApiResponse_Data? data { get; set; }
    }

    public class GetQuestionApiResponse_Data
    {
        public List<GetQuestionApiResponse_Data_Questions>? all_questions { get; set; }
    }

    public class GetQuestionApiResponse_Data_Questions
    {
        public string? difficulty { get; set; }
        public List<GetQuestionApiResponse_Data_Questions_Question>? questions { get; set; }
    }

    public class GetQuestionApiResponse_Data_Questions_Question
    {
        public string? id { get; set; }
        public string? question { get; set; }
        public string? answer { get; set; }
        public string? difficulty { get; set; }
    }

    public void SetUp(string planetID, float totalGameTime, bool useLocalFormulaSettings)
    {
        (currentPlanetID, currentTotalGameTime) = (planetID, totalGameTime);
        if (useLocalFormulaSettings)
            formula = AdaptiveLearningAdminPage.LoadFormulaSettingsJSON(planetID).ForGames();
        if (DataManager.isPlayingAssignedGameFromPlaylist)
            currentNumberOfStars = 0;
        standing = AdaptiveStanding.Start(currentNumberOfStars, formula);
        questionNumbers = [0, 0, 0, 0, 0];
        resultProgressList = [new(0, currentNumberOfStars, 0)];
    }

    /// <summary>
    /// Begins at the level after the child's best stars. Teachers' games, the day's mission and debug mode begin at the
    /// first level.
    /// </summary>
    public void SetUpForOnline(GameManager_Tolvik gameManagerRef, ResponseData getQuestionResponseData, float totalGameTime)
    {
        (this.gameManagerRef, currentGetQuestionResponseData) = (gameManagerRef, getQuestionResponseData);
        var planet = getQuestionResponseData.planet!;
        (currentPlanetID, formula) = (planet.id ?? "", planet.formula_settings!);
        selectedGameData = new(planet.id ?? "", planet.name ?? "", planet.skill_name ?? "", formula.minimum_stars_to_pass);
        if (gameManagerRef.IsDebugMode())
        {
            formula = FormulaTable.Quick(formula);
            currentNumberOfStars = 0;
        }
        else
            currentNumberOfStars = IsMissionFromHub(planet) ? 0 : Math.Clamp(StandingBefore.Stars, 0, AdaptiveStanding.MostStars);
        SetUp(currentPlanetID, totalGameTime, false);
    }

    /// <summary>The day's mission, opened from the hub, is played from the start.</summary>
    internal static bool IsMissionFromHub(ResponsePlanet planet) =>
        DataManager.IsOnMission
        && planet.daily_mission is { } mission && mission.planet_id.ToString(CultureInfo.InvariantCulture) == planet.id;

    /// <exception cref="InvalidDataException">A level has no questions: the game can't be played.</exception>
    public void SetTotalQuestionsForDifficulties(Dictionary<int, int> totalQuestionsForDifficulties)
    {
        for (var level = 1; level <= AdaptiveStanding.HighestLevel; level++)
            if (totalQuestionsForDifficulties.GetValueOrDefault(level) < 1)
                throw new InvalidDataException($"Planet {currentPlanetID} has no adaptive questions of level {level}");
        this.totalQuestionsForDifficulties = totalQuestionsForDifficulties;
        totalIndexesForDifficulties = totalQuestionsForDifficulties.ToDictionary(level => level.Key, level => Enumerable.Range(0, level.Value).ToList());
        if (isQuestionRandomized)
            RandomizeQuestionNumber(currentDifficultyLevel);
    }

    public void RandomizeQuestionNumber(int level)
    {
        var last = questionNumbers[level - 1];
        if (!useAdvancedRandomizationForQuestion)
        {
            questionNumbers[level - 1] = Draw([.. Enumerable.Range(0, totalQuestionsForDifficulties[level])], last);
            return;
        }
        GameLog.Debug("difficultyLevel= " + level);
        if (totalIndexesForDifficulties.GetValueOrDefault(level) is not { Count: > 0 } left)
            totalIndexesForDifficulties[level] = left = [.. Enumerable.Range(0, totalQuestionsForDifficulties[level])];
        questionNumbers[level - 1] = Draw(left, last);
        left.Remove(questionNumbers[level - 1]);
    }

    /// <summary>Picks one by chance, and hardly ever the last one again.</summary>
    private static int Draw(List<int> indexes, int last)
    {
        var drawn = GameRandom.Pick(indexes);
        for (var draws = 1; draws < MostDraws && indexes.Count > 1 && drawn == last; draws++)
            drawn = GameRandom.Pick(indexes);
        return drawn;
    }

    /// <summary>Chooses from the level that the child is at now; each level goes on where it stopped.</summary>
    private void GoToNextQuestion(bool showNextQuestionAnimation)
    {
        if (isQuestionRandomized)
            RandomizeQuestionNumber(currentDifficultyLevel);
        else
            questionNumbers[currentDifficultyLevel - 1]++;
        if (showNextQuestionAnimation)
            guiController.ShowNextQuestion();
        standing = standing.NextQuestion(formula);
        After(0, () => onQuestionComing?.Invoke(false));
        After(CaptionSeconds, CallOnQuestionInitialized);
    }

    private void CallOnQuestionInitialized()
    {
        questionCount++;
        onQuestionInitialized?.Invoke();
    }

    /// <summary>Place of the current question among those of its level. After the last one the first comes again.</summary>
    public int GetCurrentQuestionIndex()
    {
        ref var index = ref questionNumbers[currentDifficultyLevel - 1];
        if (index >= totalQuestionsForDifficulties.GetValueOrDefault(currentDifficultyLevel))
            index = 0;
        return index;
    }

    /// <summary>The questions of a level, "1" to "5", as the game got them; null where there are none.</summary>
    public List<GetQuestionApiResponse_Data_Questions_Question>? GetQuestions(string difficulty) =>
        GameJson.Read<GetQuestionApiResponse>(gameManagerRef?.currentGetQuestionJsonString ?? "{}")
            ?.data?.all_questions?.Find(group => group.difficulty == difficulty)?.questions;

    /// <exception cref="ArgumentOutOfRangeException">No questions have arrived.</exception>
    public GetQuestionApiResponse_Data_Questions_Question GetCurrentQuestion() =>
        (GetQuestions(currentDifficultyLevel.ToString(CultureInfo.InvariantCulture)) ?? [])[GetCurrentQuestionIndex()];
}
