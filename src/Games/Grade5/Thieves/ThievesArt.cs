using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The building, who hides in it, and who comes to fetch them.</summary>
static class ThievesArt
{
    public const int FrontWidth = 880, FrontHeight = 904, DoorHeight = 176, Doorway = -150, AirshipWidth = 520, AirshipHeight = 340;

    private static readonly Color Navy = 0x2F4FA8, Hull = 0xF4F7FF, Gold = 0xFFC93D, Glass = 0xCFE9FB, Frame = 0xFFFDF6;

    /// <summary>None is green or red: they would say what is right.</summary>
    public static readonly Tint[] Colours = [Tint.Pink, Tint.Blue, Tint.Orange, Tint.Purple, Tint.Teal];

    public static readonly Cast.Creature[] Thieves =
    [
        .. new[] { Animals.Cat, Animals.Mouse, Animals.Rabbit, Animals.Monkey, Animals.Pig }.Zip(Colours, Burglars.Disguised),
    ];

    public static Cast.Creature Inspector => (Animals.Owl with { Name = "inspector" }).Wearing(Hat.Explorer);

    public static Cast.Creature Captain => (Animals.Bear with { Name = "police captain", Suit = Navy }).Wearing(Hat.Captain);

    public static Picture Found => Look.Right(84);

    public static Picture Missed => Look.Wrong(84);

    public static Picture Portrait(int thief, int size) => Burglars.Portrait(Thieves[thief], Colours[thief], size);

    /// <summary>Nobody has looked at this one yet.</summary>
    public static Picture Hidden(int size) => Look.Paint("hidden thief", size, size, canvas =>
    {
        canvas.Clay(Brush.Oval(size / 2f, size / 2f, size * 0.48f, size * 0.48f), 0x6C76B4, size * 0.05f);
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(size / 200f);
        using var shade = Brush.Fill(0x3A4180);
        canvas.Draw("M-56 62C-56 20-30 8 0 8C30 8 56 20 56 62Z", shade);
        canvas.DrawCircle(0, -22, 36, shade);
        canvas.Draw("M-52-34H52V-24H-52ZM-34-34C-34-70 34-70 34-34Z", shade);
    });

    /// <summary>A window for each place.</summary>
    public static Picture Windows(CellLayout layout) => Cells("windows", layout, canvas =>
    {
        var half = layout.Pitch * 0.41f;
        using var glass = Brush.Fill(Glass);
        foreach (var place in layout.Cells.Select(layout.PlaceOf))
        {
            var pane = new SKRect(place.X - half, -place.Y - half, place.X + half, half - place.Y);
            canvas.Clay(Brush.Rounded(pane.Left, pane.Top, pane.Right, pane.Bottom, half * 0.3f), Frame, half * 0.14f, 0.5f);
            pane.Inflate(-half * 0.22f, -half * 0.22f);
            canvas.DrawRoundRect(pane, half * 0.2f, half * 0.2f, glass);
        }
    });

    /// <summary>Lines that cross at each place.</summary>
    public static Picture Lattice(CellLayout layout) => Cells("lattice", layout, canvas =>
    {
        var (reach, last) = (layout.Size / 2, (layout.Size - new System.Numerics.Vector2(layout.Pitch)) / 2);
        canvas.Clay(Brush.Rounded(-reach.X + 4, -reach.Y + 4, reach.X - 4, reach.Y - 4, layout.Pitch * 0.3f), Glass, 6, 0.4f);
        using var line = Brush.Stroke(0x7FA6D8, layout.Pitch * 0.05f);
        using var knot = Brush.Fill(0x5A83C4);
        for (var x = -last.X; x <= last.X + 1; x += layout.Pitch)
            canvas.DrawLine(x, -reach.Y + 8, x, reach.Y - 8, line);
        for (var y = -last.Y; y <= last.Y + 1; y += layout.Pitch)
            canvas.DrawLine(-reach.X + 8, y, reach.X - 8, y, line);
        foreach (var place in layout.Cells.Select(layout.PlaceOf))
            canvas.DrawCircle(place.X, -place.Y, layout.Pitch * 0.085f, knot);
    });

    /// <summary>Walls, roof and ground floor, with a dark doorway.</summary>
    public static Picture Front(Tint wall) => Look.Paint($"thieves' building {wall.Name}", FrontWidth, FrontHeight, canvas =>
    {
        const float top = 4, ledge = 716;
        var (face, stone) = (Color.Lerp(wall.Upper, wall.Lower, 0.45f), Color.Lerp(wall.Upper, 0xFFFFFF, 0.35f));
        canvas.Clay(Brush.Rounded(8, top, FrontWidth - 8, FrontHeight - 2, 34), face, 16);
        canvas.Clay(Brush.Rounded(0, ledge, FrontWidth, ledge + 20, 10), stone, 5);
        foreach (var x in (float[])[92, 500, 640, 780])
        {
            canvas.Clay(Brush.Rounded(x - 52, ledge + 50, x + 52, FrontHeight - 34, 16), Frame, 6, 0.5f);
            using var pane = Brush.Fill(0x6C86C8);
            canvas.DrawRoundRect(SKRect.Create(x - 40, ledge + 62, 80, FrontHeight - ledge - 108), 8, 8, pane);
        }
        canvas.Clay(Brush.Rounded(0, FrontHeight - 24, FrontWidth, FrontHeight, 8), stone, 5);
        var left = FrontWidth / 2f + Doorway - 100;
        canvas.Clay(Brush.Rounded(left - 18, FrontHeight - DoorHeight - 12, left + 218, FrontHeight, 14), stone, 6);
        using var dark = Brush.Vertical(FrontHeight - DoorHeight, FrontHeight, 0x2A2356, 0x4A4184);
        canvas.DrawRect(left, FrontHeight - DoorHeight, 200, DoorHeight, dark);
    }, sharpest: 1);

    public static Picture Door(Tint wall, bool isLeft) => Look.Paint($"door wing {wall.Name} {isLeft}", 100, DoorHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 1, 99, DoorHeight - 1, 8), wall.Lip, 7);
        canvas.Clay(Brush.Rounded(18, 20, 82, 96, 8), Glass, 4, 0.5f);
        canvas.Clay(Brush.Rounded(isLeft ? 78 : 10, 104, isLeft ? 90 : 22, 136, 6), Gold, 3);
    });

    public static Picture Blind(int width, int height) => Look.Paint("rolling blind", width, height, canvas =>
    {
        const int slats = 12;
        var high = (float)height / slats;
        for (var i = 0; i < slats; i++)
            canvas.Clay(Brush.Rounded(0, i * high, width, (i + 1) * high - 2, 12), 0x7C86C4, 7, 0.6f);
    }, sharpest: 1);

    /// <summary>Heads left. It is large enough to hide whom it takes along.</summary>
    public static Picture Airship => Look.Paint("police airship", AirshipWidth, AirshipHeight, canvas =>
    {
        foreach (var fin in new[] { "M430 96L500 20Q514 10 514 30V110Z", "M430 156L500 226Q514 236 514 216V140Z" })
            canvas.Clay(Brush.Path(fin), Navy, 9);
        canvas.Limb("M190 210L200 262M330 210L320 262", 9, 0x6B6F9A);
        canvas.Clay(Brush.Path("M146 252H374Q372 334 320 334H200Q148 334 146 252Z"), Navy, 12);
        for (var x = 190; x <= 330; x += 70)
            canvas.Clay(Brush.Oval(x, 290, 21, 21), 0xFFE9A0, 4);
        canvas.Clay(Brush.Oval(246, 126, 238, 114), Hull, 18);
        canvas.Save();
        using (var hull = Brush.Oval(246, 126, 234, 110))
            canvas.ClipPath(hull, antialias: true);
        using (var stripe = Brush.Fill(Navy))
            canvas.DrawRect(0, 150, AirshipWidth, 30, stripe);
        canvas.Restore();
        canvas.Clay(Brush.Polygon(226, 112, 70, 5, 0.55f, 0.2f), Gold, 10);
        canvas.Clay(Brush.Rounded(216, 4, 256, 26, 10), 0xF0455E, 5);
        canvas.Clay(Brush.Rounded(256, 4, 296, 26, 10), 0x3E8DF0, 5);
    });

    private static Picture Cells(string name, CellLayout layout, Action<SKCanvas> paint) =>
        Look.Paint($"{name} {layout.Pitch}", layout.Size.X, layout.Size.Y, canvas =>
        {
            canvas.Translate(layout.Size.X / 2, layout.Size.Y / 2);
            paint(canvas);
        }, sharpest: 1);
}
