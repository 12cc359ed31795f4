/*
 * Checks that widgets know their size as soon as a property is set, without waiting for a frame,
 * and that a tween keeps a picture's proportions.
 */
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Drawing;

public sealed class WidgetSizeTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Family");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_label_and_its_collider_have_their_size_on_the_next_line()
    {
        var box = stage.Find("a").Add<BoxCollider>();
        var label = stage.Find("a").Add(new Label { Text = "Two", Width = 400, ResizesCollider = true });
        var oneLine = label.Height;
        label.Text = "Two apples and three pears lie in a basket";
        // At a width of 400 the text breaks into three lines, and 3 units are allowed for rounding
        // and spacing.
        Assert.InRange(label.Height, 3 * oneLine - 3, 3 * oneLine + 3);
        label.FontSize = 16;
        Assert.True(label.Height < oneLine);
        // The collider was there before the label and has followed each change without a frame in
        // between.
        Assert.Equal(new(400, label.Height), box.Size);
    }

    [Fact]
    public void A_sprite_that_keeps_its_shape_does_so_also_in_a_tween()
    {
        var sprite = stage.Find("a").Add(new Sprite { Picture = Engine.Look.Rectangle(300, 200), KeepsShape = true, Height = 100 });
        // 300 by 200 makes the width one and a half times the height: 100 gives 150, and a width
        // of 750 gives 500.
        Assert.Equal(150, sprite.Width);
        sprite.Object.WidthTo(750, 0.5f);
        stage.Seconds(0.5f);
        Assert.Equal((750, 500), (sprite.Width, sprite.Height));
    }
}
