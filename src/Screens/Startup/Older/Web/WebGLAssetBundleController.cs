using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup;

/// <summary>
/// What a build for the web would play with: it carries no games and no fonts, but fetches a bundle for each grade and each
/// font. One bundle of games is open at a time.
/// </summary>
public static class WebGLAssetBundleController
{
    private static readonly Shared<QKEventManager<float>> Progress = new(() => new());
    private static readonly Shared<ContentBundle?> Held = new(() => null);

    /// <summary>-1 when a download begins, then 0 to 1.</summary>
    public static QKEventManager<float> OnDownloadProgress => Progress.Value;

    public static ContentBundle? assetBundle
    {
        get => Held.Value;
        private set => Held.Value = value;
    }

    /// <summary>The scenes of <see cref="assetBundle"/>. A scene's name is its path too.</summary>
    public static IReadOnlyList<string> loadedAssetBundles => assetBundle?.Scenes ?? [];

    public static string URL => $"{GameSetting.SERVER_STORAGE_URL_WITH_CDN}tolvik_webgl/dlcs/v{GameSetting.WEBGLGAMEVERSION}/";

    /// <summary>Answers with true and the scene, ready to be opened, or with false and the reason.</summary>
    public static void DownloadOrLoadFromCache(string sceneName, Action<bool, string> callback, string customKeyword = "")
    {
        if (loadedAssetBundles.Contains(sceneName))
            callback(true, sceneName);
        else
            Coroutiner.StartCoroutine(RunLoadingScene(sceneName, URL + WebGLPlanetAssetBundle.GetGameAssetBundleName(customKeyword), callback));
    }

    /// <summary>Answers with true and the font, or with false and none.</summary>
    public static void GetFont(string fontName, Action<bool, BundledFont?> callback) => Coroutiner.StartCoroutine(RunLoadingFont(fontName, callback));

    private static IEnumerator<Wait> RunLoadingScene(string sceneName, string address, Action<bool, string> callback)
    {
        var load = Ask(sceneName, address);
        yield return Wait.For(RunFetching(load));
        if (load.Bundle is not { } bundle)
        {
            callback(false, load.Error ?? "");
            yield break;
        }
        assetBundle?.Unload();
        // The one before may have taken scenes along that both of them open.
        bundle.Open();
        assetBundle = bundle;
        foreach (var scene in bundle.Scenes)
            GameLog.Debug("Adding from assetbundle " + scene);
        if (bundle.Scenes.Count == 0)
            callback(false, "There are no scenes for AssetBundle: " + sceneName);
        else if (bundle.Scenes.Contains(sceneName))
            callback(true, sceneName);
        else
            callback(false, $"Scene {sceneName} could not be found in asset bundle from {address}");
    }

    private static IEnumerator<Wait> RunLoadingFont(string fontName, Action<bool, BundledFont?> callback)
    {
        var load = Ask(fontName, $"{URL}{fontName.ToLowerInvariant()}.dlc");
        yield return Wait.For(RunFetching(load));
        load.Bundle?.Unload();
        var font = load.Bundle is { } bundle
            ? BundledFont.In(bundle).FirstOrDefault(font => font.Name.Equals(fontName, StringComparison.OrdinalIgnoreCase))
            : null;
        callback(font is not null, font);
    }

    private static BundleLoad Ask(string what, string address)
    {
        GameLog.Debug($"Asking for: {what} from {address}");
        OnDownloadProgress.Invoke(-1);
        return BundleCache.Load(address, GameSetting.WEBGLGAMEVERSION);
    }

    private static IEnumerator<Wait> RunFetching(BundleLoad load)
    {
        while (!load.IsDone)
        {
            GameLog.Debug($"Progress: {load.Progress * 100}%");
            OnDownloadProgress.Invoke(load.Progress);
            yield return Wait.Frame;
        }
    }
}
