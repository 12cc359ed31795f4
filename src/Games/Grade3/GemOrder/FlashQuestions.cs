using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>
/// 1: up to 10 gems to count. 2: digits to 12. 3: digits from 8 to 20, past the ten. 4: number words to twenty. 5: words
/// between gems to count, so each number must be known by its name and by its amount.
/// </summary>
[Meant("different questions", "up to 20 there are only 18 runs of four numbers, and 7 that gems can show")]
[QuestionsFor(FlashScene.Planet, "Gem Order", "Order of numbers", Emblem = "mouse-face")]
public sealed class FlashQuestions : QuestionMaker<NumberRun>
{
    protected override NumberRun Make(int level, Random random) => new(level switch
    {
        1 => random.Between(1, 7),
        2 => random.Between(0, 9),
        3 => random.Between(8, 17),
        4 => random.Between(1, 17),
        _ => random.Between(5, 10),
    });
}
