using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>
/// Tens and ones of both factors. First both are small teens, then any teens; one to 39 with a teen; two to 59; two to 99. So
/// partial products grow from one digit to four, and there is more and more to carry.
/// </summary>
[QuestionsFor("259", "Refuel the Robot", "Two-digit multiplication with an area model", Emblem = "robot")]
public sealed class AreaQuestions : QuestionMaker<AreaModel>
{
    protected override AreaModel Make(int level, Random random)
    {
        var (one, other) = level switch
        {
            1 => (Factor(1, 1, 1, 5), Factor(1, 1, 1, 5)),
            2 => (Factor(1, 1, 3, 9), Factor(1, 1, 3, 9)),
            3 => (Factor(2, 3, 2, 9), Factor(1, 1, 2, 9)),
            4 => (Factor(2, 5, 3, 9), Factor(2, 5, 3, 9)),
            _ => (Factor(5, 9, 3, 9), Factor(4, 9, 3, 9)),
        };
        return random.Next(2) == 0 ? new(one, other) : new(other, one);

        // Never a whole ten: it would have just one part.
        Split Factor(int fewestTens, int mostTens, int fewestOnes, int mostOnes) =>
            new(random.Between(fewestTens, mostTens) * 10, random.Between(fewestOnes, mostOnes));
    }

    protected override IEnumerable<ResponseQuestion> Write(AreaModel question) => [question.ToRecord()];
}
