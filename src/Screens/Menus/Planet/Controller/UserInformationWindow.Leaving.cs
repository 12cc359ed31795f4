using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// PLAY, the way to the hub, and the back key.
public sealed partial class UserInformationWindow
{
    public SceneObject panelGameExit, audioPanel;
    public SystemMenuButtonTray mSystemMenuButtonTray;

    /// <summary>In the development build PLAY then only logs.</summary>
    public bool playButtonDoesNotLoadScene;

    private AudioSettingsUI? audioSettings;

    public void SceneTransferButtonPlay()
    {
        SaveLastNavigationInfo();
        StartRoutine(cSceneTransferButtonPlay());
    }

    /// <summary>Plays the planet that was just brought to the front, and leaves the child's own place as it is.</summary>
    public void SceneTransferButtonPlayForPlaylist() => StartRoutine(cSceneTransferButtonPlay());

    public void TogglePanelGameExit() => panelGameExit.Active = !panelGameExit.Active;

    public void OpenAudioPanel()
    {
        mSystemMenuButtonTray.ForceClose();
        audioPanel.Show();
        audioSettings ??= Templates.Make<AudioSettingsUI>("Prefabs/AudioSettings", audioPanel)!;
        audioSettings.onSaveButtonClickedCallback = audioPanel.Hide;
    }

    protected override void MarkLeaving(bool forHub)
    {
        (displayingPlanets, selectedSystemNumber) = (false, -2);
        if (forHub)
            (boolIsLeavingScene, displayGrade) = (true, PlanetTree.Grades);
    }

    private IEnumerator<Wait> cSceneTransferButtonPlay()
    {
        var (planet, level, next) = (planetManager.selectedPlanetID, planetManager.currentStar, planetManager.NextLevel);
        if (IsLeaving || planetManager.isDisabled || !planetManager.IsSettled || level > next)
            yield break;
        PlaySound(clipSwitchSubsystem);
        var scene = level < next ? ChosenDifficulty.SceneForEarlierLevel(planet) : SceneOf(planet);
        if (string.IsNullOrEmpty(scene))
            GameLog.Error("ERROR: No scene name returned. Planet ID: " + planet);
        else if (playButtonDoesNotLoadScene && Installation.IsDevelopment)
            GameLog.Debug($"Planet ID: {planet} | Selected Difficulty: {level}\nScene name: {scene}");
        else
            Launch(scene, level);
    }

    /// <summary>Closes one thing, the foremost.</summary>
    private void GoBack()
    {
        if (IsLeaving || Downloader.IsBackButtonDisabled() || Finder.First<OfflineChecker>()?.HasOfflineMessageObject() == true)
            return;
        if (worldPercentilePopUpPageRef is { isShowing: true } page)
            page.Hide();
        else if (audioPanel.Active)
            audioSettings?.ClickToSave();
        else if (panelTableOfContentsTopicDetailsDisplay)
            TableOfContents_CloseTopicDetails();
        else if (displayTableOfContents)
            HideTableOfContents();
        else if (mSystemMenuButtonTray.CheckState())
            mSystemMenuButtonTray.ForceClose();
        else
            TogglePanelGameExit();
    }
}
