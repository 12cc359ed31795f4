using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>
/// 1: up to 10 nests, and a box above each column. 2: up to 25, and now and then a box stands for each row. 3: that is as
/// frequent. 4: no single rows any more. 5: at least 8 nests, mostly with a box for each row.
/// </summary>
[QuestionsFor(CloneScene.Planet, "Veri Vavuzer", "Multiplication as equal groups", Emblem = "bee")]
[Meant("different questions", "there are twelve ways to share up to 10 nests among two to five boxes")]
public sealed class CloneQuestions : QuestionMaker<CloneOrder>
{
    protected override CloneOrder Make(int level, Random random)
    {
        var (fewestEach, fewestNests, mostNests, turned) = level switch
        {
            1 => (1, 2, 10, 0), 2 => (1, 2, 25, 0.3), 3 => (1, 4, 25, 0.55), 4 => (2, 4, 25, 0.6), _ => (2, 8, 25, 0.75),
        };
        // The number is drawn first, so that each is about as likely.
        var perBox = random.Between(fewestEach, CloneOrder.Cards);
        var boxes = random.Pick([.. Enumerable.Range(CloneOrder.FewestBoxes, CloneOrder.MostBoxes - CloneOrder.FewestBoxes + 1)
            .Where(boxes => boxes * perBox >= fewestNests && boxes * perBox <= mostNests)]);
        // A single column would look like a box for each row, whatever the machine has.
        return perBox > 1 && random.NextDouble() < turned ? new(boxes, perBox, boxes, perBox) : new(perBox, boxes, boxes, perBox);
    }

    protected override IEnumerable<ResponseQuestion> Write(CloneOrder order) => [order.ToRecord()];

    protected override IReadOnlyList<string> Choices(CloneOrder order, int level, Random random) =>
        [.. Enumerable.Range(1, CloneOrder.Cards).Select(card => $"{card}")];
}
