/*
 * Paints the built-up places: a farm, zoo, fair, railway and temple. Each public method hands
 * Place a name, a seed and a delegate that paints on a Land from back to front, with the sky
 * first, then distance, ground and buildings, and the corners last. Later shapes cover earlier
 * ones, so moving a call changes what stands in front. The private methods draw single objects in
 * local units, with the foot near y 0 and height running negative, while Stand and Put decide
 * where they go. Lawn and Sand come from the nature part of this class.
 */
namespace Tolvik.Engine;

// Bright places for a day out.
public static partial class Backdrops
{
    /// <summary>
    /// The order in which static fields are initialised across the parts of a partial class is not
    /// defined, so don't build one of these from a colour declared in the other part.
    /// </summary>
    private static readonly Color Brick = 0xF08060, Slate = 0x7F8CC0, Sandstone = 0xF7D9A0;

    public static Place Farm(int seed = 1) => new("farm", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x8CC85A);
        using (land.At(Side.Other, 0, 0))
            land.Far(0.35f, () => land.Patterned("M-10 20V-170Q260-190 560 20Z", 0xF5D060, () =>
                land.Line("M-10-130Q200-130 420 20M-10-80Q140-80 290 20M-10-30Q80-30 160 20", 14, 0x50C09030)));
        Lawn(land);
        land.Stand(Side.Other, 110, -4, land.Roll(0.85f, 1), () => Windmill(land));
        land.Fence(Side.One, 400, 0xFFFFFF);
        land.Fence(Side.Other, 340, 0xFFFFFF);
        land.Stand(Side.One, land.Roll(70, 100), 56, 1.1f, () => Barn(land));
        land.Stand(Side.Other, 50, 104, 1, () =>
        {
            land.Box(-90, -110, 90, 0, 0xFAD060, 28);
            land.Line("M-40-106V-4M40-106V-4", 7, 0xD09A40);
        });
        land.Corners(() => Pumpkin(land), land.Flowers);
    });

    public static Place Zoo(int seed = 1) => new("zoo", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x8CC870);
        land.Field(0xA8D868);
        // The path is narrow at the back and opens towards the viewer. On a land 1000 wide it runs
        // from 360 to 640 at its top, spreads to both edges by 420 below the floor and fills the
        // full width from there down.
        land.Shape($"M{land.Width * 0.36f} {land.Floor + 14}H{land.Width * 0.64f}Q{land.Width * 0.74f} {land.Floor + 200} {land.Width} "
            + $"{land.Floor + 420}V{land.Height}H0V{land.Floor + 420}Q{land.Width * 0.26f} {land.Floor + 200} {land.Width * 0.36f} "
            + $"{land.Floor + 14}Z", land.Soil(Sand));
        land.Stand(Side.Other, 0, -10, land.Roll(0.85f, 0.95f), land.Palm);
        land.Stand(Side.One, land.Roll(50, 70), 0, 1, () => Giraffe(land));
        land.Stand(Side.Other, 90, 6, 1, () => Elephant(land));
        foreach (var side in Enum.GetValues<Side>())
            using (land.At(side, 0, 50))
            {
                // The fence is drawn after the animals, so that they stand behind it. Its posts
                // come at x 10, 106, 202 and 298 and go over the rails.
                land.Rod("M-10-36H300M-10-84H300", 16, Land.Wood);
                for (var x = 10; x < 320; x += 96)
                    land.Box(x - 15, -118, x + 15, 0, Land.Wood.Shade(-0.08f), 14);
            }
        land.Corners(land.Bush, land.Flowers);
    });

    public static Place Fair(int seed = 1) => new("fair", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x6CC88A);
        Lawn(land);
        land.Mat(Sand);
        land.Stand(Side.One, land.Roll(20, 60), 30, 1, () => BigWheel(land));
        land.Stand(Side.Other, land.Roll(60, 90), 40, land.Roll(0.95f, 1.1f), () => BigTop(land));
        land.Bunting(-6, 30);
        land.Corners(() =>
        {
            foreach (var (x, y) in new[] { (-40f, -150f), (44, -140), (4, -186) })
            {
                // The string ends at the balloon's centre, so the balloon drawn there next hides
                // the loose end.
                land.Line($"M0 0Q{x * 0.3f} -60 {x} {y}", 3, 0xFFFFFF);
                land.Ball(x, y, 36, 43, land.Gay());
            }
        }, land.Flowers, 1.05f);
    });

    public static Place Railway(int seed = 1) => new("railway", seed, land =>
    {
        land.OpenSky();
        land.FarHills(0x6CC88A);
        Lawn(land);
        land.Stand(Side.One, land.Roll(60, 90), 24, 1.1f, () => Station(land));
        land.Stand(Side.Other, 30, 6, 0.8f, land.Tree);
        land.Stand(Side.Other, 110, 30, 1, () =>
        {
            land.Rod("M0 0V-400", 18, 0xFFFFFF);
            // The cast gives the collection expression a type, which foreach needs. Both passes
            // lay the same board on the same centre, turned 32 degrees one way and then the other,
            // to make a cross.
            foreach (var turned in (float[])[-32, 32])
                land.Put(0, -390, 1, () =>
                {
                    land.Box(-96, -17, 96, 17, 0xFFFFFF);
                    land.Line("M-80 0h14M80 0h-14", 24, 0xF5705E);
                }, turned);
        });
        var track = land.Floor + 50;
        land.Band(track, track + 116, land.Lit(0xE8DCCC), land.Lit(0xD8C8B8));
        // Sleepers lean away from the middle to suggest depth: on a land 1000 wide the one at x 20
        // shifts its near end by (20 - 500) * 0.07 = -33.6. The rails come afterwards at 34 and
        // 80, inside the sleepers' span of 22 to 96, and so lie on top.
        for (var x = 20f; x < land.Width + 60; x += 74)
            land.Line($"M{x} {track + 22}l{(x - land.Width / 2) * 0.07f} 74", 24, 0xC08C5C);
        land.Rod($"M-10 {track + 34}H{land.Width + 10}M-10 {track + 80}H{land.Width + 10}", 14, Land.Steel);
        land.Corners(land.Flowers, () => land.Stones(0xC8C0D0));
    });

    /// <summary>Carved columns before far pyramids.</summary>
    public static Place Temple(int seed = 1) => new("temple", seed, land =>
    {
        land.OpenSky();
        foreach (var (side, inset, size) in new[] { (Side.One, 330f, 1f), (Side.Other, 330, 0.62f) })
            using (land.At(side, inset + land.Roll(-30, 30), 0, size))
                land.Far(0.5f, () =>
                {
                    land.Solid("M-270 0L0-280L270 0Z", 0xF5C070);
                    // The darker triangle shares the peak and right corner of the whole pyramid,
                    // so the two read as a lit face and a shaded one.
                    land.Flat("M70 0L0-280L270 0Z", 0xDC9850);
                });
        land.Chequers(land.Soil(Sandstone), 0x28FFFFFF);
        land.Box(-20, land.Floor - 30, land.Width + 20, land.Floor + 8, Sandstone);
        land.Stand(Side.Other, 190, -10, 0.55f, land.Palm);
        foreach (var side in Enum.GetValues<Side>())
            land.Stand(side, 76, 80, 1, () => Column(land));
        land.Corners(() => land.Patterned("M-30 0C-110-90-60-130-28-140V-160H-42V-178H42V-160H28V-140C60-130 110-90 30 0Z", 0xE8986A, () =>
            land.Line("M-80-80l20-18 20 18 20-18 20 18 20-18 20 18 20-18 20 18", 8, Land.Cream)), () => land.Stones(Sandstone));
    });

    private static void Barn(Land land)
    {
        land.Patterned("M-170 0V-250L-112-380L0-440L112-380L170-250V0Z", land.Pick(0xF0665A, 0xF07A5A, 0xE8606E), () =>
        {
            // The planks run the full 440 up to the ridge, even near the sides where the wall is
            // lower, and count on Patterned to keep them inside the outline.
            for (var x = -136; x < 170; x += 34)
                land.Line($"M{x} 0V-440", 3, 0x28802020);
        });
        land.Rod("M-186-236L-120-388L0-452L120-388L186-236", 28, Land.Cream);
        land.Flat("M-90-190H90V0H-90Z", 0xD0504C);
        land.Line("M-90-6V-190H90V-6M0-190V-6M-90-190L0-6L90-190M-90-6L0-190L90-6", 12, Land.Cream);
        land.Casement(0, -300, 64, 64);
    }

    private static void Windmill(Land land)
    {
        land.Solid("M-84 0L-52-320H52L84 0Z", Land.Cream);
        land.Solid("M-68-310Q-50-390 0-400Q50-390 68-310Z", land.Accent);
        land.Casement(0, -170, 30, 44);
        // The sails are 90 degrees apart, so a start between 20 and 70 keeps each at least 20
        // degrees from upright: a start of 70 gives 70, 160, 250 and 340. The knob drawn after
        // them covers the point where they meet.
        var start = land.Roll(20, 70);
        for (var i = 0; i < 4; i++)
            land.Put(0, -330, 1, () =>
            {
                land.Box(0, -190, 48, -44, 0xFFFFFF, 6);
                land.Line("M0-154H46M0-118H46M0-82H46", 3, Land.Wood);
                land.Rod("M0 0V-194", 11, Land.Wood);
            }, start + i * 90);
        land.Ball(0, -330, 16, Land.Wood);
    }

    private static void Pumpkin(Land land)
    {
        land.Rod("M0-100q0-24 16-32", 15, 0x5FA84F);
        // The middle segment comes last so that it overlaps the two beside it. The stalk is
        // already drawn, and its lowest 8 units, from -100 to -108, disappear behind that segment.
        foreach (var x in (float[])[-46, 46, 0])
            land.Ball(x, -52, 44, 56, 0xFFA040);
    }

    private static void Giraffe(Land land)
    {
        Color fur = 0xFFD070, spots = 0xE09A50;
        land.Rod("M-70-10V-150M40-10V-150", 32, fur);
        land.Patterned("M-120-170Q-120-260-10-264Q20-400 34-560H92Q86-400 84-210Q80-120-10-120Q-120-110-120-170Z", fur, () =>
        {
            foreach (var (x, y) in new[] { (-60f, -210f), (0, -170), (50, -230), (34, -310), (76, -370), (40, -430), (78, -490) })
                land.Dot(x, y, land.Roll(17, 24), land.Lit(spots));
        });
        land.Rod("M52-600L44-650M84-604L86-654", 12, spots);
        land.Solid("M40-590Q0-630-14-596Q6-570 40-574Z", fur);
        land.Solid("M26-570C26-630 100-630 126-596C190-580 180-524 130-524C80-524 26-520 26-570Z", fur);
        land.Line("M88-582v6M112-546q18 10 36 0", 8, 0x8A5A46);
    }

    private static void Elephant(Land land)
    {
        Color hide = 0xA8B4DC;
        land.Rod("M-80-26V-120M20-26V-120", 60, hide);
        land.Ball(-36, -166, 124, 96, hide);
        // The trunk starts at x 116, inside the head's reach of 72 + 74 = 146, and is drawn before
        // the head, which hides its root.
        land.Rod("M116-210Q170-160 186-210Q194-240 186-280", 36, hide);
        land.Ball(72, -222, 74, hide);
        land.Ball(14, -220, 50, 68, 0xC4C4EC);
        land.Line("M100-240v6", 10, 0x5A5A8C);
    }

    private static void BigWheel(Land land)
    {
        const int radius = 220, hub = -400, cabins = 10;
        // An arc that ends where it began draws nothing, so each ring goes the long way round to a
        // point one unit beside its start.
        land.Rod($"M0 {hub - radius}a{radius} {radius} 0 1 0 1 0", 14, 0xFFFFFF);
        land.Line($"M0 {hub - 120}a120 120 0 1 0 1 0", 7, 0xFFFFFF);
        for (var i = 0; i < cabins; i++)
        {
            // The angle is measured from straight down, since the cosine is added to y. The half
            // step puts the first cabin at 18 degrees, near x 68 and y -191, and the last near x
            // -68, so none hangs straight below the hub. Put is given no turn, which keeps the
            // cabins upright.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / cabins);
            land.Line($"M0 {hub}l{sin * radius} {cos * radius}", 7, 0xFFFFFF);
            land.Put(sin * radius, hub + cos * radius, 1, () =>
            {
                land.Solid("M-34 24Q-34-8 0-8Q34-8 34 24V44Q34 66 0 66Q-34 66-34 44Z", land.Gay());
                land.Shape("M-22 12H22V34H-22Z", land.Pane);
            });
        }
        land.Rod($"M-120 0L0 {hub}L120 0", 22, Slate.Shade(0.3f));
        land.Ball(0, hub, 32, land.Accent);
    }

    private static void BigTop(Land land)
    {
        Color red = 0xF56A70;
        land.Patterned("M-176 0L-160-200H160L176 0Z", Land.Cream, () => land.Line("M-130-200L-144 0M-44-200V0M44-200V0M130-200L144 0", 44, red));
        land.Flat("M-60 0Q-14-60 0-150Q14-60 60 0Z", 0xA05A8C);
        land.Rod("M0-390V-470", 8, Land.Cream);
        land.Solid("M4-474L76-452L4-430Z", 0xFFC23D);
        // The roof stripes fan out from the peak to x 260, well past the roof's edge at 184, and
        // are left for Patterned to trim. The roof hides the foot of the flagpole, and the awning
        // then covers the seam with the wall.
        land.Patterned("M-184-206Q-50-280 0-404Q50-280 184-206Z", Land.Cream, () =>
            land.Flat("M0-404L-260-206H-132ZM0-404L-79-206H-26ZM0-404L26-206H79ZM0-404L132-206H260Z", red));
        land.Awning(-184, -210, 184, -196, 7, red);
    }

    private static void Station(Land land)
    {
        // The chimney is drawn before the roof, which hides its lower end: at x -90 the roof line
        // is at about -396, above the chimney's foot at -380.
        land.Box(-90, -480, -40, -380, Brick);
        land.Box(-150, -330, 130, 0, land.Pick(0xFFD9A0, 0xFFC8B0, 0xFFE9B8));
        land.Solid("M-184-316L-20-456Q-10-464 0-456L164-316Q168-304 150-304H-170Q-188-304-184-316Z", Brick);
        land.Casement(-10, -366, 40, 40);
        land.Casement(60, -110);
        land.Solid("M-80 0V-120C-80-176-4-176-4-120V0Z", Slate);
        land.Rod("M200-10V-220", 14, Land.Cream);
        land.Awning(-160, -260, 222, -224, 9, land.Accent);
        land.Box(-170, -16, 250, 20, 0xD8D4E4);
    }

    private static void Column(Land land)
    {
        land.Patterned("M-70-40L-60-620H60L70-40Z", Sandstone, () =>
        {
            land.Line("M-80-100H80M-80-560H80", 22, land.Accent.WithAlpha(0.8f));
            land.Line("M-80-130H80M-80-530H80", 10, 0x5FC8C0);
            string[] carvings =
            [
                "M-34 0Q0-34 34 0Q0 28-34 0M0-4v4M-6 16l-14 20", "M-34-12l17-12 17 12 17-12 17 12M-34 14l17-12 17 12 17-12 17 12",
                "M-26 30Q30 34 8 6T14-28h14", "M0 32V-30M0 8Q-30 4-28-22M0 8Q30 4 28-22",
            ];
            // Roll picks the carving that starts the column and the remainder wraps the rest
            // round, so the four appear once each: a start of 2 gives 2, 3, 0, 1.
            var first = (int)land.Roll(0, carvings.Length);
            for (var i = 0; i < carvings.Length; i++)
                land.Put(0, -196 - i * 90, 1, () => land.Line(carvings[(first + i) % carvings.Length], 7, 0xD0A060));
        });
        land.Patterned("M-60-610Q-104-640-104-690H104Q104-640 60-610Z", 0x7FD0C0, () =>
            land.Line("M-36-610L-62-690M0-610V-690M36-610L62-690", 8, Land.Cream));
        // These blocks come last to cover the top edge of the capital at -690 and the foot of the
        // shaft.
        land.Box(-116, -718, 116, -684, Sandstone);
        land.Box(-96, -48, 96, 0, Sandstone);
    }
}
