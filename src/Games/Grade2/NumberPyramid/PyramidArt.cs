using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>An old stepped pyramid in the jungle, close to the sea.</summary>
static class PyramidArt
{
    public const int CourtHeight = 520;

    private const uint Sandstone = 0xF6DCA6;

    public static Place Jungle => new("jungle shore", 5, land =>
    {
        land.OpenSky();
        land.Far(0.3f, () => land.Band(land.Floor - 60, land.Floor + 40, land.Lit(0x58C8E8), land.Lit(0x3FA8E0)));
        land.Far(0.4f, () => land.Solid($"M{land.Width * 0.62f} {land.Floor - 50}q90-150 190-110q110-60 240 110Z", 0x6CC88A));
        land.Field(0x8FD06A);
        foreach (var side in Enum.GetValues<Side>())
        {
            land.Stand(side, 96, 40, side == Side.One ? 1.25f : 1.1f, land.Palm);
            land.Stand(side, 30, 190, 1.3f, land.Bush);
            land.Stand(side, 150, 300, 1.2f, land.Bush);
        }
    });

    /// <summary>What a fallen step leaves open.</summary>
    public static Picture Shaft(int width) => Look.Paint("pyramid shaft", width, Stone.Height, canvas =>
    {
        using var dark = Brush.Vertical(0, Stone.Height, 0x4A3A6A, 0x2E2450);
        canvas.DrawRoundRect(10, 6, width - 20, Stone.Height - 6, 14, 14, dark);
    });

    /// <summary>A plain face for the number, between two carvings.</summary>
    public static Picture Step(int width) => Look.Paint("pyramid step", width, Stone.Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 10, width - 1, Stone.Height - 1, 16), Sandstone, 12);
        canvas.Clay(Brush.Rounded(0, 0, width, 28, 12), 0xFFEFCB, 8);
        using var carved = Brush.Stroke(0xC99A5A, 7);
        canvas.BothSides(() => canvas.Draw("M26 106V52H74V92H46V72", carved), width / 2f);
    });

    public static Picture Blank(int width) => Look.Paint("blank pyramid step", width, Stone.Height, canvas =>
    {
        var outline = new SKRect(6, 6, width - 6, Stone.Height - 6);
        using var glass = Brush.Vertical(0, Stone.Height, 0xFFFFFF, 0xEDEBFF);
        canvas.DrawRoundRect(outline, 18, 18, glass);
        using var dashes = Brush.Stroke(0x3A2A8C, 7);
        dashes.PathEffect = SKPathEffect.CreateDash([22, 18], 0);
        canvas.DrawRoundRect(outline, 18, 18, dashes);
    });

    public static Picture Summit(int width, int height) => Look.Paint("pyramid summit", width, height, canvas =>
        canvas.Clay(Brush.Rounded(0, 0, width, height, 12), 0xFFEFCB, 10));

    /// <summary>The paved court before the pyramid, with a bed for each tile.</summary>
    public static Picture Court(int width, IEnumerable<SKRect> beds) => Look.Paint("pyramid court", width, CourtHeight, canvas =>
    {
        using (var ground = Brush.Vertical(0, CourtHeight, 0xF9E2B0, 0xE8BF82))
            canvas.DrawRect(0, 14, width, CourtHeight, ground);
        canvas.Clay(Brush.Rounded(-30, 0, width + 30, 34, 14), 0xFFF0CE, 8);
        using var joints = Brush.Stroke(0x38A06A30, 6);
        canvas.Draw($"M0 190H{width}M0 370H{width}", joints);
        canvas.BothSides(() => canvas.Draw($"M{width * 0.36f} 36L{width * 0.3f} {CourtHeight}", joints), width / 2f);
        foreach (var bed in beds)
        {
            using var hollow = Brush.Vertical(bed.Top, bed.Bottom, 0xC89458, 0xDDB277);
            canvas.DrawRoundRect(bed, 34, 34, hollow);
        }
    });
}
