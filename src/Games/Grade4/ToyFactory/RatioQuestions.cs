using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>
/// Gears to nuts, in lowest terms, and three multiples of them. The terms go to 5, then to 7 and to 9, and are taken up to 5 times. At
/// the last two levels they go to 7 and to 9 again, but are taken 6 to 9 times.
/// </summary>
/// <remarks>Small terms leave no room between their multiples for a part that is wrong, so the later levels have none.</remarks>
[QuestionsFor("231", "Toy Factory", "Equivalent ratios", Emblem = "nut-and-bolt")]
public sealed class RatioQuestions : ToyQuestions
{
    protected override ResponseQuestion_Toy Make(int level, Random random)
    {
        var (lowest, highest) = level switch { 1 => (1, 5), 2 => (1, 7), 3 => (2, 9), 4 => (2, 7), _ => (3, 9) };
        var (gears, nuts) = random.Until(
            draw => (draw.Between(lowest, highest), draw.Between(lowest, highest)),
            pair => pair.Item1 != pair.Item2 && Fraction.Gcd(pair.Item1, pair.Item2) == 1);
        var times = random.Shuffled(Enumerable.Range(level < 4 ? 2 : 6, 4)).Take(ToyTable.Height).Order();
        string Row(int count) => $"{gears * count}{ToyPart.Gear}:{nuts * count}{ToyPart.Nut}";
        return ResponseQuestion_Toy.Of(Row(1), [.. times.Select(Row)]);
    }
}
