/*
 * Edits a formula as text in input fields and moves it between them and three other places. The
 * stored settings keep a working copy, which Initialize shows again when the page starts. Files in
 * the project content hold one formula per planet and the standard one, read by ClickToLoad and
 * written through WriteFormula. The static Selected holds the parsed numbers for the prototype
 * scene and is replaced when ClickToSaveAndStart succeeds. Saving and writing keep the texts as
 * typed; starting parses them.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>For developers: edits the formula by which adaptive games move a child between levels, and writes it for one planet or for all.</summary>
public sealed partial class AdaptiveLearningAdminPage : Behaviour
{
    /// <summary>A game that is played by the formula just chosen here.</summary>
    public const string PrototypeScene = "AdaptiveLearningPrototype_TapHundred";

    private const string WorkingFormulaKey = "AdaptiveLearningSettings";

    /// <summary>Stands for the standard formula in the field that loads one.</summary>
    private const string StandardId = "000";

    /// <summary>
    /// Static, so the choice outlives this page when the prototype scene replaces it.
    /// </summary>
    private static readonly Shared<ResponseAdaptiveLearningFormulaSettings> Selected = new(() => FormulaTable.Standard);

    public InputField loadFromGameIdInput, startingNumberOfLivesInput, maximumNumberOfLivesInput, gameIdInput;

    /// <summary>One for each level.</summary>
    public InputField[] progressIncrementInputs = [], numberToUpgradeInputs = [], numberToDowngradeInputs = [], upgradeGainedLifeInputs = [],
        sameQuestionChanceInputs = [];
    public SceneObject confirmationDialogObject, messageBoxObject;
    public Label confirmationDialogText, messageBoxText;
    public Button confirmationDialogYesButton;

    /// <summary>
    /// Shown when no working copy is stored, which is also the state after a reset. They are
    /// separate from FormulaTable.Standard.
    /// </summary>
    public int defaultStartingNumberOfLives, defaultMaximumNumberOfLives;
    public int[] defaultProgressIncrements = [], defaultNumbersToUpgrade = [], defaultNumbersToDowngrade = [], defaultUpgradeGainedLives = [],
        defaultSameQuestionChances = [];

    // What was last started from this page, for the prototype that it opens. Until then, the standard formula.
    public static ResponseAdaptiveLearningFormulaSettings SelectedFormula => Selected.Value;
    public static int selectedStartingNumberOfLives => Selected.Value.starting_number_of_lives;
    public static int selectedMaximumNumberOfLives => Selected.Value.maximum_number_of_lives;
    /// <summary>
    /// The arrays may be null by type, and the mark here merely silences the compiler. A formula
    /// put into Selected must therefore fill all five, as ClickToSaveAndStart does by converting
    /// the input arrays.
    /// </summary>
    public static int[] selectedProgressIncrements => Selected.Value.progress_increments!;
    public static int[] selectedNumbersToUpgrade => Selected.Value.numbers_to_upgrade!;
    public static int[] selectedNumbersToDowngrade => Selected.Value.numbers_to_downgrade!;
    public static int[] selectedUpgradeGainedLives => Selected.Value.upgrade_gained_lives!;
    public static int[] selectedSameQuestionChances => Selected.Value.same_question_chances!;

    /// <summary>
    /// Goes through FormulaSettings.Of so that defaults and stored texts take the same way into the
    /// fields. The id is left empty, which clears the planet field on a reset.
    /// </summary>
    private FormulaSettings Defaults => FormulaSettings.Of(new()
    {
        starting_number_of_lives = defaultStartingNumberOfLives,
        maximum_number_of_lives = defaultMaximumNumberOfLives,
        progress_increments = defaultProgressIncrements,
        numbers_to_upgrade = defaultNumbersToUpgrade,
        numbers_to_downgrade = defaultNumbersToDowngrade,
        upgrade_gained_lives = defaultUpgradeGainedLives,
        same_question_chances = defaultSameQuestionChances,
    });

    protected override void Start() => Initialize();

    public void Initialize()
    {
        var stored = StoredSettings.GetText(WorkingFormulaKey);
        // A stored working copy wins over the defaults; an empty text counts as nothing stored.
        var formula = stored.Length > 0 ? GameJson.Read<FormulaSettings>(stored)! : Defaults;
        ShowFormula(formula);
        // ShowFormula leaves the id alone, so it is set here. Loading another planet's formula
        // therefore keeps the target planet that was typed.
        gameIdInput.Value = formula.id;
        loadFromGameIdInput.Value = "";
    }

    public void ClickToLoad()
    {
        var id = loadFromGameIdInput.Value;
        if (!CheckPlanetId(id, "Please enter the Planet ID."))
            return;
        // The id "000" reads StandardFormula.json, while "12" reads 12.json. The fields stay as
        // they were if there is no such file.
        if (ProjectContent.Read(FileOf(id == StandardId ? StandardName : id)) is not { } text)
        {
            ShowMessageBox($"The formula settings of Planet \"{id}\" does not exist.");
            return;
        }
        // Changes the fields alone; the working copy and Selected stay as they are until the
        // developer saves or starts.
        ShowFormula(GameJson.Read<FormulaSettings>(text)!);
        ShowMessageBox(id == StandardId
            ? "The formula settings of Standard Formula has been successfully loaded."
            : $"The formula settings of Planet \"{id}\" has been successfully loaded.");
    }

    public void ClickToSave()
    {
        SaveFormulaToPlayerPrefs();
        ShowMessageBox("This formula settings have been saved.");
    }

    public void ClickToSaveAndStart()
    {
        // Saved before parsing, so what was typed is kept even if a field turns out not to be a
        // number.
        SaveFormulaToPlayerPrefs();
        try
        {
            // The new formula is assigned after every field has been parsed. One bad text leaves
            // the former Selected whole, and the scene is not loaded.
            Selected.Value = new()
            {
                starting_number_of_lives = ConvertInputFieldToInteger(startingNumberOfLivesInput),
                maximum_number_of_lives = ConvertInputFieldToInteger(maximumNumberOfLivesInput),
                progress_increments = Array.ConvertAll(progressIncrementInputs, ConvertInputFieldToInteger),
                numbers_to_upgrade = Array.ConvertAll(numberToUpgradeInputs, ConvertInputFieldToInteger),
                numbers_to_downgrade = Array.ConvertAll(numberToDowngradeInputs, ConvertInputFieldToInteger),
                upgrade_gained_lives = Array.ConvertAll(upgradeGainedLifeInputs, ConvertInputFieldToInteger),
                same_question_chances = Array.ConvertAll(sameQuestionChanceInputs, ConvertInputFieldToInteger),
            };
        }
        catch (Exception mistake) when (mistake is FormatException or OverflowException)
        {
            ShowMessageBox("Please enter a whole number in every field.");
            return;
        }
        SceneTransition.Instance.LoadScene(PrototypeScene);
    }

    public void ClickToResetToDefault() => Ask("Are you sure to reset all values to default?", ConfirmResettingToDefault);

    public void ConfirmResettingToDefault()
    {
        // Must come before Initialize, which would otherwise show the stored copy again instead of
        // the defaults.
        StoredSettings.Delete(WorkingFormulaKey);
        Initialize();
        ClickToHideConfirmationDialog();
    }

    public void ClickToSetFormulaToGame()
    {
        var id = gameIdInput.Value;
        if (!CheckPlanetId(id, "Please enter the Planet ID to use this formula settings."))
            return;
        WriteFormula(id);
        ShowMessageBox($"This formula settings have been set to Planet \"{id}\" successfully.");
    }

    public void ClickToSetFormulaAsStandard() =>
        Ask("Are you sure to set this formula settings as Standard Formula?", ClickToConfirmSettingFormulaAsStandard);

    public void ClickToConfirmSettingFormulaAsStandard()
    {
        // Closes the question first, so that the message about the result does not appear together
        // with it.
        ClickToHideConfirmationDialog();
        WriteFormula(StandardName);
        ShowMessageBox("This formula settings have been set as Standard Formula successfully.");
    }

    public void ClickToHideConfirmationDialog() => confirmationDialogObject.Hide();

    public void ClickToHideMessageBox() => messageBoxObject.Hide();

    public void ShowMessageBox(string message)
    {
        messageBoxText.Text = message;
        messageBoxObject.Show();
    }

    /// <summary>
    /// Takes the texts unparsed, so a half-finished entry can be saved and shown again. The id
    /// comes from the target field, not from the field that loads a formula.
    /// </summary>
    public FormulaSettings ConvertCurrentInputsIntoFormulaSettings() => new()
    {
        id = gameIdInput.Value,
        startingNumberOfLives = startingNumberOfLivesInput.Value,
        maximumNumberOfLives = maximumNumberOfLivesInput.Value,
        progressIncrements = Texts(progressIncrementInputs),
        numbersToUpgrade = Texts(numberToUpgradeInputs),
        numbersToDowngrade = Texts(numberToDowngradeInputs),
        upgradeGainedLives = Texts(upgradeGainedLifeInputs),
        sameQuestionChances = Texts(sameQuestionChanceInputs),
    };

    public static int ConvertInputFieldToInteger(InputField input) => ConvertStringToInteger(input.Value);

    public void SaveFormulaToPlayerPrefs() => StoredSettings.SetText(WorkingFormulaKey, GameJson.Write(ConvertCurrentInputsIntoFormulaSettings()));

    private void ShowFormula(FormulaSettings formula)
    {
        startingNumberOfLivesInput.Value = formula.startingNumberOfLives;
        maximumNumberOfLivesInput.Value = formula.maximumNumberOfLives;
        Fill(progressIncrementInputs, formula.progressIncrements);
        Fill(numberToUpgradeInputs, formula.numbersToUpgrade);
        Fill(numberToDowngradeInputs, formula.numbersToDowngrade);
        Fill(upgradeGainedLifeInputs, formula.upgradeGainedLives);
        Fill(sameQuestionChanceInputs, formula.sameQuestionChances);
    }

    /// <summary>
    /// Reads input fields, unlike the method of the same name in FormulaSettings, which takes
    /// numbers.
    /// </summary>
    private static string[] Texts(InputField[] inputs) => [.. inputs.Select(input => input.Value)];

    private static void Fill(InputField[] inputs, string[] texts)
    {
        // Zip stops at the shorter side. With five inputs and three texts, the first three are
        // filled and the last two keep what they showed; surplus texts are ignored.
        foreach (var (input, text) in inputs.Zip(texts))
            input.Value = text;
    }

    /// <summary>
    /// Shows the reason itself when the id is refused, so callers just return on false. The id
    /// becomes part of a file name, so check it before FileOf.
    /// </summary>
    private bool CheckPlanetId(string id, string whenEmpty)
    {
        if (ProjectContent.IsPlanetId(id))
            return true;
        ShowMessageBox(id.Length == 0 ? whenEmpty : "A Planet ID has digits only.");
        return false;
    }

    /// <summary>The yes button does what was asked last, and nothing else.</summary>
    private void Ask(string question, Action yes)
    {
        confirmationDialogText.Text = question;
        // Set before the dialog is shown, so that yes already belongs to the question on display.
        confirmationDialogYesButton.Clicked.Set(yes);
        confirmationDialogObject.Show();
    }

    /// <summary>
    /// The name picks the file alone; the id inside it is the one in the target field.
    /// </summary>
    private void WriteFormula(string name) => ProjectContent.Write(FileOf(name), GameJson.Write(ConvertCurrentInputsIntoFormulaSettings()));

    private static string FileOf(string name) => $"{ProjectContent.Formulas}/{name}.json";
}
