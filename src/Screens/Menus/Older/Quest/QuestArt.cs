/*
 * Paints the quest's pictures in code. Strips cuts one tall landscape into pictures, which the map
 * scene stacks again, and Landscape and Road draw it from the same QuestRoad curve that gives the
 * places, so the painted road runs under them. RocketPart cuts the ship along its hull and tells
 * where each piece belongs, while Rocket gives it whole. Chest and Lid are drawn on a common field
 * 460 wide, so they fit together at any equal width, as in ClosedChest.
 */
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Screens.Menus;

/// <summary>What the quest is painted with: its map, the chests, and the rocket in five parts.</summary>
static class QuestArt
{
    /// <summary>The map is cut into pictures so high.</summary>
    public const int Strip = 1060;

    /// <summary>
    /// Widths and heights of the field on which chest and lid are drawn; the paths below use these
    /// coordinates and are scaled to the wanted width.
    /// </summary>
    public const int RocketSize = 720, ChestWidth = 460, ChestHeight = 300, LidHeight = 170;

    /// <summary>Which of the five ships is won.</summary>
    private const int Ship = 0;

    private static readonly Color[] Lids = [0x4FB4F0, 0x9B7BFF, 0xFFC72E];

    /// <summary>The ship's hull without its wings, on a field of 400.</summary>
    private const string Hull = "M200 12C263 76 279 168 255 320H145C121 168 137 76 200 12Z";

    /// <summary>Left, top, right and bottom of each part on that field: nose, both wings, body, engine.</summary>
    private static readonly SKRect[] Parts =
        [new(120, 0, 280, 106), new(56, 200, 147, 350), new(253, 200, 344, 350), new(116, 106, 284, 296), new(141, 296, 259, 400)];

    public static int PartCount => Parts.Length;

    /// <summary>The landscape from top to bottom, in strips.</summary>
    public static IEnumerable<Picture> Strips()
    {
        // The height of 3160 gives strips from 0, 1060 and 2120; the last is only 1040 high.
        for (var top = 0; top < QuestRoad.Height; top += Strip)
        {
            // A for loop has one variable for all its rounds. The copy keeps this strip's own
            // offset, even if the painting runs after top has moved on.
            var from = top;
            yield return Look.Paint($"quest map from {from}", QuestRoad.Width, Math.Min(Strip, QuestRoad.Height - from), canvas =>
            {
                // Each strip paints the whole landscape, shifted up by its offset and with the
                // same arguments, so that hills and road meet at the cuts.
                canvas.Translate(0, -from);
                Landscape(new(canvas, QuestRoad.Width, QuestRoad.Height, 5, Daylight.Morning));
            }, sharpest: 1);
        }
    }

    /// <summary>Thick clouds, to hide what isn't open yet.</summary>
    public static Picture Clouds(float width, float height) => Look.Paint("quest clouds", width, height, canvas =>
    {
        // The remainder in the first row's height makes the last row land 60 above the bottom.
        // With a height of 1840, 1690 % 105 is 10, so rows run from 100 to 1780. The mist stops at
        // 1690, where the last rows hide its straight edge.
        var land = new Land(canvas, width, height, 4, Daylight.Morning);
        using (var mist = Brush.Vertical(0, height, 0xFFDCE6FF, 0xFFF4F7FF))
            canvas.DrawRect(0, 0, width, height - 150, mist);
        // Each row hides the flat foot of the one above it.
        for (var y = 90 + (height - 150) % 105; y < height - 50; y += 105)
            for (var x = -40f; x < width + 120; x += 210)
                land.Cloud(x + land.Roll(-40, 40), y + land.Roll(-16, 16), land.Roll(200, 250), land.Pick(0xFFFFFF, 0xF6F8FF, 0xEBF0FF));
    }, sharpest: 1);

    /// <summary>A part of the rocket as it is won, with its place from the rocket's middle, y up.</summary>
    public static (Picture Picture, float X, float Y) RocketPart(int part)
    {
        const float scale = RocketSize / 400f;
        var box = Parts[part];
        var picture = Look.Paint($"rocket part {part}", box.Width * scale, box.Height * scale, canvas =>
        {
            // Moves the part's upper left corner to the picture's origin. It comes before the
            // scaling, so the box has to be multiplied by scale here.
            canvas.Translate(-box.Left * scale, -box.Top * scale);
            canvas.Save();
            canvas.Scale(scale);
            // Wings, parts 1 and 2, keep what lies outside the hull; nose and body keep what lies
            // inside. The engine, the last part, isn't clipped by the hull, because it reaches
            // below it.
            using (var hull = Brush.Path(Hull))
                if (part is 1 or 2)
                    canvas.ClipPath(hull, SKClipOperation.Difference, antialias: true);
                else if (part < PartCount - 1)
                    canvas.ClipPath(hull, antialias: true);
            // Hull is given in units of the 400 field, but the ship is painted at its full 720.
            // The clip stays in place when the scale is undone.
            canvas.Scale(1 / scale);
            Spaceships.Ship(Ship, RocketSize).Paint(canvas);
            canvas.Restore();
        });
        // The field's middle is 200, 200 with y down, so y is turned round. The nose box has its
        // middle at 200, 53 and gives X 0 and Y 264.6.
        return (picture, (box.MidX - 200) * scale, (200 - box.MidY) * scale);
    }

    public static Picture Rocket(float size) => Spaceships.Ship(Ship, size);

    public static Picture Chest(float width) => Look.Paint("quest chest", width, width * ChestHeight / ChestWidth, canvas =>
    {
        canvas.Scale(width / ChestWidth);
        canvas.Clay(Brush.Path("M26 10H434V262Q434 290 406 290H54Q26 290 26 262Z"), 0xC77A3C, 16);
        // The bands stand at the same x and width as those on the lid, so they run on when the two
        // are put together.
        foreach (var x in new[] { 96, 312 })
            canvas.Clay(Brush.Rounded(x, 6, x + 52, 292, 8), 0xFFC93D, 8);
        canvas.Clay(Brush.Rounded(10, 0, 450, 40, 14), 0xFFD866, 8);
        canvas.Clay(Brush.Polygon(230, 148, 58, 5, 0.5f, 0.2f), 0xFFE98A, 8);
    });

    /// <summary>Each level has its own.</summary>
    public static Picture Lid(int level, float width) => Look.Paint($"quest lid {level}", width, width * LidHeight / ChestWidth, canvas =>
    {
        canvas.Scale(width / ChestWidth);
        // Levels count from 1 to LidCount; anything else falls outside the array and throws.
        canvas.Clay(Brush.Path("M14 164Q10 8 150 6H310Q450 8 446 164Z"), Lids[level - 1], 18);
        foreach (var x in new[] { 96, 312 })
            canvas.Clay(Brush.Path($"M{x} 162V14H{x + 52}V162Z"), 0xFFC93D, 8);
        canvas.Shine(180, 36, 90, 22);
        canvas.Clay(Brush.Rounded(196, 112, 264, 168, 14), 0xFFE98A, 8);
    });

    public static Picture ClosedChest(float width) => Look.Paint("closed chest", width, width, canvas =>
    {
        // The chest is moved down by 0.3 of the width. The restore brings the lid back to the top
        // edge, and as it is painted last it covers the chest's rim: at 400 the chest starts at
        // 120 and the lid ends near 148.
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.Translate(0, width * 0.3f);
            Chest(width).Paint(canvas);
        }
        Lid(1, width).Paint(canvas);
    });

    public static int LidCount => Lids.Length;

    private static void Landscape(Land land)
    {
        land.Band(0, 560, 0x8C7BE8, 0xC9A6F6, 0xFFE3F2);
        land.Planet(850, 190, 92, 0xFFB46A, ring: true);
        land.Clouds(3, 300, 430, Color.White.WithAlpha(0.7f));
        // The new zone is a land of crystals, the first one a meadow.
        (Color Upper, Color Lower)[] hills =
        [
            (0xD3B4FA, 0xC9A2F4), (0xC39AF2, 0xBB8FEE), (0xD0A8F6, 0xC79CF2), (0xBFA0F4, 0xB696F0), (0xCDB0F8, 0xC2A4F2),
            (0xA8E6B0, 0x92DB9C), (0x8FDC92, 0x80D284), (0xA6E690, 0x92DB80), (0x8CD98C, 0x7CCF7E), (0xA2E48C, 0x8ED87C),
        ];
        // Painted from far to near, so each row covers the foot of the one before. Rows start at
        // 470 and go on by 262; the first meadow row, the sixth, comes at 1780.
        foreach (var (i, (upper, lower)) in hills.Index())
            land.Hills(470 + i * 262, 34, upper, lower, 1.1f);
        // Takes the places halfway between two landmarks, 2, 6, 10 and so on, since signs, ship
        // and gift stand at the landmarks themselves.
        foreach (var place in QuestRoad.Places.Index().Where(place => place.Index % QuestRoad.Steps == QuestRoad.Steps / 2))
        {
            // The border at -620 is 1800 on the canvas, close to where the meadow hills begin, so
            // crystals stand among the violet hills and trees among the green ones.
            var (x, y, isFar) = (X(place.Item.X), Y(place.Item.Y), place.Item.Y > -620);
            var side = place.Index / QuestRoad.Steps % 2 == 0 ? -1 : 1;
            land.Put(x + side * 400, y + 60, 0.9f, isFar ? () => land.Crystals(0, 0, 210, 0x8FD8F2) : land.Tree);
            land.Put(x - side * 330, y - 10, 0.8f, isFar ? () => land.Crystals(0, 0, 150, 0xFF9FD0) : land.Bush);
            land.Put(x + side * 250, y + 130, 0.55f, land.Flowers);
            land.Put(x - side * 420, y + 190, 0.6f, isFar ? () => land.Stones(0xE6D6FA) : land.Flowers);
        }
        // Comes after hills and plants, so that nothing of them covers the road.
        Road(land);
        land.Put(820, Y(-1760), 1, () =>
        {
            land.Solid("M-230 0C-240-70-90-100 30-90C160-96 260-60 246 6C230 76 90 90-40 78C-150 82-224 60-230 0Z", 0xBDEFA6);
            land.Solid("M-196 2C-198-52-76-72 30-64C140-70 224-42 212 6C196 56 80 64-34 56C-130 58-192 42-196 2Z", 0x7FD4F4);
            land.Line("M-110-16q24 14 48 0t48 0M40 26q24 14 48 0t48 0", 6, 0xB0FFFFFF);
        });

        // From map units, with x 0 in the middle and y up, to the canvas: x -540 becomes 0, and y
        // 1180 becomes 0.
        static float X(float x) => x + QuestRoad.Width / 2f;
        static float Y(float y) => QuestRoad.Top - y;
    }

    private static void Road(Land land)
    {
        const int bends = 80;
        // 81 points from beginning to end, joined by straight lines short enough to look like a
        // curve.
        var line = string.Concat(Enumerable.Range(0, bends + 1).Select(i => (i, Place: QuestRoad.At(i / (float)bends)))
            .Select(bend => $"{(bend.i == 0 ? 'M' : 'L')}{bend.Place.X + QuestRoad.Width / 2f} {QuestRoad.Top - bend.Place.Y}"));
        using var path = Brush.Path(line);
        // Widest first: each narrower stroke leaves a border of the one before, 8 units of shadow
        // and then 11 of darker sand on either side.
        foreach (var (width, color) in new (float, Color)[] { (128, 0x4A3A7A5A), (112, 0xE8C88A), (90, 0xFFF0C8) })
        {
            using var pen = Brush.Stroke(color, width);
            land.Canvas.DrawPath(path, pen);
        }
        using var stones = Brush.Stroke(0xE8CD94, 14);
        // A mark 2 long and then a gap of 52, so one every 54 units along the middle of the road.
        using var dashes = SKPathEffect.CreateDash([2, 52], 0);
        stones.PathEffect = dashes;
        land.Canvas.DrawPath(path, stones);
    }
}
