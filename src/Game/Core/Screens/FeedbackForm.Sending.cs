/*
 * Builds the feedback form's request and waits for its answer. SubmitForm calls MakeForm first, so
 * the form holds what was written at that moment, and then starts RunSending with it. RunSending
 * posts directly instead of through WWWProcessor, but borrows its Judge for the verdict, which
 * goes to Tell.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

// What travels to the service, and how long it is waited for.
public sealed partial class FeedbackForm
{
    public class QuestionStatus
    {
        public string question_id { get; set; }
        public string difficulty { get; set; }
        public string answer { get; set; }
        public string correct { get; set; }
        public string time_spent { get; set; }
    }

    private const float Patience = 60;

    private WebForm MakeForm()
    {
        // Null when no adaptive game is open; the time spent is then 0 and the question list is
        // the word "none".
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
        // The picture goes along only if the form has a sprite to show it and a capture was made.
        if (spriteScreenshot is not null && screenshotTexture is not null)
            form.AddFile("image", screenshotTexture.ToJpeg(90), "screenshot.jpg", "image/jpeg");
        return form;
    }

    /// <summary>One entry for each answer, then the question that is shown.</summary>
    private static List<QuestionStatus> Questions(AdaptiveLearningManager game)
    {
        // ConvertAll makes a new list, so the entry added below doesn't reach the game's own
        // answers. Two answers and a third question on screen give three entries, the last with
        // "none" for answer, correct and time.
        var list = game.GetUserAnswerDataList().ConvertAll(answer => new QuestionStatus
        {
            question_id = answer.question_id, difficulty = answer.difficulty, answer = answer.answer, correct = answer.correct,
            time_spent = answer.time_spent.ToString(CultureInfo.InvariantCulture),
        });
        var level = game.currentDifficultyLevel.ToString(CultureInfo.InvariantCulture);
        // A level without questions, or an index past the end, adds nothing.
        if (game.GetQuestions(level)?.ElementAtOrDefault(game.GetCurrentQuestionIndex()) is { } shown)
            list.Add(new() { question_id = shown.id ?? "", difficulty = level, answer = "none", correct = "none", time_spent = "none" });
        return list;
    }

    private IEnumerator<Wait> RunSending(WebForm form)
    {
        // Open sets the clock's scale to 0, so patience is counted in real time; otherwise the
        // wait might not run out.
        var (request, began) = (WebRequest.Post(GameSetting.DOMAIN_NAME + "game/feedback", form, GameUtilTolv.Identity()), GameClock.RealTime);
        // The game's own time stands still.
        while (!request.IsDone && GameClock.RealTime - began <= Patience)
            yield return Wait.Frame;
        var status = WWWProcessor.Judge(request, GameClock.RealTime - began > Patience, out var note);
        // Judge also says offline for an empty reply. With a connection that would wrongly send
        // the player to check it, so it becomes a technical issue.
        if (status == ResponseStatusType.FAILED_WITH_OFFLINE && GameSetting.isOnline)
            status = ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE;
        GameLog.Debug($"Feedback: {status}, {note}");
        request.Abort();
        // SubmitForm refuses while this is showing, so hiding it allows another try.
        loadingObject.Hide();
        Tell(status);
    }
}
