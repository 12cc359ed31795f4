using Tolvik.Engine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

// What a game was worth.
public partial class AdaptiveLearningManager
{
    public enum ScoringAlgorithmType
    {
        /// <summary>The engine's own weights; accuracy doesn't count.</summary>
        V1,

        /// <summary>The service's weights, and accuracy counts.</summary>
        V2,
    }

    public ScoringAlgorithmType selectedScoringAlgorithmType;
    public int lifeScoreMultiplier = 2000, starScoreMultiplier = 3000, timeScoreMultiplier = 10, accuracyScoreMultiplier = 30000;

    private AdaptiveLearningResult MakeResult(bool isMissionComplete)
    {
        var before = currentGetQuestionResponseData?.result_progress;
        var stars = currentNumberOfStars;
        var totalTime = resultProgressList.Sum(point => point.timeUsed);
        var score = Score(Math.Max(currentTotalGameTime - totalTime, 0));
        // Without game data any completed game is a pass.
        var minimum = selectedGameData?.minimumStarsToPass ?? 0;
        return new(currentPlanetID, selectedGameData?.skillName ?? "", Math.Max(stars, before?.best_stars ?? 0) * 0.2f, minimum, stars,
            isMissionComplete && stars >= minimum, totalTime, resultProgressList,
            score.Life, score.Star, score.Time, score.Accuracy, score.Life + score.Star + score.Time + score.Accuracy,
            Math.Max(stars, before?.highest_completion_level ?? 0));
    }

    private (int Life, int Star, int Time, int Accuracy) Score(float remaining)
    {
        var own = new ResponseAdaptiveLearningScoreWeightage
        {
            life = lifeScoreMultiplier, star = starScoreMultiplier, time = timeScoreMultiplier, accuracy = accuracyScoreMultiplier,
        };
        if (selectedScoringAlgorithmType == ScoringAlgorithmType.V1)
            return (own.life * numberOfLives, own.star * currentNumberOfStars, Rounded(remaining * own.time), 0);
        var sent = currentGetQuestionResponseData?.planet?.score_weightage;
        GameLog.Debug(sent is null ? "Score Weightage from Local Settings." : "Score Weightage from Server Side.");
        var weights = sent ?? own;
        var right = userAnswerDataList.Count(answer => answer.correct == "1");
        return (weights.life * numberOfLives, weights.star * currentNumberOfStars,
            Rounded(remaining / Math.Max(currentTotalGameTime, 1) * weights.time),
            Rounded(right / (float)Math.Max(userAnswerDataList.Count, 1) * weights.accuracy));
    }

    private static int Rounded(float value) => (int)MathF.Round(value);
}
