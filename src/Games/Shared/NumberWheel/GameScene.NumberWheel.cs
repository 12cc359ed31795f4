using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A wheel, 490 high, that wraps round.</summary>
    protected NumberWheel NumberWheel(string name, float x, float y, int lowest = 0, int highest = 9, Tint? tint = null, int width = 176)
    {
        const int height = 490, drum = 336, arrowAt = 203, lift = 8;
        var wheel = Control<NumberWheel>(name, x, y, width, height);
        using (Inside(wheel))
        {
            Sprite("case", Look.Tile(tint ?? Tint.Blue).Up(width, height), 0, -lift);
            Sprite("drum", Drum(width - 28, drum));
            wheel.window = Sprite("window", Look.Frame(width - 6, 146, Tint.Orange)).Object;
            wheel.up = Sprite("up", Look.Sign(Icon.Up, 60), 0, arrowAt).Object;
            wheel.down = Sprite("down", Look.Sign(Icon.Down, 60), 0, -arrowAt).Object;
            var style = Letters.Heading with { Size = 110, Color = Color.White };
            wheel.numbers = [.. Enumerable.Range(0, 4).Select(i => Text($"face {i}", "", 0, 0, style, width - 48, 134))];
        }
        (wheel.wraps, wheel.ink) = (true, Tint.White.Ink);
        wheel.SetRange(lowest, highest);
        return wheel;
    }

    /// <summary>A wheel for each digit of a number. They are narrower from the sixth on, and seven fill the stage.</summary>
    protected DigitWheels DigitWheels(string name, float x, float y, int digits, Tint? tint = null, int decimals = 0)
    {
        const int stage = 1000, widestPitch = 200, widest = 176, gap = 8;
        var point = decimals > 0 ? 40 : 0;
        var pitch = Math.Min(widestPitch, (stage - point) / digits);
        var row = Part<DigitWheels>(name, x, y);
        row.decimals = decimals;
        using (Inside(row))
        {
            row.wheels = [.. Enumerable.Range(0, digits).Select(i => NumberWheel(
                $"{name} {i}", (i - (digits - 1) / 2f) * pitch + (i < digits - decimals ? -point : point) / 2f, 0, tint: tint, width: Math.Min(widest, pitch - gap)))];
            if (decimals > 0)
                Sprite("point", Look.Round(Tint.Night).Up(40, 44), ((digits - 1) / 2f - decimals + 0.5f) * pitch, -52);
        }
        return row;
    }

    private static Picture Drum(float width, float height) => Look.Paint("wheel drum", width, height, canvas =>
    {
        using var round = Brush.Vertical(0, height, 0x9C9BC8, 0xE9E5FF, Color.White, Color.White, Color.White, 0xE9E5FF, 0xAFADD6);
        canvas.DrawRoundRect(new(0, 0, width, height), 26, 26, round);
        using var edge = Brush.Stroke(Tint.Night.Upper.WithAlpha(0.35f), 4);
        canvas.DrawRoundRect(new(2, 2, width - 2, height - 2), 24, 24, edge);
    });
}
