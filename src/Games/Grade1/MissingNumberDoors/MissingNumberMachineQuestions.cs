using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// Plus undoes minus: two sentences about the same three numbers. The result is asked for first, then the number added
/// or taken away; up to 6, up to 10 and up to 20.
/// </summary>
[QuestionsFor("242", "Missing Number Machine", "Adding and subtracting belong together", Emblem = "key")]
public sealed class MissingNumberMachineQuestions : QuestionMaker<MissingNumberQuestion>
{
    protected override MissingNumberQuestion Make(int level, Random random)
    {
        var (lowest, highest) = level switch
        {
            1 => (3, 6),
            2 or 3 => (5, 10),
            _ => (11, 20),
        };
        // The answer is drawn first, so each is as likely as any other.
        var left = random.Between(1, highest - 1);
        var whole = random.Between(Math.Max(lowest, left + 1), highest);
        var taken = whole - left;
        return level switch
        {
            1 or 2 or 4 => new($"{whole}-{taken}=?", $"?+{taken}={whole}", left),
            _ => new($"{taken}+?={whole}", $"{whole}-?={taken}", left),
        };
    }

    protected override IEnumerable<ResponseQuestion> Write(MissingNumberQuestion question) => [question.ToRecord()];

    protected override IReadOnlyList<string> Choices(MissingNumberQuestion question, int level, Random random) =>
        MissingNumberRules.Choices(question, random);
}
