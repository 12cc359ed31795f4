using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>What both result pages of adaptive games do alike: light stars, count up, play music.</summary>
public abstract class AdaptiveResultPage : Behaviour
{
    /// <summary>How full the bar behind the stars is before each star, and after the last.</summary>
    public float[] stepProgressStar = [0, 0.2f, 0.4f, 0.6f, 0.8f, 1];

    /// <summary>A tween on each star plays when it is reached, and its lit form comes to lie over it.</summary>
    public SceneObject[] stars = [], stars_On = [];
    public AudioClip?[] s_starArr = [];

    /// <summary>Heard while a number or a bar grows.</summary>
    public AudioClip? s_starProgress;
    public AdaptiveLearningResultProgressGraph resultProgressGraph;

    /// <summary>What belongs to one outcome only: sky, cup and friend.</summary>
    public SceneObject[] passedShow = [], failedShow = [];

    [NotCopied] public AudioSource thisAudioSource;
    [NotCopied] public float originalAudioVolume;

    /// <summary>Counts a label up; a layout may lack it.</summary>
    public IEnumerator<Wait> textIncreament(Label? label, int initialValue, int finalValue, float duration)
    {
        if (label.Exists())
            yield return Wait.For(label.CountUp(initialValue, finalValue, duration, Tick));
    }

    /// <summary>For a page that has a bar behind its stars.</summary>
    public virtual void UpdateStarBar(float newPercentage) { }

    /// <summary>Both players follow the child's sound switches.</summary>
    private protected void FindAudioSources(AudioSource music)
    {
        thisAudioSource = Object.Need<AudioSource>();
        originalAudioVolume = thisAudioSource.Volume;
        thisAudioSource.Tagged(AudioSettingManager.SOUND_EFFECT_TAG).Mute = !AudioSettingManager.IsSoundEffectOn();
        music.Tagged(AudioSettingManager.BACKGROUND_MUSIC_TAG).Mute = !AudioSettingManager.IsBackgroundMusicOn();
    }

    /// <summary>Shows what belongs to the outcome. The titles are golden after a game that was passed.</summary>
    private protected void ShowOutcome(bool isPassed, params ReadOnlySpan<Label> titles)
    {
        foreach (var part in passedShow)
            part.Active = isPassed;
        foreach (var part in failedShow)
            part.Active = !isPassed;
        foreach (var title in titles)
            title.Style = (isPassed ? Letters.Golden : Letters.Title) with { Size = title.FontSize };
    }

    private protected void LightStar(int index, float seconds)
    {
        Object.Count(stepProgressStar[index], stepProgressStar[index + 1], seconds, UpdateStarBar);
        stars_On[index].Show();
        stars[index].Find<Tween>()?.Forward();
        thisAudioSource.Volume = originalAudioVolume * 0.4f;
        thisAudioSource.PlayOneShot(s_starArr[index]);
    }

    private protected void Tick() => thisAudioSource.PlayOneShot(s_starProgress, 0.55f);

    private protected static IEnumerator<Wait> RunMusic(AudioSource music, AudioClip? start, AudioClip? loop)
    {
        music.Loop = true;
        music.Play(start);
        yield return start?.Length ?? 0;
        music.Play(loop);
    }

    private protected static string Percent(float part) => $"{MathF.Round(part * 100)}%";
}
