using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lengths up to 9 centimetres, then inches; up to 14 in either unit, lying more and more askew; at the end up to 19.</summary>
[QuestionsFor(YardSite.Comparator, YardSite.ComparatorTitle, "Difference of lengths", Emblem = "scales")]
public sealed class ComparatorQuestions : QuestionMaker<JunkPair>
{
    protected override JunkPair Make(int level, Random random)
    {
        var (shortest, longest) = level switch { < 3 => (2, 9), < 5 => (3, 14), _ => (4, 19) };
        var difference = random.Between(1, longest - shortest);
        var shorter = random.Between(shortest, longest - difference);
        return random.Next(2) == 0 ? new(shorter, shorter + difference) : new(shorter + difference, shorter);
    }
}
