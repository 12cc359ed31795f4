using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class TurningWheelTests() : PieceTests("TurningWheel")
{
    private WheelRotate Wheel => The<WheelRotate>("wheel");

    [Fact]
    public void It_counts_whole_turns_both_ways_and_keeps_to_its_stops()
    {
        var (wheel, turns) = (Wheel, new List<int>());
        wheel.onCompleteRevolution.Add(turns.Add);
        wheel.onReachMaxRevolution.Add(() => turns.Add(100));
        wheel.onReachMinRevolution.Add(() => turns.Add(-100));
        Hand.Wind(wheel, 350);
        Assert.Empty(turns);
        Hand.Wind(wheel, 25).Wind(wheel, 900).Wind(wheel, 200);
        Assert.Equal((1080, "1 1 1 100"), (wheel.Rotation, string.Join(' ', turns)));
        turns.Clear();
        Hand.Wind(wheel, -2000).Wind(wheel, -90);
        Assert.Equal((0, 0, "-1 -1 -1 -100"), (wheel.Rotation, wheel.face.Angle, string.Join(' ', turns)));
        Hand.Wind(wheel, 90);
        Assert.Equal(90, wheel.Rotation, 0.1f);
    }

    [Fact]
    public void A_lock_takes_it_out_of_the_hand()
    {
        var wheel = Wheel;
        Hand.Press(On(wheel, 0, 200)).MoveTo(On(wheel, 200, 0));
        wheel.IsLocked = true;
        Hand.MoveTo(On(wheel, 0, -200)).Release();
        Assert.Equal(90, wheel.Rotation, 0.5f);
        wheel.ResetWheel();
        Assert.Equal((0, 0), (wheel.Rotation, wheel.face.Angle));
    }
}
