/*
 * Paints streets and workplaces in the same way as the rooms: each public method gives Place a
 * callback that draws from back to front. Three of them start with the open sky and put distant
 * things before the ground, so that the ground covers their feet; the factory starts with a wall.
 * House, Crane and Rocket are drawn upwards from a local origin at their foot, and Stand gives
 * them place and scale. Skyline instead works in the coordinates of the whole land, so it is
 * called outside any Stand.
 */
namespace Tolvik.Engine;

// Bright places where people are busy.
public static partial class Backdrops
{
    public static Place Street(int seed = 1) => new("street", seed, land =>
    {
        land.OpenSky();
        Skyline(land);
        // The road lies between these two heights, and its dashes halfway between them.
        var (kerb, pavement) = (land.Floor + 70, land.Height - 270);
        land.Ground(land.Floor, land.Soil(0xF2E8E0), land.Soil(0xEADCD0));
        land.Band(kerb, pavement, land.Lit(0xA8B0E0), land.Lit(0x98A0D8));
        land.Rod($"M-10 {kerb}H{land.Width + 10}M-10 {pavement}H{land.Width + 10}", 18, 0xFFFFFF);
        for (var x = 30f; x < land.Width; x += 220)
        {
            land.Line($"M{x} {(kerb + pavement) / 2}h120", 14, 0x90FFFFFF);
            // The joints lean away from the middle by a fifth of the distance of x from it, as if
            // seen in perspective. At a width of 1080, x = 30 gives a joint from 90 to -12, and x
            // = 690 one from 750 to 780.
            land.Line($"M{x + 60} {pavement + 14}L{x + 60 + (x - land.Width / 2) * 0.2f} {land.Height}", 4, 0x30806050);
        }
        // The small house comes first, so that the larger one nearer the edge can overlap it.
        land.Stand(Side.One, 250, 6, 0.68f, () => House(land, 2));
        land.Stand(Side.One, 70, 24, 1, () => House(land, 3));
        land.Stand(Side.Other, 70, 24, 1, () => House(land, 2));
        land.Stand(Side.Other, 226, 46, 0.8f, land.Lantern);
        land.Corners(() =>
        {
            land.Rod("M-44-76H44", 28, 0xF0665A);
            land.Solid("M-32 0V-116C-32-166 32-166 32-116V0Z", 0xF0665A);
            land.Rod("M-36-112H36M-38-4H38", 14, 0xF58A7A);
        }, land.Flowers, 1.1f);
    });

    /// <summary>A building site: crane, bricks and a pile of tyres.</summary>
    public static Place Yard(int seed = 1) => new("yard", seed, land =>
    {
        land.OpenSky();
        Skyline(land);
        // Boards of 51 at steps of 54 leave gaps of 3. They go 20 below the floor, where the field
        // covers them. The lambda reads the loop's own x, so it relies on Far running it before
        // the next step.
        for (var x = 0f; x < land.Width; x += 54)
            land.Far(0.45f, () => land.Box(x, land.Floor - land.Roll(110, 126), x + 51, land.Floor + 20, Land.Wood));
        land.Field(0xF5D49C);
        land.Specks(50, 0x38A08060);
        land.Stand(Side.One, 80, 50, 1, () => Crane(land));
        land.Stand(Side.Other, 0, 50, 1, () =>
        {
            for (var row = 0; row < 8; row++)
                for (var x = row % 2 * -40f; x < 210 - row * 22; x += 80)
                    land.Box(x - 40, -row * 40 - 38, x + 37, -row * 40, Brick.Shade(land.Roll(0, 0.2f)), 6);
            land.Rod("M24 0V-480M170 0V-480M-20-440H190M24-440L170-270", 11, Land.Steel);
            land.Box(-20, -282, 206, -260, Land.Wood, 6);
        });
        land.Corners(() =>
        {
            land.Rod("M-30-80V-116H30V-80", 11, Land.Steel);
            land.Box(-76, -70, 76, 0, 0xE8806A, 12);
            land.Box(-82, -92, 82, -58, 0xF09A80, 12);
            land.Box(-12, -70, 12, -40, Land.Steel, 5);
        }, () =>
        {
            // Each tyre is 44 high but only 42 above the last, so they overlap by 2; the middle
            // one is shifted by 12 to make the pile look loose.
            for (var i = 0; i < 3; i++)
                land.Box(-78 + i % 2 * 12, -44 - i * 42, 72 + i % 2 * 12, -i * 42, 0x8488B0, 22);
        });
    });

    /// <summary>A hall for rockets, its great door open to the sky.</summary>
    public static Place Hangar(int seed = 1) => new("hangar", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x8CC8A0);
        var (width, floor) = (land.Width, land.Floor);
        // Left open at the floor on purpose: the same text serves as the frame's line and as the
        // start of the wall's outline.
        var door = $"M150 {floor}V640C150 250 {width - 150} 250 {width - 150} 640V{floor}";
        // From the right foot of the door the outline goes on round the edge of the picture and
        // back to the left foot. It thus encloses the wall but not the doorway, where the sky and
        // hills painted before stay visible.
        land.Shape($"{door}H{width}V0H0V{floor}Z", Color.Lerp(land.Plaster, land.Lit(Land.Steel), 0.4f));
        // Three ribs, at y = 70, 190 and 310. A curve peaks 15 above its y, so the lowest peaks at
        // 295, clear of the door's top near 348.
        for (var y = 70; y < 400; y += 120)
            land.Line($"M-20 {y + 330}C100 {y - 130} {width - 100} {y - 130} {width + 20} {y + 330}", 10, 0x50FFFFFF);
        land.Rod(door, 40, 0xF4F6FF);
        land.Chequers(land.Lit(0xC4D0F8), 0x24FFFFFF);
        land.Mat(0xFFE9A0);
        land.Stand(Side.One, 10, 40, 1, () => land.Girder(80, 640, land.Accent));
        land.Stand(Side.One, 120, 70, land.Roll(0.95f, 1.1f), () => Rocket(land));
        land.Stand(Side.Other, 70, 60, 1, () =>
        {
            land.Rod("M0-370V-470Q0-510-40-510H-90", 28, Land.Steel);
            land.Boiler(land.Gay());
        });
        land.Corners(land.Crate, () => land.Put(0, -60, 0.65f, () => land.Gear(Land.Steel)));
    });

    public static Place Factory(int seed = 1) => new("factory", seed, land =>
    {
        land.Wall();
        land.Joints(150, 70);
        land.Rod($"M-20 36H{land.Width + 20}", 40, Land.Steel);
        land.Wainscot(130, Land.Steel);
        land.Chequers(land.Flooring, 0x24FFFFFF);
        using (land.At(Side.Other, 0))
        {
            land.Put(50, -560, 1.35f, () => land.Gear(Land.Steel), land.Roll(0, 30));
            land.Put(170, -400, 0.8f, () => land.Gear(0xFFC860), land.Roll(0, 30));
            land.Put(50, -330, 0.62f, () => land.Gear(land.Accent), land.Roll(0, 30));
        }
        land.Stand(Side.One, 90, 60, 1.1f, () =>
        {
            land.Rod("M-40-360V-1040M40-360V-470Q40-520-10-520H-40", 34, Land.Steel);
            land.Rod("M-62-600h44M-62-440h44", 16, Land.Steel);
            land.Boiler(land.Pick(0xF5A060, 0x5FC8C0, 0xF58A8A));
        });
        land.Stand(Side.Other, 90, 70, 1, () =>
        {
            land.Rod("M-50 0V-80M110 0V-80", 20, Land.Steel);
            land.Box(-130, -124, 170, -68, Slate, 28);
            // Five rollers, from -100 to 140, at half the height of the belt, which goes from -124
            // to -68.
            for (var x = -100; x < 160; x += 60)
                land.Ball(x, -96, 17, Land.Steel);
            land.Put(-30, -124, 0.8f, land.Crate);
            land.Put(96, -124, 0.6f, land.Crate);
        });
        land.Corners(() => land.Put(0, -60, 0.65f, () => land.Gear(0xFFC860)), land.Crate);
    });

    private static void Skyline(Land land)
    {
        // Houses are 112 wide and 96 to 126 apart, so neighbours overlap by up to 16 or leave up
        // to 14 between them.
        for (var x = land.Roll(-60, 0); x < land.Width; x += land.Roll(96, 126))
        {
            // Roofs rise with the distance from the middle, which keeps the middle low: at a width
            // of 1080 a house at x = 0 gains about 170. The lambda below uses the copy in left,
            // which the loop doesn't change.
            var (left, top) = (x, land.Floor - land.Roll(130, 220) - Math.Abs(x + 55 - land.Width / 2) * 0.35f);
            land.Far(0.72f, () => land.Box(left, top, left + 112, land.Floor + 20, land.Pick(0x7F8CE0, 0x9C8CE0, 0x6FA8E0)));
            for (var y = top + 26; y < land.Floor - 30; y += 50)
                land.Shape($"M{x + 22} {y}h22v26h-22ZM{x + 62} {y}h22v26h-22Z", land.Pane.Shade(0.4f).WithAlpha(0.5f));
        }
    }

    private static void House(Land land, int floors)
    {
        // Two floors put the top of the wall at -390, three at -540. The roof starts 14 below
        // that, so wall and roof overlap.
        var top = -90 - floors * 150;
        land.Box(-124, top, 124, 0, land.Gay().Shade(0.3f));
        land.Solid($"M-146 {top + 14}L-96 {top - 76}H96L146 {top + 14}Z", land.Pick(Brick, Slate));
        // Starts at 1 because the ground floor has a window and a door of its own; three floors
        // give two rows of windows above.
        for (var floor = 1; floor < floors; floor++)
        {
            land.Casement(-52, -140 - floor * 144);
            land.Casement(52, -140 - floor * 144);
        }
        land.Casement(-40, -84, 96, 84);
        land.Box(40, -140, 104, 0, Land.Wood.Shade(-0.15f));
        land.Awning(-132, -204, 132, -160, 7, land.Accent);
    }

    private static void Crane(Land land)
    {
        Color yellow = 0xFFC23D;
        // Rolled once, since rope, hook and ball must hang at the same x. Its range stays within
        // the jib, which reaches from -120 to 280.
        var hook = land.Roll(170, 230);
        land.Girder(70, 630, yellow);
        land.Line($"M-120-660L0-730L260-660M{hook}-610V-480", 5, Slate);
        land.Rod("M0-630V-730", 14, yellow);
        // A girder is built upright; the quarter turn lays it to the right from x = -120.
        land.Put(-120, -634, 1, () => land.Girder(50, 400, yellow), 90);
        land.Line($"M{hook}-470v22a17 17 0 1 1-17 20", 10, Slate);
        land.Ball(hook, -478, 17, Brick);
        land.Box(-20, -610, 84, -520, yellow, 18);
        land.Shape("M24-596H70V-556H24Z", land.Pane);
        land.Box(-76, -44, 76, 2, Land.Steel);
    }

    private static void Rocket(Land land)
    {
        Color paint = land.Pick(0xF5705E, 0x5F9CF0, 0xB98CF5);
        // Fins and nozzle come before the hull, which covers their inner edges.
        land.Canvas.BothSides(() => land.Solid("M-50-190Q-124-130-114 0Q-84-50-40-60Z", paint), 0);
        land.Solid("M-34-60H34L46-16H-46Z", Slate);
        land.Patterned("M-48-50C-94-200-80-400 0-520C80-400 94-200 48-50Z", 0xFFFFFF, () =>
        {
            // Wider than the hull on purpose: the pattern is cut to the outline, so the paint
            // fills the nose from side to side.
            land.Flat("M-90-530H90V-410Q0-380-90-410Z", paint);
            land.Line("M-90-130Q0-110 90-130", 22, paint);
        });
        land.Ball(0, -290, 42, Land.Steel);
        land.Dot(0, -290, 29, land.Pane);
    }
}
