using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Santa is an owl in a long red cap. His sleigh heads to the right.</summary>
static class SantaArt
{
    private static readonly Color Red = 0xF0505E, Fur = 0xFAFAFF, Brass = 0xFFCC3D;

    public static Cast.Creature Owl => Animals.Owl with
    {
        Name = "santa owl",
        IsOffTheGround = true,
        Front = canvas =>
        {
            canvas.Clay(Brush.Thick("M92 236Q150 266 208 236M108 250L84 290", 26), Tint.Teal.Lower);
            canvas.Clay(Brush.Path("M214 94C210 20 140 0 92 14Q52 26 34 62L50 70Q72 48 94 52L86 94Z"), Red);
            canvas.Clay(Brush.Thick("M88 98Q150 78 212 98", 30), Fur);
            canvas.Clay(Brush.Oval(34, 70, 20, 20), Fur);
        },
    };

    public static Picture Sack => Look.Paint("sack of stars", 220, 240, canvas =>
    {
        canvas.Glow(110, 60, 110, 60, 0xC0FFE27A);
        foreach (var (x, y) in new[] { (74, 56), (146, 54), (110, 40) })
            canvas.Clay(Brush.Polygon(x, y, 38, corners: 5, inner: 0.58f, round: 0.3f), Brass);
        canvas.Clay(Brush.Path("M40 62Q110 84 180 62L160 104C230 150 220 236 110 236C0 236-10 150 60 104Z"), 0x9C7BEA);
        canvas.Clay(Brush.Thick("M60 104Q110 118 160 104", 14), Brass);
    });

    public static Picture Sleigh => Look.Paint("sleigh", 560, 230, canvas =>
    {
        canvas.Limb("M150 160V208M370 160V208M40 210H450Q540 210 540 150Q536 122 512 130", 16, Brass);
        canvas.Clay(Brush.Path("M20 24Q90 10 120 56H390Q420 0 486 14C500 110 450 176 370 176H130C50 176 24 110 20 24Z"), Red);
        canvas.Limb("M22 24Q90 10 120 56H390Q420 0 486 14", 18, Fur);
        canvas.Limb("M110 116q36-30 72 0t72 0t72 0t72 0", 9, Brass);
    });
}
