using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ItemArt;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Game.Contract;

/// <summary>Floor 1: crew, potted plants, storage and portraits.</summary>
static class CabinItems
{
    public static IEnumerable<ItemArt> All =>
    [
        Figure("Captain Bear", (Animals.Bear with { Name = "captain bear", Suit = 0x3566B8, Hat = Engine.Hat.Captain }).Feeling, "compass"),
        Figure("Space Walker", Cast.Astronaut, "flag-red"),
        Figure("Scout Fox", (Animals.Fox with { Name = "scout fox", Suit = Teal, Hat = Engine.Hat.Explorer }).Feeling, "map"),
        Figure("Radio Penguin", Animals.Penguin.Wearing(Engine.Hat.Bobble).Feeling, "radio"),

        Thing("Star Flower", c =>
        {
            c.Limb("M200 290Q186 210 200 130M196 262Q130 240 104 170M200 262Q272 240 296 184", 15, Green);
            c.BothSides(() => c.Solid("M196 236Q140 226 138 180Q192 180 196 236Z", Green), 200);
            foreach (var (x, y, size, color) in new[] { (98f, 150f, 58f, Pink), (302f, 164f, 54f, Blue), (200f, 96f, 88f, Gold) })
            {
                c.Star(x, y, size, color);
                c.Ball(x, y, size * 0.26f, Snow);
            }
            Pot(c, Orange);
        }),
        Thing("Moon Cactus", c =>
        {
            c.Limb("M170 230H122Q104 230 104 208V160M230 200H280Q298 200 298 178V124", 50, Teal);
            c.Block(152, 60, 248, 300, Teal, 48);
            c.Line("M180 100V270M220 100V270", 5, 0x70FFFFFF);
            c.Clay(Brush.Polygon(222, 58, 42, 7, 0.6f, 0.4f), Pink);
            c.Ball(222, 58, 13, Gold);
            Pot(c, Violet);
        }),
        Thing("Glow Mushrooms", c =>
        {
            foreach (var (x, y, size, color) in new[] { (210f, 140f, 104f, Violet), (112f, 226f, 64f, Pink), (292f, 236f, 56f, Blue) })
            {
                c.Glow(x, y - size / 3, size * 1.35f, size * 1.2f, color.WithAlpha(0.6f));
                c.Limb($"M{x} {y}Q{x} 270 {(x + 200) / 2} 296", size * 0.42f, 0xFFF0D8);
                c.Solid($"M{x - size} {y}c0 {-size * 1.3f} {size * 2} {-size * 1.3f} {size * 2} 0q{-size} {size * 0.3f} {-size * 2} 0Z", color);
                foreach (var (dx, dy) in new[] { (-0.5f, -0.3f), (0.05f, -0.62f), (0.5f, -0.25f) })
                    c.Ball(x + dx * size, y + dy * size, size * 0.14f, Snow);
            }
            Pot(c, Teal);
        }),
        Thing("Planet Tree", c =>
        {
            c.Limb("M200 296V190M200 236L150 180M200 226L254 176", 30, Wood);
            foreach (var (x, y) in new[] { (112f, 150f), (288f, 150f), (154f, 84f), (246f, 84f), (200f, 144f) })
                c.Ball(x, y, 72, Green, 64);
            Pot(c, Blue);
        }, new("planet", 130, 140, 110), new("earth", 236, 78, 70), new("moon", 284, 164, 62)),

        Thing("Crew Lockers", c =>
        {
            c.Stands(380);
            c.Block(44, 50, 356, Ground, Iron);
            foreach (var (x, color) in new[] { (56f, Red), (154f, Gold), (252f, Teal) })
            {
                c.Block(x, 64, x + 92, 366, color);
                c.Line($"M{x + 24} 100h44m-44 20h44m-44 20h44", 8, Sketch.Deepen(color));
                c.Ball(x + 70, 230, 11, Snow);
            }
        }),
        Thing("Toy Shelf", c =>
        {
            c.Stands(380);
            c.Block(46, 60, 354, Ground, Wood);
            c.Pane(66, 80, 334, 212, 0x7A4A2A, 0xA56C40);
            c.Pane(66, 232, 334, 364, 0x7A4A2A, 0xA56C40);
        }, new("teddy-bear", 134, 152, 124), new("rocket", 266, 154, 112), new("books", 136, 306, 116), new("drum", 268, 308, 112)),
        Thing("Cargo Crates", c =>
        {
            c.Stands(400);
            foreach (var (x, y, color) in new[] { (28f, 220f, Blue), (204f, 220f, Orange), (112f, 56f, Pink) })
            {
                c.Block(x, y, x + 168, y + 166, color, 20);
                c.Pane(x + 24, y + 24, x + 144, y + 142, Sketch.Deepen(color), color);
                c.Star(x + 84, y + 86, 46, Snow);
            }
        }),
        Thing("Treasure Safe", c =>
        {
            c.Stands(370);
            c.Limb("M110 360V370M290 360V370", 36, Iron);
            c.Block(62, 120, 338, 366, Violet, 34);
            c.Block(88, 144, 312, 342, Steel, 24);
            c.Limb("M200 178V308M135 243H265", 16, Gold);
            c.Ball(200, 243, 38, Gold);
            c.Ball(200, 243, 15, Iron);
        }, new("money-bag", 146, 66, 122), new("gem", 262, 82, 88)),

        Portrait("Queen Cat", Animals.Cat.Wearing(Engine.Hat.Crown), Gold, 0xFFC0DC, 150),
        Portrait("Wizard Owl", Animals.Owl.Wearing(Engine.Hat.Wizard), Violet, 0xBFE8FF, 24),
        Portrait("Pirate Pig", Animals.Pig.Wearing(Engine.Hat.Pirate), Wood, 0x8FE8DC, 8),
        Portrait("Party Panda", Animals.Panda.Wearing(Engine.Hat.Party), Red, 0xFFE89A, 70),
    ];

    private static void Pot(SKCanvas c, Color color)
    {
        c.Stands(220);
        c.Solid("M128 300H272L254 372Q251 386 236 386H164Q149 386 146 372Z", color);
        c.Block(114, 280, 286, 318, color.Shade(0.2f), 18);
    }

    private static ItemArt Portrait(string name, Cast.Creature who, Color frame, Color wall, float round) => Thing(name, c =>
    {
        c.Line("M140 60L200 14L260 60", 6, Iron);
        c.Ball(200, 14, 11, Gold);
        c.Block(44, 44, 356, 392, frame, round + 20);
        using var canvas = Brush.Rounded(72, 72, 328, 364, round);
        c.Save();
        c.ClipPath(canvas, antialias: true);
        c.Pane(72, 72, 328, 364, wall.Shade(0.5f), wall);
        c.Put(who.Feeling(), 200, 268, 380);
        c.Restore();
    });
}
