using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Running;

[Scene("Test.Clock")]
public sealed class ClockScene : SceneDesign
{
    protected override void Build() => Part<Ticker>("ticker");
}

public sealed class Ticker : Behaviour
{
    public List<string> notes = [];

    public IEnumerator<Wait> Steps(params Wait[] waits)
    {
        Note("begin");
        foreach (var wait in waits)
        {
            yield return wait;
            Note("on");
        }
    }

    public IEnumerator<Wait> Inner()
    {
        Note("inner");
        yield return 0.5f;
        Note("inner end");
    }

    public void Ring() => Note("ring");

    public void Note(string what) => notes.Add($"{GameClock.FrameCount}:{what}");
}

public sealed class TimeTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Clock");
    private readonly Ticker ticker;
    private readonly int now;

    public TimeTests()
    {
        ticker = stage.Find<Ticker>();
        now = GameClock.FrameCount;
    }

    private string Notes => string.Join(" ", ticker.notes.Select(note => $"{int.Parse(note.Split(':')[0]) - now}:{note.Split(':')[1]}"));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_routine_steps_at_once_and_takes_one_frame_for_each_tiny_wait()
    {
        ticker.StartRoutine(ticker.Steps(0.001f, 0f, -1f, Wait.Frame));
        Assert.Equal("0:begin", Notes);
        stage.Frames(5);
        Assert.Equal("0:begin 1:on 2:on 3:on 4:on", Notes);
    }

    [Theory]
    [InlineData(0.1f, 6)]
    [InlineData(0.25f, 15)]
    [InlineData(1 / 3f, 20)]
    [InlineData(0.29f, 18)]
    public void A_wait_and_a_tween_of_one_length_end_in_the_same_frame_on_the_exact_value(float seconds, int frames)
    {
        var tween = ticker.Object.MoveTo(123.4f, 0, seconds);
        tween.Finished.Add(() => ticker.Note($"x={ticker.Object.X}"));
        ticker.StartRoutine(ticker.Steps(seconds));
        stage.Frames(frames);
        Assert.Equal($"0:begin {frames}:x=123.4 {frames}:on", Notes);
        Assert.False(tween.Running);
    }

    [Fact]
    public void At_scale_0_the_game_stands_still_while_tweens_and_real_waits_go_on()
    {
        GameClock.Scale = 0;
        ticker.StartRoutine(ticker.Steps(0.1f));
        ticker.StartRoutine(ticker.Steps(Wait.RealSeconds(0.1f)));
        ticker.After(0.1f, ticker.Ring);
        var tween = ticker.Object.FadeTo(0, 0.1f);
        stage.Frames(10);
        Assert.Equal("0:begin 0:begin 6:on", Notes);
        Assert.False(tween.Running);
        GameClock.Scale = 1;
        stage.Frames(10);
        Assert.Equal("0:begin 0:begin 6:on 16:ring 16:on", Notes);
    }

    [Fact]
    public void Physics_steps_come_50_times_a_second_without_any_bodies_and_never_in_a_pause()
    {
        ticker.StartRoutine(ticker.Steps(Wait.PhysicsStep, Wait.PhysicsStep, Wait.PhysicsStep, Wait.PhysicsStep, Wait.PhysicsStep, Wait.PhysicsStep));
        stage.Frames(6);
        Assert.Equal(6, ticker.notes.Count);
        GameClock.Scale = 0;
        stage.Frames(60);
        Assert.Equal(6, ticker.notes.Count);
        // To make one step in a pause, let time run for one frame.
        GameClock.Scale = 1;
        stage.Frames(2);
        Assert.Equal(7, ticker.notes.Count);
    }

    [Fact]
    public void Hiding_ends_routines_for_good_but_not_delayed_calls()
    {
        ticker.StartRoutine(ticker.Steps(0.1f));
        ticker.After(0.1f, ticker.Ring);
        ticker.Object.Hide();
        Assert.True(ticker.StartRoutine(ticker.Steps()).IsOver);
        ticker.Object.Show();
        stage.Frames(10);
        Assert.Equal("0:begin 6:ring", Notes);
        ticker.Every(0.1f, 0.1f, ticker.Ring);
        Assert.True(ticker.IsPending(ticker.Ring));
        ticker.Object.Destroy();
        stage.Frames(30);
        Assert.Equal("0:begin 6:ring", Notes);
    }

    [Fact]
    public void Stopping_a_routine_stops_the_steps_it_runs_in_place_but_not_the_ones_it_waits_for()
    {
        var inPlace = ticker.StartRoutine(ticker.Steps(Wait.For(ticker.Inner())));
        var waited = ticker.StartRoutine(ticker.Inner());
        var waiting = ticker.StartRoutine(ticker.Steps(waited));
        stage.Frames(5);
        inPlace.Stop();
        waiting.Stop();
        stage.Frames(40);
        Assert.Equal("0:begin 0:inner 0:inner 0:begin 30:inner end", Notes);
        ticker.StartRoutine(ticker.Inner());
        ticker.StopRoutine(nameof(Ticker.Inner));
        stage.Frames(40);
        Assert.EndsWith(":inner", Notes);
    }

    [Fact]
    public void A_reversed_tween_goes_back_from_where_it_stands_and_a_new_one_replaces_it()
    {
        var tween = ticker.Object.ScaleTo(2, 1);
        stage.Frames(30);
        tween.Reverse();
        Assert.Equal(1.5f, ticker.Object.LocalScale.X, 0.001f);
        stage.Frames(30);
        Assert.Equal((1f, false), (ticker.Object.LocalScale.X, tween.Running));
        var again = ticker.Object.ScaleTo(3, 0.5f);
        Assert.Same(tween, again);
        ticker.Object.ScaleTo(0, 0);
        Assert.Equal(0, ticker.Object.LocalScale.X);
    }

    [Fact]
    public void A_handler_that_throws_is_logged_and_the_others_go_on()
    {
        ticker.After(0, () => throw new InvalidOperationException("first"));
        ticker.After(0, ticker.Ring);
        stage.Frames(2);
        Assert.Contains("ring", Notes);
        Assert.Contains(stage.Errors, text => text.Contains("first"));
    }
}
