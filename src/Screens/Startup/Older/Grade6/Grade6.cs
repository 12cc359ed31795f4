using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Startup;

/// <summary>The grade-6 build knows one language and one player.</summary>
public sealed class Grade6_Init : Behaviour
{
    protected override void Start()
    {
        GameUtilTolv.SetSelectedLanguageCode(GameSetup.LANGUAGE_CODE_OF_ENGLISH_US);
        GameLog.Debug("Force to us language");
        UserProfileManager.SetCurrentLoggedInGameCode(Installation.Secrets.Grade6GameCode);
        GameLog.Debug("Force to the grade 6 game code");
    }
}

/// <summary>Lets a second camera read touches as the scene's interface camera does.</summary>
public sealed class Grade6_Camera : Behaviour
{
    public Camera uiCamera;
    public bool useUiCameraSetting;

    protected override void Start()
    {
        if (useUiCameraSetting && InterfaceCamera.EventMode is { } mode)
            uiCamera.EventMode = mode;
    }
}

/// <summary>For a button that opens a scene without a transition.</summary>
public sealed class Grade6_LoadScene : Behaviour
{
    public string SceneName = "";

    public void LoadScene() => SceneLoader.Load(SceneName);
}
