using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lengths up to 9 centimetres, then inches; up to 14 in either unit, lying more and more askew; at the end up to 19.</summary>
[QuestionsFor(YardSite.Comparator, YardSite.ComparatorTitle, "Difference of lengths", Emblem = "scales")]
public sealed class ComparatorQuestions : QuestionMaker<JunkPair>
{
    protected override JunkPair Make(int level, Random random)
    {
        var longest = level switch { < 3 => 9, < 5 => 14, _ => 19 };
        var first = random.Between(1, longest);
        return new(first, random.Until(dice => dice.Between(1, longest), second => second != first));
    }
}
