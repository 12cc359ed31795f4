using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

/// <summary>For developers: turns all packed formula files into the shape in which the service sends them.</summary>
public sealed class AdaptiveLearningFormulaSettingsConvertor : Behaviour
{
    private const string Output = ProjectContent.Formulas + "ForServer";

    public Button convertButton;
    public Label messageText;
    public SceneObject blockerObject;

    public void ClickToConvert()
    {
        convertButton.Enabled = false;
        blockerObject.Show();
        // The table is the standard formula unless a packed file takes its place.
        ConvertToNewJSONFile(AdaptiveLearningAdminPage.StandardName, GameJson.Write(AdaptiveLearningAdminPage.FormulaSettings.Of(FormulaTable.Standard)));
        foreach (var name in Resources.Names(ProjectContent.Formulas))
            if (Resources.Text(name) is { } text)
                ConvertToNewJSONFile(name[(name.LastIndexOf('/') + 1)..], text);
        blockerObject.Hide();
        messageText.Text = $"Done! The new JSON files have been saved in {Output} folder.";
    }

    /// <summary>The stars that pass a game aren't in the old files; 0 is to be replaced by hand.</summary>
    public static void ConvertToNewJSONFile(string name, string text)
    {
        var formula = GameJson.Read<AdaptiveLearningAdminPage.FormulaSettings>(text)!.ForGames();
        formula.minimum_stars_to_pass = 0;
        ProjectContent.Write($"{Output}/{name}.json", GameJson.Write(formula));
    }
}
