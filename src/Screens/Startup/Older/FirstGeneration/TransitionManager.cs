using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Startup.Older.FirstGeneration;

/// <summary>The first transition: the game stands still while it covers the screen. The first one that a scene brings is kept.</summary>
public sealed class TransitionManager : Behaviour
{
    private static readonly Shared<TransitionManager?> _instance = new(() => null);

    /// <summary>With the states "TransitionIn" and "TransitionOut", which calls <see cref="TriggerLoadScene"/>.</summary>
    public Animator animator;
    public string sceneToLoad = "";

    /// <summary>Null until a scene has brought one.</summary>
    public static TransitionManager? Instance => _instance.Value ??= Finder.First<TransitionManager>();

    public void TransitionOut(string scene)
    {
        sceneToLoad = scene;
        GameClock.Scale = 0;
        animator.Play("TransitionOut");
        GameLog.Debug("TransitionOut");
    }

    public void TriggerLoadScene() => SceneTransition.LoadOrGoBack(sceneToLoad);

    protected override void Start()
    {
        animator.FollowsRealTime = true;
        animator.Play("TransitionIn");
        if ((_instance.Value ??= this) == this)
            SceneLoader.KeepAcrossScenes(Object);
        else
            Object.Destroy();
    }

    protected override void OnSceneLoaded(string sceneName)
    {
        GameLog.Debug("OnLevelWasLoaded " + SceneLoader.ActiveIndex);
        GameClock.Scale = 1;
        animator.Play("TransitionIn");
        GameLog.Debug("TransitionIn");
    }
}
