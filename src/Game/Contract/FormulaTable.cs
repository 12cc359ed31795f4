using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Contract;

/// <summary>
/// How adaptive games move a child between the five levels. Games use these numbers offline and the local service sends
/// them, so there is one place to tune them. They are chosen by playing them out: a child who is right 8 times in 10
/// passes at least four of five first games.
/// </summary>
public static class FormulaTable
{
    public static ResponseAdaptiveLearningFormulaSettings Standard => WithTries(2);

    /// <summary>After a miss another question is asked.</summary>
    public static ResponseAdaptiveLearningFormulaSettings OneTry => WithTries(1);

    public static ResponseAdaptiveLearningFormulaSettings Of(string planetId) =>
        QuestionBank.MakerOf(planetId) is { IsToldByMiss: true } ? OneTry : Standard;

    private static ResponseAdaptiveLearningFormulaSettings WithTries(int tries) => new()
    {
        minimum_stars_to_pass = 3,
        starting_number_of_lives = 5,
        maximum_number_of_lives = 5,
        progress_increments = [10, 10, 10, 10, 10],
        numbers_to_upgrade = [2, 2, 2, 2, 2],
        numbers_to_downgrade = [2, 2, 2, 2, 2],
        upgrade_gained_lives = [1, 1, 1, 1, 1],
        same_question_chances = [tries, tries, tries, tries, tries],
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
