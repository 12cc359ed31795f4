namespace Tolvik.Engine;

/// <summary>Music steps back quickly when somebody speaks, stays there between the words of a sentence, and returns slowly.</summary>
internal sealed class MusicUnderSpeech
{
    private const float Lowest = 0.35f;
    private const float SecondsDown = 0.12f, SecondsHeld = 0.4f, SecondsUp = 0.8f;

    private float held;

    /// <summary>What is left of the music's own volume.</summary>
    public float Share { get; private set; } = 1;

    public void HearSpeech() => held = SecondsHeld;

    public void Step()
    {
        held = Math.Max(0, held - GameClock.FrameSeconds);
        Share = Math.Clamp(Share + (1 - Lowest) * GameClock.FrameSeconds / (held > 0 ? -SecondsDown : SecondsUp), Lowest, 1);
    }
}
