using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A dial and two hands, which a game may also turn by itself.</summary>
public sealed class AnalogClock : Behaviour
{
    public Sprite dial, hourHand, minuteHand;

    public void Show(ClockTime time) => Show(time.Hour * 60 + time.Minute);

    /// <summary>Minutes after twelve: count through them, and the hands run as a real clock's do.</summary>
    public void Show(float minutes)
    {
        hourHand.Turned(-minutes % 720 / 2);
        minuteHand.Turned(-minutes % 60 * 6);
    }

    /// <param name="ways">The time whose ways are marked on the dial.</param>
    public void Dress(Tint tint, DialNumbers numbers = DialNumbers.All, ClockTime? ways = null) =>
        dial.Picture = ClockArt.Dial(dial.Width, tint, numbers, ways);
}
