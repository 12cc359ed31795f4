using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class KnobTests() : PieceTests("Knob")
{
    /// <summary>Degrees go clockwise from the top.</summary>
    private static Vector2 Round(Knob knob, float degrees, float radius = 130) =>
        On(knob, MathF.Sin(float.DegreesToRadians(degrees)) * radius, MathF.Cos(float.DegreesToRadians(degrees)) * radius);

    private void Circle(Knob knob, int from, int to) =>
        Hand.Trace(Enumerable.Range(0, 21).Select(i => Round(knob, from + (to - from) * i / 20f))).Seconds(0.5f);

    [Theory]
    [InlineData("percent", 0, 54, 55)]
    [InlineData("percent", 150, 204, 55)]
    [InlineData("percent", 90, 63, 25)]
    [InlineData("percent", 0, 400, 100)]
    [InlineData("percent", 0, -300, 0)]
    [InlineData("hours", 0, 100, 3)]
    [InlineData("hours", 0, -40, 11)]
    [InlineData("hours", 200, 620, 2)]
    public void It_turns_from_where_it_was_taken_up_to_its_stops_or_round_and_round(string name, int from, int to, int value)
    {
        var knob = The<Knob>(name);
        Circle(knob, from, to);
        Assert.Equal((value, $"{value}"), (knob.Value, knob.value.Text));
        // The nose rests in the detent.
        Assert.Equal(0, Kit.DeltaAngle(knob.pointer.Angle, name == "hours" ? value * -30 : 135 - value * 2.7f), 0.01f);
    }

    [Fact]
    public void Its_pointer_can_be_drawn_straight_to_the_other_side()
    {
        var knob = The<Knob>("hours");
        Hand.Drag(Round(knob, 0), Round(knob, 180), 0.5f);
        Assert.Equal(6, knob.Value);
    }

    [Fact]
    public void A_tap_on_the_scale_goes_there_but_a_tiny_turn_is_no_tap()
    {
        var knob = The<Knob>("percent");
        // At its edge the number 80 lies beside 82.
        Hand.Tap(Round(knob, 87, 250));
        Assert.Equal(80, knob.Value);
        Stage.Seconds(1);
        Hand.Drag(Round(knob, -90, 250), Round(knob, -87.3f, 250));
        Assert.Equal(81, knob.Value);
        Hand.Tap(Stage.Find("hours 10")).Tap(On(knob, 60, 0));
        Assert.Equal((10, 81), (The<Knob>("hours").Value, knob.Value));
    }

    [Fact]
    public void A_quick_second_tap_that_trembles_leaves_it_where_the_first_one_sent_it()
    {
        var knob = The<Knob>("percent");
        var number = Stage.PlaceOf(Stage.Find("percent 80"));
        Hand.Tap(number).Drag(number, number + Vector2.One).Seconds(1);
        Assert.Equal(80, knob.Value);
    }

    [Theory]
    [InlineData("percent", 36, 100, 0, 99)]
    [InlineData("hours", 11, 5, 6, 0)]
    [InlineData("small", 3, -3, -2, 0)]
    public void A_player_reaches_each_value(string name, params int[] values)
    {
        var knob = The<Knob>(name);
        Assert.All(values, value =>
        {
            Hand.Turn(knob, value);
            Assert.Equal(value, knob.Value);
        });
    }

    [Fact]
    public void A_new_range_rewrites_the_scale()
    {
        var knob = The<Knob>("percent");
        knob.SetRange(-10, 10, step: 5);
        Assert.Equal(["−10", "−5", "0", "5", "10"], knob.scale.Object.Children.Select(static number => number.Get<Label>().Text));
        Circle(knob, 0, 70);
        Assert.Equal(-5, knob.Value);
    }

    [Fact]
    public void A_pause_takes_it_out_of_the_hand()
    {
        var knob = The<Knob>("hours");
        Hand.Press(Round(knob, 0)).MoveTo(Round(knob, 40));
        StandsStillInAPause();
        Hand.MoveTo(Round(knob, 120)).Release();
        Assert.Equal(1, knob.Value);
    }
}
