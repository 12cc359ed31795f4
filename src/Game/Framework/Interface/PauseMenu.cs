using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Stands over a stopped game: go on, start anew, or leave.</summary>
public sealed class PanelPauseMenuScript : Behaviour
{
    /// <summary>Where to go when nobody remembers where the game was opened from.</summary>
    public string mainMenuSceneName = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
    public AudioClip? clickingSound;

    protected override void Start() => InterfaceCamera.BringForward(Object, -5.2f);

    public void PauseGame()
    {
        GameClock.Scale = 0;
        BackButtonScript.isEnablePauseMenu = !BackButtonScript.isEnablePauseMenu;
        Object.ScaleTo(1, 0.1f, Ease.In);
    }

    public void ClickToResume()
    {
        PlayClickingSound();
        GameClock.Scale = 1;
        BackButtonScript.isEnablePauseMenu = false;
        Object.ScaleTo(0, 0.1f, Ease.Out);
    }

    public void ClickToRestart()
    {
        Leave();
        SceneTransition.Instance.LoadScene(SceneLoader.ActiveName);
    }

    public void ClickToMainMenu()
    {
        Leave();
        LeaveToMenu(mainMenuSceneName);
    }

    /// <summary>To the scene that the game was opened from.</summary>
    public static void LeaveToMenu(string otherwise) => SceneTransition.Instance.LoadScene(DataManager.WayOut(
        DataManager.selectedPlanetSceneName is "" && otherwise is { Length: > 0 } ? otherwise : DataManager.MenuOfGame));

    public void PlayClickingSound() => SoundManager_Tolvik.Instance?.PlaySoundEffect(clickingSound, 1);

    private void Leave()
    {
        PlayClickingSound();
        GameUtilTolv.CreateAllBlocker(Object);
        GameClock.Scale = 1;
        BackButtonScript.isEnablePauseMenu = false;
    }
}

/// <summary>Pauses when the button is let go, unless another finger has opened something in front of the menu.</summary>
public sealed class PauseButtonScript : Behaviour, IPressed
{
    /// <summary>Also for the back key. In the frame that opens a hint its card isn't in sight yet.</summary>
    internal bool MayPause => !GameManager_Tolvik.IsExplaining && Finder.Tagged("PauseMenu") is { } menu && Object.Get<BarButton>().IsBehind(menu);

    public void OnPress(bool isPressed)
    {
        if (!isPressed && MayPause)
            Finder.Tagged("PauseMenu")?.Find<PanelPauseMenuScript>()?.PauseGame();
    }
}
