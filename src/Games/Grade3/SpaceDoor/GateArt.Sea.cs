using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.SpaceDoor;

// A door at the bottom of the sea.
static partial class GateArt
{
    private static readonly Color Stone = 0xE9C79A, Coral = 0xF07F6A, Wood = 0xC98652;

    public static Cast.Creature Diver { get; } = Animals.Penguin with
    {
        Name = "diver penguin",
        Front = canvas =>
        {
            var (y, gap) = (Animals.Penguin.Eyes.Y, Animals.Penguin.Eyes.Gap);
            using (var strap = Brush.Stroke(0xF0505E, 16))
                canvas.Draw($"M46 {y - 6}H66M234 {y - 6}H254", strap);
            var mask = SKRect.Create(150 - gap / 2 - 42, y - 42, gap + 84, 82);
            using (var glass = Brush.Fill(0x388EE8FF))
                canvas.DrawRoundRect(mask, 38, 38, glass);
            using (var rim = Brush.Stroke(0xF0505E, 12))
                canvas.DrawRoundRect(mask, 38, 38, rim);
            canvas.Limb("M250 196Q282 190 280 140V40", 15, 0xFFC93D);
        },
    };

    public static Picture SeaFrame => Look.Paint("sea gate", GateWidth, GateHeight, canvas =>
    {
        canvas.Clay(Arch(250), Stone, 18);
        using (var joint = Brush.Stroke(Stone.Shade(-0.22f), 7))
            canvas.Draw("M12 320H74M12 480H74M12 640H74M726 320H788M726 480H788M726 640H788M250 14V152M550 14V152", joint);
        const string shell =
            "M400 140C330 140 306 96 312 50C330 24 352 44 364 26C380 8 420 8 436 26C448 44 470 24 488 50C494 96 470 140 400 140Z";
        canvas.Clay(Brush.Path(shell), Coral, 12);
        using var rib = Brush.Stroke(Coral.Shade(-0.3f), 6);
        canvas.Draw("M400 132V34M386 130L350 52M414 130L450 52", rib);
    });

    public static Picture SeaDoor => Look.Paint("sea door", OpeningWidth, OpeningHeight, canvas =>
    {
        for (var x = 0; x < OpeningWidth; x += 128)
            canvas.Clay(Brush.Rounded(x, 0, x + 128, OpeningHeight, 8), Wood, 10);
        foreach (var y in (float[])[14, 620])
        {
            canvas.Clay(Brush.Rounded(0, y, OpeningWidth, y + 52, 8), 0x5F7FA8, 8);
            for (var x = 40; x < OpeningWidth; x += 140)
                canvas.Clay(Brush.Oval(x, y + 25, 12, 12), 0xC9DAF0, 4);
        }
    });

    public static Picture FactTile =>
        Look.Paint("fact tile", 116, 146, canvas => canvas.Clay(Brush.Rounded(2, 2, 114, 144, 26), 0xFFF1D2, 10));

    /// <summary>Grumpy, with arms enough to guard any treasure.</summary>
    public static Picture Octopus(Mood mood) => Look.Paint($"gate octopus {mood}", 500, 480, canvas =>
    {
        Color skin = 0x8C5BD8;
        canvas.BothSides(() =>
        {
            canvas.Limb("M180 330Q120 400 60 360Q24 330 44 296", 46, skin);
            canvas.Limb("M200 350Q170 450 96 446", 46, skin);
            canvas.Limb("M226 360Q230 440 196 458", 46, skin);
        }, middle: 250);
        const string head = "M250 20C370 20 410 110 396 210C386 300 350 380 250 380C150 380 114 300 104 210C90 110 130 20 250 20Z";
        canvas.Clay(Brush.Path(head), skin, 34);
        canvas.Eyes(250, 190, 120, 44, mood);
        canvas.Mouth(250, 286, 110, mood);
    });
}
