using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>The wild land, and the wind in it.</summary>
static class WildArt
{
    /// <summary>Where feet stand on the stage, from the top.</summary>
    public static readonly IReadOnlyList<int> TerraceYs = [326, 64, -198];

    private static readonly Color Rock = 0xE6BE8E, Turf = 0xB8E68A, Water = 0x6CCCF4, Foam = 0xEAFAFF;

    /// <summary>A brook that falls over three green terraces.</summary>
    public static Place Falls => new("terraced falls", 1, land =>
    {
        land.OpenSky();
        land.Far(0.5f, () =>
        {
            land.Solid("M-80 570L170 340Q210 300 250 340L520 570Z", 0x7C9CE0);
            land.Solid("M560 570L850 370Q890 336 930 370L1180 570Z", 0x7C9CE0);
        });
        land.Put(20, 586, 0.55f, land.Palm);
        land.Put(1075, 586, 0.52f, land.Tree);
        land.Solid("M370 586Q380 486 440 466Q450 396 540 390Q630 396 640 466Q700 486 710 586Z", Rock);
        land.Put(462, 442, 0.42f, land.Bush);
        land.Put(622, 452, 0.46f, land.Flowers);
        var lip = 414f;
        foreach (var feet in TerraceYs.Select(y => land.Height / 2 - y))
        {
            var isLowest = feet > land.Height / 2 - TerraceYs[^2];
            Terrace(land, feet, isLowest);
            Fall(land, lip, feet - 30);
            lip = feet - 16;
        }
        land.Put(130, 1860, 0.5f, () => Tent(land));
        land.Put(290, 1915, 0.45f, () => land.Stones(0xC8C0D0));
        land.Put(940, 1830, 0.6f, land.Bush);
        land.Put(1010, 1940, 0.8f, land.Flowers);
    });

    public static Picture Gust => Look.Paint("gust of leaves", 1300, 900, canvas =>
    {
        var dice = new Random(3);
        for (var i = 0; i < 60; i++)
        {
            canvas.Save();
            canvas.Translate(dice.Next(70, 1230), dice.Next(70, 830));
            canvas.RotateDegrees(dice.Next(-60, 60));
            using var leaf = Brush.Fill((i % 3) switch { 0 => 0x4FB86E, 1 => 0x8CD850, _ => 0xFFC850 });
            canvas.Draw("M-60 0Q0-56 60 0Q0 56-60 0Z", leaf);
            using var rib = Brush.Stroke(0x70FFFFFF, 4);
            canvas.Draw("M-48 0H44", rib);
            canvas.Restore();
        }
    }, sharpest: 0.5f);

    /// <summary>A lawn, and below it the cliff that the next one lies against.</summary>
    private static void Terrace(Land land, float feet, bool isLowest)
    {
        var (back, edge) = (feet - 84, feet + 36);
        var rim = $"M-30 {back}Q200 {back - 30} 540 {back + 4}Q860 {back - 30} 1110 {back}";
        if (isLowest)
        {
            land.Solid($"{rim}V1960H-30Z", Turf);
            land.Grass(_ => feet + 220, 420, land.Lit(0x74C850));
        }
        else
        {
            land.Patterned($"M-30 {feet}H1110V{feet + 240}H-30Z", Rock, () =>
            {
                for (var x = land.Roll(-30, 20); x < land.Width; x += land.Roll(100, 150))
                    land.Box(x, edge + land.Roll(20, 60), x + land.Roll(80, 110), edge + 190, Rock.Shade(land.Roll(-0.05f, 0.14f)), 30);
            });
            land.Solid($"{rim}V{edge}{string.Concat(Enumerable.Repeat("q-28 34-57 0", 20))}Z", Turf);
        }
        land.Grass(_ => back + 24, 50, land.Lit(0x84CC60), 24);
        land.Put(0, feet - 30, 0.5f, land.Bush);
        land.Put(land.Width, feet - 30, 0.5f, land.Flowers);
    }

    private static void Fall(Land land, float top, float foot)
    {
        land.Ball(540, foot + 14, 112, 38, Water);
        land.Patterned($"M496 {top + 16}Q540 {top - 14} 584 {top + 16}L596 {foot}H484Z", Water, () =>
        {
            for (var i = 0; i < 12; i++)
                land.Line($"M{502 + i % 4 * 25} {land.Roll(top + 10, foot - 30)}v{land.Roll(24, 60)}", 6, Foam.WithAlpha(0.7f));
        });
        for (var i = -2; i <= 2; i++)
            land.Ball(540 + i * 26, foot + 2 - i * i, i % 2 == 0 ? 21 : 16, Foam);
    }

    private static void Tent(Land land)
    {
        land.Solid("M-210 0L-20-290H20L210 0Z", 0xFFB070);
        land.Flat("M-76 0L0-200L76 0Z", 0xA9644A);
        land.Rod("M0-280V-380", 12, Land.Wood);
        land.Solid("M6-384L96-354L6-324Z", 0xFF7F8E);
    }
}
