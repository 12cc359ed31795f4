using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Gestures")]
sealed class GestureScene : GameDesign
{
    protected override void Build()
    {
        var input = Part<InputManager>("input");
        (input.minimumSwipeDistance, input.maximumSwipeTime) = (100, 0.5f);

        var area = Part<SwipeDetection>("area", 0, -600);
        (area.minimumSwipeDistance, area.maximumSwipeTime) = (100, 0.5f);
        area.boxCollider2D = area.Object.Add<BoxCollider>();
        area.boxCollider2D.Size = new(600, 300);

        Dial<RotatingGesture>("dial", -250);
        var counting = Dial<RotatingGesture2D>("counting dial", 250);
        counting.isValueResetUponRelease = false;
    }

    private T Dial<T>(string name, float x) where T : TurningDial, new()
    {
        var dial = Sprite(name, Look.Circle(300), x, 300).Object.Add<T>();
        dial.Object.Add<BoxCollider>().Size = new(400, 400);
        dial.isValueResetUponRelease = true;
        var trigger = dial.Object.Add<EventTrigger>();
        if (dial is RotatingGesture)
        {
            trigger.Pressed.Add(dial.OnBeingPressed);
            trigger.Released.Add(dial.OnBeingReleased);
        }
        return dial;
    }
}

public class GestureTests
{
    [Theory]
    [InlineData(200, 20, 0.2f, "press release Right sound")]
    [InlineData(-200, 20, 0.2f, "press release")]
    [InlineData(20, -200, 0.2f, "press release Down sound")]
    [InlineData(200, 200, 0.2f, "press release")]
    [InlineData(100, 0, 0.2f, "press release")]
    [InlineData(200, 20, 0.6f, "press release")]
    public void A_quick_long_movement_is_a_swipe_if_its_direction_is_switched_on(float x, float y, float seconds, string expected)
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var (input, heard) = (stage.Find<InputManager>(), new List<string>());
        input.OnSwipePress += () => heard.Add("press");
        input.OnSwipeRelease += () => heard.Add("release");
        input.OnSwipeLeft += () => heard.Add("Left");
        input.OnSwipeRight += () => heard.Add("Right");
        input.OnSwipeDown += () => heard.Add("Down");
        input.OnSwipePlaySound += () => heard.Add("sound");
        stage.Drag(Vector2.Zero, new(x, y), seconds);
        Assert.Empty(heard);

        input.isEnableSwipe = input.isEnableSwipeVertical = input.isEnableSwipeRight = true;
        stage.Drag(Vector2.Zero, new(x, y), seconds);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Theory]
    [InlineData(300, 100, "press Right release")]
    [InlineData(-300, 100, "press Left release")]
    [InlineData(100, 300, "press release")]
    [InlineData(100, 100, "release")]
    public void A_tap_has_the_direction_in_which_it_lies(float x, float y, string expected)
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var (input, heard) = (stage.Find<InputManager>(), new List<string>());
        input.isEnableTap = input.isEnableTapHorizontal = true;
        input.OnTapPress += () => heard.Add("press");
        input.OnTapRelease += () => heard.Add("release");
        input.OnTapLeft += () => heard.Add("Left");
        input.OnTapRight += () => heard.Add("Right");
        input.OnTapUp += () => heard.Add("Up");
        stage.Tap(new Vector2(x, y));
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void An_area_reads_only_the_swipes_over_it()
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var (area, steps) = (stage.Find<SwipeDetection>(), 0);
        area.OnSwipeLeft += () => steps++;
        foreach (var y in new[] { -600, 0 })
            stage.Drag(new Vector2(200, y), new(-100, y));
        Assert.Equal((1, 300), (steps, area.GetSwipeDistance()));
    }

    /// <summary>Ways are clockwise degrees, one after the other in a single drag.</summary>
    [Theory]
    [InlineData("dial", "70", 2)]
    [InlineData("dial", "110", 2)]
    [InlineData("dial", "400", 9)]
    [InlineData("dial", "135 -90", 1)]
    [InlineData("dial", "90 -180 45", 1)]
    [InlineData("dial one way", "135 -90", 3)]
    [InlineData("dial one way", "135 -90 100", 3)]
    [InlineData("dial one way", "135 -90 180", 5)]
    [InlineData("counting dial", "70", 1)]
    [InlineData("counting dial", "110", 2)]
    public void A_dial_counts_the_steps_it_is_turned(string name, string ways, float value)
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var dial = stage.Find(name.Replace(" one way", "", StringComparison.Ordinal)).Find<TurningDial>()!;
        dial.isOneDirection = name.EndsWith("one way", StringComparison.Ordinal);
        // Grabbed anywhere, it turns at once.
        Turn(stage, dial, 100, ways);
        Assert.Equal(value, dial.GetCurrentValue());
        stage.Release();
        Assert.Equal(dial.isValueResetUponRelease ? 0 : value, dial.GetCurrentValue());
    }

    [Fact]
    public void A_dial_keeps_its_turns_from_one_drag_to_the_next()
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var dial = stage.Find<RotatingGesture2D>();
        Turn(stage, dial, 10, "400");
        stage.Release();
        Turn(stage, dial, -70, "55");
        Assert.Equal(10, dial.GetCurrentValue());
    }

    [Fact]
    public void A_dial_lets_go_at_its_limit_and_spins_back_once()
    {
        using var stage = new PlayStage().Open("Test.Gestures");
        var (dial, heard) = (stage.Find<RotatingGesture>(), new List<string>());
        dial.SetLimitedValue(3);
        dial.OnRotatingUpdateWithAnimation += (value, animated, seconds) =>
        {
            if (animated || value == 3)
                heard.Add($"{value} {(animated ? $"in {seconds:0.0} s" : "")}".Trim());
        };
        dial.OnRotatingEnded += () => heard.Add("ended");
        dial.OnReachingLimitedValue += () => heard.Add("limit");
        Turn(stage, dial, 0, "160");
        heard.RemoveAll(line => line == "3");
        Assert.Equal(["0 in 0.4 s", "ended", "limit"], heard);
        stage.Release();
        Assert.Equal(3, heard.Count);
        Assert.True(dial.isAutoRotating);
        stage.Seconds(0.5f);
        Assert.Equal((false, 0), (dial.isAutoRotating, dial.Object.Angle));
    }

    private static void Turn(PlayStage stage, TurningDial dial, float from, string ways)
    {
        var middle = stage.PlaceOf(dial.Object);
        stage.Press(At(from));
        foreach (var way in ways.Split(' ').Select(float.Parse))
            for (var (end, step) = (from - way, -MathF.Sign(way) * 2.5f); from != end; from += step)
                stage.MoveTo(At(from + step), 1 / 60f);

        Vector2 At(float angle) => middle + 150 * new Vector2(MathF.Cos(angle * (MathF.PI / 180)), MathF.Sin(angle * (MathF.PI / 180)));
    }
}
