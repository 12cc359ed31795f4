namespace Tolvik.Engine;

/// <summary>What may send a tap back, to be sure that it is meant. An <see cref="IHand"/> means it, and taps once more.</summary>
public interface IAsksBack
{
    /// <summary>From the first tap to one that is meant. What comes sooner is the second half of a double tap.</summary>
    const float Seconds = 1;

    /// <summary>The last tap was sent back.</summary>
    bool HasAskedBack { get; }
}
