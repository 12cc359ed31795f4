using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Knob")]
sealed class KnobPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Kitchen());
        Task("Turn the knobs");
        var balloon = Image("balloon", "balloon", 370, 330, 260);
        var percent = Knob("percent", -150, 240, 0, 100);
        percent.Calls(() => balloon.Scaled(0.6f + percent.Value / 160f));
        percent.Value = 35;

        var hours = Knob("hours", 210, -480, 0, 11, Tint.Teal, size: 580);
        (hours.wraps, hours.write) = (true, static hour => $"{(hour + 11) % 12 + 1}");
        var clock = Image("clock", "alarm-clock", -300, -690, 200);
        hours.Calls(() => clock.Turned(hours.Value * -30));

        var small = Knob("small", -300, -370, -3, 3, Tint.Pink, size: 340);
        small.dragPerStep = 70;
        small.Value = 0;
        small.Calls(() => clock.At(-300 + small.Value * 30, -690));
    }
}
