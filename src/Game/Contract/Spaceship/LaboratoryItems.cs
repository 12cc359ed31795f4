using Tolvik.Engine;
using static Tolvik.Game.Contract.ItemArt;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Game.Contract;

/// <summary>Floor 2: scientists, creatures from other worlds, tiny pets and things to play on.</summary>
static class LaboratoryItems
{
    public static IEnumerable<ItemArt> All =>
    [
        Figure("Professor Fizz", Cast.Scientist, "test-tube"),
        Figure("Doctor Mouse", InCoat(Animals.Mouse), "microscope"),
        Figure("Stargazer Rabbit", InCoat(Animals.Rabbit), "telescope"),
        Figure("Inventor Frog", InCoat(Animals.Frog), "light-bulb"),

        Being("Wobble Jelly", (c, mood) =>
        {
            c.Stands(360);
            c.Limb("M200 130Q190 80 226 56", 14, Teal);
            c.Ball(234, 50, 26, Gold);
            c.Solid("M46 350C70 300 60 116 200 116C340 116 330 300 354 350Q366 392 300 382Q250 394 200 382Q150 394 100 382Q34 392 46 350Z", Teal);
            c.Shine(132, 170, 56, 22);
            c.Face(200, 240, 36, mood);
        }),
        Being("Comet Puff", (c, mood) =>
        {
            c.Stands(300);
            c.BothSides(() => c.Ball(146, 366, 46, Gold, 22), 200);
            c.BothSides(() => c.Solid("M110 130Q84 76 110 40Q128 84 166 98Z", Gold), 200);
            c.Clay(Brush.Polygon(200, 222, 164, 16, 0.84f, 0.35f), Pink, 24);
            c.Face(200, 196, 54, mood, hasOneEye: true);
        }),
        Being("Noodle Legs", (c, mood) =>
        {
            c.Stands(340);
            c.BothSides(() => c.Limb("M130 230Q110 330 70 330Q40 326 50 290M176 240Q180 370 132 368", 36, Violet), 200);
            c.Ball(200, 152, 124, Violet, 116);
            foreach (var (x, y) in new[] { (150f, 76f), (204f, 60f), (256f, 80f) })
                c.Ball(x, y, 14, Gold);
            c.Face(200, 156, 34, mood);
        }),
        Being("Rock Snail", (c, mood) =>
        {
            c.Stands(390);
            c.Limb("M84 190L62 116M132 190L150 116", 14, Gold);
            c.Ball(60, 108, 19, Red);
            c.Ball(152, 108, 19, Red);
            c.Solid("M34 250C30 150 186 150 182 250L190 320Q330 320 384 368Q392 386 360 386H110Q38 386 34 250Z", Gold);
            c.Ball(272, 250, 104, Blue);
            c.Line("M272 250q24 0 20 24q-8 30-44 18q-38-20-20-66q26-46 78-24q44 26 36 78", 11, Snow);
            c.Face(108, 240, 25, mood);
        }),

        Pet("Jar Ladybird", "ladybird", Red, 0xB8F0A0),
        Pet("Bubble Fish", "tropical-fish", Blue, 0x58C8FF),
        Pet("Pocket Dragon", "dragon", Violet, 0xFFD0A0),
        Pet("Astro Hamster", "hamster", Orange, 0xFFF0B0),

        Thing("Arcade Machine", c =>
        {
            c.Stands(310);
            c.Block(90, 30, 310, Ground, Violet, 24);
            c.Block(78, 16, 322, 76, Gold, 22);
            c.Lamps(200, 46, 60, 15);
            c.Pane(112, 92, 288, 226, Ink, 0x4552E0);
            c.Block(66, 246, 334, 292, Pink);
            c.Limb("M126 250V218", 11, Steel);
            c.Ball(126, 212, 18, Red);
            c.Lamps(244, 266, 38, 13);
            c.Star(200, 340, 34, Gold);
        }, new ItemProp("rocket", 204, 158, 108)),
        Thing("Moon Trampoline", c =>
        {
            c.Stands(390);
            c.Limb("M70 300L56 378M330 300L344 378M150 320V378M250 320V378", 18, Steel);
            c.Ball(200, 292, 184, Blue, 54);
            c.Ball(200, 286, 148, Ink, 34);
            c.Line("M160 250V214M200 260V224M240 250V214", 8, 0xC0FFFFFF);
        }, new ItemProp("moon-face", 200, 116, 190)),
        Thing("Music Box", c =>
        {
            c.Stands(350);
            c.Solid("M66 386V190C66 20 334 20 334 190V386Z", Red);
            c.Limb("M100 366V192C100 66 300 66 300 192V366", 22, Gold);
            c.Ball(200, 188, 66, Ink);
            c.Ball(200, 188, 22, Teal);
            c.Block(128, 280, 272, 366, Iron);
            c.Line("M150 302H250M150 324H250M150 346H250", 8, Steel);
        }, new("music-notes", 336, 66, 100), new("music-note", 56, 84, 76)),
        Thing("Ball Pit", c =>
        {
            c.Stands(400);
            c.Limb("M318 270V96M364 290V96M318 140H364M318 190H364M318 240H364", 13, Steel);
            c.Limb("M350 96H306C240 96 240 236 150 250", 36, Gold);
            Color[] colors = [Red, Blue, Gold, Green, Pink];
            for (var i = 0; i < 14; i++)
                c.Ball(62 + i % 7 * 43 + i / 7 * 18, 252 + i / 7 * 30 + i % 2 * 8, 27, colors[i % 5]);
            c.Block(20, 290, 380, Ground, Teal, 40);
            c.Star(200, 340, 34, Snow);
        }),
    ];

    private static Func<Mood, float, Picture> InCoat(Cast.Creature who) => (who with
    {
        Name = who.Name + " in a coat",
        Suit = Snow,
        Chest = c =>
        {
            c.Solid("M122 234L150 304L178 234Z", Teal);
            c.Line("M150 304V350", 4, Steel);
        },
    }).Feeling;

    /// <summary>A tiny pet in a glass globe that stands on a foot.</summary>
    private static ItemArt Pet(string name, string picture, Color foot, Color air) => Thing(name, c =>
    {
        c.Stands(290);
        c.Ball(200, 34, 22, foot);
        c.Pane(62, 44, 338, 320, air.Shade(0.6f), air, 138);
        c.Glass(62, 44, 338, 320, 138);
        c.Block(90, 296, 310, Ground, foot, 30);
        c.Lamps(200, 344, 52, 13);
    }, new ItemProp(picture, 202, 196, 176));
}
