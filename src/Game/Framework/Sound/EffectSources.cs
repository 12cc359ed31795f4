using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

public static class EffectSources
{
    /// <summary>Puts a source under the player's switch for effects, whatever its object was tagged as.</summary>
    public static AudioSource AsEffect(this AudioSource source) =>
        source.Tagged(AudioSettingManager.SOUND_EFFECT_TAG).Follows(AudioSettingType.SOUND_EFFECT);
}
