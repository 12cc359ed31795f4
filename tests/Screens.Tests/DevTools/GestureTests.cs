/*
 * Checks three developer tools that follow a finger or a moving view: cutting a picture, turning a
 * dial and colouring what is in sight. Each test opens its scene, makes its gestures in
 * coordinates around an object's place and compares what the scene then shows with its own
 * arithmetic. The stage is made anew for each test and closed by Dispose.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class GestureTests : IDisposable
{
    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_picture_cut_five_times_both_ways_still_fits_together(bool isMirrored, bool isTurnedOver)
    {
        stage.Open("Tool.Cutting").Seconds(0.5f);
        if (isMirrored)
            stage.Tap("Mirror");
        if (isTurnedOver)
            stage.Tap("Turn over");
        var board = stage.PlaceOf(stage.Find("board"));
        var whole = Pieces().Single();
        var (width, height) = (whole.Width, whole.Height);
        // Three cuts across make four rows and the two cuts down make three columns, hence the 12
        // pieces expected below. Each cut across rises by 9 over a width of 960, so a slight slant
        // must be accepted.
        foreach (var y in (int[])[57, -130, 201])
            Stroke(new(-480, y), new(480, y + 9));
        foreach (var x in (int[])[-83, 160])
            Stroke(new(x, 440), new(x, -440));
        // Too slanted, and not all the way: no cut.
        Stroke(new(-480, 0), new(480, 90));
        Stroke(new(-480, 0), new(-300, 0));

        var pieces = Pieces();
        Assert.Equal(12, pieces.Length);
        // The areas must add up to the whole, so no strip may get lost at a cut.
        Assert.Equal(width * height, pieces.Sum(static piece => piece.Width * piece.Height));
        Assert.All(pieces, piece =>
        {
            var (place, half) = (piece.Object.LocalPosition, new Vector2(piece.Width, piece.Height) / 2);
            // Turns the edges into fractions of the whole picture. In a whole 800 wide, a piece of
            // 200 at x -300 reaches from (-300 - 100) / 800 + 0.5 = 0 to 0.25.
            var (left, right) = ((place.X - half.X) / width + 0.5f, (place.X + half.X) / width + 0.5f);
            var (bottom, top) = ((place.Y - half.Y) / height + 0.5f, (place.Y + half.Y) / height + 0.5f);
            // A mirrored picture is reflected about its middle and the two edges change roles: 0
            // to 0.25 becomes 0.75 to 1. Without the swap, left would be greater than right.
            if (isMirrored)
                (left, right) = (1 - right, 1 - left);
            if (isTurnedOver)
                (bottom, top) = (1 - top, 1 - bottom);
            var lies = new Area(left, bottom, right, top);
            Assert.Equal([lies.Left, lies.Bottom, lies.Right, lies.Top],
                [piece.Shown.Left, piece.Shown.Bottom, piece.Shown.Right, piece.Shown.Top], static (a, b) => MathF.Abs(a - b) < 0.0001f);
            // The collider has to shrink with its piece, or a touch beside the piece would still
            // hit it.
            Assert.Equal(half * 2, piece.Object.Get<BoxCollider>().Size);
        });

        // Both points are measured from the middle of the board.
        void Stroke(Vector2 from, Vector2 to) => stage.Press(board + from).MoveTo(board + to, 0.5f).Release().Seconds(0.1f);
    }

    [Fact]
    public void The_dial_stops_at_its_target_and_says_so()
    {
        stage.Open("Tool.Dial").Seconds(0.5f);
        stage.Find("Target").Get<InputField>().Value = "3";
        stage.Tap("Set");
        var middle = stage.PlaceOf(stage.Find("dial"));
        stage.Press(At(0));
        for (var degrees = 10; degrees <= 170; degrees += 10)
            stage.MoveTo(At(degrees));
        // At 170 degrees the value is already 3, but the message is still missing. It comes on the
        // way to 300, and the value must not go past 3 there.
        Assert.Equal(("Target: 3", "3", false), Shown());
        for (var degrees = 180; degrees <= 300; degrees += 10)
            stage.MoveTo(At(degrees));
        Assert.Equal(("Target: 3", "3", true), Shown());

        // Zero is straight up and the angle grows clockwise, so x takes the sine and y the cosine:
        // 90 degrees lies 200 to the right of the middle.
        Vector2 At(int clockwise) => middle + 200 * new Vector2(MathF.Sin(float.DegreesToRadians(clockwise)), MathF.Cos(float.DegreesToRadians(clockwise)));

        (string, string, bool) Shown() =>
            (stage.Find("target").Get<Label>().Text, stage.Find("value").Get<Label>().Text, stage.Shows("Target reached!"));
    }

    [Fact]
    public void Red_is_what_lies_in_view()
    {
        stage.Open("Tool.View").Seconds(0.5f);
        var (ball, box, eye) = (stage.Find("ball"), stage.Find("box"), stage.Find("eye"));
        Assert.Equal((Color.Red, Color.White), Colors());
        // Until stops as soon as the box turns red, so the distance measured next is the reach of
        // the view.
        stage.Tap("Left").Until(() => Colors().Box == Color.Red);
        // It has just reached the box; the ball still lies where the view was at the start.
        Assert.InRange(stage.PlaceOf(eye).X - stage.PlaceOf(box).X, 200, 260);
        Assert.Equal(Color.Red, Colors().Ball);
        stage.Tap("Stop").Drag(ball, box).Seconds(0.1f);
        Assert.Equal((Color.White, Color.Red), Colors());
        // The log says it when it changes, not in every frame.
        var lines = GameLog.Written;
        stage.Seconds(1);
        Assert.Equal(lines, GameLog.Written);

        (Color Ball, Color Box) Colors() => (ball.Get<Sprite>().Color, box.Get<Sprite>().Color);
    }

    /// <summary>
    /// Looked up at each call, because every cut changes the set of pieces.
    /// </summary>
    private Sprite[] Pieces() => [.. stage.Find("pieces").AllInChildren<Sprite>()];
}
