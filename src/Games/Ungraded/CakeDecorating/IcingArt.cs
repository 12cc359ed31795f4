using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.CakeDecorating;

/// <summary>What each shadow turns into: its parts in icing, with a few strokes on them. A cell is 150 units wide.</summary>
static class IcingArt
{
    private const uint White = 0xFFFFFF, Ink = 0x33244F, Red = 0xE8484F, Rose = 0xFF7FA8, Orange = 0xFF9432, Gold = 0xFFC83D,
        Cream = 0xFFE9B8, Brown = 0xA8673A, Leaf = 0x58BF62, Stone = 0xC9CEDF, Steel = 0x8F9BBD, Sky = 0x6CC7F5, Blue = 0x3E7FE0,
        Navy = 0x3A4A9C, Purple = 0x9A63E0;

    private static readonly Dictionary<string, Icing> All = new()
    {
        ["circle ball"] = new([Red, Sky], [new("M18 150H282", 34, White), new("M150 70h1", 44, Gold)]),
        ["fishes"] = new([Orange, Blue], [new("M78 136h1M228 136h1", 34, White), new("M74 136h1M224 136h1", 17, Ink),
            new("M112 120Q128 150 112 180M262 120Q278 150 262 180", 8, White)]),
        ["hexagon gem"] = new([Sky, 0x9BE0FF, Blue, 0x5A9BF0, Sky], [new("M60 182L150 120L240 182M60 182H240L150 326Z", 7, White)]),
        ["cross"] = new([Red, Gold, Rose, Gold, Red], [new("M225 225h1", 70, White), new("M225 225h1", 36, Gold)]),
        ["fountain"] = new([Sky, Steel], [new("M150 40V140M80 130Q84 66 140 40M220 130Q216 66 160 40", 10, White),
            new("M78 270H222", 12, White)]),
        ["magic cube"] = new([Ink, Ink], [new("M52 52h1M150 150h1M248 150h1M150 248h1", 62, Red),
            new("M150 52h1M52 248h1M248 248h1", 62, Gold), new("M248 52h1M52 150h1", 62, Sky)]),
        ["water gun"] = new([Orange, Blue, Sky, Blue, Red], [new("M60 75H330", 14, White), new("M75 230V400", 14, Gold)]),
        ["up arrow"] = new([Purple, Purple, Purple, Purple, Purple, Purple], [new("M150 56V410M92 112L150 56L208 112", 14, White)]),
        ["baby car"] = new([Rose, Purple, Sky], [new("M30 164H270", 14, White), new("M100 232h1M200 232h1", 44, Ink),
            new("M100 232h1M200 232h1", 18, White)]),
        ["boat"] = new([Red, Red, Cream, Cream], [new("M30 190H120M30 300H120M30 410H120", 20, Brown)]),
        ["ice cream"] = new([Rose, Cream, 0x8A5236, Brown, Brown], [new("M70 100h1M130 60h1M200 90h1M160 122h1", 18, White),
            new("M16 298H284", 12, White)]),
        ["machine"] = new([Steel, Gold, Gold, Blue, Blue, Ink, Ink, Sky, Sky], [new("M195 90h1M255 90h1", 40, White),
            new("M195 90h1M255 90h1", 18, Ink), new("M190 170Q225 200 260 170", 10, White), new("M185 250H265", 16, Red)]),
        ["house"] = new([Red, Cream, Cream], [new("M150 92h1", 40, Sky), new("M72 215h1M228 215h1", 60, Sky),
            new("M150 340V430", 70, Brown), new("M168 384h1", 12, Gold)]),
        ["rocket"] = new([Red, White, Orange, Orange], [new("M150 222h1", 70, Navy), new("M150 222h1", 48, Sky),
            new("M75 318V360M225 318V360", 20, Gold)]),
        ["ship"] = new([White, Navy, Navy, Navy, Red], [new("M250 240h1M300 240h1M350 240h1", 30, Sky), new("M60 318H540", 14, Red),
            new("M300 30H372", 16, White)]),
        ["flower pot"] = new([Rose, Rose, Leaf, Leaf, Brown, Orange], [new("M150 150h1", 120, Gold), new("M124 138h1M176 138h1", 18, Ink),
            new("M122 168Q150 194 178 168", 8, Ink), new("M20 500H280", 18, White)]),
        ["car"] = new([Sky, Red, Red, Red, Red, Ink, Ink, Ink, Ink], [new("M300 30V124M236 110H364", 12, White),
            new("M70 250H530", 14, Gold), new("M225 390h1M450 390h1", 40, Stone)]),
        ["road lamp"] = new([Steel, Steel, Gold, Steel, Navy, Navy], [new("M250 70H420", 12, White), new("M90 440H210", 16, Gold)]),
        ["castle"] = new([Purple, Purple, Red, Stone, Red, Stone, Stone], [new("M300 210V240", 46, Navy), new("M300 390V440", 84, Brown),
            new("M90 375h1M510 375h1", 56, Navy), new("M180 375h1M420 375h1", 34, White)]),
        ["satellite"] = new([Blue, Gold, Blue, Steel, Blue, Blue, Blue, Blue],
            [new("M75 90V350M525 90V350", 7, White),
            new("M16 150H134M16 225H134M16 300H134M466 150H584M466 225H584M466 300H584", 7, White),
            new("M300 330h1", 90, White), new("M300 330h1", 44, Red)]),
        ["lion"] = new([Brown, Brown, Gold, Gold, Brown, Gold, Gold], [new("M150 150h1", 190, Gold), new("M120 130h1M186 130h1", 22, Ink),
            new("M152 164h1", 26, Brown), new("M122 188Q152 212 182 188", 8, Ink)]),
        ["duck"] = new([Orange, Gold, Gold, Gold, Gold, Cream, Orange, Orange], [new("M196 66h1", 34, White), new("M196 66h1", 17, Ink),
            new("M250 200Q320 262 396 196", 10, Cream)]),
        ["fox"] = new([Orange, Orange, Orange, Orange, Gold, Orange, Orange, Brown, Brown], [new("M88 206h1M212 206h1", 26, Ink),
            new("M150 268h1", 34, Ink), new("M586 374Q636 352 632 256", 26, Orange)]),
        ["mask"] = new([Purple, Gold, Purple, Red, Gold, Red, Purple, Purple, Purple], [new("M235 260h1M515 260h1", 84, White),
            new("M235 260h1M515 260h1", 38, Ink), new("M270 500Q375 560 480 500", 18, White)]),
        ["UFO"] = new([Sky, Purple, Purple, Steel], [new("M270 80h1M330 80h1", 30, White), new("M270 80h1M330 80h1", 14, Ink),
            new("M75 225h1M225 225h1M375 225h1M525 225h1", 44, Gold), new("M300 380h1", 50, Gold)]),
    };

    public static Picture Finished(CakePicture picture) => DecoArt.Paint($"{picture.Name} in icing", picture, canvas =>
    {
        var icing = All[picture.Name];
        foreach (var (piece, color) in picture.Shadow.Zip(icing.Colors))
            canvas.Clay(DecoArt.Outline(piece), color, 12);
        foreach (var (line, width, color) in icing.Strokes)
        {
            using var pen = Brush.Stroke(color, width);
            canvas.Draw(line, pen);
        }
    });

    /// <param name="Colors">Of the shadow's pieces, in their order.</param>
    private sealed record Icing(uint[] Colors, Piping[] Strokes);

    private sealed record Piping(string Line, float Width, uint Color);
}
