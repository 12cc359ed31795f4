using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>
/// One small fossil, then one of any size. Two small ones, then two of which one is larger, so that rows have to be counted
/// together. At last there are three.
/// </summary>
[QuestionsFor("210", "Fossil Dig", "Area in unit squares", Emblem = "sauropod")]
[Meant("level 1: 6 different questions", "there are three small fossils, which lie or stand, each anywhere under the sand")]
[Meant("level 2: 8 different questions", "there are four fossils, which lie or stand, each anywhere under the sand")]
public sealed class FossilQuestions : QuestionMaker<Excavation>
{
    private const int Largest = 24;

    protected override Excavation Make(int level, Random random)
    {
        var areas = random.Until(draw => AreasOf(level, draw), drawn => drawn.Sum() <= Excavation.MostSquares);
        return new([.. areas.Select(area => new Fossil(area, IsUpright: random.Next(2) == 0))]);
    }

    private static int[] AreasOf(int level, Random random)
    {
        return level switch
        {
            1 => [Small()],
            2 => [random.Pick(Fossil.Areas)],
            3 => [Small(), Small()],
            4 => random.Shuffled([random.Pick([8, Largest]), random.Pick([2, 6])]),
            _ => random.Shuffled([random.Pick([8, Largest]), Small(), Small()]),
        };

        int Small() => random.Pick([2, 6, 8]);
    }
}
