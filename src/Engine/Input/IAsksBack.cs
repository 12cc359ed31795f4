namespace Tolvik.Engine;

/// <summary>What may send a tap back, to be sure that it is meant. An <see cref="IHand"/> means it, and taps once more.</summary>
public interface IAsksBack
{
    /// <summary>The last tap was sent back.</summary>
    bool HasAskedBack { get; }
}
