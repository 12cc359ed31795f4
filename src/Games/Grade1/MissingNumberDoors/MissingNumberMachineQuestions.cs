using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// Plus undoes minus: two sentences about the same three numbers. 1: up to three are taken away, within 10. 2: any number is.
/// 3: the number added or taken away is missing. 4 and 5: the last two again, within 20.
/// </summary>
[QuestionsFor("242", "Missing Number Machine", "Adding and subtracting belong together", Emblem = "key")]
public sealed class MissingNumberMachineQuestions : QuestionMaker<MissingNumberQuestion>
{
    protected override MissingNumberQuestion Make(int level, Random random)
    {
        var (lowest, highest) = level switch
        {
            1 => (2, 10),
            2 or 3 => (5, 10),
            _ => (11, 20),
        };
        // The answer is drawn first, and from the whole range: were it mostly small, it would mostly be the smallest key.
        var left = random.Between(1, highest - 1);
        var whole = random.Between(Math.Max(lowest, left + 1), level == 1 ? Math.Min(highest, left + 3) : highest);
        var taken = whole - left;
        return level switch
        {
            1 or 2 or 4 => new($"{whole}-{taken}=?", $"?+{taken}={whole}", left),
            _ => new($"{taken}+?={whole}", $"{whole}-?={taken}", left),
        };
    }

    protected override IReadOnlyList<string> Choices(MissingNumberQuestion question, int level, Random random) =>
        MissingNumberRules.Choices(question, random);
}
