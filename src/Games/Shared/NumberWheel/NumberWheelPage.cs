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

[Scene("Gallery.DecimalWheels")]
sealed class DecimalWheelsPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Candy(3));
        Task("Round 3.1416 to tenths");
        var seven = DigitWheels("seven", 0, 240, digits: 7, Tint.Purple, decimals: 4);
        seven.Number = Fraction.Parse("3.1416");
        Card("card", 0, -220, 760, 200);
        var shown = Sum("number", "", 0, -214, Letters.Heading with { Size = 110 }, 700, 170);
        seven.Calls(() => shown.ShowSum(seven.Number.ToDecimal()));
        seven.Changed.Call();
        var price = DigitWheels("price", 0, -600, digits: 3, Tint.Orange, decimals: 2);
        price.Number = Fraction.Parse("1.72");
        price.Calls(() => shown.ShowSum(price.Number.ToDecimal()));
    }
}
