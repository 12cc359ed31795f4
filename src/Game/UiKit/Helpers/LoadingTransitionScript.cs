using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Stands in the scene between two scenes and opens the next one.</summary>
public sealed class LoadingTransitionScript : Behaviour
{
    private const string NextScene = "LoadLevel";

    [NotCopied] public SceneLoad? async;
    public string _LevelToLoad = "";

    /// <summary>The last scene left the next one's name in the stored settings.</summary>
    public bool isLevelFromStoredSettings;

    /// <summary>Scenes are opened within one frame here, so neither of the two makes a difference.</summary>
    public bool PreloadHigh, PreloadLow;

    public Sprite? progressBar;
    public bool isDebugMode;

    public float loadProgress => async is { IsDone: true } ? 1 : 0;

    protected override void Start()
    {
        if (isLevelFromStoredSettings)
            _LevelToLoad = StoredSettings.GetText(NextScene);
        if (!isDebugMode)
            async = SceneLoader.Load(_LevelToLoad);
    }
}
