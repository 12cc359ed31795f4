using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>
/// Two digits, right beside a ten; then nearer to the middle between two tens; numbers up to 200, where every second that goes up ends
/// in 5; up to 1000; and at last those beside a hundred, where rounding may change every digit.
/// </summary>
/// <remarks>Up and down come equally often at every level, and no digit but the last tells which.</remarks>
[QuestionsFor("198", "Time Machine", "Rounding to ten", Emblem = "hourglass")]
public sealed class RoundingQuestions : QuestionMaker<int>
{
    public override bool IsToldByMiss => true;

    protected override int Make(int level, Random random)
    {
        var tens = level switch
        {
            1 or 2 => random.Between(1, 9),
            3 => random.Between(10, 19),
            4 => random.Between(20, 98),
            _ => random.Between(2, 9) * 10 + random.Pick([-1, 0]),
        };
        var isUp = random.Pick([true, false]);
        var ones = level switch
        {
            1 => isUp ? random.Between(8, 9) : random.Between(1, 2),
            2 => isUp ? random.Between(6, 7) : random.Between(3, 4),
            _ => isUp ? random.Pick([5, 5, 6, 7]) : random.Between(2, 4),
        };
        return tens * 10 + ones;
    }

    protected override IEnumerable<ResponseQuestion> Write(int number) => [Tens.Record(number)];

    /// <summary>The two tens at the ends of the rail.</summary>
    protected override IReadOnlyList<string> Choices(int number, int level, Random random) =>
        Tens.Read(Tens.Record(number)) is var asked ? [$"{asked.Lower}", $"{asked.Upper}"] : [];
}
