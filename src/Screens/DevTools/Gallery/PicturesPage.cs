using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>One picture can be shown whole, stretched between its edges, in part, or over and over.</summary>
[Template("Gallery/Pictures")]
sealed class PicturesPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Evening(), "Pictures", "Pull the slider!");

        // Filled: clockwise, from the left, from below.
        Image("whole", "cookie", -330, 480, 290).Faded(0.25f);
        var pie = Sprite("cookie", Resources.Picture("cookie"), -330, 480, 290).Filled(FillKind.Clockwise);
        Sprite("bar", Look.Bar(340, 70), 0, 560);
        var bar = Sprite("filling", Look.BarFill(324, 54), 0, 560).Filled(FillKind.Right);
        Sprite("ghost", Resources.Picture("rocket"), 330, 480, 290).Faded(0.25f);
        var rocket = Sprite("rocket", Resources.Picture("rocket"), 330, 480, 290).Filled(FillKind.Up);

        // Sliced: the edges keep their shape, whatever the size.
        var board = Sprite("board", Look.Board(300, 220), 0, 130);

        // Tiled, mirrored, tinted.
        var fence = Sprite("stars", Look.Star(90), 0, -110);
        fence.Kind = SpriteKind.Tiled;
        Image("there", "snail", -360, 120, 200);
        Image("back", "snail", 360, 120, 200).FlipX = true;

        var slider = Slider("amount", 0, 400, 300);
        slider.Calls(() =>
        {
            pie.FillAmount = bar.FillAmount = rocket.FillAmount = slider.Value;
            (board.Width, board.Height) = (140 + (int)(slider.Value * 340), 140 + (int)(slider.Value * 120));
            (fence.Width, fence.Height) = (90 + (int)(slider.Value * 900), 90);
        });
        slider.Value = 0.65f;

        // Shapes are white: their tint is their colour.
        Sprite("tray", Look.Tray(1000, 470), 0, -460);
        var shapes = new[] { Look.Circle(150), Look.Triangle(160, 150), Look.Polygon(5, 160), Look.Polygon(6, 160), Look.Ring(150, 24) };
        for (var i = 0; i < shapes.Length; i++)
            Sprite("shape", shapes[i], (i - 2) * 190, -340).Tinted(Tint.Tiles[i].Upper);
        for (var parts = 2; parts <= 6; parts++)
            Sprite("fraction", Look.FractionDisc(parts - 1, parts, 160, Tint.Tiles[parts]), (parts - 4) * 190, -570);
    }
}
