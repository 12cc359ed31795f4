/*
 * Plays clips through one AudioSource, looked up on the object at first use unless it was set
 * beforehand. The method playsound cuts off what is playing, while the other two let sounds
 * overlap. An index outside its list is ignored.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Sounds for the events of an animation.</summary>
public sealed class AnimatorPlayAudios : Behaviour
{
    public List<AudioClip> sounds = [];
    /// <summary>
    /// Each entry brings a volume scale with its clip, which the plain list lacks.
    /// </summary>
    public List<AudioClipData> audioClipDataList = [];
    public AudioSource? thisAudioSource;

    private AudioSource Source => thisAudioSource ??= Object.Need<AudioSource>();

    /// <summary>Stops what plays and plays this sound.</summary>
    public void playsound(int index)
    {
        if (index < 0 || index >= sounds.Count)
            return;
        Source.Stop();
        Source.PlayOneShot(sounds[index]);
    }

    public void PlayAudioClip(AudioClip clip) => Source.PlayOneShot(clip);

    public void PlayAudioClipData(int index)
    {
        if (index >= 0 && index < audioClipDataList.Count)
            Source.PlayOneShot(audioClipDataList[index].clip, audioClipDataList[index].volumeScale);
    }
}
