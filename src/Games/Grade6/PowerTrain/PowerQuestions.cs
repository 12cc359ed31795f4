using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>
/// 1: what a power comes to, mostly a small one. 2: its exponent. 3: its base, so a root. 4 and 5: exponent and base again, with a
/// number added or taken away.
/// </summary>
[QuestionsFor(PowerScene.Planet, "Power Train", "Exponents", Emblem = "bullet-train")]
public sealed class PowerQuestions : QuestionMaker<PowerQuestions.Cargo>
{
    private const int HighestBase = 12, HighestValue = 1000, HighestAtFirst = 260;

    /// <summary>The level says what is missing.</summary>
    public sealed record Cargo(PowerSum Sum, Missing Missing);

    protected override Cargo Make(int level, Random random)
    {
        var exponent = random.Between(2, PowerSum.MostFactors);
        var power = level == 1
            ? Power(Math.Min(exponent, random.Between(2, PowerSum.MostFactors)), HighestAtFirst, random)
            : Power(exponent, HighestValue, random);
        return new(level > 3 ? Joined(power, random) : power, PowerSum.MissingAt(level));
    }

    protected override IEnumerable<ResponseQuestion> Write(Cargo question) => [question.Sum.ToRecord()];

    protected override string Answer(Cargo question) => $"{question.Sum.Find(question.Missing)}";

    protected override IReadOnlyList<string> Choices(Cargo question, int level, Random random) =>
        [.. question.Sum.Offer(question.Missing, random).Select(number => $"{number}")];

    /// <summary>The exponent is drawn before the base, or nearly all powers would be squares.</summary>
    private static PowerSum Power(int exponent, int highest, Random random)
    {
        var powers = Enumerable.Range(2, HighestBase - 1).Select(number => new PowerSum(number, exponent, (int)Math.Pow(number, exponent)));
        return random.Pick([.. powers.Where(power => power.Value <= highest)]);
    }

    private static PowerSum Joined(PowerSum power, Random random)
    {
        var (isSum, isPowerFirst) = (random.Next(2) == 0, random.Next(2) == 0);
        // What is left is never below 1.
        var number = isSum ? random.Between(2, 30) : isPowerFirst ? random.Between(1, Math.Min(30, power.Value - 1)) : power.Value + random.Between(1, 30);
        return power with
        {
            Sign = isSum ? "+" : "-", Number = number, IsPowerFirst = isPowerFirst,
            Value = isSum ? power.Value + number : Math.Abs(power.Value - number),
        };
    }
}
