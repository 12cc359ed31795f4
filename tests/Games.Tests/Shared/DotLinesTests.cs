using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

// Pairs has the dots 012 over 345; chain and path have 012 over 345 over 678, and join neighbours only.
public class DotLinesTests() : PieceTests("DotLines")
{
    private DotLines Empty(string name)
    {
        var lines = The<DotLines>(name);
        lines.Clear();
        return lines;
    }

    private static int Drawn(DotLines lines) => lines.view.Object.Children.Count(static part => part is { Name: "line", Active: true });

    [Theory]
    [InlineData("pairs", "04", "04")]
    [InlineData("pairs", "012", "02")]
    [InlineData("pairs", "04 40", "04")]
    [InlineData("pairs", "010 3", "")]
    [InlineData("pairs", "01 12 25 54 43", "01 12 25 54")]
    [InlineData("chain", "02 48", "01 12 48")]
    [InlineData("chain", "0140", "01 14 40")]
    [InlineData("chain", "012 103", "01 12 03")]
    [InlineData("path", "0148", "01 14 48")]
    [InlineData("path", "01415", "01 15")]
    [InlineData("path", "01430", "01 14 43")]
    [InlineData("path", "012 67", "67")]
    public void Strokes_leave_these_lines(string name, string strokes, string expected)
    {
        var lines = Empty(name);
        foreach (var stroke in strokes.Split(' '))
            Hand.Join(lines, stroke.Select(static dot => dot - '0'));
        Assert.Equal(expected, string.Join(' ', lines.Lines.Select(static line => $"{line.From}{line.To}")));
        Assert.Equal(lines.Lines.Count, Drawn(lines));
    }

    /// <summary>Down along the left side, between A above and D below.</summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(30, 0)]
    public void With_a_wide_reach_a_stroke_beside_the_dots_joins_the_nearest_and_a_slip_joins_none(int y, int drawn)
    {
        var lines = Empty("pairs");
        lines.widestReach = 300;
        Hand.Drag(On(lines, -250, y), On(lines, -250, -y));
        Assert.Equal(drawn, lines.Lines.Count(static line => line == (0, 3)));
    }

    /// <summary>Through A and C above, or down beside all dots.</summary>
    [Theory]
    [InlineData(520, 160, 1)]
    [InlineData(-520, -160, 0)]
    public void A_stroke_that_begins_beside_the_area_counts_if_it_comes_in(int x, int y, int drawn)
    {
        var lines = Empty("pairs");
        (lines.widestReach, lines.Object.Get<BoxCollider>().Reach) = (300, 100);
        Hand.Drag(On(lines, -520, 160), On(lines, x, y));
        Assert.Equal(drawn, lines.Lines.Count);
    }

    /// <summary>Between A above and D below, where a child sees no reason to go on.</summary>
    [Theory]
    [InlineData(160, 0)]
    [InlineData(0, 160)]
    public void Half_a_stroke_is_drawn_on_to_the_dot_that_it_points_to(int from, int to)
    {
        var lines = Empty("pairs");
        (lines.widestReach, lines.drawsOn) = (100, true);
        Hand.Drag(On(lines, -340, from), On(lines, -340, to));
        Assert.True(lines.Has(0, 3));
    }

    [Fact]
    public void The_line_follows_the_finger_and_is_lost_beside_a_dot_or_to_a_lock()
    {
        var lines = Empty("pairs");
        Hand.Press(lines.dots[0]).MoveTo(lines.dots[1]).MoveTo(On(lines, 170, 0));
        Assert.Equal(1, Drawn(lines));
        Hand.Release().Press(lines.dots[0]).MoveTo(lines.dots[1]);
        lines.IsLocked = true;
        Hand.Release();
        Assert.Equal((0, 0), (lines.Lines.Count, Drawn(lines)));
    }

    [Fact]
    public void A_leap_over_dots_takes_each_and_a_hidden_one_leaves_a_gap_that_is_refused()
    {
        var (lines, released) = (Empty("path"), 0);
        lines.Released.Add(() => released++);
        lines.Refused.Add(lines.Clear);
        Hand.Drag(lines.dots[0], lines.dots[8], seconds: 0);
        Assert.Equal([0, 4, 8], lines.Path);
        lines.dots[4].Hide();
        Hand.Join(lines, 1, 0, 8, 7);
        Assert.Equal((0, 0, 1), (lines.Path.Count, Drawn(lines), released));
    }
}
