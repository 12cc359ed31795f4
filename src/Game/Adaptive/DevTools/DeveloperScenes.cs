using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

[Scene("AdaptiveLearningAdminPage")]
sealed class AdminPageScene : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Laboratory());
        var page = Part<AdaptiveLearningAdminPage>("admin page");
        var standard = FormulaTable.Standard;
        (page.defaultStartingNumberOfLives, page.defaultMaximumNumberOfLives) = (standard.starting_number_of_lives, standard.maximum_number_of_lives);
        (page.defaultProgressIncrements, page.defaultSameQuestionChances) = (standard.progress_increments!, standard.same_question_chances!);
        (page.defaultNumbersToUpgrade, page.defaultNumbersToDowngrade) = (standard.numbers_to_upgrade!, standard.numbers_to_downgrade!);
        page.defaultUpgradeGainedLives = standard.upgrade_gained_lives!;
        using (Inside(Sprite("sheet", Look.Card(1060, 1880))))
        {
            page.loadFromGameIdInput = Field("load", -170, 850, 330, "Planet ID");
            Button("load planet", 190, 850, Look.Blue, "LOAD", 330, 96).Calls(page.ClickToLoad);
            Row("Lives: start, most", 725);
            (page.startingNumberOfLivesInput, page.maximumNumberOfLivesInput) = (Field("lives", 110, 725), Field("most lives", 280, 725));
            page.progressIncrementInputs = Levels("Progress in percent", 575);
            page.numberToUpgradeInputs = Levels("Right in a row to rise", 385);
            page.numberToDowngradeInputs = Levels("Failed in a row to fall", 195);
            page.upgradeGainedLifeInputs = Levels("Lives for a level", 5);
            page.sameQuestionChanceInputs = Levels("Attempts at a question", -185);
            Button("save", -250, -400, Look.Go, "SAVE", 480, 110).Calls(page.ClickToSave);
            Button("start", 250, -400, Look.Go, "SAVE AND START", 480, 110).Calls(page.ClickToSaveAndStart);
            page.gameIdInput = Field("planet", -250, -540, 480, "Planet ID");
            Button("set planet", 250, -540, Look.Blue, "SET TO PLANET", 480, 110).Calls(page.ClickToSetFormulaToGame);
            Button("set standard", -250, -680, Look.Purple, "SET AS STANDARD", 480, 110).Calls(page.ClickToSetFormulaAsStandard);
            Button("reset", 250, -680, Look.Orange, "RESET", 480, 110).Calls(page.ClickToResetToDefault);
        }
        var question = Dialog("confirmation", "Formula", "Are you sure to set this formula settings as Standard Formula?", 100, ("NO", Look.Blue), ("YES", Look.Go)).Calls(page.ClickToHideConfirmationDialog, page.ClickToHideConfirmationDialog);
        (page.confirmationDialogObject, page.confirmationDialogText, page.confirmationDialogYesButton) = (question.Panel.Object.Hidden(), question.Message, question.Buttons[1]);
        var message = Dialog("message", "Formula", "The formula settings of Standard Formula has been successfully loaded.", 110, ("OK", Look.Go)).Calls(page.ClickToHideMessageBox);
        (page.messageBoxObject, page.messageBoxText) = (message.Panel.Object.Hidden(), message.Message);
    }

    private void Row(string caption, float y) => Text(caption, caption, -250, y, Letters.Small, 480);

    private InputField[] Levels(string caption, float y)
    {
        Text(caption, caption, 0, y + 22, Letters.Small, 900);
        return [.. Enumerable.Range(1, 5).Select(level => Field($"{caption} {level}", (level - 3) * 195, y - 60))];
    }

    private InputField Field(string name, float x, float y, int width = 160, string placeholder = "") => InputField(name, x, y, placeholder, width, 100);
}

[Scene("AdaptiveLearningFormulaSettingsConvertor")]
sealed class ConvertorScene : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Laboratory());
        var tool = Part<AdaptiveLearningFormulaSettingsConvertor>("convertor");
        tool.messageText = Text("message", "", 0, 220, Letters.Light, 960, 300);
        tool.convertButton = Button("convert", 0, -60, Look.Go, "CONVERT", 600, 160).Calls(tool.ClickToConvert);
        tool.blockerObject = Blocker("blocker").Hidden().Object;
    }
}

abstract class FetcherScene<T> : GameDesign where T : QuestionSetFetcher, new()
{
    protected abstract void BuildChoice(T tool);

    protected sealed override void Build()
    {
        Backdrop(Backdrops.Laboratory());
        var tool = Part<T>("fetcher");
        using (Inside(Sheet("sheet", 0, 100, 960, 860)))
        {
            tool.planetIdInput = InputField("planet", 0, 240, "Planet ID");
            tool.planetIdInput.Kind = InputKind.Digits;
            BuildChoice(tool);
            tool.generateButton = Button("generate", 0, -150, Look.Go, "GENERATE", 600).Calls(tool.ClickToGenerateQuestions);
        }
        using (Inside(Panel("progress", 10)))
        {
            tool.blockerObject = Group("blocker").Hidden();
            using (Inside(tool.blockerObject))
                Veil(0.85f);
            tool.messageText = Text("message", "", 0, 300, Letters.Title, 960).Deep(1);
            tool.messageTextTwo = Text("second message", "", 0, 60, Letters.Light, 960, 360).Deep(1);
            tool.saveButton = Button("save", 0, -240, Look.Go, "SAVE").Hidden().Calls(tool.ClickToSaveJSON);
            tool.restartButton = Button("restart", 0, -420, Look.Blue, "RESTART").Hidden().Calls(tool.ClickToRestart);
        }
    }
}

[Scene("GetQuestionsOfFiveDifficulties")]
sealed class FiveDifficultiesScene : FetcherScene<GetQuestionsOfFiveDifficulties>
{
    protected override void BuildChoice(GetQuestionsOfFiveDifficulties tool)
    {
        (tool.selectEnterprise, tool.selectZeza) = (Toggle("enterprise", -320, 60), Toggle("kindergarten", 80, 60));
        (tool.selectEnterprise.Group, tool.selectZeza.Group) = (1, 1);
        Text("enterprise name", "School", -140, 60, Letters.Body, 220);
        Text("kindergarten name", "Kindergarten", 290, 60, Letters.Body, 280);
    }
}

[Scene("GetQuestionsOfAdaptiveLearningForEnterprise")]
sealed class AdaptiveSetsScene : FetcherScene<GetQuestionsOfAdaptiveLearningForEnterprise>
{
    protected override void BuildChoice(GetQuestionsOfAdaptiveLearningForEnterprise tool) =>
        tool.fileNumberInput = InputField("number", 0, 60, "How many sets");
}
