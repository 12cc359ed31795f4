using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>For developers: edits the formula by which adaptive games move a child between levels, and writes it for one planet or for all.</summary>
public sealed partial class AdaptiveLearningAdminPage : Behaviour
{
    private const string WorkingFormulaKey = "AdaptiveLearningSettings";

    /// <summary>Stands for the standard formula in the field that loads one.</summary>
    private const string StandardId = "000";

    private static readonly Shared<ResponseAdaptiveLearningFormulaSettings?> Selected = new(() => null);

    public InputField loadFromGameIdInput, startingNumberOfLivesInput, maximumNumberOfLivesInput, gameIdInput;

    /// <summary>One for each level.</summary>
    public InputField[] progressIncrementInputs = [], numberToUpgradeInputs = [], numberToDowngradeInputs = [], upgradeGainedLifeInputs = [],
        sameQuestionChanceInputs = [];
    public SceneObject confirmationDialogObject, messageBoxObject;
    public Label confirmationDialogText, messageBoxText;
    public Button confirmationDialogYesButton;

    /// <summary>What was last started from this page; null when nothing was.</summary>
    public static ResponseAdaptiveLearningFormulaSettings? selectedFormula { get => Selected.Value; set => Selected.Value = value; }

    protected override void Start() => Initialize();

    public void Initialize()
    {
        var stored = StoredSettings.GetText(WorkingFormulaKey);
        var formula = stored.Length > 0 ? GameJson.Read<FormulaSettings>(stored)! : FormulaSettings.Of(FormulaTable.Standard);
        ShowFormula(formula);
        gameIdInput.Value = formula.id;
        loadFromGameIdInput.Value = "";
    }

    public void ClickToLoad()
    {
        var id = loadFromGameIdInput.Value;
        if (!CheckPlanetId(id, "Please enter the Planet ID."))
            return;
        if (ProjectContent.Read(FileOf(id == StandardId ? StandardName : id)) is not { } text)
        {
            ShowMessageBox($"The formula settings of Planet \"{id}\" does not exist.");
            return;
        }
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
        SaveFormulaToPlayerPrefs();
        selectedFormula = ConvertCurrentInputsIntoFormulaSettings().ForGames();
        SceneTransition.Instance.LoadScene("AdaptiveLearningPrototype_TapHundred");
    }

    public void ClickToResetToDefault() => Ask("Are you sure to reset all values to default?", ConfirmResettingToDefault);

    public void ConfirmResettingToDefault()
    {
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

    private static string[] Texts(InputField[] inputs) => [.. inputs.Select(input => input.Value)];

    private static void Fill(InputField[] inputs, string[] texts)
    {
        foreach (var (input, text) in inputs.Zip(texts))
            input.Value = text;
    }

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
        confirmationDialogYesButton.Clicked.Set(yes);
        confirmationDialogObject.Show();
    }

    private void WriteFormula(string name) => ProjectContent.Write(FileOf(name), GameJson.Write(ConvertCurrentInputsIntoFormulaSettings()));

    private static string FileOf(string name) => $"{ProjectContent.Formulas}/{name}.json";
}
