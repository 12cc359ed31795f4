using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>
/// 1: x and its boundary are read off. 2: two of these, also below zero. 3: a multiple of x, so the boundary has to be worked out.
/// 4: two of these, also below zero. 5: the other side has to be worked out first.
/// <para>No x is multiplied by a negative number, so the sign never turns.</para>
/// </summary>
[QuestionsFor(InequalityScene.Planet, "Signal Search", "Inequalities", Emblem = "television")]
public sealed class InequalityQuestions : QuestionMaker<IReadOnlyList<Inequality>>
{
    protected override IReadOnlyList<Inequality> Make(int level, Random random)
    {
        var count = level is 1 or 3 ? 1 : 2;
        var boundaries = random.Shuffled(Enumerable.Range(2, 11)).Take(count).ToArray();
        // One of two lies below zero, either of them.
        if (count == 2)
            boundaries[random.Next(2)] *= -1;
        return [.. boundaries.Select(boundary => One(level, boundary, random))];
    }

    protected override IEnumerable<ResponseQuestion> Write(IReadOnlyList<Inequality> asked) => [Inequality.ToRecord(asked)];

    protected override string Answer(IReadOnlyList<Inequality> asked) => string.Join(' ', asked.Select(each => each.Answer));

    private static Inequality One(int level, int boundary, Random random)
    {
        var (isGreater, times) = (random.Next(2) == 0, random.Between(2, level == 5 ? 6 : 9));
        var sign = isGreater ? '>' : '<';
        var other = times * boundary;
        var more = random.Between(2, 15);
        return new(level switch
        {
            1 or 2 => $"x {sign} {boundary}",
            3 or 4 => $"{times}x{sign}{other}",
            _ when random.Next(2) == 0 => $"{times}x{sign}{other - more}+{more}",
            _ => $"{times}x{sign}{other + more}-{more}",
        }, isGreater, boundary);
    }
}
