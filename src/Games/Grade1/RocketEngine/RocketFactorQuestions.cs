using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// A multiplication fact first; then all factor pairs of a number up to 100, from numbers with two pairs to numbers
/// with five or six.
/// </summary>
[QuestionsFor("221", "Rocket Factor", "Factor pairs", Emblem = "gear")]
public sealed class RocketFactorQuestions : QuestionMaker<RocketQuestion>
{
    protected override RocketQuestion Make(int level, Random random)
    {
        if (level == 1)
        {
            var (one, other) = (random.Between(2, 9), random.Between(2, 9));
            return new([new(one.ToString(), other.ToString())], one * other);
        }
        var product = random.Pick(Products(level));
        return new([.. Pairs(product).Select(pair => random.Next(2) == 0 ? pair : new(pair.Thruster, pair.Port))], product);
    }

    protected override IEnumerable<ResponseQuestion> Write(RocketQuestion question) =>
        [new ResponseQuestion_P220 { question = question.Product.ToString(), answer = string.Join(',', question.Pairs.Select(pair => $"{pair.Port}x{pair.Thruster}")) }];

    /// <summary>Which factor is given does not make another question of it, where all pairs are asked for.</summary>
    protected override string Identity(RocketQuestion question) =>
        question.Pairs.Count > 1 ? question.Product.ToString() : base.Identity(question);

    private static int[] Products(int level)
    {
        var (fewest, most, highest) = level switch
        {
            2 => (2, 2, 39),
            3 => (3, 3, 100),
            4 => (4, 4, 100),
            _ => (5, RocketRules.Most, 100),
        };
        return [.. Enumerable.Range(2, highest - 1).Where(product => Pairs(product).Count() is var count && count >= fewest && count <= most)];
    }

    private static IEnumerable<RocketPair> Pairs(int product) =>
        from factor in Enumerable.Range(1, product) where factor * factor <= product && product % factor == 0 select new RocketPair(factor.ToString(), (product / factor).ToString());
}
