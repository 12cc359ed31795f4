using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// Centimetres, then inches; then tens of centimetres, which a long ruler shows. At level 4 the unit has to be read, and
/// at level 5 there are three and the tape is gone.
/// </summary>
[QuestionsFor(YardSite.Recycler, YardSite.RecyclerTitle, "Measuring length", Emblem = "ruler")]
[Meant("level 1: 8 different questions", "a piece is 3 to 10 centimetres long, and the yard draws which it is and how it lies")]
[Meant("level 2: 8 different questions", "a piece is 3 to 10 inches long, and the yard draws which it is and how it lies")]
[Meant("level 3: 16 different questions", "lengths in centimetres go to 10 in ones and to 90 in tens")]
public sealed class RecyclerQuestions : QuestionMaker<JunkLength>
{
    protected override JunkLength Make(int level, Random random)
    {
        var unit = level switch
        {
            1 or 3 => "cm",
            2 => "in",
            4 => random.Pick(["in", "ft"]),
            _ => random.Pick(["cm", "in", "ft"]),
        };
        // No junk is 20 feet long.
        var length = random.Between(3, level < 3 || unit == "ft" ? 10 : 18);
        return new(length > 10 ? 10 * length - 90 : length, unit);
    }
}
