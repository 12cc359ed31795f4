using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>Things that scenes are furnished with. Most have a shape of their own and are asked for by their height.</summary>
public static partial class Props
{
    /// <summary>Paints on a field of a fixed size, which is then scaled to the height asked for.</summary>
    private static Picture Thing(string name, float height, float fieldWidth, float fieldHeight, Action<SKCanvas> paint) =>
        Look.Paint(name, height * fieldWidth / fieldHeight, height, canvas =>
        {
            canvas.Scale(height / fieldHeight);
            paint(canvas);
        });

    /// <summary>Rope hanging straight down.</summary>
    public static Picture Rope(float length, float thickness = 14, Color? color = null)
    {
        var ink = color ?? 0xD9A35C;
        return Look.Paint($"rope {ink.ToPremultiplied():X}", thickness, length, canvas =>
        {
            using var body = Brush.Fill(ink);
            canvas.DrawRect(thickness * 0.12f, 0, thickness * 0.76f, length, body);
            using var twist = Brush.Stroke(Sketch.Deepen(ink).WithAlpha(0.7f), thickness * 0.16f);
            for (var y = -thickness; y < length + thickness; y += thickness * 0.8f)
                canvas.DrawLine(thickness * 0.16f, y + thickness * 0.6f, thickness * 0.84f, y, twist);
            using var light = Brush.Fill(Color.White.WithAlpha(0.3f));
            canvas.DrawRect(thickness * 0.24f, 0, thickness * 0.16f, length, light);
        });
    }

    /// <summary>Pipe standing upright; its rims keep their size when it is stretched.</summary>
    public static Picture Pipe(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Green;
        return Look.Paint($"{tint.Name} pipe", width, height, canvas =>
        {
            Tube(canvas, tint, width * 0.09f, 0, width * 0.82f, height, 0);
            Tube(canvas, tint, 0, 0, width, width * 0.3f, width * 0.08f);
            Tube(canvas, tint, 0, height - width * 0.3f, width, width * 0.3f, width * 0.08f);
        }, new(0, width * 0.34f, 0, width * 0.34f));
    }

    private static void Tube(SKCanvas canvas, Tint tint, float x, float y, float width, float height, float radius)
    {
        using var body = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(x, 0), new(x + width, 0),
                [tint.Lower.ToSkia(), tint.Upper.Shade(0.35f).ToSkia(), tint.Lower.ToSkia(), tint.Lip.ToSkia()], [0, 0.24f, 0.6f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRoundRect(x, y, width, height, radius, radius, body);
        using var foot = Brush.Fill(tint.Lip.WithAlpha(0.35f));
        if (radius > 0)
            canvas.DrawRoundRect(x, y + height - radius, width, radius, radius / 2, radius / 2, foot);
    }

    /// <summary>Briefcase with metal corners.</summary>
    public static Picture Case(float height) => Thing("case", height, 200, 150, canvas =>
    {
        canvas.Limb("M74 30V16Q74 9 82 9H118Q126 9 126 16V30", 11, 0x5A3A22);
        canvas.Clay(Brush.Rounded(6, 26, 194, 146, 20), 0xA9683A);
        using (var seam = Brush.Stroke(0x70421F, 5))
            canvas.DrawLine(8, 74, 192, 74, seam);
        foreach (var x in (float[])[52, 148])
            canvas.Clay(Brush.Rounded(x - 13, 62, x + 13, 90, 6), 0xFFD25A);
        foreach (var (x, y) in new[] { (22f, 42f), (178f, 42f), (22f, 130f), (178f, 130f) })
            canvas.Clay(Brush.Oval(x, y, 8, 8), 0xFFD25A);
    });

    /// <summary>Rolled blueprint with a red seal: secret plans.</summary>
    public static Picture Plans(float height) => Thing("plans", height, 200, 140, canvas =>
    {
        canvas.Clay(Brush.Path("M24 22H176V118H24Z"), 0x3F86E8, 6);
        using (var line = Brush.Stroke(0xB0D8ECFF, 3.5f))
        {
            canvas.Draw("M52 94V58L76 40L100 58V94ZM68 94V74H84V94M118 46H156M118 62H148M118 78H156", line);
            canvas.DrawCircle(136, 96, 9, line);
        }
        canvas.Clay(Brush.Rounded(8, 10, 34, 130, 13), 0x6FB0FF);
        canvas.Clay(Brush.Rounded(166, 10, 192, 130, 13), 0x6FB0FF);
        canvas.Clay(Brush.Polygon(100, 118, 19, 10, 0.82f), 0xE83A4E);
    });

    private const string Hull = "M70 210C70 110 120 70 220 66H600C740 70 850 140 890 210C850 280 740 350 600 354H220C120 350 70 310 70 210Z";

    /// <summary>Long rocket that flies to the right; its belly has room for ports.</summary>
    public static Picture Rocket(float height) => Thing("rocket", height, 900, 420, canvas =>
    {
        canvas.Clay(Brush.Path("M150 96C110 20 60 8 22 10C56 60 60 90 66 140Z"), 0xF0455E);
        canvas.Clay(Brush.Path("M150 324C110 400 60 412 22 410C56 360 60 330 66 280Z"), 0xF0455E);
        canvas.Clay(Brush.Rounded(30, 130, 110, 290, 26), 0x6B7196);
        canvas.Clay(Brush.Path(Hull), 0xF1F3FC, 30);
        canvas.Save();
        using (var hull = Brush.Path(Hull))
            canvas.ClipPath(hull, antialias: true);
        canvas.Clay(Brush.Path("M730 40Q690 210 730 380H920V40Z"), 0xF0455E, 30);
        using (var stripe = Brush.Vertical(60, 360, 0x6E86FF, 0x4552E0))
            canvas.Draw("M168 40Q140 210 168 380H204Q176 210 204 40Z", stripe);
        canvas.Restore();
        canvas.Clay(Brush.Oval(640, 176, 54, 54), 0x5566D6);
        canvas.Clay(Brush.Oval(640, 176, 40, 40), 0x9FE4FF);
        canvas.Shine(624, 160, 28, 14);
        canvas.Clay(Brush.Path("M250 214C250 194 262 186 282 186H470C440 214 300 232 250 214Z"), 0xF0455E);
    });

    /// <summary>Socket on the rocket that takes one thruster.</summary>
    public static Picture Port(float height) => Thing("port", height, 180, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 178, 128, 30), 0x8C94C0);
        canvas.Clay(Brush.Rounded(16, 14, 164, 112, 22), 0x262B5C, 7);
        foreach (var (x, y) in new[] { (14f, 16f), (166f, 16f), (14f, 114f), (166f, 114f) })
            canvas.Clay(Brush.Oval(x, y, 6, 6), 0xE8EBFA);
    });

    /// <summary>Engine to be hung below a port; its upper part takes a number.</summary>
    public static Picture Thruster(float height, Tint? tint = null)
    {
        tint ??= Tint.Orange;
        return Thing($"{tint.Name} thruster", height, 180, 200, canvas =>
        {
            canvas.Clay(Brush.Path("M48 122H132L164 186C166 194 162 196 156 196H24C18 196 14 194 16 186Z"), 0x6B7196);
            using (var rib = Brush.Stroke(0x50282C50, 6))
                canvas.Draw("M40 146H140M30 168H150", rib);
            new Slab(30, 10, Rim: 5, Gloss: 0.36f).Paint(canvas, 180, 134, tint);
        });
    }

    /// <summary>Flame that burns downwards.</summary>
    public static Picture Flame(float height) => Thing("flame", height, 100, 140, canvas =>
    {
        canvas.Glow(50, 56, 50, 56, 0x90FF9A2E);
        canvas.Clay(Brush.Path("M50 138C38 110 8 86 12 46C14 18 32 6 50 6C68 6 86 18 88 46C90 70 76 78 74 98C66 92 62 92 60 100C58 112 56 126 50 138Z"), 0xFF6A2E, 9);
        canvas.Clay(Brush.Path("M50 104C44 84 28 70 30 44C32 24 40 16 50 16C60 16 68 24 70 44C72 70 56 84 50 104Z"), 0xFFC72E, 7);
        canvas.Glow(50, 38, 14, 20, 0xFFFFFBE0);
    });

    /// <summary>Burst with a bright middle.</summary>
    public static Picture Explosion(float size) => Thing("explosion", size, 200, 200, canvas =>
    {
        canvas.Glow(100, 100, 100, 100, 0xB0FFB02E);
        canvas.Clay(Brush.Polygon(100, 100, 96, 11, 0.66f, 0.16f), 0xFF5A2E, 8);
        canvas.Clay(Brush.Polygon(100, 102, 70, 10, 0.66f, 0.16f), 0xFFA62E, 7);
        canvas.Clay(Brush.Polygon(100, 102, 44, 9, 0.68f, 0.16f), 0xFFE45A, 6);
        canvas.Glow(100, 100, 30, 30, 0xFFFFFFF0);
    });
}
