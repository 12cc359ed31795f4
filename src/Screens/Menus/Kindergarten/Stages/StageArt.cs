/*
 * Paints the landscape of a map, the hill of its ending, the dwellers, the rainbow and the storm
 * cloud, each by handing Look.Paint a name, a size and a drawing action. A landscape goes through
 * Ground, Marks and Road and then the things beside the road; each is laid over what came before,
 * so their order decides what covers what. Hill needs Ground alone. The planet's Key picks
 * colours, plants, marks and dwellers, and the last branch of each switch takes any key that is
 * not named. StageMapScene sets the pictures in place, so several distances here have to agree
 * with it.
 */
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Screens.Menus;

/// <summary>What the planets' maps are painted with: a landscape in each planet's colours, and who lives there.</summary>
static class StageArt
{
    /// <summary>The landscape is cut into pictures so high, and each reaches a little below the next: else the seams would show.</summary>
    public const int Strip = 1040, Overlap = 8;

    /// <summary>
    /// ColorsOf fills these by position, so a change of order here must be made there too.
    /// </summary>
    private sealed record Colors(Color Sky, Color Horizon, Color Far, Color Ground, Color Other, Color Road, Color Moon);

    /// <summary>
    /// Chosen by a dweller's number modulo six. There are six Solids as well, so a shape keeps one
    /// colour; the nine numerals do not, as number 0 and number 9 share a numeral but take paints 0
    /// and 3.
    /// </summary>
    private static readonly Color[] Paints = [0xFF7F96, 0xFFC72E, 0x9B7BFF, 0x4FB4F0, 0x5BD86A, 0xFF9A4A];

    /// <summary>Painted on a field of 200 × 240, with the place of the eyes.</summary>
    private static readonly (string Line, float X, float Y)[] Numerals =
    [
        ("M66 88L110 46V212", 110, 92),
        ("M50 90C54 28 152 28 146 98C142 138 62 168 54 212H152", 100, 52),
        ("M52 58C100 22 156 50 146 90C140 118 108 124 96 124C130 124 158 144 150 176C142 220 82 228 48 200", 98, 48),
        ("M126 212V46L44 156H164", 126, 100),
        ("M148 46H68L60 120C96 98 150 114 148 162C146 218 84 226 50 198", 104, 46),
        ("M134 44C76 62 50 120 52 166C56 226 148 226 148 166C146 110 72 112 54 160", 100, 210),
        ("M48 46H152L94 212", 100, 46),
        ("M100 124C50 116 54 44 100 44C146 44 150 116 100 124C40 132 42 212 100 212C158 212 160 132 100 124Z", 100, 124),
        ("M146 96C142 148 52 146 52 94C54 30 146 30 148 96C150 148 128 194 92 212", 100, 48),
    ];

    /// <summary>
    /// Same field as the numerals. Dweller sets the face lower for indexes 1 and 3, the triangle
    /// and the wide box, so its switch has to follow if this order changes.
    /// </summary>
    private static readonly string[] Solids =
    [
        "M42 62H158Q170 62 170 74V200Q170 212 158 212H42Q30 212 30 200V74Q30 62 42 62Z", "M100 32Q110 32 116 44L186 196Q190 212 174 212H26Q10 212 14 196L84 44Q90 32 100 32Z",
        "M100 46A83 83 0 0 1 100 212A83 83 0 0 1 100 46Z", "M24 96H176Q190 96 190 110V198Q190 212 176 212H24Q10 212 10 198V110Q10 96 24 96Z",
        "M62 50H138L186 131L138 212H62L14 131Z", "M100 30L124 94L192 98L140 140L158 208L100 170L42 208L60 140L8 98L76 94Z",
    ];

    /// <summary>The landscape from top to bottom, in strips.</summary>
    public static IEnumerable<Picture> Strips(KindergartenPlanet planet, StageRoad road)
    {
        // With a height of 2500 the strips start at 0, 1040 and 2080 and are 1048, 1048 and 420
        // high: the last takes only what is left.
        for (var top = 0; top < road.Height; top += Strip)
        {
            // The loop has a single variable for all its rounds, so the drawing action gets a copy
            // that stays at this strip's top.
            var from = top;
            yield return Look.Paint($"{planet.Key} map from {from}", StageRoad.Width, Math.Min(Strip + Overlap, road.Height - from), canvas =>
            {
                // The entire map is painted for each strip, moved up so that the strip's part
                // falls on the canvas. All the passes must therefore paint the same, or the strips
                // would not meet.
                canvas.Translate(0, -from);
                Paint(new(canvas, StageRoad.Width, road.Height, 3, Daylight.Morning), planet, road);
            }, sharpest: 1);
        }
    }

    /// <summary>The hill at the end of the road, for the planet's ending.</summary>
    public static Picture Hill(KindergartenPlanet planet) => Look.Paint($"{planet.Key} hill", StageRoad.Width, 1920, canvas =>
        Ground(new(canvas, StageRoad.Width, 1920, 3, Daylight.Morning), ColorsOf(planet), horizon: 900, step: 420), sharpest: 1);

    /// <summary>Who lives on a planet: numerals, signs or shapes. They sleep until the planet is saved.</summary>
    public static Picture Dweller(KindergartenPlanet planet, int number, Mood mood, float size) => Look.Paint($"{planet.Key} dweller {number} {mood}", size, size * 1.2f, canvas =>
    {
        // From the field of 200 × 240 to the picture: a size of 240 scales by 1.2 and gives a
        // height of 288.
        canvas.Scale(size / 200);
        canvas.Shadow(100, 222, 190);
        var color = Paints[number % Paints.Length];
        // Where the face sits and how wide it is, for a body with room around the middle. The
        // branches below change only what their body needs.
        var (x, y, broad) = (100f, 126f, 1f);
        switch (planet.Key)
        {
            // The numeral brings its own place for the eyes, as a thin line has room for a face
            // only at certain spots. Number 0 takes the first entry, and number 9 starts over.
            case "NumberRecognition":
                (var line, x, y) = Numerals[number % Numerals.Length];
                broad = 0.72f;
                canvas.Clay(Whole(line, 54), color, 9);
                break;
            // Even numbers are a plus and odd ones a minus. This guarded case must stay before the
            // plain one, which would take both.
            case "PlusMinus" when number % 2 == 0:
                canvas.Clay(Whole("M100 72V180M46 126H154", 68), color, 10);
                break;
            case "PlusMinus":
                // The bar lies at 172, so the face moves down onto it.
                y = 172;
                canvas.Clay(Brush.Thick("M46 172H154", 76), color, 10);
                break;
            default:
                y = (number % Solids.Length) switch { 1 => 146, 3 => 146, _ => 126 };
                canvas.Clay(Brush.Path(Solids[number % Solids.Length]), color, 12);
                break;
        }
        canvas.Eyes(x, y - 6, 40 * broad, 15 * broad, mood);
        // A sleeper has closed eyes but a happy mouth; any other mood shows in both.
        canvas.Mouth(x, y + 16 * broad, 24 * broad, mood == Mood.Blinking ? Mood.Happy : mood);
    });

    /// <summary>One outline also where the line crosses itself.</summary>
    private static SKPath Whole(string line, float thickness)
    {
        // This path is disposed on return, so it can't be the fallback itself: when Simplify fails
        // and gives null, the line is made a second time.
        using var crossing = Brush.Thick(line, thickness);
        return crossing.Simplify() ?? Brush.Thick(line, thickness);
    }

    /// <summary>Bright bows that stand on the ground.</summary>
    public static Picture Rainbow(float width) => Look.Paint("rainbow", width, width / 2, canvas =>
    {
        // The field is 1000 × 500, and the circles have their centre on its lower edge, so just
        // their upper halves show.
        canvas.Scale(width / 1000);
        foreach (var (i, color) in new Color[] { 0xFF7F8E, 0xFFA95A, 0xFFDC5A, 0x7FDC7A, 0x6FC0FF, 0xB58CFF }.Index())
        {
            // The bows are 29 apart and 31 thick, so neighbours overlap by 2 and no gap shows. The
            // outermost reaches 495.5 from the centre, just within the picture.
            using var pen = Brush.Stroke(color.WithAlpha(0.85f), 31);
            canvas.DrawCircle(500, 500, 480 - i * 29, pen);
        }
    });

    /// <summary>What the storm has left over the hill.</summary>
    public static Picture StormCloud(float width) => Look.Paint("storm cloud", width, width * 0.5f, canvas =>
    {
        canvas.Scale(width / 400);
        // The lightning comes first, so that the cloud covers its upper end.
        canvas.Clay(Brush.Path("M214 132L176 176H202L184 198L240 160H212L234 132Z"), 0xFFD84A, 3);
        canvas.Clay(Brush.Path("M70 150C20 150 16 92 66 88C66 36 136 20 166 56C196 10 280 24 282 74C330 60 376 92 356 128C350 146 334 150 318 150Z"), 0x6C6A9C, 14);
        canvas.Eyes(190, 92, 60, 15, Mood.Sad);
        canvas.Mouth(190, 124, 34, Mood.Sad);
    });

    /// <summary>
    /// In the order of Colors: sky, horizon, far hills, the two grounds that take turns, road and
    /// moon.
    /// </summary>
    private static Colors ColorsOf(KindergartenPlanet planet) => planet.Key switch
    {
        "NumberRecognition" => new(0x6FCBF2, 0xE9FBFF, 0x9BE3D6, 0x79DDA6, 0x5CCDA0, 0xFFF0C4, 0xFFE38A),
        "PlusMinus" => new(0xFFB98A, 0xFFF2D2, 0xFFC98F, 0xFFC46B, 0xF9AE58, 0xFFF4DA, 0xFF8E7A),
        _ => new(0xD59BF2, 0xFFEAF6, 0xE0B4F6, 0xCFA0F2, 0xBC8AEA, 0xFFF3F8, 0x8FD8F2),
    };

    /// <summary>
    /// Places along the road are counted from the middle of the map with y upwards; X and Y below
    /// turn them into canvas places.
    /// </summary>
    private static void Paint(Land land, KindergartenPlanet planet, StageRoad road)
    {
        var colors = ColorsOf(planet);
        Ground(land, colors, horizon: 740, road.Leg);
        Marks(land, planet);
        Road(land, colors, road);
        for (var stage = 1; stage <= road.Stages; stage++)
        {
            // The sign's side of the road decides the rest: the plant stands at 505 on the same
            // side, and the flowers 250 to 300 from the middle on the other.
            var sign = road.SignOf(stage);
            // Just the post and its shadow. The sign is a sprite that StageMapScene.Stage puts at
            // the same place, and the post starts behind it and comes out below.
            land.Put(X(sign.X), Y(sign.Y), 1, () =>
            {
                land.Canvas.Glow(0, 208, 130, 22, Sketch.Deepen(colors.Other).WithAlpha(0.5f));
                land.Rod("M0 60V200", 30, Land.Wood);
            });
            // Something grows at the edge, half way to the next.
            land.Put(X(MathF.Sign(sign.X) * 505), Y(sign.Y - road.Leg * 0.62f), land.Roll(0.6f, 0.8f), Plant(land, planet, stage));
            // The ship stands where the first would grow.
            if (stage > 1)
                land.Put(X(MathF.Sign(sign.X) * land.Roll(-300, -250)), Y(sign.Y - road.Leg * 0.58f), land.Roll(0.34f, 0.46f), land.Flowers);
        }
        // Where the ship came down, and a pond below.
        var down = Sketch.Deepen(colors.Other);
        // Lies 148 below the place of the ship's sprite in StageMapScene.Ship, so the two have to
        // be moved together.
        land.Put(X(-300), Y(road.Points[0].Y - 88), 1, () =>
        {
            land.Canvas.Glow(0, 0, 210, 52, down.WithAlpha(0.6f));
            land.Flat("M-130 0A130 26 0 0 0 130 0A130 26 0 0 0-130 0Z", down.Shade(0.2f));
        });
        // The pond and all that follows are measured from the road's first point, so they stay by
        // the ship however long the road is. The bank is painted first, then the smaller water on
        // it, then the waves.
        land.Put(X(130), Y(road.Points[0].Y - 520), 1, () =>
        {
            land.Solid("M-250 0C-260-76-90-104 30-92C170-100 290-60 270 6C250 80 90 96-40 84C-160 88-246 60-250 0Z", colors.Other.Shade(0.35f));
            land.Solid("M-214 2C-216-56-76-76 30-68C150-74 246-44 232 6C214 60 80 70-34 62C-140 64-210 46-214 2Z", 0x7FD4F4);
            land.Line("M-120-16q24 14 48 0t48 0M40 26q24 14 48 0t48 0M60-32q18 10 36 0", 6, 0xB0FFFFFF);
        });
        land.Put(X(-420), Y(road.Points[0].Y - 570), 0.95f, Plant(land, planet, 0));
        land.Put(X(455), Y(road.Points[0].Y - 330), 0.9f, Plant(land, planet, 1));
        land.Put(X(400), Y(road.Points[0].Y - 700), 1, land.Flowers);
        land.Put(X(-180), Y(road.Points[0].Y - 690), 1.1f, land.Flowers);
        land.Put(X(-430), Y(road.Points[0].Y - 750), 1, () => land.Stones(down.Shade(0.55f)));

        // The canvas counts from its upper left corner with y downwards. With a height of 4000, a
        // place at y 100 is painted at 1900.
        float X(float x) => x + StageRoad.Width / 2f;
        float Y(float y) => road.Height / 2f - y;
    }

    /// <summary>
    /// Gives back the drawing action without running it, so that Put can move and scale first.
    /// Neighbouring stages alternate between the two kinds.
    /// </summary>
    private static Action Plant(Land land, KindergartenPlanet planet, int number) => (planet.Key, number % 2) switch
    {
        ("PlusMinus", 0) => land.Cactus,
        ("PlusMinus", _) => land.Bush,
        ("NumberRecognition", 0) => land.Tree,
        ("NumberRecognition", _) => land.Bush,
        (_, 0) => land.Pine,
        _ => () => land.Crystals(0, 0, 190, 0x8FD8F2),
    };

    /// <summary>The sky with another planet in it, and hills that come nearer from the horizon to the lower edge.</summary>
    private static void Ground(Land land, Colors colors, float horizon, float step)
    {
        // Reaches 80 below the horizon. The far hills never dip lower than 10 above it, so no bare
        // strip can open between sky and land.
        land.Band(0, horizon + 80, colors.Sky, Color.Lerp(colors.Sky, colors.Horizon, 0.6f), colors.Horizon);
        land.Planet(860, horizon - 520, 86, colors.Moon, ring: true);
        land.Clouds(3, horizon - 420, horizon - 250, Color.White.WithAlpha(0.8f));
        land.Cloud(170, horizon - 560, 130, Color.White.WithAlpha(0.75f));
        Crest(land, horizon - 96, 44, 300, Color.Lerp(colors.Far, colors.Horizon, 0.45f), 2.6f);
        Crest(land, horizon - 40, 30, 300, colors.Far, 0.4f);
        var i = 0;
        // Each hill reaches 90 beyond the next one's middle height, which swings by 30, so at
        // least 60 stays covered. For the ending's hill, with horizon 900 and step 420, the tops
        // are at 930, 1140, 1350, 1560 and 1770. The turn of 2.1 keeps the waves from running in
        // step.
        for (var top = horizon + 30; top < land.Height; top += step / 2, i++)
            Crest(land, top, 30, step / 2 + 90, i % 2 == 0 ? colors.Ground : colors.Other, i * 2.1f);
    }

    /// <summary>Dice, signs or shapes, faint in the grass.</summary>
    private static void Marks(Land land, KindergartenPlanet planet)
    {
        string[] marks = planet.Key switch
        {
            "NumberRecognition" => ["M0 0h.1", "M-14 0h.1M14 0h.1", "M-16 10h.1M16 10h.1M0-14h.1"],
            "PlusMinus" => ["M-18 0H18M0-18V18", "M-18 0H18"],
            _ => ["M-16-16H16V16H-16Z", "M0-18L19 15H-19Z", "M-17 0A17 17 0 0 1 17 0A17 17 0 0 1-17 0Z"],
        };
        // The dots of the dice are lines only 0.1 long, so they get nearly all their size from the
        // pen and need a thicker one.
        using var pen = Brush.Stroke(Color.White.WithAlpha(0.34f), planet.Key == "NumberRecognition" ? 15 : 8);
        // Taking 0.01 off keeps the index inside the array: with three marks the roll ends at
        // 2.99, which is cut to 2.
        for (var y = 900f; y < land.Height; y += land.Roll(50, 90))
            land.Put(land.Roll(40, 1040), y, 1, () => land.Canvas.Draw(marks[(int)land.Roll(0, marks.Length - 0.01f)], pen), land.Roll(-20, 20));
    }

    /// <summary>A hill from side to side, lighter on its top.</summary>
    private static void Crest(Land land, float top, float swing, float height, Color color, float turn)
    {
        // Over a width of 1080 the angle grows by 4.4, about seven tenths of a full wave; turn
        // decides where it begins.
        float At(float x) => top + swing * MathF.Sin(turn + x / 1080 * 4.4f);
        var line = $"M-20 {At(-20)}";
        // Starting left of the edge and ending right of it keeps the ends of the light line out of
        // the picture.
        for (var x = 40; x <= land.Width + 60; x += 60)
            line += $"L{x} {At(x)}";
        using var shape = Brush.Path($"{line}V{top + height}H-20Z");
        using var body = Brush.Vertical(top - swing, top + height, color.Shade(0.3f), color, color.Shade(-0.03f));
        land.Canvas.DrawPath(shape, body);
        using var light = Brush.Stroke(color.Shade(0.5f).WithAlpha(0.7f), 7);
        // Drawn along the open line and not the closed shape, else the light would also run down
        // the sides and along the bottom.
        land.Canvas.Draw(line, light);
    }

    private static void Road(Land land, Colors colors, StageRoad road)
    {
        // Points for each leg of the road. Five stages make six legs, so 72 pieces and 73 points.
        const int steps = 12;
        var line = "";
        for (var i = 0; i <= steps * (road.Stages + 1); i++)
        {
            // The 1f makes this a division of floats; whole numbers would give 0 for each point
            // but the last.
            var place = Kit.OnPath(road.Points, i / (steps * (road.Stages + 1f)));
            line += $"{(i == 0 ? 'M' : 'L')}{place.X + StageRoad.Width / 2f} {road.Height / 2f - place.Y}";
        }
        using var path = Brush.Path(line);
        // From wide to narrow on one path, so that each leaves a rim of the one before: 8 of
        // shadow on each side, then 11 of edge.
        foreach (var (width, color) in new (float, Color)[] { (134, Sketch.Deepen(colors.Other).WithAlpha(0.35f)), (118, Color.Lerp(colors.Road, colors.Other, 0.35f)), (96, colors.Road) })
        {
            using var pen = Brush.Stroke(color, width);
            land.Canvas.DrawPath(path, pen);
        }
        using var stones = Brush.Stroke(Color.Lerp(colors.Road, colors.Other, 0.4f), 13);
        // A mark of 2 and a gap of 46, so one stone for each 48 along the road.
        using var dashes = SKPathEffect.CreateDash([2, 46], 0);
        stones.PathEffect = dashes;
        land.Canvas.DrawPath(path, stones);
    }
}
