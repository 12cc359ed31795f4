using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>
/// A grown-up writes what they think of the game. It goes to the service with a picture of the screen as it was, and with
/// the questions of the game that is open. The game stands still meanwhile.
/// </summary>
public sealed class FeedbackForm : Behaviour
{
    public class QuestionStatus
    {
        public string question_id { get; set; }
        public string difficulty { get; set; }
        public string answer { get; set; }
        public string correct { get; set; }
        public string time_spent { get; set; }
    }

    private const float Patience = 60, Darkness = 0.7f;

    private static readonly Shared<DateTime> Submitted = new(() => DateTime.MinValue);

    /// <summary>Seconds between two forms.</summary>
    public float submitFormCooldown = 60;
    public InputField inputHeader, inputBody;

    /// <summary>Hidden in practice mode.</summary>
    public SceneObject Container;
    public Sprite? spriteScreenshot;
    public IndividualWindow windowNotification;
    public Label labelNotificationHeader, labelNotificationBody;

    /// <summary>Opens the form; the tween on this object where there is none.</summary>
    public Tween? containerTweener;
    public SceneObject? darkLayerObject;
    public SceneObject loadingObject, feedbackPageObject;

    private Tween? tweenerWindow;
    private bool boolIsOpen;

    /// <summary>The clock's pace before the form stopped it.</summary>
    private float? heldPace;
    private Picture? screenshotTexture;

    /// <summary>Shared by all forms.</summary>
    public static DateTime lastSubmitTime
    {
        get => Submitted.Value;
        set => Submitted.Value = value;
    }

    protected override void Start()
    {
        (inputHeader.Limit, inputHeader.MultiLine) = (150, false);
        (inputBody.Limit, inputBody.MultiLine) = (500, true);
        tweenerWindow = containerTweener ?? Object.Find<Tween>();
        if (UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.PRACTISE_MODE)
            Container.Hide();
        loadingObject.Hide();
        feedbackPageObject.Hide();
        darkLayerObject?.Hide();
    }

    public void ToggleWindow()
    {
        if (tweenerWindow is null)
            return;
        boolIsOpen = !boolIsOpen;
        if (boolIsOpen)
            Open(tweenerWindow);
        else
            StartRoutine(RunClosing(tweenerWindow));
    }

    public void ClearInputFields() => inputHeader.Value = inputBody.Value = "";

    public void ShowNotification(string header, string message)
    {
        labelNotificationHeader.Text = header;
        labelNotificationBody.Text = message;
        windowNotification.OpenWindow();
    }

    public void SubmitForm()
    {
        var refusal = GameClock.UtcNow - lastSubmitTime < TimeSpan.FromSeconds(submitFormCooldown)
            ? GameSetting.GetLocalizedString("You must wait for 0000 seconds before you can submit another form.")
                .Replace("0000", MathF.Round(submitFormCooldown).ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
            : (inputHeader.Value, inputBody.Value) switch
            {
                ("", "") => GameSetting.GetLocalizedString("Please fill both the subject and message of this form."),
                ("", _) => GameSetting.GetLocalizedString("Please fill the subject of this form."),
                (_, "") => GameSetting.GetLocalizedString("Please fill the message of this form."),
                _ => null,
            };
        if (refusal is not null)
        {
            ShowNotification(GameSetting.GetLocalizedString("Attention!"), refusal);
            return;
        }
        loadingObject.Show();
        StartRoutine(RunSending(MakeForm()));
    }

    private void Open(Tween tween)
    {
        screenshotTexture = RunningGame.Current.Options.Host.CaptureScreen();
        ShowScreenshot();
        heldPace ??= GameClock.Scale;
        GameClock.Scale = 0;
        if (darkLayerObject is not null)
        {
            darkLayerObject.Show();
            darkLayerObject.FadeTo(Darkness, tween.Duration);
        }
        feedbackPageObject.Show();
        tween.Forward();
    }

    private IEnumerator<Wait> RunClosing(Tween tween)
    {
        tween.Reverse();
        darkLayerObject?.FadeTo(0, tween.Duration);
        yield return Wait.RealSeconds(tween.Duration);
        // Opened again meanwhile.
        if (boolIsOpen)
            yield break;
        feedbackPageObject.Hide();
        darkLayerObject?.Hide();
        GameClock.Scale = heldPace ?? 1;
        heldPace = null;
    }

    private void ShowScreenshot()
    {
        if (spriteScreenshot is null || screenshotTexture is not { } picture)
            return;
        spriteScreenshot.Object.Show();
        spriteScreenshot.Color = Color.White;
        spriteScreenshot.Picture = picture;
        (spriteScreenshot.Width, spriteScreenshot.Height) = picture.Width > picture.Height
            ? (256, (int)MathF.Ceiling(256 / picture.Width * picture.Height))
            : ((int)MathF.Ceiling(342 / picture.Height * picture.Width), 342);
    }

    private WebForm MakeForm()
    {
        var game = AdaptiveLearningManager.Instance;
        var form = new WebForm()
            .Add("subject", inputHeader.Value)
            .Add("comment", inputBody.Value)
            .Add("app_version", GameSetting.GAMEVERSION)
            .Add("device_name", GameUtilTolv.GetDeviceName())
            .Add("device_model", Engine.Device.Model)
            .Add("scene_name", SceneLoader.ActiveName)
            .Add("last_planet_id", GameManager_Tolvik.lastPlanetID.ToString(CultureInfo.InvariantCulture))
            .Add("current_planet_id", GameManager_Tolvik.currentPlanetID.ToString(CultureInfo.InvariantCulture))
            .Add("current_time_spent", DateTimeHelper.GetTimeInMilliseconds(game?.GetResultProgressList().Sum(point => point.timeUsed) ?? 0).ToString(CultureInfo.InvariantCulture))
            .Add("question_status_list", game is null ? "none" : GameJson.Write(Questions(game)));
        if (spriteScreenshot is not null && screenshotTexture is not null)
            form.AddFile("image", screenshotTexture.ToJpeg(90), "screenshot.jpg", "image/jpeg");
        return form;
    }

    /// <summary>One entry for each answer, then the question that is shown.</summary>
    private static List<QuestionStatus> Questions(AdaptiveLearningManager game)
    {
        var list = game.GetUserAnswerDataList().ConvertAll(answer => new QuestionStatus
        {
            question_id = answer.question_id, difficulty = answer.difficulty, answer = answer.answer, correct = answer.correct,
            time_spent = answer.time_spent.ToString(CultureInfo.InvariantCulture),
        });
        var level = game.currentDifficultyLevel.ToString(CultureInfo.InvariantCulture);
        if (game.GetQuestions(level)?.ElementAtOrDefault(game.GetCurrentQuestionIndex()) is { } shown)
            list.Add(new() { question_id = shown.id ?? "", difficulty = level, answer = "none", correct = "none", time_spent = "none" });
        return list;
    }

    private IEnumerator<Wait> RunSending(WebForm form)
    {
        var identity = new Dictionary<string, string> { [GameUtilTolv.GetApiHeaderXGameCodeKey()] = UserProfileManager.GetCurrentLoggedInGameCode() };
        var (request, began) = (WebRequest.Post(GameSetting.DOMAIN_NAME + "game/feedback", form, identity), GameClock.RealTime);
        // The game's own time stands still.
        while (!request.IsDone && GameClock.RealTime - began <= Patience)
            yield return Wait.Frame;
        var status = WWWProcessor.Judge(request, GameClock.RealTime - began > Patience, out var note);
        if (status == ResponseStatusType.FAILED_WITH_OFFLINE && GameSetting.isOnline)
            status = ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE;
        GameLog.Debug($"Feedback: {status}, {note}");
        request.Abort();
        loadingObject.Hide();
        Tell(status);
    }

    private void Tell(ResponseStatusType status)
    {
        switch (status)
        {
            case ResponseStatusType.SUCCESS:
                lastSubmitTime = GameClock.UtcNow;
                ClearInputFields();
                ShowNotification(GameSetting.GetLocalizedString("Success"),
                    GameSetting.GetLocalizedString("Thank you for your feedback! It will help us improve the app in future updates."));
                if (boolIsOpen)
                    ToggleWindow();
                break;
            case ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE:
                ShowNotification(GameSetting.GetLocalizedString("Error"), GameSetting.GetLocalizedString("An unexpected error has occurred."));
                break;
            default:
                WWWProcessorManager.GetErrorTitleAndMessage(status, out var title, out var message);
                ShowNotification(title, message);
                break;
        }
    }
}
