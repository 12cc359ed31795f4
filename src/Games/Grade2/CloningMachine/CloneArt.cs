using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The professor, her machine, and the flies with their nests.</summary>
static class CloneArt
{
    public const int MachineWidth = 1030, MachineHeight = 410, BoxWidth = 122, BoxHeight = 150, FlyWidth = 130, FlyHeight = 110;

    /// <summary>From the machine's middle: the bay that takes the card, and the part with boxes and display.</summary>
    public const int BayX = -370, PanelX = 135;

    private static readonly Color Coral = 0xFF7D68, Cream = 0xFFF4E2, Gold = 0xFFC83D, Ink = 0x3B3470, Straw = 0xD9A25A;

    /// <summary>None is green or red: those would say that a card is right or wrong.</summary>
    private static readonly Tint[] Tints = [Tint.Blue, Tint.Pink, Tint.Purple, Tint.Orange, Tint.Teal];

    public static Cast.Creature Professor { get; } = Animals.Rabbit with
    {
        Name = "professor rabbit",
        Suit = 0xF6F8FF,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M126 240H174L150 290Z"), 0x55C7C0, 4);
            using var seam = Brush.Stroke(0xB8BEDC, 4);
            canvas.Draw("M150 290V356M176 306h22v20h-22Z", seam);
            canvas.Limb("M184 296V312", 6, Coral);
        },
        Front = canvas =>
        {
            using var rim = Brush.Stroke(Ink, 7);
            canvas.BothSides(() => canvas.DrawCircle(104, 140, 41, rim));
            canvas.Draw("M145 138Q150 134 155 138", rim);
        },
    };

    public static Picture Machine => Look.Paint("cloning machine", MachineWidth, MachineHeight + 60, canvas =>
    {
        canvas.Translate(MachineWidth / 2f, MachineHeight / 2f + 4);
        canvas.Clay(Brush.Rounded(PanelX - 130, 150, PanelX + 130, 250, 30), Gold, 10);
        canvas.Clay(Brush.Rounded(PanelX - 96, 214, PanelX + 96, 246, 14), Ink, 4);
        canvas.Clay(Brush.Rounded(-510, -200, 510, 200, 56), Coral, 16);
        using var inside = Brush.Vertical(-180, 180, 0xFFFFFF, Cream);
        canvas.DrawRoundRect(SKRect.Create(PanelX - 354, -46, 708, 228), 40, 40, inside);
        using var bay = Brush.Vertical(-180, 190, 0x2A2558, 0x5B4E9C);
        canvas.DrawRoundRect(SKRect.Create(BayX - 118, -180, 236, 362), 40, 40, bay);
        // What the display unfolds over.
        foreach (var (i, color) in new Color[] { 0x8EF0FF, Gold, 0xD7B4FF, 0x8EF0FF, Gold }.Index())
            canvas.Clay(Brush.Oval(PanelX - 240 + i * 120, -122, 30, 30), color, 6);
        using var wire = Brush.Stroke(0x80A03A3A, 8);
        canvas.Draw($"M{PanelX - 330} -122H{PanelX - 286}M{PanelX + 286} -122H{PanelX + 330}", wire);
    });

    /// <summary>Lies in front of the card that it swallows.</summary>
    public static Picture Hopper => Look.Paint("cloning hopper", 270, 190, canvas =>
    {
        canvas.Clay(Brush.Path("M30 6H240Q262 6 262 30V120L224 182H46L8 120V30Q8 6 30 6Z"), Gold, 12);
        using var stripe = Brush.Stroke(Ink, 12);
        canvas.Draw("M60 140H210", stripe);
        canvas.Eyes(135, 70, 80, 24, Mood.Happy);
    });

    public static Picture Box => Look.Paint("cloning box", BoxWidth, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 8, BoxWidth - 4, BoxHeight - 4, 26), 0xD9DDFB, 12);
        canvas.Clay(Brush.Rounded(14, 22, BoxWidth - 14, BoxHeight - 20, 18), 0xFFFFFF, 2);
    });

    /// <summary>The wall that the nests hang on, with the ledge below them.</summary>
    public static Picture Cabinet(int width, int height) => Look.Paint("nest cabinet", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(16, 4, width - 16, height - 20, 44), 0xE9FBF6, 8);
        canvas.Clay(Brush.Rounded(2, height - 46, width - 2, height - 6, 18), Land.Wood, 10);
    });

    /// <summary>The cards lie on it. When they are gone, the professor's notebook is seen.</summary>
    public static Picture Bench => Look.Paint("clone bench", 1080, 420, canvas =>
    {
        canvas.Clay(Brush.Rounded(-30, 300, 1110, 450, 10), Land.Wood.Shade(-0.12f), 8);
        canvas.Clay(Brush.Rounded(-30, 6, 1110, 330, 20), Land.Wood.Shade(0.12f), 12);
        canvas.Translate(0, -20);
        canvas.Clay(Brush.Rounded(150, 50, 930, 278, 18), 0x9FCBE0, 8);
        canvas.Clay(Brush.Rounded(166, 42, 914, 266, 12), 0xFFFDF6, 6);
        using var lines = Brush.Stroke(0x609FB4D8, 5);
        canvas.Draw("M196 80H884M196 232H884", lines);
        canvas.Limb("M970 236L1040 120", 20, Gold);
        canvas.Limb("M964 246L970 236", 10, Ink);
    });

    public static Picture Nest => Look.Paint("straw nest", 122, 76, canvas =>
    {
        canvas.Clay(Brush.Oval(61, 34, 52, 22), Straw.Shade(-0.45f), 4);
        canvas.Clay(Brush.Path("M4 32Q61 62 118 32Q116 72 61 72Q6 72 4 32Z"), Straw, 8);
        using var stalk = Brush.Stroke(0x90FFE2A0, 4);
        canvas.Draw("M16 46Q50 62 84 58M34 60Q70 70 104 48M50 52Q84 58 108 42", stalk);
    });

    public static Tint TintOf(int card) => Tints[Math.Clamp(card, 1, Tints.Length) - 1];

    public static Picture Wings => Part("fly wings", canvas => PaintWings(canvas));

    public static Picture Body(Tint tint) => Part($"fly body {tint.Name}", canvas => PaintBody(canvas, tint));

    public static Picture Eyes(bool open) => Part($"fly eyes {open}", canvas => PaintEyes(canvas, open));

    public static Picture Mouth => Look.Paint("fly mouth", 34, 20, canvas => PaintMouth(canvas, 17, 7));

    /// <summary>All of it, for where it doesn't move.</summary>
    public static Picture Fly(Tint tint) => Part($"fly {tint.Name}", canvas =>
    {
        PaintWings(canvas);
        PaintBody(canvas, tint);
        PaintEyes(canvas, open: true);
        PaintMouth(canvas, 65, 82);
    });

    private static Picture Part(string name, Action<SKCanvas> brush) => Look.Paint(name, FlyWidth, FlyHeight, brush);

    private static void PaintWings(SKCanvas canvas) =>
        canvas.BothSides(() => canvas.Clay(Brush.Path("M58 44C40 4 2 0 4 26C6 46 34 58 58 52Z"), 0xE6F6FF, 5), middle: FlyWidth / 2f);

    private static void PaintBody(SKCanvas canvas, Tint tint)
    {
        canvas.BothSides(() => canvas.Limb("M56 34Q50 16 40 12", 5, Ink), middle: FlyWidth / 2f);
        canvas.Clay(Brush.Oval(65, 68, 44, 38), tint.Lower.Shade(0.15f), 10);
    }

    private static void PaintEyes(SKCanvas canvas, bool open) => canvas.Eyes(65, 60, 38, 15, open ? Mood.Happy : Mood.Blinking);

    private static void PaintMouth(SKCanvas canvas, float x, float y)
    {
        using var line = Brush.Stroke(Ink, 5);
        canvas.Draw($"M{x - 12} {y - 2}Q{x} {y + 12} {x + 12} {y - 2}", line);
    }
}
