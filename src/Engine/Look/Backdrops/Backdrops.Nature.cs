/*
 * Paints the natural places, from meadow and shore to desert, along with a land of sweets and a
 * fossil dig. Each public method hands Place a delegate that paints on a Land from back to front,
 * so nearer ground and objects come later and cover what is behind. The private methods draw their
 * objects in local units with height running negative, and a scene may set the same one at several
 * sizes to show depth. Lawn is shared with the farm, fair and railway scenes, so a change to it
 * shows there too.
 */
namespace Tolvik.Engine;

// Bright places where nobody has built much.
public static partial class Backdrops
{
    private static readonly Color Grass = 0x82D25E, Sand = 0xFADFA4;

    public static Place Meadow(int seed = 1) => new("meadow", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x6CC88A);
        land.Far(0.45f, () => land.Stand(Side.One, land.Roll(290, 350), -24, 0.3f, land.Tree));
        Lawn(land);
        land.Stand(Side.One, land.Roll(30, 80), 50, land.Roll(1.1f, 1.25f), land.Tree);
        land.Stand(Side.Other, land.Roll(50, 100), 26, land.Roll(0.75f, 0.9f), land.Tree);
        land.Stand(Side.Other, 30, 80, 0.9f, land.Flowers);
        land.Stand(Side.One, 170, 64, 0.6f, land.Bush);
        land.Corners(land.Flowers, land.Flowers);
    });

    public static Place Shore(int seed = 1) => new("shore", seed, land =>
    {
        land.OpenSky();
        var sea = land.Floor - 190;
        land.Band(sea, land.Floor + 60, land.Lit(0x4FB0EC), land.Lit(0x4FD0E4), land.Lit(0x9FF0E4));
        for (var i = 0; i < 16; i++)
            land.Line($"M{land.Roll(0, land.Width)} {land.Roll(sea + 24, land.Floor - 30)}q14 10 28 0q14 10 28 0", 4, 0x70FFFFFF);
        using (land.At(Side.Other, land.Roll(290, 380), -130, 0.6f))
            land.Far(0.35f, () =>
            {
                land.Solid("M4-30V-170Q70-110 84-30ZM-8-30V-140L-66-30Z", 0xFFFFFF);
                land.Solid("M-76-20H90Q74 14 40 14H-40Q-66 14-76-20Z", land.Accent);
            });
        using (land.At(Side.Other, 96, -90, land.Roll(0.85f, 0.95f)))
            land.Lighthouse();
        // White surf goes down first and the sand 36 units lower, so a strip of white shows along
        // the water's edge. The sea band reaches 60 below the floor, behind both, which leaves no
        // gap above their waves.
        land.Hills(land.Floor - 6, 16, land.Lit(0xFFFFFF), land.Lit(0xFFFFFF), 2.6f);
        land.Hills(land.Floor + 30, 10, land.Soil(0xFFEBBC), land.Soil(0xF7D496), 1.4f);
        land.Specks(40, 0x30D09A50);
        land.Stand(Side.One, land.Roll(30, 60), 110, 1.2f, land.Palm);
        land.Corners(land.Starfish, land.Shell);
    });

    public static Place Underwater(int seed = 1) => new("underwater", seed, land =>
    {
        // This scene makes no call to OpenSky: the band that starts at 0 fills that space instead.
        // Some of the sky's colour is mixed into the water, so its tint follows the light.
        var water = Color.Lerp(0x5FD4EC, land.Light.Sky, 0.22f);
        land.Band(0, land.Floor + 80, Color.Lerp(water, land.Light.Air, 0.5f).Shade(0.35f), water, water * 0xD8ECFF, water * 0xC8E4FF);
        // One brush serves all the beams and is disposed after the loop. A beam is 70 wide at the
        // top and 170 at the bottom, slanting right, and the gradient fades out over the same 900
        // units. The step has to stay above zero for the loop to end.
        using (var sun = Brush.Vertical(0, 900, 0x48FFFFFF, Color.Clear))
            for (var x = land.Roll(0, 100); x < land.Width; x += land.Roll(220, 320))
                land.Canvas.Draw($"M{x} 0h70l190 900h-170Z", sun);
        land.Hills(land.Floor - 110, 56, water * 0xB4D8F8, water * 0xB4D8F8, 1.8f);
        foreach (var (x, y) in new[] { (0f, 0f), (70, 40), (-30, 70), (110, -24), (50, 104) })
            using (land.At(Side.Other, 130 + x, y - 640, 0.8f))
                land.Shape("M34 0Q4-28-24-4L-42-16V16L-24 4Q4 28 34 0Z", 0x58FFFFFF);
        land.Field(0xF2E2B4);
        land.Specks(40, 0x3060A8B0);
        land.Stand(Side.One, 60, 50, land.Roll(1.1f, 1.25f), land.Weed);
        land.Stand(Side.Other, 40, 30, land.Roll(0.75f, 0.9f), land.Weed);
        land.Stand(Side.Other, 150, 56, 0.9f, land.Coral);
        land.Stand(Side.One, 130, 84, 0.9f, () => land.Stones(0xA8A8E0));
        land.Corners(land.Coral, land.Shell, 1.05f);
        land.Bubbles((int)(land.Width / 50));
    });

    public static Place Snow(int seed = 1) => new("snow", seed, land =>
    {
        land.OpenSky();
        // The snowcap is cut wider than the peak and left for Patterned to trim: at y -230 the
        // mountain reaches about 179 from its middle and the cap 200. The list order matters, as a
        // later mountain covers an earlier one where they overlap.
        foreach (var (side, inset, size) in new[] { (Side.One, 420f, 0.6f), (Side.Other, 130, 1), (Side.One, 170, 0.85f) })
            using (land.At(side, inset + land.Roll(-30, 30), 10, size))
                land.Far(0.45f, () => land.Patterned("M-380 0L-30-400Q0-430 30-400L380 0Z", 0x8FB0E8, () =>
                    land.Shape("M-200-440H200V-230L110-260L60-220L0-280L-60-226L-110-270L-200-230Z", land.Light.Sunlight)));
        var snow = land.Light.Sunlight;
        land.Hills(land.Floor - 14, 24, snow * 0xE4F0FF, snow * 0xE4F0FF, 1);
        land.Hills(land.Floor + 50, 18, snow, snow * 0xD4E6FC, 0.7f);
        land.Hills(land.Height - 250, 26, snow * 0xF4F9FF, snow * 0xCCE0FA, 0.6f);
        land.Stand(Side.One, 200, 20, 0.55f, land.Pine);
        land.Stand(Side.One, land.Roll(40, 70), 84, land.Roll(1.1f, 1.25f), land.Pine);
        land.Stand(Side.Other, 20, 30, 0.8f, land.Pine);
        land.Stand(Side.Other, 120, 100, 0.85f, () => Snowman(land));
        land.Corners(land.Pine, land.Pine, 0.5f);
        // Flakes come after the corners, so that snow falls in front of the whole scene. The count
        // follows the width: 1400 gives 100.
        land.Flakes((int)(land.Width / 14), Color.White);
    });

    public static Place Desert(int seed = 1) => new("desert", seed, land =>
    {
        land.OpenSky();
        foreach (var (side, inset, size) in new[] { (Side.One, 330f, 0.5f), (Side.Other, 90, 1.05f) })
            using (land.At(side, inset + land.Roll(-30, 30), 0, size))
                land.Far(0.4f, () => land.Patterned(
                    "M-260 0Q-150-90-140-310Q-138-330-116-330H40Q60-330 62-310L70-220H120Q138-220 140-200Q150-70 260 0Z", 0xF0905E, () =>
                    land.Line("M-260-270H260M-260-170H260M-260-100H260", 18, 0x38FFFFFF)));
        land.Far(0.3f, () => land.Hills(land.Floor - 40, 30, land.Lit(0xFABE78), land.Lit(0xFABE78), 1));
        land.Field(0xFFD28A);
        land.Specks(36, 0x30D08040);
        land.Stand(Side.One, land.Roll(80, 110), 80, land.Roll(1.1f, 1.3f), land.Cactus);
        land.Stand(Side.Other, 150, 40, 0.5f, land.Cactus);
        land.Stand(Side.Other, 50, 80, 0.9f, () => land.Stones(0xE8A070));
        land.Corners(() => land.Stones(0xE8A070), () => land.Put(0, 0, 0.45f, land.Cactus));
    });

    public static Place Candy(int seed = 1) => new("candy", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0xF590C8);
        land.Hills(land.Floor, 14, land.Lit(0xFFE4F0), land.Lit(0xFFBEDC), 0.8f);
        land.Hills(land.Height - 250, 22, land.Lit(0xFFF8F4), land.Lit(0xFFE0EC), 2.4f);
        // Gay is called inside the delegate, so the colour is chosen for each sprinkle. Turns up
        // to 180 degrees are enough, because a plain line looks the same after half a turn.
        for (var i = 0; i < 50; i++)
            land.Put(land.Roll(0, land.Width), land.Roll(land.Floor + 60, land.Height), 1, () =>
                land.Line("M-8 0H8", 8, land.Gay().WithAlpha(0.45f)), land.Roll(0, 180));
        land.Stand(Side.One, 200, 24, 0.55f, () => Lollipop(land));
        land.Stand(Side.One, land.Roll(50, 80), 70, land.Roll(1.1f, 1.25f), () => Lollipop(land));
        land.Stand(Side.Other, 50, 40, 1, () => land.Patterned(
            "M-24 0V-380C-24-520 170-520 170-380C170-350 122-350 122-380C122-456 24-456 24-380V0Z", 0xFFFFFF, () =>
            {
                // Each stripe drops 120 on its way across, so the loop goes on to -576, beyond the
                // cane's top at about -485, to reach the far side of the hook. Patterned trims
                // what sticks out.
                for (var y = 0; y > -600; y -= 64)
                    land.Line($"M-40 {y}l240 120", 24, 0xE0FF6F8E);
            }));
        land.Stand(Side.Other, 110, 90, 1, () => Cupcake(land));
        land.Corners(() => Cupcake(land), () => land.Put(0, 0, 0.45f, () => Lollipop(land)), 0.95f);
    });

    /// <summary>Layers of rock with old bones in them, a tent and a spade.</summary>
    public static Place Dig(int seed = 1) => new("dig", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0xE0A070);
        land.Field(0xEDC08A);
        land.Specks(50, 0x38A86A38);
        using (land.At(Side.One, 0, 60))
        {
            // The cliff and its fossils share one At scope, so they move together. The fossils
            // must come after Cliff and stay below its least height of 600, or they would hang in
            // the air: the ammonite reaches 420 + 60 = 480.
            Cliff(land, land.Roll(600, 660));
            land.Put(110, -420, 1, () => Ammonite(land));
            land.Put(120, -190, 1, () => Skeleton(land), -10);
        }
        using (land.At(Side.Other, -90, 16, 0.75f))
            Cliff(land, land.Roll(500, 600));
        land.Stand(Side.Other, 110, 70, 1, () =>
        {
            land.Solid("M-170 0L-8-236Q0-246 8-236L170 0Z", land.Accent);
            land.Flat("M-56 0Q-10-80 0-170Q10-80 56 0Z", 0xA0704030);
            land.Rod("M0-240V-276", 9, Land.Wood);
        });
        land.Corners(() =>
        {
            // The mound is drawn after the spade, so that it buries the tip of the blade.
            land.Put(20, -50, 1, () =>
            {
                land.Rod("M0-40V-130M-20-134H20", 14, Land.Wood);
                land.Solid("M-32-56H32V0Q0 40-32 0Z", Land.Steel);
            }, 14);
            land.Solid("M-120 0Q-40-90 20-50Q80-50 120 0Q0 20-120 0Z", 0xD09A62);
        }, () => land.Put(0, -30, 1, () => land.Solid(
            "M-50-12H50C56-48 104-34 84 0C104 34 56 48 50 12H-50C-56 48-104 34-84 0C-104-34-56-48-50-12Z", Land.Cream), -16));
    });

    private static void Lawn(Land land)
    {
        land.Field(Grass);
        // Both functions ignore their argument, which keeps the rows level, and the second row
        // lies 310 units lower, nearer the viewer.
        land.Grass(_ => land.Floor + 70, 260, 0x30358F38, 22);
        land.Grass(_ => land.Floor + 380, 400, 0x38358F38);
    }

    private static void Snowman(Land land)
    {
        // The arms start at x 60, just inside the body, and are drawn first so that it hides their
        // roots. The head overlaps the body from -172 to -148, and the scarf goes over that join.
        land.Rod("M60-150L130-200M-60-150L-120-190", 9, 0xA9744A);
        land.Ball(0, -84, 94, 88, 0xF4F8FF);
        land.Ball(0, -212, 64, 0xF4F8FF);
        land.Rod("M-50-164Q0-140 50-164M26-152L36-100", 24, land.Accent);
        land.Line("M-12-226v4M30-226v4M-10-192q20 14 38 0", 8, 0x5A5A8C);
        land.Solid("M8-216L62-204L8-198Z", 0xFF9A3D);
        land.Solid("M-62-254H-40V-316H40V-254H62V-242H-62Z", 0x6A78B0);
    }

    private static void Lollipop(Land land)
    {
        land.Rod("M0 0V-320", 22, 0xFFFFFF);
        land.Ball(0, -400, 112, land.Gay());
        // The spiral is a chain of arcs that swing back across the middle, with chords twice the
        // radius until the last: 24 for 12, 56 for 28, 92 for 46. Change a radius and its chord
        // together, and keep the end, at x 90, inside the ball's 112.
        land.Line("M0-400a12 12 0 0 1 24 0a28 28 0 0 1-56 0a46 46 0 0 1 92 0a64 64 0 0 1-128 0a80 80 0 0 1 158-14", 15, 0xD0FFFFFF);
    }

    private static void Cupcake(Land land)
    {
        // Picked once and kept, so that both tiers of icing share a colour and differ in shade
        // alone.
        var icing = land.Pick(0xFFB0D4, 0xB8F0D8, 0xD8C0FF);
        land.Patterned("M-84-96H84L62 0H-62Z", 0xFFC880, () => land.Line("M-50-96L-36 0M0-96V0M50-96L36 0", 8, 0x60FFFFFF));
        land.Ball(0, -110, 98, 36, icing);
        land.Ball(0, -148, 70, 32, icing.Shade(0.15f));
        land.Ball(0, -190, 22, 0xFF6F7F);
    }

    /// <summary>
    /// Here high has to stay above 460: the right corner lies at 60 - high and the edge then runs
    /// down to -400, so a lower cliff would fold back on itself. The callers ask for 500 to 660.
    /// </summary>
    private static void Cliff(Land land, float high) => land.Patterned(
        $"M-30 0V{-high}H130Q190 {-high} 196 {60 - high}L204-400Q250-390 252-340L262-170Q300-150 320 0Q150 24-30 0Z", 0xDC9C66, () =>
        {
            // Layers sit at -70, -194, -318 and so on up to the top, which makes five for a cliff
            // of 600 and four for one of 500. The t command mirrors the first curve, so a layer
            // that swells then dips, and it ends at x 330, past the rock's right side.
            for (var y = -70f; y > -high; y -= 124)
                land.Line($"M-30 {y}q90 {land.Roll(-34, 34)} 180 0t180 0", land.Roll(26, 50), land.Pick(0x50FFE8C0, 0x38A85A30, 0x50FFD090));
        });

    private static void Ammonite(Land land)
    {
        land.Ball(0, 0, 60, Land.Cream);
        land.Line("M0 0a7 7 0 0 1 14 0a17 17 0 0 1-34 0a28 28 0 0 1 56 0a42 42 0 0 1-78 26", 6, 0xC99060);
    }

    private static void Skeleton(Land land)
    {
        // Spine and ribs are one path, so they share a thickness. The skull is drawn next and
        // hides the front end of the spine.
        land.Rod("M-130 10Q-60-50 30-26M-84-14q-14 36 2 62M-52-26q-14 44 2 82M-20-30q-12 44 4 78", 13, Land.Cream);
        land.Solid("M14-40Q20-84 66-74L118-54Q132-30 112-22L70-20L108-4Q104 14 60 8Q14 4 14-40Z", Land.Cream);
        land.Dot(52, -50, 11, land.Lit(0xC99060));
    }
}
