/*
 * Paints indoor places. Each public method hands Place a name, a seed and a callback, which does
 * the drawing through the Land it is given. A callback runs from back to front: wall, wall trim
 * and floor come first, then furniture at the two sides, with the corners last, because later
 * paint covers earlier paint. Furniture is drawn around a local origin that At, Stand or Put sets,
 * with negative y going up. The private helpers draw things into whatever origin their caller has
 * set.
 */
namespace Tolvik.Engine;

// Bright places indoors. Walls have the colour of the sky, floors that of the ground.
public static partial class Backdrops
{
    public static Place Classroom(int seed = 1) => new("classroom", seed, land =>
    {
        land.Wall();
        land.Wainscot(170, 0xFFE9C4);
        land.Boards(land.Floor, land.Flooring);
        land.Mat(land.Accent.Shade(0.5f));
        land.Bunting(-6, 30);
        // The shifted origin holds until the using block ends, so what belongs to the board has to
        // stay inside it.
        using (land.At(Side.Other, 0, -660))
        {
            land.Box(-40, 0, 250, 300, Land.Wood, 16);
            // The green panel keeps a rim of 18 units on all four sides of the wood: -40 to -22,
            // 250 to 232, 0 to 18 and 300 to 282.
            land.Flat("M-22 18H232V282H-22Z", 0x4FA08C);
            // An arc that ends where it starts draws nothing, so the circle ends one unit to the
            // right of its start. Each t mirrors the last control point, which makes the wave
            // swing up, down, up.
            land.Line("M40 130l44-76 44 76ZM170 70a34 34 0 1 0 1 0M36 190q24-30 48 0t48 0t48 0M40 240h90", 6, 0xB0FFFFFF);
            land.Box(-40, 290, 264, 310, Land.Wood.Shade(0.15f));
        }
        land.Stand(Side.Other, 80, 70, 1, () =>
        {
            land.Rod("M-90 0V-140M100 0V-140", 18, Slate);
            land.Box(-116, -170, 126, -136, Land.Wood);
            // -170 is the upper edge of the desk top above, so books and plant stand on it; move
            // one and the others must follow.
            land.Put(40, -170, 0.9f, land.Books);
            land.Put(-44, -170, 0.5f, land.PotPlant);
        });
        land.Stand(Side.One, 60, 44, 1, () =>
        {
            land.Rack(land.Books, land.Jar, land.Books);
            land.Put(40, -495, 1, () => Globe(land));
        });
        land.Corners(land.PotPlant, () => land.Put(0, 0, 1.3f, land.Books), 1);
    });

    public static Place Kitchen(int seed = 1) => new("kitchen", seed, land =>
    {
        land.Wall();
        land.Joints(90, 90);
        land.Wainscot(150, Land.Cream);
        land.Chequers(land.Flooring, 0x38FFFFFF);
        using (land.At(Side.Other, 100, -380, 0.95f))
            land.Window();
        land.Stand(Side.Other, 80, 56, 1, () =>
        {
            land.Box(-140, -240, 140, 0, 0xF8F8FF, 18);
            land.Box(-106, -160, 106, -34, 0xFFC880, 20);
            land.Rod("M-80-178H80", 10, Land.Steel);
            land.Line("M-80-212h1M-28-212h1M28-212h1M80-212h1", 20, Slate);
            land.Rod("M-52-308H112", 14, Slate);
            // Painted over the rod, the pot hides its middle: the rod runs from -52 to 112 and the
            // pot from -36 to 96, which leaves a handle of 16 at each end.
            land.Box(-36, -328, 96, -240, land.Accent, 22);
            land.Solid("M-42-324Q30-376 102-324Z", Land.Steel);
            land.Ball(30, -356, 11, Slate);
        });
        land.Stand(Side.One, 70, 56, 1, () =>
        {
            // Picked once and kept, so that both doors get the same colour.
            var enamel = land.Pick(0x9FE4D4, 0xFFC0CC, 0xFFE9A0);
            land.Box(-130, -340, 130, 0, enamel, 26);
            land.Box(-130, -540, 130, -344, enamel, 36);
            land.Rod("M92-450v66M92-304v100", 15, 0xFFFFFF);
            land.Put(-10, -540, 1, land.Jar);
            land.Put(66, -540, 0.8f, land.Jar);
        });
        Pendants(land);
        land.Corners(land.PotPlant, () => Pumpkin(land), 1);
    });

    public static Place Laboratory(int seed = 1) => new("laboratory", seed, land =>
    {
        land.Wall();
        land.Joints(120, 120);
        land.Wainscot(150, 0xE0F4FA);
        land.Chequers(land.Flooring, 0x38FFFFFF);
        // A collection expression has no type of its own; the cast gives it one, which foreach
        // with var needs.
        foreach (var drop in (float[])[-560, -400])
            using (land.At(Side.Other, 70, drop))
                land.Shelf(land.Flask);
        land.Stand(Side.Other, 70, 56, 1, () =>
        {
            land.Cupboard(0x8CB8F0);
            land.Rod("M20-250C-50-270-40-350 24-360", 20, Slate);
            land.Put(44, -346, 1, () => land.Box(-17, -64, 17, 46, 0xFFFFFF), -24);
            land.Rod("M-16-244H96M40-280H96", 15, Slate);
        });
        land.Stand(Side.One, 90, 60, 1, () =>
        {
            var juice = land.Pick(0x8CE070, 0xFF8AC0, 0xB98CF5);
            // The pipe comes first, so that the steel cap, from -540 to -480, covers its lower end
            // at -520.
            land.Rod("M0-520V-620Q0-670-50-670H-110", 30, Land.Steel);
            land.Box(-92, -500, 92, -80, 0xF0FAFF, 30);
            land.Box(-82, -400, 82, -84, juice, 20);
            // Eight bubbles, from -130 up to -438. With x within 50 and a radius of at most 18
            // they reach 68 from the middle, inside the tank's 92.
            for (var y = -130f; y > -470; y -= 44)
                land.Dot(land.Roll(-50, 50), y, land.Roll(8, 18), 0x90FFFFFF);
            land.Line("M-62-460V-200", 12, 0x80FFFFFF);
            // The caps come after the tank and overlap its ends by 20 and 24 units, so no edge of
            // the glass shows there.
            land.Box(-108, -540, 108, -480, Land.Steel, 22);
            land.Box(-116, -104, 116, 0, Land.Steel, 22);
        });
        Pendants(land);
        land.Corners(() => land.Put(0, 0, 1.5f, land.Flask), () => land.Put(0, 0, 1.3f, land.Flask));
    });

    /// <summary>A counter with stools, and what is good to eat.</summary>
    public static Place Diner(int seed = 1) => new("diner", seed, land =>
    {
        land.Wall();
        land.Chequers(land.Flooring, 0x50FFFFFF);
        using (land.At(Side.Other, 110, -370, 0.95f))
            land.Window();
        using (land.At(Side.One, 120, -540))
            BurgerSign(land);
        land.Wainscot(190, land.Accent.Shade(0.45f));
        // The stripes run 10 units past both edges, which keeps their ends out of the picture.
        land.Rod($"M-10 {land.Floor - 120}H{land.Width + 10}M-10 {land.Floor - 90}H{land.Width + 10}", 9, 0xFFFFFF);
        using (land.At(Side.One, 100, -202))
        {
            land.Rod("M10-120L26-190h26", 8, 0xF5705E);
            land.Ball(0, -124, 42, 30, 0xFFFFFF);
            land.Solid("M-42-116H42L24-26L8-16L30 0H-30L-8-16L-24-26Z", 0xFFB0D4);
        }
        // Each bottle is 44 wide around its x: at 30 it goes from 8 to 52, with its tip at (30,
        // -124). The pair thus stands 16 apart.
        using (land.At(Side.Other, 90, -202))
            foreach (var (x, sauce) in new (float, Color)[] { (-30, 0xF5705E), (30, 0xFFD04A) })
                land.Solid($"M{x - 22} 0V-70Q{x - 22}-86 {x - 8}-90L{x}-124L{x + 8}-90Q{x + 22}-86 {x + 22}-70V0Z", sauce);
        foreach (var side in Enum.GetValues<Side>())
            foreach (var inset in (float[])[50, 200])
                land.Stand(side, inset, 66, 0.9f, () =>
                {
                    land.Ball(0, -6, 50, 14, Land.Steel);
                    land.Rod("M0-12V-150M-34-64H34", 15, Land.Steel);
                    land.Box(-68, -192, 68, -144, 0xF56A70, 24);
                });
        Pendants(land);
        land.Corners(land.PotPlant, land.PotPlant, 1);
    });

    public static Place Shop(int seed = 1) => new("shop", seed, land =>
    {
        land.Wall();
        land.Wallpaper();
        land.Wainscot(130, Land.Cream);
        land.Boards(land.Floor, land.Flooring);
        land.Awning(0, -20, land.Width, 130, 9, land.Accent.Shade(0.25f));
        land.Stand(Side.One, 60, 50, 1, () => land.Rack(land.Jar, land.Gift, land.Books, land.Gift));
        foreach (var (drop, thing) in new (float, Action)[] { (-570, land.Jar), (-420, land.Gift) })
            using (land.At(Side.Other, 70, drop))
                land.Shelf(thing);
        land.Stand(Side.Other, 70, 66, 1, () =>
        {
            land.Cupboard(land.Accent.Shade(0.2f));
            // The foot of the display lies 4 below the top of the till, at -344, which is painted
            // later and closes the joint.
            land.Box(0, -390, 84, -340, Slate);
            land.Shape("M12-380H72V-354H12Z", land.Lit(0xC8F4E8));
            land.Solid("M-36-234V-280L-14-344H98L120-280V-234Z", Land.Steel);
            // Both rows of keys centre on 42, the middle of the till's top. The upper has steps of
            // 32 and the lower of 38, as the body widens downwards.
            land.Line("M10-322h1m31 0h1m31 0h1M4-296h1m37 0h1m37 0h1", 16, 0xFFFFFF);
            land.Line("M-26-270H110", 4, Slate);
        });
        land.Corners(() => land.Put(0, 0, 1.6f, land.Gift), () =>
        {
            land.Rod("M-30-120C-30-186 30-186 30-120", 8, Land.Cream);
            land.Solid("M-56-130H56L68 0H-68Z", land.Gay());
        });
    });

    private static void Pendants(Land land)
    {
        land.Lamp(land.X(Side.One, 280), 430, land.Lit(land.Accent));
        land.Lamp(land.X(Side.Other, 280), 430, land.Lit(land.Accent));
    }

    private static void Globe(Land land)
    {
        land.Rod("M-30-6H30M0-8V-34M-50-60A66 66 0 0 0 56-130", 10, Land.Wood);
        // The continents reach a little beyond the ball, as at x = 60 where its edge is near 56;
        // the pattern has to be held inside the outline.
        land.Patterned("M0-154a56 56 0 1 0 1 0Z", 0x6FC3F5, () =>
            land.Flat("M-50-130Q-10-150-4-120Q-30-104-14-80Q-30-56-40-92ZM14-110Q40-140 60-110Q50-60 26-62Q30-90 14-110Z", 0x8BD66A));
    }

    private static void BurgerSign(Land land)
    {
        // The layers go from the bottom up, so each may overlap the one before: cheese hangs over
        // the meat, and the upper bun comes after the lettuce.
        land.Box(-84, 34, 84, 76, 0xF5B060, 20);
        land.Box(-92, 6, 92, 40, 0xA9644A, 17);
        land.Flat("M-84 4H84L50 20L30 38L0 16L-44 34Z", 0xFFD04A);
        land.Rod("M-88-2q15 14 29 0t29 0t30 0t30 0t29 0t29 0", 15, 0x74C850);
        land.Solid("M-86-10C-90-104 90-104 86-10Z", 0xF5B060);
        land.Line("M-40-44l8-3M-4-60h8M32-46l8 3M0-34h8", 6, Land.Cream);
    }
}
