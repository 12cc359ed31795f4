/*
 * Checks which sprites the cameras draw, in which order and where. Mark puts a coloured sprite
 * under the UI root, Eye adds a camera, and Seen runs a frame, draws into the shared list and
 * turns the result into a text such as "red@0,0". The colour is the only thing that tells the
 * sprites apart, so a test uses each just once.
 */
using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Drawing;

public sealed class CameraTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Family");
    private readonly SceneObject root;
    private readonly DrawList list = new();

    public CameraTests() => root = stage.Find("UI Root");

    public void Dispose() => stage.Dispose();

    private Camera Eye(string name, int order, params string[] layers)
    {
        // A camera without names gets null for its layers, which makes it draw those that no other
        // camera has claimed.
        var camera = new SceneObject(name).Add<Camera>();
        (camera.Order, camera.Layers) = (order, layers.Length == 0 ? null : layers);
        return camera;
    }

    private Sprite Mark(string color, string layer, float x = 0)
    {
        var sprite = new SceneObject(color, root) { LocalPosition = new(x, 0, 0), Layer = layer }.Add<Sprite>();
        sprite.Color = color switch { "red" => Color.Red, "green" => Color.Green, _ => Color.Blue };
        return sprite;
    }

    /// <summary>What is drawn, from back to front, with the middle's place on the stage.</summary>
    private string Seen()
    {
        // The same list serves each call, and Draw fills it anew, so nothing is left from the
        // frame before.
        stage.Frames(1).Game.Draw(list);
        return string.Join(' ', Enumerable.Range(0, list.VertexCount / 4).Select(i =>
        {
            // A sprite is four corners in a row. The first and third lie opposite each other, so
            // half their sum is the middle.
            var (a, c) = (list.Vertices[i * 4], list.Vertices[i * 4 + 2]);
            var name = a.Color == Color.Red.ToPremultiplied() ? "red" : a.Color == Color.Green.ToPremultiplied() ? "green" : "blue";
            return $"{name}@{(a.X + c.X) / 2:0},{(a.Y + c.Y) / 2:0}";
        }));
    }

    [Fact]
    public void Cameras_draw_their_own_layers_in_their_order_also_when_that_changes()
    {
        Mark("red", "Default");
        Mark("green", "Front");
        Mark("blue", "Back");
        var (front, back) = (Eye("front", 2, "Front"), Eye("back", 1, "Back"));
        Eye("all", 0);
        Assert.Equal("red@0,0 blue@0,0 green@0,0", Seen());
        (front.Order, back.Order) = (1, 2);
        Assert.Equal("red@0,0 green@0,0 blue@0,0", Seen());
        // Now no camera claims Back, so blue falls to the one without layers and is drawn before
        // green. Red is cut from the text because its order against blue within that camera is
        // left open.
        back.Layers = ["Nothing"];
        Assert.Equal("blue@0,0 green@0,0", Seen().Replace("red@0,0 ", ""));
    }

    [Fact]
    public void A_camera_that_moves_turns_and_zooms_shows_the_world_the_other_way_round()
    {
        Mark("red", "Default", 100);
        var eye = Eye("eye", 0);
        // The camera stands at 200 and the mark at 100, so it is seen at -100. Half the size
        // doubles that to -200, and turning the camera by 90 degrees turns the picture back by as
        // much, to 0,200.
        eye.Object.Position = new Vector3(200, 0, 0) / Camera.UnitsPerWorld;
        Assert.Equal("red@-100,0", Seen());
        eye.Size = 0.5f;
        Assert.Equal("red@-200,0", Seen());
        eye.Object.Angle = 90;
        Assert.Equal("red@0,200", Seen());
        Assert.Equal(0, Vector3.Distance(root.Find("red")!.Position, eye.FromStage(new(0, 200))), 0.0001f);
        Assert.Equal(new Vector2(540, 1160), eye.ToScreen(root.Find("red")!.Position));
    }

    [Theory]
    [InlineData(-8)]
    [InlineData(8)]
    public void Depth_in_the_world_hides_nothing(float z)
    {
        // There is no call of Eye here, so this also holds for a stage to which the test adds no
        // camera.
        var sprite = Mark("red", "Default", 50);
        sprite.Object.Position = sprite.Object.Position with { Z = z };
        Assert.Equal("red@50,0", Seen());
        sprite.Object.Add<BoxCollider>();
        Assert.Same(sprite.Object, Pointer.At(new(50, 0))?.Object);
    }
}
