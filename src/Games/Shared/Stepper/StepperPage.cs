using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Stepper")]
sealed class StepperPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Candy());
        Task("More or less", 150);
        var bar = Sprite("bar", Look.FractionBar(0, 2, 900, 130), 0, 490);
        Sprite("machine", Look.Board(820, 560), 0, 90);
        var (upper, lower) = (Stepper("numerator", 0, 225, 0, 4), Stepper("denominator", 0, -25, 2, 12));
        Sprite("line", Look.Line(280, 14), 0, 100).Tinted(Tint.White.Ink);
        upper.Calls(() => bar.Picture = Look.FractionBar(upper.Value, lower.Value, 900, 130));
        lower.Calls(() => upper.SetRange(0, lower.Value)).Calls(upper.Changed.Call);
        (lower.Value, upper.Value) = (4, 3);

        var (tens, tenths) = (UprightStepper("tens", -180, -560, 0, 100), UprightStepper("tenths", 180, -560, -10, 10));
        (tens.step, tenths.write) = (10, value => new Fraction(value, 10).ToDecimal());
        tenths.Value = 5;
        tens.Calls(() => tenths.IsLocked = tens.Value == tens.Highest);
        tenths.Calls(() => tens.IsLocked = tenths.Value == tenths.Highest);
    }
}
