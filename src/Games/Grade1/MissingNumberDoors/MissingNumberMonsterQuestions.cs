using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// One sentence. 1: up to three more or fewer, within 10, and the result is missing. 2: a part of a sum is missing.
/// 3: a part of a difference is. 4 and 5: the last two again, within 20.
/// </summary>
[QuestionsFor("245", "Missing Number Monster", "Finding the missing number", Emblem = "door")]
public sealed class MissingNumberMonsterQuestions : QuestionMaker<MissingNumberQuestion>
{
    protected override MissingNumberQuestion Make(int level, Random random)
    {
        if (level == 1)
            return CountOnOrBack(random);
        var (lowest, highest) = level <= 3 ? (4, 10) : (11, 20);
        var (isDifference, comesFirst) = (level is 3 or 5, random.Next(2) == 0);
        // The answer is drawn first, and from the whole range: were it mostly small, it would mostly be the smallest key.
        var missing = random.Between(1, isDifference ? highest : highest - 1);
        if (isDifference && (missing == highest || (comesFirst && missing >= lowest)))
        {
            var taken = random.Between(1, missing - 1);
            return new("", $"?-{taken}={missing - taken}", missing);
        }
        var whole = random.Between(Math.Max(lowest, missing + 1), highest);
        var given = whole - missing;
        return new("", isDifference ? $"{whole}-?={given}" : comesFirst ? $"?+{given}={whole}" : $"{given}+?={whole}", missing);
    }

    private static MissingNumberQuestion CountOnOrBack(Random random)
    {
        var result = random.Between(1, 10);
        var start = random.Until(draw => draw.Between(result - 3, result + 3), number => number != result && number is >= 1 and <= 10);
        return new("", start < result ? $"{start}+{result - start}=?" : $"{start}-{start - result}=?", result);
    }

    protected override IReadOnlyList<string> Choices(MissingNumberQuestion question, int level, Random random) =>
        MissingNumberRules.Choices(question, random);
}
