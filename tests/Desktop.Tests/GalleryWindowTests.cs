using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

public class GalleryWindowTests
{
    [Fact]
    public void Presses_letters_the_wheel_and_a_drag_arrive() => RealWindow.Play("Gallery", window =>
    {
        IHand hand = window;
        hand.Tap(window.Find("tile 4")).Tap(window.Find("tile 3"));
        Assert.Equal("7", window.Find("number").Get<Label>().Text);

        Turn(window);
        hand.Tap(window.Find("name")).Type("Mix 7").Key(Key.Left).Key(Key.Left).Key(Key.Backspace).Type("a").Key(Key.Enter);
        Assert.True(window.Shows("Hello, Mia 7!"));

        Turn(window);
        var (elephant, list) = (window.Find("elephant"), window.Find("animals"));
        var before = elephant.MiddleOnStage.Y;
        hand.MoveTo(list);
        window.Screen.TurnWheel();
        hand.Until(() => elephant.MiddleOnStage.Y > before + 50, "the list to scroll");

        Turn(window);
        var apple = window.Find("apple");
        var home = apple.MiddleOnStage;
        hand.Until(() => IsRed(window.ColourAt(home.X, home.Y)), "the apple on the tray");
        hand.Press(apple).MoveTo(new System.Numerics.Vector2(-400, 500));
        hand.Until(() => IsRed(window.ColourAt(-400, 500)) && !IsRed(window.ColourAt(home.X, home.Y)), "the apple under the mouse");
        hand.MoveTo(window.Find("monster")).Release().Until(() => apple.LocalScale.X == 0, "the monster to eat");
        Assert.Empty(window.Complaints);
    });

    [Fact]
    public void Every_page_shows_a_picture() => RealWindow.Play("Gallery", window =>
    {
        window.Until(() => window.Screen.Colours > 50, "the first page");
        do
        {
            Turn(window);
            Assert.True(window.Screen.Colours > 50, $"{window.Find("book").Children[^1].Name} is blank");
        }
        while (window.Find("book").Children[^1].Name != "Buttons");
        Assert.Empty(window.Complaints);
    });

    private static void Turn(RealWindow window) =>
        ((IHand)window).Tap(window.Find("Next")).Until(() => window.Find("book").ChildCount == 1, "the next page");

    private static bool IsRed(int colour) => colour >> 16 > 180 && (colour >> 8 & 255) < 110;
}
