using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// The factor that completes a pair: in the tables to 5, in the tables to 9, just beyond the tables, anywhere up to 100, and at
/// last with two digits on both sides. It is always one pair: several could be matched by size, the smallest with the biggest.
/// </summary>
[QuestionsFor("221", "Rocket Factor", "Factor pairs", Emblem = "gear")]
public sealed class RocketFactorQuestions : QuestionMaker<RocketQuestion>
{
    protected override RocketQuestion Make(int level, Random random)
    {
        var given = level switch
        {
            1 or 4 => random.Between(2, 5),
            2 => random.Between(6, 9),
            3 => random.Between(3, 8),
            _ => random.Between(11, 15),
        };
        // The wrong thrusters are never below 0, so a very small factor would mostly be the smallest of the three.
        var missing = level switch
        {
            1 or 2 => random.Between(5, 10),
            3 => random.Between(11, Math.Min(15, 100 / given)),
            4 => random.Between(16, 100 / given),
            _ => random.Between(11, 25),
        };
        return new([new($"{given}", $"{missing}")], given * missing);
    }

    protected override IEnumerable<ResponseQuestion> Write(RocketQuestion question) =>
        [new ResponseQuestion_P220 { question = $"{question.Product}", answer = $"{question.Pairs[0].Port}x{Answer(question)}" }];

    protected override string Answer(RocketQuestion question) => question.Pairs[0].Thruster;

    protected override IReadOnlyList<string> Choices(RocketQuestion question, int level, Random random) =>
        new RocketFactorRules().Deal(question, level, random).Thrusters;
}
