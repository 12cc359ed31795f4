using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>
/// A panel lies in front of those of a lower depth and of those before it, fades as one, and may cut what it holds to a
/// window. Here the window is a lens: move it over the meadow and see it by night.
/// </summary>
[Template("Gallery/Panels")]
sealed class PanelsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Meadow(4), "Panels", "What happens here at night?");
        (string Picture, float X, float Y)[] day = [("sun-face", 300, 480), ("sheep", -330, -420), ("butterfly", 60, 40), ("flamingo", 330, -330), ("hedgehog", 70, -540)];
        (string Picture, float X, float Y)[] night = [("moon-face", 300, 480), ("wolf", -330, -420), ("bat", 60, 40), ("ghost", 330, -330), ("owl", 70, -540)];
        foreach (var (picture, x, y) in day)
            Image(picture, picture, x, y, 220);

        var dark = Panel("night", 0);
        dark.ClipSize = new(430, 430);
        using (Inside(dark))
        {
            Sprite("night sky", Backdrops.Evening(2));
            foreach (var (picture, x, y) in night)
                Image(picture, picture, x, y, 220);
        }

        using (Inside(Panel("front", 0)))
        {
            var frame = Sprite("lens", Look.Frame(470, 470, Tint.Yellow), -285, -400);
            Touchable(frame);
            var lens = frame.Object.Add<Lens>();
            lens.panel = dark;
            lens.strength = Slider("strength", 0, -715, 700);
            lens.strength.Value = 1;
        }
    }
}

/// <summary>The piece moves, and the panel's window with it.</summary>
sealed class Lens : DragPiece
{
    public Panel panel;
    public Slider strength;

    protected override void LateUpdate()
    {
        panel.ClipOffset = new(Object.X, Object.Y);
        panel.Alpha = strength.Value;
    }
}
