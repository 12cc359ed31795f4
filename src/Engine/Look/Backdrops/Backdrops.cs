using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// Places behind a scene, for the upright stage unless another size is asked for. Another seed gives another corner of the
/// same land. The middle stays calm, so that what stands before it is easy to read.
/// </summary>
public static partial class Backdrops
{
    private static Picture Paint(string name, int seed, float width, float height, Action<Land> paint) =>
        // Soft and large: more than a pixel a unit would cost memory and show nothing.
        Look.Paint($"{name} backdrop {seed}", width, height, canvas => paint(new(canvas, width, height, seed)), sharpest: 1);

    /// <summary>Violet depths of space with a far planet.</summary>
    public static Picture Space(int seed = 1, float width = 1080, float height = 1920) => Paint("space", seed, width, height, land =>
    {
        land.Sky(0x1A154F, 0x251B66, 0x33267C, 0x48318F, 0x633A9E, 0x7E40A8);
        land.Haze(land.Width * 0.25f, land.Height * 0.2f, 420, 4, 0x2A6C7BD8, 0x22A88BE0);
        land.Haze(land.Width * 0.8f, land.Height * 0.62f, 460, 4, 0x304A3BD0, 0x28C061C8);
        land.Haze(land.Width * 0.3f, land.Height * 0.95f, 500, 3, 0x30E070C0, 0x28FF9AB8);
        land.Stars((int)(land.Width / 6));
        for (var i = 0; i < 3; i++)
            land.Twinkle(land.Roll(0, land.Width), land.Roll(0, land.Height), land.Roll(12, 24), 0xE6FFFFFF);
        land.Planet(land.Width * land.Roll(0.87f, 0.95f), land.Height * land.Roll(0.25f, 0.27f), land.Roll(42, 56), land.Pick(0x5B6BD8, 0x8C5BD0, 0xC0629E), ring: true);
    });
}
