using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Startup;

/// <summary>
/// Fetches what doesn't come with the program and keeps it by version. Of voices it knows those that lie in the packed
/// content, also in a folder opened on top of it.
/// </summary>
public sealed partial class AssetBundleDownloader : Singleton<AssetBundleDownloader>
{
    /// <summary>Hands over the clips of the chosen language's voice pack; null when none is held.</summary>
    public void DownloadVoiceOverFromCache(Action<IReadOnlyList<AudioClip>?> onCompleteCallback)
    {
        var clips = Names(GameUtilTolv.GetSelectedLanguageCode()).Select(Resources.Sound).OfType<AudioClip>().ToArray();
        onCompleteCallback(clips.Length > 0 ? clips : null);
    }

    /// <summary>Whether a voice pack is here and needs no download.</summary>
    public static bool HoldsVoiceOver(string languageCode, int version) => version >= 0 && Names(languageCode).Count > 0;

    private static IReadOnlyList<string> Names(string languageCode) => Resources.Names("VoiceOver/" + GameUtilTolv.GetPackLanguageCode(languageCode));
}
