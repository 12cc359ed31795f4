using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>The control panel, and where its parts come from and go. The palace has a file of its own.</summary>
static partial class PanelArt
{
    public const int PanelY = -12, PanelWidth = 1040, PanelHeight = 720, KnobSize = 150;

    public const float CoverAwayY = -1500, ArmY = -395, ArmAwayY = -620;

    private static readonly Color Steel = 0x8F9CC2, DarkSteel = 0x4C5682, Gold = 0xFFC93D;

    public static Picture Knob(bool isLive) => AnswerKnobArt.Face(KnobSize, isLive ? Tint.Orange : Tint.Grey);

    /// <summary>Open: one bay for each knob, with the wires of those that have no window.</summary>
    public static Picture Panel => Look.Paint("control panel", PanelWidth, PanelHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, PanelWidth - 4, PanelHeight - 4, 56), Steel, 18);
        canvas.Clay(Brush.Rounded(22, 22, PanelWidth - 22, PanelHeight - 26, 42), DarkSteel, 8);
        Screws(canvas, 13);
    }, sharpest: 1);

    /// <summary>The wires that are seen in a column without a window.</summary>
    public static Picture Bay(int index) => Look.Paint($"panel bay {index}", 184, 480, canvas =>
    {
        using var hollow = Brush.Vertical(0, 480, 0x2A3058, 0x3C4576);
        canvas.DrawRoundRect(0, 0, 184, 480, 30, 30, hollow);
        Color[] wires = [0xF2786D, 0x6FC3F2, 0xFFD25E, 0x8BD98A];
        for (var i = 0; i < 4; i++)
        {
            var (top, bottom) = (34 + i * 39, 34 + (i * 3 + index) % 4 * 39);
            canvas.Limb($"M{top} 14C{top} 200 {bottom} 260 {bottom} 466", 11, wires[(i + index) % 4].Shade(-0.35f));
        }
        canvas.Clay(Brush.Rounded(36, 190, 148, 280, 14), 0x59679C, 8);
        canvas.Clay(Brush.Oval(92, 235, 16, 16), 0x8793C6, 4);
    });

    public static Picture Cover => Look.Paint("panel cover", PanelWidth, PanelHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, PanelWidth - 4, PanelHeight - 4, 56), 0xB9C4E2, 18);
        using var groove = Brush.Stroke(0x8593BE, 16);
        for (var i = 0; i < 5; i++)
            canvas.DrawLine(300, 520 + i * 34, 740, 520 + i * 34, groove);
        canvas.Clay(Brush.Polygon(520, 290, 170, 3, 1, 0.3f), Gold, 12);
        canvas.Limb("M520 210L490 300H548L520 372", 22, 0x4A4670);
        Screws(canvas, 30);
    }, sharpest: 1);

    /// <summary>The panel as it hangs beside the door.</summary>
    public static Picture Mount => Look.Paint("mounted panel", 190, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 186, 146, 22), DarkSteel);
        canvas.Scale(166f / PanelWidth);
        canvas.Translate(75, 95);
        Cover.Paint(canvas);
    });

    /// <summary>Light that bears the sequence.</summary>
    public static Picture Hologram => Look.Paint("hologram", 1040, 220, canvas =>
    {
        using var light = Brush.Vertical(0, 220, 0xE0A8F4FF, 0xB060C8F4);
        canvas.DrawRoundRect(0, 0, 1040, 220, 44, 44, light);
        using var line = Brush.Fill(0x30FFFFFF);
        for (var y = 10; y < 216; y += 18)
            canvas.DrawRect(14, y, 1012, 6, line);
    });

    public static Picture Arm => Look.Paint("spy's arm", 150, 420, canvas =>
    {
        canvas.Limb("M75 120V20", 14, 0xC9D3EA);
        canvas.Clay(Brush.Rounded(52, 96, 98, 196, 18), 0xF2584A);
        canvas.Limb("M75 220V400", 46, Suit);
        canvas.Clay(Brush.Oval(75, 206, 40, 34), 0x6CCE4E);
    });

    /// <summary>An arc from one term to the next.</summary>
    public static Picture Arc => Look.Paint("jump", 150, 60, canvas =>
    {
        using var line = Brush.Stroke(0xFF932A, 9);
        canvas.Draw("M14 54Q75 -18 134 46M134 46L108 40M134 46L138 20", line);
    });

    private static void Screws(SKCanvas canvas, float inset)
    {
        foreach (var x in new[] { inset + 26, PanelWidth - inset - 26 })
            foreach (var y in new[] { inset + 26, PanelHeight - inset - 30 })
            {
                canvas.Clay(Brush.Oval(x, y, 17, 17), 0xDCE3F5, 4);
                using var slit = Brush.Stroke(0x6B769F, 5);
                canvas.DrawLine(x - 9, y - 5, x + 9, y + 5, slit);
            }
    }
}
