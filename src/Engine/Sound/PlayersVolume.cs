namespace Tolvik.Engine;

/// <summary>
/// How loud the player wants music and all other sounds, from 0 to 1. Every sound is multiplied by its factor where it is
/// played and nowhere else, so a source's own volume belongs to its scene.
/// </summary>
public static class PlayersVolume
{
    public const string OfMusic = "AudioSettingManager_BackgroundMusicVolume", OfEffects = "AudioSettingManager_SoundEffectVolume";

    internal static float For(AudioClip clip) => StoredSettings.GetFloat(clip.IsMusic ? OfMusic : OfEffects, 1);
}
