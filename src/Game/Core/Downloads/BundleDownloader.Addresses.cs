using System.Globalization;

namespace Tolvik.Game.Core;

// Where bundles lie below the content address.
public abstract partial class BundleDownloader<T>
{
    /// <summary>The folder of the system that a bundle was made for. The service knows this game as an Android device.</summary>
    internal const string PlatformFolder = "Android";

    public string GetAssetBundleServerURL() => useCdnLink ? GameSetting.SERVER_STORAGE_URL_WITH_CDN : GameSetting.SERVER_STORAGE_URL_WITHOUT_CDN;

    public abstract string GetVoiceOverURL();

    /// <summary>The voice pack of the chosen language.</summary>
    public abstract string GetVoiceOverAssetBundlePath(int version);

    /// <summary>
    /// An address below the content address: what the service calls the file. Whose host it names doesn't count, for the same
    /// content may move to another one between two starts.
    /// </summary>
    protected static string WithoutHost(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri))
            return address;
        foreach (var root in new[] { GameSetting.SERVER_STORAGE_URL_WITH_CDN, GameSetting.SERVER_STORAGE_URL_WITHOUT_CDN })
            if (Uri.TryCreate(root, UriKind.Absolute, out var above) && uri.AbsolutePath.StartsWith(above.AbsolutePath, StringComparison.Ordinal))
                return uri.AbsolutePath[above.AbsolutePath.Length..];
        return uri.AbsolutePath;
    }

    /// <summary>
    /// Turns an address from an earlier start into today's. It is needed when a file in the cache is damaged and has to
    /// be fetched again.
    /// </summary>
    protected string OnHostOfNow(string address) => address.Length > 0 ? GetAssetBundleServerURL() + WithoutHost(address) : "";

    protected static string VoicePackName => "vo_" + GameUtilTolv.GetPackLanguageCode(GameUtilTolv.GetSelectedLanguageCode());

    protected static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
