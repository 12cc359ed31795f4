/*
 * Paints a hat as a short stack of coloured shapes, straight onto the canvas and in the same units
 * as the head beneath. Paint asks Parts for the stack and lays the shapes down one by one, so a
 * hat is pure data and a new one needs only an enum value and a case in Parts. Nothing is kept
 * between calls.
 */
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>What a <see cref="Cast.Creature"/> can wear for its story.</summary>
public enum Hat { None, Party, Chef, Cap, Builder, Straw, Explorer, Captain, Pirate, Wizard, Crown, Bobble }

/// <summary>Paints them on a figure's field, between y 0 and the brow at 108.</summary>
public static class Hats
{
    private static readonly Color Gold = 0xFFCC3D, White = 0xFAFAFF, Red = 0xF0505E, Navy = 0x3A4080;

    /// <summary>
    /// Hat.None has no parts and so paints nothing. A creature relies on that: it calls this both
    /// before and after the face, one of the two times with None.
    /// </summary>
    public static void Paint(SKCanvas canvas, Hat hat)
    {
        foreach (var (shape, color) in Parts(hat))
            canvas.Clay(Brush.Path(shape), color);
    }

    /// <summary>
    /// Parts are listed from back to front. In Cap the button spans y 28 to 44 and comes first; the
    /// crown, whose top is near 37, then hides its lower half, and the peak goes over the crown's
    /// edge.
    /// </summary>
    private static (string Shape, Color Color)[] Parts(Hat hat) => hat switch
    {
        Hat.Party =>
        [
            ("M150 14L192 90Q150 108 108 90Z", 0x4FB4F0), ("M134 43Q150 50 166 43L175 59Q150 70 125 59Z", Gold),
            ("M114 78Q150 94 186 78L193 91Q150 110 107 91Z", 0xFF7FB0), (Ball(150, 15, 13), 0xFF7FB0),
        ],
        Hat.Chef =>
        [
            ("M104 80C58 70 70 14 114 24C126-4 174-4 186 24C230 14 242 70 196 80Z", White),
            ("M100 70Q150 60 200 70V102Q150 92 100 102Z", White),
        ],
        Hat.Cap =>
        [
            (Ball(150, 36, 8), Gold), ("M80 100C76 16 224 16 220 100Z", Red), (Ball(150, 66, 14), White),
            ("M78 96Q150 76 222 92Q270 96 266 110Q200 100 78 108Z", 0xC83A50),
        ],
        Hat.Builder =>
        [
            ("M80 96C78 14 222 14 220 96Z", Gold), ("M136 32Q150 24 164 32V90H136Z", 0xFFE07A),
            ("M66 94Q150 78 234 94Q244 110 226 108Q150 98 74 108Q56 110 66 94Z", 0xFFB42E),
        ],
        Hat.Straw =>
        [
            ("M30 92C40 62 260 62 270 92C262 118 38 118 30 92Z", 0xF5D080), ("M98 86C94 8 206 8 202 86Q150 98 98 86Z", 0xFADC94),
            ("M99 68Q150 80 201 68L202 86Q150 98 98 86Z", Red),
        ],
        Hat.Explorer =>
        [
            (Ball(150, 26, 9), 0xC8B078), ("M86 80H214L252 108Q150 104 48 108Z", 0xD8C490), ("M84 86C82 8 218 8 216 86Z", 0xEAD8A8),
            ("M85 72Q150 64 215 72L217 88Q150 80 83 88Z", 0x8A6A44),
        ],
        Hat.Captain =>
        [
            ("M92 80C40 44 100 24 150 22C200 24 260 44 208 80Z", White), ("M90 72H210V94H90Z", Navy),
            ("M88 92H212Q200 112 150 112Q100 112 88 92Z", 0x2B2F60), (Ball(150, 56, 13), Gold),
        ],
        Hat.Pirate =>
        [
            ("M44 96Q50 66 84 62C100 4 200 4 216 62Q250 66 256 96Q150 112 44 96Z", Navy),
            ("M44 92Q150 102 256 92V101Q150 113 44 101Z", Gold), ("M150 36l7 16 17 1-13 12 4 17-15-9-15 9 4-17-13-12 17-1Z", White),
        ],
        Hat.Wizard =>
        [
            ("M54 94C64 70 236 70 246 94C236 114 64 114 54 94Z", 0x6A48D0),
            ("M102 88Q124 20 166 4Q194 0 208 22Q186 16 180 30L198 88Q150 100 102 88Z", 0x8460E8),
            ("M150 44l5 12 13 1-10 9 3 13-11-7-11 7 3-13-10-9 13-1Z", Gold),
        ],
        Hat.Crown =>
        [
            ("M104 94L92 40L126 62L150 26L174 62L208 40L196 94Q150 104 104 94Z", Gold), (Ball(92, 38, 9), Gold), (Ball(150, 24, 9), Gold),
            (Ball(208, 38, 9), Gold), (Ball(150, 78, 11), Red),
        ],
        Hat.Bobble =>
        [
            ("M84 92C82 12 218 12 216 92Z", 0x2EB8B0), (Ball(150, 22, 19), White),
            ("M78 84Q150 66 222 84Q232 98 224 112Q150 94 76 112Q68 98 78 84Z", White),
        ],
        _ => [],
    };

    /// <summary>
    /// A circle as two half arcs, since an arc that ends where it starts draws nothing. Ball(150,
    /// 15, 13) starts at (137, 15), goes 26 to the right and 26 back. Integers keep decimal commas
    /// out of the text.
    /// </summary>
    private static string Ball(int x, int y, int radius) =>
        $"M{x - radius} {y}a{radius} {radius} 0 0 1 {radius * 2} 0a{radius} {radius} 0 0 1 {-radius * 2} 0Z";
}
