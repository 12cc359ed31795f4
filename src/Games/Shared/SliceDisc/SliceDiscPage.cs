using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.SliceDisc")]
sealed class SliceDiscPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Kitchen());
        Task("Choose slices, or cut them", 150);
        var cake = SliceDisc("cake", -130, 170, 640, 8);
        cake.Show(new(3, 8));
        using (Inside(Card("card", 385, 170, 220, 290)))
        {
            var share = Sum("share", $"{cake.Chosen}", 0, 8, Letters.Heading with { Size = 120 }, 190, 250);
            cake.Touched.Add(cake.Toggle);
            cake.Calls(() => share.ShowSum(cake.Chosen));
        }

        var cheese = SliceArt.Face(Tint.Yellow, 190);
        foreach (var (name, x, slices) in new[] { ("left pizza", -260, 1), ("right pizza", 260, 3) })
        {
            var pizza = SliceDisc(name, x, -560, 380, slices, cheese, cheese, plate: 90);
            pizza.Touched.Add(_ => pizza.Cut(pizza.Slices.Count % 6 + 1));
        }
    }
}
