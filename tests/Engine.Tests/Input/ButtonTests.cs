/*
 * Plays the mouse on a scene with two buttons and a piece that can be dragged, and checks what
 * they tell and how they look. Handlers write words into the Counter of the scene, and Notes joins
 * them, so one text proves both which calls came and in what order. Each test has its own stage
 * and so starts with no notes. Press, MoveTo and Release belong together, and a press without a
 * release leaves the button held.
 */
using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Input;

public sealed class Counter : Behaviour
{
    public readonly List<string> notes = [];

    public void Note(string what) => notes.Add(what);

    /// <summary>
    /// The wait of 0.1 seconds is 6 frames, so the tests run 10 to see the end.
    /// </summary>
    public IEnumerator<Wait> Steps(string what)
    {
        Note(what);
        yield return 0.1f;
        Note($"{what} end");
    }
}

/// <summary>
/// Remembers the name of the last thing it touched and, when let go, keeps it in droppedOn. The
/// contact therefore has to be told before the release, or the name would be out of date.
/// </summary>
public sealed class Thruster : Behaviour, IPressed, IContacted
{
    private string port = "none";

    public string? droppedOn;

    public void OnContactBegin(Collider own, Collider other) => port = other.Name;

    public void OnContactEnd(Collider own, Collider other) => port = "none";

    public void OnPress(bool isPressed) => droppedOn = isPressed ? null : port;
}

[Scene("Test.Buttons")]
public sealed class ButtonScene : SceneDesign
{
    protected override void Build()
    {
        var counter = Part<Counter>("counter");
        // The second handler returns a routine of the counter, which runs there and not on the
        // button.
        Button("go", 0, 0, Look.Go, "GO!").Calls(() => counter.Note("go")).Calls(() => counter.Steps("steps"));
        Button("plain", 0, 400, null, 300, 300).Calls(() => counter.Note("plain"));
        var piece = Sprite("piece", null, 0, -400, 200, 200).Deep(1);
        piece.Object.Add<BoxCollider>().Fit(piece);
        var drag = piece.Object.Add<DragPiece>();
        drag.Pressed.Add(() => counter.Note("pick"));
        drag.DragStarted.Add(() => counter.Note("drag"));
        drag.Released.Add(() => counter.Note("drop"));
    }
}

public sealed class ButtonTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Buttons");

    private string Notes => string.Join(" ", stage.Find<Counter>().notes);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_click_calls_the_handlers_in_order_and_starts_routines_on_their_own_behaviour()
    {
        var go = stage.Find("go");
        stage.Tap("go");
        // Hiding the button does not stop the routine, because the counter runs it, so "steps end"
        // still comes.
        go.Hide();
        stage.Frames(10);
        Assert.Equal("go steps steps end", Notes);

        go.Show();
        var button = go.Get<Button>();
        // Set replaces both handlers of the scene. The first tap disables the button and the
        // second finds it disabled, so no notes are added.
        button.Clicked.Set(() => button.Enabled = false);
        stage.Tap("go").Tap("go").Frames(10);
        Assert.Equal("go steps steps end", Notes);
        Assert.Equal(ButtonState.Disabled, button.State);
    }

    [Fact]
    public void A_held_button_tells_one_release_for_each_press_however_it_ends()
    {
        var (counter, button) = (stage.Find<Counter>(), stage.Find("plain").Get<Button>());
        button.Pressed.Add(() => counter.Note("down"));
        button.Released.Add(() => counter.Note("up"));
        stage.Press(button.Object).Seconds(1);
        Assert.Equal("down", Notes);
        // Released is told before the click. The second press ends away from the button, which
        // gives an "up" but no "plain".
        stage.Release().Press(button.Object).MoveTo(new Vector2(500, -800)).Release();
        Assert.Equal("down up plain down up", Notes);

        // Disabling and hiding must tell the release at once, and letting go of the mouse later
        // must not tell it again. Hiding comes last, as the loop enables the button again but does
        // not show it.
        foreach (var end in new Action[] { () => button.Enabled = false, () => button.Object.Hide() })
        {
            counter.notes.Clear();
            button.Enabled = true;
            stage.Press(button.Object);
            end();
            Assert.Equal("down up", Notes);
            stage.Release();
            Assert.Equal("down up", Notes);
        }
    }

    [Fact]
    public void A_painted_button_goes_down_with_its_writing_and_comes_up_again()
    {
        var button = stage.Find("go").Get<Button>();
        var (up, height) = (button.NormalPicture, button.Caption!.LocalPosition.Y);
        stage.Press(button.Object);
        Assert.NotSame(up, button.Object.Get<Sprite>().Picture);
        Assert.True(button.Caption.Y < height);
        // Leaving the button brings its look back while the mouse is still held, and letting go
        // out there is no click.
        stage.MoveTo(new(500, 0));
        Assert.Equal((up, height), (button.Object.Get<Sprite>().Picture, button.Caption.Y));
        stage.Release();
        Assert.Equal("", Notes);
    }

    [Fact]
    public void A_look_that_the_click_itself_changes_is_seen_while_the_mouse_stays_there()
    {
        var button = stage.Find("go").Get<Button>();
        button.Clicked.Set(() => button.Use(Look.Grey));
        // The mouse stays on the button after the tap, so no new hover begins that could bring in
        // the new picture.
        stage.Tap("go").Frames(2);
        Assert.Equal(ButtonState.Hover, button.State);
        Assert.Same(button.NormalPicture, button.Object.Get<Sprite>().Picture);
    }

    [Fact]
    public void A_tinted_button_comes_back_to_the_colour_that_the_game_gave_it()
    {
        var button = stage.Find("plain").Get<Button>();
        var sprite = button.Object.Get<Sprite>();
        sprite.Color = Color.Red.WithAlpha(0.5f);
        // This button has no look and shows a press by shade and size. The shade is made from the
        // colour that the sprite has now, and its alpha is kept.
        stage.Press(button.Object).Frames(10);
        Assert.Equal(Color.Red.Shade(-0.15f).WithAlpha(0.5f), sprite.Color);
        Assert.Equal(0.96f, button.Object.LocalScale.X);
        // The click changes the colour while the button is still tinted. The button must come back
        // to green and not to the red it had when pressed.
        button.Clicked.Add(() => sprite.Color = Color.Green);
        stage.Release().Frames(10);
        Assert.Equal((Color.Green, 1f), (sprite.Color, button.Object.LocalScale.X));

        button.DisabledColor = Color.Blue;
        button.Enabled = false;
        Assert.Equal(Color.Blue, sprite.Color);
        button.Enabled = true;
        Assert.Equal(Color.Green, sprite.Color);
    }

    [Fact]
    public void A_piece_follows_the_finger_and_a_trembling_tap_leaves_it_in_place()
    {
        var piece = stage.Find("piece");
        // Pressed 20 by 20 beside its middle, the piece moves by as much as the finger and does
        // not jump to it. So small a move counts as a tap: it goes back on release and never tells
        // "drag".
        stage.Press(new Vector2(20, -380)).MoveTo(new(40, -360));
        Assert.Equal(new(20, -380, 0), piece.LocalPosition);
        stage.Release();
        Assert.Equal((new(0, -400, 0), false), (piece.LocalPosition, piece.Get<DragPiece>().WasDragged));

        var turned = new SceneObject("turned", piece.Parent) { LocalPosition = new(50, 50, 0), Angle = 90, LocalScale = new(2) };
        stage.Press(piece).MoveTo(new(0, -300));
        // The new parent is turned and twice as large, but the piece must still follow the finger
        // as seen on the stage.
        piece.SetParent(turned, Keep.World);
        stage.MoveTo(new(100, 300));
        // DragScale works along the parent's axes. Its x axis points up the stage after the turn
        // of 90 degrees, so a move by 100,100 changes only the height: 100,300 becomes 100,400.
        piece.Get<DragPiece>().DragScale = new(1, 0);
        stage.MoveTo(new(200, 400)).Release();
        var place = stage.PlaceOf(piece);
        Assert.Equal(100, place.X, 0.1f);
        Assert.Equal(400, place.Y, 0.1f);
        Assert.Equal("pick drop pick drag drop", Notes);
    }

    [Fact]
    public void A_piece_that_is_let_go_knows_what_it_lies_on_however_fast_it_came()
    {
        var thruster = stage.Find("piece").Add<Thruster>();
        // The piece arrives and is let go without a frame run by the test in between, and the
        // button must be known as its contact by then.
        stage.Press(thruster.Object).MoveTo(new(0, 0), 0).Release();
        Assert.Equal("go", thruster.droppedOn);
        // Contacts must also end while the clock stands still, or the piece would still claim to
        // lie on "go".
        GameClock.Scale = 0;
        stage.Press(thruster.Object).MoveTo(new(0, -800), 0).Release();
        Assert.Equal("none", thruster.droppedOn);
    }
}
