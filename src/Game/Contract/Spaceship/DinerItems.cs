using Tolvik.Engine;
using static Tolvik.Game.Contract.ItemArt;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Game.Contract;

/// <summary>Floor 4: guests, cooks, counters and what a kitchen needs.</summary>
static class DinerItems
{
    public static IEnumerable<ItemArt> All =>
    [
        Figure("Hungry Monster", Cast.Monster, "burger"),
        Figure("King Lion", Animals.Lion.Wearing(Engine.Hat.Crown).Feeling, "drumstick"),
        Figure("Secret Taster", Cast.Spy, "doughnut"),
        Figure("Birthday Bunny", Animals.Rabbit.Wearing(Engine.Hat.Party).Feeling, "balloon"),

        Chef("Pizza Chef", 0x63D64F, Red, "pizza"),
        Chef("Noodle Chef", 0x58BCFF, Gold, "noodles"),
        Chef("Cake Chef", 0xFF9CC8, Violet, "cake"),
        Chef("Pancake Chef", 0xFFB04A, Teal, "pancakes"),

        Counter("Ice Cream Stand", Pink, "ice-cream-cone", "ice-cream", "shaved-ice"),
        Counter("Fruit Stall", Green, "pineapple", "watermelon", "grapes"),
        Counter("Bakery Counter", Orange, "croissant", "cupcake", "pretzel"),
        Counter("Juice Bar", Blue, "juice", "cup-with-straw", "lemon"),

        Thing("Soup Stove", c =>
        {
            c.Stands(350);
            c.Block(66, 180, 334, Ground, Red, 24);
            c.Block(54, 166, 346, 198, Iron);
            c.Lamps(200, 222, 70, 13);
            c.Pane(100, 252, 300, 362, 0x7A2F3A, 0xFFB04A, 20);
            c.Line("M160 56q-16-14 0-26t0-22M236 56q-16-14 0-26t0-22", 9, 0xC0FFFFFF);
            c.Limb("M100 104H300", 15, Iron);
            c.Block(122, 80, 278, 168, Steel, 22);
            c.Ball(200, 82, 76, Orange, 14);
        }, new ItemProp("pie", 200, 314, 106)),
        Thing("Frosty Fridge", c =>
        {
            c.Stands(300);
            c.Block(92, 16, 308, Ground, Teal, 40);
            c.Line("M98 150H302", 7, Sketch.Deepen(Teal));
            c.Limb("M126 70V120M126 184V270", 15, Snow);
        }, new("snowflake", 222, 84, 86), new("strawberry", 240, 220, 66), new("carrot", 200, 310, 76)),
        Thing("Bubble Sink", c =>
        {
            c.Stands(380);
            c.Limb("M110 220V130Q110 90 150 90Q190 90 190 130", 22, Steel);
            c.Line("M190 146V210", 13, 0xC07DDFFF);
            foreach (var (x, y) in new[] { (150f, 208f), (190f, 200f), (232f, 206f) })
                c.Ball(x, y, 30, Snow);
            c.Block(52, 230, 348, Ground, Blue);
            c.Block(36, 210, 364, 248, Snow);
            c.Line("M200 262V372M174 296V326M226 296V326", 9, Snow);
        }, new("bubbles", 276, 96, 124), new("teapot", 306, 176, 92)),
        Thing("Popcorn Machine", c =>
        {
            c.Stands(320);
            c.Pane(100, 80, 300, 266, 0xFFF6D0, 0xFFD870);
            c.Glass(100, 80, 300, 266, 10);
            c.Solid("M70 92Q110 20 200 20Q290 20 330 92Z", Red);
            c.Block(86, 258, 314, 356, Red);
            c.Star(200, 306, 36, Gold);
            c.BothSides(() => c.Ball(112, 350, 36, Gold), 200);
        }, new ItemProp("popcorn", 200, 180, 152)),
    ];

    private static ItemArt Chef(string name, Color skin, Color scarf, string dish) => Figure(name, new Cast.Creature("chef", skin)
    {
        Suit = Snow,
        Boots = Iron,
        Hat = Engine.Hat.Chef,
        Chest = c => c.Solid("M104 234H196L150 296Z", scarf),
        Ears = c => c.BothSides(() =>
        {
            c.Limb("M70 96Q44 84 34 56", 12, skin);
            c.Ball(32, 50, 17, scarf);
        }),
    }.Feeling, dish);

    private static ItemArt Counter(string name, Color color, string left, string middle, string right) => Thing(name, c =>
    {
        c.Stands(400);
        c.Limb("M46 90V270M354 90V270", 14, Steel);
        for (var i = 0; i < 6; i++)
            c.Solid($"M{50 + i * 50} 24h50L{74 + i * 63} 96a31 28 0 0 1 -63 0Z", i % 2 == 0 ? color : Snow);
        c.Block(38, 270, 362, Ground, color);
        c.Block(20, 252, 380, 286, Snow);
        c.Star(200, 336, 36, Snow);
    }, new(left, 102, 206, 100), new(middle, 200, 202, 108), new(right, 298, 206, 100));
}
