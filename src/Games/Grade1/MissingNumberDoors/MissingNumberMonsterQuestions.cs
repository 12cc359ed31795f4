using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// One sentence, with the missing number at its end first and then anywhere: sums up to 10, sums with a part missing,
/// differences with a part missing, and both again up to 20.
/// </summary>
[QuestionsFor("245", "Missing Number Monster", "Finding the missing number", Emblem = "door")]
public sealed class MissingNumberMonsterQuestions : QuestionMaker<MissingNumberQuestion>
{
    protected override MissingNumberQuestion Make(int level, Random random)
    {
        var (lowest, highest) = level switch
        {
            1 => (2, 7),
            2 or 3 => (4, 10),
            _ => (11, 20),
        };
        var comesFirst = random.Next(2) == 0;
        // The answer is drawn first, so each is as likely as any other.
        if (level == 1 || (level is 3 or 5 && comesFirst))
        {
            var sum = random.Between(lowest, highest);
            var one = random.Between(1, sum - 1);
            return new("", level == 1 ? $"{one}+{sum - one}=?" : $"?-{one}={sum - one}", sum);
        }
        var missing = random.Between(1, highest - 1);
        var whole = random.Between(Math.Max(lowest, missing + 1), highest);
        var given = whole - missing;
        return new("", level is 3 or 5 ? $"{whole}-?={given}" : comesFirst ? $"?+{given}={whole}" : $"{given}+?={whole}", missing);
    }

    protected override IEnumerable<ResponseQuestion> Write(MissingNumberQuestion question) => [question.ToRecord()];

    protected override IReadOnlyList<string> Choices(MissingNumberQuestion question, int level, Random random) =>
        MissingNumberRules.Choices(question, random);
}
