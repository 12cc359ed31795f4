using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.RailFixer;

static class ValleyArt
{
    private const string River = "M1140 350C900 340 420 360 396 520C370 700 410 1000 384 1200C360 1400 250 1600 330 1940H900"
        + "C880 1600 1070 1450 1056 1200C1040 900 1080 700 1040 520C1030 450 1080 420 1140 410Z";

    /// <summary>A river that comes down from the hills, with a halt on its near bank.</summary>
    public static Place Valley => new("river valley", 1, land =>
    {
        land.OpenSky();
        land.Hills(230, 40, land.Soil(0xB4E4C8), land.Soil(0x8CD4A0));
        land.Hills(320, 10, land.Soil(0xC4EC9C), land.Soil(0x7CCE62), 0.8f);
        land.Line(River, 44, 0xF6E6B8);
        land.Patterned(River, 0x86D6F4, () =>
        {
            for (var i = 0; i < 70; i++)
                land.Line($"M{land.Roll(300, 1040)} {420 + i * 22}q14 12 28 0q14 12 28 0", 5, 0xCFF1FF);
        });
        land.Put(900, 1440, 0.8f, () => Lilies(land));
        land.Put(450, 1590, 0.7f, () => Lilies(land));
        land.Put(660, 1500, 0.75f, () => Boat(land));
        land.Put(340, 500, 0.3f, land.Tree);
        land.Put(40, 600, 0.5f, land.Tree);
        land.Put(190, 600, 0.62f, () => Halt(land));
        land.Put(90, 1330, 0.62f, () => CrossingSign(land));
        land.Put(250, 1260, 0.7f, land.Bush);
        land.Put(200, 1340, 0.7f, land.Flowers);
        land.Put(230, 1530, 0.6f, () => land.Stones(0xC8C0D0));
        land.Put(110, 1640, 0.6f, land.Tree);
        land.Corners(land.Flowers, land.Bush);
    });

    private static void Lilies(Land land)
    {
        land.Ball(-34, 0, 58, 24, 0x8CD48A);
        land.Ball(48, 26, 40, 17, 0xA4DE94);
        land.Solid("M-62-36L-46-26L-34-52L-22-26L-6-36Q-8-2-34-2Q-60-2-62-36Z", 0xFFC4DE);
    }

    private static void Boat(Land land)
    {
        land.Line("M-130 4q22 14 44 0t44 0t44 0t44 0t44 0t44 0", 7, 0xCFF1FF);
        land.Rod("M0-40V-210", 10, Land.Wood);
        land.Solid("M10-204Q84-140 92-66H10Z", 0xFFFFFF);
        land.Solid("M-10-176Q-44-110-78-66H-10Z", 0xFFD9C8);
        land.Solid("M-112-52H112Q100 4 60 4H-60Q-100 4-112-52Z", 0xF08A78);
    }

    private static void Halt(Land land)
    {
        land.Box(-140, -190, 140, 0, 0xFFE9B8);
        land.Solid("M-176-176L-120-280H120L176-176Z", 0xF08A78);
        land.Casement(-70, -96);
        land.Casement(70, -96);
        land.Box(-170, -14, 170, 18, 0xD8D4E4);
    }

    private static void CrossingSign(Land land)
    {
        land.Rod("M0 0V-250", 18, 0xFFFFFF);
        land.Box(-62, -150, 62, -94, 0x7078A8, radius: 28);
        land.Ball(-32, -122, 19, 0xFF7A6A);
        land.Ball(32, -122, 19, 0xFFD9C8);
        land.Rod("M-80-290L80-200M80-290L-80-200", 32, 0xFFFFFF);
        land.Line("M-76-288l14 8M76-288l-14 8M-76-202l14-8M76-202l-14-8", 22, 0xF5705E);
    }
}
