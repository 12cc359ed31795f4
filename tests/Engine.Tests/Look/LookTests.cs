using SkiaSharp;

namespace Tolvik.Engine.Tests;

public class LookTests
{
    [Fact]
    public void Everything_in_the_catalogue_shows_something_and_can_be_stretched()
    {
        var items = Catalogue.All().ToList();
        Assert.True(items.Count > 200);
        Assert.Empty(items.AsParallel().Where(item => IsBlank(item.Picture)).Select(item => item.Name));
        Assert.Empty(items.Where(item => item.Picture.Border.Left + item.Picture.Border.Right >= item.Picture.Width
            || item.Picture.Border.Top + item.Picture.Border.Bottom >= item.Picture.Height).Select(item => item.Name));
    }

    [Fact]
    public void The_same_request_gives_the_same_picture()
    {
        Assert.Same(Look.Go.Up(300, 120), Look.Go.Up(300, 120));
        Assert.Same(Backdrops.Space(), Backdrops.Space());
        Assert.NotSame(Look.Go.Up(300, 120), Look.Go.Down(300, 120));
        Assert.NotSame(Look.Tile(Tint.Pink).Up(300, 120), Look.Tile(Tint.Blue).Up(300, 120));
    }

    [Fact]
    public void Two_painters_may_choose_one_name()
    {
        static Picture Bridge(SKColor wood) => Look.Paint("beam", 200, 40, canvas => canvas.Clear(wood));
        static Picture Torch() => Look.Paint("beam", 200, 40, canvas => canvas.Clear(SKColors.Yellow));
        Assert.NotSame(Bridge(SKColors.Brown), Torch());
        Assert.Same(Bridge(SKColors.Brown), Bridge(SKColors.Brown));
    }

    [Fact]
    public void Every_place_is_painted_all_over_and_leaves_dark_ink_readable_in_its_middle()
    {
        var places = Catalogue.All()
            .Where(item => Daylight.All.Any(light => item.Name.EndsWith($" {light.Name}", StringComparison.Ordinal))).ToList();
        Assert.NotEmpty(places);
        Assert.Empty(places.AsParallel().Where(place =>
        {
            using var bitmap = Draw(place.Picture, 0.125f);
            var middle = bitmap.GetPixel(bitmap.Width / 2, bitmap.Height / 2);
            return bitmap.Pixels.Any(pixel => pixel.Alpha < 200) || middle.Red + middle.Green + middle.Blue < 400;
        }).Select(place => place.Name));
    }

    [Fact]
    public void Letters_with_rim_and_shadow_are_not_cut()
    {
        var style = new TextStyle { Size = 60, Outline = 8, ShadowOffset = new(12, -14), ShadowBlur = 10 };
        var picture = new TextPicture(TextLayout.Of("jÄgf", style));
        using var bitmap = Draw(picture, 4);
        for (var x = 0; x < bitmap.Width; x++)
            Assert.Equal((0, 0), (bitmap.GetPixel(x, 0).Alpha, bitmap.GetPixel(x, bitmap.Height - 1).Alpha));
        for (var y = 0; y < bitmap.Height; y++)
            Assert.Equal((0, 0), (bitmap.GetPixel(0, y).Alpha, bitmap.GetPixel(bitmap.Width - 1, y).Alpha));
    }

    private static bool IsBlank(Picture picture)
    {
        using var bitmap = Draw(picture, 0.25f);
        return bitmap.Pixels.All(pixel => pixel.Alpha == 0);
    }

    private static SKBitmap Draw(Picture picture, float scale)
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(picture.Width * scale), (int)MathF.Ceiling(picture.Height * scale));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        picture.Paint(canvas);
        return bitmap;
    }
}
