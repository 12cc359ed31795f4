using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Sums")]
sealed class SumsPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Classroom());
        Task("Sums and fractions", 150);
        using (Inside(Sprite("display", Look.Display(960, 250), 0, 440)))
            Sum("fractions", "1 3/4+1/2=?/4", 0, 0, Letters.Number with { Size = 110 }, 880, 230);

        string[] sums = ["5-2=?", "(12+3)x4÷2=30", "3x+2y=4*x", "x^2<=10^3", "-4<x>=-7!=2.5"];
        using (Inside(Card("sums", 0, -130, 960, 820)))
            foreach (var (i, sum) in sums.Index())
                Sum($"sum {i + 1}", sum, 0, 315 - i * 152, Letters.Heading with { Size = 100 }, 880, 140);

        string[] tiles = ["3", "3/4", new Fraction(7, 4).ToMixed(), "11/12"];
        foreach (var (i, sum) in tiles.Index())
            using (Inside(Sprite($"tile {i + 1}", Look.Tile(i).Up(210, 240), (i - 1.5f) * 245, -720)))
                Sum("number", sum, 0, 8, Look.Tile(i).Letters(100), 170, 200);
    }
}
