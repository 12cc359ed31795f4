/*
 * Builds the eye choices of a figure as two pictures each, one on the eye layer and an optional
 * one on the brow layer. All gives Make a painter for each of them, and Pair and Brows are the
 * painters that several choices share. Whatever must keep its shape in a blink belongs in the
 * second painter.
 */
using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ZivoreroArt;

namespace Tolvik.Game.Contract;

/// <summary>A blink presses the eyes flat. So glasses are painted on the layer of the brows.</summary>
static class EyeArt
{
    private const float Left = 106;
    private static readonly Color Ink = 0x2A1F4A;

    public static Eye[] All() =>
    [
        Make("E_Round", 0, Pair, Brows),
        Make("E_Solo", 0, canvas => canvas.Eyes(Middle, EyeLine - 3, 0, 40, Mood.Happy), canvas => canvas.Line("M124 96Q150 82 176 96", 7, Ink)),
        Make("E_Trio", 0, canvas =>
        {
            canvas.Eyes(Middle, EyeLine + 6, 116, 24, Mood.Happy);
            canvas.Eyes(Middle, EyeLine - 8, 0, 27, Mood.Happy);
        }, canvas => canvas.BothSides(() => canvas.Line("M76 120Q88 110 104 116", 6, Ink))),
        Make("E_Sleepy", 150, canvas =>
        {
            // The lids go over the finished eyes, and on the same layer, so a blink flattens them
            // together.
            Pair(canvas);
            canvas.BothSides(() =>
            {
                canvas.Clay(Brush.Path("M75 144C74 102 138 102 137 144Z"), 0xB9A2F0, 4);
                canvas.Line("M75 144H137", 6, Ink);
            });
        }, Brows),
        Make("E_Lashes", 150, canvas =>
        {
            Pair(canvas);
            canvas.BothSides(() => canvas.Line("M77 140C82 110 122 106 134 132M79 134L65 129M85 124L73 114M95 117L89 106", 5, Ink));
        }, null),
        Make("E_Specs", 300, Pair, canvas => canvas.BothSides(() =>
            canvas.Line("M69 146a37 37 0 1 1 74 0a37 37 0 1 1 -74 0M143 142H150M69 140L48 134", 8, 0xD8344F))),
        Make("E_Starry", 300, canvas => canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(Left, EyeLine, 30, 31), 0xFFFFFF, 3);
            // The shift of 2 is mirrored too: the centres are at 108 and 192, so both eyes turn
            // slightly inwards.
            canvas.Clay(Brush.Oval(Left + 2, EyeLine, 24, 25), 0x3A2A8C, 3);
            canvas.Clay(Brush.Polygon(Left + 2, EyeLine + 1, 21, 5, 0.5f), 0xFFE066, 2);
        }), Brows),
        Make("E_Shades", 600, Pair, canvas => canvas.BothSides(() =>
        {
            const string glass = "M68 116H142V146Q140 180 106 180Q68 180 68 146Z";
            canvas.Clay(Brush.Path(glass), 0xD0402A9C, 5);
            // The outline is closed, so the added moves start new strokes: a bridge that meets its
            // mirror image at x 150, and a side piece.
            canvas.Line(glass + "M142 126H150M68 124L48 122", 7, 0xFFF3A8);
            canvas.Shine(92, 134, 28, 9);
        })),
    ];

    private static Eye Make(string id, int price, Action<SKCanvas> eye, Action<SKCanvas>? brow) =>
        new(id, price, Layer(id, ZivoreroLayer.Eye, eye), Layer(id, ZivoreroLayer.EyeBrow, brow));

    /// <summary>
    /// The distance is 2 × (150 - 106) = 88, which puts the eyes at x 106 and 194.
    /// </summary>
    private static void Pair(SKCanvas canvas) => canvas.Eyes(Middle, EyeLine, 2 * (Middle - Left), 30, Mood.Happy);

    private static void Brows(SKCanvas canvas) => canvas.BothSides(() => canvas.Line("M88 107Q102 96 120 103", 6, Ink));
}
