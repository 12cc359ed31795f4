using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade1.SpyHeights.SpyHeightsRules;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>
/// Levels 1 to 5: pick the shortest or the longest; put three in order; do both; do both with unlike things; pick both ends
/// and then order. The row is shuffled on the stage, and never stands in the order that is asked for.
/// </summary>
[QuestionsFor("213", "Rivudadi Spy", "Ordering by height", Emblem = "magnifier")]
[Meant("different questions", "there are four shapes and two directions, and the row is dealt anew each time")]
public sealed class SpyHeightsQuestions : QuestionMaker<ResponseQuestion_P213>
{
    public static ResponseQuestion_P213 Question(int level, bool longest, bool ascending, IEnumerable<int> shapes)
    {
        var (pick, heights) = level == 2 ? ("", "") : level >= 5 ? (PickBoth, "1,3") : longest ? (PickLongest, "3") : (PickShortest, "1");
        var (up, down) = level >= 5 ? (OrderUp, OrderDown) : (ArrangeUp, ArrangeDown);
        var (order, direction) = level < 2 ? ("", "") : ascending ? (up, "1") : (down, "0");
        return new()
        {
            question_1 = pick, answer_option_1 = heights, question_2 = order, answer_option_2 = direction,
            question_shapes = string.Join(',', shapes.Take(level < 4 ? 1 : Slots)),
        };
    }

    protected override ResponseQuestion_P213 Make(int level, Random random) =>
        Question(level, longest: random.Next(2) == 0, ascending: random.Next(2) == 0, random.Shuffled(Enumerable.Range(0, ShapeCount)));

    protected override string Answer(ResponseQuestion_P213 question) => $"{question.question_1} {question.question_2}".Trim();
}
