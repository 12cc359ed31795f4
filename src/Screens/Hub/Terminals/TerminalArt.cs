/*
 * Paints the notice board and the class terminal from shapes laid over one another, so the order
 * of the calls decides what covers what. The board is painted once at 300 by 300 and stretched
 * between its edges.
 */
using Tolvik.Engine;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

/// <summary>The notice board and the class terminal.</summary>
static class TerminalArt
{
    /// <summary>The width of the board's frame.</summary>
    public const int BoardFrame = 40;

    private static readonly Color Wood = 0xD98A45, Cork = 0xE3B373, Enamel = 0xFFF6E8, Steel = 0xB4C0E0;

    /// <summary>Cork in a wooden frame; it stretches to any size.</summary>
    public static Picture Board() => Look.Paint("notice board", 300, 300, static canvas =>
    {
        // The groove is 6 wide and centred on 37, so it covers 34 to 40 and its inner side ends
        // exactly at BoardFrame.
        const int near = BoardFrame - 3, far = 300 - near;
        canvas.Clay(Rounded(2, 2, 298, 298, 44), Wood, 10);
        using var cork = Fill(Cork);
        using var groove = Stroke(Wood.Shade(-0.4f), 6);
        canvas.DrawRect(near, near, far - near, far - near, cork);
        canvas.DrawRoundRect(near, near, far - near, far - near, 4, 4, groove);
        // The pins lie 25 from the sides, within the edges of 70, so they keep their shape when
        // the board is stretched.
        foreach (var y in (int[])[25, 275])
            canvas.BothSides(() => canvas.Clay(Oval(25, y, 8, 8), 0xFFE9A0), 150);
    }, Edges.All(70));

    /// <summary>A screen and a desk of keys on one leg.</summary>
    public static Picture Terminal() => Look.Paint("class terminal", 300, 520, static canvas =>
    {
        canvas.Glow(150, 496, 150, 24, 0x70120A33);
        canvas.Clay(Rounded(112, 230, 188, 480, 20), Steel);
        canvas.Clay(Path("M44 502Q44 456 110 452H190Q256 456 256 502Z"), 0xFF932A);
        canvas.Clay(Rounded(6, 4, 294, 258, 48), 0xFF932A, 10);
        canvas.Clay(Rounded(20, 18, 280, 242, 38), Enamel, 6);
        using var glass = Vertical(30, 230, 0x2C7FB0, 0x1F3A8C);
        canvas.DrawRoundRect(32, 30, 236, 200, 28, 28, glass);
        canvas.Glow(150, 110, 110, 80, 0x908FE8FF);
        canvas.Clay(Path("M46 272H254Q270 272 275 288L296 352Q300 376 274 376H26Q0 376 4 352L25 288Q30 272 46 272Z"), Enamel, 9);
        for (var row = 0; row < 2; row++)
            for (var key = -2; key <= 2; key++)
            {
                // The lower row is spaced by 49 instead of 44, to follow the widening desk: its
                // keys run from 52 to 248, those above from 62 to 238.
                var (x, y) = (150 + key * (44 + row * 5), 302 + row * 38);
                canvas.Clay(Rounded(x - 18, y - 14, x + 18, y + 14, 9), Tint.Tiles[(row * 3 + key + 2) % Tint.Tiles.Count].Lower);
            }
    });
}
