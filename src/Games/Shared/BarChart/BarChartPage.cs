using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.BarChart")]
sealed class BarChartPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Candy(5));
        Task("How many more C than D?", 150);
        BarChart("letters", 0, 230, 960, 700).Show([3, 0, 7, 2, 5], ["A", "B", "C", "D", "E"]);
        BarChart("left", -260, -460, 490, 560).Show([25, 40, 10], highest: 60);
        BarChart("right", 260, -460, 490, 560).Show([60, 35, 20], highest: 60);
    }
}
