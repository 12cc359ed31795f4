using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>
/// 1: by twos, fives or tens from a round number to 120. 2: the same to 300. 3: by tens, twenties or hundreds from any number to 700.
/// 4: by fives, tens, 25s or 50s across a hundred. 5: across a hundred by threes, fours and bigger strides, with only two numbers
/// given.
/// </summary>
[QuestionsFor("197", "Vedovar Ev Aroror", "Counting sequences", Emblem = "rabbit-face")]
public sealed class PyramidQuestions : QuestionMaker<ResponseQuestion_P197>
{
    protected override ResponseQuestion_P197 Make(int level, Random random)
    {
        var (lowest, highest) = level switch { 1 => (2, 120), 2 => (102, 300), 3 => (101, 700), _ => (180, 1000) };
        var stride = random.Pick<int>(level switch
        {
            1 or 2 => [2, 5, 10],
            3 => [10, 20, 100],
            4 => [5, 10, 25, 50],
            _ => [3, 4, 20, 25, 50, 100],
        });
        bool Fits(int first) => (level is 3 or 5 || first % stride == 0) && (level < 4 || first / 100 != (first + 4 * stride) / 100);
        var first = random.Until(draw => draw.Between(lowest, highest - 4 * stride), Fits);
        var record = ResponseQuestion_P197.Counted(first, stride);
        var pyramid = Pyramid.Read(record, level);
        (record.question, record.answer) = (pyramid.Statement, string.Join(',', pyramid.Steps));
        return record;
    }
}
