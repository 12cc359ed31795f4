using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Contract;

/// <summary>
/// How adaptive games move a child between the five levels. Games use these numbers offline and the local service sends
/// them, so there is one place to tune them. They are chosen by playing them out: a child soon stands where it is right three
/// times in four, passes most games, and never loses one with a full bar. Who only guesses seldom passes.
/// </summary>
public static class FormulaTable
{
    public static ResponseAdaptiveLearningFormulaSettings Standard => With(lives: 5, triesAtFirst: 2);

    /// <summary>After a miss another question is asked.</summary>
    public static ResponseAdaptiveLearningFormulaSettings OneTry => With(lives: 4, triesAtFirst: 1);

    public static ResponseAdaptiveLearningFormulaSettings Of(string planetId) =>
        QuestionBank.MakerOf(planetId) is { IsToldByMiss: true } ? OneTry : Standard;

    /// <param name="triesAtFirst">At levels 1 and 2, where a miss often means that a child doesn't know yet how to play.</param>
    private static ResponseAdaptiveLearningFormulaSettings With(int lives, int triesAtFirst) => new()
    {
        minimum_stars_to_pass = 1,
        starting_number_of_lives = lives,
        maximum_number_of_lives = lives,
        progress_increments = [5, 10, 10, 10, 10],
        numbers_to_upgrade = [2, 3, 2, 2, 2],
        numbers_to_downgrade = [2, 2, 1, 1, 1],
        upgrade_gained_lives = [0, 0, 1, 1, 1],
        same_question_chances = [triesAtFirst, triesAtFirst, 1, 1, 1],
    };

    /// <summary>What lives, stars, time and accuracy weigh in an adaptive score.</summary>
    public static ResponseAdaptiveLearningScoreWeightage Weights => new() { version = "local-1", life = 2000, star = 3000, time = 10000, accuracy = 30000 };

    /// <summary>For debug mode: five right answers fill the bar, and each one moves the level.</summary>
    public static ResponseAdaptiveLearningFormulaSettings Quick(ResponseAdaptiveLearningFormulaSettings formula) => new()
    {
        minimum_stars_to_pass = formula.minimum_stars_to_pass,
        starting_number_of_lives = formula.starting_number_of_lives,
        maximum_number_of_lives = formula.maximum_number_of_lives,
        progress_increments = [20, 20, 20, 20, 20],
        numbers_to_upgrade = [1, 1, 1, 1, 1],
        numbers_to_downgrade = [1, 1, 1, 1, 1],
        upgrade_gained_lives = formula.upgrade_gained_lives,
        same_question_chances = formula.same_question_chances,
    };
}
