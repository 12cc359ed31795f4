/*
 * Turns the state of a finished game into the result that its pages show. MakeResult gathers the
 * stars, the time used and the standing from before, and asks Score for the points. Score weighs
 * lives, stars and time, and under V2 accuracy too, with the service's weights or the multipliers
 * kept here.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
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
        var (starsBefore, levelBefore) = StandingBefore;
        var stars = currentNumberOfStars;
        var totalTime = resultProgressList.Sum(point => point.timeUsed);
        // Overtime counts as no time left, so Score never gets a negative number: 300 seconds
        // allowed and 320 used give 0.
        var score = Score(Math.Max(currentTotalGameTime - totalTime, 0));
        // Without a reply of the service the local formula and the game's own maker say what it would have said.
        var minimum = selectedGameData?.minimumStarsToPass ?? formula.minimum_stars_to_pass;
        var skill = selectedGameData?.skillName ?? QuestionBank.Find(currentPlanetID)?.Skill ?? "";
        // A better standing from before holds the skill up: 3 stars now after 4 earlier give 4 *
        // 0.2 = 0.8. Passing looks at this game's stars alone.
        return new(currentPlanetID, skill, Math.Max(stars, starsBefore) * 0.2f, minimum, stars,
            isMissionComplete && stars >= minimum, totalTime, resultProgressList,
            score.Life, score.Star, score.Time, score.Accuracy, score.Total, Math.Max(stars, levelBefore));
    }

    private AdaptiveScore Score(float secondsLeft)
    {
        var own = new ResponseAdaptiveLearningScoreWeightage
        {
            life = lifeScoreMultiplier, star = starScoreMultiplier, time = timeScoreMultiplier, accuracy = accuracyScoreMultiplier,
        };
        if (selectedScoringAlgorithmType == ScoringAlgorithmType.V1)
            return AdaptiveScore.V1(own, numberOfLives, currentNumberOfStars, secondsLeft);
        var sent = currentGetQuestionResponseData?.planet?.score_weightage;
        GameLog.Debug(sent is null ? "Score Weightage from Local Settings." : "Score Weightage from Server Side.");
        var right = userAnswerDataList.Count(answer => answer.correct == "1");
        // V2 takes shares where V1 takes plain seconds: 60 of 300 seconds left give 0.2, 7 right
        // answers of 10 give 0.7. The lower bounds of 1 avoid dividing by zero.
        return AdaptiveScore.V2(sent ?? own, numberOfLives, currentNumberOfStars,
            secondsLeft / Math.Max(currentTotalGameTime, 1), right / (float)Math.Max(userAnswerDataList.Count, 1));
    }
}
