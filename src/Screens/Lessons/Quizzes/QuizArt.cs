using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

static class QuizArt
{
    /// <summary>How far the middle of a cup's bowl lies above the middle of its picture, as a part of its size.</summary>
    public const float BowlLift = 0.16f;

    /// <summary>Gold, silver and bronze; every other place has one of glass. The bowl is left blank for the number.</summary>
    public static Picture Cup(int place)
    {
        Color metal = place switch { 1 => 0xFFC933, 2 => 0xC3CCE0, 3 => 0xF0A066, _ => 0xA8E4F8 };
        return Look.Paint($"quiz cup {(place is >= 1 and <= 3 ? place : 0)}", 200, 200, canvas =>
        {
            canvas.Limb("M48 36H16Q14 92 62 98M152 36H184Q186 92 138 98", 14, metal);
            canvas.Clay(Brush.Rounded(86, 118, 114, 172, 8), metal);
            canvas.Clay(Brush.Rounded(54, 162, 146, 192, 12), 0x6A55C8);
            canvas.Clay(Brush.Path("M50 12H150Q160 12 160 24Q162 134 100 134Q38 134 40 24Q40 12 50 12Z"), metal);
        });
    }
}
