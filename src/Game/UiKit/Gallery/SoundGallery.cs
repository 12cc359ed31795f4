/*
 * Builds two scenes that each show one prefab on a backdrop. The one for audio settings also plays
 * looped music that follows the background music setting, so a change can be heard.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

[Scene("Gallery.AudioSettings")]
sealed class AudioSettingsGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space(2));
        Sound("music", Resources.Sound("music/menu"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        Templates.Make("Prefabs/AudioSettings", Here);
    }
}

[Scene("Gallery.Christmas")]
sealed class ChristmasGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Snow());
        Templates.Make("Prefabs/ChristmasTheme", Here);
    }
}
