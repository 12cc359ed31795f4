using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>How the digit that decides is spread: so many steps from halfway, up and down equally often.</summary>
/// <param name="Nearest">1 draws a 4 or a 5.</param>
/// <param name="Farthest">4 draws a 1 or an 8.</param>
/// <param name="HasNine">The digit before it is a 9, so going up changes more than that one.</param>
public readonly record struct RoundingDraw(int Nearest, int Farthest, bool HasNine = false)
{
    /// <summary>A number that is rounded to multiples of a unit. What lies behind the deciding digit tells nothing.</summary>
    /// <param name="heads">How many whole units it may hold.</param>
    public int Draw(Random random, int unit, (int From, int To) heads)
    {
        var steps = random.Between(Nearest, Farthest);
        var decider = random.Pick([5 - steps, 4 + steps]);
        var head = random.Between(heads.From, heads.To);
        return (HasNine ? head / 10 * 10 + 9 : head) * unit + decider * (unit / 10) + random.Next(unit / 10);
    }
}
