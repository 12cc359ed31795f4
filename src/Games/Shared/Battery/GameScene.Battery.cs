using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>An upright battery with a window on its charge and, below that, its fraction.</summary>
    /// <param name="plateShare">How much of its height the fraction gets.</param>
    protected Battery Battery(string name, float x, float y, int width = 210, int height = 400, Tint? tint = null, float plateShare = 0.38f)
    {
        const int rim = 18;
        var body = Sprite(name, BatteryArt.Body(width, height, tint ?? Tint.Indigo), x, y);
        Touchable(body);
        var battery = body.Object.Add(new Battery { body = body, unitSound = Resources.Sound("collect") });
        var (top, bottom) = (height / 2 - (int)(height * BatteryArt.Pole) - rim, -height / 2 + rim + 6);
        var windowBottom = bottom + (int)(height * plateShare);
        using (Inside(body))
        {
            var (room, middle) = (top - windowBottom, (top + windowBottom) / 2f);
            Sprite("window", Look.Rounded(width - 2 * rim, room, 14), 0, middle).Tinted(Tint.Night.Lower);
            battery.charge = Sprite("charge", Look.Rounded(width - 2 * rim, room, 14), 0, windowBottom).Tinted(Tint.Yellow.Lower);
            battery.charge.Pivot = new(0.5f, 0);
            battery.cells = Sprite("cells", BatteryArt.Cells(width - 2 * rim, room, 1), 0, middle);
            var plate = windowBottom - bottom - 12;
            Sprite("plate", Look.Rounded(width - 2 * rim, plate, 14), 0, bottom + plate / 2f);
            battery.label = Sum("fraction", "", 0, bottom + plate / 2f + 2, Letters.Heading with { Size = plate * 0.62f }, width - 2 * rim - 8, plate);
        }
        return battery;
    }
}
