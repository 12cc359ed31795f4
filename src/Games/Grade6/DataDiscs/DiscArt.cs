using Tolvik.Engine;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>A greenhouse in a laboratory: discs, the bench that reads them, a flask and what it makes grow.</summary>
static class DiscArt
{
    public const int BenchWidth = 1040, BenchHeight = 300, FlaskWidth = 150, FlaskHeight = 190, StandWidth = 230, StandHeight = 560;

    public static readonly Color Mix = 0x9A4DFF;

    private static readonly Color Steel = 0x46569C, Dark = 0x232C62, Leaf = 0x3DBB6C, Glass = 0xBFE9F5;

    public static Cast.Creature Botanist => Animals.Mouse with { Name = "botanist", Suit = 0xF4F6FF, Gloves = 0x16AFA4 };

    public static Picture Disc(Tint tint, int size) => Look.Paint($"data disc {tint} {size}", size, size, canvas =>
    {
        var middle = size / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle - 2, middle - 2), tint.Lip, size * 0.05f);
        canvas.Clay(Brush.Oval(middle, middle - size * 0.02f, middle * 0.86f, middle * 0.86f), tint.Lower, size * 0.05f);
        using var track = Brush.Stroke(tint.Upper.WithAlpha(0.55f), size * 0.02f);
        canvas.DrawCircle(middle, middle - size * 0.02f, middle * 0.74f, track);
    });

    public static Picture Socket(int size) => Look.Paint($"data disc socket {size}", size, size, canvas =>
    {
        var middle = size / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle - 2, middle - 2), 0x8FA2EA, 8);
        canvas.Clay(Brush.Oval(middle, middle, middle - 14, middle - 14), Dark, 4, 0.4f);
    });

    public static Picture Bench => Look.Paint("data disc bench", BenchWidth, BenchHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(20, 20, BenchWidth - 20, BenchHeight, 34), Steel, 14);
        canvas.Clay(Brush.Rounded(0, 0, BenchWidth, 44, 20), 0xE6ECFF, 10);
        foreach (var x in new[] { 48, BenchWidth - 48 })
            canvas.Clay(Brush.Oval(x, BenchHeight - 36, 10, 10), 0x8FA2EA, 4);
    });

    /// <summary>The stand that holds the flask by its neck.</summary>
    public static Picture Stand => Look.Paint("data disc stand", StandWidth, StandHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, StandHeight - 26, 130, StandHeight, 10), Dark, 6);
        canvas.Clay(Brush.Rounded(28, 0, 44, StandHeight - 20, 8), 0xA9B4D9, 5);
        canvas.Clay(Brush.Rounded(16, 34, StandWidth - 4, 52, 8), 0xA9B4D9, 5);
        canvas.Clay(Brush.Rounded(20, 24, 52, 62, 8), Steel, 5);
    });

    public static Picture Flask => Look.Paint("data disc flask", FlaskWidth, FlaskHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M54 14H96V74Q146 100 146 134Q146 186 75 186Q4 186 4 134Q4 100 54 74Z"), Glass, 10);
        canvas.Clay(Brush.Path("M16 124Q76 108 134 124Q140 174 75 174Q10 174 16 124Z"), Mix, 8);
        canvas.Clay(Brush.Rounded(44, 2, 106, 26, 11), 0xF6FBFF, 6);
        canvas.Shine(44, 116, 14, 34);
    });

    public static Picture Pot => Look.Paint("data disc pot", 170, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M22 30H148L130 108H40Z"), 0xE0703A, 10);
        canvas.Clay(Brush.Rounded(6, 6, 164, 44, 14), 0xF08A4E, 8);
    });

    public static Picture Stem => Look.Paint("data disc stem", 150, 130, canvas =>
    {
        canvas.Clay(Brush.Thick("M75 128Q68 70 75 6", 16), Leaf, 6);
        canvas.Clay(Brush.Path("M74 104Q30 104 8 62Q58 54 74 104Z"), Leaf, 8);
        canvas.Clay(Brush.Path("M76 92Q84 46 142 44Q126 92 76 92Z"), Leaf, 8);
    });

    public static Picture Bud => Look.Paint("data disc bud", 84, 100, canvas =>
    {
        canvas.Clay(Brush.Path("M42 2Q82 44 66 84Q42 104 18 84Q2 44 42 2Z"), 0xF07AB4, 10);
        canvas.Clay(Brush.Path("M10 66Q42 82 74 66Q70 98 42 98Q14 98 10 66Z"), Leaf, 8);
    });

    public static Picture Flower => Look.Paint("data disc flower", 230, 230, canvas =>
    {
        canvas.Glow(115, 115, 114, 114, 0x90FFF0B0);
        for (var i = 0; i < 8; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.PI / 4);
            canvas.Clay(Brush.Oval(115 + 62 * x, 115 + 62 * y, 36, 36), i % 2 == 0 ? (Color)0xF0509A : 0xFF86BE, 8);
        }
        canvas.Clay(Brush.Oval(115, 115, 42, 42), 0xFFD23E, 10);
    });
}
