using System.Globalization;

namespace Tolvik.Games.Grade1.SpyHeights;

public enum Direction { Ascend, Descend }

/// <summary>How the spy's jump to the next object ends.</summary>
public enum Jump
{
    Lands,

    /// <summary>It is too high: he knocks against it.</summary>
    Bumps,

    /// <summary>It is too low: he steps on air.</summary>
    Overshoots,
}

/// <param name="Wanted">The heights that may be picked, 0 being the shortest. None at level 2.</param>
/// <param name="Shapes">One for each slot.</param>
public sealed record SpyQuestion(int Level, int[] Wanted, Direction Direction, int[] Shapes)
{
    public int PicksNeeded => Level >= 5 ? Wanted.Length : Math.Min(1, Wanted.Length);

    public bool AsksForOrder => Level >= 2;
}

/// <summary>Three objects of the heights 0, 1 and 2 are picked from, and put in order as a stair for the spy.</summary>
public static class SpyHeightsRules
{
    public const int Slots = 3, ShapeCount = 4, Shortest = 0, Longest = 2;

    public const string PickShortest = "Identify the Shortest Object", PickLongest = "Identify the Longest Object";
    public const string PickBoth = "Identify the Longest and Shortest Object";
    public const string ArrangeUp = "Arrange the Objects by Ascending Order", ArrangeDown = "Arrange the Objects by Descending Order";
    public const string OrderUp = "Order Shapes By Ascending Order", OrderDown = "Order Shapes By Descending Order";

    /// <param name="before">Holds where the record names no direction.</param>
    /// <returns>Null for a question that can't be played.</returns>
    public static SpyQuestion? Read(ResponseQuestion_P213 record, int level, Direction before = Direction.Ascend)
    {
        level = Math.Clamp(level, 1, 5);
        int[] wanted = level == 2 ? [] : [.. Numbers(record.answer_option_1).Select(rank => rank - 1).Distinct()];
        var shapes = Numbers(record.question_shapes);
        if (level < 4 || shapes.Length < Slots)
            shapes = [shapes[0], shapes[0], shapes[0]];
        if (wanted.Any(height => height is < Shortest or > Longest) || shapes.Any(shape => shape is < 0 or >= ShapeCount))
            return null;
        var direction = (level == 1 ? record.answer_option_1 : record.answer_option_2, level) switch
        {
            ("1", _) => Direction.Ascend,
            ("3", 1) or ("0", > 1) => Direction.Descend,
            _ => before,
        };
        return new(level, wanted, direction, shapes);
    }

    /// <summary>The height that belongs in a slot.</summary>
    public static int HeightFor(int slot, Direction direction) => direction == Direction.Ascend ? slot : Longest - slot;

    /// <summary>One jump for each object that the spy tries: the first that doesn't land is the last.</summary>
    public static IEnumerable<Jump> Run(IEnumerable<int> row, Direction direction)
    {
        foreach (var (slot, height) in row.Index())
        {
            var needed = HeightFor(slot, direction);
            yield return height == needed ? Jump.Lands : height < needed ? Jump.Overshoots : Jump.Bumps;
            if (height != needed)
                yield break;
        }
    }

    public static bool IsInOrder(IEnumerable<int> row, Direction direction) => Run(row, direction).All(jump => jump == Jump.Lands);

    /// <summary>Reads numbers with commas between them. Anything else counts as -1.</summary>
    private static int[] Numbers(string? list) =>
        [.. (list ?? "").Split(',').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : -1)];
}
