using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>
/// Level 1 asks for more: as long, as heavy, as tall. Level 2 also for less: as short, as light. From level 3 the line gives no
/// clue, and the adaptive build offers one more word at each level.
/// </summary>
[QuestionsFor(MatterScene.Planet, "Matter Manipulator", "Words of measurement", Emblem = "alembic")]
public sealed class MatterQuestions : QuestionMaker<MatterQuestions.Card>
{
    public readonly record struct Card(Experiment Experiment, bool HasClue);

    protected override Card Make(int level, Random random)
    {
        var (a, b) = level == 1 || random.Next(2) == 0 ? (2, 1) : (1, 2);
        return new(new(random.Pick(Measures.All), a, b, random.Next(Experiment.ThingsPerMeasure)), level <= Experiment.LastLevelWithClue);
    }

    protected override IEnumerable<ResponseQuestion> Write(Card card) =>
        [card.Experiment.ToRecord(card.HasClue ? card.Experiment.Clue : Experiment.DifferentBy)];

    protected override IReadOnlyList<string> Choices(Card card, int level, Random random) =>
        [.. WordRow.Deal(card.Experiment.Measure, level, random).Select(Measures.Word)];
}
