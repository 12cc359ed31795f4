using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

static class NumberLineArt
{
    public static IReadOnlyList<string> Pets { get; } = ["space-monster", "octopus", "unicorn", "dragon", "frog", "hedgehog", "koala", "owl", "chick"];

    public static IReadOnlyList<string> Trash { get; } = ["bin", "boot", "bone", "battery-low"];

    public static Picture Ufo => Look.Paint("pilot's saucer", 220, 200, canvas =>
    {
        using (var glass = Brush.Fill(0x709FE4FF))
            canvas.DrawCircle(110, 84, 76, glass);
        canvas.Save();
        canvas.ClipRect(new(0, 0, 220, 140));
        canvas.Translate(40, 12);
        Cast.Alien(Mood.Happy, 188).Paint(canvas);
        canvas.Restore();
        canvas.Shine(74, 40, 30, 12);
        canvas.Clay(Brush.Oval(110, 172, 52, 22), 0x6B7196);
        canvas.Clay(Brush.Oval(110, 148, 108, 34), 0x9B6BF0);
        foreach (var x in new[] { -66, -24, 24, 66 })
            canvas.Clay(Brush.Oval(110 + x, 158 - Math.Abs(x) / 9f, 10, 10), 0xFFE45A);
    });

    public static Picture Beam => Look.Paint("beam", 320, 640, canvas =>
    {
        using var light = Brush.Vertical(0, 640, 0xD0FFF6B0, 0x70FFF6B0, Color.Clear);
        canvas.Draw("M120 0H200L320 640H0Z", light);
    });
}
