/*
 * Asks the service for a bundle's current version or its size, and turns the reply into a result
 * for the caller's callback and an error text with a code. A request goes out through Ask, which
 * drops the reply if BeginAnew has run since. The two public handlers then read the JSON, decide
 * on success, show a refusal where the flags allow it, and run the callback last. The shared
 * fields currentErrorMessage and currentErrorCode hold the outcome, and ReadInfo must fill them
 * before SetError looks at the status, which may overrule them.
 */
using System.Text.Json;
using Tolvik.Engine;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

using Answer = Action<bool, PremiumContentInfoResponse?>;

// What the service is asked about a bundle, and how its refusals are told.
public abstract partial class BundleDownloader<T>
{
    public enum ErrorMessageType { NONE, TECHNICAL_ERROR, TIME_OUT, OFFLINE }

    protected const float RequestTimeOut = 60;

    /// <summary>
    /// Raised by BeginAnew and compared in Ask. A request asked at 3 is answered only while this is
    /// still 3.
    /// </summary>
    private int beginnings;

    /// <summary>The last failure, for a message about it.</summary>
    public string currentErrorMessage = "", currentErrorCode = "";

    /// <summary>
    /// Case doesn't matter: "Missing Parameter" gives "123". Null and unknown texts both end at
    /// "404".
    /// </summary>
    public static string GetErrorCode(string? errorMessage) => errorMessage?.ToLowerInvariant() switch
    {
        "invalid asset path" => "121",
        "invalid version number" => "122",
        "missing parameter" => "123",
        "time-out" => "502",
        "offline" => "503",
        _ => "404",
    };

    /// <summary>
    /// Where a support address is set, it stands literally in the text. LocalizedError relies on
    /// that: it swaps the address for {0} before the lookup and puts it back afterwards.
    /// </summary>
    public static string GetFriendlyMessage(ErrorMessageType messageType) => messageType switch
    {
        ErrorMessageType.TECHNICAL_ERROR => Installation.SupportEmail is { Length: > 0 } email
            ? $"A technical issue has occurred. Please contact us at {email} with the error code. Sorry for the inconvenience caused."
            : "A technical issue has occurred. Sorry for the inconvenience caused.",
        ErrorMessageType.TIME_OUT => "The process has timed out. Please make sure your internet connection is stable and try again later.",
        ErrorMessageType.OFFLINE => "Please make sure you are connected to the internet before downloading the asset bundle.",
        _ => "Unknown error.",
    };

    public string GetCurrentErrorMessageAndCode() => $"{Localized("Error:")} {currentErrorCode}\n\n{LocalizedError}";

    /// <summary>The support address is this installation's own, so no table of terms holds it.</summary>
    private string LocalizedError => Installation.SupportEmail is { Length: > 0 } email
        ? Localized(currentErrorMessage.Replace(email, "{0}")).Replace("{0}", email)
        : Localized(currentErrorMessage);

    /// <summary>Which version of a bundle is current.</summary>
    protected void AskForVersion(Dictionary<string, string> fields, Answer? onComplete) =>
        Ask("game/premium-assets", fields, OnGettingLatestPremiumContentInfoComplete, onComplete);

    /// <summary>How large a bundle is.</summary>
    protected void AskForSize(string assetName, Dictionary<string, string> fields, Answer? onComplete) =>
        Ask("game/premium-assets/size", fields, OnGettingAssetFileSizeComplete, new GettingAssetFileSizeData(assetName, onComplete));

    /// <summary>
    /// Success needs both a good status and a readable reply. The callback comes after the error
    /// fields are set and the box is opened, so it can already read them.
    /// </summary>
    public void OnGettingLatestPremiumContentInfoComplete(ResponseStatusType statusType, string jsonString, object? parameterObject)
    {
        var onComplete = parameterObject as Answer;
        if (IsCalledOff)
        {
            // The caller still hears of the end, but no error is recorded and no box opens.
            onComplete?.Invoke(false, null);
            return;
        }
        var info = ReadInfo(jsonString);
        var success = statusType == ResponseStatusType.SUCCESS && info is not null;
        if (!success)
        {
            SetError(statusType, jsonString);
            // A check in the background fails silently; only the callback learns of it.
            if (!isCheckingForLatestPremiumContent && showMessageForFailed)
                ShowRefusal(statusType, info?.message);
        }
        onComplete?.Invoke(success, info);
    }

    /// <summary>
    /// Works like the version's handler, but a readable reply without a file size also counts as a
    /// failure. In that case the code is the one that ReadInfo set, so a reply without a message
    /// gives "404".
    /// </summary>
    public void OnGettingAssetFileSizeComplete(ResponseStatusType statusType, string jsonString, object? parameterObject)
    {
        var asked = parameterObject as GettingAssetFileSizeData;
        if (IsCalledOff)
        {
            asked?.onCompleteCallback?.Invoke(false, null);
            return;
        }
        var info = ReadInfo(jsonString);
        // Without a number nobody can tell whether there is room.
        var success = statusType == ResponseStatusType.SUCCESS && info?.FileSize is not null;
        if (!success)
        {
            SetError(statusType, jsonString);
            if (showMessageForFailed && ShowsMissingSize)
                ShowBox("Download Failed", $"The {asked?.assetName} downloading was unsuccessful. Please try again.");
        }
        asked?.onCompleteCallback?.Invoke(success, info);
    }

    /// <summary>Whether a size that can't be had is told now.</summary>
    protected virtual bool ShowsMissingSize => true;

    /// <summary>What a child reads when the current version can't be had.</summary>
    protected virtual string DescribeRefusal(ResponseStatusType status) =>
        Localized("The premium content downloading was unsuccessful.") + " " + WWWProcessorManager.GetErrorMessage(status);

    protected void SetError(ErrorMessageType type, string code) => (currentErrorMessage, currentErrorCode) = (GetFriendlyMessage(type), code);

    /// <summary>
    /// Both flags are needed. BeginInForeground clears the first one, so after it the count in Ask
    /// is what keeps old replies out.
    /// </summary>
    private bool IsCalledOff => isCheckingForLatestPremiumContent && isCheckingForLatestPremiumContentInterrupted;

    /// <summary>Something else is wanted from now on: replies that are still on their way are for nobody.</summary>
    protected void BeginAnew() => beginnings++;

    private void Ask(string path, Dictionary<string, string> fields, Action<ResponseStatusType, string, object?> answer, object? parameter)
    {
        // Copied now, so that the lambda compares the count at the time of asking with the count
        // at the time of the reply.
        var asked = beginnings;
        WWWProcessorManager.CallAPI(
            GameSetting.DOMAIN_NAME + path, fields, WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST),
            (status, text, same) =>
            {
                // An outdated reply ends here without any callback, so whoever calls BeginAnew
                // can't wait for the earlier request to report back.
                if (asked == beginnings)
                    answer(status, text, same);
            }, null, RequestTimeOut).SetParameterObject(parameter);
    }

    /// <summary>Null for no reply and for one that can't be read.</summary>
    private PremiumContentInfoResponse? ReadInfo(string text)
    {
        if (text.Length == 0)
            return null;
        try
        {
            var info = GameJson.Read<PremiumContentInfoResponse>(text);
            // Set even when the reply is a good one, so the error fields alone don't show that
            // something failed. A later failure without a status of its own keeps this code.
            SetError(ErrorMessageType.TECHNICAL_ERROR, GetErrorCode(info?.message));
            return info;
        }
        catch (JsonException exception)
        {
            GameLog.Debug("Error Message = " + exception.Message);
            // This code is set only here, and tells an unreadable reply from a refusal that the
            // service put into words.
            SetError(ErrorMessageType.TECHNICAL_ERROR, "130");
            return null;
        }
    }

    /// <summary>
    /// Overrules what ReadInfo left only for a time-out, a lost connection or an empty reply.
    /// Otherwise the code from the reply stays: a refusal with "invalid version number" keeps
    /// "122".
    /// </summary>
    private void SetError(ResponseStatusType status, string reply)
    {
        if (status == ResponseStatusType.FAILED_WITH_TIME_OUT)
            SetError(ErrorMessageType.TIME_OUT, GetErrorCode("time-out"));
        else if (status == ResponseStatusType.FAILED_WITH_OFFLINE)
            SetError(ErrorMessageType.OFFLINE, GetErrorCode("offline"));
        else if (reply.Length == 0)
            SetError(ErrorMessageType.TECHNICAL_ERROR, "404");
    }

    /// <summary>
    /// Replaces the general error text with the subclass's description. The code appears in the box
    /// only if the service gave a reason; without one the child reads the description alone.
    /// </summary>
    private void ShowRefusal(ResponseStatusType status, string? reason)
    {
        GameLog.Debug(WWWProcessorManager.GetErrorMessage(status));
        currentErrorMessage = DescribeRefusal(status);
        var shown = currentErrorMessage;
        if (!string.IsNullOrEmpty(reason))
        {
            currentErrorCode = GetErrorCode(reason);
            shown = GetCurrentErrorMessageAndCode();
        }
        // Title and text are localized already, so the box must not look them up again.
        ShowBox(Localized("Download Failed"), shown, localize: false);
    }
}
