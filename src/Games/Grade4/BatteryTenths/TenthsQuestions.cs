using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>
/// Level 1: tenths as hundredths. Level 2: tenths and tenths. Level 3: tenths and up to nine hundredths. Level 4: tenths and more
/// hundredths than ten. Level 5: hundredths that make another tenth.
/// </summary>
[QuestionsFor(SumMachine.Planet, "Light the Lamp", "Adding tenths and hundredths", Emblem = "light-bulb")]
[Meant("different questions", "there are ten tenths in a whole")]
public sealed class SumQuestions : QuestionMaker<TenthsTask>
{
    protected override TenthsTask Make(int level, Random random) => level == 1
        ? new(new(random.Between(1, 10), 10))
        : random.Until(dice => Draw(level, dice), task => task.Sum < 1
            && (level < 5 || task.First.Numerator % 10 + task.Second!.Value.Numerator % 10 > 10));

    protected override IEnumerable<ResponseQuestion> Write(TenthsTask task) =>
        [new ResponseQuestion_P301 { question_param_1 = $"{task.First}", question_param_2 = $"{task.Second}", answer = $"{task.Sum}" }];

    protected override string Answer(TenthsTask task) => task.Second is null ? $"{task.First}" : $"{task.Sum}";

    protected override IReadOnlyList<string>? Choices(TenthsTask task, int level, Random random) =>
        level == 1 ? [.. task.Options(random).Select(option => $"{option}")] : null;

    private static TenthsTask Draw(int level, Random dice)
    {
        Fraction Tenths() => new(dice.Between(1, 8), 10);
        Fraction Hundredths(int lowest, int highest) => new(dice.Between(lowest, highest), 100);
        return level switch
        {
            2 => Split(tenths: dice.Between(2, 9)),
            3 => new(Tenths(), Hundredths(1, 9)),
            4 => new(Tenths(), Hundredths(11, 89)),
            _ => new(Hundredths(11, 88), Hundredths(11, 88)),
        };

        // The sum is drawn first, so that each comes equally often.
        TenthsTask Split(int tenths)
        {
            var first = dice.Between(1, tenths - 1);
            return new(new(first, 10), new Fraction(tenths - first, 10));
        }
    }
}

/// <summary>
/// Level 1: tenths on a road of tenths. Level 2: the same on one of hundredths, where 3/10 may be written 30/100. Level 3: hundredths
/// up to a half. Level 4: beyond it. Level 5: where a hundredth decides about the tenths, as in 0.07 and 0.69.
/// </summary>
[QuestionsFor(TestTrack.Planet, "Test Drive", "Fractions as decimals", Emblem = "bus")]
[Meant("different questions", "there are ten tenths in a whole")]
public sealed class DistanceQuestions : QuestionMaker<TenthsTask>
{
    protected override TenthsTask Make(int level, Random random) => new(level switch
    {
        1 => new Fraction(random.Between(1, 10), 10),
        2 => random.Between(1, 10) is var tenths && random.Pick([true, false]) ? new(tenths, 10) : new(tenths * 10, 100),
        3 => new(random.Between(1, 4) * 10 + random.Between(2, 8), 100),
        4 => new(random.Between(5, 9) * 10 + random.Between(2, 8), 100),
        _ => new(random.Pick([random.Between(2, 9), random.Between(1, 9) * 10 + random.Pick([-1, 1])]), 100),
    });

    protected override IEnumerable<ResponseQuestion> Write(TenthsTask task) =>
        [new ResponseQuestion_P301 { question = $"{task.First}", answer = task.First.ToDecimal() }];
}
