using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>
/// What the makers of all six planets do alike: each sign is as likely as the others, and the first numbers of the two sides,
/// read without minus or denominator, say as little about it as the level allows. Where a lone sum stands says nothing.
/// </summary>
public abstract class GearsQuestions : QuestionMaker<Comparison>
{
    private const int MostCandidates = 6;

    /// <summary>The oldest build asks ten; the others take the first five.</summary>
    public override int QuestionsPerGame => GameManagerP07.numOfQuestions;

    /// <summary>Any two sides of a level, in any order.</summary>
    protected abstract (Side, Side) Draw(int level, Random random);

    /// <summary>Sides that don't fit are drawn again.</summary>
    protected abstract bool Fits(int level, Fraction less, Fraction more);

    protected sealed override Comparison Make(int level, Random random)
    {
        var (sign, look, sumIsLeft) = (random.Pick(Relations.All).Sign(), random.Pick(Relations.All), random.Next(2) == 0);
        var candidate = Candidate(level, sign, sumIsLeft, random);
        for (var tries = 1; tries < MostCandidates && !LooksFair(candidate); tries++)
            candidate = Candidate(level, sign, sumIsLeft, random);
        return candidate;

        // The first digits of a lone sum often can't help telling the truth, so they are never made to.
        bool LooksFair(Comparison drawn) =>
            drawn.Left.IsSum == drawn.Right.IsSum ? Glance(drawn) == look : look.Sign() == sign || Glance(drawn).Sign() != sign;
    }

    protected sealed override IReadOnlyList<string> Choices(Comparison comparison, int level, Random random) =>
        [.. Relations.All.Select(relation => relation.Sign())];

    /// <summary>A fraction between 0 and 1.</summary>
    protected static Fraction Proper(int denominator, Random random) => new(random.Between(1, denominator - 1), denominator);

    protected static Side Difference(Fraction one, Fraction other) => one < other ? Side.Difference(other, one) : Side.Difference(one, other);

    /// <summary>The answer of a child who compares only the first digits of each side.</summary>
    public static Relation Glance(Comparison comparison)
    {
        static int Lead(Side side) => side.First.TrimStart('-').TakeWhile(char.IsDigit).Aggregate(0, (sum, digit) => sum * 10 + digit - '0');
        return Relations.Between(Lead(comparison.Left), Lead(comparison.Right));
    }

    private Comparison Candidate(int level, string sign, bool sumIsLeft, Random random) => random.Until(
        dice => Draw(level, dice) is var (one, other) && dice.Next(2) == 0 ? Comparison.Of(one, other) : Comparison.Of(other, one),
        drawn => drawn is { Left.Value: { } left, Right.Value: { } right } && drawn.Answer == sign
            && (!drawn.Left.IsSum || drawn.Left != drawn.Right)
            && (sumIsLeft ? drawn.Left.IsSum || !drawn.Right.IsSum : drawn.Right.IsSum || !drawn.Left.IsSum)
            && (left < right ? Fits(level, left, right) : Fits(level, right, left)));
}
