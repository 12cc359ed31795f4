using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// Two statements about the same numbers, so that only their words tell them apart. First adding against multiplying, then against
/// removing, which names its numbers the other way round, then all three mixed; two steps with brackets, at last with removing too.
/// </summary>
[QuestionsFor("233", "Rocket RePair", "Writing expressions", Emblem = "wrench")]
public sealed class RocketRepairQuestions : QuestionMaker<RocketQuestion>
{
    protected override RocketQuestion Make(int level, Random random)
    {
        char[] signs = level switch
        {
            1 or 4 => ['+', 'x'],
            2 => ['+', '-'],
            3 => ['x', random.Pick(['+', '-'])],
            _ => ['-', random.Pick(['+', 'x'])],
        };
        // Three different numbers, and no 1: times 1 changes nothing and would teach nothing.
        var numbers = random.Shuffled(Enumerable.Range(2, RocketRepairRules.HighestNumber - 1));
        // Both expressions have them in the same order, or the order would give them away.
        var (a, b) = signs.Contains('-') && numbers[0] < numbers[1] ? (numbers[1], numbers[0]) : (numbers[0], numbers[1]);
        return new([.. signs.Select(sign => level < 4 ? OneStep(a, sign, b) : Times(OneStep(a, sign, b), numbers[2]))]);
    }

    protected override IEnumerable<ResponseQuestion> Write(RocketQuestion question) =>
        question.Pairs.Select(pair => new ResponseQuestion_P220 { question = pair.Port, answer = pair.Thruster });

    protected override ResponseQuestion WriteAdaptive(RocketQuestion question) => new ResponseQuestion_P220
    {
        question = string.Join(',', question.Pairs.Select(pair => pair.Port)),
        answer = string.Join(',', question.Pairs.Select(pair => pair.Thruster)),
    };

    private static RocketPair OneStep(int a, char sign, int b) => new(
        sign switch { '+' => $"Add {a} and {b}", '-' => $"Remove {b} from {a}", _ => $"Multiply {a} and {b}" }, $"{a}{sign}{b}");

    private static RocketPair Times(RocketPair first, int c) => new($"{first.Port} then multiply by {c}", $"({first.Thruster})x{c}");
}
