/*
 * Holds a formula as texts and turns it to and from the whole numbers that games use. Of writes
 * numbers as texts, and ForGames parses them back, taking the stars to pass from the built-in
 * standard. LoadFormulaSettingsJSON reads packed content and falls back step by step, so a caller
 * gets a formula even for a planet that has none of its own.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

// The formula as it stands in files.
public sealed partial class AdaptiveLearningAdminPage
{
    internal const string StandardName = "StandardFormula";

    /// <summary>Every number is written as a text, and the id comes first.</summary>
    public class FormulaSettings
    {
        public string id { get; set; } = "";
        public string startingNumberOfLives { get; set; } = "";
        public string maximumNumberOfLives { get; set; } = "";
        public string[] progressIncrements { get; set; } = [];
        public string[] numbersToUpgrade { get; set; } = [];
        public string[] numbersToDowngrade { get; set; } = [];
        public string[] upgradeGainedLives { get; set; } = [];
        public string[] sameQuestionChances { get; set; } = [];

        /// <summary>
        /// An array that is null in the formula becomes an empty one here, so the result has no
        /// null arrays. Without an id given, it stays empty.
        /// </summary>
        internal static FormulaSettings Of(ResponseAdaptiveLearningFormulaSettings formula, string id = "") => new()
        {
            id = id,
            startingNumberOfLives = Text(formula.starting_number_of_lives),
            maximumNumberOfLives = Text(formula.maximum_number_of_lives),
            progressIncrements = Texts(formula.progress_increments),
            numbersToUpgrade = Texts(formula.numbers_to_upgrade),
            numbersToDowngrade = Texts(formula.numbers_to_downgrade),
            upgradeGainedLives = Texts(formula.upgrade_gained_lives),
            sameQuestionChances = Texts(formula.same_question_chances),
        };

        /// <summary>As games and the service use it. The files don't say how many stars pass a game.</summary>
        /// <exception cref="FormatException">A text is no whole number.</exception>
        public ResponseAdaptiveLearningFormulaSettings ForGames() => new()
        {
            minimum_stars_to_pass = FormulaTable.Standard.minimum_stars_to_pass,
            starting_number_of_lives = ConvertStringToInteger(startingNumberOfLives),
            maximum_number_of_lives = ConvertStringToInteger(maximumNumberOfLives),
            progress_increments = Numbers(progressIncrements),
            numbers_to_upgrade = Numbers(numbersToUpgrade),
            numbers_to_downgrade = Numbers(numbersToDowngrade),
            upgrade_gained_lives = Numbers(upgradeGainedLives),
            same_question_chances = Numbers(sameQuestionChances),
        };

        private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
        private static string[] Texts(int[]? numbers) => [.. (numbers ?? []).Select(Text)];
        private static int[] Numbers(string[] texts) => [.. texts.Select(ConvertStringToInteger)];
    }

    /// <summary>The packed formula of a planet, else the standard one.</summary>
    public static FormulaSettings LoadFormulaSettingsJSON(string planetID)
    {
        // The order of search is the planet's own text, then the packed standard, then the table
        // in code. A planet without a packed text thus gets a packed StandardFormula before the
        // built-in numbers.
        if (Packed(planetID) is { } own)
        {
            GameLog.Debug($"Load the formula settings JSON of planet ID \"{planetID}\".");
            return own;
        }
        GameLog.Debug("Load the formula settings JSON of Standard Formula.");
        return Packed(StandardName) ?? FormulaSettings.Of(FormulaTable.Standard);
    }

    /// <summary>
    /// Parses the same way in every culture. Blanks around the number and a leading sign are
    /// accepted, so " 5 " gives 5 and "-1" gives -1. An empty text or "2.5" throws FormatException,
    /// and "3000000000" throws OverflowException because it exceeds an int.
    /// </summary>
    public static int ConvertStringToInteger(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static FormulaSettings? Packed(string name)
    {
        // The path has no extension, while FileOf on the page adds ".json" to the same folder and
        // name. Change the two together.
        var path = $"{ProjectContent.Formulas}/{name}";
        return RunningGame.Current.Content.Has(ContentKind.Text, path) && Resources.Text(path) is { } text ? GameJson.Read<FormulaSettings>(text) : null;
    }
}
