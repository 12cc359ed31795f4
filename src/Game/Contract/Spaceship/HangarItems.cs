using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Game.Contract.ItemArt;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Game.Contract;

/// <summary>Floor 3: workers, small craft, places to work and chambers.</summary>
static class HangarItems
{
    public static IEnumerable<ItemArt> All =>
    [
        Figure("Mechanic Dog", InOveralls(Animals.Dog, Blue, Engine.Hat.Cap), "wrench"),
        Figure("Builder Elephant", InOveralls(Animals.Elephant, Orange, Engine.Hat.Builder), "hammer"),
        Figure("Painter Monkey", InOveralls(Animals.Monkey, Teal, Engine.Hat.Cap), "paintbrush"),
        Figure("Gear Robot", Cast.Robot, "gear"),

        Thing("Red Rocket", c =>
        {
            c.Stands(320);
            c.BothSides(() => c.Solid("M146 230Q60 270 66 386Q110 340 160 336Z", Blue), 200);
            c.Block(160, 326, 240, 366, Iron);
            c.Solid("M200 8C290 80 290 240 254 340H146C110 240 110 80 200 8Z", Red);
            c.Solid("M200 8Q242 42 258 100Q200 118 142 100Q158 42 200 8Z", Snow);
            Porthole(c, 200, 182, 44);
            c.Block(190, 262, 210, Ground, Blue);
        }),
        Thing("Flying Saucer", c =>
        {
            c.Stands(360);
            c.BothSides(() => c.Limb("M130 290L92 376H66", 16, Steel), 200);
            c.Ball(200, 290, 84, Iron, 32);
            c.Ball(200, 184, 100, 0x9CE8FF, 96);
            c.Shine(160, 130, 56, 22);
            c.Ball(200, 248, 190, Violet, 54);
            c.Lamps(200, 258, 104, 19);
        }),
        Thing("Moon Buggy", c =>
        {
            c.Stands(400);
            c.Limb("M84 240V120", 10, Steel);
            c.Ball(238, 218, 84, 0x9CE8FF, 90);
            c.Shine(206, 166, 46, 18);
            c.Block(26, 222, 374, 322, Gold, 40);
            c.Ball(356, 256, 17, Snow);
            foreach (var x in (float[])[88, 200, 312])
            {
                c.Ball(x, 334, 52, Iron);
                c.Ball(x, 334, 22, Steel);
            }
        }, new ItemProp("satellite-dish", 92, 110, 130)),
        Thing("Star Glider", c =>
        {
            c.Stands(380);
            c.Limb("M130 290V360M280 290V360", 13, Steel);
            c.Ball(130, 364, 23, Iron);
            c.Ball(280, 364, 23, Iron);
            c.Solid("M40 230L22 96Q92 100 140 210Z", Orange);
            c.Ball(250, 196, 70, 0x9CE8FF, 54);
            c.Solid("M30 206Q300 170 390 258Q340 312 50 294Q20 250 30 206Z", Snow);
            c.Solid("M120 250H250Q190 330 70 340Z", Teal);
            c.Star(304, 250, 25, Gold);
        }),

        Thing("Tool Bench", c =>
        {
            c.Block(56, 50, 344, 250, Teal);
            Desk(c, Wood);
        }, new("saw", 122, 126, 104), new("screwdriver", 210, 116, 88), new("toolbox", 284, 192, 124)),
        Thing("Control Desk", c =>
        {
            c.Limb("M200 200V250", 34, Steel);
            c.Block(62, 36, 338, 214, Iron, 24);
            c.Pane(78, 52, 322, 198, Ink, 0x2F5DC4);
            c.Line("M98 170L136 126L166 150L214 84", 9, Teal);
            Desk(c, Blue);
            c.Lamps(100, 242, 34, 13);
        }, new("planet", 266, 124, 100), new("joystick", 322, 218, 76)),
        Thing("Map Table", c =>
        {
            c.Stands(320);
            using (var beam = Brush.Vertical(60, 270, ((Color)0x86F2DC).WithAlpha(0), 0xC086F2DC))
                c.Draw("M40 60H360L290 270H110Z", beam);
            c.Solid("M160 290H240L286 386H114Z", Iron);
            c.Ball(200, 280, 156, Violet, 36);
            c.Ball(200, 272, 106, 0x9CF8EC, 18);
        }, new("earth", 200, 146, 170), new("moon", 316, 70, 60), new("satellite", 84, 80, 84)),
        Thing("Robot Arm", c =>
        {
            c.Limb("M92 250L112 100L264 56L288 112", 32, Orange);
            c.Limb("M258 160Q250 116 288 112Q326 116 318 160", 14, Steel);
            c.Ball(112, 100, 28, Iron);
            c.Ball(264, 56, 24, Iron);
            c.Ball(92, 250, 50, Iron, 36);
            Desk(c, Red);
        }, new("gear", 288, 176, 76), new("battery", 196, 214, 84)),

        Chamber("Snow Chamber", "snowman", Blue, 0xC8F0FF),
        Chamber("Jungle Chamber", "palm-tree", Green, 0xE0F8A0),
        Chamber("Power Chamber", "lightning", Orange, 0x7F5BDD),
        Chamber("Dream Chamber", "crescent-moon", Violet, 0x33469C),
    ];

    private static Func<Mood, float, Picture> InOveralls(Cast.Creature who, Color color, Engine.Hat hat) => (who with
    {
        Name = who.Name + " in overalls", Suit = color, Hat = hat, Boots = Iron, Chest = c => c.Block(122, 280, 178, 322, Gold, 10),
    }).Feeling;

    private static void Porthole(SKCanvas c, float x, float y, float radius)
    {
        c.Ball(x, y, radius, Snow);
        c.Ball(x, y, radius * 0.72f, Blue);
    }

    private static void Desk(SKCanvas c, Color color)
    {
        c.Stands(400);
        c.Limb("M62 280V374", 26, Iron);
        c.Block(226, 270, 356, Ground, color.Shade(-0.1f));
        c.Line("M270 314H312M270 354H312", 11, Snow);
        c.Block(24, 250, 376, 288, color);
    }

    private static ItemArt Chamber(string name, string picture, Color color, Color air) => Thing(name, c =>
    {
        c.Stands(340);
        c.BothSides(() => c.Limb("M110 56Q56 56 56 110V300Q56 350 100 350", 16, Steel), 200);
        c.Pane(92, 66, 308, 330, air, air.Shade(0.45f));
        c.Glass(92, 66, 308, 330, 12);
        c.Solid("M78 84Q78 10 200 10Q322 10 322 84Z", color);
        c.Block(72, 318, 328, Ground, color, 22);
        c.Lamps(200, 352, 56, 13);
    }, new ItemProp(picture, 200, 214, 190));
}
