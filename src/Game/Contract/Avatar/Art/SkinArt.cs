/*
 * Builds the skins of a figure: a body, a body for use in a helmet, an arm and a leg. Make takes a
 * colour, a painter for what grows on the left side of the head and one for marks on the face, and
 * BodyLayer mirrors both. Body paints the trunk, head and face that the skins share, which is why
 * clothes and hats fit each of them.
 */
using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ZivoreroArt;

namespace Tolvik.Game.Contract;

/// <summary>Each skin has its own outline, too: what grows on a head keeps to its sides and leaves room for a hat.</summary>
static class SkinArt
{
    /// <summary>
    /// The trunk begins at y 226, above the chin at 240, so the head painted over it leaves no gap
    /// at the neck.
    /// </summary>
    private const string Trunk = "M98 226C82 286 86 338 150 340C214 338 218 286 202 226Z";

    public static Skin[] All() =>
    [
        Make("S_Lime", 0, 0x7BD94B, 0.76f, (canvas, skin) =>
        {
            canvas.Limb("M96 72Q84 34 50 34", 12, skin);
            // The ball comes after the stalk and covers its tip.
            canvas.Clay(Brush.Oval(44, 36, 20, 20), 0xFFD23F);
        }),
        Make("S_Berry", 0, 0xFF86B8, 0.85f, (canvas, skin) =>
        {
            canvas.Clay(Brush.Path("M100 62C50 36 8 76 6 160C6 214 48 216 56 170Z"), 0xE8559A);
            canvas.Clay(Brush.Oval(28, 168, 10, 24), skin.Shade(0.4f));
        }, Freckles),
        Make("S_Sky", 0, 0x58BFF7, 0.85f, (canvas, _) =>
        {
            canvas.Clay(Brush.Path("M60 116L10 92Q4 116 22 130Q0 146 6 160Q16 166 26 168Q14 184 20 202L64 180Z"), 0x3F7FE8);
            canvas.Line("M48 130L22 110M46 150L18 152M50 170L30 188", 4, 0x90CFF0FF);
        }),
        Make("S_Mango", 0, 0xFFA63D, 0.89f, (canvas, _) =>
        {
            foreach (var (x, y) in new (float, float)[] { (112, 42), (70, 58), (42, 94), (32, 138), (44, 180) })
                canvas.Clay(Brush.Oval(x, y, 25, 25), 0xF2643C);
            // This tuft lies on the mirror line, so both passes paint it in the same place.
            canvas.Clay(Brush.Oval(Middle, 34, 24, 25), 0xF2643C);
        }),
        Make("S_Plum", 0, 0xA678F2, 0.79f, (canvas, _) =>
            canvas.Clay(Brush.Path("M62 108C22 92 18 44 44 12C50 46 74 56 106 62Z"), 0xFFF0C4), Spots),
        Make("S_Mint", 300, 0x5FE0BC, 0.73f, (canvas, _) =>
        {
            canvas.Clay(Brush.Path("M74 100C24 104 6 66 10 28C54 26 90 50 74 100Z"), 0x35B56A);
            canvas.Line("M70 92Q44 62 26 44", 4, 0xC8F7B0);
        }, Freckles),
        Make("S_Frost", 300, 0xDDEBFF, 0.8f, (canvas, _) =>
        {
            canvas.Clay(Brush.Path("M56 150L14 128L8 100L38 102L66 120Z"), 0x8FD8FF);
            canvas.Clay(Brush.Path("M62 108L32 58L38 24L68 42L94 78Z"), 0x6FB8FA);
        }),
        Make("S_Gold", 600, 0xFFD140, 0.73f, (canvas, skin) =>
        {
            canvas.Limb("M82 84L60 78L66 56L42 46", 10, skin);
            canvas.Clay(Brush.Polygon(36, 38, 30, 5, 0.55f), 0xFF7FB0);
        }, Spots),
    ];

    /// <summary>Stands for a player who hasn't chosen a look yet.</summary>
    public static void PaintNobody(SKCanvas canvas)
    {
        // Only trunk, head and eyes are painted: no ears, limbs or clothes.
        Body(canvas, 0xF1EFFF);
        canvas.Eyes(Middle, EyeLine, 88, 28, Mood.Cheering);
    }

    /// <param name="tucked">The size of the ears in a helmet.</param>
    /// <param name="ear">What grows on the left side.</param>
    /// <param name="marks">What the left half of the face shows.</param>
    private static Skin Make(
        string id, int price, Color skin, float tucked, Action<SKCanvas, Color> ear, Action<SKCanvas, Color>? marks = null) => new(
        id, price,
        BodyLayer(id, skin, 1, ear, marks),
        Layer(id, ZivoreroLayer.Arm, canvas =>
        {
            // Only the left arm is painted, since Put mirrors it. The hand goes on last and covers
            // the end of the arm.
            canvas.Clay(Brush.Thick(ArmLine, 24), skin, 5);
            canvas.Clay(Brush.Oval(56, 316, 18, 18), skin);
        }),
        Layer(id, ZivoreroLayer.Leg, canvas => canvas.Clay(Brush.Thick("M120 326V370", 28), skin, 5)))
    {
        // The same body with smaller ears, under a name of its own so that the two pictures stay
        // distinct.
        BodyInHelmet = BodyLayer(id + "_tucked", skin, tucked, ear, marks),
    };

    private static Picture? BodyLayer(string name, Color skin, float earSize, Action<SKCanvas, Color> ear, Action<SKCanvas, Color>? marks) =>
        Layer(name, ZivoreroLayer.Body, canvas =>
        {
            canvas.Save();
            // Only the ears shrink, towards the helmet's centre, and Restore ends the scaling
            // before the head is painted. With 0.76, the ball of S_Lime moves from (44, 36) to
            // about (69, 59), well inside the glass.
            canvas.Scale(earSize, earSize, Middle, HelmetLine);
            canvas.BothSides(() => ear(canvas, skin));
            canvas.Restore();
            // The body covers the roots of the ears, so it must follow them, and the marks must
            // follow the body to be seen.
            Body(canvas, skin);
            canvas.BothSides(() => marks?.Invoke(canvas, Sketch.Deepen(skin).WithAlpha(0.55f)));
        });

    private static void Body(SKCanvas canvas, Color skin)
    {
        // The order is trunk, head, then the face on top. Eyes are left out, as they are a layer
        // of their own that the player chooses.
        canvas.Clay(Brush.Path(Trunk), skin);
        canvas.Clay(Brush.Path(Head), skin);
        canvas.Shine(102, 78, 42, 18, 0.5f);
        canvas.Cheeks(Middle, 192, 140, 22);
        canvas.Mouth(Middle, 203, 58, Mood.Cheering);
    }

    private static void Freckles(SKCanvas canvas, Color ink) => canvas.Line("M78 188h0.1M92 196h0.1M82 200h0.1", 6, ink);

    private static void Spots(SKCanvas canvas, Color ink)
    {
        // Mirroring turns x 132 into 168 and 62 into 238, while the spot at 150 falls on itself,
        // which makes five spots in all.
        canvas.Line("M132 68h0.1", 16, ink);
        canvas.Line("M150 84h0.1M62 120h0.1", 10, ink);
    }
}
