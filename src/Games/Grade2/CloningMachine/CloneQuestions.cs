using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>
/// Rows and columns always differ, and about as often there is a box for each row as for each column: only the boxes tell which
/// number is right. 1: up to 12 nests. 2: up to 16. 3: up to 20. 4: no single rows any more. 5: at least 8 nests.
/// </summary>
[QuestionsFor(CloneScene.Planet, "Veri Vavuzer", "Multiplication as equal groups", Emblem = "bee")]
public sealed class CloneQuestions : QuestionMaker<CloneOrder>
{
    protected override CloneOrder Make(int level, Random random)
    {
        var (fewestEach, fewestNests, mostNests, turned) = level switch
        {
            1 => (1, 2, 12, 0.6), 2 => (1, 2, 16, 0.6), 3 => (1, 4, 20, 0.6), 4 => (2, 4, 25, 0.5), _ => (2, 8, 25, 0.5),
        };
        // The number is drawn first, so that each is about as likely.
        var perBox = random.Between(fewestEach, CloneOrder.Cards);
        var boxes = random.Pick([.. Enumerable.Range(CloneOrder.FewestBoxes, CloneOrder.MostBoxes - CloneOrder.FewestBoxes + 1)
            .Where(boxes => boxes != perBox && boxes * perBox >= fewestNests && boxes * perBox <= mostNests)]);
        // There are two columns or more, so a single row never turns.
        return perBox > 1 && random.NextDouble() < turned ? new(boxes, perBox, boxes, perBox) : new(perBox, boxes, boxes, perBox);
    }

    protected override IReadOnlyList<string> Choices(CloneOrder order, int level, Random random) =>
        [.. Enumerable.Range(1, CloneOrder.Cards).Select(card => $"{card}")];
}
