/*
 * Builds the hats, each with a picture for the hat layer and, for some, one for the glass around
 * the head. Most come from the engine's own hats through OfCast, while the diving mask and the
 * headset are painted here and share Glass.
 */
using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ZivoreroArt;
using CastHat = Tolvik.Engine.Hat;

namespace Tolvik.Game.Contract;

/// <summary>
/// Hats, some with a helmet. The helmet is only the glass around the head, since some screens show the hat without it.
/// </summary>
static class HatArt
{
    public static Hat[] All() =>
    [
        // "No hat" has an empty picture, since the pickers know a part by its picture.
        OfCast("H_Blank", 0, CastHat.None),
        OfCast("H_Jock", 0, CastHat.Cap),
        OfCast("H_Party", 150, CastHat.Party),
        OfCast("H_Bobble", 150, CastHat.Bobble),
        OfCast("H_Straw", 150, CastHat.Straw),
        OfCast("H_Chef", 300, CastHat.Chef),
        OfCast("H_Builder", 300, CastHat.Builder),
        OfCast("H_Pirate", 300, CastHat.Pirate),
        OfCast("H_Wizard", 600, CastHat.Wizard),
        OfCast("H_Crown", 600, CastHat.Crown),
        Make("H_Diver", 600, DivingMask, canvas => Glass(canvas, 0x40E8D8)),
        Make("H_Orbit", 600, Headset, canvas => Glass(canvas, 0x7FB8FF)),
    ];

    /// <summary>
    /// A null helmet gives no helmet picture, and that makes the figure use the skin's normal body
    /// instead of the tucked one.
    /// </summary>
    private static Hat OfCast(string id, int price, CastHat hat) => Make(id, price, canvas => Hats.Paint(canvas, hat), null);

    private static Hat Make(string id, int price, Action<SKCanvas> hat, Action<SKCanvas>? helmet) =>
        new(id, price, Layer(id, ZivoreroLayer.Hat, hat), Layer(id, ZivoreroLayer.Helmet, helmet));

    private static void DivingMask(SKCanvas canvas)
    {
        canvas.Limb("M58 98Q150 56 242 98", 15, 0x2B2F6E);
        canvas.Limb("M244 160Q256 110 226 62L234 48", 15, 0xFF8A3D);
        // The frame covers the middle of the strap, and the pane on top is inset by 10 at the
        // sides and 9 above and below.
        canvas.Clay(Brush.Rounded(94, 42, 206, 98, 26), 0xFFC72E);
        canvas.Clay(Brush.Rounded(104, 51, 196, 89, 18), 0x9FE8FF);
        canvas.Shine(128, 63, 30, 9, turned: -10);
    }

    private static void Headset(SKCanvas canvas)
    {
        canvas.Limb("M48 134C44 26 256 26 252 134", 17, 0xE9ECFA);
        // Painted after the band, so the cups hide its ends at y 134.
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(28, 112, 62, 176, 16), 0xFF7A3D));
        canvas.Clay(Brush.Polygon(Middle, 54, 28, 5, 0.55f), 0xFFD23F);
    }

    private static void Glass(SKCanvas canvas, Color tint)
    {
        // The tint grows from nearly clear to 0.45 towards the edge, so the face stays visible.
        // With its rim the oval spans x 13 to 287 and y 9 to 255, which fits the helmet's room.
        using (var glass = Brush.Radial(120, 100, 190, 0x10FFFFFF, tint.WithAlpha(0.08f), tint.WithAlpha(0.45f)))
            canvas.DrawOval(Middle, HelmetLine, 134, 120, glass);
        using (var rim = Brush.Stroke(tint.Shade(0.6f), 6))
            canvas.DrawOval(Middle, HelmetLine, 134, 120, rim);
        canvas.Shine(74, 62, 54, 16, 0.8f, -42);
    }
}
