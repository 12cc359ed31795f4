using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>
/// 1: one pair of brackets and small numbers. 2: a third step after it. 3: a pair within a pair. 4: the same and one more step.
/// 5: three pairs.
/// </summary>
[QuestionsFor(TreasureDoorScene.Planet, "Treasure Door", "Order of operations", Emblem = "scroll")]
public sealed class TreasureDoorQuestions : QuestionMaker<DoorEquation>
{
    private const int HighestSum = 10;

    protected override DoorEquation Make(int level, Random random)
    {
        var (isTurned, inner, outer) = (random.Next(2) == 0, Sign(), Sign());
        // All differ, and any of them may stand anywhere: their sizes don't tell their places.
        var digits = random.Until(dice => dice.Shuffled(Enumerable.Range(1, level == 1 ? 6 : 9)), IsPlain);
        var (a, b, c, d, e) = (digits[0], digits[1], digits[2], digits[3], digits[4]);
        return DoorEquation.Of(level switch
        {
            1 => isTurned ? $"({b}+{c})x{a}" : $"{a}x({b}+{c})",
            2 => $"{a}x({b}-{c}){outer}{d}",
            3 => $"{a}[{b}-({c}{inner}{d})]",
            4 => $"{a}[{b}-({c}{inner}{d})]{outer}{e}",
            _ => isTurned ? $"{{{d}+[({b}+{c}){a}]}}" : $"{{[{a}({b}+{c})]{outer}{d}}}",
        });

        char Sign() => random.Next(2) == 0 ? '+' : '-';

        // Nothing is taken from less, and nothing is multiplied by 1 or 0.
        bool IsPlain(int[] digits)
        {
            var (a, b, c, d, e) = (digits[0], digits[1], digits[2], digits[3], digits[4]);
            var inBrackets = inner == '+' ? c + d : c - d;
            return a > 1 && level switch
            {
                1 or 5 => b + c <= HighestSum,
                2 => b > c && a * (b - c) > d,
                _ => inBrackets > 0 && b > inBrackets && (level == 3 || a * (b - inBrackets) > e),
            };
        }
    }

    protected override string Answer(DoorEquation question) => question.Expression;
}
