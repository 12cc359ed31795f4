using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>A lagoon with wooden jetties, seen from above.</summary>
static class LagoonArt
{
    public const int JettyWidth = 230;

    private static readonly Color Wood = 0xD9A066, Beach = 0xFFE6B0;

    /// <summary>What the bars count, from the left.</summary>
    private static readonly string[] Things = ["tropical-fish", "shell", "turtle", "octopus"];

    public static Cast.Creature Runner => Animals.Monkey.Wearing(Hat.Pirate);

    public static Place Lagoon => new("lagoon", 1, land =>
    {
        land.Band(0, land.Height, land.Lit(0x7FE3E6), land.Lit(0x45C8DE), land.Lit(0x35B0DA));
        for (var i = 0; i < 70; i++)
            land.Line($"M{land.Roll(0, land.Width)} {land.Roll(0, land.Height)}q16 12 32 0q16 12 32 0", 5, 0x58FFFFFF);
        foreach (var (side, inset, y, size) in new[] { (Side.One, 190f, 640f, 1f), (Side.Other, 170, 420, 0.8f) })
            using (land.At(side, inset, y - land.Floor, size))
            {
                land.Flat("M-190 0C-190-70 190-80 190 0C190 80-190 70-190 0Z", 0xA8F4EE);
                land.Ball(0, -6, 150, 46, Beach);
                land.Palm();
            }
    });

    public static Picture Thing(int place) => Resources.Picture(Things[place])!;

    /// <summary>Planks across a road that runs up.</summary>
    public static Picture Jetty(int length) => Look.Paint($"jetty {length}", JettyWidth, length, canvas =>
    {
        const int plank = 46;
        using (var shadow = Brush.Fill(0x300A5A80))
            canvas.DrawRect(14, 10, JettyWidth - 14, length, shadow);
        for (var y = 0; y < length; y += plank)
        {
            var board = Brush.Rounded(8, y + 2, JettyWidth - 16, Math.Min(length, y + plank - 2), 8);
            canvas.Clay(board, Wood.Shade(y / plank % 3 * 0.05f), 5, strength: 0.5f);
        }
    });

    /// <summary>Where the roads meet.</summary>
    public static Picture Junction => Look.Paint("jetty junction", 330, 330, canvas =>
    {
        canvas.Clay(Brush.Oval(165, 165, 162, 162), Wood.Shade(-0.1f), 10, strength: 0.6f);
        canvas.Clay(Brush.Oval(165, 160, 136, 136), Wood.Shade(0.12f), 6, strength: 0.5f);
        using var joint = Brush.Stroke(Wood.Shade(-0.06f), 5);
        canvas.Draw("M60 76H270M36 132H294M36 188H294M60 244H270", joint);
    });

    /// <summary>The island where the road up ends.</summary>
    public static Picture Island => Look.Paint("lagoon island", 620, 330, canvas =>
    {
        using (var shallows = Brush.Fill(0x80D4FFF6))
            canvas.DrawOval(310, 165, 310, 160, shallows);
        canvas.Clay(Brush.Oval(310, 160, 262, 122), Beach, 14, strength: 0.6f);
    });
}
