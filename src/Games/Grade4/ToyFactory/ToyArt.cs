using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The machine and the parts that it takes.</summary>
static class ToyArt
{
    public const int WindowWidth = 800, WindowHeight = 490, WorksWidth = 900, WorksHeight = 306, DoorWidth = 170, DoorHeight = 238;

    private const int BeltHeight = WindowHeight - 20;

    private static readonly Color Plain = 0xFFF8E6, Steel = 0xC9D0EA;

    /// <summary>All have a plain face for their number.</summary>
    public static Picture Gear(int size) => Look.Paint("toy gear", size, size, canvas =>
    {
        canvas.Save();
        GearArt.Gear(size, Tint.Blue).Paint(canvas);
        canvas.Restore();
        canvas.Clay(Brush.Oval(size / 2f, size / 2f, size * 0.285f, size * 0.285f), Plain, 4, 0.5f);
    });

    public static Picture Nut(int width, int height) => Look.Paint("toy nut", width, height, canvas =>
    {
        canvas.Clay(Hexagon(width, height, 2), Tint.Orange.Lower, 14);
        canvas.Clay(Hexagon(width, height, height * 0.11f), Plain, 4, 0.5f);
    });

    /// <summary>Round where a gear or a nut may belong, else in the shape of a nut.</summary>
    public static Picture Slot(int width, int height) => Look.Paint("toy slot", width, height, canvas =>
    {
        SKPath Shape(float inset) => width == height
            ? Brush.Oval(width / 2f, height / 2f, width / 2f - inset, height / 2f - inset)
            : Hexagon(width, height, inset);
        using var edge = Brush.Fill(0x7580CF);
        canvas.DrawPath(Shape(2), edge);
        using var hollow = Brush.Vertical(0, height, 0xB4BBE8, 0xE6E9FB);
        canvas.DrawPath(Shape(10), hollow);
    });

    /// <summary>White until it is lit.</summary>
    public static Picture Light => Look.Paint("toy light", 64, 64, canvas =>
    {
        canvas.Clay(Brush.Oval(32, 32, 31, 31), 0x8E97C8, 4);
        canvas.Clay(Brush.Oval(32, 31, 22, 22), Color.White, 5);
    });

    public static Picture Body(Tint tint) => Look.Paint($"{tint.Name} toy machine", WorksWidth, 640, canvas =>
    {
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Rounded(0, 180, 60, 330, 20), Steel, 10);
            canvas.Clay(Brush.Rounded(0, 380, 60, 530, 20), Steel, 10);
        }, WorksWidth / 2);
        canvas.Clay(Brush.Rounded(22, 60, WorksWidth - 22, 640, 70), tint.Lower, 24);
    });

    /// <summary>One of the moments of a belt that runs down.</summary>
    public static Picture RowBelt(int moment, int moments) => Look.Paint($"toy row belt {moment} of {moments}", 262, BeltHeight, canvas =>
    {
        const float pitch = 46;
        canvas.ClipPath(Brush.Rounded(0, 0, 262, BeltHeight, 20), antialias: true);
        canvas.DrawColor(0xFFCDD2EE);
        using var groove = Brush.Stroke(0xA9B0DA, 7);
        for (var y = (float)moment / moments * pitch; y < BeltHeight; y += pitch)
            canvas.Draw($"M10 {y}H252", groove);
    }, sharpest: 1);

    public static Picture Shutter(Tint tint) => Look.Paint($"{tint.Name} toy shutter", WindowWidth, WindowHeight, canvas =>
    {
        const int slat = 70;
        canvas.ClipPath(Brush.Rounded(0, 0, WindowWidth, WindowHeight, 36), antialias: true);
        using var paint = Brush.Vertical(0, slat, tint.Upper, tint.Lower, tint.Lip);
        for (var y = 0; y < WindowHeight; y += slat)
        {
            canvas.DrawRect(0, 0, WindowWidth, slat + 1, paint);
            canvas.Translate(0, slat);
        }
    }, sharpest: 1);

    public static Picture Works(Tint tint) => Look.Paint($"{tint.Name} toy works", WorksWidth, WorksHeight, canvas =>
    {
        const float middle = WorksWidth / 2f;
        canvas.Clay(Brush.Rounded(0, 0, WorksWidth, WorksHeight, 50), tint.Lower, 22);
        canvas.Clay(Brush.Rounded(middle - DoorWidth - 20, 14, middle + DoorWidth + 20, WorksHeight, 30), Steel, 8);
        using var inside = Brush.Fill(0x2A2450);
        canvas.DrawRoundRect(new(middle - DoorWidth, 34, middle + DoorWidth, 34 + DoorHeight), 16, 16, inside);
        canvas.BothSides(() =>
        {
            foreach (var y in (float[])[40, WorksHeight - 50])
                canvas.Clay(Brush.Oval(44, y, 13, 13), Steel, 3);
        }, middle);
    });

    public static Picture Door => Look.Paint("toy door", DoorWidth, DoorHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, DoorWidth, DoorHeight, 12), Tint.Yellow.Lower, 10);
        using var stripe = Brush.Stroke(Tint.Yellow.Lip.WithAlpha(0.5f), 10);
        for (var y = 46; y < DoorHeight; y += 49)
            canvas.Draw($"M22 {y}H{DoorWidth - 22}", stripe);
    });

    /// <summary>Flat above and below, with a corner at each side; <paramref name="inset"/> lies around it.</summary>
    private static SKPath Hexagon(float width, float height, float inset)
    {
        const float round = 0.11f, slope = 0.22f;
        var slant = height * slope;
        var (left, top, right, bottom) = (inset, inset, width - inset, height - inset);
        SKPoint[] corners =
        [
            new(left + slant, top), new(right - slant, top), new(right, height / 2),
            new(right - slant, bottom), new(left + slant, bottom), new(left, height / 2),
        ];
        return Brush.Path($"M{string.Join('L', corners.Select(Corner))}Z");

        string Corner(SKPoint corner, int i)
        {
            var (from, to) = (Towards(corner, corners[(i + 5) % 6]), Towards(corner, corners[(i + 1) % 6]));
            return $"{from.X} {from.Y}Q{corner.X} {corner.Y} {to.X} {to.Y}";
        }

        SKPoint Towards(SKPoint from, SKPoint to)
        {
            var way = to - from;
            var share = round * height / way.Length;
            return new(from.X + way.X * share, from.Y + way.Y * share);
        }
    }
}
