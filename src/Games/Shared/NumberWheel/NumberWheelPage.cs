using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.NumberWheel")]
sealed class NumberWheelPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Meadow());
        Task("Drag, swipe or tap the wheels");
        var number = DigitWheels("number", 0, 280, digits: 3);
        var tens = NumberWheel("tens", -180, -280, tint: Tint.Pink, width: 250);
        tens.wraps = false;
        tens.SetRange(0, 100, step: 10);
        var unit = NumberWheel("unit", 180, -280, 0, 2, Tint.Teal, width: 280);
        unit.write = static value => value switch { 0 => "cm", 1 => "m", _ => "km" };

        Card("sum card", 0, -700, 700, 200);
        var sum = Text("sum", "", 0, -694, Letters.Heading with { Size = 110 }, 640);
        void Add() => sum.Text = $"{number.Value + tens.Value} {unit.write(unit.Value)}";
        number.Calls(Add);
        tens.Calls(Add);
        unit.Calls(Add);
        number.Value = 352;
        Add();
    }
}
