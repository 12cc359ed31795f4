using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Counting")]
sealed class CountingPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Meadow());
        Task("Tap to count", 150);
        var tally = Tally();
        for (var i = 0; i < 12; i++)
            Countable(tally, Image($"apple {i}", "apple", (i % 4 - 1.5f) * 240, 380 - i / 4 * 240, 200));
        using (Inside(Card("count", 0, -480, 300, 220)))
        {
            var count = Sum("number", "0", 0, 6, Letters.Heading with { Size = 150 }, 260, 190);
            tally.Calls(() => count.ShowSum(tally.Count));
        }
    }
}
