using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The fields that are shown after a mistake.</summary>
public static class Solution
{
    private const int LargestArea = 20;

    /// <summary>Areas from 1 to 20.</summary>
    private static readonly Field[] ByArea = Parse(
        "- - 3 - -", "- 3 3 - -", "- - 234 - -", "- 3 234 - -", "- 3 234 3 -",
        "- 234 234 - -", "- 234 234 3 -", "- 234 234 24 -", "- 234 234 234 -", "3 234 234 234 -",
        "24 234 234 234 -", "234 234 234 234 -", "234 234 234 234 3", "234 234 234 234 24", "- 12345 12345 12345 -",
        "3 12345 12345 12345 -", "- 12345 0123456 12345 -", "3 12345 0123456 12345 -", "3 12345 0123456 12345 3",
        "2345 2345 2345 2345 2345");

    /// <summary>Perimeters from 4 to 24, all that are even.</summary>
    private static readonly Field[] ByPerimeter = Parse(
        "- - 3 - -", "- 3 3 - -", "- - 234 - -", "- 234 234 - -", "- 1234 1234 - -", "- 12345 12345 - -",
        "- 012345 012345 - -", "- 0123456 0123456 - -", "12345 12345 12345 12345 3", "12345 12345 12345 12345 24",
        "12345 12345 0123456 12345 12345");

    private static readonly Field[] ByBoth = Parse(
        "- 3 3 - -", "- - 234 - -", "- 23 23 - -", "- - 2345 - -", "- 234 23 - -", "- - 12345 - -",
        "- 234 234 - -", "- - 123456 - -", "- 2345 234 - -", "- - 0123456 - -", "- 1234 1234 - -");

    public static Field For(FenceOrder order, Random random)
    {
        Field[] fields = [.. Fields(order)];
        return fields[random.Next(fields.Length)];
    }

    /// <summary>All fields that fit the order. The list is empty if no field does.</summary>
    public static IEnumerable<Field> Fields(FenceOrder order)
    {
        var known = order switch { { Area: null } => ByPerimeter, { Perimeter: null } => ByArea, _ => ByBoth };
        var fitting = known.Where(order.IsMetBy).ToArray();
        return fitting.Length > 0 ? fitting : Built(order);
    }

    /// <summary>A field that fits the order and has all that is dug. It may lie anywhere on the land. Null where none is known.</summary>
    public static Field? Around(FenceOrder order, Field dug)
    {
        var land = Field.Land(1);
        return (from shift in new Cell(-land.Columns, -land.Rows).Block(2 * land.Columns, 2 * land.Rows)
                orderby Math.Abs(shift.Column) + Math.Abs(shift.Row)
                from field in Fields(order)
                let plots = field.Plots.Select(plot => new Cell(plot.Column + shift.Column, plot.Row + shift.Row)).ToArray()
                where plots.All(land.Has) && !dug.Plots.Except(plots).Any()
                select new Field(plots)).FirstOrDefault();
    }

    /// <summary>Works a field out where none is written down above.</summary>
    private static IEnumerable<Field> Built(FenceOrder order)
    {
        if (order.Area is not { } area)
            return [];
        var wanted = order.IsMore ? Math.Max(area, LargestArea) + 1 : area;
        return Enumerable.Range(2, FenceOrder.LargestPerimeter / 2 - 1).Select(half => order.Perimeter ?? 2 * half).Distinct()
            .Select(perimeter => Field.Of(wanted, perimeter)).OfType<Field>().Take(1);
    }

    private static Field[] Parse(params IEnumerable<string> fields) => [.. fields.Select(Field.Parse)];
}
