/*
 * Checks how cameras, frames and the stage adapt to screens of different shapes. The camera tests
 * turn the stage to a size before they add the component, then read the viewport it leaves behind.
 * Viewports are given as fractions of the screen, so the expected numbers follow from the ratio of
 * the sides.
 */
using Tolvik.Engine;
using Tolvik.Screens.Startup;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Startup;

public sealed class FittingTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Shore");

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The picture keeps 16:9. At 1600 by 1200 it needs a height of 900, which is 0.75 of the
    /// screen, and the rest splits into 0.125 below and above. At 2000 by 1000 the width is cut to
    /// 0.8889 instead.
    /// </summary>
    [Theory]
    [InlineData(1600, 1200, 0, 0.125, 1, 0.75), InlineData(2000, 1000, 0.0556, 0, 0.8889, 1), InlineData(1920, 1080, 0, 0, 1, 1)]
    public void A_camera_is_cropped_to_its_shape(int width, int height, double x, double y, double across, double up)
    {
        stage.Game.TurnStage(width, height);
        var camera = new SceneObject("camera").Add<Camera>();
        var crop = camera.Object.Add<CameraCrop>();
        crop.UpdateCrop();
        // The second call must change nothing: a crop of the cropped view would shrink it further.
        crop.UpdateCrop();
        var port = camera.Viewport;
        Assert.Equal([x, y, across, up, Math.Round(1 / up, 4)], new[] { port.Left, port.Bottom, port.Width, port.Height, camera.Size }.Select(value => Math.Round((double)value, 4)));
    }

    /// <summary>
    /// Bars come only when the screen is narrower than 9:16. A width of 900 allows a height of 1600
    /// out of 1950; 1080 by 1920 fits exactly.
    /// </summary>
    [Theory]
    [InlineData(900, 1950, true), InlineData(1080, 1920, false), InlineData(3413, 1920, false)]
    public void Only_a_narrow_screen_gets_bars(int width, int height, bool hasBars)
    {
        stage.Game.TurnStage(width, height);
        var camera = new SceneObject("camera").Add<Camera>();
        new SceneObject("manager").Add<CameraCropManager>();
        stage.Frames(3);
        Assert.Equal(hasBars ? 1600 / 1950f : 1, camera.Viewport.Height, 0.001f);
        // The background camera exists only along with the bars and fills the full height;
        // otherwise the lookup gives null.
        Assert.Equal(hasBars ? 1 : null, Finder.Named("Camera_Background")?.Get<Camera>().Viewport.Height);
    }

    [Fact]
    public void A_desktop_frame_takes_over_what_was_tied_to_the_panel()
    {
        var panel = new SceneObject("panel", stage.Find("UI Root")).Add<Panel>();
        panel.ClipSize = new(800, 600);
        var corner = Tied("corner", panel.Object);
        // Tied to the corner and not to the panel, so it must keep its target when the frame steps
        // in.
        var follower = Tied("follower", corner.Object);
        var frame = new SceneObject("frame", panel.Object).Add<Sprite>();
        frame.Object.Add<GuiContentForPcMac>();
        stage.Frames(3);

        Assert.Equal((800, 600), (frame.Width, frame.Height));
        // Only the tie to the panel moves to the frame. The corner's right side never had a target
        // and stays without one.
        Assert.Equal((frame.Object, null, corner.Object), (corner.Left.Target, corner.Right.Target, follower.Left.Target));
        // The frame's own anchor has to stay on the panel, or it would be tied to itself.
        Assert.Equal(panel.Object, frame.Object.Get<Anchor>().Left.Target);

        Anchor Tied(string name, SceneObject target)
        {
            var anchor = new SceneObject(name, panel.Object).Add<Sprite>().Object.Add<Anchor>();
            anchor.Left.Set(target, 0, 10);
            return anchor;
        }
    }

    [Fact]
    public void A_developer_turns_the_screen_and_back()
    {
        new SceneObject("aid").Add<ScreenRotation>();
        // Each button's label names the shape it turns to: the stage is 3413 wide after Landscape
        // and 1080 after Portrait.
        Assert.True(stage.Frames(2).Tap("Landscape").Game.StageSize is { X: 3413 });
        Assert.True(stage.Frames(2).Tap("Portrait").Game.StageSize is { X: 1080 });
    }
}
