/*
 * Turns pictures of the stage into PNG pages. A command takes each Shot with Shot.Of, groups them
 * into rows and calls Montage.Save once, which breaks long rows into lines, picks one cell size
 * for all, and has Paint draw each page. At least one row must hold a picture, since the first one
 * sets the shape of every cell.
 */
using SkiaSharp;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.StageTool;

/// <summary>A picture of the stage, and what it shows.</summary>
internal sealed record Shot(string Caption, SKBitmap Picture)
{
    public static Shot Of(Snapshots snapshots, PlayStage stage, string caption, int width) =>
        new(caption, snapshots.Take(stage.Game, width, (int)(width * stage.Game.StageSize.Y / stage.Game.StageSize.X)));
}

internal sealed record Row(string Title, IReadOnlyList<Shot> Shots);

/// <summary>Lays rows of pictures out on pages that can still be read where a viewer shows a whole one.</summary>
internal static class Montage
{
    private const int LongestSide = 2000, Gap = 6, Caption = 30, MostColumns = 8;

    private static readonly TextStyle Letters = new() { Size = 20, Weight = 500, Markup = false };

    /// <summary>Writes OUT.png, then OUT-2.png and so on where one page isn't enough, and names each.</summary>
    public static void Save(IReadOnlyList<Row> rows, string file)
    {
        // A row of 10 pictures becomes lines of 8 and 2 with the same title. A row without
        // pictures yields no line.
        List<Row> lines = [.. rows.SelectMany(row => row.Shots.Chunk(MostColumns).Select(shots => row with { Shots = shots }))];
        var columns = lines.Max(line => line.Shots.Count);
        var first = lines[0].Shots[0].Picture;
        // Never enlarges. Eight columns leave (2000 - 6) / 8 - 6 = 243 pixels each, and the page
        // is then 1998 wide.
        var width = Math.Min(first.Width, (LongestSide - Gap) / columns - Gap);
        var cell = new SKSizeI(width, width * first.Height / first.Width);
        // Cells 432 high take 462 with their caption, so 4 lines fit. Nine lines need 3 pages, and
        // the next step spreads them as 3, 3, 3 rather than 4, 4, 1.
        var pages = Math.Ceiling(lines.Count / (double)(LongestSide / (cell.Height + Caption)));
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        foreach (var (number, page) in lines.Chunk((int)Math.Ceiling(lines.Count / pages)).Index())
        {
            var name = number == 0 ? file : $"{Path.ChangeExtension(file, null)}-{number + 1}.png";
            Paint(page, columns, cell, name);
            // Distinct, since the lines of a broken row repeat its title.
            Console.WriteLine($"{name}  {string.Join(' ', page.Select(line => line.Title).Distinct())}".TrimEnd());
        }
    }

    private static void Paint(Row[] lines, int columns, SKSizeI cell, string file)
    {
        using var page = new SKBitmap(Gap + columns * (cell.Width + Gap), lines.Length * (cell.Height + Caption));
        using var canvas = new SKCanvas(page);
        canvas.Clear(new(0x30, 0x30, 0x30));
        foreach (var (y, line) in lines.Index())
            foreach (var (x, shot) in line.Shots.Index())
            {
                canvas.Save();
                canvas.Translate(Gap + x * (cell.Width + Gap), y * (cell.Height + Caption));
                using var picture = SKImage.FromBitmap(shot.Picture);
                canvas.DrawImage(picture, SKRect.Create(0, Caption, cell.Width, cell.Height), new SKSamplingOptions(SKCubicResampler.CatmullRom));
                // Only a line's first cell bears the title. Trim drops the space that stays where
                // there is none.
                new TextPicture(TextLayout.Fit($"{(x == 0 ? line.Title : "")} {shot.Caption}".Trim(), Letters, cell.Width, Caption)).Paint(canvas);
                canvas.Restore();
            }
        using var stream = File.Create(file);
        using var pixels = page.PeekPixels();
        pixels.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2));
    }
}
