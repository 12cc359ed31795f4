/*
 * Brings the guide's completion on the device and at the service into line.
 * GetAndPostGuidedTutorialResult chooses: take over a completion the service already knows, post
 * nothing while the guide is unfinished, or fetch the record and then post. Both calls go through
 * RunCall, and the record is kept in Hub_GetAPI.guidedTutorial, which is shared with the hub. The
 * public coroutines call back at their end, also when the call failed.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Hub;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Lessons;

// Device and service tell each other that the guide is done. What fails is tried again at the cinema's next start.
public sealed partial class AnimatedLessonTutorial
{
    private const float TimeOut = 60;

    /// <summary>Calls back with true when the service has taken the news.</summary>
    public static IEnumerator<Wait> GetAndPostGuidedTutorialResult(SceneObject? loadingObject, Action<bool> onCompleteCallback)
    {
        // Stays false in the first two branches, where nothing is posted, so false doesn't by
        // itself mean a failed call.
        var result = false;
        if (SaysComplete(Hub_GetAPI.guidedTutorial))
        {
            GameLog.Debug("The Animated Lesson Tutorial result from server is pass. Do not need to post anything");
            SetTutorialStatus(true);
        }
        else if (!IsTutorialComplete)
            GameLog.Debug("Animated Lesson Tutorial is not finish. Do not need to post anything");
        else
        {
            // The record must be there before posting, since the post sends its other guides'
            // values back along with this one.
            yield return Coroutiner.StartCoroutine(GetGuidedTutorialResultFromServer(loadingObject, success => result = success));
            if (result)
                yield return Coroutiner.StartCoroutine(PostGuidedTutorialResultToServer(loadingObject, success => result = success));
        }

        onCompleteCallback(result);
    }

    public static IEnumerator<Wait> GetGuidedTutorialResultFromServer(SceneObject? loadingObject, Action<bool> onCompleteCallback)
    {
        if (Hub_GetAPI.guidedTutorial is null)
            yield return Wait.For(RunCall(null, loadingObject, record =>
            {
                // A record that arrived by another way during the wait is kept.
                Hub_GetAPI.guidedTutorial ??= record;
                GameLog.Debug("Get Guided Tutorial API Successful");
            }));
        onCompleteCallback(Hub_GetAPI.guidedTutorial is not null);
    }

    public static IEnumerator<Wait> PostGuidedTutorialResultToServer(SceneObject? loadingObject, Action<bool> onCompleteCallback)
    {
        // Held to compare after the wait, when the shared record may be another.
        var known = Hub_GetAPI.guidedTutorial;
        var result = SaysComplete(known);
        if (result)
            GameLog.Debug("Guided tutorial data is stored! Animated lesson is complete");
        else if (known is not null && IsTutorialComplete)
            yield return Wait.For(RunCall(new()
            {
                ["hub"] = known.GetHub, ["daily_mission"] = known.GetDailyMission, ["shop"] = known.GetShop,
                ["multiplayer"] = known.GetMultiplayer, ["animated_lesson"] = AnimatedLessonGuidedStep.GetProgress().ToString(),
            }, loadingObject, record =>
            {
                // Settled before the check, so an answer that says complete counts even if it is
                // not stored.
                result = SaysComplete(record);
                // A later visit to the hub, perhaps of another child, has asked for itself.
                if (!result || !ReferenceEquals(known, Hub_GetAPI.guidedTutorial))
                    return;
                Hub_GetAPI.guidedTutorial = record;
                GameLog.Debug("Post Animated Lesson Guided Tutorial API Successful");
            }));
        onCompleteCallback(result);
    }

    private static bool SaysComplete(GuidedTutorial? record) =>
        AnimatedLessonGuidedStep.GetDataFromJson(record?.GetAnimatedLesson) is { isCompleted: true };

    /// <param name="form">Null only asks.</param>
    private static IEnumerator<Wait> RunCall(Dictionary<string, string>? form, SceneObject? loadingObject, Action<GuidedTutorial> onRecord)
    {
        // Two values, because a failed call leaves reply null and must still end the wait.
        var (isAnswered, reply) = (false, default(string));
        var headers = B2C_SeparatedAppsManager.GetApiRequestHeadersWithCurrentAuthorizationAndToken(
            form is null ? RequestMethodType.GET : RequestMethodType.POST);
        if (loadingObject.Exists())
            loadingObject.Show();
        WWWProcessorManager.ProcessCallingAPI(new(GameSetting.DOMAIN_NAME + Hub_GetAPI.Tutorial, form, null, headers,
            (status, body) => (isAnswered, reply) = (true, status == ResponseStatusType.SUCCESS ? body : null), null, null, TimeOut));
        yield return Wait.Until(() => isAnswered);
        // Asked again, as the object may have gone during the wait.
        if (loadingObject.Exists())
            loadingObject.Hide();
        // Without guided_tutorial in the answer onRecord isn't called, and the callers keep the
        // result they had.
        if (GameJson.ReadOrNull<GuidedTutorial>(reply) is { data.guided_tutorial: not null } record)
            onRecord(record);
    }
}
