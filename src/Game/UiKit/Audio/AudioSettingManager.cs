/*
 * Keeps a switch and a volume each for music and effects in StoredSettings, and mutes sources to
 * match the switches. The toggles find sources by object tag, and add those listed by an
 * AudioSettingHandler on a tagged object. A source set up with Follows also carries a
 * SettingsFollower, which reads the switch again whenever it is enabled. AudioSettingHandler tags
 * its object on creation and mutes its listed sources by the same switch.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// The player's own switches and volumes for music and effects. A sound source belongs to one of the two kinds by the tag
/// of its object.
/// </summary>
public static class AudioSettingManager
{
    public const string IS_BACKGROUND_MUSIC_ON = "AudioSettingManager_IsBackgroundMusicOn";
    public const string IS_SOUND_EFFECT_ON = "AudioSettingManager_IsSoundEffectOn";
    public const string BACKGROUND_MUSIC_VOLUME = PlayersVolume.OfMusic;
    public const string SOUND_EFFECT_VOLUME = PlayersVolume.OfEffects;
    public const string BACKGROUND_MUSIC_TAG = "BackgroundMusic";
    public const string SOUND_EFFECT_TAG = "SoundEffect";

    public static bool IsBackgroundMusicOn() => IsOn(IS_BACKGROUND_MUSIC_ON);

    public static bool IsSoundEffectOn() => IsOn(IS_SOUND_EFFECT_ON);

    public static float GetBackgroundMusicVolume() => Volume(BACKGROUND_MUSIC_VOLUME);

    public static float GetSoundEffectVolume() => Volume(SOUND_EFFECT_VOLUME);

    /// <summary>
    /// The volume goes only into the settings. On the sources just the mute is set again, from the
    /// stored switch.
    /// </summary>
    public static void SetBackgroundMusicVolume(float volume)
    {
        StoredSettings.SetFloat(BACKGROUND_MUSIC_VOLUME, volume);
        ToggleAllBackgroundMusic(!IsBackgroundMusicOn());
    }

    public static void SetSoundEffectVolume(float volume)
    {
        StoredSettings.SetFloat(SOUND_EFFECT_VOLUME, volume);
        ToggleAllSoundEffects(!IsSoundEffectOn());
    }

    public static void SetBackgroundMusic_ON() => Switch(IS_BACKGROUND_MUSIC_ON, BACKGROUND_MUSIC_TAG, true);

    public static void SetBackgroundMusic_OFF() => Switch(IS_BACKGROUND_MUSIC_ON, BACKGROUND_MUSIC_TAG, false);

    public static void SetSoundEffect_ON() => Switch(IS_SOUND_EFFECT_ON, SOUND_EFFECT_TAG, true);

    public static void SetSoundEffect_OFF() => Switch(IS_SOUND_EFFECT_ON, SOUND_EFFECT_TAG, false);

    /// <summary>
    /// Changes only the sources and leaves the stored switch alone, unlike the ON and OFF methods.
    /// A source with a follower therefore returns to the switch when it is next enabled.
    /// </summary>
    public static void ToggleAllBackgroundMusic(bool isMute) => ToggleAudioSources(BACKGROUND_MUSIC_TAG, isMute);

    public static void ToggleAllSoundEffects(bool isMute) => ToggleAudioSources(SOUND_EFFECT_TAG, isMute);

    /// <summary>
    /// Unmutes whatever the stored switch says; SetBackgroundMusic_ON is the one that also stores
    /// it.
    /// </summary>
    public static void EnableAllBackgroundMusic() => ToggleAllBackgroundMusic(isMute: false);

    public static void DisableAllBackgroundMusic() => ToggleAllBackgroundMusic(isMute: true);

    public static void EnableAllSoundEffects() => ToggleAllSoundEffects(isMute: false);

    public static void DisableAllSoundEffects() => ToggleAllSoundEffects(isMute: true);

    /// <summary>
    /// Puts a source under the switch of a kind, and keeps it so whenever it is shown: a switch reaches only what is shown at
    /// the time. An object that others look for by a tag of its own keeps that.
    /// </summary>
    /// <param name="loudness">Without one, music is as loud in menus as in games.</param>
    public static AudioSource Follows(this AudioSource source, AudioSettingType kind, float? loudness = null)
    {
        // Music without a given loudness is set to 0.6, while an effect keeps the volume it has.
        source.Volume = loudness ?? (kind == AudioSettingType.BACKGROUND_MUSIC ? 0.6f : source.Volume);
        var follower = source.Object.Need<SettingsFollower>();
        follower.kind = kind;
        if (source.Object.Tag.Length == 0)
            source.Object.Tag = kind == AudioSettingType.BACKGROUND_MUSIC ? BACKGROUND_MUSIC_TAG : SOUND_EFFECT_TAG;
        // A new follower begins as SOUND_EFFECT and may have been enabled as such. Calling this
        // after the kind is set gives the source the mute of the right switch.
        follower.Follow();
        return source;
    }

    /// <summary>For a scene's start: mutes what is switched off, and never unmutes.</summary>
    public static void SetUpAllToFollowAudioSettings()
    {
        if (!IsBackgroundMusicOn())
            DisableAllBackgroundMusic();
        if (!IsSoundEffectOn())
            DisableAllSoundEffects();
    }

    /// <summary>
    /// A source that is both on the tagged object and in its handler's list comes twice, which
    /// makes no difference to muting.
    /// </summary>
    public static List<AudioSource> GetAudioSources(string gameObjectTag)
    {
        var sources = new List<AudioSource>();
        foreach (var thing in Finder.AllTagged(gameObjectTag))
        {
            if (thing.Find<AudioSource>() is { } source)
                sources.Add(source);
            // Listed sources count by the handler's tag, whatever their own objects carry. Those
            // that no longer exist are left out here, since the list keeps them.
            if (thing.Find<AudioSettingHandler>() is { } handler)
                sources.AddRange(handler.GetInactiveAudioSources().Where(hidden => hidden.Exists()));
        }
        return sources;
    }

    public static void ToggleAudioSources(string gameObjectTag, bool isMute)
    {
        foreach (var source in GetAudioSources(gameObjectTag))
            source.Mute = isMute;
    }

    /// <summary>
    /// Mind the two senses: on = true stores 1 and passes false as isMute.
    /// </summary>
    private static void Switch(string key, string tag, bool on)
    {
        StoredSettings.SetInt(key, on ? 1 : 0);
        ToggleAudioSources(tag, !on);
    }

    /// <summary>
    /// The first reading of a missing key stores 1, so both kinds begin switched on. Any stored
    /// number but 1 counts as off.
    /// </summary>
    private static bool IsOn(string key)
    {
        if (!StoredSettings.Has(key))
            StoredSettings.SetInt(key, 1);
        return StoredSettings.GetInt(key) == 1;
    }

    /// <summary>
    /// Like IsOn, this writes while reading: a missing volume is stored as 1 and returned.
    /// </summary>
    private static float Volume(string key)
    {
        if (!StoredSettings.Has(key))
            StoredSettings.SetFloat(key, 1);
        return StoredSettings.GetFloat(key);
    }

    private sealed class SettingsFollower : Behaviour
    {
        public AudioSettingType kind = AudioSettingType.SOUND_EFFECT;

        protected override void OnEnabled() => Follow();

        public void Follow() =>
            Object.Get<AudioSource>().Mute = !(kind == AudioSettingType.BACKGROUND_MUSIC ? IsBackgroundMusicOn() : IsSoundEffectOn());
    }
}

public enum AudioSettingType { BACKGROUND_MUSIC, SOUND_EFFECT }

/// <summary>Puts its object into a kind, and with it sources that stand on hidden or untagged objects.</summary>
public sealed class AudioSettingHandler : Behaviour
{
    public List<AudioSource> inactiveAudioSources = [];
    public AudioSettingType selectedAudioType = AudioSettingType.SOUND_EFFECT;

    /// <summary>
    /// The tag brings the object's own source under later toggles. Only the listed sources have
    /// their mute set here.
    /// </summary>
    protected override void OnCreated()
    {
        var isMusic = selectedAudioType == AudioSettingType.BACKGROUND_MUSIC;
        Object.Tag = isMusic ? AudioSettingManager.BACKGROUND_MUSIC_TAG : AudioSettingManager.SOUND_EFFECT_TAG;
        var mute = !(isMusic ? AudioSettingManager.IsBackgroundMusicOn() : AudioSettingManager.IsSoundEffectOn());
        foreach (var source in inactiveAudioSources)
            source.Mute = mute;
    }

    /// <summary>
    /// A source already listed isn't added again. A new one keeps its mute until the next toggle of
    /// its kind.
    /// </summary>
    public void AddInactiveAudioSource(AudioSource source)
    {
        if (!inactiveAudioSources.Contains(source))
            inactiveAudioSources.Add(source);
    }

    /// <summary>
    /// Hands out the list itself, so a caller that changes it changes what the toggles reach.
    /// </summary>
    public List<AudioSource> GetInactiveAudioSources() => inactiveAudioSources;

    /// <summary>
    /// The type is read in OnCreated, so setting it afterwards changes neither the tag nor any
    /// mute.
    /// </summary>
    public void SetSelectedAudioType(AudioSettingType type) => selectedAudioType = type;
}
