using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>How the oldest builds set out their clocks. All wrong clocks of a question show the same minute.</summary>
public static class TappingRules
{
    public static ClockDeal Deal(string planet, ClockTime right, int level, Random random)
    {
        var (count, minute) = planet switch
        {
            "145" => (level == 1 ? 2 : 4, 30 * random.Next(2)),
            "146" => (level == 1 ? 2 : 4, level is 3 or 5 ? 30 : 0),
            _ => (level switch { 1 => 2, 2 or 3 => 3, _ => 4 }, level is 1 or 3 ? 0 : 30),
        };
        var countsTo24 = planet == "146" && level is 2 or 4;
        return ClockDeal.Of(right, count, random, dice =>
            new(dice.Until(draw => countsTo24 ? draw.Between(0, 23) : draw.Between(1, 12), hour => hour != right.Hour), minute));
    }

    /// <summary>Dials lose their numbers as the levels rise: the second clock first, then all.</summary>
    public static DialNumbers Numbers(string planet, int level, int place) => level switch
    {
        > 3 => DialNumbers.Twelve,
        > 1 when planet == "145" || place == 1 => DialNumbers.Quarters,
        _ => DialNumbers.All,
    };
}
