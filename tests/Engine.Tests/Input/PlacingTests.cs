using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Input;

[Scene("Test.Placing")]
public sealed class PlacingScene : SceneDesign
{
    protected override void Build()
    {
        var wheel = ScrollView("wheel", 0, 500, 300, 300);
        using (Inside(wheel))
        {
            var digits = Grid("digits", 0, 0, 100, 100, 1);
            digits.Object.Add<CenterOnChild>();
            digits.Object.Add<WrapContent>();
            using (Inside(digits))
                for (var i = 0; i < 10; i++)
                    Touchable(Sprite($"{i}", null, 0, 0, 100, 90));
        }

        var tray = Grid("tray", -300, -300, 160, 160);
        tray.Order = GridOrder.ByX;
        tray.Object.Add<DropArea>();
        using (Inside(tray))
            foreach (var name in (string[])["a", "b", "c"])
            {
                var tile = Sprite(name, null, 0, 0, 150, 150);
                Touchable(tile);
                tile.Object.Add<DragItem>();
            }
        var slot = Sprite("slot", null, 0, -700, 200, 200);
        Touchable(slot);
        slot.Object.Add<DropArea>();
    }
}

public sealed class PlacingTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Placing");

    private string Order(string parent) => string.Concat(stage.Find(parent).Children.Select(child => child.Name));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_wheel_stops_on_a_digit_and_never_ends()
    {
        var snap = stage.Find("digits").Get<CenterOnChild>();
        var (stops, way) = (0, stage.Find("wheel").Get<ScrollView>());
        way.Stopped.Add(() => stops++);
        stage.Drag(new Vector2(0, 500), new Vector2(0, 615)).Seconds(2);
        Assert.Equal(1, stops);
        var first = int.Parse(snap.Centered!.Name);
        Assert.InRange(first, 1, 3);
        Assert.Equal(500, stage.PlaceOf(snap.Centered).Y, 0.01f);

        for (var i = 0; i < 15; i++)
            stage.Drag(new Vector2(0, 450), new Vector2(0, 570), 0.5f).Seconds(1);
        Assert.Equal(500, stage.PlaceOf(snap.Centered).Y, 0.01f);
        snap.CenterOn(stage.Find("7"));
        stage.Seconds(2);
        Assert.Equal(500, stage.PlaceOf(stage.Find("7")).Y, 0.01f);
        Assert.Equal("6,8", string.Join(",", stage.Find("digits").Children.Where(child => MathF.Abs(stage.PlaceOf(child).Y - 500) is > 90 and < 110).Select(child => child.Name)));
    }

    [Fact]
    public void Items_go_where_they_are_let_go_and_home_from_anywhere_else()
    {
        stage.Drag(stage.Find("a"), stage.Find("slot"));
        Assert.Equal(("bc", "a"), (Order("tray"), Order("slot")));
        Assert.Equal(-300, stage.PlaceOf(stage.Find("b")).X, 0.01f);

        stage.Drag(stage.Find("a"), stage.Find("c"));
        stage.Drag(stage.Find("c"), stage.Find("b"));
        Assert.Equal(("", 3), (Order("slot"), stage.Find("tray").ChildCount));

        // Dropped left of the first one, it becomes the first.
        stage.Drag(stage.PlaceOf(stage.Find("tray").Child(2)), new Vector2(-350, -300)).Frames(1);
        var order = Order("tray");
        stage.Tap("b").Drag(stage.PlaceOf(stage.Find("b")), new Vector2(0, 900));
        Assert.Equal(order.Length, Order("tray").Length);
        Assert.Empty(stage.Find("slot").Children);

        stage.Find("b").Get<DragItem>().Interactable = false;
        stage.Drag(stage.Find("b"), stage.Find("slot"));
        Assert.Empty(stage.Find("slot").Children);
    }

    [Fact]
    public void An_anchored_widget_keeps_to_its_target_until_its_mode_lets_go()
    {
        var root = stage.Find("UI Root");
        var frame = new SceneObject("frame", root) { LocalPosition = new(100, 100, 0) }.Add<Sprite>();
        (frame.Width, frame.Height) = (400, 200);
        var inner = new SceneObject("inner", root) { LocalScale = new(2) }.Add<Sprite>();
        var anchor = inner.Object.Add<Anchor>();
        anchor.Fill(frame.Object, 20);
        stage.Frames(1);
        Assert.Equal((180, 80), (inner.Width, inner.Height));

        inner.Object.LocalPosition = Vector3.Zero;
        stage.Frames(1);
        Assert.Equal(100, inner.Object.X, 0.01f);
        anchor.Mode = AnchorUpdate.WhenEnabled;
        inner.Object.LocalPosition = Vector3.Zero;
        stage.Frames(1);
        Assert.Equal(0, inner.Object.X);

        // A button in the corner of the screen: its size and place come from one corner.
        anchor.SetTargets(root);
        anchor.Left.Set(root, 0, 12);
        anchor.Right.Set(root, 0, 268);
        anchor.Top.Set(root, 1, -4);
        anchor.Bottom.Set(root, 1, -260);
        anchor.ApplyNow();
        Assert.Equal((128, 128), (inner.Width, inner.Height));
        Assert.Equal(0, Vector2.Distance(new(140 - 540, 960 - 132), stage.PlaceOf(inner.Object)), 0.01f);
    }
}
