using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>A museum's hall, the painting behind its shutters, and the machine below it.</summary>
static class MuseumArt
{
    public const int CaseWidth = 640, CaseHeight = 344, OpeningWidth = 560, OpeningHeight = 264;
    public const int SlotWidth = 1024, SlotHeight = 160, CabinetWidth = 1056;

    private const uint Gold = 0xF5BE4A, Steel = 0x8F9DCB, Dark = 0x343B70;

    /// <summary>What may be painted there.</summary>
    public static readonly string[] Subjects =
        ["sunflower", "sailing-boat", "castle", "unicorn", "peacock", "t-rex", "volcano", "elephant"];

    public static Cast.Creature Curator => Animals.Owl with
    {
        Name = "curator owl",
        Suit = 0x7A3E9D,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M122 236L150 288L178 236Z"), 0xFFFFFF, 3);
            canvas.Clay(Brush.Path("M150 252L122 238V270ZM150 252L178 238V270Z"), 0xE8455A, 4);
        },
    };

    /// <summary>The floor begins behind the curator's feet, and a carpet leads to the painting.</summary>
    public static Place Hall => new("museum hall", 2, land =>
    {
        const float floor = 806;
        land.Wall();
        land.Wallpaper();
        land.Boards(floor, 0xE2AE78);
        land.Band(floor - 30, floor, Land.Cream, Land.Cream);
        var (middle, bottom) = (land.Width / 2, land.Height);
        land.Flat($"M{middle - 250} {floor + 60}H{middle + 250}L{middle + 470} {bottom}H{middle - 470}Z", 0xE8A23E);
        land.Flat($"M{middle - 226} {floor + 60}H{middle + 226}L{middle + 432} {bottom}H{middle - 432}Z", 0xD9545F);
        foreach (var side in new[] { -1, 1 })
        {
            var (near, far) = (middle + side * 330, middle + side * 500);
            land.Rod($"M{near} 1010Q{middle + side * 380} 1190 {middle + side * 420} 1170T{far} 1450", 14, 0xB0405A);
            foreach (var (x, y, size) in new[] { (330, 1130, 0.9f), (420, 1310, 1.1f), (500, 1600, 1.3f) })
                land.Put(middle + side * x, y, size, () =>
                {
                    land.Rod("M0-10V-120", 16, 0xF0C050);
                    land.Ball(0, -130, 17, 0xF0C050);
                    land.Ball(0, -6, 36, 12, 0xF0C050);
                });
        }
    });

    /// <summary>Around the painting.</summary>
    public static Picture Frame => Look.Paint("painting frame", CaseWidth, CaseHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, CaseWidth - 2, CaseHeight - 2, 30), Gold, 16);
        const float side = (CaseWidth - OpeningWidth) / 2f, top = (CaseHeight - OpeningHeight) / 2f;
        using var sky = Brush.Vertical(top, top + OpeningHeight, 0x9ADCF7, 0xFFF3D0);
        canvas.DrawRect(side, top, OpeningWidth, OpeningHeight, sky);
        using var ground = Brush.Fill(0x9CCF74);
        var (end, bottom) = (CaseWidth - side, top + OpeningHeight);
        canvas.Draw($"M{side} {top + 190}Q{CaseWidth / 2} {top + 150} {end} {top + 200}V{bottom}H{side}Z", ground);
    });

    public static Picture Shutter => Look.Paint("painting shutter", OpeningWidth / 2f, OpeningHeight, canvas =>
    {
        for (var x = 0; x < OpeningWidth / 2; x += 40)
            canvas.Clay(Brush.Rounded(x, 0, x + 40, OpeningHeight, 6), Steel, 6);
    });

    /// <summary>The machine's body. Its foot has room for the cogs.</summary>
    public static Picture Cabinet(int height) => Look.Paint($"division cabinet {height}", CabinetWidth, height, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, CabinetWidth - 2, height - 2, 44), 0xC9D2F6, 14));

    /// <summary>Behind one slot.</summary>
    public static Picture Slot => Look.Paint("division slot", SlotWidth, SlotHeight, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, SlotWidth - 2, SlotHeight - 2, 34), 0x5B66A8, 12));

    public static Picture Strip(int width) => Look.Paint($"product strip {width}", width, 124, canvas =>
    {
        using var round = Brush.Vertical(0, 124, 0xC9C6EC, Color.White, Color.White, 0xD8D4F4);
        canvas.DrawRoundRect(new(0, 0, width, 124), 24, 24, round);
        using var edge = Brush.Stroke(Dark, 4);
        canvas.DrawRoundRect(new(2, 2, width - 2, 122), 22, 22, edge);
    });

    /// <summary>Over a wheel that isn't open yet.</summary>
    public static Picture Cover(int width) => Look.Paint($"slot cover {width}", width, 132, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, width, 132, 26), Steel, 10);
        using var groove = Brush.Stroke(0x7683B5, 6);
        foreach (var y in new[] { 40, 66, 92 })
        {
            canvas.DrawLine(40, y, width / 2f - 70, y, groove);
            canvas.DrawLine(width / 2f + 70, y, width - 40, y, groove);
        }
    });

    public static Picture Alarm => Look.Paint("museum alarm", 110, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M15 70V50A40 40 0 0 1 95 50V70Z"), 0xFF4B4B, 12);
        canvas.Clay(Brush.Rounded(4, 66, 106, 88, 8), Dark, 5);
    });

    /// <summary>1234 ÷ 3 = 411 R 1</summary>
    public static string Written(Division division) =>
        Sums.Write($"{division.Dividend} / {division.Divisor}={division.Quotient}")
        + (division.Remainder > 0 ? $" R {division.Remainder}" : "");
}
