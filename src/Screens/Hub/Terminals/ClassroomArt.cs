using Tolvik.Engine;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

/// <summary>What stands in the classroom behind the class terminal.</summary>
static class ClassroomArt
{
    /// <summary>Of the teacher on a message.</summary>
    public const int MessengerHeight = 420;

    private static readonly Color Wood = 0xD98A45, Slate = 0x27705F, Gown = 0x4A3AA8, Gold = 0xFFC93D;

    public static Cast.Creature Teacher { get; } = Animals.Owl with
    {
        Name = "teacher owl",
        Front = canvas =>
        {
            canvas.Clay(Path("M104 56H196V92Q150 110 104 92Z"), Gown.Shade(-0.2f));
            canvas.Clay(Path("M150 18L236 46L150 76L64 46Z"), Gown);
            canvas.Clay(Thick("M150 46L208 56V84", 6), Gold);
            canvas.Clay(Oval(208, 92, 8, 13), Gold);
            canvas.BothSides(() => canvas.Clay(Path("M150 250L116 234Q108 250 116 268Z"), 0xF04E5E));
            canvas.Clay(Oval(150, 251, 10, 10), 0xF04E5E);
        },
    };

    /// <summary>On two legs, with doodles in its corners and chalk on its ledge.</summary>
    public static Picture Chalkboard() => Look.Paint("class chalkboard", 980, 1100, static canvas =>
    {
        const int middle = 490;
        canvas.BothSides(() =>
        {
            canvas.Glow(130, 1070, 120, 26, 0x50120A33);
            canvas.Clay(Thick("M190 800L134 1052", 46), Wood.Shade(-0.15f));
        }, middle);
        canvas.Clay(Rounded(20, 4, 960, 850, 56), Wood, 14);
        using var slate = Vertical(44, 812, Slate.Shade(0.1f), Slate.Shade(-0.15f));
        using var groove = Stroke(Wood.Shade(-0.4f), 6);
        canvas.DrawRoundRect(60, 44, 860, 768, 26, 26, slate);
        canvas.DrawRoundRect(60, 44, 860, 768, 26, 26, groove);
        canvas.Glow(360, 300, 290, 200, 0x20FFFFFF);
        Doodle("M140 610l13 30 33 3-25 22 8 32-29-17-29 17 8-32-25-22 33-3Z", 0xFFE070);
        Doodle("M170 750h44M192 728v44", 0x8FE8FF);
        Doodle("M800 700l42-76 42 76Z", 0xFFA8CC);
        Doodle("M770 742h44M770 764h44", 0xFFE070);
        canvas.Clay(Rounded(190, 806, 290, 830, 10), 0xFFFAF0);
        canvas.Clay(Rounded(306, 806, 376, 830, 10), 0xFFA8CC);
        canvas.Clay(Rounded(680, 786, 810, 830, 16), Gold);
        canvas.Clay(Rounded(2, 826, 978, 880, 24), Wood.Shade(0.15f), 9);

        void Doodle(string strokes, Color color)
        {
            using var chalk = Stroke(color.WithAlpha(0.8f), 7);
            using var line = Path(strokes);
            canvas.DrawPath(line, chalk);
        }
    });

    public static Picture Desk() => Look.Paint("class desk", 440, 280, static canvas =>
    {
        const int middle = 220;
        canvas.Glow(middle, 254, 220, 26, 0x50120A33);
        canvas.BothSides(() => canvas.Clay(Rounded(46, 60, 86, 260, 16), Wood.Shade(-0.15f)), middle);
        canvas.Clay(Rounded(36, 30, 404, 146, 20), Tint.Teal.Lower, 8);
        canvas.Clay(Oval(middle, 98, 17, 17), Gold);
        canvas.Clay(Rounded(4, 4, 436, 54, 22), Wood, 8);
    });
}
