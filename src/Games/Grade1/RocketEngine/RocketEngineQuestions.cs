using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// What "=" means: both sides are worth the same. First a sum and its number, then the number may stand first, then
/// sums on both sides, then differences too, at last up to 20. The three pairs of a question are worth three numbers
/// in a row: each thruster has one place, and only working out finds it.
/// </summary>
[QuestionsFor("220", "Rocket Engine", "The equal sign", Emblem = "rocket")]
public sealed class RocketEngineQuestions : QuestionMaker<RocketQuestion>
{
    protected override RocketQuestion Make(int level, Random random)
    {
        var (lowest, highest) = level switch
        {
            1 => (4, 8),
            2 => (6, 10),
            3 => (4, 10),
            4 => (3, 9),
            _ => (8, 18),
        };
        var values = Enumerable.Range(random.Between(lowest, highest - 2), 3);
        return new(random.Until(draw => values.Select(value => Pair(level, value, draw)).ToArray(), pairs => !AreToldBySize(pairs)));
    }

    protected override IEnumerable<ResponseQuestion> Write(RocketQuestion question) =>
        question.Pairs.Select(pair => Record(pair.Port, pair.Thruster));

    protected override ResponseQuestion WriteAdaptive(RocketQuestion question) => Record(
        string.Join(',', question.Pairs.Select(pair => pair.Port)), string.Join(',', question.Pairs.Select(pair => pair.Thruster)));

    private static ResponseQuestion_P220 Record(string ports, string thrusters) =>
        new() { question = ports, answer = thrusters, question_option_1 = ports, question_option_2 = thrusters };

    /// <summary>The bigger the numbers on a port look, the bigger they look on its thruster.</summary>
    private static bool AreToldBySize(RocketPair[] pairs)
    {
        static int Biggest(string side) => side.Split('+', '-').Max(int.Parse);
        var looks = pairs.Select(pair => (Port: Biggest(pair.Port), Thruster: Biggest(pair.Thruster))).Order().ToArray();
        return looks.Zip(looks.Skip(1)).All(step => step.First.Port < step.Second.Port && step.First.Thruster < step.Second.Thruster);
    }

    private static RocketPair Pair(int level, int value, Random random)
    {
        var sum = Sum(value, random);
        var other = level switch
        {
            1 or 2 => value.ToString(),
            3 => OtherSum(value, sum, random),
            4 => Difference(value, 10, random),
            _ => random.Next(2) == 0 ? Difference(value, 20, random) : OtherSum(value, sum, random),
        };
        return level > 1 && random.Next(2) == 0 ? new(other, sum) : new(sum, other);
    }

    private static string Sum(int value, Random random)
    {
        var first = random.Between(1, value - 1);
        return $"{first}+{value - first}";
    }

    /// <summary>Not the same sum turned round.</summary>
    private static string OtherSum(int value, string sum, Random random)
    {
        var turned = string.Join('+', sum.Split('+').Reverse());
        return random.Until(draw => Sum(value, draw), other => other != sum && other != turned);
    }

    private static string Difference(int value, int highest, Random random)
    {
        var taken = random.Between(1, highest - value);
        return $"{value + taken}-{taken}";
    }
}
