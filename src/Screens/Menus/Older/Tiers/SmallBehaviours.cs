using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Tiers;

// What the older menus hang on their objects.

public sealed class BlinkingDot : Behaviour
{
    /// <summary>Seconds between two changes.</summary>
    public float timer = 0.5f;

    private bool flag;

    protected override void Start() => Every(timer, timer, () =>
    {
        Object.Get<Label>().Enabled = flag;
        flag = !flag;
    });
}

/// <summary>Makes its object invisible, so that only its collider counts.</summary>
public sealed class MeshRendererSwithcer : Behaviour
{
    protected override void Start() => Object.Find<Widget>()?.Enabled = false;
}

/// <summary>Pulls a list up while a finger touches the screen, and holds it at its limit.</summary>
public sealed class SnapperUI2 : Behaviour
{
    private const float GrowthPerFrame = 500, Pace = 5;

    public float snalpVal = 200, snappingLimit = 2009;
    public Panel panel;

    protected override void Update()
    {
        if (Pointer.Touches.Count > 0)
        {
            snalpVal += GrowthPerFrame;
            MoveTo(Kit.Lerp(panel.ClipOffset.Y, snalpVal, Pace * GameClock.FrameTime));
        }
        if (panel.ClipOffset.Y > snappingLimit)
            MoveTo(snappingLimit);
    }

    private void MoveTo(float height) => (panel.ClipOffset, panel.Object.LocalPosition) = (new(0, height), new(0, -height, 0));
}

/// <summary>Faces the camera lying back, as a picture on the floor of the ring does.</summary>
public sealed class LookAtTargetM : Behaviour
{
    protected override void Update() => Object.LocalAngles = new(-65, Finder.First<Camera>()?.Object.LocalAngles.Y ?? 0, 0);
}

/// <summary>Opens a scene when its object is tapped.</summary>
public sealed class EnvButton : Behaviour, IClicked
{
    public string gameName = "";

    public void OnClick() => SceneLoader.Load(gameName);
}

public sealed class EnviromentLoader : Behaviour, IClicked
{
    public string SceneToLoad = "";

    public void OnClick() => SceneLoader.Load(SceneToLoad);

    public void LoadEnviroment()
    {
        GameLog.Debug("Hi");
        OnClick();
    }
}

public sealed class TryAgainScript : Behaviour
{
    public string restartCurrentLevelString = "", finishGameString = "";

    public void resetLevel() => SceneLoader.Load(restartCurrentLevelString);

    public void loadEnd() => SceneLoader.Load(finishGameString);
}

public sealed class LoadLevelSceneBTN : Behaviour
{
    public string levelName = "";

    public void LoadScene()
    {
        if (levelName.Length > 0)
            SceneLoader.Load(levelName);
    }
}

/// <summary>Opens a scene once, with or without a transition.</summary>
public sealed class SceneLoad : Behaviour
{
    public string nextScene = "nextscenehere";
    public bool useLoginSceneFromGameSetting;

    /// <summary>1 for the ship, 2 for the circle, 0 for none.</summary>
    public int useSceneTransitionV4;

    [NotCopied] public bool isLoaded;

    public void Load()
    {
        if (isLoaded)
            return;
        isLoaded = true;
        if (useLoginSceneFromGameSetting)
            nextScene = GameSetting.SCENE_OF_PLAYER_LOGIN;
        if (useSceneTransitionV4 < 1)
            SceneLoader.Load(nextScene);
        else
            SceneTransitionV4.SceneLoad(nextScene, useSceneTransitionV4 - 1);
    }
}

public sealed class SetLabelText : Behaviour
{
    public void SetLabelTxt(string txt) => Object.Get<Label>().Text = txt;
}

/// <summary>Shows whether translation works.</summary>
public sealed class LocalizeTestingLabel : Behaviour
{
    protected override void Start() => Object.Get<Label>().Text = GameSetting.GetLocalizedString("What do the signs mean? (>=< 40)");
}
