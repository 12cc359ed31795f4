using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>A rocket with two boosters, its pad by the sea, and the knob of the control desk.</summary>
static class LaunchArt
{
    public const int RocketWidth = 460, RocketHeight = 640, KnobSize = 440;

    /// <summary>From the rocket's middle to that of a booster.</summary>
    public const int BoosterX = 154;

    /// <summary>Each side of the equation has the colour of its booster.</summary>
    public static readonly Tint Left = Tint.Blue, Right = Tint.Pink;

    private const int Bumps = 12;

    private static readonly Color Hull = 0xF4F5FF, Steel = 0x8A92BC, Dark = 0x2B2F6E, Gold = 0xFFC34D;

    /// <summary>Height of the rocket's window above its foot.</summary>
    public const int WindowY = RocketHeight - 250;

    /// <summary>Looks out of the rocket, and mends it when it can't fly.</summary>
    public static Cast.Creature Pilot => Animals.Mouse with { Name = "rocket mechanic", Suit = 0x5C64B8, Hat = Hat.Builder };

    public static Cast.Creature Director => Animals.Owl with { Name = "launch director", Suit = 0xFF932A, Hat = Hat.Captain };

    public static Picture Rocket => Look.Paint("two booster rocket", RocketWidth, RocketHeight, canvas =>
    {
        canvas.Translate(RocketWidth / 2f, 0);
        canvas.Clay(Brush.Path("M-54 540H54L84 622Q88 636 72 636H-72Q-88 636-84 622Z"), Steel, 12);
        foreach (var (tint, side) in new[] { (Left, -1), (Right, 1) })
            using (new SKAutoCanvasRestore(canvas))
            {
                canvas.Translate(side * BoosterX, 0);
                canvas.Limb($"M0 330H{-side * 90}M0 500H{-side * 90}", 26, Steel);
                canvas.Clay(Brush.Path("M-34 566H34L52 618Q54 628 44 628H-44Q-54 628-52 618Z"), Steel, 8);
                const string booster = "M0 190C42 220 60 262 60 310V540Q60 580 30 580H-30Q-60 580-60 540V310C-60 262-42 220 0 190Z";
                canvas.Clay(Brush.Path(booster), tint.Upper, 20);
                canvas.Clay(Brush.Rounded(-61, 470, 61, 500, 6), tint.Lower, 6);
            }
        const string hull = "M0 6C74 66 112 160 112 270V500Q112 566 66 566H-66Q-112 566-112 500V270C-112 160-74 66 0 6Z";
        canvas.Clay(Brush.Path(hull), Hull, 30);
        using (new SKAutoCanvasRestore(canvas))
        {
            using var body = Brush.Path(hull);
            canvas.ClipPath(body, antialias: true);
            canvas.Clay(Brush.Path("M-120-10H120V120Q0 150-120 120Z"), 0xFF7A45, 20);
            canvas.Clay(Brush.Path("M-120 476Q0 506 120 476V580H-120Z"), Dark.Shade(0.2f), 10);
        }
        canvas.Clay(Brush.Oval(0, 250, 66, 66), Gold, 8);
        canvas.Clay(Brush.Oval(0, 250, 48, 48), 0x9FE4FF, 8);
        canvas.Shine(-14, 232, 22, 11);
        canvas.Clay(Brush.Polygon(0, 400, 40, 5, 0.5f), Gold, 6);
    });

    /// <summary>The concrete under the rocket, with a ring of lamps.</summary>
    public static Picture Pad => Look.Paint("launch pad", 620, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 40, 616, 126, 40), 0x6A72A8, 12);
        canvas.Clay(Brush.Rounded(30, 6, 590, 82, 36), 0xA9B2DA, 10);
        for (var x = 80; x <= 540; x += 92)
            canvas.Clay(Brush.Oval(x, 104, 13, 10), Gold, 4);
    });

    /// <summary>A mast with an arm that holds the rocket.</summary>
    public static void Tower(Land land) => land.Put(land.Width - 66, land.Height / 2 + 250, 1, () =>
    {
        land.Girder(96, 760, 0xF08A6A);
        land.Rod("M-40-560H-190M-40-300H-150", 22, 0xF08A6A);
        land.Ball(0, -790, 20, land.Accent);
    });

    /// <summary>The knurled rim. Its bumps stand half a step further in every other picture, so that it seems to turn.</summary>
    public static Picture Rim(bool isEven) => Look.Paint($"{(isEven ? "even" : "odd")} knob rim", KnobSize, KnobSize, canvas =>
    {
        canvas.Translate(KnobSize / 2f, KnobSize / 2f);
        canvas.Clay(Brush.Oval(0, 0, 204, 204), Dark, 14);
        canvas.RotateDegrees(isEven ? 0 : 180f / Bumps);
        for (var i = 0; i < Bumps; i++, canvas.RotateDegrees(360f / Bumps))
            canvas.Clay(Brush.Rounded(-26, -216, 26, -168, 18), 0x5C64B8, 8);
    });

    public static Picture Dial => Look.Paint("launch dial", KnobSize, KnobSize, canvas =>
    {
        canvas.Translate(KnobSize / 2f, KnobSize / 2f);
        canvas.Clay(Brush.Oval(0, 0, 168, 168), 0xFF932A, 22);
        canvas.Clay(Brush.Rounded(-38, -150, 38, 150, 38), 0xFFB765, 14);
        canvas.Clay(Brush.Oval(0, -112, 26, 26), 0xFFF3C4, 6);
    });

    /// <summary>The arrow round the knob, clockwise or the other way.</summary>
    public static Picture Way(Tint tint, bool isClockwise) => Look.Paint($"{tint.Name} way {isClockwise}", 150, 330, canvas =>
    {
        if (!isClockwise)
            canvas.Scale(-1, 1, 75, 0);
        using var line = Brush.Thick("M16 30Q112 110 100 240", 36);
        using var head = Brush.Path("M40 222L146 236L78 322Z");
        canvas.Clay(line.Op(head, SKPathOp.Union), Strong(tint), 8);
    });

    /// <summary>Painted, since the letters' own signs are far smaller than their digits.</summary>
    public static Picture Sign(Tint tint, bool isEqual) => Look.Paint($"{tint.Name} sign {isEqual}", 160, 160, canvas =>
    {
        canvas.Translate(80, 80);
        canvas.Clay(Brush.Oval(0, 0, 78, 78), Strong(tint), 10);
        using var ink = Brush.Stroke(Dark, 20);
        canvas.Draw("M-38-19H38M-38 19H38" + (isEqual ? "" : "M22-52L-22 52"), ink);
    });

    public static Picture Lamp => Look.Paint("charge lamp", 116, 64, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, 114, 62, 22), Color.White, 8));

    /// <summary>A colour that stands out from the sand.</summary>
    private static Color Strong(Tint tint) => Color.Lerp(tint.Upper, tint.Lower, 0.5f);
}
