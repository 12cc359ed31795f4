using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Tweens;

public sealed class TweenTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Family");
    private readonly SceneObject thing;
    private readonly List<string> heard = [];

    public TweenTests() => thing = stage.Find("a");

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(10, 1f)]
    [InlineData(60, 1f)]
    [InlineData(180, 1f)]
    [InlineData(30, 0.5f)]
    public void A_long_tween_ends_with_the_wait_beside_it(float seconds, float scale)
    {
        GameClock.Scale = scale;
        var tween = thing.MoveTo(100, 0, seconds);
        tween.FollowsGameTime = true;
        var rang = false;
        thing.Get<Probe>().After(seconds, () => rang = true);
        for (var i = 0; !rang; i++)
        {
            Assert.True(tween.Running, $"It ended before frame {i}");
            stage.Frames(1);
        }
        Assert.Equal((false, 100), (tween.Running, thing.X));
    }

    [Fact]
    public void In_a_pause_the_nearest_zone_decides_which_tweens_run_on()
    {
        var (middle, leaf) = (new SceneObject("middle", thing), new SceneObject("leaf", thing));
        thing.Add<GameTimeZone>();
        middle.Add<GameTimeZone>().Enabled = false;
        var (held, free) = (leaf.MoveTo(100, 0, 1), new SceneObject("card", middle).MoveTo(100, 0, 1));
        GameClock.Scale = 0;
        stage.Seconds(2);
        Assert.Equal((0, false), (held.Factor, free.Running));
        leaf.SetParent(middle, Keep.Local);
        stage.Seconds(1);
        Assert.Equal(100, leaf.X);
    }

    [Fact]
    public void What_bounces_in_does_so_at_its_goal_and_what_bounces_out_at_its_start()
    {
        var secondHalf = Enumerable.Range(50, 51).Select(step => step / 100f).ToArray();
        Assert.All(secondHalf, t => Assert.InRange(Ease.BounceIn(t), 0.74f, 1.001f));
        Assert.All(secondHalf, t => Assert.InRange(Ease.BounceOut(1 - t), -0.001f, 0.26f));
    }

    [Fact]
    public void A_tween_that_was_played_back_resets_to_its_start_and_plays_from_there()
    {
        var tween = thing.MoveTo(100, 0, 0.1f);
        stage.Frames(10);
        tween.Reverse();
        stage.Frames(3);
        tween.Forward().Reset().Forward();
        Assert.Equal(0, thing.X);
        stage.Frames(6);
        Assert.Equal((100, false), (thing.X, tween.Running));
    }

    [Theory]
    [InlineData(0, 1, false, 20)]
    [InlineData(0.5f, 1, false, 7)]
    [InlineData(0, 0.01f, false, 7)]
    [InlineData(0, 1, true, 50)]
    public void What_a_delayed_call_switches_on_is_drawn_at_its_start_unless_it_rests_first_or_was_moved(float delay, float seconds, bool isMoved, float x)
    {
        thing.X = 7;
        thing.Add(new PositionTween { From = new(20, 0, 0), To = new(100, 0, 0), Delay = delay, Duration = seconds });
        thing.Get<Probe>().After(0.1f, () =>
        {
            thing.Get<PositionTween>().Forward();
            if (isMoved)
                thing.X = 50;
        });
        stage.Until(() => thing.Get<PositionTween>().Running);
        Assert.Equal(x, thing.X);
        stage.Seconds(delay + seconds);
        Assert.Equal(100, thing.X);
    }

    [Fact]
    public void Finish_handlers_hear_every_end_and_may_take_themselves_away()
    {
        var tween = thing.MoveTo(100, 0, 0.1f);
        void Once()
        {
            heard.Add("once");
            tween.Finished.Remove(Once);
        }
        tween.Finished.Add(Once);
        tween.Finished.Add(() => heard.Add($"{thing.X}"));
        stage.Frames(6);
        tween.Reverse();
        stage.Frames(6);
        // Played to where it stands already, it ends anew.
        tween.Reverse();
        stage.Frames(1);
        Assert.Equal(["once", "100", "0", "0"], heard);
    }

    [Fact]
    public void Its_end_may_be_moved_and_its_pace_changed_while_it_runs()
    {
        var tween = (PositionTween)thing.MoveTo(100, 0, 1);
        stage.Frames(30);
        tween.To = new(200, 0, 0);
        stage.Frames(1);
        Assert.Equal(200 * 31 / 60f, thing.X, 0.01f);
        tween.Duration = 0.1f;
        stage.Frames(3);
        Assert.Equal((200, false), (thing.X, tween.Running));
    }

    [Theory]
    [InlineData(0, 359, 0.5f, 179.5f)]
    [InlineData(0, 720, 0.25f, 180)]
    [InlineData(350, 10, 0.5f, 180)]
    [InlineData(0, -90, 1, 270)]
    public void A_turn_goes_by_the_angles_as_given_and_reads_back_from_0_to_360(float from, float to, float part, float angle)
    {
        thing.Angle = from;
        thing.TurnTo(to, 2);
        stage.Frames((int)(part * 120));
        Assert.Equal(angle, thing.Angle, 0.01f);
        // Anticlockwise: what points to the right turns up first.
        Assert.Equal(MathF.Sin(angle * (MathF.PI / 180)), Vector3.TransformNormal(Vector3.UnitX, thing.World).Y * Camera.UnitsPerWorld, 0.01f);
    }

    [Theory]
    [InlineData(350, 10, 0)]
    [InlineData(-60, 0, 330)]
    [InlineData(10, 270, 320)]
    public void A_swing_takes_the_short_way_round(float from, float to, float halfWay)
    {
        thing.Angle = from;
        thing.SwingTo(to, 2);
        stage.Frames(60);
        Assert.Equal(0, Kit.DeltaAngle(halfWay, thing.Angle), 0.01f);
        stage.Frames(61);
        Assert.Equal(to, thing.Angle, 0.01f);
    }

    [Fact]
    public void Each_waits_out_its_delay_and_loops_or_swings_as_its_style_says()
    {
        var tween = thing.Add(new ScaleTween { From = Vector3.Zero, To = Vector3.One, Duration = 0.1f, Delay = 0.05f, Style = TweenStyle.PingPong });
        tween.Forward();
        var seen = Enumerable.Range(0, 16).Select(_ => stage.Frames(1) is not null ? (int)MathF.Round(thing.LocalScale.X * 6) : 0);
        Assert.Equal([6, 6, 6, 1, 2, 3, 4, 5, 6, 5, 4, 3, 2, 1, 0, 1], seen);
    }
}
