using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>Its numbers can be read from a size of 280.</summary>
    protected AnalogClock AnalogClock(string name, float x, float y, int size, Tint tint)
    {
        var clock = Part<AnalogClock>(name, x, y);
        using var _ = Inside(clock);
        clock.dial = Sprite("dial", ClockArt.Dial(size, tint));
        clock.hourHand = Sprite("hour hand", ClockArt.HourHand(size));
        clock.minuteHand = Sprite("minute hand", ClockArt.MinuteHand(size));
        return clock;
    }

    protected DigitalClock DigitalClock(string name, float x, float y, int width, Tint tint)
    {
        var clock = Part<DigitalClock>(name, x, y);
        using var _ = Inside(clock);
        clock.body = Sprite("case", ClockArt.DigitalCase(width, tint));
        var digits = Letters.Counter with { Size = MathF.Round(width * ClockArt.DigitSize) };
        clock.label = Text("digits", "", 0, 0, digits, width * 82 / 100, width * 38 / 100);
        return clock;
    }
}
