using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>The buildings, and who comes to them.</summary>
static class WatchArt
{
    public const int Margin = 40, HallHeight = 486, DoorHeight = 330, DoorWidth = 116, CarWidth = 480, CarHeight = 270;

    private static readonly Color Stone = 0xFFF1DC, Lamplight = 0xFFE9A8, Glass = 0xFFD27A, Navy = 0x2F4FA8;

    /// <summary>For A and B. None is green or red: they would say what is right.</summary>
    public static readonly Tint[] Colours = [Tint.Pink, Tint.Blue];

    public static readonly Cast.Creature[] Thieves =
        [Burglars.Disguised(Animals.Fox, Colours[0]), Burglars.Disguised(Animals.Cat, Colours[1])];

    public static Cast.Creature Inspector => (Animals.Dog with { Name = "police dog", Suit = Navy }).Wearing(Hat.Explorer);

    /// <summary>One floor. All floors of a building are alike, so it is painted once.</summary>
    public static Picture Floor(CellLayout windows, Tint wall) =>
        Look.Paint($"floor of {windows.Columns} {wall.Name}", windows.Size.X + 2 * Margin, windows.Pitch, canvas =>
        {
            const float halfWidth = 40, top = 12, bottom = 98;
            using var face = Brush.Fill(wall.Lower);
            using var ledge = Brush.Fill(wall.Lip);
            canvas.DrawRect(0, 0, windows.Size.X + 2 * Margin, windows.Pitch, face);
            canvas.DrawRect(0, windows.Pitch - 6, windows.Size.X + 2 * Margin, 6, ledge);
            using var pane = Brush.Vertical(top, bottom, Lamplight, Glass);
            for (var i = 0; i < windows.Columns; i++)
            {
                var x = Margin + (i + 0.5f) * windows.PitchAcross;
                canvas.Clay(Brush.Rounded(x - halfWidth, top, x + halfWidth, bottom, 14), Stone, 6, 0.5f);
                canvas.DrawRoundRect(SKRect.Create(x - halfWidth + 9, top + 9, 2 * halfWidth - 18, bottom - top - 18), 8, 8, pane);
            }
        }, sharpest: 1);

    /// <summary>The ground floor, with a dark hall behind its doors.</summary>
    public static Picture Hall(float width, Tint wall) => Look.Paint($"hall {wall.Name}", width, HallHeight, canvas =>
    {
        const float plinth = 40, half = DoorWidth + 24;
        var middle = width / 2;
        canvas.Clay(Brush.Rounded(0, 0, width, HallHeight, 10), wall.Upper, 10, 0.5f);
        canvas.Clay(Brush.Rounded(0, 0, width, 34, 12), Stone, 6);
        canvas.Clay(Brush.Rounded(0, HallHeight - plinth, width, HallHeight, 8), wall.Lip, 6);
        using var pane = Brush.Vertical(120, 330, Lamplight, Glass);
        for (var away = 290f; away < middle - 90; away += 260)
            foreach (var x in new[] { middle - away, middle + away })
            {
                canvas.Clay(Brush.Rounded(x - 96, 120, x + 96, 360, 26), Stone, 8, 0.5f);
                canvas.DrawRoundRect(SKRect.Create(x - 82, 134, 164, 212), 16, 16, pane);
            }
        canvas.Clay(Brush.Rounded(middle - half, 84, middle + half, HallHeight + 40, 70), Stone, 10);
        using var dark = Brush.Vertical(HallHeight - DoorHeight, HallHeight, 0x2A2356, 0x4A4184);
        canvas.DrawRect(middle - DoorWidth, HallHeight - DoorHeight, 2 * DoorWidth, DoorHeight, dark);
    }, sharpest: 1);

    public static Picture Door(bool isLeft) => Look.Paint($"watched door {isLeft}", DoorWidth, DoorHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 1, DoorWidth - 1, DoorHeight - 1, 8), 0x9C6236, 9);
        canvas.Clay(Brush.Rounded(22, 26, DoorWidth - 22, 150, 10), Glass, 5, 0.5f);
        canvas.Clay(Brush.Rounded(22, 190, DoorWidth - 22, DoorHeight - 26, 10), 0x84502A, 5, 0.5f);
        var handle = isLeft ? DoorWidth - 15 : 15;
        canvas.Clay(Brush.Oval(handle, 176, 9, 9), 0xFFC93D, 3);
    });

    /// <summary>Heads left.</summary>
    public static Picture PoliceCar => Look.Paint("watch police car", CarWidth, CarHeight, canvas =>
    {
        canvas.Shadow(CarWidth / 2, CarHeight - 12, CarWidth - 20);
        canvas.Clay(Brush.Rounded(214, 8, 258, 44, 12), 0x3E8DF0, 6);
        canvas.Clay(Brush.Rounded(258, 8, 302, 44, 12), 0xF0455E, 6);
        canvas.Clay(Brush.Path("M104 140L160 56Q170 38 192 38H336Q358 38 368 56L420 140Z"), Color.White, 14);
        foreach (var window in new[] { "M140 132L184 64H242V132Z", "M258 132V64H334L380 132Z" })
            canvas.Clay(Brush.Path(window), 0x9CCBF2, 5, 0.5f);
        canvas.Clay(Brush.Rounded(12, 118, CarWidth - 12, 224, 40), Navy, 16);
        canvas.Clay(Brush.Rounded(150, 124, 350, 218, 12), Color.White, 8);
        canvas.Clay(Brush.Polygon(250, 172, 36, 5, 0.55f, 0.2f), 0xFFC93D, 6);
        canvas.Clay(Brush.Oval(34, 156, 16, 16), 0xFFE9A0, 5);
        foreach (var x in new[] { 106, 384 })
        {
            canvas.Clay(Brush.Oval(x, 220, 42, 42), 0x3A3F5C, 9);
            canvas.Clay(Brush.Oval(x, 220, 18, 18), 0xD5DAF0, 5);
        }
    });
}
