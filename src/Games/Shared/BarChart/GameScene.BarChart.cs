using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A card of this size for a bar chart, empty until it is told <see cref="Shared.BarChart.Show"/>.</summary>
    /// <param name="below">Room under the bars, for their captions or pictures.</param>
    protected BarChart BarChart(string name, float x, float y, int width, int height, int below = 90)
    {
        const int left = 110, right = 36, above = 50;
        var style = Letters.Heading with { Size = 56 };
        using (Inside(Card(name, x, y, width, height)))
        {
            var chart = Part<BarChart>($"{name} chart", (left - right) / 2f, (below - above) / 2f + 6);
            (chart.width, chart.height) = (width - left - right, height - above - below);
            using (Inside(chart))
            {
                chart.line = Sprite("line", Look.Rectangle(chart.width, 6)).Tinted(0x6A63B8).Hidden();
                chart.number = Label("number", "", 0, 0, style, 80, 64).Hidden();
                chart.caption = Label("caption", "", 0, 0, style, 100, 72).Hidden();
                chart.bar = Sprite("bar", Look.Rounded(90, 90, 10)).Deep(1).Hidden();
                chart.bar.Pivot = new(0.5f, 0);
            }
            return chart;
        }
    }
}
