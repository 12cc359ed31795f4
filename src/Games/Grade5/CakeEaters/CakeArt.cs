using System.Text;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>A garden party. Cake, ghosts and lines are seen from a little above, so each has a round top.</summary>
static class CakeArt
{
    private const float Width = 400, Top = 30, Edge = 6;

    private const float Left = Edge, Right = Width - Edge, Middle = Width / 2, Radius = Middle - Edge;

    private static readonly Color Sponge = 0x8F5532, Cream = 0xFFF4E2, Lit = 0xFF932A;

    public static Place Garden => Backdrops.Meadow(seed: 12).With("garden party", land =>
    {
        land.Bunting(320, 70);
        foreach (var (side, inset, y, size) in new[]
                 {
                     (Side.One, 150, 1490, 2.2f), (Side.One, 330, 1560, 1.6f), (Side.Other, 170, 1540, 2.6f), (Side.Other, 400, 1470, 1.5f),
                 })
            land.Put(land.X(side, inset), y, size, land.Gift);
    });

    public static IReadOnlyList<Cast.Creature> Eaters { get; } =
    [
        .. from animal in new[]
           {
               Animals.Bear, Animals.Rabbit, Animals.Pig, Animals.Monkey, Animals.Elephant, Animals.Lion, Animals.Frog, Animals.Panda,
           }
           select animal with { Name = $"{animal.Name} with a napkin", Chest = Napkin },
    ];

    /// <summary>Of any height. Whatever lies on it hides its top.</summary>
    public static Picture Slice(float height, bool isLit = false) => Round($"cake slice{(isLit ? ", lit" : "")}", height, canvas =>
    {
        var depth = Math.Min(10, height * 0.3f);
        canvas.Clay(Body(height), isLit ? Lit : Sponge, depth);
        canvas.Clay(Icing(Math.Min(30, height * 0.34f)), isLit ? Lit.Shade(0.4f) : Cream, depth / 2, strength: 0.6f);
        var top = isLit ? Lit.Shade(0.25f) : Cream.Shade(-0.08f);
        canvas.Clay(Brush.Oval(Middle, Edge + Top, Radius - 12, Top - 6), top, 4, strength: 0.5f);
    });

    /// <summary>Where a slice has been: no more than a breath of it. Every second one is darker, so the slices can be counted.</summary>
    public static Picture Ghost(float height, bool isDark) => Round($"cake ghost{(isDark ? ", dark" : "")}", height, canvas =>
    {
        using var body = Body(height);
        using var air = Brush.Fill(isDark ? 0x688A6AD0u : 0x90FFFFFFu);
        canvas.DrawPath(body, air);
        using var line = Brush.Stroke(Color.White, 6);
        line.PathEffect = SKPathEffect.CreateDash([16, 15], 0);
        canvas.DrawPath(body, line);
    });

    /// <summary>The cuts across a slice that make this many parts of it.</summary>
    public static Picture Lines(float height, int parts) => Round($"cake in {parts}", height, canvas =>
    {
        var thickness = Math.Min(5, height / parts * 0.3f);
        using var edge = Brush.Stroke(0xC03A1D5C, thickness * 2);
        using var line = Brush.Stroke(0xFFE36B, thickness);
        for (var i = 1; i < parts; i++)
        {
            var y = Edge + Top + height * i / parts;
            var cut = FormattableString.Invariant($"M{Left} {y}A{Radius} {Top} 0 0 0 {Right} {y}");
            canvas.Draw(cut, edge);
            canvas.Draw(cut, line);
        }
    });

    public static Picture Stand => Look.Paint("cake stand", 520, 130, canvas =>
    {
        canvas.Clay(Brush.Path("M200 50H320Q310 90 350 122H170Q210 90 200 50Z"), 0x58B8DC, 10);
        canvas.Clay(Brush.Oval(260, 46, 256, 42), 0x58B8DC, 8);
        canvas.Clay(Brush.Oval(260, 38, 240, 34), 0xCFF0FA, 6);
    });

    public static Picture Table => Look.Paint("garden table", 1060, 420, canvas =>
    {
        const int check = 53;
        // Its hem hangs in waves.
        var hem = string.Concat(Enumerable.Repeat("q-35 24-70 0q-35-24-70 0", 7));
        using var cloth = Brush.Path($"M60 6H1000L1056 90V400H1020{hem}H4V90Z");
        canvas.Clay(new SKPath(cloth), 0xFFF8EE, 12, strength: 0.6f);
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        using var stripe = Brush.Fill(0x38E0506A);
        for (var x = 4; x < 1060; x += 2 * check)
            canvas.DrawRect(x, 90, check, 340, stripe);
        for (var y = 90; y < 420; y += 2 * check)
            canvas.DrawRect(0, y, 1060, check, stripe);
        canvas.Restore();
    }, sharpest: 1);

    /// <summary>A raccoon's arm, as long as it takes to stay out of sight. Its paw is the picture's middle.</summary>
    public static Picture Thief => Look.Paint("cake thief", 1300, 150, canvas =>
    {
        const uint fur = 0x8A90A8;
        canvas.Limb("M10 75H620", 64, fur);
        using var ring = Brush.Stroke(0x4A4E68, 34);
        foreach (var x in new[] { 330, 430, 530 })
            canvas.Draw($"M{x} 60V90", ring);
        canvas.Clay(Brush.Oval(650, 75, 62, 56), 0x4A4E68, 10);
        foreach (var (x, y) in new[] { (694, 34), (716, 62), (714, 94), (688, 120) })
            canvas.Clay(Brush.Oval(x, y, 24, 17), 0x4A4E68, 5);
    });

    private static void Napkin(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M96 244Q150 270 204 244L196 322Q150 346 104 322Z"), 0xFFFFFF, 5);
        canvas.Limb("M124 300H176", 8, 0xFF7A96);
    }

    private static Picture Round(string name, float height, Action<SKCanvas> paint) =>
        Look.Paint(FormattableString.Invariant($"{name} {height:0.0}"), Width, height + 2 * (Top + Edge), paint);

    private static SKPath Body(float height) => Brush.Path(FormattableString.Invariant(
        $"M{Left} {Edge + Top}a{Radius} {Top} 0 0 1 {2 * Radius} 0v{height}a{Radius} {Top} 0 0 1 {-2 * Radius} 0Z"));

    /// <summary>The icing on a cake. It runs down over the edge.</summary>
    private static SKPath Icing(float drip)
    {
        var outline = new StringBuilder(FormattableString.Invariant($"M{Left} {Edge + Top}A{Radius} {Top} 0 0 1 {Right} {Edge + Top}"));
        for (var x = Right; x >= Left; x -= 4)
        {
            var across = (x - Middle) / Radius;
            var y = Edge + Top + Top * MathF.Sqrt(Math.Max(0, 1 - across * across)) + drip * (0.6f + 0.4f * MathF.Sin(x * 0.11f));
            outline.Append(FormattableString.Invariant($"L{x:0.0} {y:0.0}"));
        }
        return Brush.Path($"{outline}Z");
    }
}
