namespace Tolvik.Engine;

/// <summary>
/// A control that may refuse a first tap, to be sure that the child means it. An <see cref="IHand"/>
/// always means it, so it taps again.
/// </summary>
public interface IAsksBack
{
    /// <summary>The last tap was refused. Another one counts.</summary>
    bool HasAskedBack { get; }
}
