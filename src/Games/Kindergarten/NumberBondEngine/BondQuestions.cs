using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>
/// First the right part is missing, up to 5; then the left one, up to 7; then both are picked from three numbers, up to 8 and up
/// to 10; at last both slots come filled, and the pair is to be found among five numbers. Just one pair makes the total.
/// </summary>
[QuestionsFor("282", "Ridide Diduvur", "Number bonds to 10", Emblem = "battery")]
public sealed class BondQuestions : QuestionMaker<Bond>
{
    private static readonly (int Lowest, int Highest)[] Totals = [(2, 5), (4, 7), (5, 8), (7, Bond.Highest), (8, Bond.Highest)];

    /// <summary>For trying things out: small numbers in any slot, drawn until the engine can be mended.</summary>
    public static Bond Dummy(Random random) => random.Until(
        dice =>
        {
            var (total, left) = (dice.Between(3, 5), dice.Between(0, 5));
            var right = dice.Until(again => again.Between(0, 5), number => number == Bond.Empty || number != left);
            var first = dice.Between(1, 5);
            return new Bond(total, left, right, [first, .. dice.Shuffled(Enumerable.Range(1, 4).Except([first]))[..2]]);
        },
        bond => bond.Solutions.Any());

    protected override Bond Make(int level, Random random)
    {
        // Drawn first, so that neither the smallest number nor the biggest is right, or left over, more often than another.
        var placeBySize = random.Next(3);
        return random.Until(dice => Draw(level, dice), bond =>
            bond.Solutions.Count() == 1 && !bond.IsRight
            && (bond.IsFilled
                ? placeBySize == 0 || !AreEndsThePair(bond)
                : bond.Tray.Count(number => number < OddOneOut(bond)) == placeBySize));
    }

    protected override string Identity(Bond bond) => $"{bond.Total} {bond.Left} {bond.Right} {string.Join(' ', bond.Tray.Order())}";

    protected override string Answer(Bond bond) => bond.IsFilled ? Name(bond.Solution) : $"{OddOneOut(bond)}";

    protected override IReadOnlyList<string> Choices(Bond bond, int level, Random random) =>
        bond.IsFilled ? [.. bond.Pairs.Skip(1).Select(Name)] : [.. bond.Tray.Select(number => $"{number}")];

    private static Bond Draw(int level, Random random)
    {
        var total = random.Between(Totals[level - 1].Lowest, Totals[level - 1].Highest);
        // A missing part is offered beside the total and its neighbour; a pair is hidden among numbers that could all be parts.
        var numbers = random.Shuffled(Enumerable.Range(1, level <= 2 ? total + 1 : total - 1));
        if (level <= 2)
        {
            var given = random.Between(1, total - 1);
            return level == 1
                ? new(total, given, Bond.Empty, numbers[..3], Slot.Left)
                : new(total, Bond.Empty, given, numbers[..3], Slot.Right);
        }
        return level < 5 ? new(total, Bond.Empty, Bond.Empty, numbers[..3]) : new(total, numbers[3], numbers[4], numbers[..3]);
    }

    /// <summary>The one number that goes in, or where two do, the one that stays on the tray.</summary>
    private static int OddOneOut(Bond bond) =>
        bond.Locked is { } given ? bond.Total - bond[given] : bond.Tray.Sum() - bond.Total;

    /// <summary>Left to chance, the smallest and the biggest of five numbers would make the total far too often.</summary>
    private static bool AreEndsThePair(Bond bond)
    {
        int[] numbers = [bond.Left, bond.Right, .. bond.Tray];
        return numbers.Min() + numbers.Max() == bond.Total;
    }

    private static string Name((int Left, int Right) pair) => $"{pair.Left}+{pair.Right}";
}
