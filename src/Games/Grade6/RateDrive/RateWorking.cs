using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>
/// Why an amount is right. The rate in its smallest whole numbers goes so many times into the target: 39 km/9 energy is 13 km/3 energy,
/// and 65 km is 5 times 13 km, so the ship needs 5 times 3 energy.
/// </summary>
/// <param name="Times">How often the smallest rate fits into the way; 0 where that can't be told.</param>
/// <param name="Step">How far the ship gets each time.</param>
/// <param name="Cost">What each time takes.</param>
/// <param name="Rates">As it was asked, and then in its smallest whole numbers where that differs.</param>
public sealed record RateWorking(int Times, int Step, int Cost, IReadOnlyList<string> Rates, string Target, string Amount)
{
    /// <returns>The question's own lines where they aren't written as "6 km/4 sec" and "18 km".</returns>
    public static RateWorking Of(RateQuestion question)
    {
        if (question.Rate.Split('/') is not [var made, var used]
            || ReadAmount(made) is not (var way, var unit) || ReadAmount(used) is not (var spent, var resource)
            || ReadAmount(question.Target) is not var (target, _) || way * question.Amount != target * spent)
            return new(0, 0, 0, [question.Rate], question.Target, "");
        var shared = Fraction.Gcd(way, spent);
        var (step, cost) = (way / shared, spent / shared);
        var times = target / step;
        return new(
            times, step, cost, shared == 1 ? [question.Rate] : [question.Rate, $"{step} {unit}/{(cost == 1 ? "" : $"{cost} ")}{resource}"],
            $"{times} × {step} = {question.Target}", $"{times} × {cost} = {question.Amount} {resource}");
    }

    /// <summary>"4 sec", or "fuel", which is one.</summary>
    public static (int Number, string Unit)? ReadAmount(string text) => text.Split(' ') switch
    {
        [var unit] => (1, unit),
        [var number, var unit] when WholeNumber.Read(number) is > 0 and var amount => (amount, unit),
        _ => null,
    };
}
