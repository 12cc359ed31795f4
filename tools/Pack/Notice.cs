/*
 * Paints a page and a thumbnail as JPEG for each wording with SkiaSharp. Pack makes a Poster for
 * each picture, lays the sky over the whole canvas and then lets Page or Thumbnail paint on top.
 * These two hold the layout in pixels, while Poster turns middles into the corners and baselines
 * that the canvas needs. Letters and signs are read from the packages.
 */
using SkiaSharp;

namespace Tolvik.Pack;

/// <summary>
/// The notice on the hub's board, painted for each language: a thumbnail for the wall and the page that is read. The service
/// names the highest version that it finds.
/// </summary>
public static class Notice
{
    private const string Folder = "hub_announcement/v1";

    /// <summary>What the board shows without scrolling.</summary>
    private const int PageWidth = 860, PageHeight = 1300, ThumbnailWidth = 720, ThumbnailHeight = 520;

    private static readonly SKColor Ink = 0xFF3A2A8C, Gold = 0xFFFFE070, Night = 0xFF1B1650;
    /// <summary>
    /// One sign for each step of a Wording, by index; a fourth step would need a fourth sign.
    /// </summary>
    private static readonly string[] StepSigns = ["📺", "🚀", "🎁"];

    private static readonly Wording[] Wordings =
    [
        new("en-us", Letters.Package, "Fredoka", ["Missions", "earn coins!"],
            [["Find two missions", "beside your ship."], ["Finish one", "to earn coins."], ["Finish both", "for a big bonus!"]],
            "New missions every day!"),
        new("cn", Letters.Chinese, "NotoSansSC", ["做任务", "赚金币！"],
            [["飞船旁边", "有两个任务。"], ["完成一个", "就能赚金币。"], ["两个都完成", "还有大奖励！"]],
            "每天都有新任务！"),
    ];

    public static void Pack(Packages packages, Output output)
    {
        foreach (var words in Wordings)
        {
            var folder = $"{Folder}/{words.Language}";
            Make("content_image.jpg", PageWidth, PageHeight, Page);
            Make("thumbnail_image.jpg", ThumbnailWidth, ThumbnailHeight, Thumbnail);

            // The work runs only when Output calls it. The "1" is fixed and does not follow the
            // wordings or the painting.
            void Make(string name, int width, int height, Action<Poster, Wording> paint) => output.Make($"{folder}/{name}", "1", () =>
            {
                using var letters = SKTypeface.FromFile(packages.File(words.FontPackage, $"700Bold/{words.Font}_700Bold.ttf"));
                using var surface = SKSurface.Create(new SKImageInfo(width, height));
                // The poster only borrows canvas and letters; both are disposed here, after the
                // picture has been copied into an array.
                var poster = new Poster(surface.Canvas, letters, packages);
                poster.Sky(width, height);
                paint(poster, words);
                using var image = surface.Snapshot();
                using var file = image.Encode(SKEncodedImageFormat.Jpeg, 92);
                return file.ToArray();
            });
        }
    }

    private static void Thumbnail(Poster poster, Wording words)
    {
        poster.Write(words.Title, 360, 135, 100, Gold);
        poster.Put("🚀", 190, 380, 230);
        poster.Put("⭐", 365, 360, 80);
        poster.Coins(540, 390, 125);
    }

    private static void Page(Poster poster, Wording words)
    {
        poster.Write(words.Title, 430, 175, 96, Gold);
        poster.Put("🪐", 85, 110, 130);
        poster.Coins(765, 115, 70);
        foreach (var (step, lines) in words.Steps.Index())
        {
            // The middles lie at 465, 740 and 1015. Cards are 240 high, so 35 pixels stay between
            // them, 12 of which the lip takes.
            var y = 465 + step * 275;
            poster.Card(new(40, y - 120, PageWidth - 40, y + 120));
            poster.Put(StepSigns[step], 160, y, 170);
            poster.Write(lines, 535, y, 58, Ink);
            // Step by step there are 0, 1 and 4 coins, placed leftwards from 235: the last card
            // has them at 235, 185, 135 and 85. They come after the sign, so they lie on top of
            // it.
            for (var coin = 0; coin < step * step; coin++)
                poster.Put("🪙", 235 - coin * 50, y + 65, 76);
        }

        poster.Write([words.Footer], 430, 1220, 60, SKColors.White);
    }

    private sealed record Wording(string Language, string FontPackage, string Font, string[] Title, string[][] Steps, string Footer);

    /// <summary>Paints the notice. A place is always the middle of what is painted there.</summary>
    private sealed class Poster(SKCanvas canvas, SKTypeface letters, Packages packages)
    {
        public void Sky(int width, int height)
        {
            using var fade = SKShader.CreateLinearGradient(default, new(0, height), [Night, 0xFF2F49A8, 0xFF2C8FB8], SKShaderTileMode.Clamp);
            using var sky = new SKPaint { Shader = fade };
            canvas.DrawPaint(sky);
            using var light = Paint(0xA0FFFFFF);
            // The fixed seed gives the same stars at every run. Their number follows the height:
            // 108 on the page, 43 on the thumbnail.
            var dice = new Random(3);
            for (var star = 0; star < height / 12; star++)
                canvas.DrawCircle(dice.Next(width), dice.Next(height), 1 + dice.NextSingle() * 2, light);
        }

        public void Card(SKRect place)
        {
            using SKPaint lip = Paint(0xFFA9AFD8), face = Paint(0xFFFFFAF0);
            // Drawn first and 12 pixels longer, so that only its lower edge shows beneath the
            // face.
            canvas.DrawRoundRect(place with { Bottom = place.Bottom + 12 }, 52, 52, lip);
            canvas.DrawRoundRect(place, 52, 52, face);
        }

        public void Write(string[] lines, float x, float y, float size, SKColor color)
        {
            using var font = new SKFont(letters, size);
            using var ink = Paint(color);
            // DrawText takes the baseline, so 0.35 of the size moves the letters down to their
            // middle, and lines stand 1.15 sizes apart around y. Two lines of size 100 at 135 get
            // the baselines 112.5 and 227.5.
            foreach (var (i, line) in lines.Index())
                canvas.DrawText(line, x, y + size * (0.35f + 1.15f * (i - (lines.Length - 1) / 2f)), SKTextAlign.Center, font, ink);
        }

        public void Coins(float x, float y, float size)
        {
            // One coin above and two below, painted last and so in front. At size 125 the lower
            // ones stand 52.5 to each side and 37.5 below the middle.
            foreach (var (right, down) in new[] { (0, -0.35f), (-0.42f, 0.3f), (0.42f, 0.3f) })
                Put("🪙", x + right * size, y + down * size, size);
        }

        public void Put(string sign, float x, float y, float size)
        {
            // The picture is decoded anew for each sign and fitted into a square, whatever its own
            // size; the mipmaps keep it smooth when it shrinks.
            using var image = SKImage.FromEncodedData(Pictures.FindFile(packages, sign));
            var place = SKRect.Create(x - size / 2, y - size / 2, size, size);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        /// <summary>
        /// The caller owns the paint and disposes it.
        /// </summary>
        private static SKPaint Paint(SKColor color) => new() { IsAntialias = true, Color = color };
    }
}
