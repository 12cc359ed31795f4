using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class NumberLineTests() : PieceTests("NumberLine")
{
    private LineMarker Marker => The<LineMarker>("whole marker");

    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-1.7f, 0)]
    [InlineData(12.2f, 8)]
    public void The_nearest_mark_lies_on_the_line(float units, int mark) => Assert.Equal(mark, new LineScale(0, 8).NearestMark(units / 8));

    [Theory]
    [InlineData("whole", "-10")]
    [InlineData("whole", "-6")]
    [InlineData("whole", "10")]
    [InlineData("quarters", "1 1/2")]
    [InlineData("tenths", "3.7")]
    public void A_marker_is_dragged_to_a_value(string line, string text)
    {
        var (marker, value) = (The<LineMarker>($"{line} marker"), Fraction.Parse(text));
        Hand.Slide(marker, value);
        Assert.Equal(value, marker.Value);
        Assert.Equal(marker.line.PlaceOf(value).X, marker.Object.Position.X, 0.001f);
    }

    [Fact]
    public void A_way_too_short_for_a_drag_still_reaches_the_next_mark()
    {
        Hand.Swipe(Marker.Object, new(30, 0)).Seconds(1);
        Assert.Equal((-6, -258), (Marker.Value.Whole, MathF.Round(Marker.Object.X)));
        Assert.Equal(["pick-up", "tick", "snap"], Stage.Game.Heard.TakeLast(3));
    }

    [Fact]
    public void A_quick_second_tap_leaves_it_at_the_mark_that_the_first_one_meant()
    {
        Hand.Slide(Marker, -10);
        Stage.TapQuickly(On(Marker.line, Marker.line.XOf(18), 0), apart: 0.16f).Seconds(1);
        Assert.Equal(8, Marker.Value);
    }

    [Fact]
    public void It_waits_at_the_end_for_the_finger_and_a_lock_leaves_it_at_the_nearest_mark()
    {
        var start = Marker.Object.MiddleOnStage;
        Hand.Press(start).MoveTo(new Vector2(-530, 0));
        Assert.Equal(-430, Marker.Object.X, 0.01f);
        Hand.MoveTo(start with { X = 10 });
        Marker.IsLocked = true;
        Hand.Seconds(0).MoveTo(start with { X = 300 }).Release().Seconds(1).Slide(Marker, 5);
        AssertAt(start with { X = 0 }, Marker);
        Assert.Equal(0, Marker.Value);
    }

    [Fact]
    public void Another_scale_leaves_nothing_of_the_last()
    {
        var line = Marker.line;
        Hand.Slide(Marker, 10);
        line.Show(new(0, 1, 4), numberEvery: 2);
        Hand.Seconds(1);
        Assert.Equal(["0", Sums.Write("2/4"), "1"], line.Object.AllInChildren<Label>().Select(label => label.Text));
        Assert.Equal(5, line.Object.Children.Count(child => child is { Name: "tick", Active: true }));
        Assert.Equal((1, 430), (Marker.Value, MathF.Round(Marker.Object.X)));
        Assert.Equal((3, null, null), (line.Scale.MarkOf(new(6, 8)), line.Scale.MarkOf(new(1, 3)), line.Scale.MarkOf(2)));
    }
}
