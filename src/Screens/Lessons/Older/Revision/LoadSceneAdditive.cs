using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons;

/// <summary>Fetches a revision module's bundle and shows its scene on top of the open one.</summary>
public sealed class LoadSceneAdditive : Behaviour
{
    public const string LoadingScene = "Loading", DefaultModule = "VodarevodAro_AnimationLesson_rev";

    private static readonly Shared<string> Placed = new(() => DefaultModule);

    public ScaleTween background;
    public string scene_url = "", scene_name = DefaultModule;
    public int bundleVersion;

    private bool isLoading;

    /// <summary>The scene that <see cref="UnloadScene"/> removes.</summary>
    public static string scene_name_load_additive
    {
        get => Placed.Value;
        set => Placed.Value = value;
    }

    public void LoadToSceneAdditive()
    {
        // The cover takes a moment to grow over the button.
        if (!isLoading)
            StartRoutine(Iloading());
    }

    public void UnloadScene()
    {
        FadeMusicTo(0.5f);
        SceneLoader.Unload(scene_name_load_additive);
    }

    public void CleanCache() => GameLog.Debug(BundleCache.Clear() ? "Clean Cache Sucessful" : "Clean Cache Failed");

    private IEnumerator<Wait> Iloading()
    {
        isLoading = true;
        FadeMusicTo(0);
        background.Forward();
        yield return background.Duration;

        GameLog.Debug("Start loading.");
        var opening = SceneLoader.LoadBeside(LoadingScene);
        GameLog.Debug("Loading Scene is loading.");
        scene_name_load_additive = LoadingScene;
        yield return opening;
        GameLog.Debug("Loading Scene Load Sucessful.");
        background.Reset().Stop();

        yield return Wait.Until(() => Finder.First<LoadingBackground>() is not null);
        yield return Wait.For(RunDownload(Finder.First<LoadingBackground>()!));
        isLoading = false;
    }

    private IEnumerator<Wait> RunDownload(LoadingBackground screen)
    {
        screen.setProgression(0);
        GameLog.Debug("Loading Scene progression set to Zero.");
        var load = BundleCache.Load(GameSetting.SERVER_STORAGE_URL_WITHOUT_CDN + scene_url, bundleVersion);
        do
        {
            yield return Wait.Frame;
            screen.setProgression(load.Progress);
        }
        while (!load.IsDone);
        GameLog.Debug("ERROR: " + load.Error);
        GameLog.Debug("Check is online or not.");

        if (load.Bundle is not { Scenes: [var first, ..] } bundle || !SceneLoader.CanLoad(scene_name))
        {
            load.Bundle?.Unload();
            ShowFailure(screen);
            yield break;
        }

        GameLog.Debug(" Asset Bundle Scene path: " + first);
        scene_name_load_additive = scene_name;
        yield return SceneLoader.LoadBeside(scene_name);
        SceneLoader.Unload(LoadingScene);
        bundle.Unload();
        GameLog.Debug("assetBundle.Unload");
    }

    private void ShowFailure(LoadingBackground screen)
    {
        screen.setCloseButtonActive();
        scene_name_load_additive = LoadingScene;
        screen.setProgressionTextSize(78);
        screen.setProgressionText(Localiser.Translate("Failed to load revision module. Check your internet connection"));
        screen.addButtonListener(UnloadScene);
    }

    private static void FadeMusicTo(float volume)
    {
        if (SoundManager_Tolvik.Instance is { } sounds && sounds.Exists())
            sounds.SetBackgroundMusicVolume(volume, hasTransition: true, 0.1f);
    }
}
