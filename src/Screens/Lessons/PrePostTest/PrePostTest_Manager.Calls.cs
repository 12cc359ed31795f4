using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Lessons;

// Which test it is, how its questions come and how its result goes back.
public sealed partial class PrePostTest_Manager
{
    public const string PreTest = "pretest", PostTest = "posttest";

    private static readonly Shared<string> preTestGrade = new(() => "3");
    private static readonly Shared<string> preTestTopic = new(() => "Hundreds and Thousands");
    private static readonly Shared<string> preTestType = new(() => PreTest);

    private readonly PrePost_Result resultJson = new();
    private PrePost_GetQuestion questionData = new();

    private List<PrePost_Question> Questions => questionData.data ?? [];

    public static void SetDetailForPreTest(string grade, string topic, string type)
    {
        SetGradeForPreTest(grade);
        SetTopicForPreTest(topic);
        SetTypeForPreTest(ByType(type, PreTest, PostTest) ?? preTestType.Value);
        GameLog.Debug($"set detail for pre test, grade: {grade}, topic: {topic}, type: {preTestType.Value}");
    }

    public static void SetGradeForPreTest(string grade) => preTestGrade.Value = grade;

    public static void SetTopicForPreTest(string topic) => preTestTopic.Value = topic;

    public static void SetTypeForPreTest(string type) => preTestType.Value = type;

    public static string GetGradeForPreTest() => preTestGrade.Value;

    public static string GetTopicForPreTest() => preTestTopic.Value;

    public static string GetTypeForPreTest() => preTestType.Value;

    private static string? ByType(string type, string pre, string post) => type.Contains("pre") ? pre : type.Contains("post") ? post : null;

    private static void Track(string preAction, string postAction)
    {
        if (ByType(GetTypeForPreTest(), preAction, postAction) is { } action)
            TrackTolvEvent.TrackEvent(
                TrackTolvEvent.Category.PRE_POST_TEST, action, $" Grade: {GetGradeForPreTest()} Topic: {GetTopicForPreTest()}");
    }

    /// <summary>A header takes plain letters only, and no blank at its ends. Other topics are percent-encoded.</summary>
    private static string HeaderOf(string topic) =>
        topic.All(static sign => sign is >= ' ' and <= '~') && topic == topic.Trim() ? topic : Uri.EscapeDataString(topic);

    private void GETQuestion()
    {
        if (!GameSetting.isOnline)
        {
            GameLog.Debug("Offline!!");
            StopGETAndOnWarning();
            return;
        }
        var headers = GameUtilTolv.Identity();
        (headers["grade"], headers["topic"], headers["type"]) = (GetGradeForPreTest(), HeaderOf(GetTopicForPreTest()), GetTypeForPreTest());
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/pre_and_post/questions", headers, OnCompleteGETCallback);
    }

    private void OnCompleteGETCallback(ResponseStatusType status, string text)
    {
        if (!this.Exists())
            return;
        questionData = DeserializeObjectFromJson(text);
        if (status == ResponseStatusType.SUCCESS && questionData.status == "success")
        {
            GameLog.Debug("GETQuestion Success: " + text);
            Track("PreTestBegin", "PostTestBegin");
            TakeQuestions();
        }
        else if (status == ResponseStatusType.SUCCESS || questionData.status == "fail")
        {
            GameLog.Debug("GETQuestion Error: " + text);
            SayNoTest();
        }
        else if (status is ResponseStatusType.FAILED_WITH_OFFLINE or ResponseStatusType.FAILED_WITH_TIME_OUT
            or ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)
        {
            StopGETAndOnWarning();
            ShowError(status, null);
        }
        else
        {
            loadingPanel.Hide();
            ShowError(status, LeaveUntaken);
        }
    }

    /// <summary>An empty record for what can't be read.</summary>
    private static PrePost_GetQuestion DeserializeObjectFromJson(string text)
    {
        try
        {
            return GameJson.Read<PrePost_GetQuestion>(text) ?? new();
        }
        catch (JsonException)
        {
            return new();
        }
    }

    private void TakeQuestions()
    {
        Questions.RemoveAll(question => question is null);
        GameLog.Debug($"total question: {totalQuestion}, status: {questionData.status}");
        if (Questions is not [var first, ..])
        {
            GameLog.Debug("error in get question");
            SayNoTest();
            return;
        }
        (resultJson.game_type, resultJson.grade) = (first.question_type_id, first.grade);
        StartRoutine(RunGetAllImagesUsed());
    }

    private void SayNoTest()
    {
        loadingPanel.Hide();
        TolvikGameUtility.ShowGameMessageBox("No test for now", "Pick a planet and play!", needToLocalize: true, _ => LeaveUntaken());
    }

    private static void ShowError(ResponseStatusType status, Action? then)
    {
        WWWProcessorManager.GetErrorTitleAndMessage(status, out var title, out var message);
        TolvikGameUtility.ShowGameMessageBox(title, message, needToLocalize: false, _ => then?.Invoke());
    }

    private void POSTQuestion()
    {
        var serializedData = GameJson.Write(resultJson);
        GameLog.Debug("serializedData: " + serializedData);
        Track("PreTestEnd", "PostTestEnd");
        ClassResults.Post(ClassResults.Test, serializedData, OnCompletePOSTCallback);
    }

    private static void OnCompletePOSTCallback(ResponseStatusType status, string reply) =>
        GameLog.Debug((reply.Contains("success") ? "post Ok!: " : "post Error: ") + reply);
}
