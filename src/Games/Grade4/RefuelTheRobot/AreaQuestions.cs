using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>
/// Two factors of two digits. Level 1: up to 34, times 11 to 14, with little to carry. Level 2: up to 49, times 13 to 19. Level 3: up to
/// 49, times up to 39. Level 4: up to 69, times up to 49. Level 5: up to 99, times up to 49. They are never both below 20: then the four
/// right options of the plain build would always be the smallest.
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
