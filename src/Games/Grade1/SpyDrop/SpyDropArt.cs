using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The agent, the guards and what is measured with.</summary>
static partial class SpyDropArt
{
    public const int CaseLength = 88, CaseWidth = 146;

    private static readonly Color Gold = 0xFFD84A, Ink = 0x7A3A1E;

    private static readonly Cast.Creature Panda = Animals.Panda with
    {
        Name = "agent panda", Suit = 0x3B3A66, Hat = Hat.Bobble, IsOffTheGround = true,
        Chest = canvas =>
        {
            canvas.Limb("M112 240L150 312L188 240M84 316H216", 13, 0xF0455E);
            canvas.Clay(Brush.Oval(150, 314, 19, 19), Gold, 4);
        },
    };

    /// <summary>It fills its picture from top to bottom, so that cases stack without a gap.</summary>
    public static Picture Case => Look.Paint("case", CaseWidth, CaseLength, canvas =>
    {
        canvas.Limb("M53 20V11Q53 4.5 60 4.5H86Q93 4.5 93 11V20", 9, 0x0D8A86);
        canvas.Clay(Brush.Rounded(0, 16, CaseWidth, CaseLength, 13), 0x12B0A8, 7);
        canvas.Clay(Brush.Path("M0 29Q0 16 13 16H133Q146 16 146 29V42Q146 54 132 54H14Q0 54 0 42Z"), 0x3CD6C8, 4);
        foreach (var x in (float[])[32, CaseWidth - 32])
        {
            canvas.Clay(Brush.Rounded(x - 6, 16, x + 6, CaseLength, 1), 0x0A6468, 2);
            canvas.Clay(Brush.Rounded(x - 9, 45, x + 9, 63, 4), 0xFFF0A8, 3);
        }
    });

    public static Picture CaseOutline => Look.Paint("outline of the case", CaseWidth, CaseLength, canvas =>
    {
        using var dashes = Brush.Stroke(0x0D8A86, 5);
        canvas.Draw("M53 16V11Q53 5 60 5H86Q93 5 93 11V16", dashes);
        dashes.PathEffect = SKPathEffect.CreateDash([9, 11], 0);
        canvas.DrawRoundRect(3, 18, CaseWidth - 6, CaseLength - 21, 11, 11, dashes);
    });

    /// <summary>Where a snapped case begins and ends.</summary>
    public static Picture Ticks => Look.Paint("ticks of the case", 320, CaseLength + 6, canvas =>
    {
        using var band = Brush.Fill(Color.White.WithAlpha(0.45f));
        canvas.DrawRect(4, 3, 312, CaseLength, band);
        using var pen = Brush.Stroke(Ink, 5);
        canvas.Draw($"M4 3H316M4 {CaseLength + 3}H316", pen);
    });

    /// <summary>The measuring line: a lane as wide as the case, of any length and without a scale. Its arrow asks how far.</summary>
    public static Picture Lane
    {
        get
        {
            const int width = CaseWidth + 24, head = 40, height = 2 * head + 4, middle = width / 2;
            return Look.Paint("lane", width, height, canvas =>
            {
                using var edges = Brush.Fill(Ink);
                canvas.DrawRect(0, 0, width, height, edges);
                using var ground = Brush.Fill(0xFFFBEE);
                canvas.DrawRect(5, 0, width - 10, height, ground);
                using var arrow = Brush.Fill(0xFFCB85);
                canvas.DrawRect(middle - 9, head - 6, 18, height - 2 * head + 12, arrow);
                canvas.Draw($"M{middle} 6l32 32h-64ZM{middle} {height - 6}l32-32h-64Z", arrow);
            }, new(8, head, 8, head));
        }
    }

    public static Picture LineEnd => Look.Paint("end of the lane", 260, 36, canvas =>
    {
        using var pen = Brush.Stroke(Ink, 7);
        canvas.DrawLine(20, 18, 240, 18, pen);
        canvas.Clay(Brush.Path("M2 2L32 18L2 34Z"), Ink, 3);
        canvas.Clay(Brush.Path("M258 2L228 18L258 34Z"), Ink, 3);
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

    public static Picture Agent(Mood mood, float height) => Panda.Feeling(mood, height);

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
        using var niche = Brush.Vertical(0, 620, Lamplight);
        canvas.DrawRect(210, 0, 340, 620, niche);
        PaintRope(canvas, 380, 0, ropeEnd, 12);
    }

    private static void PaintRope(SKCanvas canvas, float x, float top, float bottom, float thickness)
    {
        using var body = Brush.Fill(0xB8743C);
        canvas.DrawRect(x - thickness / 2, top, thickness, bottom - top, body);
        using var twist = Brush.Stroke(0x6E3E1C, thickness / 4);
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
