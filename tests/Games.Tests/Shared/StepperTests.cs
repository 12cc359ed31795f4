using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class StepperTests() : PieceTests("Stepper")
{
    [Fact]
    public void It_steps_to_its_ends_and_no_further()
    {
        var (tens, told) = (The<Stepper>("tens"), new List<int>());
        tens.SetRange(0, 25);
        tens.Changed.Add(() => told.Add(tens.Value));
        Hand.Tap(tens.less.Object).Step(tens, 25).Tap(tens.more.Object).Step(tens, 15);
        Assert.Equal([10, 20, 25, 15], told);
        Assert.Equal("15", tens.label.Text);
        Assert.Throws<InvalidOperationException>(() => Hand.Step(tens, 12));
    }

    [Fact]
    public void A_held_button_goes_on_counting_and_stops_with_the_finger()
    {
        var tens = The<Stepper>("tens");
        (tens.step, tens.Value) = (1, 0);
        Hand.Press(tens.more.Object).Seconds(0.4f);
        Assert.Equal(0, tens.Value);
        Hand.Seconds(1);
        Assert.InRange(tens.Value, 8, 11);
        var counted = tens.Value;
        Hand.Release().Seconds(1);
        Assert.Equal(counted, tens.Value);
        Hand.Tap(tens.more.Object);
        Assert.Equal(counted + 1, tens.Value);
        Hand.Press(tens.more.Object).Seconds(0.7f);
        StandsStillInAPause();
        Hand.Release().Step(tens, 97).Step(tens, 3);
        Assert.Equal(3, tens.Value);
        Hand.Press(tens.more.Object).Seconds(3.5f);
        Assert.Equal(100, tens.Value);
    }

    [Fact]
    public void A_narrower_range_takes_the_value_along()
    {
        var upper = The<Stepper>("numerator");
        Hand.Step(The<Stepper>("denominator"), 2);
        Assert.Equal(("2", true, false), (upper.label.Text, upper.less.Enabled, upper.more.Enabled));
    }

    [Fact]
    public void A_lock_holds_also_against_a_finger_that_is_down()
    {
        var tenths = The<Stepper>("tenths");
        Hand.Step(tenths, -1).Press(tenths.less.Object);
        tenths.IsLocked = true;
        Hand.Release().Tap(tenths.more.Object);
        Assert.Equal("−0.1", tenths.label.Text);
        tenths.IsLocked = false;
        Hand.Tap(tenths.more.Object);
        Assert.Equal(0, tenths.Value);
    }
}
