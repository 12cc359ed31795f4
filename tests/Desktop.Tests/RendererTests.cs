/*
 * Draws small scenes with the window's renderer, without a window, and compares single pixels.
 * Each test puts sprites below the root of a fresh, empty stage, and Corners or Colours then have
 * Take draw it. Take moves the game on by one frame and hands the drawing to Studio, whose one
 * thread owns the renderer for all tests of the class. Places are given in stage units, with 0 in
 * the middle and y upwards, on a stage of 1080 by 1920; the usual picture has half that size.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Stage;
using static Tolvik.Desktop.Tests.TestCard;

namespace Tolvik.Desktop.Tests;

/// <summary>What the window's renderer makes of a scene, pixel by pixel. Things are drawn on black, mostly the four quarters of the test card.</summary>
public sealed class RendererTests(RendererTests.Studio studio) : IClassFixture<RendererTests.Studio>, IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Empty");

    public void Dispose() => stage.Dispose();

    private SceneObject Root => stage.Find("UI Root");

    /// <summary>
    /// The corners stand in the order of Corners: top left, top right, bottom left, bottom right.
    /// Turning fills begin at the top. Seen from the middle the corners lie at 45, 135, 225 and 315
    /// degrees clockwise, so 0.7, which is 252 degrees, uncovers green, yellow and blue but not
    /// red.
    /// </summary>
    [Theory]
    [InlineData(FillKind.Right, 0.5f, Red, Black, Blue, Black)]
    [InlineData(FillKind.Left, 0.5f, Black, Green, Black, Yellow)]
    [InlineData(FillKind.Up, 0.5f, Black, Black, Blue, Yellow)]
    [InlineData(FillKind.Down, 0.5f, Red, Green, Black, Black)]
    [InlineData(FillKind.Clockwise, 0.25f, Black, Green, Black, Black)]
    [InlineData(FillKind.Clockwise, 0.7f, Black, Green, Blue, Yellow)]
    [InlineData(FillKind.Anticlockwise, 0.5f, Red, Black, Blue, Black)]
    [InlineData(FillKind.Anticlockwise, 1, Red, Green, Blue, Yellow)]
    public void A_fill_uncovers_its_picture_and_does_not_squeeze_it(FillKind fill, float amount, params int[] corners)
    {
        var sprite = Place(Quarters, 800, 800);
        (sprite.Kind, sprite.Fill, sprite.FillAmount) = (SpriteKind.Filled, fill, amount);
        Assert.Equal(corners, Corners(380));
        // Near the middle a squeezed picture would show. Half filled to the right and squeezed
        // into the left half, it would have green at -30, where red belongs.
        Assert.Equal(corners, Corners(30));
    }

    /// <summary>
    /// A flip swaps left and right, and a scale of -1 in height swaps top and bottom. A quarter
    /// turn anticlockwise brings green from the top right to the top left, and yellow up after it.
    /// </summary>
    [Theory]
    [InlineData(SpriteKind.Simple, "flipped", Green, Red, Yellow, Blue)]
    [InlineData(SpriteKind.Simple, "mirrored by its scale", Blue, Yellow, Red, Green)]
    [InlineData(SpriteKind.Simple, "turned", Green, Yellow, Red, Blue)]
    [InlineData(SpriteKind.Sliced, "flipped", Green, Red, Yellow, Blue)]
    [InlineData(SpriteKind.Filled, "flipped", Green, Red, Yellow, Blue)]
    [InlineData(SpriteKind.Tiled, "flipped", Green, Red, Yellow, Blue)]
    public void Pictures_are_mirrored_and_turn_anticlockwise(SpriteKind kind, string how, params int[] corners)
    {
        var sprite = Place(Quarters, 200, 200);
        (sprite.Kind, sprite.Border, sprite.Fill) = (kind, Edges.All(20), FillKind.Clockwise);
        sprite.FlipX = how == "flipped";
        sprite.Object.LocalScale = new(1, how == "mirrored by its scale" ? -1 : 1, 1);
        sprite.Object.Angle = how == "turned" ? 90 : 0;
        Assert.Equal(corners, Corners(50));
    }

    /// <summary>
    /// The sprite reaches from -500 to 500. The left and top edges, 120 wide, keep their size, so
    /// red ends 100 units in, at -400, and the places at -410 and -390 lie on both sides of that.
    /// Stretched as a whole, the picture would change colour at 0.
    /// </summary>
    [Fact]
    public void A_sliced_picture_keeps_its_edges()
    {
        var sprite = Place(Quarters, 1000, 1000);
        (sprite.Kind, sprite.Border) = (SpriteKind.Sliced, new(Left: 120, Bottom: 20, Right: 20, Top: 120));
        Assert.Equal([Red, Green, Blue, Yellow, Yellow, Black], Colours((-410, 410), (-390, 410), (-410, 390), (-390, 390), (490, -490), (510, -490)));
    }

    [Fact]
    public void Panels_cut_what_lies_below_them_and_nothing_else()
    {
        // Lets through x from -100 to 300 and y from 0 to 400.
        var outer = new SceneObject("outer", Root) { LocalPosition = new(100, 200, 0) }.Add(new Panel { ClipSize = new(400, 400), Depth = 1 });
        // Its own cut would be x from 100 to 500 and y from -300 to 700. Since the outer one holds
        // too, 100 to 300 and 0 to 400 are left for green.
        var inner = new SceneObject("inner", outer.Object).Add(new Panel { ClipSize = new(400, 1000), ClipOffset = new(200, 0), Depth = 2 });
        Place(null, 4000, 4000, outer.Object).Color = Color.Red;
        Place(null, 4000, 4000, inner.Object).Color = Color.Green;
        // A panel beside the others and without a cut: its white square lies outside both of them
        // and must be whole.
        Place(null, 100, 100, new SceneObject("front", Root) { LocalPosition = new(0, -600, 0) }.Add(new Panel { Depth = 3 }).Object);
        Assert.Equal([Black, Red, Red, Green, Green, Black], Colours((-110, 200), (-90, 200), (90, 200), (110, 200), (290, 200), (310, 200)));
        Assert.Equal([Black, Green, Green, Black, White], Colours((200, -10), (200, 10), (200, 390), (200, 410), (0, -600)));
    }

    [Fact]
    public void Tints_and_fades_multiply_and_soft_edges_get_no_dark_rim()
    {
        Place(null, 1000, 1000);
        var panel = new SceneObject("panel", Root).Add(new Panel { Alpha = 0.5f, Depth = 1 });
        Place(Quarters, 400, 400, panel.Object).Color = new(0, 1, 1, 0.5f);
        Place(Look.Circle(60), 300, 300, new SceneObject("soft", Root) { LocalPosition = new(330, 330, 0) });
        using var picture = Take(540, 960);
        // A quarter of green, which the tint has left of yellow, over white.
        var mixed = picture.GetPixel(300, 510);
        // The panel's 0.5 times the tint's 0.5 makes 0.25. Red and blue keep three quarters of the
        // white, 0.75 x 255 = 191, and green is full in both layers.
        Assert.Equal((191, 255, 191), (Near(mixed.Red, 191), (int)mixed.Green, Near(mixed.Blue, 191)));
        // The row runs across the circle and over both its edges, on white. Edges mixed with the
        // black of clear pixels would fall below 252 there.
        Assert.All(Enumerable.Range(340, 170), x => Assert.True(picture.GetPixel(x, 300).Red > 252));

        // Gives the wanted value for one that is off by 1 at most, as rounding may do, and else
        // the real one, so that a failure shows it.
        static int Near(int value, int wanted) => Math.Abs(value - wanted) <= 1 ? wanted : value;
    }

    [Fact]
    public void Each_camera_draws_its_own_layers_into_its_part_of_the_stage()
    {
        Place(Quarters, 400, 400);
        Place(null, 4000, 4000).Object.Layer = "Map";
        // The right quarter of the width and the lowest of the height: x from 270 and y up to
        // -480. Its order puts it over the main camera's picture.
        new SceneObject("map", Root).Add(new Camera { Layers = ["Map"], Order = 1, Viewport = new(0.75f, 0, 1, 0.25f) });
        // Twice as near, and looking at the middle of the red quarter.
        new SceneObject("main", Root) { LocalPosition = new(-100, 100, 0) }.Add(new Camera { Size = 0.5f });
        // Seen from (-100, 100) at twice the size, the card's left edge comes to 2 x (-200 + 100)
        // = -200 and its middle to (200, -200). So red fills -200 to 200 both ways.
        Assert.Equal([Black, Red, Red, Green, Blue], Colours((-210, 0), (-190, 190), (190, -190), (210, 0), (0, -210)));
        Assert.Equal([Yellow, White, White, Yellow], Colours((400, -470), (400, -490), (280, -550), (260, -550)));
    }

    [Theory]
    [InlineData(360, 640)]
    [InlineData(1080, 1920)]
    [InlineData(2160, 3840)]
    public void Letters_are_sharp_at_every_size(int width, int height)
    {
        var label = new SceneObject("letter", Root).Add<Label>();
        (label.Style, label.Text) = (new() { Size = 300 }, "H");
        // The texture of another size must not be used again.
        Take(540, 960).Dispose();
        using var picture = Take(width, height);
        // A little below the middle, by 64 pixels at a height of 1920, so that the row misses the
        // bar of the H and crosses its two stems alone. Their four sides may have two grey pixels
        // each, which gives the 8 below at every size; an enlarged texture would have wider ones.
        var row = Enumerable.Range(0, width).Select(x => picture.GetPixel(x, height / 2 + height / 30).Red).ToArray();
        Assert.Contains((byte)255, row);
        // Two stems, and each side of a stem lies within a pixel or two.
        Assert.InRange(row.Count(static red => red is > 20 and < 235), 0, 8);
    }

    [Fact]
    public void A_picture_that_cannot_be_painted_is_left_out_and_named()
    {
        Place(Quarters, 400, 400);
        // It lies on top and covers the card, so the card's colours can be seen only if it is left
        // out.
        Place(Look.Paint("spilt", 400, 400, static _ => throw new InvalidOperationException("on purpose")), 400, 400);
        Assert.Equal([Red, Green, Blue, Yellow], Corners(100));
        Assert.Contains(stage.Game.LogEntries, static line => line.Text.Contains("spilt"));
    }

    [Fact]
    public void A_coarse_picture_that_comes_late_does_not_take_the_place_of_a_sharp_one()
    {
        using var entry = new PaintedPicture(Quarters);
        entry.Want(frame: 0, scale: 2, distance: 0);
        // The scales come as 0.5, 2 and 1: the sharper one replaces the first, and the last
        // changes nothing. ToArray has to stay inside the work, since Select does nothing until it
        // is read, and that must happen on the renderer's thread.
        var kept = studio.Do(snapshots => new[] { 0.5f, 2, 1 }.Select(scale =>
        {
            using var pixels = Painter.Paint(Quarters, scale, shrinks: false);
            entry.Take(snapshots.Device, pixels, new uint[pixels.Data.Length]);
            return entry.Scale;
        }).ToArray());
        Assert.Equal([0.5f, 2, 2], kept);
    }

    /// <summary>
    /// Without a picture the sprite is a plain white area that its colour can tint; without a
    /// parent it hangs below the root.
    /// </summary>
    private Sprite Place(Picture? picture, int width, int height, SceneObject? parent = null) =>
        new SceneObject("sprite", parent ?? Root).Add(new Sprite { Picture = picture, Width = width, Height = height });

    private int[] Corners(int reach) => Colours((-reach, reach), (reach, reach), (-reach, -reach), (reach, -reach));

    private int[] Colours(params (int X, int Y)[] places)
    {
        using var picture = Take(540, 960);
        // The place (-410, 410) becomes the pixel (65, 275): halved, counted from the middle, and
        // with y turned round. The mask drops the opacity, which the colours of the test card
        // don't have.
        return [.. places.Select(place => (int)((uint)picture.GetPixel(270 + place.X / 2, 480 - place.Y / 2) & 0xFFFFFF))];
    }

    /// <summary>
    /// The frame runs on the test's thread and is over before the drawing starts, and Do waits for
    /// the drawing, so the two never touch the game at once. The caller disposes of the picture.
    /// </summary>
    private SKBitmap Take(int width, int height)
    {
        var game = stage.Frames(1).Game;
        return studio.Do(snapshots => snapshots.Take(game, width, height));
    }

    [Scene("Test.Empty")]
    private sealed class Empty : SceneDesign
    {
        protected override void Build() { }
    }

    /// <summary>The renderer belongs to one thread, whichever a test runs on.</summary>
    public sealed class Studio : IDisposable
    {
        private readonly BlockingCollection<Task> orders = [];
        private readonly Thread thread;
        /// <summary>
        /// Made by the first order and used on the renderer's thread alone, so a machine on which
        /// all is skipped never makes it.
        /// </summary>
        private Snapshots? snapshots;

        public Studio()
        {
            thread = new(() =>
            {
                // Takes the orders in turn and waits while there are none. An exception in one
                // stays in its task, and the thread lives on for the next.
                foreach (var order in orders.GetConsumingEnumerable())
                    order.RunSynchronously();
                // Reached once no more orders can come, and still on the thread that made it.
                snapshots?.Dispose();
            });
            thread.Start();
        }

        /// <summary>
        /// Runs the work on the renderer's thread and waits for its result. The check comes first,
        /// on the test's own thread, so that a skip is seen there and nothing is queued.
        /// </summary>
        public T Do<T>(Func<Snapshots, T> work)
        {
            Assert.SkipUnless(VirtualScreen.IsPossible && NativeLibrary.TryLoad("libEGL.so.1", out _), "There may be nothing to draw with");
            var order = new Task<T>(() => work(snapshots ??= new()));
            orders.Add(order);
            // Throws what the work threw as it is, not wrapped in an AggregateException.
            return order.GetAwaiter().GetResult();
        }

        public void Dispose()
        {
            // Ends the loop of the thread after the orders still waiting. Without it the Join
            // would wait for ever.
            orders.CompleteAdding();
            thread.Join();
        }
    }
}
