using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The station's trains and its bus. All of them stand on the lower edge of their pictures.</summary>
static class CarriageArt
{
    public const int Width = 204, Height = 226, SeatedHeight = 72;

    private static readonly Color Iron = 0x4A4F86, Glass = 0xBFEBFF, Cream = 0xFFF4DC;

    public static Cast.Creature Conductor =>
        (Animals.Dog with { Name = "conductor", Suit = 0x3A5BB8 }).Wearing(Hat.Captain);

    public static Cast.Creature[] Travellers { get; } =
        [Animals.Panda, Animals.Frog, Animals.Pig, Animals.Fox, Animals.Penguin, Animals.Lion, Animals.Mouse, Animals.Elephant];

    /// <summary>An engine that drives to the left.</summary>
    public static Picture Engine(Tint tint) => Look.Paint($"{tint.Name} engine", Width, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(70, 8, 150, 34, 12), Iron);
        canvas.Clay(Brush.Path("M74 22H190Q202 22 202 34V190H4V132Q8 26 74 22Z"), tint.Lower);
        canvas.Limb("M14 142H194", 20, Cream);
        canvas.Clay(Brush.Path("M76 46H108V104H26Q34 50 76 46Z"), Glass, 5);
        canvas.Clay(Brush.Rounded(124, 46, 184, 104, 14), Glass, 5);
        canvas.Shine(64, 66, 34, 12, 0.6f);
        canvas.Shine(146, 60, 30, 10, 0.6f);
        canvas.Clay(Brush.Oval(22, 170, 13, 13), 0xFFE778);
        Undercarriage(canvas, 46, 102, 158);
    });

    public static Picture Roof(Tint tint) => Look.Paint($"{tint.Name} carriage roof", Width, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(8, 14, 196, 190, 16), tint.Lower);
        canvas.Clay(Brush.Rounded(18, 32, 186, 180, 12), 0xFFF0CC, 4);
        canvas.Clay(Brush.Rounded(0, 4, 204, 30, 13), Cream);
    });

    /// <summary>The carriage's wall, behind which the people sit.</summary>
    public static Picture Wall(Tint tint) => Look.Paint($"{tint.Name} carriage wall", Width, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(3, 118, 201, 192, 14), tint.Lower);
        Undercarriage(canvas, 50, 154);
    });

    public static Picture Bus => Look.Paint("station bus", 460, 260, canvas =>
    {
        canvas.Shadow(230, 246, 460);
        canvas.Clay(Brush.Path("M40 20H370Q410 22 424 90L448 128Q456 140 456 160V214H14V50Q14 20 40 20Z"), 0xFFC23D);
        foreach (var x in (float[])[36, 116, 196])
            canvas.Clay(Brush.Rounded(x, 48, x + 66, 116, 14), Glass, 5);
        canvas.Clay(Brush.Rounded(276, 44, 346, 206, 12), 0xE89A24, 4);
        canvas.Clay(Brush.Rounded(286, 56, 336, 150, 10), Glass, 4);
        canvas.Clay(Brush.Path("M360 48H378Q396 52 408 112H360Z"), Glass, 5);
        canvas.Limb("M26 150H262", 14, Cream);
        canvas.Clay(Brush.Oval(440, 174, 12, 14), Cream);
        foreach (var x in (float[])[96, 380])
            Wheel(canvas, x, 218, 34);
    });

    private static void Undercarriage(SkiaSharp.SKCanvas canvas, params ReadOnlySpan<float> wheels)
    {
        canvas.Clay(Brush.Rounded(0, 182, 204, 204, 9), Iron);
        foreach (var x in wheels)
            Wheel(canvas, x, 204, 21);
    }

    private static void Wheel(SkiaSharp.SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Clay(Brush.Oval(x, y, radius, radius), 0x353A6A);
        canvas.Clay(Brush.Oval(x, y, radius * 0.5f, radius * 0.5f), Cream);
    }
}
