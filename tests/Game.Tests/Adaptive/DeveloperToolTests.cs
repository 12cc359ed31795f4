using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Adaptive;

public sealed class DeveloperToolTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("tolvik-content-").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    private IEnumerable<string> Written => Directory.GetFiles(content, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(content, file)).Order();

    private PlayStage Open(string scene, string root = "") =>
        new PlayStage(settings: new Dictionary<string, string> { ["project_content"] = content, ["service_root"] = root }).Open(scene).Seconds(0.5f);

    [Fact]
    public void A_formula_is_written_for_a_planet_and_nowhere_else()
    {
        using var stage = Open("AdaptiveLearningAdminPage");
        var page = stage.Find<AdaptiveLearningAdminPage>();
        page.progressIncrementInputs[4].Value = "25";
        foreach (var id in new[] { "", "../../outside", "21a" })
        {
            page.gameIdInput.Value = id;
            stage.Tap("set planet").Seconds(0.5f).Tap("Button_1").Seconds(0.5f);
        }
        Assert.Empty(Written);
        page.gameIdInput.Value = "215";
        stage.Tap("set planet").Seconds(0.5f);
        Assert.Contains("Planet \"215\" successfully", page.messageBoxText.Text);
        Assert.Equal(["AdaptiveLearningFormulaSettings/215.json"], Written);

        page.progressIncrementInputs[4].Value = "1";
        page.loadFromGameIdInput.Value = "215";
        page.ClickToLoad();
        Assert.Equal("25", page.progressIncrementInputs[4].Value);
        page.loadFromGameIdInput.Value = "000";
        page.ClickToLoad();
        Assert.Equal("The formula settings of Planet \"000\" does not exist.", page.messageBoxText.Text);
    }

    [Fact]
    public void Only_whole_numbers_start_the_prototype()
    {
        using var stage = Open("AdaptiveLearningAdminPage");
        var page = stage.Find<AdaptiveLearningAdminPage>();
        (page.startingNumberOfLivesInput.Value, page.numberToUpgradeInputs[1].Value) = ("3", "many");
        stage.Tap("start").Seconds(0.5f);
        Assert.True(stage.Shows("whole number"));
        Assert.Equal(5, AdaptiveLearningAdminPage.selectedStartingNumberOfLives);
        page.numberToUpgradeInputs[1].Value = "4";
        stage.Tap("Button_1").Seconds(0.5f).Tap("start");
        Assert.Equal(3, AdaptiveLearningAdminPage.selectedStartingNumberOfLives);
        Assert.Equal(4, AdaptiveLearningAdminPage.selectedNumbersToUpgrade[1]);
    }

    /// <summary>A question that was answered with no isn't answered by the next yes.</summary>
    [Fact]
    public void Yes_does_only_what_was_asked_last()
    {
        using var stage = Open("AdaptiveLearningAdminPage");
        stage.Tap("save").Seconds(0.5f).Tap("Button_1").Seconds(0.5f).Tap("reset").Seconds(0.5f).Tap("Button_1").Seconds(0.5f);
        stage.Tap("set standard").Seconds(0.5f).Tap("Button_2").Seconds(0.5f);
        Assert.Equal(["AdaptiveLearningFormulaSettings/StandardFormula.json"], Written);
        Assert.True(StoredSettings.Has("AdaptiveLearningSettings"));
    }

    [Fact]
    public void Formula_files_become_what_the_service_sends()
    {
        using var stage = Open("AdaptiveLearningFormulaSettingsConvertor");
        AdaptiveLearningFormulaSettingsConvertor.ConvertToNewJSONFile("215", """
            {"id":"215","startingNumberOfLives":"3","maximumNumberOfLives":"4","progressIncrements":["10","10","10","10","20"],"numbersToUpgrade":["2","2","2","2","2"],
            "numbersToDowngrade":["2","2","2","2","2"],"upgradeGainedLives":["1","1","1","1","1"],"sameQuestionChances":["2","2","2","2","2"]}
            """);
        Assert.StartsWith("""{"minimum_stars_to_pass":0,"starting_number_of_lives":3,"maximum_number_of_lives":4,"progress_increments":[10,10,10,10,20],""",
            File.ReadAllText(Path.Combine(content, Assert.Single(Written))));
    }

    [Fact]
    public void Fetched_questions_are_kept_without_their_player()
    {
        var set = 0;
        using var web = new TestWeb(call =>
        {
            if (!call.Path.EndsWith("/request-all", StringComparison.Ordinal))
                return new("""{"status":"success"}""");
            var reply = JsonNode.Parse(PackedQuestions.Adaptive("9902")[set++])!;
            reply["data"]!["result_progress"]!["best_stars"] = 4;
            return new(reply.ToJsonString());
        });
        using var stage = Open("GetQuestionsOfAdaptiveLearningForEnterprise", web.Root);
        var tool = stage.Find<GetQuestionsOfAdaptiveLearningForEnterprise>();
        (tool.planetIdInput.Value, tool.fileNumberInput.Value) = ("9902", "3");
        stage.Tap("generate").Seconds(1);
        Assert.Equal(Enumerable.Range(0, 3).Select(number => $"AdaptiveLearningQuestions/9902/{number}.json"), Written);
        var texts = Written.Select(file => JsonNode.Parse(File.ReadAllText(Path.Combine(content, file)))!["data"]!).ToArray();
        Assert.All(texts, text => Assert.Equal((0, 5), ((int)text["result_progress"]!["best_stars"]!, text["all_questions"]!.AsArray().Count)));
        Assert.Equal(3, texts.Select(text => text["all_questions"]!.ToJsonString()).Distinct().Count());
    }

    [Fact]
    public void Five_plain_sets_become_an_adaptive_one()
    {
        using var web = new TestWeb(call => new(call.Path.Contains("/request?", StringComparison.Ordinal)
            ? PackedQuestions.LocalData("9902", call.Path[^1..], 0)! : """{"status":"success"}"""));
        using var stage = Open("GetQuestionsOfFiveDifficulties", web.Root);
        var tool = stage.Find<GetQuestionsOfFiveDifficulties>();
        tool.planetIdInput.Value = "9902";
        stage.Tap("kindergarten").Tap("generate").Until(() => stage.Shows("DONE!"), "five levels").Tap("save").Seconds(0.5f);
        Assert.Equal(["AdaptiveLearningQuestions/9902/0.json"], Written);
        var groups = JsonNode.Parse(File.ReadAllText(Path.Combine(content, Written.Single())))!["data"]!["all_questions"]!.AsArray();
        Assert.Equal(["1", "2", "3", "4", "5"], groups.Select(group => (string)group!["difficulty"]!));
        Assert.All(groups, group => Assert.Equal((string)group!["difficulty"]!, (string)group["questions"]![0]!["difficulty"]!));
    }
}
