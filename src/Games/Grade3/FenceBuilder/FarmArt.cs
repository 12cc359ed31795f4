using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The farm's land, its fence and its people. Plots are drawn 100 wide.</summary>
static class FarmArt
{
    public const int Grasses = 4;

    private const float Plot = 100;

    private static readonly Color Wood = 0xFFF6E4, WoodShade = 0xB9783F;

    public static Cast.Creature Farmer { get; } =
        (Animals.Bear with { Name = "farmer bear", Suit = 0x3F7FD0, Chest = Dungarees }).Wearing(Hat.Straw);

    public static Picture? Sheep => Resources.Picture("sheep");

    public static Picture Alien => Cast.Alien(Mood.Surprised, 130);

    /// <summary>It lies over its neighbours' edges a little, so that nothing shines through.</summary>
    public static Picture Grass(int kind, float pitch) => Ground($"farm grass {kind}", pitch, canvas =>
    {
        using var green = Brush.Vertical(0, Plot, 0xA5DB67, 0x8FCB54);
        canvas.DrawRect(0, 0, Plot, Plot, green);
        using var edge = Brush.Stroke(0x5A4C8A2A, 2.5f);
        canvas.DrawRect(0.5f, 0.5f, Plot - 1, Plot - 1, edge);
        using var blade = Brush.Stroke(0x70568F2E, 4);
        foreach (var (x, y) in kind switch
        {
            0 => new[] { (26, 36), (68, 74) },
            1 => [(70, 32), (30, 78)],
            2 => [(48, 54)],
            _ => [(24, 66), (74, 56), (50, 26)],
        })
            canvas.Draw($"M{x - 8} {y - 9}L{x - 3} {y}M{x} {y - 13}V{y}M{x + 8} {y - 9}L{x + 3} {y}", blade);
    });

    public static Picture Soil(float pitch) => Ground("farm soil", pitch, canvas =>
    {
        using var brown = Brush.Vertical(0, Plot, 0xB07A4C, 0x9A6539);
        canvas.DrawRect(0, 0, Plot, Plot, brown);
        using var edge = Brush.Stroke(0x80E0B080, 2.5f);
        canvas.DrawRect(0.5f, 0.5f, Plot - 1, Plot - 1, edge);
        using var furrow = Brush.Stroke(0x60643A1C, 6);
        canvas.Draw("M14 26q18-10 36 0t36 0M14 52q18-10 36 0t36 0M14 78q18-10 36 0t36 0", furrow);
    });

    /// <summary>Pickets along the upper or lower edge of a plot. They stand in the middle of the picture.</summary>
    public static Picture Fence(float pitch) => Pickets($"farm fence {pitch}", pitch, Plot + 24, 88, canvas =>
    {
        foreach (var y in new[] { 24, 34 })
            canvas.Clay(Brush.Rounded(6, y, Plot + 18, y + 5, 2), WoodShade, 2);
        for (var i = 0; i < 6; i++)
            Picket(canvas, 12 + i * Plot / 5, 44);
    });

    /// <summary>A fence along the left or right edge of a plot, seen from its end.</summary>
    public static Picture SideFence(float pitch) => Pickets($"farm side fence {pitch}", pitch, 30, Plot + 88, canvas =>
    {
        canvas.Clay(Brush.Rounded(11, 30, 19, Plot + 30, 3), WoodShade, 2);
        for (var i = 0; i < 5; i++)
            Picket(canvas, 15, 44 + i * Plot / 4);
    });

    private static void Picket(SKCanvas canvas, float x, float foot) =>
        canvas.Clay(Brush.Path($"M{x - 6} {foot}V{foot - 20}L{x} {foot - 28}L{x + 6} {foot - 20}V{foot}Z"), Wood, 2);

    private static Picture Pickets(string name, float pitch, float width, float height, Action<SKCanvas> paint) =>
        Look.Paint(name, width * pitch / Plot, height * pitch / Plot, canvas =>
        {
            canvas.Scale(pitch / Plot);
            paint(canvas);
        });

    /// <summary>The frame around the land.</summary>
    public static Picture Bed(float width, float height) => Look.Paint("farm bed", width + 40, height + 50, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, width + 40, height + 48, 34), 0x5E9A38, strength: 0.6f);
        canvas.Clay(Brush.Rounded(12, 12, width + 28, height + 28, 20), 0x4C842C, 4, strength: 0.4f);
    }, sharpest: 1);

    public static Picture Sign(float width, float height) => Look.Paint("farm sign", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, width, height, 44), WoodShade, 12, strength: 0.6f);
        canvas.Clay(Brush.Rounded(20, 18, width - 20, height - 26, 30), 0xFFFAEE, 6, strength: 0.3f);
    }, sharpest: 1);

    /// <summary>They carry the sign, and what is counted below it.</summary>
    public static Picture Posts(float width, float height) => Look.Paint("farm posts", width, height, canvas =>
    {
        foreach (var x in new[] { width * 0.2f, width * 0.8f })
            canvas.Limb($"M{x} 20V{height - 20}", 34, WoodShade);
    }, sharpest: 1);

    public static Picture AreaSign => Look.Paint("area sign", 72, 72, canvas =>
        canvas.Clay(Brush.Rounded(12, 10, 60, 58, 6), 0xC58A58, 4));

    public static Picture PerimeterSign => Look.Paint("perimeter sign", 72, 72, canvas =>
    {
        canvas.Limb("M14 14H58V58H14Z", 9, Wood);
        foreach (var (x, y) in new[] { (14, 14), (58, 14), (14, 58), (58, 58) })
            canvas.Clay(Brush.Oval(x, y, 9, 9), 0xE0A060, 3);
    });

    private static void Dungarees(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(112, 262, 188, 322, 12), 0x2F62AC, 4);
        canvas.Clay(Brush.Rounded(130, 280, 170, 306, 8), 0x3F7FD0, 3);
    }

    private static Picture Ground(string name, float pitch, Action<SKCanvas> paint) =>
        Look.Paint($"{name} {pitch}", pitch + 1, pitch + 1, canvas =>
        {
            canvas.Scale((pitch + 1) / Plot);
            paint(canvas);
        });
}
