using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>One operation at each of the first three levels, two in a row after that. "Remove 3 from 8" turns the numbers round.</summary>
[QuestionsFor("233", "Rocket RePair", "Writing expressions", Emblem = "wrench")]
public sealed class RocketRepairQuestions : QuestionMaker<RocketQuestion>
{
    protected override RocketQuestion Make(int level, Random random)
    {
        var first = Pair(level, random);
        return new([first, random.Until(draw => Pair(level, draw), pair => !RocketRepairRules.SaysTheSame(pair.Thruster, first.Thruster))]);
    }

    protected override IEnumerable<ResponseQuestion> Write(RocketQuestion question) =>
        question.Pairs.Select(pair => new ResponseQuestion_P220 { question = pair.Port, answer = pair.Thruster });

    protected override ResponseQuestion WriteAdaptive(RocketQuestion question) => new ResponseQuestion_P220
    {
        question = string.Join(',', question.Pairs.Select(pair => pair.Port)),
        answer = string.Join(',', question.Pairs.Select(pair => pair.Thruster)),
    };

    private static RocketPair Pair(int level, Random random)
    {
        // Times 1 changes nothing and would teach nothing.
        var lowest = level == 3 ? 2 : 1;
        var (a, b) = (random.Between(lowest, RocketRepairRules.HighestNumber), random.Between(lowest, RocketRepairRules.HighestNumber));
        var c = random.Between(2, RocketRepairRules.HighestNumber);
        if (level is 2 or 5)
            (a, b) = a == b ? (Math.Max(a, 2), Math.Max(a, 2) - 1) : (Math.Max(a, b), Math.Min(a, b));
        var statement = level switch
        {
            1 => $"Add {a} and {b}",
            2 => $"Remove {b} from {a}",
            3 => $"Multiply {a} and {b}",
            4 => $"Add {a} and {b} then multiply by {c}",
            _ => $"Remove {b} from {a} then multiply by {c}",
        };
        return new(statement, RocketRepairRules.Expression(level, a, b, c));
    }
}
