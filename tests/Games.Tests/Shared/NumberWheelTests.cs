using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class NumberWheelTests() : PieceTests("NumberWheel")
{
    /// <summary>It stands on 2.</summary>
    private NumberWheel Ones => The<NumberWheel>("number 2");

    private static string InWindow(NumberWheel wheel) => wheel.numbers.Single(static label => label.CanBeSeen && label.Object.Y == 0).Text;

    [Theory]
    [InlineData(-50, 2)]
    [InlineData(-70, 3)]
    [InlineData(-250, 4)]
    [InlineData(230, 0)]
    [InlineData(350, 9)]
    public void A_drag_snaps_to_the_nearest_number_and_wraps(float way, int value)
    {
        Hand.Press(On(Ones, 0, 0)).MoveTo(On(Ones, 0, way)).Seconds(0.2f).Release();
        Assert.Equal(value, Ones.Value);
        Stage.Seconds(0.5f);
        Assert.Equal($"{value}", InWindow(Ones));
        Assert.Equal(350 + value, The<DigitWheels>("number").Value);
    }

    [Fact]
    public void A_swipe_rolls_on_clicks_at_each_number_and_ends_where_it_said()
    {
        Hand.Swipe(Ones.Object, new(0, -240));
        var said = Ones.Value;
        Assert.InRange(said, 5, 8);
        StandsStillInAPause();
        Assert.False(Ones.IsAtRest);
        Stage.Seconds(0.6f);
        Assert.Equal(($"{said}", said - 2), (InWindow(Ones), TimesHeard("wheel-click")));
    }

    [Theory]
    [InlineData(3, 1, 3)]
    [InlineData(1, 2, 1)]
    [InlineData(27, 0.1f, 2)] // a touchpad sends a notch in parts
    public void Each_notch_of_the_mouse_wheel_turns_it_by_one(int times, float notches, int further)
    {
        IScrolled wheel = Ones;
        for (var i = 0; i < times; i++)
        {
            wheel.OnScroll(notches);
            Stage.Frames(1);
        }
        Assert.Equal(2 + further, Ones.Value);
        Stage.Seconds(1);
        wheel.OnScroll(0.4f);
        Assert.Equal(2 + further, Ones.Value);
    }

    [Fact]
    public void Taps_above_and_below_the_window_step_up_to_the_stops()
    {
        var tens = The<NumberWheel>("tens");
        var values = new List<int>();
        foreach (var y in new[] { -200, 200, 120, 0, -120 })
        {
            Hand.Tap(On(tens, 0, y));
            values.Add(tens.Value);
        }
        Assert.Equal([0, 10, 20, 20, 10], values);
        Hand.Turn(tens, 100).Swipe(tens.Object, new(0, -240)).Seconds(0.5f);
        Assert.Equal("100", InWindow(tens));
    }

    [Fact]
    public void A_player_sets_any_number_and_is_told_of_one_that_the_wheel_lacks()
    {
        var number = The<DigitWheels>("number");
        foreach (var wanted in new[] { 807, 9, 990 })
        {
            Hand.Turn(number, wanted);
            Assert.True(Stage.Shows($"{wanted} cm"));
        }
        Assert.Throws<InvalidOperationException>(() => Hand.Turn(The<NumberWheel>("tens"), 35));
        Assert.Throws<ArgumentOutOfRangeException>(() => Hand.Turn(number, 1000));
    }

    [Fact]
    public void A_lock_in_mid_drag_keeps_the_value_and_code_still_rolls_it()
    {
        var number = The<DigitWheels>("number");
        Hand.Press(On(Ones, 0, 0)).MoveTo(On(Ones, 0, -100));
        number.IsLocked = true;
        Hand.MoveTo(On(Ones, 0, -400)).Release().Tap(On(Ones, 0, 200)).Seconds(0.5f);
        Assert.Equal("3", InWindow(Ones));
        number.RollTo(48);
        Stage.Seconds(0.7f);
        Assert.Equal("048", string.Concat(number.wheels.Select(InWindow)));
    }

    [Fact]
    public void Two_fingers_turn_two_wheels()
    {
        var (hundreds, input) = (The<NumberWheel>("number 0"), new InputState());
        for (var way = 0; way <= 120; way += 4)
        {
            (input.Fingers[1], input.Fingers[2]) = (On(hundreds, 0, -way), On(Ones, 0, way));
            Stage.Game.Frame(input);
        }
        Assert.Equal(451, The<DigitWheels>("number").Value);
    }

    [Fact]
    public void A_copy_keeps_range_and_value_and_turns_by_itself()
    {
        var tens = The<NumberWheel>("tens");
        tens.Value = 40;
        var copy = tens.Object.Copy().Get<NumberWheel>().At(-420, -280);
        Assert.Equal("40", InWindow(copy));
        Hand.Turn(copy, 70);
        Assert.Equal(("40", "70"), (InWindow(tens), InWindow(copy)));
    }
}

public class DecimalWheelsTests() : PieceTests("DecimalWheels")
{
    [Theory]
    [InlineData("3.1", "3.1", 31000)]
    [InlineData("999.9999", "999.9999", 9999999)]
    [InlineData("0.05", "0.05", 500)]
    public void They_show_a_decimal_exactly(string wanted, string shown, int value)
    {
        var seven = The<DigitWheels>("seven");
        Hand.Turn(seven, Fraction.Parse(wanted));
        Assert.Equal((shown, value), (seven.Number.ToDecimal(), seven.Value));
        Assert.Throws<ArgumentException>(() => seven.Number = new(1, 3));
    }
}
