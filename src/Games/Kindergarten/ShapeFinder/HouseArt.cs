using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>The rooms, their furniture, and the three rabbits who live there. No furniture may pass for a lost thing.</summary>
public static class HouseArt
{
    public const int WallHeight = 960 - FloorPlan.FloorLine, Margin = 12;

    private static readonly Color White = 0xFFFFFF, DarkWood = 0xB97A48;

    public static IReadOnlyList<Tint> KidTints { get; } = [Tint.Pink, Tint.Blue, Tint.Purple];

    /// <summary>Its boards run sideways, so it can stand still while the rooms slide over it.</summary>
    public static Place Floor => new("floor of the house", 1, land =>
    {
        land.Sky(land.Light.Sky, land.Plaster);
        land.Ground(WallHeight, 0xE8BE88, 0xF8DCAE, 0xF3D09C);
        for (float y = WallHeight + 40, board = 48; y < land.Height; y += board, board += 9)
            land.Line($"M0 {y}H{land.Width}", 4, 0x40B97A48);
    });

    /// <summary>
    /// A framed picture of the house from the garden. It hides the rooms while things are lost anew. The stage is smaller, so the frame
    /// is seen only while it grows and shrinks.
    /// </summary>
    public static Picture Outside => Look.Paint("house from outside", 1500, 2400, canvas =>
    {
        using var outline = Brush.Rounded(0, 0, 1500, 2400, 180);
        canvas.ClipPath(outline, antialias: true);
        var land = new Land(canvas, 1500, 2400, 1, Daylight.Morning);
        land.Band(0, 1600, 0x8FD4FF, 0xE4F6FF);
        land.Cloud(400, 640, 70, White);
        land.Cloud(1130, 560, 50, White);
        land.Ground(1560, 0xB4E890, 0x7CC860);
        land.Flat("M670 1680H830Q860 2000 1040 2400H560Q680 2000 670 1680Z", 0xF8DCAE);
        land.Box(960, 760, 1060, 1000, 0xE89878);
        land.Box(320, 1080, 1180, 1690, 0xFFF0BC, 20);
        land.Solid("M240 1130L750 700L1260 1130Z", 0xF58078);
        land.Ball(750, 950, 70, White);
        land.Ball(750, 950, 52, 0xBFE8FF);
        land.Solid("M650 1690V1400Q750 1260 850 1400V1690Z", 0x62C4B4);
        land.Ball(812, 1530, 14, White);
        foreach (var x in (int[])[485, 1015])
        {
            land.Put(x, 1480, 0.7f, land.Window);
            land.Ball(x - 70, 1660, 100, 70, 0x6FC060);
            land.Ball(x + 60, 1675, 80, 55, 0x8AD470);
        }
        using var frame = Brush.Stroke(White, 140);
        canvas.DrawPath(outline, frame);
    }, sharpest: 0.6f);

    public static Picture Partition => Look.Paint("partition of the house", 44, WallHeight + 70, canvas =>
    {
        canvas.Clay(Brush.Rounded(7, -20, 37, WallHeight + 60, 6), 0xFFF8EC, 5);
        canvas.Clay(Brush.Rounded(0, WallHeight + 20, 44, WallHeight + 68, 8), White, 5);
    }, sharpest: 1);

    public static Cast.Creature Kid(int index) => Animals.Rabbit with { Name = $"rabbit kid {index}", Suit = KidTints[index].Lower };

    public static Picture Wall(int room) => Look.Paint($"wall of room {room}", FloorPlan.RoomWidth, WallHeight, canvas =>
    {
        var land = new Land(canvas, FloorPlan.RoomWidth, WallHeight, 1, Daylight.Morning);
        Color paint = room switch { < 0 => 0xF7DDF0, 0 => 0xBFE8FF, _ => 0xFFF0BC };
        land.Band(0, WallHeight, paint, paint.Shade(0.4f));
        Paper(land, room);
        land.Band(WallHeight - 150, WallHeight, paint.Shade(-0.04f), paint.Shade(-0.09f));
        land.Band(WallHeight - 158, WallHeight - 146, White, White);
        land.Band(WallHeight - 30, WallHeight, White, 0xEFE6DC);
    }, sharpest: 0.6f);

    /// <summary>Clouds over the bed, stripes behind the couch, tiles in the kitchen. All are too pale to be looked for.</summary>
    private static void Paper(Land land, int room)
    {
        const int clouds = 180, stripes = 120, tiles = 100;
        Color pale = room < 0 ? 0x70FFFFFF : room == 0 ? 0x38FFFFFF : 0x90FFFFFF;
        if (room < 0)
            for (var i = 0; i * clouds / 2 < WallHeight; i++)
                for (var x = i % 2 * clouds / 2; x < land.Width + clouds; x += clouds)
                    land.Cloud(x, 40 + i * clouds / 2, 22, pale);
        else if (room == 0)
            for (var x = 30; x < land.Width; x += stripes)
                land.Shape($"M{x} 0h{stripes / 2}V{WallHeight}h{-stripes / 2}Z", pale);
        else
            for (var at = tiles / 2; at < WallHeight; at += tiles)
                land.Line($"M0 {at}H{land.Width}M{at} 0V{WallHeight}", 5, pale);
    }

    /// <summary>With a <see cref="Margin"/> all round. It is painted from its foot: what is higher has a negative y.</summary>
    public static Picture Of(Landmark thing) =>
        Look.Paint($"house's {thing.Name}", thing.Width + 2 * Margin, thing.Height + 2 * Margin, canvas =>
        {
            canvas.Translate(thing.Width / 2f + Margin, thing.Height + Margin);
            if (thing.Foot < FloorPlan.FloorLine && thing != FloorPlan.Carpet)
                canvas.Glow(0, -4, thing.Width / 2f + Margin, 16, 0x70603818);
            Painters[thing](new(canvas, thing.Width, thing.Height, 1, Daylight.Morning));
        });

    private static Dictionary<Landmark, Action<Land>> Painters { get; } = new()
    {
        [FloorPlan.Wardrobe] = Wardrobe, [FloorPlan.Bed] = Bed, [FloorPlan.Picture] = Painting, [FloorPlan.WallSwitch] = WallSwitch,
        [FloorPlan.Couch] = Couch, [FloorPlan.Window] = Window, [FloorPlan.Lamp] = Lamp, [FloorPlan.ToyTruck] = ToyTruck,
        [FloorPlan.Table] = Table, [FloorPlan.Shelf] = Shelf, [FloorPlan.Fridge] = Fridge, [FloorPlan.Carpet] = Carpet,
    };

    private static void Wardrobe(Land land)
    {
        land.Rod("M-84-30V-10M84-30V-10", 24, DarkWood);
        land.Solid("M-113-22V-390Q0-468 113-390V-22Z", Land.Wood);
        land.Box(-96, -376, -2, -108, 0x8A5A38);
        land.Line("M-92-352H-6M-48-352V-330", 6, Land.Steel);
        land.Solid("M-62-332H-34L-10-308L-22-294L-30-302L-14-200H-82L-66-302L-74-294L-86-308Z", 0xFFA8C4);
        land.Box(2, -376, 98, -108, 0xF2C48C);
        land.Box(-96, -96, 98, -40, 0xF2C48C);
        land.Ball(22, -236, 10, White);
        land.Ball(0, -68, 10, White);
    }

    private static void Bed(Land land)
    {
        land.Rod("M-178-12V-236M178-12V-306", 28, Land.Wood);
        land.Ball(-178, -246, 19, Land.Wood);
        land.Ball(178, -312, 19, Land.Wood);
        land.Box(-166, -222, 166, -170, White, 18);
        land.Box(70, -266, 164, -214, White, 26);
        land.Patterned("M-166-168V-208Q-166-232-140-232H62V-168Z", 0x7FCFC4, () =>
        {
            for (var x = -140; x < 40; x += 36)
                land.Line($"M{x}-240V-160", 10, 0x80FFFFFF);
        });
        land.Box(36, -236, 72, -168, 0xD8F5F0);
        land.Box(-176, -178, 176, -154, Land.Wood);
    }

    private static void Painting(Land land)
    {
        land.Line("M-54-140L0-180L54-140", 5, DarkWood);
        land.Ball(0, -78, 125, 78, 0xE8B64C);
        land.Patterned("M-106-78A106 61 0 1 1 106-78A106 61 0 1 1-106-78Z", 0xD8F2FF, () =>
        {
            land.Flat("M-110-56Q-60-70 0-56T110-56V0H-110Z", 0x6FC0EE);
            land.Flat("M-44-64H44L28-42H-28Z", DarkWood);
            land.Flat("M4-126Q44-100 38-70H4ZM-4-116V-70H-34Z", 0xFF9FB0);
            land.Cloud(-66, -100, 18, White);
        });
    }

    private static void WallSwitch(Land land)
    {
        land.Box(-40, -104, 40, 0, 0xD8DCF0, 30);
        land.Box(-17, -80, 17, -24, 0x8088B0, 17);
        land.Rod("M0-46V-72", 24, White);
    }

    private static void Couch(Land land)
    {
        Color cloth = 0x62C4B4;
        land.Rod("M-160-30V-10M160-30V-10", 22, DarkWood);
        land.Box(-176, -240, 176, -60, cloth, 50);
        land.Line("M0-224V-130", 5, cloth.Shade(-0.15f));
        land.Box(-170, -84, 170, -22, cloth, 16);
        land.Canvas.BothSides(() =>
        {
            land.Box(-144, -132, 0, -76, cloth.Shade(0.3f), 22);
            land.Box(-200, -170, -138, -22, cloth.Shade(0.1f), 30);
        }, 0);
    }

    private static void Window(Land land) => land.Put(0, -12, 0.88f, land.Window);

    private static void Lamp(Land land)
    {
        land.Rod("M0-16V-320", 16, DarkWood);
        land.Solid("M-62 0Q-56-34 0-34T62 0Z", DarkWood);
        land.Ball(0, -314, 24, 0xFFF6B8);
        land.Solid("M-52-450H52Q62-370 90-322Q0-304-90-322Q-62-370-52-450Z", 0xFFD670);
        land.Line("M-86-324Q0-308 86-324M46-314V-262", 7, 0xF0A850);
        land.Ball(46, -256, 8, 0xF0A850);
    }

    private static void ToyTruck(Land land)
    {
        land.Solid("M-135-52V-100Q-135-150-84-150H24V-52Z", 0xFFC94D);
        land.Line("M-112-96q15-18 30 0t30 0t30 0t30 0", 9, White);
        land.Solid("M32-44V-160Q32-176 48-176H86Q100-176 106-160L120-116Q135-112 135-96V-44Z", 0xF58078);
        land.Solid("M52-158H88L102-116H52Z", 0xD8F2FF);
        land.Box(-128, -58, 135, -32, Land.Steel);
        foreach (var x in (int[])[-72, 78])
        {
            land.Ball(x, -34, 34, 0x4A4870);
            land.Ball(x, -34, 14, White);
        }
    }

    private static void Table(Land land)
    {
        land.Canvas.Glow(0, -14, 200, 26, 0x50603818);
        land.Rod("M-122-160V-46M122-160V-46", 20, DarkWood);
        land.Rod("M-156-160L-166-12M156-160L166-12", 26, Land.Wood);
        land.Patterned("M-178-190H178L195-170V-152H-195V-170Z", White, () =>
        {
            for (var x = -180; x < 200; x += 40)
                land.Line($"M{x}-195V-148", 18, 0xB0FF8090);
            land.Line("M-200-170H200", 14, 0x70FF8090);
        });
    }

    private static void Shelf(Land land)
    {
        land.Line("M-150-30V-4L-120-30M150-30V-4L120-30", 9, DarkWood);
        land.Rod("M-176-108Q-204-100-180-76M-124-78L-102-112", 11, 0x7FCFC4);
        land.Ball(-150, -124, 9, 0x7FCFC4);
        land.Ball(-150, -86, 38, 35, 0x7FCFC4);
        land.Rod("M172-90Q200-84 170-66", 9, 0xFFA8C4);
        land.Solid("M118-100H180Q178-52 149-52T118-100Z", 0xFFA8C4);
        land.Box(-200, -54, 200, -28, Land.Wood);
    }

    private static void Fridge(Land land)
    {
        land.Rod("M-76-24V-8M76-24V-8", 20, 0x7078A0);
        land.Box(-110, -430, 110, -14, 0x9CCFE8, 40);
        land.Box(-100, -420, 100, -292, 0xE4F6FF, 32);
        land.Box(-100, -282, 100, -26, 0xE4F6FF, 26);
        land.Rod("M-70-368V-318M-70-254V-170", 15, 0x8E9CC8);
        land.Line("M22-388V-324M-6-372L50-340M-6-340L50-372", 7, 0x7FC4F0);
        land.Solid("M30-224Q52-232 56-212L12-150Q10-200 30-224Z", 0xFFA858);
        land.Line("M44-226L46-250M48-224L66-242", 7, 0x6FC060);
    }

    /// <summary>Its near edge is rucked up: a flat carpet would have no "under" that can be seen.</summary>
    private static void Carpet(Land land)
    {
        const string ruck = "C-84 0-84-74 0-74S84 0 128 0";
        land.Canvas.Glow(0, -52, 130, 52, 0x80402010);
        for (var i = 0; i < 8; i++)
            land.Canvas.BothSides(() => land.Line($"M160 {-122 + i * 16}H{186 + i * 4.5f:0}", 7, Land.Cream), 0);
        land.Patterned($"M166-130H100Q0-160-100-130H-166L-208 0H-128{ruck}H208Z", 0xD88AB8, () =>
        {
            land.Canvas.Glow(0, -104, 110, 40, 0x80FFFFFF);
            land.Line("M-152-114H-100Q0-144 100-114H152L182-20H134C100-24 92-94 0-94S-100-24-134-20H-182Z", 7, Land.Cream);
            land.Canvas.BothSides(() => land.Line("M112-92l30 14l-20 16l34 16", 9, 0xFFD98A), 0);
        });
        land.Line($"M-204-2H-128{ruck}H204", 8, 0xA85C8C);
    }
}
