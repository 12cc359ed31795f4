using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.RailFixer;

static class TrainArt
{
    public const float WheelRadius = 48;

    private static readonly Color Iron = 0x4A4F86, Brass = 0xFFCB4A;

    private static readonly (Color Cab, Color Boiler)[] Paints =
        [(0xF2594F, 0xFF8A70), (0xFF7FB0, 0xFFB3D1), (0x1FB5A8, 0xFFE9B0), (0xFF9A3C, 0x6E78D8), (0x8A5BE0, 0xFFD45E)];

    public static Cast.Creature Lion { get; } = (Animals.Lion with { Name = "train driver", Suit = 0x3566B8 }).Wearing(Hat.Captain);

    /// <summary>It heads right, and its driver stands in the open cab.</summary>
    public static Picture Engine(int level) => Look.Paint($"steam engine {level}", 370, 300, canvas =>
    {
        var (cab, boiler) = Paints[level - 1];
        canvas.Clay(Brush.Path("M276 130L264 34H332L320 130Z"), Iron);
        canvas.Limb("M264 30H332", 26, Brass);
        canvas.Clay(Brush.Oval(344, 166, 22, 26), 0xFFF4B0);
        canvas.Clay(Brush.Rounded(170, 112, 348, 246, 52), boiler);
        canvas.Limb("M258 120V238M306 122V236", 10, Brass);
        canvas.Clay(Brush.Rounded(22, 128, 228, 254, 22), cab);
        canvas.Limb("M24 130H226", 22, Brass);
        canvas.Clay(Brush.Polygon(125, 186, 34, 5, 0.5f, 0.3f), 0xFFF3DC);
        canvas.Clay(Brush.Rounded(4, 232, 340, 266, 14), Iron);
        canvas.Clay(Brush.Path("M322 230H340L368 290H316Z"), cab);
    });

    public static Picture Wagon(int level) => Look.Paint($"wagon {level}", 200, 160, canvas =>
    {
        var (cab, boiler) = Paints[level - 1];
        canvas.Clay(Brush.Rounded(10, 14, 180, 132, 22), boiler);
        canvas.Limb("M52 30V116M95 30V116M138 30V116", 9, cab);
        canvas.Limb("M14 16H178", 22, cab);
        canvas.Clay(Brush.Rounded(2, 118, 200, 150, 14), Iron);
    });

    public static Picture Wheel => Look.Paint("train wheel", 2 * WheelRadius, 2 * WheelRadius, canvas =>
    {
        canvas.Translate(WheelRadius, WheelRadius);
        canvas.Clay(Brush.Oval(0, 0, WheelRadius - 1, WheelRadius - 1), 0x353A6A);
        canvas.Clay(Brush.Oval(0, 0, 35, 35), 0xFFF3DC);
        using var spokes = Brush.Stroke(0xE2574C, 7);
        canvas.Draw("M-31 0H31M-16-27L16 27M16-27L-16 27", spokes);
        canvas.Clay(Brush.Oval(0, 0, 12, 12), Brass);
    });

    /// <summary>A bank of steam that is higher than the stage.</summary>
    public static Picture Steam => Look.Paint("steam bank", 2000, 2000, canvas =>
    {
        using var white = Brush.Fill(0xF6F8FF);
        canvas.DrawRect(260, 0, 1480, 2000, white);
        for (var row = 0; row < 8; row++)
            canvas.BothSides(() => canvas.DrawCircle(220 + row % 2 * 90, row * 285, 210, white), 1000);
    }, sharpest: 0.4f);
}
