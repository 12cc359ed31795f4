using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>
/// Offers the recorded voice of the language just chosen. One message shows at a time, and an answer
/// takes effect when its message has gone.
/// </summary>
sealed class VoicePackOffer(SceneObject root)
{
    /// <summary>The box that is open.</summary>
    public MessageBoxForZEza? Box { get; private set; }

    private static AssetBundleDownloader Downloader => AssetBundleDownloader.Instance!;

    /// <summary>
    /// Answers whether the chosen language has all that it needs: its voice is here, or nobody has
    /// recorded one, and English is spoken.
    /// </summary>
    public static void Find(Action<bool> answer)
    {
        if (VoiceOverAssetBundleManager.HasVoiceOverPack(GameUtilTolv.GetSelectedLanguageCode()))
            answer(true);
        else
            Downloader.AskForVoiceOver(isRecorded => answer(!isRecorded));
    }

    public static void Forget() => (Downloader.onLatestVersionWarningShown, Downloader.onDownloadingPremiumContentCompleted, Downloader.onInsufficientStorageWarningShown) = (null, null, null);

    /// <summary>Asks and downloads. Without the pack it says that the last language returns.</summary>
    public void Make(Action done, Action refused) => Ask(
        "You would need to download the voice pack for the preferred language.", "Download now?", () => Download(done, refused), () => Refuse(refused));

    /// <summary>Looks in the background for a newer pack, and speaks up only when there is one.</summary>
    public void CheckForNewer()
    {
        Downloader.onLatestVersionWarningShown = proceed => Ask("Download Required", "Please download the latest voice pack online.", () => proceed(null!), static () => { });
        Downloader.onDownloadingPremiumContentCompleted = (success, message) =>
        {
            if (success && GameUtilTolv.GetSelectedLanguageCode() != GameSetting.DEFAULT_LANGUAGE_CODE)
                Tell(Local("Download successful"));
            else if (!success && !Downloader.GetIsCheckingForLatestPremiumContentInterrupted())
                Tell(message);
        };
        Downloader.onInsufficientStorageWarningShown = (title, message) => Tell($"{title}\n\n{message}");
        Downloader.DownloadVoiceOverFromServer(runInBackground: true, false, false, false);
    }

    private void Download(Action done, Action refused)
    {
        Downloader.onDownloadingPremiumContentCompleted = (success, message) =>
        {
            Forget();
            if (success)
                Tell(Local("Download successful"), done);
            else
                Tell(message, () => Refuse(refused));
        };
        Downloader.onInsufficientStorageWarningShown = (title, message) =>
        {
            Forget();
            Tell($"{title}\n\n{message}", () => Refuse(refused));
        };
        Downloader.DownloadVoiceOverFromServer(runInBackground: false, false, false, false);
    }

    private void Refuse(Action then) => Tell(Local("Failed to download Voice Pack.") + "\n\n" + Local("Reverting to last selected language."), then);

    private void Ask(string message, string question, Action yes, Action no) => Open(MessageBoxForZEza.CreateSmartMessageBoxUniversalWithYesNo(
        root, Local(message) + "\n\n" + Local(question), () => Close(yes), () => Close(no)));

    private void Tell(string message, Action? then = null) =>
        Open(MessageBoxForZEza.CreateSmartMessageBoxUniversalWithOkay(root, message, () => Close(then)));

    private void Open(MessageBoxForZEza box)
    {
        Box = box;
        box.Show();
    }

    private void Close(Action? then)
    {
        if (Box is not { } box)
            return;
        Box = null;
        box.onMessageBoxClosed = then;
        box.Close();
    }

    private static string Local(string text) => GameSetting.GetLocalizedString(text);
}
