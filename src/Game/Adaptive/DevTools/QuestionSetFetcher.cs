using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

/// <summary>For developers: fetches a planet's questions from the service and keeps them as texts that games play offline.</summary>
public abstract class QuestionSetFetcher : Behaviour
{
    public InputField planetIdInput;
    public Label messageText, messageTextTwo;
    public Button generateButton, saveButton, restartButton;
    public SceneObject blockerObject;

    [NotCopied] public string currentPlanetID = "";
    [NotCopied] public string resultJSON = "";

    public abstract void ClickToGenerateQuestions();

    public abstract void ClickToSaveJSON();

    public virtual void ClickToRestart()
    {
        messageText.Text = messageTextTwo.Text = planetIdInput.Value = "";
        restartButton.Object.Hide();
        blockerObject.Hide();
    }

    protected bool TakePlanetId()
    {
        blockerObject.Show();
        currentPlanetID = planetIdInput.Value;
        if (ProjectContent.IsPlanetId(currentPlanetID))
        {
            Say("Processing...", Color.White);
            return true;
        }
        Fail("Invalid Planet ID.");
        return false;
    }

    protected void Fail(string message = "Failed...")
    {
        Say(message, Color.Red);
        restartButton.Object.Show();
    }

    /// <summary>The text is whole, and can be saved once it says nothing of the player who fetched it.</summary>
    protected void Finish(JsonNode text)
    {
        var data = text["data"]!;
        data["next_planets"] = new JsonArray();
        data["percentiles"] = new JsonArray();
        data["result_progress"] = new JsonObject
        {
            ["best_stars"] = 0, ["is_passed_previously"] = 0, ["best_score"] = 0, ["skill_percentage"] = 0, ["highest_completion_level"] = 0,
        };
        resultJSON = text.ToJsonString(GameJson.Options);
        GameLog.Debug("Result: " + resultJSON);
        Say("DONE!", Color.White);
        saveButton.Object.Show();
    }

    protected void Save(int number)
    {
        var path = ProjectContent.Write($"{ProjectContent.Questions}/{currentPlanetID}/{number}.json", resultJSON);
        Say("SAVED!", Color.White);
        messageTextTwo.Text = $"Questions have been successfully generated for Planet ID [FFFF00]\"{currentPlanetID}\"[-] and saved in [FFFF00]{path}[-].";
        saveButton.Object.Hide();
        restartButton.Object.Show();
    }

    private void Say(string text, Color color)
    {
        messageText.Text = text;
        messageText.Color = color;
    }
}

/// <summary>Makes one adaptive set of the plain questions of the five levels.</summary>
public sealed class GetQuestionsOfFiveDifficulties : QuestionSetFetcher
{
    public const string ENTERPRISE_APP = "Enterprise";
    public const string K_APP = "V-Oza";

    public Toggle selectEnterprise, selectZeza;

    [NotCopied] public string selectedApp = "";
    [NotCopied] public int currentDifficulty;

    /// <summary>The reply for the last level: the frame for all of them.</summary>
    [NotCopied] public string mainJSON = "";

    /// <summary>The list of questions of each level so far.</summary>
    [NotCopied] public List<string> questionJSON = [];

    public override void ClickToGenerateQuestions()
    {
        selectedApp = selectEnterprise.IsOn ? ENTERPRISE_APP : selectZeza.IsOn ? K_APP : selectedApp;
        (questionJSON, currentDifficulty) = ([], 1);
        if (TakePlanetId())
            GetQuestion("1");
    }

    public void GetQuestion(string difficulty)
    {
        var request = new ServerRequest();
        request.Callback_GET += ConvertedReturnGETJSON;
        StartRoutine(request.wwwGETQuestion(currentPlanetID, difficulty));
    }

    /// <summary>Takes the questions of one level and asks for the next.</summary>
    public void ConvertedReturnGETJSON(string jsonString)
    {
        if (!jsonString.Contains("\"status\":\"success\"", StringComparison.Ordinal)
            || JsonNode.Parse(jsonString) is not { } reply || reply["data"]?["questions"] is not JsonArray questions)
        {
            Fail();
            return;
        }
        questionJSON.Add(questions.ToJsonString());
        if (currentDifficulty < AdaptiveStanding.HighestLevel)
        {
            GetQuestion((++currentDifficulty).ToString());
            return;
        }
        mainJSON = jsonString;
        CombineAll();
    }

    public void CombineAll()
    {
        var reply = JsonNode.Parse(mainJSON)!;
        reply["data"]!.AsObject().Remove("questions");
        reply["data"]!["all_questions"] = new JsonArray([.. questionJSON.Select((questions, i) =>
            new JsonObject { ["difficulty"] = $"{i + 1}", ["questions"] = JsonNode.Parse(questions) })]);
        Finish(reply);
    }

    public override void ClickToSaveJSON() => Save(0);
}

/// <summary>Keeps several adaptive sets as the service sends them.</summary>
public sealed class GetQuestionsOfAdaptiveLearningForEnterprise : QuestionSetFetcher
{
    public InputField fileNumberInput;

    [NotCopied] public int fileNumber;
    [NotCopied] public int generateCount;

    public override void ClickToGenerateQuestions()
    {
        fileNumber = 0;
        if (!int.TryParse(fileNumberInput.Value, out generateCount) || generateCount < 1 || !TakePlanetId())
            return;
        for (var i = 0; i < generateCount; i++)
            WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/play/" + currentPlanetID + "/request-all",
                WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(WWWProcessor.RequestMethodType.GET), OnGettingQuestionsComplete, null, 60);
    }

    public void OnGettingQuestionsComplete(WWWProcessor.ResponseStatusType statusType, string jsonString)
    {
        if (statusType != WWWProcessor.ResponseStatusType.SUCCESS || JsonNode.Parse(jsonString) is not { } reply || reply["data"]?["all_questions"] is null)
        {
            Fail();
            return;
        }
        Finish(reply);
        ClickToSaveJSON();
    }

    public override void ClickToSaveJSON() => Save(fileNumber++);

    public override void ClickToRestart()
    {
        base.ClickToRestart();
        fileNumber = generateCount = 0;
    }
}
