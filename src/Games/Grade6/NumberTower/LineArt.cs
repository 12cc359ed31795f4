using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>The number line and those who stand on it.</summary>
static class LineArt
{
    public const int Apart = 146, LineY = -104, FloorY = -20, IndicatorY = 282;

    public const int ButtonY = -520, ButtonWidth = 232, ButtonHeight = 380, BubbleWidth = 480, JumpHeight = 100;

    public static IReadOnlyList<Cast.Creature> Friends { get; } =
        [Animals.Cat.Wearing(Hat.Party), Animals.Frog.Wearing(Hat.Cap), Animals.Panda.Wearing(Hat.Bobble), Animals.Fox.Wearing(Hat.Straw)];

    public static IReadOnlyList<Tint> Tints { get; } = [Tint.Blue, Tint.Pink, Tint.Purple, Tint.Orange];

    public static float PlaceOf(int place) => (place - (Lineup.Places - 1) / 2f) * Apart;

    public static float ButtonPlace(int button, int count) => (button - (count - 1) / 2f) * (ButtonWidth + 26);

    public static Picture Bubble(float tail) => Look.Bubble(BubbleWidth, 190, tail);

    /// <summary>The way over the line from one number to another.</summary>
    public static Picture Jump(int width) => Look.Paint($"jump of {width}", width, JumpHeight, canvas =>
    {
        using var line = Brush.Stroke(Tint.Orange.Lower, 11);
        line.PathEffect = SKPathEffect.CreateDash([2, 22], 0);
        canvas.Draw(FormattableString.Invariant($"M8 {JumpHeight - 8}Q{width / 2f} {8 - JumpHeight} {width - 8} {JumpHeight - 8}"), line);
    });

    /// <summary>A ledge on which all can stand.</summary>
    public static Picture Ledge => Look.Paint("ledge", 1040, 70, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 14, 1036, 66, 26), 0xA8683E, 10);
        canvas.Clay(Brush.Rounded(2, 2, 1038, 38, 18), 0xF0BE80, 8);
    });
}
