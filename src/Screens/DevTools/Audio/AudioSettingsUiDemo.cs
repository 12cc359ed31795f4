using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Audio;

[Tool("Tool.AudioSettings", "Sound settings", "Change something and save: a box says that it is kept")]
sealed class AudioSettingsDemoScene : ToolScene
{
    protected override void BuildTrial()
    {
        Sound("music", Resources.Sound("music/menu"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        var demo = Part<AudioSettingsUiDemo>("demo", 0, 20);
        demo.audioSettingsUiRef = Templates.Make<AudioSettingsUI>("Prefabs/AudioSettings", demo.Scaled(0.9f).Object)!;
    }
}

/// <summary>Confirms each save of the sound settings.</summary>
sealed class AudioSettingsUiDemo : Behaviour
{
    public AudioSettingsUI audioSettingsUiRef;

    public void OnSaveButtonClicked() =>
        TolvikGameUtility.ShowGameMessageBox("Saved!", "The new audio settings have been saved.", needToLocalize: false);

    protected override void Start() => audioSettingsUiRef.onSaveButtonClickedCallback = OnSaveButtonClicked;
}
