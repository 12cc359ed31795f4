using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A thing that a tap counts into its <see cref="Tally"/>.</summary>
public sealed class Countable : Behaviour, IClicked
{
    public Tally tally;
    public CountBadge badge;

    public bool IsCounted => badge.Number > 0;

    public void OnClick() => tally.Tap(this);
}
