using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class LeverTests() : PieceTests("Lever")
{
    private int pulls;

    /// <summary>It only counts, and nothing locks it.</summary>
    private Lever Counting()
    {
        var lever = The<Lever>("lever");
        lever.Changed.Set(() => pulls++);
        return lever;
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-80, 0)]
    [InlineData(-170, 1)]
    [InlineData(-600, 1)]
    [InlineData(200, 0)]
    public void A_tap_or_a_pull_past_half_way_fires_once_and_it_springs_back(float way, int expected)
    {
        var lever = Counting();
        Hand.Drag(On(lever, 0, 140), On(lever, 0, 140 + way)).Seconds(0.6f);
        Assert.Equal((expected, expected, 140, true), (pulls, TimesHeard("lever"), lever.ball.Y, lever.glow.Active));
    }

    [Fact]
    public void Neither_pumping_nor_a_double_tap_fires_twice()
    {
        var lever = Counting();
        var (top, bottom) = (On(lever, 0, 140), On(lever, 0, -140));
        Hand.Press(top).MoveTo(bottom).MoveTo(top, 1).MoveTo(bottom).Release().Seconds(1);
        Assert.Equal(1, pulls);
        Hand.Tap(top).Tap(top).Seconds(1);
        Assert.Equal(2, pulls);
    }

    /// <summary>The finger bounces as it is lifted. A child's own tap comes later, or at once by her other hand.</summary>
    [Fact]
    public void A_wheel_that_is_dragged_onto_the_lever_does_not_fire_it()
    {
        Counting();
        var (wheel, lever) = (The<NumberWheel>("wheel").Object, Stage.Find("lever"));
        Hand.Drag(wheel, lever).Seconds(0.05f).Tap(lever).Seconds(1);
        Assert.Equal(0, pulls);
        Hand.Drag(wheel, lever).Seconds(0.2f).Tap(lever).Seconds(1);
        Assert.Equal(1, pulls);
        Hand.Swipe(wheel, new(0, 100)).Tap(lever).Seconds(1);
        Assert.Equal(2, pulls);
    }

    [Fact]
    public void A_locked_lever_is_dark_and_a_pull_that_a_pause_broke_off_counts_for_nothing()
    {
        var lever = Counting();
        lever.IsLocked = true;
        Hand.Tap(lever.Object);
        Assert.False(lever.glow.Active);
        lever.IsLocked = false;
        Hand.Press(On(lever, 0, 140)).MoveTo(On(lever, 0, -40));
        StandsStillInAPause();
        Hand.Release().Seconds(1);
        Assert.Equal((0, 140), (pulls, lever.ball.Y));
    }

    [Fact]
    public void A_tap_that_came_too_early_does_not_fire_it()
    {
        var lever = Counting();
        lever.IsLocked = true;
        Hand.Press(lever.Object);
        lever.IsLocked = false;
        Hand.Seconds(0.1f).Release().Seconds(1);
        Assert.Equal(0, pulls);
    }

    [Fact]
    public void One_that_stays_down_waits_to_be_raised()
    {
        var lever = Counting();
        lever.staysDown = true;
        Hand.Pull(lever).Seconds(2).Tap(lever.Object);
        Assert.Equal((1, -140), (pulls, lever.ball.Y));
        lever.Raise();
        Hand.Pull(lever);
        Assert.Equal(2, pulls);
    }

    [Fact]
    public void The_machine_shakes_its_time_also_across_a_pause_and_ends_in_its_place()
    {
        var (machine, body) = (The<ShakingMachine>("machine"), Stage.Find("machine").Find("body")!);
        machine.IsIdling = false;
        var place = Stage.Frames(2).PlaceOf(body);
        Hand.Turn(The<NumberWheel>("wheel"), 7).Pull(The<Lever>("lever"));
        Assert.Contains(Enumerable.Range(0, 5), _ => Stage.Frames(1).PlaceOf(body).Y < place.Y - 5);
        StandsStillInAPause();
        Assert.True(machine.IsShaking);
        Assert.Equal(place, Stage.Seconds(0.6f).PlaceOf(body));
        Assert.True(Stage.Find("gift").Active);
    }
}
