using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// The player's panel for music and effects: a switch and a volume each. A flipped switch is heard at once and kept with the
/// save button; a volume is kept as it is moved. A part that a scene leaves out is left alone.
/// </summary>
public sealed partial class AudioSettingsUI : Behaviour
{
    public const float BUTTON_SLIDING_DURATION = 0.1f;

    public SceneObject? backgroundMusicButtonObject, soundEffectButtonObject;
    public Label? backgroundMusicButtonLabel, soundEffectButtonLabel;

    /// <summary>The two halves of each switch.</summary>
    public EventTrigger? triggerOfBackgroundMusicOn, triggerOfBackgroundMusicOff, triggerOfSoundEffectOn, triggerOfSoundEffectOff;

    /// <summary>Where the knobs rest.</summary>
    public SceneObject? positionOfBackgroundMusicOn, positionOfBackgroundMusicOff, positionOfSoundEffectOn, positionOfSoundEffectOff;

    /// <summary>How far a finger has to draw a knob: to the right beyond the one of "off", to the left beyond the one of "on".</summary>
    public SceneObject? slidePosOfBackgroundMusicOn, slidePosOfBackgroundMusicOff, slidePosOfSoundEffectOn, slidePosOfSoundEffectOff;

    public Slider? BGMSlider, SFXSlider;
    public Label? BGMSliderPercentage, SFXSliderPercentage;

    /// <summary>Seconds before a flipped switch takes effect and can be touched again.</summary>
    public float buttonSlidingCompleteTime;
    public string localisedString_ON = "ON", localisedString_OFF = "OFF";

    /// <summary>Runs after the save button has saved: a screen may close the panel then.</summary>
    [NotCopied] public Action? onSaveButtonClickedCallback;

    private SlideSwitch music, effects;

    public bool isBackgroundMusicOn => music.IsOn;

    public bool isSoundEffectOn => effects.IsOn;

    protected override void OnCreated()
    {
        localisedString_ON = GameSetting.GetLocalizedString("ON");
        localisedString_OFF = GameSetting.GetLocalizedString("OFF");
        buttonSlidingCompleteTime = 0.2f;
        music = new(this, backgroundMusicButtonObject, backgroundMusicButtonLabel, triggerOfBackgroundMusicOn, triggerOfBackgroundMusicOff,
            positionOfBackgroundMusicOn, positionOfBackgroundMusicOff, slidePosOfBackgroundMusicOn, slidePosOfBackgroundMusicOff,
            AudioSettingManager.IsBackgroundMusicOn(), AudioSettingManager.ToggleAllBackgroundMusic);
        effects = new(this, soundEffectButtonObject, soundEffectButtonLabel, triggerOfSoundEffectOn, triggerOfSoundEffectOff,
            positionOfSoundEffectOn, positionOfSoundEffectOff, slidePosOfSoundEffectOn, slidePosOfSoundEffectOff,
            AudioSettingManager.IsSoundEffectOn(), AudioSettingManager.ToggleAllSoundEffects);
    }

    protected override void Start()
    {
        SetUp(BGMSlider, AudioSettingManager.GetBackgroundMusicVolume(), OnBackgroundMusicVolumeChange);
        SetUp(SFXSlider, AudioSettingManager.GetSoundEffectVolume(), OnSoundFXVolumeChange);
    }

    protected override void OnDisabled()
    {
        music.Settle();
        effects.Settle();
    }

    public void PressBackgroundMusicButton() => music.Press();

    public void PressSoundEffectButton() => effects.Press();

    public void TurnOn_BackgroundMusic() => music.Turn(true);

    public void TurnOff_BackgroundMusic() => music.Turn(false);

    public void TurnOn_SoundEffect() => effects.Turn(true);

    public void TurnOff_SoundEffect() => effects.Turn(false);

    public void OnBackgroundMusicVolumeChange() => VolumeChanged(BGMSlider, BGMSliderPercentage, AudioSettingManager.SetBackgroundMusicVolume);

    public void OnSoundFXVolumeChange() => VolumeChanged(SFXSlider, SFXSliderPercentage, AudioSettingManager.SetSoundEffectVolume);

    public void ClickToSave()
    {
        SaveAudioChanges();
        onSaveButtonClickedCallback?.Invoke();
    }

    public void SaveAudioChanges()
    {
        if (isBackgroundMusicOn)
            AudioSettingManager.SetBackgroundMusic_ON();
        else
            AudioSettingManager.SetBackgroundMusic_OFF();
        if (isSoundEffectOn)
            AudioSettingManager.SetSoundEffect_ON();
        else
            AudioSettingManager.SetSoundEffect_OFF();
        if (BGMSlider.Exists())
            AudioSettingManager.SetBackgroundMusicVolume(BGMSlider.Value);
        if (SFXSlider.Exists())
            AudioSettingManager.SetSoundEffectVolume(SFXSlider.Value);
        StoredSettings.Commit();
    }

    private void SetUp(Slider? slider, float volume, Action changed)
    {
        if (!slider.Exists())
            return;
        slider.Value = volume;
        slider.Changed.Set(changed);
        slider.DragEnded.Add(SaveAudioChanges);
        // The scene's sources take over what is stored.
        changed();
    }

    private static void VolumeChanged(Slider? slider, Label? percentage, Action<float> set)
    {
        if (!slider.Exists() || !percentage.Exists())
            return;
        set(slider.Value);
        percentage.Text = ((int)(slider.Value * 100)).ToString(CultureInfo.InvariantCulture);
    }

    private string Word(bool isOn) => isOn ? localisedString_ON : localisedString_OFF;
}
