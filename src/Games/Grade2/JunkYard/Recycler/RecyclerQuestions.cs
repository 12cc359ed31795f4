using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// Centimetres, then inches; then tens of centimetres, which a long ruler shows. From level 4 on each question may have
/// another unit, and at level 5 the tape is gone.
/// </summary>
[QuestionsFor(YardSite.Recycler, YardSite.RecyclerTitle, "Measuring length", Emblem = "ruler")]
[Meant("level 1: 8 different questions", "a piece is 3 to 10 centimetres long, and the yard draws which it is and how it lies")]
[Meant("level 2: 7 different questions", "a piece is 2 to 8 inches long, and the yard draws which it is and how it lies")]
[Meant("level 3: 16 different questions", "lengths in centimetres go to 10 in ones and to 90 in tens")]
public sealed class RecyclerQuestions : QuestionMaker<JunkLength>
{
    protected override JunkLength Make(int level, Random random)
    {
        var unit = level switch { 1 or 3 => "cm", 2 => "in", _ => random.Pick(["cm", "in", "ft"]) };
        return new(unit switch
        {
            "in" => random.Between(2, 8),
            "ft" => random.Between(2, 7),
            _ when level == 4 || level > 1 && random.Next(2) == 0 => 10 * random.Between(2, 9),
            _ => random.Between(3, 10),
        }, unit);
    }
}
