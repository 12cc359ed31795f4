using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RivudadiMission;

/// <summary>The agent, the guards and what is measured with.</summary>
static partial class RivudadiMissionArt
{
    public const int CaseLength = 88;

    private static readonly Color Gold = 0xFFD84A;

    /// <summary>It fills its picture from top to bottom, so that cases stack without a gap.</summary>
    public static Picture Case => Look.Paint("measuring case", 112, CaseLength, canvas =>
    {
        canvas.Limb("M38 20V11Q38 4.5 45 4.5H67Q74 4.5 74 11V20", 9, 0xFFC46A);
        canvas.Clay(Brush.Rounded(0, 16, 112, CaseLength, 13), 0xFF8F2E, 7);
        canvas.Clay(Brush.Path("M0 29Q0 16 13 16H99Q112 16 112 29V42Q112 54 98 54H14Q0 54 0 42Z"), 0xFFA94A, 4);
        foreach (var x in (float[])[26, 86])
        {
            canvas.Clay(Brush.Rounded(x - 5, 16, x + 5, CaseLength, 1), 0xA8501E, 2);
            canvas.Clay(Brush.Rounded(x - 8, 46, x + 8, 62, 4), 0xFFF0A8, 3);
        }
    });

    public static Picture CaseOutline => Look.Paint("outline of the case", 112, CaseLength, canvas =>
    {
        using var glass = Brush.Fill(Color.White.WithAlpha(0.2f));
        canvas.DrawRoundRect(3, 18, 106, CaseLength - 21, 11, 11, glass);
        using var dashes = Brush.Stroke(Color.White, 5);
        canvas.Draw("M38 16V11Q38 5 45 5H67Q74 5 74 11V16", dashes);
        dashes.PathEffect = SKPathEffect.CreateDash([9, 11], 0);
        canvas.DrawRoundRect(3, 18, 106, CaseLength - 21, 11, 11, dashes);
    });

    /// <summary>Where a snapped case begins and ends.</summary>
    public static Picture Ticks => Look.Paint("ticks of the case", 300, CaseLength + 6, canvas =>
    {
        using var band = Brush.Fill(Gold.WithAlpha(0.22f));
        canvas.DrawRect(4, 3, 292, CaseLength, band);
        using var pen = Brush.Stroke(Color.White, 5);
        canvas.Draw($"M4 3H296M4 {CaseLength + 3}H296", pen);
    });

    /// <summary>The measuring line: a lane as wide as the case, of any length and without a scale.</summary>
    public static Picture Lane => Look.Paint("measuring lane", 136, 16, canvas =>
    {
        using var ground = Brush.Fill(0x80181347);
        canvas.DrawRect(3, 0, 130, 16, ground);
        using var pen = Brush.Fill(Gold);
        canvas.DrawRect(0, 0, 5, 16, pen);
        canvas.DrawRect(131, 0, 5, 16, pen);
    }, new(8, 4, 8, 4));

    public static Picture LineEnd => Look.Paint("end of the lane", 220, 36, canvas =>
    {
        using var pen = Brush.Stroke(Gold, 7);
        canvas.DrawLine(20, 18, 200, 18, pen);
        canvas.Clay(Brush.Path("M2 2L32 18L2 34Z"), Gold, 3);
        canvas.Clay(Brush.Path("M218 2L188 18L218 34Z"), Gold, 3);
    });

    /// <summary>A rolled blueprint with a red seal.</summary>
    public static Picture Plans(float height) => Look.Paint("plans", height * 1.6f, height, canvas =>
    {
        canvas.Scale(height / 125);
        canvas.Clay(Brush.Path("M24 4H176V108H24Z"), 0x3F96F8, 6);
        using (var line = Brush.Stroke(0xEEF8FF, 4.5f))
        {
            canvas.Draw("M50 82V44L74 24L98 44V82ZM66 82V62H82V82M116 30H154M116 46H146M116 62H154", line);
            canvas.DrawCircle(138, 84, 9, line);
        }
        canvas.Clay(Brush.Rounded(6, 0, 34, 116, 13), 0xCFE8FF);
        canvas.Clay(Brush.Rounded(166, 0, 194, 116, 13), 0xCFE8FF);
        canvas.Clay(Brush.Polygon(100, 105, 20, 10, 0.82f), 0xE83A4E);
    });

    public static Picture Rope => Look.Paint("agent's rope", 12, 1400, canvas => PaintRope(canvas, 6, 0, 1400, 10));

    /// <summary>The spy without a shadow: there is no ground below.</summary>
    public static Picture Agent(Mood mood, float height) => Look.Paint($"hanging spy {mood}", height * 0.75f, height, canvas =>
    {
        canvas.Scale(height / 400);
        using var body = Brush.Path("M0 0H300V358H0ZM102 356H122Q138 356 138 372Q138 388 122 388H102Q86 388 86 372Q86 356 102 356Z"
            + "M178 356H198Q214 356 214 372Q214 388 198 388H178Q162 388 162 372Q162 356 178 356Z");
        canvas.Save();
        canvas.ClipPath(body, antialias: true);
        Cast.Spy(mood).Paint(canvas);
        canvas.Restore();
    });

    /// <summary>A guard who points a torch to the left.</summary>
    public static Picture Guard(Mood mood) => Look.Paint($"guard with torch {mood}", 300, 360, canvas =>
    {
        canvas.Translate(15, 0);
        canvas.Scale(0.9f);
        Cast.Guard(mood).Paint(canvas);
        canvas.Clay(Brush.Rounded(14, 310, 80, 334, 8), 0x8C94C0);
        canvas.Clay(Brush.Path("M24 310L0 298V346L24 334Z"), 0xFFE98A, 4);
        canvas.Clay(Brush.Oval(50, 324, 18, 18), 0xFF9A4A);
    });

    public static Picture Torchlight => Look.Paint("torchlight", 280, 170, canvas =>
    {
        using var light = Brush.Radial(280, 85, 280, 0xD0FFF3B0, 0x50FFF3B0, Color.White.WithAlpha(0));
        canvas.Draw("M280 73V97L0 170V0Z", light);
    });

    public static Picture ExclamationMark => Look.Paint("exclamation mark", 130, 130, canvas =>
    {
        canvas.Clay(Brush.Polygon(65, 65, 66, 10, 0.78f, 0.15f), Gold, 6);
        canvas.Clay(Brush.Path("M53 34Q65 20 77 34L71 74Q65 80 59 74Z"), 0xE23C44, 3);
        canvas.Clay(Brush.Oval(65, 94, 10, 10), 0xE23C44, 3);
    });

    /// <summary>A bubble whose tail points left.</summary>
    public static Picture Speech => Look.Paint("agent's speech", 430, 220, canvas =>
    {
        canvas.Translate(40, 0);
        Look.Card(390, 220).Paint(canvas);
        using var tail = Brush.Fill(0xF6F4FF);
        canvas.Draw("M6 78Q-14 104-38 112Q-14 134 6 130Z", tail);
    });

    /// <summary>For the story's card: the agent above the plans, between the guards.</summary>
    public static Picture Mission => Look.Paint("mission", 760, 620, canvas =>
    {
        PaintNight(canvas, 210);
        canvas.Glow(380, 500, 190, 150, 0xC0FFE9A8);
        Put(canvas, Agent(Mood.Happy, 300), 380, 70);
        Put(canvas, Plans(120), 380, 440);
        Put(canvas, Cast.Guard(Mood.Happy, 250), 120, 350);
        Put(canvas, Cast.Guard(Mood.Thinking, 250), 640, 350);
    });

    /// <summary>For the back of that card: three cases fill the drop.</summary>
    public static Picture HowToMeasure => Look.Paint("how to measure", 760, 620, canvas =>
    {
        const float top = 230;
        PaintNight(canvas, 100);
        Put(canvas, Agent(Mood.Happy, 200), 380, top - 194);
        for (var i = 0; i < 3; i++)
        {
            Put(canvas, Ticks, 380, top + i * CaseLength - 3);
            Put(canvas, Case, 380, top + i * CaseLength);
        }
        Put(canvas, Plans(96), 380, top + 3 * CaseLength + 3);
    });

    private static void PaintNight(SKCanvas canvas, float ropeEnd)
    {
        using var wall = Brush.Vertical(0, 620, 0x3A2F96, 0x6A4FC8);
        canvas.DrawRoundRect(0, 0, 760, 620, 50, 50, wall);
        PaintRope(canvas, 380, 0, ropeEnd, 12);
    }

    private static void PaintRope(SKCanvas canvas, float x, float top, float bottom, float thickness)
    {
        using var body = Brush.Fill(0xF0CE94);
        canvas.DrawRect(x - thickness / 2, top, thickness, bottom - top, body);
        using var twist = Brush.Stroke(0xB07A44, thickness / 4);
        for (var y = top + 2; y < bottom; y += thickness * 1.2f)
            canvas.DrawLine(x - thickness * 0.4f, y + thickness * 0.7f, x + thickness * 0.4f, y, twist);
    }

    private static void Put(SKCanvas canvas, Picture picture, float middle, float top)
    {
        var before = canvas.Save();
        canvas.Translate(middle - picture.Width / 2, top);
        picture.Paint(canvas);
        canvas.RestoreToCount(before);
    }
}
