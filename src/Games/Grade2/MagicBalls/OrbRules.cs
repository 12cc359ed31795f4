using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>How a planet's records become a row, and which of its orbs may be missing.</summary>
public static class OrbRules
{
    public const string SmallSums = "121", Sums = "110", Thousands = "132", Shapes = "116";

    /// <summary>All but neighbours in a row of five.</summary>
    private static readonly int[][] Apart = [[2, 4], [1, 4], [1, 3], [0, 4], [0, 3], [0, 2]];

    public static bool HasSixOrbs(string planet) => planet is Sums or Thousands;

    /// <summary>Six orbs are three numbers of two; else the levels up to 3 have three orbs, the others five.</summary>
    public static int OrbsAt(string planet, int level) => HasSixOrbs(planet) ? 6 : level <= 3 ? 3 : 5;

    /// <summary>The signs follow from the numbers: what grows was added to.</summary>
    public static OrbRow Read(ResponseQuestion_P110 record, string planet, int level)
    {
        Orb[] orbs = [.. record.Orbs.Take(OrbsAt(planet, level))];
        if (Array.Exists(orbs, orb => orb.Value < 0 || string.IsNullOrEmpty(orb.Color)))
            throw new FormatException($"Question {record.id} has an orb without a colour or a number");
        return new(orbs, SignsOf(orbs, planet, level));
    }

    /// <summary>The missing places, from left to right.</summary>
    public static int[] DrawGaps(string planet, int level, Random random)
    {
        if (OrbsAt(planet, level) == 3)
            return [random.Next(2)];
        var first = random.Next(3);
        return [first, random.Between(first == 2 ? 3 : 2, 4)];
    }

    /// <summary>The same in the oldest builds: up to level 3 the end of the row is missing.</summary>
    public static int[] DrawOldGaps(string planet, int level, Random random)
    {
        if (level > 3)
            return HasSixOrbs(planet) ? [.. random.Shuffled(Enumerable.Range(0, 6)).Take(2).Order()] : random.Pick(Apart);
        return HasSixOrbs(planet) ? [4, 5] : [2];
    }

    public static int OldChoicesAt(string planet, int level) => HasSixOrbs(planet) && level > 3 ? 5 : 6;

    private static string[] SignsOf(Orb[] orbs, string planet, int level)
    {
        if (planet == Shapes)
            return [.. orbs.Select(_ => "")];
        if (HasSixOrbs(planet))
            return ["", SignBetween(Number(0), Number(4)), "", "=", "", ""];
        if (level == 3)
            return ["=", SignBetween(orbs[1].Value, orbs[0].Value), ""];
        string[] signs = [SignBetween(orbs[0].Value, orbs[2].Value), "=", ""];
        return orbs.Length == 3 ? signs : [.. signs[..2], SignBetween(orbs[2].Value, orbs[4].Value), "=", ""];

        int Number(int place) => int.Parse(orbs[place].Number + orbs[place + 1].Number, CultureInfo.InvariantCulture);
    }

    private static string SignBetween(int first, int result) => first > result ? "-" : "+";
}
