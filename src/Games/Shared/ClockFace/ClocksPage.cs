using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Clocks")]
sealed class ClocksPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Classroom());
        var analog = AnalogClock("analog", -170, 380, 620, Tint.Orange);
        var digital = DigitalClock("digital", -170, -130, 480, Tint.Blue);
        Sprite("still", ClockArt.Analog(new(7, 30), 300, Tint.Pink), 350, 480);
        Sprite("few numbers", ClockArt.Dial(300, Tint.Purple, DialNumbers.Quarters), 350, 120);
        var quarters = Stepper("quarters", 0, -560, 4, 48);
        quarters.Calls(() =>
        {
            var time = new ClockTime(0, 0).Plus(quarters.Value * 15);
            analog.Show(time);
            digital.Show(time);
        });
        quarters.Value = 13;
    }
}
