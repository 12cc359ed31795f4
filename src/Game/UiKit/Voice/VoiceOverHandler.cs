using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Speaks sentences whose clips the scene itself has set.</summary>
public sealed class VoiceOverHandler : Behaviour
{
    public AudioClipDataGroup[] voiceOverArray = [];
    public AudioSource? thisAudioSource;

    private AudioSource Source => thisAudioSource ??= Object.Need<AudioSource>();

    protected override void OnCreated() => thisAudioSource = Source;

    /// <summary>The seconds that it takes; 0 without a clip, −1 when there is nothing of that name.</summary>
    public float PlayVoiceOverByContext(string context) => PlayVoiceOverByIndex(Array.FindLastIndex(voiceOverArray, group => group.context == context));

    /// <inheritdoc cref="PlayVoiceOverByContext"/>
    public float PlayVoiceOverByIndex(int index)
    {
        if (index < 0 || index >= voiceOverArray.Length)
            return -1;
        var data = voiceOverArray[index].GetAudioClipData(GameUtilTolv.GetSelectedLanguageCode());
        return Source.PlayOneShot(data?.clip, data?.volumeScale ?? 1);
    }

    public void EnableAudioSource() => Source.Enabled = true;

    public void DisableAudioSource() => Source.Enabled = false;
}
