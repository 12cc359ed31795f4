using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>
/// Goes from one scene to another: a curtain covers the old scene, "TransitionScene" opens the new one, and the curtain
/// leaves. There is one, made on first use and kept across scenes.
/// </summary>
public sealed class SceneTransition : Behaviour
{
    internal const string NextSceneKey = "LoadLevel";

    /// <summary>The place of "TransitionScene" among the scenes: behind it the curtain stays closed.</summary>
    internal const int HandOffIndex = 4;

    private static readonly Shared<SceneTransition?> _instance = new(() => null);
    private static readonly Shared<string?> LastScene = new(() => null);

    public Animator animator;

    /// <summary>Takes all touches while the curtain closes.</summary>
    public SceneObject blocker;

    public string sceneToLoad = "";

    /// <summary>One listener each: who sets it replaces the one before.</summary>
    public Action? OnTransitionStarted, OnTransitionEnded;

    /// <summary>Opens the curtain whenever this is shown.</summary>
    public bool fadeIn;

    [NotCopied] private bool isCovered;
    [NotCopied] private bool cameBack;

    public static SceneTransition Instance => _instance.Value ??= Templates.Make<SceneTransition>("TransitionManagerRoot")!;

    /// <summary>The scene that was left last; null at first. Menus read it, and write it when they leave by themselves.</summary>
    public static string? lastScene
    {
        get => LastScene.Value;
        set => LastScene.Value = value;
    }

    public void LoadScene(string level)
    {
        OnTransitionStarted?.Invoke();
        lastScene = SceneLoader.ActiveName;
        sceneToLoad = level;
        PlayTransitionOut();
    }

    public void PlayTransitionOut()
    {
        GameLog.Debug("PlayTransitionOut");
        isCovered = true;
        EnableBlocker(true);
        Object.Show();
        animator.Play("PlayTransitionOut", 0);
    }

    public void PlayTransitionIn()
    {
        GameLog.Debug("PlayTransitionIn");
        EnableBlocker(false);
        Object.Show();
        Uncover();
    }

    public void EnableBlocker(bool isEnabled)
    {
        blocker.Active = isEnabled;
        Pointer.EventsIgnored = isEnabled;
        GameLog.Debug("Transition Screen blocker: " + isEnabled);
    }

    /// <summary>Called when the curtain is closed.</summary>
    public void TriggerLoadScene()
    {
        StoredSettings.SetText(NextSceneKey, sceneToLoad);
        SceneLoader.Load("TransitionScene");
    }

    /// <summary>Called when the curtain has left.</summary>
    public void OnTransitionInComplete() => OnTransitionEnded?.Invoke();

    /// <summary>
    /// Opens a scene; if that can't be, the menu, with a message. For transitions that cover the screen in another way.
    /// </summary>
    internal static SceneLoad LoadOrGoBack(string scene) => SceneLoader.Load(scene) is { Failed: false } load ? load : Instance.GoBack(null);

    /// <summary>Called when the next scene can't be opened: goes back to this one, or else to the menu, with a message.</summary>
    internal SceneLoad GoBack(string? scene)
    {
        cameBack = true;
        // The message is shown when the next scene has loaded. Only a shown object is told of that.
        Object.Show();
        return SceneLoader.Load(new[] { scene, GameSetting.SceneOfMenu, GameSetting.SceneOfStart }
            .First(back => back is not null && SceneLoader.CanLoad(back))!);
    }

    protected override void OnCreated()
    {
        if (_instance.Value is not null)
        {
            Object.Destroy();
            return;
        }
        SceneLoader.KeepAcrossScenes(Object);
        _instance.Value = this;
    }

    protected override void OnEnabled()
    {
        if (fadeIn)
            Uncover();
    }

    protected override void OnSceneLoaded(string sceneName)
    {
        // A scene that opens beside the active one changes nothing that the child sees.
        if (sceneName != SceneLoader.ActiveName)
            return;
        var index = SceneLoader.ActiveIndex;
        GameLog.Debug("OnLevelWasLoaded " + index);
        EnableBlocker(false);
        if (index == HandOffIndex)
            return;
        // The hub's fast travel opens scenes by itself, without a curtain.
        if (isCovered || lastScene != GameSetting.SCENE_OF_HUB)
            Uncover();
        if (!cameBack)
            return;
        cameBack = false;
        GameMessageBox.ShowSmartMessageBoxUniversal(
            GameSetting.GetLocalizedString("Oops!"), GameSetting.GetLocalizedString("This page can't be opened right now. Please try another one."));
    }

    private void Uncover()
    {
        isCovered = false;
        animator.Play("PlayTransitionIn", 0);
    }
}
