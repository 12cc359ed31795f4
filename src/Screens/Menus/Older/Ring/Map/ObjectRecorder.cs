using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The ring menu's hub: all its pieces find each other here, and what one of them notes the others read.</summary>
public sealed class ObjectRecorder : Behaviour
{
    public SceneObject planetsRing, planetDescContainer;
    public PlanetInterceptorSwitch front;
    public ScrollViewOffset scrollV;
    public Button playButton;

    /// <summary>They register themselves.</summary>
    [NotCopied] public Label planetHeaderLabel, planetDescLabel;

    /// <inheritdoc cref="planetHeaderLabel"/>
    [NotCopied] public SceneObject mainUIRoot, signUpPanel;

    /// <inheritdoc cref="planetHeaderLabel"/>
    [NotCopied] public SceneObject? systemNameLabel, backgroundT;

    public DiffAvatarMovement playerAvatar;

    /// <summary>The topic whose planets are on the ring.</summary>
    [NotCopied] public ScrollButtonUI2? t2Btn;

    [NotCopied] public DifficultyBtnTextures? pressedDiffBtn;

    /// <summary>The planet in front, and its game; empty while there is none.</summary>
    public string planetID_UI2 = "", sceneToLoadStr = "";

    /// <summary>The ring stands with no planet in front.</summary>
    public bool needToRotate;

    /// <summary>The ring goes to an angle by itself.</summary>
    public bool rotateOnLoadBool;

    /// <summary>The next planet that comes to the front stops the ring.</summary>
    public bool interceptNow;

    /// <summary>A game or another scene is on its way, so no button leads anywhere else.</summary>
    [NotCopied] public bool isLeaving;

    /// <summary>The open menu's.</summary>
    public static ObjectRecorder Current
    {
        get
        {
            if (Finder.Tagged(Tagger.uImanager)?.Find<ObjectRecorder>() is { } found)
                return found;
            GameLog.Warning($"This scene has no {Tagger.uImanager}");
            return new();
        }
    }

    public SceneObject? GetSystemNameLabel => systemNameLabel ??= Finder.Tagged(Tagger.SystemNameLabel);
}

/// <summary>The tags by which these menus look things up.</summary>
public static class Tagger
{
    public const string uImanager = "UIManager", SystemNameLabel = "SystemNameLabel", TierThreePlanet = "Three", Planets = "Planets", Node = "Node";
}

/// <summary>Something that works with the hub. It finds it by its tag, unless the scene has set one.</summary>
public abstract class RingPiece : Behaviour
{
    [NotCopied] public ObjectRecorder objr;

    protected static UI2SFX? Sounds => Finder.Tagged(Tagger.uImanager)?.Find<UI2SFX>();

    protected override void OnCreated() => objr ??= ObjectRecorder.Current;
}
