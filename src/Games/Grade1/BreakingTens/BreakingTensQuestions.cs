using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>
/// Small numbers while the result is asked for, then larger ones. When the missing number first changes its place,
/// at level 3, the numbers are easy again. Something is always taken and something always left: an untouched label
/// is never right.
/// </summary>
[QuestionsFor("218", "Zovevide 10r", "Subtracting tens", Emblem = "racing-car")]
public sealed class BreakingTensQuestions : QuestionMaker<TensQuestion>
{
    protected override TensQuestion Make(int level, Random random)
    {
        // Each build asks for another number here, so every question is as likely as any other.
        if (level == 3)
        {
            TensQuestion[] all = [.. from tens in Enumerable.Range(3, 5) from taken in Enumerable.Range(1, tens - 1) select new TensQuestion(tens * 10, taken * 10)];
            return all[random.Next(all.Length)];
        }
        // Elsewhere the missing number is drawn first, so each is as likely as any other.
        var (fewest, most) = level == 1 ? (2, 6) : (5, 9);
        if (level == 5)
        {
            var missing = random.Between(fewest, most);
            return new(missing * 10, random.Between(1, missing - 1) * 10);
        }
        var part = random.Between(1, most - 1);
        var whole = random.Between(Math.Max(fewest, part + 1), most);
        return new(whole * 10, (level <= 2 ? whole - part : part) * 10);
    }

    protected override IEnumerable<ResponseQuestion> Write(TensQuestion question) => [BreakingTensRules.Write(question)];
}
