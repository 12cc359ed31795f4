using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>The building yard, the projector that shows the plan, and the colours of the solids.</summary>
static class BuildWithBlocksArt
{
    public const int BeamHeight = 900, LensRadius = 42;

    /// <summary>All solids of light look alike: only the shape tells which one is asked for.</summary>
    public static readonly Color Ghost = 0xE8246AD8, LitGhost = 0xF05FD0FF, GhostLines = 0xE8FBFF;
    public static readonly Color Beam = 0xF0FCFF, HappyBeam = 0x80FFF3B0, SadBeam = 0x40F0FCFF;

    /// <summary>What a solid leaves on the tray while its button is away.</summary>
    public static readonly Color Imprint = 0x60E0B880;

    /// <summary>None is green, which means right, or blue like the plan.</summary>
    public static Color ColorOf(ShapeType solid) => solid switch
    {
        ShapeType.CONE => 0xFF8A3D,
        ShapeType.CUBE => 0xFF6FA8,
        ShapeType.CUBOID => 0xB083FA,
        _ => 0xFFD53D,
    };

    public static SolidShape Shape(ShapeType solid, Vector3 size) => solid switch
    {
        ShapeType.CONE => SolidShape.Cone(size.X, size.Y),
        ShapeType.CYLINDER => SolidShape.Cylinder(size.X, size.Y),
        _ => SolidShape.Cuboid(size.X, size.Y, size.Z),
    };

    public static Picture Face => Look.Paint("toy's face", 240, 240, canvas =>
    {
        canvas.Eyes(120, 92, 96, 24, Mood.Happy);
        canvas.Cheeks(120, 136, 164, 20);
        canvas.Mouth(120, 138, 76, Mood.Cheering);
    });

    public static Place Yard => Backdrops.Yard(seed: 4).With("bucket and sand", land =>
    {
        land.Stand(Side.One, inset: 30, drop: 170, size: 1, () => land.Solid("M-150 0Q-60-30-20-100Q0-124 20-100Q60-30 150 0Z", 0xF0C070));
        land.Stand(Side.One, inset: 110, drop: 230, size: 1, () =>
        {
            land.Line("M-40-80Q0-150 40-80", 6, Land.Steel);
            land.Solid("M-46-84H46L34 0H-34Z", 0x7FC8F0);
        });
    });

    public static Picture Projector => Look.Paint("projector", 620, 200, canvas =>
    {
        canvas.Shadow(310, 170, 600);
        using var drum = Brush.Path("M30 66V118A280 62 0 0 0 590 118V66Z");
        canvas.Clay(new(drum), 0xFFC23D, 16);
        canvas.Save();
        canvas.ClipPath(drum, antialias: true);
        using (var stripe = Brush.Stroke(0xD0F07A2A, 30))
            for (var x = 20; x < 660; x += 76)
                canvas.DrawLine(x, 80, x - 60, 200, stripe);
        canvas.Restore();
        canvas.Clay(Brush.Oval(310, 66, 280, 60), 0xF4F6FF, 12);
        using var lens = Brush.Radial(310, 64, 240, 0xFFFFFF, 0xB8F2FF, 0x4FB4F0);
        canvas.DrawOval(310, 64, 232, LensRadius, lens);
    });

    /// <summary>Squared paper made of light: white, to be tinted. It rises from the lens at its lower edge.</summary>
    public static Picture Hologram => Look.Paint("beam", 800, BeamHeight, canvas =>
    {
        const int square = 60;
        using var beam = Brush.Path("M60 6H740Q798 6 792 64L750 560L632 858A232 42 0 0 1 168 858L50 560L8 64Q2 6 60 6Z");
        using var light = Brush.Vertical(0, BeamHeight, 0xD0FFFFFF, 0xE8FFFFFF, 0xE0FFFFFF, 0x70FFFFFF);
        canvas.DrawPath(beam, light);
        using var rim = Brush.Vertical(0, BeamHeight, Color.White, Color.White, 0x40FFFFFF).Stroked(8);
        canvas.DrawPath(beam, rim);
        canvas.ClipPath(beam, antialias: true);
        using var line = Brush.Stroke(0x2C3F96F8, 3);
        for (var at = 40; at < BeamHeight; at += square)
            canvas.Draw($"M0 {at}H800M{at} 0V{BeamHeight}", line);
    }, sharpest: 1);

    /// <summary>A striped tent over the projector, behind which the next plan is got ready.</summary>
    public static Picture Tent(Tint tint) => Look.Paint($"{tint.Name} tent", 700, 900, canvas =>
    {
        canvas.Limb("M350 130V14", 10, Land.Wood);
        canvas.Clay(Brush.Path("M356 10L440 38L356 66Z"), Tint.Pink.Lower, 4);
        using var cloth = Brush.Path("M350 90C420 170 560 210 640 280L690 830Q350 950 10 830L60 280C140 210 280 170 350 90Z");
        canvas.Clay(new(cloth), Land.Cream, 18);
        canvas.ClipPath(cloth, antialias: true);
        using var stripe = Brush.Vertical(90, 900, tint.Upper, tint.Lower);
        for (var x = -290f; x < 290; x += 580 / 3.5f)
            canvas.Draw($"M350 90L{350 + x} 280L{350 + x * 1.2f} 900h99L{433 + x} 280Z", stripe);
        for (var x = 60f; x < 630; x += 580 / 7f)
            canvas.Clay(Brush.Path($"M{x} 276h83v20a41 41 0 0 1-83 0Z"), Tint.Yellow.Lower, 5);
    }, sharpest: 1);
}
