using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

static class NetsArt
{
    public const int TabletSize = 1000, GridSize = 7, StreetHeight = 190;

    private const int Frame = 34;

    /// <summary>The colours of the nets, by their place in the row. So a colour tells nothing about the answer.</summary>
    public static Tint[] Tints { get; } = [Tint.Orange, Tint.Teal, Tint.Pink];

    /// <summary>None of theirs: what is solved after a mistake isn't one of the nets that were offered.</summary>
    public static Tint SolvedTint => Tint.Purple;

    public static Cast.Creature Architect { get; } = Animals.Fox.Wearing(Hat.Builder) with { Name = "architect fox", Suit = 0x3F6FC0 };

    public static Picture Tablet => Look.Paint("architect's tablet", TabletSize, TabletSize, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, TabletSize - 4, TabletSize - 4, 70), 0xE9EDF5, 14);
        using var screen = Brush.Vertical(0, TabletSize, 0x2B62A8, 0x173F78);
        canvas.DrawPath(Brush.Rounded(Frame, Frame, TabletSize - Frame, TabletSize - Frame, 44), screen);
    }, sharpest: 1);

    /// <summary>Seen from above, as the buildings are: a lawn with a path, bushes and flowers.</summary>
    public static Picture Plot => Look.Paint("building plot", TabletSize - Frame * 2, TabletSize - Frame * 2, canvas =>
    {
        const int size = TabletSize - Frame * 2, middle = size / 2;
        using var screen = Brush.Rounded(0, 0, size, size, 44);
        canvas.ClipPath(screen, antialias: true);
        using var lawn = Brush.Vertical(0, size, 0xB5E38A, 0x6FBF5C);
        using var path = Brush.Stroke(0xF3DDAE, 130);
        canvas.DrawRect(0, 0, size, size, lawn);
        canvas.Draw($"M{middle} {middle}Q{middle - 40} {size - 160} {middle + 60} {size + 80}", path);
        (int X, int Y, int Radius)[] bushes = [(80, 90, 62), (170, 60, 44), (842, 110, 66), (752, 66, 40), (862, 712, 56)];
        foreach (var (x, y, radius) in bushes)
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.86f), 0x4FA653, 12);
        Color pink = 0xFF7FA8, yellow = 0xFFD23F, white = 0xFFFFFF;
        (int X, int Y, Color)[] flowers =
            [(300, 90, pink), (612, 120, yellow), (90, 300, white), (842, 420, pink), (692, 842, yellow), (330, 852, white)];
        foreach (var (x, y, color) in flowers)
            canvas.Clay(Brush.Polygon(x, y, 24, 5, 0.6f, 0.5f), color, 5);
    }, sharpest: 1);

    /// <summary>The street along the lower edge of the stage.</summary>
    public static Picture Street => Look.Paint("town street", 1080, StreetHeight, canvas =>
    {
        const int roadside = 140, middle = 165;
        using var lawn = Brush.Vertical(0, roadside, 0xB5E38A, 0x7CC463);
        using var road = Brush.Fill(0x8D94B8);
        using var dash = Brush.Stroke(0xF4F5FF, 6);
        canvas.DrawRect(0, 0, 1080, roadside, lawn);
        canvas.DrawRect(0, roadside, 1080, StreetHeight - roadside, road);
        for (var x = 20; x < 1080; x += 90)
            canvas.DrawLine(x, middle, x + 46, middle, dash);
    }, sharpest: 1);

    public static Picture Grid => Look.Paint("drawing grid", TabletSize - Frame * 2, TabletSize - Frame * 2, canvas =>
    {
        var size = TabletSize - Frame * 2f;
        using var ink = Brush.Stroke(0x50CFE6FF, 4);
        for (var i = 1; i < GridSize; i++)
        {
            canvas.DrawLine(size * i / GridSize, 0, size * i / GridSize, size, ink);
            canvas.DrawLine(0, size * i / GridSize, size, size * i / GridSize, ink);
        }
    }, sharpest: 1);
}
