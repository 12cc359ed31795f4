using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>A rope bridge between two cliffs, over a warm lake or an icy one.</summary>
static class BridgeArt
{
    /// <summary>How far the lake's own places lie above the stage's.</summary>
    public const float Lift = 300;

    public const int WaveLength = 240;

    private const float Edge = 342, TowerHeight = 400, Sag = 210;
    private const uint Timber = 0xC98349, Rope = 0xF6E2B0;

    public static Place Shore => new("lake shore", 3, land =>
    {
        land.OpenSky();
        land.Far(0.45f, () => land.Hills(Down(land, Lake.Deck) - 170, 50, 0x7CCB8A, 0x7CCB8A, 1.3f));
        land.Far(0.2f, () => land.Hills(Down(land, Lake.Deck) - 80, 22, 0x9BDB7A, 0x6CC85A, 2));
        Crossing(land, cliff: 0xE8B57C, cover: 0x7CD05A, land.Palm);
    });

    public static Place Snow => new("frozen lake", 4, land =>
    {
        land.OpenSky();
        foreach (var (x, size) in new[] { (-270f, 0.9f), (330, 0.8f), (50, 1.15f) })
            land.Put(land.Width / 2 + x, Down(land, Lake.Deck) + 20, size, () => land.Far(0.4f, () =>
                land.Patterned("M-380 0L-30-400Q0-430 30-400L380 0Z", 0x8FB0E8, () =>
                    land.Shape("M-200-440H200V-250L100-290L50-240L-10-296L-80-244L-200-280Z", Color.White))));
        land.Hills(Down(land, Lake.Deck) - 64, 18, 0xFFFFFF, 0xD4E6FC, 2);
        Crossing(land, cliff: 0x8F8FD8, cover: 0xFFFFFF, land.Pine);
        land.Flakes((int)(land.Width / 14), Color.White);
    });

    /// <summary>A sign of pale wood below a stout tread.</summary>
    public static Picture Step(int width) => Look.Paint("bridge step", width, Plank.Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 8, width - 1, Plank.Height - 2, 22), 0xFFEFC8, 12);
        canvas.Clay(Brush.Rounded(0, 0, width, 36, 12), Timber, 8);
        foreach (var x in new[] { 17, width - 17 })
            canvas.Clay(Brush.Oval(x, 17, 6, 6), 0x8A5630);
    });

    public static Picture Space(int width) => Look.Paint("bridge space", width, Plank.Height, canvas =>
    {
        var outline = new SKRect(6, 5, width - 6, Plank.Height - 6);
        using var glass = Brush.Fill(0xB0FFFFFF);
        canvas.DrawRoundRect(outline, 24, 24, glass);
        using var dashes = Brush.Stroke(0x3A2A8C, 7);
        dashes.PathEffect = SKPathEffect.CreateDash([18, 17], 0);
        canvas.DrawRoundRect(outline, 24, 24, dashes);
    });

    /// <summary>One joins the next.</summary>
    public static Picture Wave(uint upper, uint lower, int height) => Look.Paint($"lake wave {upper:X}", WaveLength, height, canvas =>
    {
        const string crest = "M-120 24Q-60 50 0 24T120 24T240 24T360 24";
        using var water = Brush.Vertical(0, height, upper, lower);
        canvas.Draw($"{crest}V{height + 10}H-120Z", water);
        using var foam = Brush.Stroke(0x90FFFFFF, 9);
        canvas.Draw(crest, foam);
    });

    public static Picture Raft => Look.Paint("log raft", 1040, 330, canvas =>
    {
        canvas.Glow(520, 280, 520, 50, 0x50103070);
        for (var log = 0; log < 4; log++)
            canvas.Clay(Brush.Rounded(4 + log % 2 * 12, 4 + log * 72, 1024 + log % 2 * 12, 84 + log * 72, 40), Timber, 16);
        foreach (var x in new[] { 270, 520, 770 })
            canvas.Limb($"M{x} 10V294", 13, Rope);
    });

    public static Picture Floe => Look.Paint("ice floe", 1060, 330, canvas =>
    {
        const string ice = "M8 90L50 16L330 4L600 18L880 2L1030 30L1054 170L1020 280L700 296L430 282L150 294L20 260Z";
        canvas.Translate(0, 28);
        canvas.Clay(Brush.Path(ice), 0x9CCBF2, 14);
        canvas.Translate(0, -28);
        canvas.Clay(Brush.Path(ice), 0xF6FBFF, 18);
    });

    public static Picture Hop => Look.Paint("hop arrow", 116, 50, canvas =>
    {
        using var ink = Brush.Stroke(0xF5821F, 8);
        canvas.Draw("M10 8Q56 66 102 12M80 14L104 9L105 33", ink);
    });

    private static float Down(Land land, float y) => land.Height / 2 - Lift - y;

    private static void Crossing(Land land, uint cliff, uint cover, Action tree)
    {
        var deck = Down(land, Lake.Deck);
        land.Band(deck - 24, land.Height, 0xA8E8F4, 0x4FB0EC, 0x4FB0EC, 0x3A8FDC);
        land.Put(land.Width / 2 - 5, deck, 1, () =>
        {
            Cables(land);
            for (var side = 0; side < 2; side++)
            {
                land.Put(Edge + 190, 10, 0.95f, tree);
                land.Rod($"M{Edge + 10} 10V{-TowerHeight - 10}", 30, Timber);
                land.Ball(Edge + 10, -TowerHeight - 24, 24, land.Accent);
                land.Patterned($"M{Edge} 10H2400V520H{Edge - 30}Q{Edge + 40} 330 {Edge + 8} 220Q{Edge + 20} 110 {Edge} 10Z", cliff, () =>
                    land.Line($"M{Edge + 50} 150h90m40 60h120M{Edge + 70} 280h70m50 50h90", 12, 0x40FFFFFF));
                land.Solid($"M{Edge + 16}-6H2400V60H{Edge + 220}q-30 40-70 4q-40 44-80 0Q{Edge - 10} 90 {Edge - 4} 20q0-26 20-26Z", cover);
                land.Canvas.Scale(-1, 1);
            }
        });
    }

    /// <summary>The great rope with its pennants, and the thin ones down to the deck.</summary>
    private static void Cables(Land land)
    {
        static float Cable(float x) => -TowerHeight + Sag * (1 - x * x / (Edge * Edge));
        for (var x = -250; x <= 250; x += 125)
            land.Line($"M{x} {Cable(x):0}V8", 7, Rope);
        for (var x = -312; x <= 313; x += 125)
            land.Solid($"M{x - 26} {Cable(x - 26):0}L{x + 26} {Cable(x + 26):0}L{x} {Cable(x) + 70:0}Z", land.Gay());
        land.Rod($"M{-Edge} {-TowerHeight}Q0 {2 * Sag - TowerHeight} {Edge} {-TowerHeight}", 14, Rope);
        land.Line($"M{-Edge} 8H{Edge}", 6, Rope);
    }
}
