namespace Tolvik.Engine;

/// <summary>
/// Places behind a scene. Another seed gives another corner of the same land. The middle stays calm, so that what stands before
/// it is easy to read. A bright place is a <see cref="Place"/> and takes any <see cref="Daylight"/>; the dark ones, in this
/// file, have a light of their own.
/// </summary>
public static partial class Backdrops
{
    private static Picture Dark(string name, int seed, float width, float height, Action<Land> paint) =>
        new Place(name, seed, paint).With("dark edges", land => land.DarkEdges()).In(Daylight.Evening, width, height);

    /// <summary>Violet depths of space with a far planet.</summary>
    public static Picture Space(int seed = 1, float width = 1080, float height = 1920) => Dark("space", seed, width, height, land =>
    {
        land.Sky(0x1A154F, 0x251B66, 0x33267C, 0x48318F, 0x633A9E, 0x7E40A8);
        land.Haze(width * 0.25f, height * 0.2f, 420, 4, 0x2A6C7BD8, 0x22A88BE0);
        land.Haze(width * 0.8f, height * 0.62f, 460, 4, 0x304A3BD0, 0x28C061C8);
        land.Haze(width * 0.3f, height * 0.95f, 500, 3, 0x30E070C0, 0x28FF9AB8);
        land.Stars((int)(width / 6));
        for (var i = 0; i < 3; i++)
            land.Twinkle(land.Roll(0, width), land.Roll(0, height), land.Roll(12, 24), 0xE6FFFFFF);
        land.Planet(width * land.Roll(0.87f, 0.95f), height * land.Roll(0.25f, 0.27f), land.Roll(42, 56), land.Pick(0x5B6BD8, 0x8C5BD0, 0xC0629E), ring: true);
    });

    /// <summary>Deep blue evening that grows light towards the horizon: menus and maps.</summary>
    public static Picture Evening(int seed = 1, float width = 1080, float height = 1920) => Dark("evening", seed, width, height, land =>
    {
        land.Sky(0x0D1240, 0x142058, 0x1D357C, 0x2A55A0, 0x2F7DB4, 0x4FB6CF);
        land.Haze(width * 0.3f, height * 0.24f, 480, 4, 0x305A62C8, 0x285A4FC0);
        land.Haze(width * 0.85f, height * 0.55f, 420, 3, 0x305A6BE0, 0x2866A8E8);
        land.Stars((int)(width / 7), bottom: 0.85f);
        land.Twinkle(width * land.Roll(0.1f, 0.3f), height * 0.2f, 20, 0xE6FFFFFF);
        land.Horizon(height * 0.91f, 0x2563A0, 0x8FE8F4);
    });

    /// <summary>Warm sky with rays: results and celebrations.</summary>
    public static Picture Sunset(int seed = 1, float width = 1080, float height = 1920) => Dark("sunset", seed, width, height, land =>
    {
        land.Sky(0x2A1458, 0x4A1D70, 0x7B2E8C, 0xB14A8C, 0xE06A78, 0xFF8A5E);
        land.Rays(width / 2, height * 0.25f, 12, 0x38FFFFFF);
        land.Canvas.Glow(width / 2, height * 0.25f, 560, 560, 0x50FFC8F0);
        land.Stars((int)(width / 9), strength: 0.9f);
        land.Clouds(4, height * 0.9f, height * 0.97f, 0x50FFD0B8);
    });

    public static Picture City(int seed = 1, float width = 1080, float height = 1920) => Dark("city", seed, width, height, land =>
    {
        land.Sky(0x131244, 0x232268, 0x423A92, 0x7A56AE, 0xC47AAE);
        land.Stars((int)(width / 12), bottom: 0.5f);
        land.Sun(width * 0.82f, 230, 66, 0xFFF0C0);
        land.Town(height * 0.86f, 240, 520, 0x5A4A9E, 0xE8C8F0, 0.25f);
        land.Town(height * 0.95f, 200, 420, 0x35307A, 0xFFD37A, 0.5f);
        land.Ground(height * 0.95f, 0x242258, 0x17163E);
    });

    /// <summary>Guarded room with beams of red light: missions and secrets.</summary>
    public static Picture Vault(int seed = 1, float width = 1080, float height = 1920) => Dark("vault", seed, width, height, land =>
    {
        var floor = height * 0.88f;
        land.Tiles(0, floor, 216, 0x34477E, 0x283868);
        foreach (var x in (float[])[-30, width - 70])
            land.Canvas.Clay(Brush.Rounded(x, -40, x + 100, floor + 10, 12), 0x5A6EB0, 16);
        for (var y = height * 0.2f; y < height * 0.8f; y += height * 0.145f)
            land.Beam(70, y, width - 70, y + land.Roll(-90, 90), 0xFF4A6A);
        land.Lamp(width * 0.5f, 190, 0x8C9CDC);
        land.Boards(floor, 0x40508C);
        land.Canvas.Glow(width / 2, floor + 90, width * 0.4f, 70, 0x60FFF3C0);
    });

    /// <summary>Cave with glowing crystals and gold.</summary>
    public static Picture Cave(int seed = 1, float width = 1080, float height = 1920) => Dark("cave", seed, width, height, land =>
    {
        land.Sky(0x3E2E7C, 0x55419C, 0x7560BC, 0x5E4AA6, 0x3E2F7E);
        land.Canvas.Glow(width / 2, height * 0.45f, width * 0.7f, height * 0.36f, 0x609A7BE8);
        land.Rocks(120, 330, 0x3A2A70, down: true);
        land.Rocks(60, 190, 0x251A50, down: true);
        land.Rocks(200, 190, 0x3A2A70, down: false);
        foreach (var (part, size, color) in new (float, float, Color)[] { (0.07f, 190, 0x4FD8F0), (0.93f, 220, 0xF07BD0), (0.78f, 120, 0x7BF0A8) })
            land.Crystals(width * part, height - 90, size, color);
        land.Crystals(-6, height * 0.42f, 150, 0xB98CFF, 78);
        land.Crystals(width + 6, height * 0.56f, 150, 0x4FD8F0, -78);
        var gold = land.Hills(height - 66, 20, 0xFFD25A, 0xC07A1E, 2.4f);
        for (var x = 10f; x < width; x += land.Roll(30, 56))
            land.Canvas.Clay(Brush.Oval(x, gold(x) + land.Roll(0, 46), 25, 15), land.Pick(0xFFD25A, 0xFFC23D, 0xFFE07A));
        land.Flakes(40, 0xFFF0C8, 4);
    });
}
