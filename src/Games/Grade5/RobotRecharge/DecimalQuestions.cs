using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.RobotRecharge;

/// <summary>
/// Numbers of four decimals: to tens, far from halfway; to hundreds; then to tenths, hundredths and thousandths, ever nearer to halfway.
/// </summary>
[QuestionsFor("222", "Robot Recharge", "Rounding decimals", Emblem = "plug")]
public sealed class DecimalQuestions : QuestionMaker<(Fraction Number, int Level)>
{
    /// <summary>Numbers are drawn in the smallest parts that they are written with.</summary>
    private const int Parts = 10000, Lowest = 100 * Parts, Highest = 900 * Parts;

    public override bool IsToldByMiss => true;

    protected override (Fraction Number, int Level) Make(int level, Random random)
    {
        var unit = DecimalPlaces.At(level).Over(Parts).Numerator;
        var draw = level switch { 1 => new RoundingDraw(3, 4), 2 or 3 => new(2, 4), 4 => new(1, 3), _ => new(1, 2) };
        var number = random.Until(
            dice => draw.Draw(dice, unit, (Lowest / unit, Highest / unit - 1)),
            // A last 0 behind the point isn't written, and 618.36 doesn't look like thousandths. So neither end of the rail has one.
            drawn => drawn % 10 > 0 && (unit >= Parts || drawn / unit % 10 is > 0 and < 9));
        return (new(number, Parts), level);
    }

    protected override IEnumerable<ResponseQuestion> Write((Fraction Number, int Level) question) =>
        [DecimalPlaces.Record(question.Number, question.Level)];

    /// <summary>The two ends of the rail.</summary>
    protected override IReadOnlyList<string> Choices((Fraction Number, int Level) question, int level, Random random)
    {
        var (place, answer) = (DecimalPlaces.At(level), question.Number.RoundedTo(DecimalPlaces.At(level)));
        var lower = answer > question.Number ? answer - place : answer;
        return [DecimalPlaces.Write(lower), DecimalPlaces.Write(lower + place)];
    }
}
