/*
 * Opens the game in a real window and checks how it is placed, what it shows, how it takes the
 * mouse and how often it paints its pictures. Most of it runs on the test card, whose four colours
 * let ShowsCard tell from a few pixels whether the stage lies right. Tests of painting hand
 * Look.Paint a painter that counts or records its calls. Painters may run on another thread, so
 * they use Interlocked or a concurrent queue. Breath keeps something moving where frames have to
 * be drawn.
 */
using System.Collections.Concurrent;
using System.Drawing;
using Tolvik.Engine;
using Tolvik.Stage;
using static Tolvik.Desktop.Tests.TestCard;

namespace Tolvik.Desktop.Tests;

public class WindowTests
{
    [Fact]
    public void The_stage_stays_in_the_middle_and_under_the_mouse_whatever_becomes_of_the_window() => RealWindow.Play(Upright, window =>
    {
        IHand hand = window;
        // The stage of 1080 by 1920 at a third of its size, which just fits the screen's height of
        // 640.
        Assert.Equal(new Size(360, 640), window.Screen.PlaceOf(window.Window).Size);
        var presses = 0;
        // One place wider than the stage, one much narrower, and a small one with odd measures,
        // where rounding shows.
        foreach (var place in new Rectangle[] { new(0, 0, 800, 500), new(300, 10, 200, 620), new(50, 60, 181, 321) })
        {
            window.Screen.Place(window.Window, place);
            hand.Until(() => ShowsCard(window), $"the card in {place}").Tap(window.Find("button"));
            Assert.True(window.Shows($"{++presses}"));
            // At 800 by 500 the stage is about 281 pixels wide and ends 540 units from its middle,
            // while the window reaches to 1536. So 800 lies beside the stage, and something other
            // than a plain white or black bar must be there.
            if (place.Width > place.Height)
                Assert.DoesNotContain(window.ColourAt(800, 0), new[] { White, Black });
        }

        SceneLoader.Load(Turned);
        // The turned stage of 3413 by 1920 is limited by the screen's width: 800 pixels wide makes
        // it 450 high.
        hand.Until(() => window.Screen.PlaceOf(window.Window).Size == new Size(800, 450) && ShowsCard(window), "the turned card")
            .Seconds(0.5f).Tap(window.Find("button")); // A quicker tap would be meant for the last scene.
        // The new scene has a count of its own, which starts at 0 again.
        Assert.True(window.Shows("1"));
        Assert.Empty(window.Complaints);
    });

    [Fact]
    public void The_frame_that_a_desktop_puts_around_the_window_has_room_on_the_screen_too() => RealWindow.Play(Upright, window =>
    {
        // Top and bottom take 25 of the 640 pixels, which leaves the 615 awaited below.
        window.Screen.Frame(window.Window, left: 1, right: 1, top: 20, bottom: 5);
        // Nobody draws a frame here, so the inside stands where its corner would be.
        window.Until(() => window.Screen.PlaceOf(window.Window) is { Top: 0, Height: 615 }, "the window to make room").Until(() => ShowsCard(window), "the card");
    });

    [Fact]
    public void Presses_that_are_quicker_than_a_frame_all_count_where_they_were_made() => RealWindow.Play(Upright, window =>
    {
        // The presses below go straight to the screen with no waiting between them, so several can
        // fall into one frame.
        window.MoveTo(window.Find("button").MiddleOnStage);
        for (var i = 0; i < 3; i++)
        {
            window.Screen.Press();
            window.Screen.Release();
        }
        // The mouse leaves at once, so a press must count where it was made and not where the
        // pointer is by then. The button lies below the stage's middle, so a Y above 0 shows that
        // the game has noticed the move.
        window.Screen.MoveTo(400, 100);
        window.Until(() => Pointer.Position.Y > 0, "the mouse to go away");
        Assert.True(window.Shows("3"));
    });

    [Fact]
    public void A_window_that_is_put_away_holds_the_game_comes_back_whole_and_can_be_closed_from_there() => RealWindow.Play(Upright, window =>
    {
        // The first time the window is put away it is restored, the second time it is closed.
        var (awayAt, backAt, times) = (0, 0, 0);
        window.Game.PutAway.Add(away =>
        {
            if (!away)
                backAt = GameClock.FrameCount;
            else if (times++ > 0)
                window.Screen.Close(window.Window);
            else
            {
                awayAt = GameClock.FrameCount;
                // Comes from a timer outside the game, which stands still while it is away and
                // could not wait for this itself.
                Task.Delay(300).ContinueWith(_ => window.Screen.Restore(window.Window));
            }
        });
        // Also lets frames go by, so that the frame count noted in backAt is above 0 and can serve
        // as a signal.
        window.Until(() => ShowsCard(window), "the card").Seconds(1);
        window.Screen.Minimise(window.Window);
        window.Until(() => backAt > 0, "the window to come back").Until(() => ShowsCard(window), "the card");
        // Equal counts mean that no frame passed while the window was away.
        Assert.Equal(awayAt, backAt);
        window.Screen.Minimise(window.Window);
        // The second time, the handler above closes the window while it is minimised, and the
        // program must still end.
        Assert.True(window.LetGo());
    });

    [Fact]
    public void The_game_can_take_a_picture_of_its_screen() => RealWindow.Play(Upright, window =>
    {
        Picture? taken = null;
        // The picture is taken in the middle of handling a click; the window must show the card
        // unharmed afterwards.
        window.Find("button").Get<Button>().Clicked.Add(() => taken = window.Game.Options.Host.CaptureScreen());
        ((IHand)window).Tap(window.Find("button")).Until(() => ShowsCard(window), "the card, as before");
        using var picture = SkiaSharp.SKBitmap.Decode(taken!.ToJpeg(90));
        // The picture has the size of the stage, not the 360 by 640 pixels of the window.
        Assert.Equal((1080, 1920), (picture.Width, picture.Height));
        // JPEG changes colours a little, so limits are checked instead of exact values: red at the
        // upper left, blue at the lower left.
        Assert.True(picture.GetPixel(100, 100) is { Red: > 240, Green: < 15, Blue: < 15 } && picture.GetPixel(100, 1800) is { Red: < 15, Blue: > 240 });
    });

    [Fact]
    public void A_figure_that_breathes_is_not_painted_anew_with_each_breath() => RealWindow.Play(Upright, window =>
    {
        var paintings = 0;
        var figure = new SceneObject("figure", window.Find("card")).Add(new Sprite { Width = 200, Height = 200 });
        figure.Picture = Look.Paint("breathing", 200, 200, _ => Interlocked.Increment(ref paintings));
        figure.Object.Add(new Breath());
        window.Seconds(5);
        // One painting, and room for one more to get sharp, but none for each change of scale.
        Assert.InRange(paintings, 1, 2);
    });

    /// <summary>Beside the stage of a wide window lies a sky, which is drawn apart.</summary>
    [Fact]
    public void In_a_wide_window_a_new_scene_is_painted_once() => RealWindow.Play(Upright, window =>
    {
        window.Screen.Place(window.Window, new(0, 0, 800, 500));
        window.Until(() => ShowsCard(window), "the card");
        var paintings = 0;
        SceneLoader.Load("Test.Empty");
        window.Until(() => SceneLoader.ActiveName == "Test.Empty", "the next scene");
        var sprite = new SceneObject("new", window.Find("UI Root")).Add(new Sprite { Width = 200, Height = 200 });
        sprite.Picture = Look.Paint("new", 200, 200, _ => Interlocked.Increment(ref paintings));
        window.Seconds(1);
        // The stage and the sky beside it are drawn apart, yet the picture may not be painted for
        // each of them.
        Assert.Equal(1, paintings);
    });

    /// <param name="size">Units of the picture, which fills most of the stage's width in the end.</param>
    /// <param name="start">The scale at which it shows up.</param>
    /// <param name="most">Pixels for each of its units in the first frame.</param>
    [Theory]
    [InlineData(100, 1, 0.4f)]
    [InlineData(1000, 0.1f, 0.2f)]
    public void A_large_picture_that_grows_or_shows_up_enlarged_holds_nothing_up_and_is_soon_sharp(int size, float start, float most) => RealWindow.Play(Upright, window =>
    {
        window.Until(() => ShowsCard(window), "the card");
        // Each painting notes how many pixels it was given for one unit of the picture. The first
        // entry tells how coarse the first painting was.
        var scales = new ConcurrentQueue<float>();
        var sprite = new SceneObject("halves", window.Find("card")).Add(new Sprite { Width = 1000, Height = 1000 });
        sprite.Picture = Look.Paint("halves", size, size, canvas =>
        {
            scales.Enqueue(canvas.TotalMatrix.ScaleX);
            canvas.Clear(SkiaSharp.SKColors.Black);
            // Black everywhere, then white in the right half, so that a sharp edge runs down the
            // middle.
            canvas.ClipRect(new(size / 2, 0, size, size));
            canvas.Clear(SkiaSharp.SKColors.White);
        });
        sprite.Object.LocalScale = new(start);
        window.Until(() => !scales.IsEmpty, "the first painting");
        sprite.Object.LocalScale = new(1);
        // Six units are two pixels in this window. Pure black and white that close to the edge
        // mean that the picture is no longer enlarged from a coarse one.
        window.Until(() => (window.ColourAt(-6, -300), window.ColourAt(6, -300)) == (Black, White), "a sharp edge");
        // At full size, 100 units across 1000 of the stage need about 3.3 pixels each, and 1000
        // units need about 0.33. The first painting must stay well below that, so that it is
        // quick.
        Assert.InRange(scales.First(), 0, most);
    });

    /// <summary>It is painted beside the game, and once, however long it waits and however slowly it grows.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_announced_or_grows_from_nothing_holds_nothing_up(bool isAnnounced) => RealWindow.Play(Upright, window =>
    {
        window.Until(() => ShowsCard(window), "the card");
        // Notes for each painting whether it ran on a thread of the pool, that is, beside the
        // game.
        var paintings = new ConcurrentQueue<bool>();
        var picture = Look.Paint("new", 200, 200, _ => paintings.Enqueue(Thread.CurrentThread.IsThreadPoolThread));
        var stage = window.Find("UI Root");
        // Announced, it is inactive and PaintAhead has to see to it. Otherwise it is active from
        // the start, but at scale 0.
        var thing = new SceneObject("new", stage) { LocalScale = new(0), Active = !isAnnounced };
        thing.Add(new Sprite { Width = 200, Height = 200, Picture = picture });
        if (isAnnounced)
            stage.PaintAhead(thing);
        // While something moves, each frame is drawn.
        window.Find("card").Add(new Breath());
        window.Until(() => !paintings.IsEmpty, "the painting").Seconds(1.5f);
        thing.Show();
        thing.ScaleTo(1, 0.3f);
        window.Seconds(1);
        // Exactly one painting, and that on the pool: neither the wait nor the growing may cause
        // another.
        Assert.Equal([true], paintings);
    });

    /// <summary>Each of the large ones fills the view, and what was hidden for a while may take three times as much.</summary>
    [Fact]
    public void Of_many_pictures_that_were_hidden_for_a_while_only_the_latest_are_not_painted_again() => RealWindow.Play(Upright, window =>
    {
        window.Until(() => ShowsCard(window), "the card");
        var (paintings, stage) = (new ConcurrentQueue<string>(), window.Find("UI Root"));
        SceneObject New(string name, int width, int height) => new SceneObject(name, stage).Add(new Sprite
        {
            Width = width, Height = height, Picture = Look.Paint(name, width, height, _ => paintings.Enqueue(name)),
        }).Object;
        SceneObject[] large = [.. Enumerable.Range(0, 6).Select(i => New($"large {i}", 1080, 1920))];
        var mood = New("mood", 300, 400);
        // While something moves, each frame is drawn. The pictures themselves keep their size, so none is painted anew to fit.
        window.Find("card").Add(new Breath());
        window.Seconds(1);
        // Hidden one after the other with a pause, so that it is clear which was hidden longest:
        // large 0 first, the small mood last.
        foreach (var thing in large.Append(mood))
        {
            thing.Hide();
            window.Seconds(0.1f);
        }
        // A busy machine draws fewer pictures a second.
        var later = window.Pictures + 240;
        window.Until(() => window.Pictures >= later, "four seconds of pictures");
        foreach (var thing in large.Append(mood))
            thing.Show();
        window.Seconds(0.5f);
        // The first seven entries are the first painting of each picture. Three views have room
        // for mood, large 5 and large 4; large 3 as well would be three full views plus mood,
        // which is too much. So 0 to 3 are painted again, and are sorted because their order does
        // not matter.
        Assert.Equal(["large 0", "large 1", "large 2", "large 3"], paintings.Skip(7).Order());
    });

    /// <summary>
    /// Changes its object's scale a little in each frame, between 0.975 and 1.025, and repeats
    /// after 156 frames.
    /// </summary>
    private sealed class Breath : Behaviour
    {
        protected override void Update() => Object.LocalScale = new(1 + 0.025f * MathF.Sin(GameClock.FrameCount * MathF.Tau / 156));
    }

    /// <summary>
    /// True when the whole stage is in view and in place. It looks 20 units inside each corner, for
    /// the upright card at 520 and 940 from the middle, and at two points close to the middle,
    /// where the colours meet. A stage that is cut off or shifted by more than that fails.
    /// </summary>
    private static bool ShowsCard(RealWindow window)
    {
        var (x, y) = (window.Game.StageSize.X / 2 - 20, window.Game.StageSize.Y / 2 - 20);
        return (window.ColourAt(-x, y), window.ColourAt(x, y), window.ColourAt(-x, -y), window.ColourAt(x, -y)) == (Red, Green, Blue, Yellow)
            && (window.ColourAt(-20, 20), window.ColourAt(20, -20)) == (Red, Yellow);
    }
}
