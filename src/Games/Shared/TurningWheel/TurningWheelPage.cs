using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.TurningWheel")]
sealed class TurningWheelPage : PiecePage
{
    private const int Depth = 500;

    protected override void Place()
    {
        Backdrop(Backdrops.Laboratory());
        Task("Turn the wheel to fill the tank");
        var wheel = TurningWheel("wheel", 0, -480, size: 620);
        wheel.minRevols = 0;
        using (Inside(Sprite("tank", Look.Display(460, Depth + 40), 0, 250)))
        {
            var water = Sprite("water", Look.Rounded(420, Depth, 40), 0, Depth / -2).Tinted(Tint.Blue.Upper);
            (water.Pivot, water.Height) = (new(0.5f, 0), 0);
            var turns = Text("turns", "0", 0, 0, Letters.Number, 300);
            wheel.Calls(() => (water.Height, turns.Text) = ((int)(Depth * wheel.Rotation / 360 / wheel.maxRevols), $"{wheel.totalCompleteRevs}"));
            wheel.onReachMaxRevolution.Add(() => turns.Object.Pop(1.4f));
        }
    }
}
