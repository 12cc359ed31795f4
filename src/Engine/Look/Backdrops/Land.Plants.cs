/*
 * Draws plants, stones and small sea life around (0, 0), where y runs down, so whatever stands up
 * has a negative y. Each drawing is built from Solid, Ball, Rod, Line and Patterned, which pass
 * colours through Lit and so follow the hour and the haze of Far. Put moves, turns and scales
 * single parts and restores the canvas after each. Many colours and some sizes come from the
 * land's shared dice, so an added, dropped or reordered roll changes what is painted later from
 * the same seed.
 */
namespace Tolvik.Engine;

// What grows and lies about. Each stands on (0, 0): place it with Stand or Put.
public sealed partial class Land
{
    private static readonly Color Bark = 0xA9744A;

    /// <summary>500 high.</summary>
    public void Tree()
    {
        var leaves = Pick(0x5FBF55, 0x74C850, 0x4FB86E);
        Solid("M-42 4Q-20-30-24-250H24Q20-30 42 4Q0 14-42 4Z", Bark);
        // The ball at -420 alone passes the test and is lightened as the crown's top; the other
        // four are darkened a little.
        foreach (var (x, y, radius) in new[] { (-88f, -360f, 88f), (84, -368, 90), (0, -420, 104), (-98, -272, 80), (100, -276, 78) })
            Ball(x, y, radius, leaves.Shade(y < -400 ? 0.08f : -0.02f));
        Ball(0, -292, 104, 92, leaves.Shade(0.1f));
    }

    /// <summary>A fir in the snow, 480 high.</summary>
    public void Pine()
    {
        Box(-20, -90, 20, 4, Bark);
        // Tiers go from the bottom up, so each overlaps the one below: y is -60, -182 and -304 at
        // sizes 1, 0.8 and 0.6.
        for (var i = 0; i < 3; i++)
            Put(0, -60 - i * 122, 1 - i * 0.2f, () => Patterned("M0-240Q60-90 150-14Q156 6 130 10Q0 36-130 10Q-156 6-150-14Q-60-90 0-240Z",
                0x4FA890, () => Flat("M-160-250H160V-70Q100-30 66-62Q34-18 0-56Q-34-18-66-62Q-100-30-160-70Z", 0xF0FFFFFF)));
    }

    /// <summary>560 high, leaning towards the middle.</summary>
    public void Palm()
    {
        Patterned("M-34 4Q-44-250 34-470L66-460Q10-250 34 4Q0 14-34 4Z", 0xC9955F, () =>
        {
            // The rings are wider than the trunk and rely on the clip in Patterned to end at its
            // edge.
            for (var y = -50; y > -460; y -= 56)
                Line($"M-60 {y}q60 22 130 0", 5, 0x50805030);
        });
        foreach (var (turned, color) in new (float, Color)[] { (-125, 0x4FB060), (-55, 0x4FB060), (170, 0x5FC065), (10, 0x5FC065),
            (-160, 0x74CC6A), (-20, 0x74CC6A) })
            Put(50, -470, 1, () =>
            {
                // A leaf turned past 90 degrees, such as 170, would droop upwards, so it is
                // flipped along its own axis first.
                Canvas.Scale(1, Math.Abs(turned) > 90 ? -1 : 1);
                Solid("M0 0Q110-84 214 48Q170 20 150 26L140 6L122 22Q60 4 0 14Z", color);
            }, turned);
        Ball(32, -446, 21, Bark);
        Ball(68, -442, 21, Bark);
    }

    /// <summary>130 high.</summary>
    public void Bush()
    {
        var leaves = Pick(0x5FBF55, 0x74C850, 0x4FB86E);
        Ball(0, -70, 70, 66, leaves);
        Ball(-72, -40, 56, 44, leaves.Shade(0.06f));
        Ball(68, -38, 58, 42, leaves.Shade(0.1f));
    }

    /// <summary>A bush in bloom, 150 high.</summary>
    public void Flowers()
    {
        Bush();
        var petals = Pick(0xFFFFFF, 0xFFB0D4, 0xFFD98A);
        foreach (var (x, y) in new[] { (-78f, -52f), (-24, -104), (30, -70), (84, -44), (-22, -38) })
            Put(x, y, Roll(0.8f, 1.1f), () =>
            {
                // Petals stand 72 degrees apart, the first at (0, -13). Dot does not light its
                // colour as Ball does, hence Lit here.
                for (var i = 0; i < 5; i++)
                    Dot(MathF.Sin(i * MathF.Tau / 5) * 13, MathF.Cos(i * MathF.Tau / 5) * -13, 10, Lit(petals));
                Dot(0, 0, 8, Lit(0xFFC23D));
            });
    }

    /// <summary>400 high.</summary>
    public void Cactus()
    {
        Color green = 0x55B88A;
        // Arms come before the trunk, which hides where they join.
        Rod("M0-130H54Q92-130 92-170V-270M0-190H-50Q-88-190-88-230V-300", 56, green);
        Solid("M-44 4V-350C-44-410 44-410 44-350V4Q0 14-44 4Z", green);
        Line("M-16-20V-350M16-20V-350", 4, 0x40FFFFFF);
        Ball(8, -398, 20, 14, 0xFF8AC0);
    }

    /// <summary>A few round stones, 110 high.</summary>
    public void Stones(Color color)
    {
        Solid("M-100 0Q-110-70-50-104Q20-124 54-60Q70-20 60 2Q-20 14-100 0Z", color);
        Solid("M30 8Q30-44 78-50Q124-46 126 6Q80 18 30 8Z", color.Shade(0.14f));
    }

    /// <summary>Plants that sway upwards from the sea's floor, 520 high.</summary>
    public void Weed()
    {
        // Pick runs inside the prop, so each strand rolls its own colour; the tallest is painted
        // last, in front.
        foreach (var (x, size, turned) in new[] { (-46f, 0.8f, -8f), (50, 0.66f, 12), (0, 1, 0) })
            Put(x, 0, size, () => Solid("M-14 0Q-60-90-16-180T-14-360Q-40-450 20-520Q10-440 40-360Q66-270 34-180T18 0Z",
                Pick(0x3CC48C, 0x4FC8A8, 0x7BD06A)), turned);
    }

    /// <summary>220 high.</summary>
    public void Coral() => Rod("M0 0V-200M0-50Q84-50 84-150M0-90Q-76-84-76-170M76-104Q124-104 128-130M0-140Q38-146 42-190", 36,
        Pick(0xFF8FA0, 0xFFB070, 0xD09CF5));

    public void Starfish() => Solid(Brush.Polygon(0, -30, 60, 5, 0.46f, 0.3f), 0xFF9A80);

    public void Shell() => Patterned("M-16 0L-54-44C-60-104 60-104 54-44L16 0Z", 0xFFD6DC, () =>
        Line("M0 0V-90M0 0L-36-80M0 0L36-80", 4, 0x60E07F96));
}
