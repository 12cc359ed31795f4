/*
 * Wraps WWWProcessor so that a failed call is recorded before the caller hears of it.
 * ProcessCallingAPI makes an object of its own, starts the inner call with a changed copy of the
 * caller's ApiCall, and waits for that copy's callback. End then files a report unless the call
 * succeeded, and passes the result to the caller's own callbacks through Tell. The error texts are
 * static and need no call.
 */
using System.Globalization;
using Tolvik.Engine;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>
/// How nearly every screen calls the web service: with the player's identity, and with each failure reported to the
/// service (<see cref="ErrorReports"/>).
/// </summary>
public sealed class WWWProcessorManager : ApiCaller<WWWProcessorManager>, IApiCaller<WWWProcessorManager>
{
    /// <summary>
    /// Inside this class the plain name means this 60, not the 30 that the static using brings in
    /// from WWWProcessor.
    /// </summary>
    public const float DEFAULT_TIME_OUT_DURATION = 60;

    public static Dictionary<string, string> GetApiRequestHeaders(RequestMethodType requestMethod) => GetHeaders(requestMethod);

    /// <summary>
    /// The dictionary's constructor throws on a duplicate key, so Identity must not hold a header
    /// that GetHeaders sets.
    /// </summary>
    public static Dictionary<string, string> GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType requestMethod) =>
        new([.. GetHeaders(requestMethod), .. GameUtilTolv.Identity()]);

    public static WWWProcessorManager ProcessCallingAPI(ApiCall call)
    {
        var manager = new SceneObject("WWWProcessorManagerObject").Add<WWWProcessorManager>();
        SceneLoader.KeepAcrossScenes(manager.Object);
        // Reports left from earlier failures go out ahead of this call, but only with a
        // connection.
        if (GameSetting.isOnline)
            ErrorReports.SendWaiting();
        var began = DateTimeHelper.GetCurrentStandardDateTimeInString();
        // The copy's callback leads to End, and its second callback is cleared, because End tells
        // the caller through the untouched original. Leaving either in the copy would bypass End.
        // Loading stays in the copy, so the processor shows and hides it.
        WWWProcessor.ProcessCallingAPI(call with
        {
            onCompleteCallback = (status, text) => manager.End(call, began, status, text),
            onCompleteCallbackWithParameter = null,
            TimeOut = call.TimeOut > 0 ? call.TimeOut : DEFAULT_TIME_OUT_DURATION,
        });
        return manager;
    }

    /// <summary>Drops the error reports that still wait for the service.</summary>
    public static void ClearErrorTrackingPendingData() => ErrorReports.Forget();

    /// <summary>What a screen says of a failed call, in the player's language.</summary>
    public static void GetErrorTitleAndMessage(ResponseStatusType status, out string title, out string message) =>
        (title, message) = (GetErrorTitle(status), GetErrorMessage(status));

    public static string GetErrorTitle(ResponseStatusType status) => GameSetting.GetLocalizedString(status switch
    {
        ResponseStatusType.FAILED_WITH_TIME_OUT => "Time-out",
        ResponseStatusType.FAILED_WITH_OFFLINE => "Offline",
        _ => "Technical Error",
    });

    /// <summary>
    /// Statuses other than time-out and offline add the player's code and the UTC time, so that a
    /// picture of the page tells support who and when.
    /// </summary>
    public static string GetErrorMessage(ResponseStatusType status) => status switch
    {
        ResponseStatusType.FAILED_WITH_TIME_OUT => GameSetting.GetLocalizedString(
            "The process has timed out. Please make sure your internet connection is stable and try again later."),
        ResponseStatusType.FAILED_WITH_OFFLINE => GameSetting.GetLocalizedString(
            "Please make sure your device is connected to the internet and try again."),
        _ => SupportSentence()
            + "\n\n" + Localiser.Translate("{0}: {1}", GameSetting.GetLocalizedString("Username"), UserProfileManager.GetCurrentLoggedInGameCode())
            + "\n" + Localiser.Translate("{0}:\n{1}", GameSetting.GetLocalizedString("Date & Time (UTC)"),
                GameClock.UtcNow.ToString("dd-MM-yyyy, HH:mm:ss", CultureInfo.InvariantCulture)),
    };

    /// <summary>
    /// An email that is null or empty gives the general apology instead.
    /// </summary>
    private static string SupportSentence() => Installation.SupportEmail is { Length: > 0 } email
        ? Localiser.Translate("Something went wrong. Please send a picture of this page to {0}.", email)
        : GameSetting.GetLocalizedString("A technical error has occurred. Sorry for the inconvenience caused.");

    private void End(ApiCall call, string began, ResponseStatusType status, string text)
    {
        // This covers being offline too; the report is added before the caller's callback can
        // start another call.
        if (status != ResponseStatusType.SUCCESS)
            ErrorReports.Add(call, began, status, text);
        Object.Destroy();
        Tell(call, status, text);
    }
}
