using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The cells and their tank. Each place has its colour, and a cell carries the ten that it splits into as buds.</summary>
public static class CellArt
{
    public const int TankWidth = CellTank.Width + 70, TankHeight = CellTank.Height + 110;

    /// <summary>Cells are painted at their largest and shown smaller.</summary>
    private const float Painted = 2;

    public static Tint TintOf(CellType kind) => kind switch
    {
        CellType.One => Tint.Pink,
        CellType.Ten => Tint.Indigo,
        CellType.Hundred => Tint.Orange,
        CellType.Hundred_Unbreakable => Tint.Grey,
        _ => Tint.Purple,
    };

    /// <summary>In a full tank.</summary>
    public static float Diameter(CellType kind) => kind.Worth() switch { 1 => 100, 10 => 126, 100 => 162, _ => 250 };

    public static float DigitsY(CellType kind) => Diameter(kind) * (kind == CellType.One ? -0.2f : -0.13f);

    public static TextStyle Digits(CellType kind) =>
        Look.Tile(TintOf(kind)).Letters(kind.Worth() switch { 1 => 46, 10 => 48, 100 => 52, _ => 66 });

    public static Picture Cell(CellType kind, Mood mood) => Ball(kind, mood, Diameter(kind) * Painted, hasMouth: false);

    /// <summary>A small one for the chart and the panel, with a smile in place of its number.</summary>
    public static Picture Icon(CellType kind, float size) => Ball(kind, Mood.Happy, size, hasMouth: true);

    public static Picture Tank(Tint frame) => Look.Paint($"cell tank {frame.Name}", TankWidth, TankHeight, canvas =>
    {
        const float left = 35, right = TankWidth - left, top = 55, bottom = TankHeight - top;
        canvas.Clay(Brush.Rounded(10, 20, TankWidth - 10, TankHeight - 20, 56), frame.Upper, strength: 0.5f);
        using var water = Brush.Vertical(top, bottom, 0xF2FFFF, 0xC4F3F5, 0x93DFEA);
        canvas.DrawPath(Brush.Rounded(left, top - 10, right, bottom + 10, 36), water);
        using var air = Brush.Fill(0xE0FFFFFF);
        canvas.Draw($"M{left} {top}H{right}V100" + string.Concat(Enumerable.Repeat("q-47.5 24 -95 0", 10)) + "Z", air);
        using var weed = Brush.Stroke(0x5546C2A4, 22);
        foreach (var (x, height) in new[] { (95, 110), (150, 70), (800, 60), (865, 125), (925, 85) })
            canvas.Draw($"M{x} {bottom}q-34 -{height / 2} 0 -{height}t0 -{height}t0 -{height}", weed);
        using var mark = Brush.Stroke(0x6040A0B8, 6);
        for (var i = 0; i < 10; i++)
            canvas.Draw($"M{right - 8} {150 + i * 52}h-{(i % 5 == 0 ? 56 : 30)}", mark);
        using var gleam = Brush.Stroke(0xB0FFFFFF, 20);
        canvas.Draw("M80 330L230 140M84 400L120 354", gleam);
        foreach (var y in new[] { 0, bottom })
        {
            canvas.Clay(Brush.Rounded(0, y, TankWidth, y + top, 26), frame.Lower);
            for (var x = 60; x < TankWidth; x += 150)
                canvas.Clay(Brush.Oval(x, y + 26, 10, 10), Tint.Yellow.Upper);
        }
    });

    public static Picture Egg => Look.Paint("cell egg", 120, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M60 4C96 4 116 62 116 96C116 130 90 147 60 147C30 147 4 130 4 96C4 62 24 4 60 4Z"), 0xFFF3D6);
        foreach (var (x, y, kind) in new[] { (44, 48, CellType.One), (84, 78, CellType.Ten), (38, 96, CellType.Hundred) })
            canvas.Clay(Brush.Oval(x, y, 13, 13), TintOf(kind).Upper, strength: 0.3f);
    });

    /// <summary>The egg's cup, with the hose that feeds it.</summary>
    public static Picture Cup(Tint frame) => Look.Paint($"cell egg cup {frame.Name}", 380, 70, canvas =>
    {
        canvas.Limb("M162 60V40Q162 14 186 18T250 56", 22, Tint.Yellow.Lower);
        canvas.Clay(Brush.Path("M216 30H360Q354 60 322 69H254Q222 60 216 30Z"), frame.Upper);
    });

    private static Picture Ball(CellType kind, Mood mood, float size, bool hasMouth) =>
        Look.Paint($"{kind} cell {mood} {hasMouth}", size, size, canvas =>
        {
            canvas.Scale(size / 200);
            var radius = 98;
            if (kind.Parts() is { } part && !hasMouth)
            {
                radius = 82;
                for (var i = 0; i < 10; i++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * i / 10);
                    canvas.Clay(Brush.Oval(100 + 82 * sin, 100 - 82 * cos, 17, 17), TintOf(part).Upper, strength: 0.6f);
                }
            }
            canvas.Clay(Brush.Oval(100, 100, radius, radius), TintOf(kind).Lower.Shade(0.15f));
            if (kind == CellType.Hundred_Unbreakable)
            {
                canvas.Clay(Brush.Rounded(16, 38, 184, 94, 28), Tint.Grey.Upper, strength: 0.6f);
                foreach (var (x, y) in new[] { (32, 66), (168, 66), (100, 20), (64, 174), (100, 183), (136, 174) })
                    canvas.Clay(Brush.Polygon(x, y, 9, 6), Tint.Grey.Lip);
            }
            var isPlain = hasMouth || kind == CellType.One;
            canvas.Eyes(100, isPlain ? 74 : 66, isPlain ? 68 : 56, isPlain ? 24 : 19, mood);
            if (isPlain)
                canvas.Cheeks(100, 116, 124, 15);
            if (hasMouth)
                canvas.Mouth(100, 128, 64, mood);
        });
}
