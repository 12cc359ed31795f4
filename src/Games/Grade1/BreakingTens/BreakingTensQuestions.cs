using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>
/// Small numbers while the result is asked for, then larger ones. When the missing number first changes its place,
/// at level 3, the numbers are easy again. Something is always taken and something always left: an untouched label
/// is never right.
/// </summary>
[QuestionsFor("218", "Zovevide 10r", "Subtracting tens")]
public sealed class BreakingTensQuestions : QuestionMaker<TensQuestion>
{
    protected override TensQuestion Make(int level, Random random)
    {
        var (fewest, most) = level switch
        {
            1 => (2, 6),
            3 => (3, 7),
            _ => (5, 9),
        };
        // The missing number is drawn first, so each is as likely as any other.
        if (level == 5)
        {
            var missing = random.Between(fewest, most);
            return new(missing * 10, random.Between(1, missing - 1) * 10);
        }
        var part = random.Between(1, most - 1);
        var whole = random.Between(Math.Max(fewest, part + 1), most);
        // At level 3 one build asks for what is left, another for what is taken.
        var isLeft = level <= 2 || (level == 3 && random.Next(2) == 0);
        return new(whole * 10, (isLeft ? whole - part : part) * 10);
    }

    protected override IEnumerable<ResponseQuestion> Write(TensQuestion question) => [BreakingTensRules.Write(question)];
}
