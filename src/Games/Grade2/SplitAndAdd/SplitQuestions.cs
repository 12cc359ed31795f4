using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>
/// 1: two numbers within 100. 2: three. 3: four. 4: four numbers, and their tens are to be found from the total. 5: the same with
/// their ones.
/// </summary>
/// <remarks>
/// The ones make new tens, so that the digits of both piles can't just be copied: at level 1 two times in three, later always.
/// Where a part is to be found they make one, two or three equally often, so that guessing how many wins a third.
/// </remarks>
[QuestionsFor("201", "Ruzovideva", "Addition by place value", Emblem = "robot")]
public sealed class SplitQuestions : QuestionMaker<ResponseQuestion_P201>
{
    protected override ResponseQuestion_P201 Make(int level, Random random)
    {
        var highest = level switch { 1 => 68, 2 => 58, _ => 99 };
        var newTens = random.Between(1, 3);
        bool Fits(int[] numbers)
        {
            var ones = numbers.Sum(RobotSum.HeadOf);
            return numbers.Distinct().Count() == numbers.Length && numbers.All(number => number % 10 > 0) && ones % 10 > 0
                && level switch
                {
                    1 => ones / 10 == Math.Min(newTens - 1, 1) && numbers.Sum() < 100,
                    2 or 3 => ones > 10,
                    _ => ones / 10 == newTens,
                };
        }

        var drawn = random.Until(
            draw => Enumerable.Range(0, RobotSum.RobotsAt(level)).Select(_ => draw.Between(11, highest)).ToArray(), Fits);
        var record = ResponseQuestion_P201.Of(drawn);
        var sum = RobotSum.Read(record, level);
        (record.question, record.answer) = (string.Join('+', drawn), $"{sum.Answer}");
        return record;
    }
}
