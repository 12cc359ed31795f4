using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>More pieces from level to level, longer ones, and they lie askew.</summary>
[QuestionsFor(YardSite.Estimator, YardSite.EstimatorTitle, "Estimating length", Emblem = "anchor")]
[Meant("different questions", "a question is a length and a number of pieces; the yard deals the other pieces and the one to compare with")]
public sealed class EstimatorQuestions : QuestionMaker<WantedLength>
{
    protected override WantedLength Make(int level, Random random)
    {
        var (shortest, longest) = WantedLength.RangeAt(level);
        return new(random.Between(shortest, longest), WantedLength.PiecesAt(level, random));
    }

    protected override IReadOnlyList<string> Choices(WantedLength question, int level, Random random) =>
        [.. question.Deal(level, random).Select(length => $"{length}")];
}
