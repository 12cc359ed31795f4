using SkiaSharp;

namespace Tolvik.Engine;

// What people have made, for more than one place. What takes no position stands on (0, 0): place it with Stand or Put.
public sealed partial class Land
{
    public static readonly Color Wood = 0xE0A468, Steel = 0xB4C0E0, Cream = 0xFFF6E4;

    /// <summary>The accent of the hour, as cloth and paint have it.</summary>
    public Color Accent => Light.Accent.Lower.Shade(0.15f);

    /// <summary>A fence along the <see cref="Floor"/>, from a side so far towards the middle.</summary>
    public void Fence(Side side, float length, Color color)
    {
        using (At(side, 0, 22))
        {
            Rod($"M-10-34H{length}M-10-76H{length}", 15, color);
            for (var x = length - 16; x > -20; x -= 62)
                Solid($"M{x - 15} 0V-96L{x}-116L{x + 15}-96V0Z", color);
        }
    }

    /// <summary>On a few stones, 480 high. Its lamp is lit at night.</summary>
    public void Lighthouse()
    {
        if (Light.LampsAreLit)
            Canvas.Glow(0, -400, 220, 130, 0xD0FFF0B0);
        Patterned("M-70-30L-44-360H44L70-30Z", 0xFFFFFF, () => Line("M-80-120H80M-80-260H80", 66, 0xE8F5705E));
        Box(-34, -430, 34, -360, 0xFFE9A0);
        Box(-62, -372, 62, -350, 0x7F8CC0);
        Solid("M-52-424Q-30-464 0-480Q30-464 52-424Z", 0xF5705E);
        Put(0, 24, 1.15f, () => Stones(0xB0B0D0));
    }

    /// <summary>A string of flags from side to side.</summary>
    public void Bunting(float top, float sag)
    {
        Line($"M0 {top}Q{Width / 2} {top + sag * 2} {Width} {top}", 5, 0xFFFFFF);
        for (var x = 45f; x < Width; x += 90)
        {
            var along = x / Width;
            Put(x, top + sag * 4 * along * (1 - along), 1, () => Flat("M-32 0H32L4 62Q0 68-4 62Z", Gay().Shade(0.2f)),
                (0.5f - along) * sag * 0.4f);
        }
    }

    /// <summary>Striped cloth with a scalloped edge.</summary>
    public void Awning(float left, float top, float right, float bottom, int stripes, Color color)
    {
        var wide = (right - left) / stripes;
        for (var i = 0; i < stripes; i++)
            Solid($"M{left + i * wide} {top}h{wide}V{bottom}a{wide / 2} {wide * 0.4f} 0 0 1 {-wide} 0Z", i % 2 == 0 ? color : Cream);
    }

    /// <summary>A window of a house, from outside.</summary>
    public void Casement(float x, float y, float wide = 62, float high = 84)
    {
        Box(x - wide / 2 - 8, y - high / 2 - 8, x + wide / 2 + 8, y + high / 2 + 8, Cream);
        Shape($"M{x - wide / 2} {y - high / 2}h{wide}v{high}h{-wide}Z", Pane);
        Line($"M{x} {y - high / 2}v{high}M{x - wide / 2} {y}h{wide}", 6, Cream);
    }

    /// <summary>A window of a room with the sky of the hour in it, 200 wide and 280 high, between curtains.</summary>
    public void Window()
    {
        Box(-116, -296, 116, 0, 0xFFFFFF, 18);
        using (var sky = Brush.Vertical(-280, -16, Light.Sky, Light.Air, Light.Horizon))
            Canvas.DrawRoundRect(-100, -280, 200, 264, 8, 8, sky);
        Cloud(14, -190, 56, 0xD0FFFFFF);
        Flat("M-100-16V-70Q-40-110 10-66Q60-90 100-70V-16Z", 0x8BD66A);
        Line("M0-280V-16M-100-148H100", 10, 0xFFFFFF);
        Canvas.BothSides(() => Solid("M-136-306H-50Q-56-180-108-120Q-92-60-96-6H-136Z", Accent), 0);
        Rod("M-146-308H146", 16, Wood);
        Box(-140, -10, 140, 14, 0xFFFFFF);
    }

    /// <summary>A board on the wall, 280 wide, with things on it.</summary>
    public void Shelf(Action thing, float gap = 88)
    {
        for (var x = -140 + gap * 0.6f; x < 140 - gap * 0.3f; x += gap)
            Put(x + Roll(-5, 5), 0, Roll(0.85f, 1), thing);
        Box(-140, 0, 140, 20, Wood, 8);
    }

    /// <summary>Shelves from the floor up, 300 wide, with one kind of thing on each.</summary>
    public void Rack(params ReadOnlySpan<Action> things)
    {
        var top = -things.Length * 145 - 60;
        Box(-156, top, 156, 0, Wood, 18);
        Flat($"M-138 {top + 20}H138V-24H-138Z", 0xF5D3A4);
        for (var i = 0; i < things.Length; i++)
        {
            var thing = things[i];
            Put(0, -44 - i * 145, 1, () => Shelf(thing));
        }
    }

    /// <summary>A cupboard to work on, 320 wide and 230 high.</summary>
    public void Cupboard(Color color)
    {
        Box(-150, -210, 150, 0, color);
        Canvas.BothSides(() =>
        {
            Box(-132, -184, -8, -24, color.Shade(0.2f));
            Rod("M-30-150v44", 10, Cream);
        }, 0);
        Box(-164, -234, 164, -204, Cream);
    }

    public void Jar()
    {
        Box(-30, -72, 30, 0, Gay(), 14);
        Box(-26, -88, 26, -68, Cream, 6);
        Flat("M-18-48h36v26h-36Z", 0xC0FFFFFF);
    }

    public void Flask() => Patterned("M-13-104H13V-62L40-12Q44 0 30 0H-30Q-44 0-40-12L-13-62Z", 0xF0FAFF, () =>
    {
        Box(-50, -44, 50, 4, Gay());
        Canvas.Shine(-14, -34, 7, 30, 0.8f, 26);
    });

    public void Books()
    {
        for (var x = -39; x < 39; x += 26)
        {
            var top = Roll(-108, -80);
            Box(x, top, x + 25, 0, Gay(), 5);
            Line($"M{x + 6} {top + 18}h13", 4, 0xC0FFFFFF);
        }
    }

    public void Gift()
    {
        var paper = Gay();
        Box(-33, -60, 33, 0, paper, 6);
        Box(-38, -72, 38, -52, paper.Shade(0.15f), 6);
        Line("M0-3V-72C-44-110-40-66 0-74C40-66 44-110 0-72", 9, Cream);
    }

    /// <summary>130 high.</summary>
    public void Crate()
    {
        Box(-70, -130, 70, 0, Wood);
        Flat("M-52-112H52V-18H-52Z", Wood.Shade(-0.12f));
        Rod("M-48-22L48-108", 16, Wood);
    }

    /// <summary>A plant in a pot, 230 high.</summary>
    public void PotPlant()
    {
        foreach (var turned in (float[])[-52, 50, -24, 22, 0])
            Put(0, -76, 1, () => Solid("M0 0Q-50-90 0-160Q50-90 0 0Z", Pick(0x5FBF55, 0x74C850, 0x4FB86E)), turned);
        Solid("M-52-76H52L40-8Q38 2 26 2H-26Q-38 2-40-8Z", 0xF0906A);
        Box(-60, -94, 60, -66, 0xF5A27E);
    }

    /// <summary>A street lamp, 430 high.</summary>
    public void Lantern()
    {
        Color iron = 0x6A78B0;
        if (Light.LampsAreLit)
            Canvas.Glow(0, -372, 170, 170, 0xC0FFE9A0);
        Rod("M0 0V-330", 16, iron);
        Box(-20, -56, 20, 2, iron);
        Shape("M-34-404H34L22-338H-22Z", Pane.Shade(0.4f));
        Line("M-34-404L-22-338H22L34-404", 6, iron);
        Solid("M-46-400Q-20-414 0-440Q20-414 46-400Z", iron);
    }

    /// <summary>A gear wheel around (0, 0), 200 across.</summary>
    public void Gear(Color color)
    {
        const int teeth = 10;
        var corners =
            from tooth in Enumerable.Range(0, teeth)
            from corner in new (float Part, int Reach)[] { (0, 80), (0.13f, 100), (0.43f, 100), (0.56f, 80) }
            let angle = (tooth + corner.Part) * MathF.Tau / teeth
            select $"{MathF.Sin(angle) * corner.Reach} {MathF.Cos(angle) * corner.Reach}";
        Solid($"M{string.Join('L', corners)}Z", color);
        Dot(0, 0, 50, Lit(color.Shade(-0.1f)));
        Ball(0, 0, 22, color.Shade(0.4f));
    }

    /// <summary>A lattice of steel, upwards from (0, 0).</summary>
    public void Girder(float wide, float high, Color color)
    {
        for (var y = 0f; y > wide - high - 1; y -= wide)
            Line($"M{-wide / 2} {y}l{wide} {-wide / 2}l{-wide} {-wide / 2}", 8, color.Shade(-0.06f));
        Rod($"M{-wide / 2} 0V{-high}H{wide / 2}V0", 14, color);
    }

    /// <summary>A tank with a gauge, 380 high.</summary>
    public void Boiler(Color color)
    {
        Rod("M-60 0V-50M60 0V-50", 24, Steel);
        Patterned("M-104-90V-300C-104-410 104-410 104-300V-90C104-10-104-10-104-90Z", color, () =>
            Line("M-110-300Q0-280 110-300M-110-100Q0-80 110-100", 14, 0x70FFFFFF));
        Ball(0, -196, 42, Steel);
        Dot(0, -196, 31, Lit(0xFFFFFF));
        Line("M0-196l16-16", 6, 0xF0705E);
    }

    /// <summary>An oval painted on the floor, or a rug, where the game's things stand.</summary>
    public void Mat(Color color)
    {
        var oval = new SKRect(Width * 0.1f, Floor + 50, Width * 0.9f, Floor + 250);
        using (var face = Brush.Fill(Lit(color).WithAlpha(0.6f)))
            Canvas.DrawOval(oval, face);
        oval.Inflate(-36, -16);
        using var ring = Brush.Stroke(0x70FFFFFF, 8);
        Canvas.DrawOval(oval, ring);
    }

    /// <summary>Something in each lower corner, beside GO.</summary>
    public void Corners(Action one, Action other, float size = 1.2f)
    {
        Stand(Side.One, Roll(70, 110), Height - Floor - Roll(30, 60), size, one);
        Stand(Side.Other, Roll(70, 110), Height - Floor - Roll(30, 60), size, other);
    }
}
