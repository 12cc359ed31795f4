using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>A second camera shows the things on its own layer, in its own part of the screen. All other things stand still.</summary>
[Template("Gallery/Cameras")]
sealed class CamerasPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Cave(), "Cameras", "Look around the island!");
        Sprite("frame", Look.Frame(1050, 1190, Tint.Yellow), 0, 70);
        var window = Part<BoxCollider>("window", 0, 70);
        window.Size = new(1010, 1150);
        var explorer = window.Object.Add<Explorer>();

        // Far away, where no other camera looks.
        using (Inside(Group("island", 5000)))
        {
            Here.Layer = "Island";
            Sprite("sea", Backdrops.Underwater(3).In(Daylight, 2200, 2200));
            Sprite("sand", Look.Circle(1700)).Tinted(0xFFE3A3);
            Sprite("grass", Look.Circle(1350), 40, 30).Tinted(0x8FD66A);
            Sprite("lake", Look.Circle(420), 230, -180).Tinted(0x5CC8F2);
            (string Picture, int X, int Y, int Size)[] things =
            [
                ("volcano", -50, 330, 460), ("palm-tree", -430, 180, 300), ("palm-tree", -540, -60, 260), ("palm-tree", 560, 120, 280), ("tent", -230, -90, 240),
                ("flamingo", 180, -150, 150), ("duck", 300, -220, 120), ("crocodile", 60, -560, 240), ("crab", -480, -560, 150), ("turtle", 640, -330, 160),
                ("parrot", 420, 330, 150), ("monkey", -620, 260, 140), ("ship", -900, 720, 300), ("whale", 880, 760, 320),
            ];
            foreach (var (picture, x, y, size) in things)
                Image(picture, picture, x, y, size);
            explorer.eye = Part<Camera>("eye");
        }
        (explorer.eye.Layers, explorer.eye.Size) = (["Island"], 1.2f);

        IconButton("closer", -220, -655, Icon.Plus, 160, Tint.Orange).Calls(() => explorer.Zoom(0.7f));
        IconButton("farther", 0, -655, Icon.Minus, 160, Tint.Orange).Calls(() => explorer.Zoom(1 / 0.7f));
        IconButton("shake", 220, -655, Icon.Replay, 160, Tint.Pink).Calls(explorer.Turn);
    }
}

/// <summary>Moves the camera against the finger, so that the island seems to follow it.</summary>
sealed class Explorer : Behaviour, IDragged
{
    private const float Least = 0.25f, Most = 1.6f;

    public Camera eye;

    public void Zoom(float factor) => Object.Count(eye.Size, Math.Clamp(eye.Size * factor, Least, Most), 0.4f, size => eye.Size = size, Ease.Out);

    public void Turn() => eye.Object.TurnTo(eye.Object.Angle + 90, 0.8f, Ease.InOut);

    void IDragged.OnDrag(Vector2 moved)
    {
        var place = eye.Object.Position - (eye.FromStage(moved) - eye.FromStage(Vector2.Zero));
        eye.Object.Position = place;
    }

    /// <summary>Keeps the camera's part of the screen on this window, also while the page is turned.</summary>
    protected override void LateUpdate()
    {
        var (middle, half) = (Object.MiddleOnStage / Screen.Size + new Vector2(0.5f), new Vector2(505, 575) / Screen.Size);
        eye.Viewport = new(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);
    }
}
