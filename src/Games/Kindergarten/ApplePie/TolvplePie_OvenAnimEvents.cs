using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The oven's sounds, which its clips call for.</summary>
public sealed class TolvplePie_OvenAnimEvents : Behaviour
{
    public const string Enter = "Oven_Enter", Processing = "Oven_Processing", Exit = "Oven_Exit";
    public const float FallTime = 0.2f, BakingTime = 1.4f;

    public AudioSource audioSource;

    public void Play_Fall() => Play(PieSounds.OvenFall);

    public void Play_Land() => Play(PieSounds.OvenLand);

    public void Play_Shake() => Play(PieSounds.OvenShake);

    public void Play_Ding()
    {
        audioSource.Stop();
        Play(PieSounds.OvenDing);
    }

    private void Play(string sound) => audioSource.PlayOneShot(Resources.Sound(sound));
}
