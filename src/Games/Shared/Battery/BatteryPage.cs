using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Battery")]
sealed class BatteryPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Laboratory(2));
        Task("Tap to charge, drag to fit", 150);
        foreach (var (i, fraction) in new Fraction[] { new(1, 4), new(2, 6), new(7, 10) }.Index())
        {
            var battery = Battery($"battery {i}", (i - 1) * 300, 270, 250, 500, Tint.Tiles[i]);
            battery.Fraction = fraction;
            battery.Touched.Add(() => battery.ChargeTo(battery.IsFull ? new(0, fraction.Denominator) : battery.Fraction + new Fraction(1, fraction.Denominator)));
        }

        var board = SnapBoard();
        SnapSlot(board, "slot", -330, -470, 210, 400);
        foreach (var (i, fraction) in new Fraction[] { new(3, 4), new(5, 6) }.Index())
        {
            var battery = Battery($"spare {i}", 60 + i * 270, -470, tint: Tint.Teal);
            battery.Fraction = fraction;
            SnapPiece(board, battery.body).Value = $"{fraction}";
        }
    }
}
