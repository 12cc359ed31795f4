using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>A museum's hall, and the machine with the painting behind its slots.</summary>
static class MuseumArt
{
    public const int SlotWidth = 1024, SlotHeight = 160, CabinetWidth = 1056;

    private const uint Steel = 0x8F9DCB, Dark = 0x343B70;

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
        land.Put(middle + 170, 716, 1.3f, land.Window);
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

    /// <summary>The painting without its subject.</summary>
    public static Picture Landscape(int height) => Look.Paint($"painted landscape {height}", SlotWidth, height, canvas =>
    {
        using var frame = Brush.Rounded(0, 0, SlotWidth, height, 34);
        canvas.ClipPath(frame, antialias: true);
        using var sky = Brush.Vertical(0, height, 0x7CCBF5, 0xFFF0C4, 0xFFF0C4);
        canvas.DrawRect(0, 0, SlotWidth, height, sky);
        canvas.Clay(Brush.Oval(850, 130, 74, 74), 0xFFD24D, 10);
        foreach (var (x, y) in new[] { (190, 130), (560, 90) })
            canvas.Clay(Brush.Path($"M{x - 90} {y + 40}a40 40 0 0 1 20-72a60 60 0 0 1 112-10a42 42 0 0 1 48 82Z"), Color.White, 8);
        Hill(0x8CCB74, 250, 420);
        Hill(0x5FB35E, 130, 230);
        foreach (var (i, x) in new[] { 90, 210, 330, 700, 830, 950 }.Index())
            canvas.Clay(Brush.Oval(x, height - 44 - i % 2 * 26, 17, 17), (i % 2 == 0 ? Tint.Pink : Tint.Yellow).Lower, 5);

        void Hill(Color color, int low, int high) => canvas.Clay(Brush.Path(
            $"M-20 {height}V{height - low}Q230 {height - high} 540 {height - low}T1050 {height - low - 40}V{height}Z"), color, 10);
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

    /// <summary>Over a slot that isn't open yet.</summary>
    public static Picture Cover => Look.Paint("slot cover", SlotWidth, SlotHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, SlotWidth, SlotHeight, 34), Steel, 12);
        using var groove = Brush.Stroke(0x7683B5, 6);
        foreach (var y in new[] { 46, 80, 114 })
        {
            canvas.DrawLine(50, y, SlotWidth / 2f - 90, y, groove);
            canvas.DrawLine(SlotWidth / 2f + 90, y, SlotWidth - 50, y, groove);
        }
    });

    public static Picture Alarm => Look.Paint("museum alarm", 110, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M15 70V50A40 40 0 0 1 95 50V70Z"), 0xFF4B4B, 12);
        canvas.Clay(Brush.Rounded(4, 66, 106, 88, 8), Dark, 5);
    });

    /// <summary>1234 ÷ 3 = 411 R 1</summary>
    public static string Written(Division division) => $"{WrittenTask(division)} {WrittenAnswer(division)}";

    public static string WrittenTask(Division division) => Sums.Write($"{division.Dividend} / {division.Divisor}");

    public static string WrittenAnswer(Division division) => Sums.Write($"={division.Quotient}")
        + (division.Remainder > 0 ? Sums.Remainder($"{division.Remainder}") : "");
}
