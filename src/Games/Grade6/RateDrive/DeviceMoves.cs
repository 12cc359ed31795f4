using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

public static class DeviceMoves
{
    /// <summary>Works an open device until it shows this amount.</summary>
    public static IHand Set(this IHand hand, ResourceDevice device, int amount) => device switch
    {
        FuelDial dial => hand.Turn(dial.knob, amount),
        TimeMeter meter => hand.Turn(meter.minutes, amount / RateQuestion.Minute).Turn(meter.seconds, amount % RateQuestion.Minute),
        EnergySlider energy => Slide(hand, energy.slider, (float)amount / RateQuestion.MostUnits),
        _ => throw new InvalidOperationException($"Nobody knows how {device.Name} is worked"),
    };

    private static IHand Slide(IHand hand, Slider slider, float part) => hand.Press(slider.Thumb!)
        .MoveTo(slider.Object.MiddleOnStage + new Vector2(slider.Object.Get<Widget>().Width * (part - 0.5f), 0)).Release();
}
