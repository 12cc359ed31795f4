namespace Tolvik.Engine;

/// <summary>
/// A control that may refuse a first tap, to be sure that the child means it. An <see cref="IHand"/>
/// always means it, so it taps again.
/// </summary>
public interface IAsksBack
{
    /// <summary>How long after a refused tap another one counts. One that comes sooner belongs to a double tap.</summary>
    const float Seconds = 1;

    /// <summary>The last tap was refused.</summary>
    bool HasAskedBack { get; }
}
