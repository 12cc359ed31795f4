using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>
/// Level 1 takes from numbers up to 70, level 2 from those up to 90. At level 3 another number is missing, or the first must be
/// built, and the numbers step back; level 4 does that up to 90, and level 5 asks for the number taken from. Something is always
/// taken and something always left: an untouched tray is never right.
/// </summary>
[QuestionsFor("218", "Zovevide 10r", "Subtracting tens", Emblem = "racing-car")]
public sealed class BreakingTensQuestions : QuestionMaker<TensQuestion>
{
    protected override TensQuestion Make(int level, Random random)
    {
        var (fewest, most) = level switch { 1 => (2, 7), 3 => (4, 8), _ => (5, 9) };
        if (level == 5)
        {
            var missing = random.Between(fewest, most);
            return new(missing * 10, random.Between(1, missing - 1) * 10);
        }
        // Every question is as likely as any other. Favouring large answers would favour "take one ten away".
        TensQuestion[] all =
        [
            .. from tens in Enumerable.Range(fewest, most - fewest + 1)
               from taken in Enumerable.Range(1, tens - 1)
               select new TensQuestion(tens * 10, taken * 10),
        ];
        return all[random.Next(all.Length)];
    }

    protected override IEnumerable<ResponseQuestion> Write(TensQuestion question) => [BreakingTensRules.Write(question)];
}
