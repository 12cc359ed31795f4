using Tolvik.Engine;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>The entrance of a pyramid.</summary>
static class DoorArt
{
    public const int PortalWidth = 660, PortalHeight = 640, OpeningWidth = 500, OpeningHeight = 520;

    private static readonly Color Sand = 0xF3CF8E, Gold = 0xFFC93D, Lapis = 0x2F6FC4;

    public static Picture Pyramid => Look.Paint("treasure pyramid", 1080, 860, canvas =>
    {
        canvas.Clay(Brush.Path("M520 14Q540-6 560 14L1076 850H4Z"), Sand.Shade(0.1f), 16, strength: 0.6f);
        using var joint = Brush.Stroke(Sand.Shade(-0.1f), 7);
        for (var y = 150; y < 850; y += 100)
        {
            var half = y * 0.6f;
            canvas.Draw($"M{540 - half} {y}H{540 + half}", joint);
            for (var x = 540 - half + 90 + y % 200 / 4f; x < 540 + half - 60; x += 170)
                canvas.Draw($"M{x} {y}V{Math.Min(844, y + 100)}", joint);
        }
    });

    /// <summary>Leads to the door. It is seen when the tablets are gone.</summary>
    public static Picture Path => Look.Paint("treasure path", 960, 740, canvas =>
    {
        canvas.Clay(Brush.Path("M290-20H790Q780 340 930 760H30Q270 340 290-20Z"), Sand.Shade(0.05f), 10, strength: 0.5f);
        using var joint = Brush.Stroke(Sand.Shade(-0.08f), 7);
        canvas.Draw("M288 80H790M276 210H796M238 370H820M160 550H870", joint);
        canvas.Draw("M460 0V80M640 0V80M540 80V210M380 210L360 370M680 210L696 370M530 370V550M330 550L276 736M720 550L768 736", joint);
    });

    public static Picture Portal => Look.Paint("treasure portal", PortalWidth, PortalHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M20 636V130H4V40Q4 6 40 6H620Q656 6 656 40V130H640V636H580V120H80V636Z"), Sand.Shade(-0.08f), 14);
        canvas.Clay(Brush.Rounded(60, 26, 600, 96, 30), Lapis, 5);
        for (var x = 110; x <= 550; x += 88)
            canvas.Clay(Brush.Polygon(x, 61, 24, x == 330 ? 5 : 4, x == 330 ? 0.6f : 1, 0.2f), Gold, 5);
        foreach (var x in new[] { 50, 610 })
            for (var y = 190; y < 620; y += 110)
                canvas.Clay(Brush.Rounded(x - 15, y, x + 15, y + 62, 12), y % 220 == 190 ? Lapis : 0xE8604C, 4);
    });

    public static Picture Beyond => Look.Paint("treasure chamber", OpeningWidth, OpeningHeight, canvas =>
    {
        using (var glow = Brush.Radial(OpeningWidth / 2f, 320, 420, 0xFFF3C0, 0xFFC46A, 0x9A4F5E))
            canvas.DrawRect(0, 0, OpeningWidth, OpeningHeight, glow);
        using var ground = Brush.Fill(0x90FFE9B0);
        canvas.DrawOval(OpeningWidth / 2f, OpeningHeight - 16, 240, 56, ground);
    });

    public static Picture Slab => Look.Paint("treasure slab", OpeningWidth, OpeningHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, OpeningWidth, OpeningHeight, 10), 0xC98F5C, 14);
        using (var joint = Brush.Stroke(0xA86F42, 8))
            canvas.Draw("M6 90H494M6 430H494M160 8V90M340 8V90M250 430V512M90 430V512M410 430V512", joint);
        canvas.Clay(Brush.Oval(250, 260, 182, 158), Gold, 16);
        canvas.Clay(Brush.Oval(250, 260, 152, 130), 0xFFF6E0, 5);
    });

    /// <summary>From the end of a line of tablets back to the start of the next.</summary>
    public static Picture LineTurn(int length) => Look.Paint($"treasure line turn {length}", length + 60, 48, canvas =>
    {
        var (left, right) = (30, length + 30);
        using var line = Brush.Stroke(Lapis, 8);
        canvas.Draw($"M{right} 2V12Q{right} 22 {right - 12} 22H{left + 12}Q{left} 22 {left} 32V42", line);
        canvas.Draw($"M{left - 14} 30L{left} 44L{left + 14} 30", line);
    });

    public static Picture PlateBase => Look.Paint("treasure plate base", 190, 66, canvas =>
        canvas.Clay(Brush.Rounded(2, 20, 188, 64, 18), Sand.Shade(-0.2f), 8));

    public static Picture Plate => Look.Paint("treasure plate", 150, 50, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, 148, 48, 20), 0xF0505E, 8));
}
