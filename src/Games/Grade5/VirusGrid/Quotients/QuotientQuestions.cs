using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>
/// Level 1: tenths by tenths. Level 2: hundredths by up to 0.05. Level 3: by 0.06 to 0.09. Level 4: the divisor has two digits, as in
/// 0.75 by 0.25. Level 5: the answer has.
/// </summary>
[QuestionsFor("317", "Virus Purge", "Dividing decimals", Emblem = "computer")]
[Meant("different questions", "up to one whole, tenths go into tenths in 17 ways")]
public sealed class QuotientQuestions : QuestionMaker<DecimalQuotient>
{
    /// <summary>The answer is drawn first, or small ones would come most often.</summary>
    protected override DecimalQuotient Make(int level, Random random)
    {
        var times = level switch
        {
            1 => random.Between(2, 10),
            2 or 3 => random.Between(3, 9),
            4 => random.Between(2, 8),
            _ => random.Between(11, 33),
        };
        return random.Until(
            dice =>
            {
                var divisor = level switch
                {
                    1 => dice.Between(1, 5) * 10,
                    2 => dice.Between(2, 5),
                    3 => dice.Between(6, 9),
                    4 => dice.Between(11, 45),
                    _ => dice.Between(2, 8),
                };
                return new DecimalQuotient(divisor * times, divisor);
            },
            drawn => drawn.Dividend <= DecimalQuotient.Cells && (level == 1 || drawn.Divisor % 10 > 0));
    }
}
