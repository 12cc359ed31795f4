/*
 * Compares the running game's version with the one the service requires and shows a message box
 * when the game is older. CheckRequirementGameVersion sends the request, its completion handler
 * passes a successful reply to HoldsUp, and the outcome goes to onCompleteCallback. Replies that
 * fail or can't be read count as no update needed, so the callback gets false for them. HoldsUp
 * can also be called alone with a reply in hand; it then shows the box without telling the
 * callback.
 */
using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>Asks the service for the oldest version that may still play, and holds up an older one. A failed check holds up nobody.</summary>
public static class ForceUpdateVersionChecker
{
    public class JsonResponse_CheckVersion
    {
        public string? status { get; set; }
        public JsonResponse_CheckVersionData? data { get; set; }
    }

    /// <summary>The oldest version for each platform, such as 5.0.0.</summary>
    public class JsonResponse_CheckVersionData
    {
        public string? ios { get; set; }
        public string? android { get; set; }
        public string? windows { get; set; }
        public string? mac { get; set; }
    }

    private static readonly Shared<Action<bool>?> Callback = new(() => null);
    private static readonly Shared<InterfaceRoot?> Root = new(() => null);

    /// <summary>Told whether an update is needed; set it before each check.</summary>
    public static Action<bool>? onCompleteCallback
    {
        get => Callback.Value;
        set => Callback.Value = value;
    }

    public static InterfaceRoot? uiRootRef => Root.Value;

    public static void SetUiRootReference(InterfaceRoot root) => Root.Value = root;

    public static void CheckRequirementGameVersion() => WWWProcessor.CallAPI(
        $"{GameSetting.DOMAIN_NAME_NO_VERSION}apps/version/{GameSetting.BUNDLE_ID}/{GameUtilTolv.GetDeviceName()}",
        WWWProcessorManager.GetApiRequestHeaders(RequestMethodType.GET), OnCheckingRequirementGameVersionComplete);

    public static void GoToGameStore(GameMessageBox box)
    {
        GameLog.Debug("GoToGameStore");
        // When the page can't be opened, the player gets a box that asks for help instead.
        if (!Bridges.OpenPage(Installation.StorePage))
            TolvikGameUtility.ShowGameMessageBox("Update available!", "Please ask a grown-up to update the game.", needToLocalize: true);
    }

    /// <summary>True when the reply asks for a newer version; a box that stays then says so.</summary>
    public static bool HoldsUp(string reply)
    {
        if (!IsOlderThan(reply))
            return false;
        TolvikGameUtility.ShowGameMessageBox(
            "Update available!", "Hey, please update to the latest version before you continue!", "Update", needToLocalize: true, 380, GoToGameStore)
            .SetIsAutoClosed(false);
        return true;
    }

    private static void OnCheckingRequirementGameVersionComplete(ResponseStatusType status, string text)
    {
        var needsUpdate = false;
        if (status == ResponseStatusType.SUCCESS)
        {
            GameLog.Debug("OnCheckingRequirementGameVersionComplete: SUCCESS");
            needsUpdate = HoldsUp(text);
        }
        else
            GameLog.Debug("OnCheckingRequirementGameVersionComplete: FAILED - " + Private.Shown(text));
        GameLog.Debug("_needToUpdate = " + needsUpdate);
        // Read only now, so a callback that was replaced while the request was under way gets the
        // answer. By this time the box, if one is needed, has been shown.
        onCompleteCallback?.Invoke(needsUpdate);
    }

    private static bool IsOlderThan(string text)
    {
        try
        {
            var required = GameJson.Read<JsonResponse_CheckVersion>(text)?.data?.android;
            // Versions compare part by part as numbers: 5.9.0 is older than 5.10.0, while equal
            // versions give false. A part left out counts as lower than zero, so 5.0 is older than
            // 5.0.0. A missing or malformed version throws, and the catch turns that into false.
            return Version.Parse(GameSetting.VersionNumber) < Version.Parse(required ?? "");
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException or OverflowException or JsonException)
        {
            GameLog.Debug("Version is invalid format: " + exception.Message);
            return false;
        }
    }
}
