using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>A ring of steel in an evening meadow, and what lies behind it.</summary>
static class GateArt
{
    /// <summary>The ring's middle in <see cref="Ring"/>, from the left and from the top.</summary>
    public const int Middle = 330;

    public const int Height = 720, Opening = 424, Radius = 244;

    private const int Thick = 84, Lamps = 8;

    private static readonly Color Steel = 0x4A5FA8, Dark = 0x26326E, Lamp = 0xFFA63A;

    public static Cast.Creature Traveller => Animals.Fox with
    {
        Name = "gate traveller", Suit = 0x2B3F8F, Gloves = 0xFF932A, Hat = Hat.Explorer,
    };

    public static Picture Ring => Look.Paint("star gate", 2 * Middle, Height, canvas =>
    {
        canvas.Shadow(Middle, Height - 24, 640);
        canvas.Clay(Brush.Path($"M70 {Height - 16}L150 540H510L590 {Height - 16}Z"), Dark, 14);
        var circle = $"M{Middle} {Middle - Radius}A{Radius} {Radius} 0 1 1 {Middle - 0.1f} {Middle - Radius}Z";
        canvas.Clay(Brush.Thick(circle, Thick), Steel, 16);
        using (var groove = Brush.Stroke(Dark, 10))
            canvas.DrawCircle(Middle, Middle, Radius - 26, groove);
        for (var i = 0; i < Lamps; i++)
            using (new SKAutoCanvasRestore(canvas))
            {
                canvas.RotateDegrees(360f / Lamps * i, Middle, Middle);
                canvas.Translate(Middle, Middle - Radius);
                canvas.Clay(Brush.Path("M-34-44H34L18 8H-18Z"), Dark, 6);
                // The uppermost is where the key belongs.
                if (i > 0)
                    canvas.Clay(Brush.Path("M-20-32H20L0 0Z"), Lamp, 4);
            }
        // A sill to stand on.
        canvas.Clay(Brush.Rounded(130, 548, 530, 596, 16), Steel.Shade(0.14f), 10);
    });

    /// <summary>Who lives there, and the colours of the place.</summary>
    public sealed record World(string Somebody, uint Sky, uint Light, uint Planet, uint Hills, uint Field);

    /// <summary>The worlds behind the gate. Each question leads to another one.</summary>
    public static readonly World[] Worlds =
    [
        new("sauropod", 0x57D9E8, 0xFFF6C8, 0xFF9FC0, 0xF2DC7A, 0xC9D45A), new("t-rex", 0xFF8A5C, 0xFFE08A, 0xC04A78, 0xB8683C, 0x8C4A34),
        new("octopus", 0x2B5FD0, 0x7FE6F0, 0xFFC24A, 0x3FA8C8, 0x2A7FA8), new("mammoth", 0x8FB8F0, 0xF4FBFF, 0x8F7FE0, 0xD4ECFF, 0xFFFFFF),
        new("dragon", 0x4A2F96, 0xF08FC8, 0x7FE0B8, 0x8A5AC8, 0x6A42A8),
    ];

    public static Picture Behind(World world) => Look.Paint($"world of the {world.Somebody}", Opening, Opening, canvas =>
    {
        const float middle = Opening / 2f;
        using var hole = Brush.Oval(middle, middle, middle, middle);
        canvas.ClipPath(hole, antialias: true);
        using (var sky = Brush.Vertical(0, Opening, world.Sky, world.Light))
            canvas.DrawRect(0, 0, Opening, Opening, sky);
        canvas.Clay(Brush.Oval(112, 120, 46, 46), world.Planet, 8);
        using (var rings = Brush.Stroke(0xFFE27A, 10))
            canvas.Draw("M44 146Q112 150 180 92", rings);
        canvas.Clay(Brush.Path("M-20 330Q90 220 190 300T440 270V440H-20Z"), world.Hills, 10, 0.5f);
        canvas.Clay(Brush.Path("M-20 380Q140 310 260 350T440 340V440H-20Z"), world.Field, 10, 0.5f);
    });

    /// <summary>The six blades that close the gate.</summary>
    public static Picture Iris => Look.Paint("star gate iris", Opening, Opening, canvas =>
    {
        const float middle = Opening / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle, middle), 0x33469C, 10);
        using var edge = Brush.Stroke(0x7F93E6, 9);
        for (var i = 0; i < 6; i++)
            using (new SKAutoCanvasRestore(canvas))
            {
                canvas.RotateDegrees(60 * i, middle, middle);
                canvas.Draw($"M{middle} {middle - 46}Q{middle + 130} {middle - 60} {middle + 150} {middle - 146}", edge);
            }
        canvas.Clay(Brush.Polygon(middle, middle, 52, corners: 6), Dark, 6);
        canvas.Clay(Brush.Oval(middle, middle, 22, 22), Lamp, 6);
    });

    public static Picture Plate => Look.Paint("star gate plate", 190, 60, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 22, 188, 58, 18), Dark, 6);
        canvas.Clay(Brush.Rounded(22, 4, 168, 38, 16), Lamp, 8);
    });
}
