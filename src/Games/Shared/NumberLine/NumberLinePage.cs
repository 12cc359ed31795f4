using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.NumberLine")]
sealed class NumberLinePage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Snow());
        var shown = Task("Drag a pin", 190);
        Line("whole", 300, Tint.Pink, new(-10, 10), 5, value => $"{value}");
        Line("quarters", -190, Tint.Blue, new(0, 2, 8), 1, value => value.ToMixed());
        Line("tenths", -680, Tint.Orange, new(3, 4, 10), 2, value => value.ToDecimal());

        void Line(string name, float y, Tint tint, LineScale scale, int numberEvery, Func<Fraction, string> write)
        {
            var line = NumberLine(name, 0, y);
            line.Show(scale, numberEvery, write);
            var marker = LineMarker(line, $"{name} marker", tint);
            marker.Mark = 3;
            marker.Calls(() => shown.ShowSum($"x={write(marker.Value)}"));
        }
    }
}
