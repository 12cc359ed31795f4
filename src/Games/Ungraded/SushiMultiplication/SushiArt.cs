using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

static class SushiArt
{
    public const int PieceSize = 196, Stage = 1080, CastHeight = 400;

    private const int Cell = 128;

    public static Cast.Creature Chef => (Animals.Owl with { Name = "counting chef", Suit = 0xFFFFFF }).Wearing(Hat.Chef);

    public static Cast.Creature[] Guests => [Animals.Lion, Animals.Panda, Animals.Fox, Animals.Elephant, Animals.Rabbit];

    /// <summary>The roll below a digit that is given.</summary>
    public static Picture Roll => SushiRoll("roll", Cell, 0x35594A);

    /// <summary>The roll below a digit that the child has served.</summary>
    public static Picture Fresh => SushiRoll("fresh roll", Cell, 0xFF8A50);

    /// <summary>The roll below a digit that was wrong.</summary>
    public static Picture Spoilt => SushiRoll("spoilt roll", Cell, 0xD9304A, rice: 0xFFB9C0);

    public static Picture Piece => SushiRoll("large roll", PieceSize, 0xFF8A50);

    public static Picture Rice => Look.Paint("grain of rice", 30, 22, canvas => canvas.Clay(Brush.Oval(15, 11, 13, 8), 0xFFFDF6, 2));

    public static Picture Plate => Look.Paint("empty sushi plate", Cell, Cell, canvas =>
    {
        canvas.Clay(Brush.Oval(64, 66, 60, 58), 0x58B9E8, 7);
        canvas.Clay(Brush.Oval(64, 63, 45, 43), 0xF2FBFF, 2);
    });

    /// <summary>The counter. It covers who sits behind it up to the chest.</summary>
    public static Picture Counter(int height) => Look.Paint("sushi counter", Stage, height, canvas =>
    {
        using var wood = Brush.Vertical(0, height, 0xE8A766, 0xBF7744);
        canvas.DrawRect(0, 34, Stage, height, wood);
        using var grain = Brush.Stroke(0x30804A20, 5);
        for (var y = 96; y < height; y += 78)
            canvas.Draw($"M0 {y}Q270 {y - 16} 540 {y}T{Stage} {y}", grain);
        canvas.Clay(Brush.Rounded(-30, 0, Stage + 30, 52, 22), 0xF7C98E, 8);
    });

    public static Picture Tray(int width, int height) => Look.Paint("sushi tray", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, width - 2, height - 2, 50), 0x3A3F6E, 14);
        canvas.Clay(Brush.Rounded(18, 14, width - 18, height - 26, 38), 0x535A94, 3);
    });

    /// <summary>Paper screens, lanterns and a curtain above the door.</summary>
    public static Place Bar => new("sushi counter bar", 3, land =>
    {
        const float top = 240, bottom = 1500;
        land.Wall();
        land.Band(top, bottom, 0xFFF1D0, 0xFFDDB0);
        for (var post = 30; post < land.Width; post += 170)
            land.Line($"M{post} {top}V{bottom}", 9, 0xE0A56E);
        for (var rail = top + 150; rail < bottom; rail += 150)
            land.Line($"M0 {rail}H{land.Width}", 9, 0xE0A56E);
        const float sea = 745, radius = 290;
        land.Put(land.Width / 2, sea, 1, () =>
        {
            land.Ball(0, 0, radius + 22, Land.Wood);
            land.Patterned($"M{-radius} 0a{radius} {radius} 0 1 1 {2 * radius} 0a{radius} {radius} 0 1 1{-2 * radius} 0Z", land.Pane, () =>
            {
                land.Ball(110, -110, 66, 0xFF7A5E);
                land.Flat("M-320 150L-60-90H20L280 150Z", 0x8C86D8);
                land.Flat("M-128-26L-60-90H20L90-26L40-50L-14-20L-70-52Z", 0xFFFFFF);
                land.Flat("M-320 140q40-34 80 0t80 0t80 0t80 0t80 0t80 0t80 0t80 0v240h-640Z", 0x6FC3EA);
            });
        });
        for (var left = 0; left < land.Width; left += 180)
            land.Box(left + 4, 120, left + 176, 330, 0x6D79D8, radius: 18);
        land.Rod($"M-10 128H{land.Width + 10}", 26, Land.Wood);
        foreach (var at in new[] { 70, land.Width - 70 })
        {
            land.Rod($"M{at} 330V420", 8, Land.Wood);
            land.Ball(at, 500, 74, 84, 0xF2604E);
            land.Box(at - 34, 408, at + 34, 428, Land.Wood, 6);
            land.Box(at - 34, 572, at + 34, 592, Land.Wood, 6);
        }
    });

    private static Picture SushiRoll(string name, float size, Color skin, uint rice = 0xFFFDF6) => Look.Paint(name, size, size, canvas =>
    {
        canvas.Scale(size / Cell);
        canvas.Clay(Brush.Oval(64, 65, 62, 60), skin, 8);
        canvas.Clay(Brush.Oval(64, 61, 49, 46), rice, 3);
    });
}
