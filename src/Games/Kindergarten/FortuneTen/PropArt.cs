using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The fortune-teller's things. They stand where a deal leaves the table free.</summary>
static class PropArt
{
    private static readonly Color Brass = 0xF4CC78, China = 0xFFF6EC, Rose = 0xF8B0CC, Lilac = 0xC4ACEC;

    public static Picture Candle => Look.Paint("fortune candle", 200, 260, canvas =>
    {
        canvas.Shadow(96, 236, 180);
        canvas.Glow(92, 62, 62, 62, 0xC0FFF4B0);
        canvas.Limb("M146 214C190 220 190 170 156 182", 10, Brass);
        canvas.Clay(Brush.Oval(92, 220, 72, 22), Brass);
        canvas.Clay(Brush.Rounded(66, 104, 118, 220, 12), Rose);
        canvas.Clay(Brush.Path("M64 108Q92 92 120 108V132Q112 144 106 130Q98 166 88 132Q76 148 64 128Z"), China, 3);
        canvas.Clay(Brush.Path("M94 26Q124 72 106 92Q92 102 78 92Q64 70 94 26Z"), 0xFFC040, 3);
        canvas.Clay(Brush.Oval(92, 80, 7, 12), 0xFFFBE0, 1);
    });

    public static Picture Potion => Look.Paint("fortune potion", 200, 260, canvas =>
    {
        canvas.Shadow(100, 236, 170);
        canvas.Clay(Brush.Rounded(82, 36, 118, 76, 9), 0xDCAC7C);
        canvas.Clay(Brush.Path("M78 72H122V108A68 68 0 1 1 78 108Z"), 0xE4F8FC, 5);
        canvas.Clay(Brush.Path("M43 160Q72 144 100 160T157 160A58 58 0 1 1 43 160Z"), Rose, 5);
        canvas.Clay(Brush.Rounded(68, 64, 132, 82, 9), 0xE4F8FC, 3);
        canvas.Clay(Brush.Polygon(108, 194, 20, 4, inner: 0.4f), China, 1);
        canvas.Shine(68, 140, 30, 14);
    });

    public static Picture Tea => Look.Paint("fortune tea", 200, 220, canvas =>
    {
        canvas.Shadow(100, 194, 190);
        using var steam = Brush.Stroke(0x90FFFFFF, 8);
        canvas.Draw("M78 74q-16 -14 0 -28t0 -28M112 74q-16 -14 0 -28t0 -28", steam);
        canvas.Clay(Brush.Oval(96, 180, 86, 22), Lilac);
        canvas.Limb("M148 114C194 104 190 156 138 156", 11, China);
        canvas.Clay(Brush.Path("M34 102H156Q156 184 95 184Q34 184 34 102Z"), China, 6);
        canvas.Clay(Brush.Oval(95, 102, 61, 17), Brass, 2);
        canvas.Clay(Brush.Oval(95, 103, 52, 11), 0xC88C5C, 2);
        canvas.Clay(Brush.Path("M104 132a18 18 0 1 0 8 28a17 17 0 0 1 -8 -28Z"), Lilac, 1);
    });

    public static Picture Wand => Look.Paint("fortune wand", 200, 220, canvas =>
    {
        canvas.Shadow(96, 192, 170, 0.2f);
        canvas.Limb("M32 184L128 82", 16, Lilac);
        canvas.Limb("M32 184L48 167", 18, Brass);
        canvas.Limb("M114 100Q104 130 132 140T150 176", 7, Rose);
        canvas.Glow(138, 68, 60, 60, 0x90FFF4B0);
        canvas.Clay(Brush.Polygon(138, 70, 56, 4, inner: 0.45f), China, 3);
    });

    public static Picture Book => Look.Paint("fortune book", 420, 250, canvas =>
    {
        canvas.Shadow(210, 222, 410);
        canvas.Clay(Brush.Path("M46 46H374L404 216H240Q210 234 180 216H16Z"), Lilac, 6);
        canvas.Clay(Brush.Path("M60 30Q150 6 210 44V208Q130 176 36 198Z"), China, 5);
        canvas.Clay(Brush.Path("M360 30Q270 6 210 44V208Q290 176 384 198Z"), China, 5);
        canvas.Clay(Brush.Path("M202 44H218V244L210 234L202 244Z"), Rose, 2);
        canvas.Clay(Brush.Path("M134 62a44 44 0 1 0 28 68a40 40 0 0 1 -28 -68Z"), Brass, 3);
        using var ink = Brush.Stroke(Lilac, 6);
        for (var y = 66; y < 170; y += 30)
            canvas.Draw($"M240 {y}q13 -14 26 -5t26 -4t26 0t26 0", ink);
    });
}
