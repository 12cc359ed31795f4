namespace Tolvik.Engine;

/// <summary>
/// Places behind a scene, for the upright stage unless another size is asked for. Another seed gives another corner of the
/// same land. The middle stays calm, so that what stands before it is easy to read.
/// </summary>
public static class Backdrops
{
    private static Picture Paint(string name, int seed, float width, float height, Action<Land> paint) =>
        new Place(name, seed, paint).With("dark edges", land => land.DarkEdges()).In(Daylight.Evening, width, height);

    /// <summary>Violet depths of space with a far planet.</summary>
    public static Picture Space(int seed = 1, float width = 1080, float height = 1920) => Paint("space", seed, width, height, land =>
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
    public static Picture Evening(int seed = 1, float width = 1080, float height = 1920) => Paint("evening", seed, width, height, land =>
    {
        land.Sky(0x0D1240, 0x142058, 0x1D357C, 0x2A55A0, 0x2F7DB4, 0x4FB6CF);
        land.Haze(width * 0.3f, height * 0.24f, 480, 4, 0x305A62C8, 0x285A4FC0);
        land.Haze(width * 0.85f, height * 0.55f, 420, 3, 0x305A6BE0, 0x2866A8E8);
        land.Stars((int)(width / 7), bottom: 0.85f);
        land.Twinkle(width * land.Roll(0.1f, 0.3f), height * 0.2f, 20, 0xE6FFFFFF);
        land.Horizon(height * 0.91f, 0x2563A0, 0x8FE8F4);
    });

    /// <summary>Warm sky with rays: results and celebrations.</summary>
    public static Picture Sunset(int seed = 1, float width = 1080, float height = 1920) => Paint("sunset", seed, width, height, land =>
    {
        land.Sky(0x2A1458, 0x4A1D70, 0x7B2E8C, 0xB14A8C, 0xE06A78, 0xFF8A5E);
        land.Rays(width / 2, height * 0.25f, 12, 0x38FFFFFF);
        land.Canvas.Glow(width / 2, height * 0.25f, 560, 560, 0x50FFC8F0);
        land.Stars((int)(width / 9), strength: 0.9f);
        land.Clouds(4, height * 0.9f, height * 0.97f, 0x50FFD0B8);
    });

    public static Place Meadow(int seed = 1) => new("meadow", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        land.Sky(0x3E9BEA, 0x6FBEF5, 0xA5DCFA, 0xDDF4F4, 0xDDF4F4);
        land.Sun(width * 0.84f, 190, 74, 0xFFE27A);
        land.Clouds(5, 130, height * 0.36f, 0xE8FFFFFF);
        land.Hills(height * 0.66f, 44, 0x9BD9A8, 0x7CC78C);
        var slope = land.Hills(height * 0.73f, 40, 0x8BD66A, 0x5DB54C);
        land.Tree(90, slope(90) + 14, 260, 0x4FB04A);
        land.Tree(width - 80, slope(width - 80) + 14, 220, 0x66C04E);
        var near = land.Hills(height * 0.86f, 26, 0x6CCB4E, 0x3C9A3E, 2);
        land.Grass(near, 200, 0x60358F38);
        for (var x = 40f; x < width; x += land.Roll(60, 130))
            land.Flower(x, near(x) + land.Roll(40, 230), land.Roll(30, 48), land.Pick(0xFFFFFF, 0xFF8AC0, 0xFFB13D, 0xB98CF5));
    });

    public static Place Underwater(int seed = 1) => new("underwater", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        land.Sky(0x5FE0E8, 0x2BB4DC, 0x1C86C8, 0x1A5CAE, 0x1C3F8E);
        land.Rays(width * 0.3f, -260, 30, 0x38FFFFFF);
        land.Hills(height * 0.84f, 40, 0x2465B0, 0x1D4B92);
        var sand = land.Hills(height * 0.92f, 22, 0xE9CF96, 0xB98F62);
        foreach (var (part, size) in new[] { (0.05f, 380f), (0.12f, 260f), (0.9f, 300f), (0.97f, 420f) })
            land.Weed(width * part, sand(width * part) + 40, size, land.Pick(0x3CC47C, 0x2FA58E, 0x7BC84A));
        land.Coral(width * 0.24f, sand(width * 0.24f) + 50, 130, 0xFF7F8E);
        land.Coral(width * 0.78f, sand(width * 0.78f) + 60, 110, 0xFFA84A);
        land.Bubbles((int)(width / 26));
    });

    public static Picture City(int seed = 1, float width = 1080, float height = 1920) => Paint("city", seed, width, height, land =>
    {
        land.Sky(0x131244, 0x232268, 0x423A92, 0x7A56AE, 0xC47AAE);
        land.Stars((int)(width / 12), bottom: 0.5f);
        land.Sun(width * 0.82f, 230, 66, 0xFFF0C0);
        land.Town(height * 0.86f, 240, 520, 0x5A4A9E, 0xE8C8F0, 0.25f);
        land.Town(height * 0.95f, 200, 420, 0x35307A, 0xFFD37A, 0.5f);
        land.Ground(height * 0.95f, 0x242258, 0x17163E);
    });

    /// <summary>Workshop with gears, lamps and a steel floor.</summary>
    public static Place Factory(int seed = 1) => new("factory", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        var floor = height * 0.86f;
        land.Tiles(0, floor, 180, 0x5B6C9E, 0x46568A);
        land.Gear(30, height * 0.2f, 150, 0x8493C4);
        land.Gear(186, height * 0.295f, 84, 0xE8A94C);
        land.Gear(width - 20, height * 0.7f, 170, 0x8493C4);
        land.Gear(width - 180, height * 0.79f, 74, 0xE8745A);
        foreach (var (y, color) in new (float, Color)[] { (40, 0xD9863C), (96, 0x49A88C) })
            land.Canvas.Limb($"M-20 {y}H{width + 20}", 34, color);
        land.Boards(floor, 0x4D5580);
        land.Lamp(width * 0.3f, 250, 0xF0A83C);
        land.Lamp(width * 0.76f, 250, 0xF0A83C);
    });

    /// <summary>Guarded room with beams of red light: missions and secrets.</summary>
    public static Picture Vault(int seed = 1, float width = 1080, float height = 1920) => Paint("vault", seed, width, height, land =>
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

    public static Place Laboratory(int seed = 1) => new("laboratory", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        var floor = height * 0.87f;
        land.Tiles(0, floor, 120, 0x8FD3DC, 0x79C0CC);
        Color Juice() => land.Pick(0xFF6F91, 0x7BD94B, 0xFFC23D, 0x9B6BF0, 0x3FB4F0);
        land.Shelf(-20, width * 0.42f, 260, 0xF4F6FF, (x, y) => land.Flask(x, y, Juice()), 104);
        land.Shelf(width * 0.6f, width + 20, 330, 0xF4F6FF, (x, y) => land.Flask(x, y, Juice()), 104);
        land.Molecule(width * 0.12f, height * 0.4f, 70, 0x48FFFFFF);
        land.Molecule(width * 0.86f, height * 0.62f, 90, 0x48FFFFFF);
        land.Boards(floor, 0xA9B9D8);
        land.Flask(110, floor + 130, 0x7BD94B, 230);
        land.Flask(width - 110, floor + 140, 0xFF6F91, 200);
    });

    /// <summary>Cave with glowing crystals and gold.</summary>
    public static Picture Cave(int seed = 1, float width = 1080, float height = 1920) => Paint("cave", seed, width, height, land =>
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

    public static Place Snow(int seed = 1) => new("snow", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        land.Sky(0x2E5AA8, 0x5B8FD4, 0x94BFEC, 0xCFE4F8, 0xEAF3FC);
        land.Haze(width * 0.5f, height * 0.14f, 460, 5, 0x3078F0C8, 0x3090B8FF);
        land.Hills(height * 0.66f, 70, 0xD5E6F8, 0xB4CEEC, 2.2f);
        var far = land.Hills(height * 0.75f, 36, 0xE6F1FC, 0xC2D9F2);
        for (var x = 30f; x < width; x += land.Roll(90, 190))
            land.Pine(x, far(x) + 14, land.Roll(120, 170), 0x5E9CA8, 0xE8FFFFFF);
        var near = land.Hills(height * 0.88f, 28, 0xFFFFFF, 0xCBDDF4);
        land.Pine(70, near(70) + 30, 380, 0x3E8C7E, Color.White);
        land.Pine(width - 60, near(width - 60) + 30, 330, 0x3E8C7E, Color.White);
        land.Flakes((int)(width / 9), Color.White);
    });

    /// <summary>Red desert of another planet with two moons.</summary>
    public static Place Desert(int seed = 1) => new("desert", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        land.Sky(0x4A2A72, 0x8E4586, 0xD96C76, 0xFFA666, 0xFFD08A);
        land.Stars((int)(width / 14), bottom: 0.35f);
        land.Planet(width * 0.8f, height * 0.13f, 92, 0xF2B6A0);
        land.Planet(width * 0.16f, height * 0.23f, 40, 0xB9A0E8);
        land.Hills(height * 0.68f, 60, 0xE08A62, 0xC8694E, 1.9f);
        land.Hills(height * 0.76f, 40, 0xF0A060, 0xD0724A);
        var near = land.Hills(height * 0.87f, 30, 0xFFBE6E, 0xC76A42);
        foreach (var (part, size) in new[] { (0.07f, 230f), (0.94f, 190f) })
        {
            var (x, y) = (width * part, near(width * part) + 30);
            land.Canvas.Limb($"M{x} {y}V{y - size}M{x} {y - size * 0.35f}h{size * 0.26f}v-{size * 0.34f}M{x} {y - size * 0.22f}h-{size * 0.24f}v-{size * 0.3f}", size * 0.17f, 0x4FAE8C);
        }
    });

    public static Place Classroom(int seed = 1) => new("classroom", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        var floor = height * 0.86f;
        land.Sky(0xFFE3B0, 0xFFD9A0, 0xF8CB90);
        land.Lamplight(0, floor, 0.2f);
        land.Window(60, 250, 210, 270, 0xFFFFFF, 0x6FC3F5, 0xCDEEFB);
        land.Shelf(width * 0.66f, width + 20, 420, 0xB9753E, (x, y) => land.Book(x, y, land.Pick(0xE8505B, 0x3FA7D6, 0x59B86C)), 104);
        for (var x = 0f; x < width; x += 120)
            land.Canvas.Clay(Brush.Path($"M{x + 8} 112H{x + 112}L{x + 60} 206Z"), land.Pick(0xFF6F7F, 0xFFC23D, 0x4FB4F0, 0x6CCB5E, 0xB98CF5), 7);
        land.Canvas.Limb($"M-10 110H{width + 10}", 10, 0xFFFFFF);
        land.Boards(floor, 0xD9975A);
        land.Canvas.Clay(Brush.Rounded(-20, floor - 34, width + 20, floor + 4, 4), 0xFFF3DC, 6);
    });

    public static Place Kitchen(int seed = 1) => new("kitchen", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        var counter = height * 0.84f;
        land.Tiles(0, counter, 108, 0xFFE7D2, 0xF3D2B8);
        Color Jam() => land.Pick(0xF0565E, 0xFFB43D, 0x7BB84A, 0xB97BD8, 0xF58A4A);
        land.Shelf(-20, width * 0.4f, 300, 0xC98349, (x, y) => land.Jar(x, y, Jam()));
        land.Shelf(width * 0.62f, width + 20, 360, 0xC98349, (x, y) => land.Jar(x, y, Jam()));
        land.Lamp(width * 0.51f, 200, 0x3FB4A0);
        land.Ground(counter, 0x5FBFB0, 0x3C9A92);
        for (var x = 30f; x < width - 60; x += 258)
        {
            land.Canvas.Clay(Brush.Rounded(x, counter + 70, x + 236, height + 40, 20), 0x58B8AA, 10);
            land.Canvas.Limb($"M{x + 88} {counter + 112}h60", 14, 0xFFE0A0);
        }
        land.Canvas.Clay(Brush.Rounded(-20, counter - 14, width + 20, counter + 42, 16), 0xE8A766);
    });

    public static Place Candy(int seed = 1) => new("candy", seed, land =>
    {
        var (width, height) = (land.Width, land.Height);
        land.Sky(0x9C7BEA, 0xD69AF0, 0xFFB8DC, 0xFFD9E4, 0xFFE9DC);
        land.Clouds(5, 140, height * 0.36f, 0xD8FFFFFF);
        land.Hills(height * 0.68f, 50, 0xFFC0DC, 0xF79CC4);
        var far = land.Hills(height * 0.76f, 40, 0xB8F0D8, 0x84D8BC);
        foreach (var (part, size) in new[] { (0.06f, 250f), (0.19f, 170f), (0.85f, 190f), (0.95f, 280f) })
            land.Lollipop(width * part, far(width * part) + 30, size, land.Pick(0xFF5F96, 0x4FB4F0, 0xFFB43D, 0x9B6BF0));
        var near = land.Hills(height * 0.88f, 26, 0xFFF0F6, 0xF7B4D2);
        for (var x = 30f; x < width; x += land.Roll(70, 130))
            land.Canvas.Clay(Brush.Oval(x, near(x) + land.Roll(40, 190), 24, 18), land.Pick(0xFF6F91, 0x5FC8F0, 0xFFC23D, 0x7BD96B, 0xB98CF5));
    });
}
