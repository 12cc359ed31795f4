/*
 * Builds the screen on which a developer clears stored data or adds waiting results. It makes
 * three tool parts, gives them the label, field and scene name they need, and binds their methods
 * to buttons. The two deletions are bound through Sure, which puts a question in between.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.QuickTools;

[Tool(QuickTool.SceneName, "Quick tools", "Clear what this device keeps, or make results that wait for the service")]
sealed class QuickToolScene : ToolScene
{
    protected override void BuildTrial()
    {
        var (tool, profile, results) = (Part<QuickTool>("tool"), Part<B2C_QuickTool>("profile"), Part<OfflineTestManager>("results"));
        // ExitScene loads whatever name stands here, and it starts out empty.
        tool.exittingSceneName = AllScenesScene.Name;
        Card("card", 0, 300, 1000, 740);
        Text("card title", "Waiting results", 0, 605, Letters.Heading with { Size = 60 }, 900);
        // OfflineTestManager writes to this label from its Start, so it must be assigned before
        // that runs.
        results.lblData = Text("data", "", 0, 260, Letters.Body with { Size = 38, Markup = false }, 920, 580);

        profile.inputForSettingCurrentSelectedProfile = Field("Profile as JSON");
        Control("Select profile", profile.ClickToSetCurrentSelectedProfile);
        Control("Clear downloads", tool.DoCleaningCache);
        Control("Clear reports", tool.DoClearingErrorTrackingPendingData);
        Control("Add a result", results.addOne, Look.Go);
        Control("Read results", results.read, Look.Go);
        Control("Exit", tool.ExitScene);
        Sure("Delete results", "No child's waiting result will reach the service.", results.reset);
        Sure("Delete settings", "Language, last login and results of practice mode will be gone.", tool.DoStoredSettingsDeleteAll);
    }

    /// <summary>A button for what can't be taken back.</summary>
    private void Sure(string caption, string warning, Action does)
    {
        var dialog = YesNoDialog(caption + " dialog", caption + "?", warning, 60).Hidden();
        // Yes hides the dialog before the action runs, so it is gone even if the action fails; no
        // only hides it.
        dialog.SetUp(() =>
        {
            dialog.Object.Hide();
            does();
        }, dialog.Object.Hide);
        Control(caption, dialog.Object.Show, Look.Red);
    }
}
