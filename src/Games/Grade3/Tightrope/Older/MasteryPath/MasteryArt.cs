using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The land that the mastery path runs through, in the map's own units with y up.</summary>
static class MasteryArt
{
    public const int Width = 1080, Top = 1180, Bottom = -1980, Strip = 790, PlanetSize = 1300, CloudsHeight = 1740;

    /// <summary>How many steps lie between two landmarks.</summary>
    public const int Steps = 3;

    private static readonly Vector3[] Landmarks =
        [new(-150, -1560, 0), new(150, -1200, 0), new(-150, -800, 0), new(150, -330, 0), new(-150, 120, 0), new(120, 560, 0)];

    /// <summary>All places of the path. Each landmark but the first has a sign.</summary>
    public static Vector3[] Places { get; } =
        [.. Enumerable.Range(0, Spans * Steps + 1).Select(i => Kit.OnPath(Landmarks, i / (float)(Spans * Steps)))];

    private static int Spans => Landmarks.Length - 1;

    /// <summary>From top to bottom.</summary>
    public static IEnumerable<Picture> Strips()
    {
        for (var top = 0; top < Top - Bottom; top += Strip)
        {
            var from = top;
            yield return Look.Paint($"mastery map from {from}", Width, Strip, canvas =>
            {
                canvas.Translate(0, -from);
                Paint(new(canvas, Width, Top - Bottom, 3, Daylight.Afternoon));
            }, sharpest: 1);
        }
    }

    public static Picture Clouds => Look.Paint("mastery clouds", Width, CloudsHeight, canvas =>
    {
        const int foot = CloudsHeight - 120;
        var land = new Land(canvas, Width, CloudsHeight, 4, Daylight.Afternoon);
        using (var mist = Brush.Vertical(0, foot, 0xFFFFF3D8, 0xFFFFFAEC))
            canvas.DrawRect(0, 0, Width, foot, mist);
        for (var y = 120; y < foot; y += 110)
            for (var x = -40f; x < Width + 120; x += 210)
                land.Cloud(x + land.Roll(-40, 40), y + land.Roll(-16, 16), land.Roll(200, 250), land.Pick(0xFFFFFF, 0xFFF6E0, 0xFFEDD0));
        using var puff = Brush.Fill(0xFFF6E2);
        for (var x = 0; x <= Width; x += 120)
            canvas.DrawOval(x, foot, 92, x % 240 == 0 ? 84 : 60, puff);
    }, sharpest: 1);

    public static Picture Planet => Look.Paint("mastery planet", PlanetSize, PlanetSize, canvas =>
    {
        const float middle = PlanetSize / 2;
        canvas.Glow(middle, middle, middle, middle, 0x60FFD98A);
        canvas.Clay(Brush.Oval(middle, middle, middle - 30, middle - 30), 0xF2A65A, 60);
        foreach (var (x, y, radius) in new[] { (260f, 420f, 90f), (980f, 330f, 70f), (1010f, 840f, 110f), (330f, 930f, 80f) })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.8f), 0xE08F48, 14);
    }, sharpest: 1);

    private static void Paint(Land land)
    {
        land.Band(0, land.Height, 0xC9E08A, 0x9CCB6A, 0x8FBF5A);
        for (var i = 0; i < 9; i++)
            land.Hills(i * 350 + 60, 46, i % 2 == 0 ? 0xB9DB7Eu : 0xA6D070u, i % 2 == 0 ? 0x9CCB66u : 0x8FC25Cu);
        using (var edge = Brush.Stroke(0xC79A5A, 96))
            land.Canvas.Draw(Road(), edge);
        using (var road = Brush.Stroke(0xF7DDA4, 78))
            land.Canvas.Draw(Road(), road);
        // They stand at the sides, where the path never comes.
        for (var y = 300; y < land.Height; y += 430)
        {
            land.Put(land.Roll(50, 100), y, 0.55f, land.Tree);
            land.Put(Width - land.Roll(50, 100), y + 210, 0.55f, land.Tree);
            land.Put(Width - land.Roll(60, 140), y, 0.8f, land.Flowers);
        }
    }

    private static string Road()
    {
        var points = Enumerable.Range(0, 101).Select(static i => Kit.OnPath(Landmarks, i / 100f));
        return "M" + string.Join('L', points.Select(static at => FormattableString.Invariant($"{at.X + Width / 2:0} {Top - at.Y:0}")));
    }
}
