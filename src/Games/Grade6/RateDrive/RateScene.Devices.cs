using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

// The panels on which an amount is set: on the desk, and once more on the card with the right answer.
sealed partial class RateScene
{
    private const int DeviceWidth = 980, DeviceHeight = 392, SignSize = 150, SignX = -380;

    private DeviceRack Rack()
    {
        var rack = Part<DeviceRack>("rack");
        using (Inside(rack))
            rack.devices = [Energy(), Time(), Fuel()];
        return rack;
    }

    private EnergySlider Energy()
    {
        var energy = Device<EnergySlider>(ShipResource.Energy);
        using var _ = Inside(energy);
        using (Inside(Sprite("field", Look.Field(210, 150), 0, 92)))
            energy.value = Text("value", "0", 0, 2, Letters.Heading with { Size = 110 }, 180, 130);
        Image("sign", Signs[(int)ShipResource.Energy], -190, 92, 110);
        energy.slider = Slider("slider", 0, -84, 740, 70, RateArt.Tints[(int)ShipResource.Energy]);
        energy.slider.Steps = RateQuestion.MostUnits + 1;
        return energy;
    }

    private TimeMeter Time()
    {
        const float size = 0.74f;
        const int middle = 300, wordAt = 274;
        var meter = Device<TimeMeter>(ShipResource.Time);
        using var _ = Inside(meter);
        using var __ = Inside(Part<Widget>("wheels", -46).Scaled(size));
        (meter.minutes, meter.seconds) = (Two("minutes", "min", -middle), Two("seconds", "sec", middle));
        return meter;

        DigitWheels Two(string name, string unit, int x)
        {
            Text(unit, unit, x + wordAt, 0, Letters.Heading with { Size = 84 }, 150, 110);
            var wheels = DigitWheels(name, x, 0, digits: 2, RateArt.Tints[(int)ShipResource.Time]);
            wheels.wheels[0].SetRange(0, 5);
            return wheels;
        }
    }

    private FuelDial Fuel()
    {
        const int size = 372;
        var dial = Device<FuelDial>(ShipResource.Fuel);
        using var _ = Inside(dial);
        Image("sign", Signs[(int)ShipResource.Fuel], SignX + 60, 0, SignSize);
        Text("unit", "liters", -SignX - 60, 0, Letters.Heading with { Size = 64 }, 200, 90);
        dial.knob = Knob("dial", 0, 0, 0, RateQuestion.MostUnits, RateArt.Tints[(int)ShipResource.Fuel], size);
        dial.knob.wraps = true;
        dial.knob.SetRange(0, RateQuestion.MostUnits);
        return dial;
    }

    private T Device<T>(ShipResource resource) where T : ResourceDevice, new() =>
        Card($"{Words[(int)resource]} panel", 0, 0, DeviceWidth, DeviceHeight, Tint.Cream).Faded(0).Hidden().Object.Add<T>();
}
