using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>The machine, the ground that it goes through, and the room with the treasure.</summary>
static class DrillerArt
{
    public const int Stage = 1080, DrillWidth = 146, DrillHeight = 280, RockSize = 142;
    public const int BodyWidth = 780, BodyHeight = 330, GroundHeight = 330, LayerHeight = 1000, DeskHeight = 530;

    /// <summary>The battery's place, from the left edge of the machine's body.</summary>
    public const int BatteryX = 72;

    /// <summary>Where the ground begins, from the stage's middle.</summary>
    public const int Surface = -120;

    private const uint Hull = 0x4D8FEA, Dark = 0x2C3668;

    public static Cast.Creature Digger => (Animals.Dog with { Name = "treasure driller", Suit = 0xF08A3C }).Wearing(Hat.Builder);

    /// <summary>The higher it lies, the lighter.</summary>
    public static Color[] Layers { get; } = [0xF3BE8E, 0xE2A083, 0xC98B8C, 0xAA7F9C];

    /// <summary>A plate for a digit, and the bit below it.</summary>
    public static Picture Drill => Look.Paint("quotient drill", DrillWidth, DrillHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M16 120H130L84 268Q73 286 62 268Z"), 0xC9D2EE, 8);
        using (var groove = Brush.Stroke(0x8793C2, 9))
            canvas.Draw("M28 176Q76 194 114 160M42 218Q78 232 102 200M56 250Q76 258 88 238", groove);
        Look.Tile(Tint.Yellow).Up(DrillWidth, DrillWidth).Paint(canvas);
    });

    public static Picture Rock => Look.Paint("rock with a number", RockSize, RockSize, canvas =>
    {
        canvas.Clay(Brush.Path("M20 10L116 4Q138 10 138 34L134 116Q128 138 104 138L26 136Q4 132 4 108L8 30Q10 14 20 10Z"), 0xEADBCB, 10);
        using var chips = Brush.Stroke(0xC4A78F, 5);
        canvas.Draw("M18 40L30 30M112 122L126 110M20 116L32 122", chips);
    });

    public static Picture Body => Look.Paint("driller body", BodyWidth, BodyHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, BodyWidth - 2, BodyHeight - 2, 46), Hull, 16);
        canvas.Clay(Brush.Rounded(134, 26, BodyWidth - 24, 146, 30), Dark, 4);
        canvas.Clay(Brush.Rounded(BatteryX - 22, 16, BatteryX + 22, 50, 10), 0xF9C64A, 5);
        canvas.Clay(Brush.Rounded(BatteryX - 50, 32, BatteryX + 50, BodyHeight - 18, 22), 0xF9C64A, 8);
        canvas.Clay(Brush.Rounded(BatteryX - 40, 42, BatteryX + 40, BodyHeight - 28, 14), Dark, 3);
    });

    /// <summary>Behind the drills. Whoever is drawn up leaves the digit that was given there.</summary>
    public static Picture Window(int width, int height) => Look.Paint("driller window", width, height, canvas =>
        canvas.Clay(Brush.Rounded(0, 0, width, height, 24), Dark, 4));

    /// <summary>Between the divisor and the dividend, and over that.</summary>
    public static Picture Bracket(int width, int height) => Look.Paint("division bracket", width, height, canvas =>
    {
        using var chalk = Brush.Stroke(Color.White, 12);
        canvas.Draw($"M8 {height - 8}Q44 {height / 2} 8 8H{width - 8}", chalk);
    });

    /// <summary>The digger rides on it.</summary>
    public static Picture Lift(int width, int height) => Look.Paint("driller lift", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(width - 34, 0, width - 2, height - 10, 12), Hull, 7);
        canvas.Clay(Brush.Rounded(2, height - 40, width - 2, height - 2, 18), Hull, 9);
    });

    /// <summary>Cuts along both sides of a block.</summary>
    public static Picture Beams(int width, int height) => Look.Paint("rock laser", width, height, canvas =>
    {
        foreach (var x in new[] { 20, width - 20 })
            foreach (var (color, thickness) in new[] { (0x60FF4A6Au, 30), (0xFFFF6A86u, 14), (0xFFFFF0F2u, 5) })
            {
                using var beam = Brush.Stroke(color, thickness);
                canvas.DrawLine(x, 16, x, height - 16, beam);
            }
    });

    public static Picture Ground => Look.Paint("driller bricks", Stage, GroundHeight, canvas =>
    {
        const int wide = 180, high = 110;
        for (var row = 0; row * high < GroundHeight; row++)
            for (var x = row % 2 * -wide / 2; x < Stage; x += wide)
                canvas.Clay(Brush.Rounded(x + 3, row * high + 3, x + wide - 3, (row + 1) * high - 3, 16),
                    ((Color)0xC98A66).Shade((x / 90 + row) % 3 * 0.06f), 8);
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture Earth => Look.Paint("driller earth", Stage, LayerHeight, canvas =>
    {
        canvas.Clear(SkiaSharp.SKColors.White);
        using var vein = Brush.Stroke(0x18503040, 26);
        for (var y = 120; y < LayerHeight; y += 220)
            canvas.Draw($"M-20 {y}Q270 {y - 60} 540 {y}T1100 {y}", vein);
        using var stone = Brush.Fill(0x22503040);
        foreach (var (x, y, size) in new[] { (70, 60, 34), (1000, 210, 46), (60, 420, 40), (1010, 560, 30), (90, 760, 50), (980, 880, 42), (540, 300, 26) })
            canvas.DrawOval(x, y, size, size * 0.7f, stone);
    });

    public static Picture Desk => Look.Paint("driller desk", Stage, DeskHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(-20, 2, Stage + 20, DeskHeight + 60, 56), Hull, 14);
        canvas.Clay(Brush.Rounded(34, 30, Stage - 34, DeskHeight - 24, 44), 0x3A4680, 4);
    });

    /// <summary>Its floor lies where the digger stands.</summary>
    public static Place TreasureRoom => new("driller's treasure room", 5, land =>
    {
        var floor = land.Height / 2 - Surface;
        land.Band(0, floor, 0x7B5AA6, 0xB878A8, 0xFFC27A);
        land.Band(floor, land.Height, 0xD98A4E, 0xA35B4A);
        foreach (var side in new[] { -1, 1 })
        {
            var wall = land.Width / 2 + side * 500;
            land.Box(wall - 70, 300, wall + 70, floor + 20, 0x8F6AB0, 24);
            land.Box(wall - 90, 260, wall + 90, 330, 0xA880C4, 18);
        }
        foreach (var (x, width, height) in new[] { (120, 190, 90), (960, 210, 130), (600, 330, 80) })
            land.Flat($"M{x - width} {floor + 14}Q{x} {floor - 2 * height} {x + width} {floor + 14}Z", 0xFFD050);
        for (var i = 0; i < 26; i++)
            land.Ball(land.Roll(40, land.Width - 40), floor + land.Roll(-8, 90), 22, 15, 0xFFC63A);
    });
}
