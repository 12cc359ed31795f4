using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

public static class EffectSources
{
    /// <summary>Puts a source under the player's switch for effects: silent while they are off, and found when that changes.</summary>
    public static AudioSource AsEffect(this AudioSource source)
    {
        source.Object.Tag = AudioSettingManager.SOUND_EFFECT_TAG;
        source.Mute = !AudioSettingManager.IsSoundEffectOn();
        return source;
    }
}
