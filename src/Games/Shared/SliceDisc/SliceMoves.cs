using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class SliceMoves
{
    public static IHand Touch(this IHand hand, DiscSlice slice) => hand.Tap(slice.middle);

    /// <summary>Taps slices until the first so many are chosen and no others.</summary>
    public static IHand Choose(this IHand hand, SliceDisc disc, int count)
    {
        foreach (var (i, slice) in disc.Slices.Index().ToList())
            if (slice.IsChosen != i < count)
                hand.Touch(slice);
        return hand;
    }
}
