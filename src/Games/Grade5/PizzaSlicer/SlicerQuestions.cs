using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>
/// 1: mostly one or two pizzas. 2: two or three. 3: up to four, one of which may be cut already. 4: up to five, asked as a division.
/// 5: the largest of these, and none is cut. The pizzas never go round whole.
/// </summary>
[QuestionsFor(SlicerScene.Planet, "Pizza Slicer", "Fractions as division", Emblem = "pizza")]
[Meant("different questions", "there are at most five pizzas and six guests")]
public sealed class SlicerQuestions : QuestionMaker<PizzaShare>
{
    private static readonly string[] Levels =
    [
        "1/2 1/3 1/4 1/5 1/6 2/3 2/4 2/5 2/6 3/2",
        "2/3 2/4 2/5 2/6 3/2 3/4 3/5 3/6 4/3 5/2",
        "2/4 2/5 2/6 3/2 3/4 3/5 3/6 4/3 4/5 4/6",
        "2/5 3/4 3/5 3/6 4/3 4/5 4/6 5/2 5/3 5/4 5/6",
        "3/4 3/5 3/6 4/3 4/5 4/6 5/2 5/3 5/4 5/6",
    ];

    /// <summary>Who cuts everything into sixths is right where these can be dealt out too. So the others come three times as often.</summary>
    protected override PizzaShare Make(int level, Random random) => random.Pick(
    [
        .. from text in Levels[level - 1].Split(' ')
           let share = PizzaShare.Read(new() { question = text })
           from _ in Enumerable.Range(0, share.IsFair(Enumerable.Repeat(PizzaShare.MostSlices, share.Pizzas)) ? 1 : 3)
           select share,
    ]);
}
