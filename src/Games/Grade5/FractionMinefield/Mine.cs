using Tolvik.Engine;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>Sleeps in the ground, blinks when it is tried, and may become a flower.</summary>
public sealed class Mine : Behaviour
{
    public const int Size = 150;

    public const string Lying = "Lie", Blinking = "Blink", Blooming = "Bloom";

    public Animator figure;

    public void Lie() => figure.Play(Lying);

    public void Blink() => figure.Play(Blinking);

    public void Bloom() => figure.Play(Blooming);
}
