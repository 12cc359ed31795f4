using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>
/// Tens and ones of both factors. First there is little to carry: one to 34 with a small teen. Then one to 49 with any teen, with one
/// to 39, one to 69 with one to 49, and one to 99 with that. So partial products grow from one digit to four. Never are both
/// teens: the four right options of the plain build would always be the smallest.
/// </summary>
[QuestionsFor("259", "Refuel the Robot", "Two-digit multiplication with an area model", Emblem = "robot")]
public sealed class AreaQuestions : QuestionMaker<AreaModel>
{
    protected override AreaModel Make(int level, Random random)
    {
        var (one, other) = level switch
        {
            1 => (Factor(2, 3, 1, 4), Factor(1, 1, 1, 4)),
            2 => (Factor(2, 4, 2, 9), Factor(1, 1, 3, 9)),
            3 => (Factor(2, 4, 2, 9), Factor(2, 3, 2, 9)),
            4 => (Factor(3, 6, 3, 9), Factor(2, 4, 3, 9)),
            _ => (Factor(6, 9, 3, 9), Factor(2, 4, 3, 9)),
        };
        return random.Next(2) == 0 ? new(one, other) : new(other, one);

        // Never a whole ten: it would have just one part.
        Split Factor(int fewestTens, int mostTens, int fewestOnes, int mostOnes) =>
            new(random.Between(fewestTens, mostTens) * 10, random.Between(fewestOnes, mostOnes));
    }
}
