using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>A shape on the field.</summary>
/// <param name="Corner">The upper left cell of its box.</param>
/// <param name="Offer">The button that it comes from.</param>
public readonly record struct LaidShape(FarmShape Shape, Cell Corner, int Offer)
{
    public IEnumerable<Cell> Block => Corner.Block(Shape.Width, Shape.Height);
}

/// <summary>Finds out how a field can get an area.</summary>
public static class FarmPlan
{
    /// <summary>So many choices of shapes are tried, and so many places for each: a question never holds up the game.</summary>
    private const int MostChoices = 50, MostTries = 20_000;

    /// <summary>With as few shapes as can be; null where it can't be done.</summary>
    /// <param name="area">That is still missing.</param>
    /// <param name="taken">Cells on which nothing can be laid.</param>
    public static IReadOnlyList<LaidShape>? Find(IReadOnlyList<FarmOffer> offers, int area, int side, IEnumerable<Cell> taken)
    {
        var free = Bits(default(Cell).Block(side, side)) & ~Bits(taken);
        return Choices(offers, area)
            .Where(counts => counts.Zip(offers, (count, offer) => count * (offer.Shape?.Cells ?? 0)).Sum() <= BitOperations.PopCount(free))
            .OrderBy(counts => counts.Sum())
            .Take(MostChoices)
            .Select(counts => Lay([.. counts.SelectMany((count, i) => Enumerable.Repeat(i, count))], offers, side, free))
            .FirstOrDefault(laid => laid is not null);
    }

    /// <summary>How many of each offer have this area together.</summary>
    public static IEnumerable<int[]> Choices(IReadOnlyList<FarmOffer> offers, int area)
    {
        if (area < 0 || offers.Count == 0)
            return area == 0 ? [[]] : [];
        var (shape, count) = offers[0];
        var each = shape?.Area ?? 0;
        return from used in Enumerable.Range(0, each == 0 ? 1 : Math.Min(count, area / each) + 1)
            from others in Choices([.. offers.Skip(1)], area - used * each)
            select (int[])[used, .. others];
    }

    private static LaidShape[]? Lay(int[] chosen, IReadOnlyList<FarmOffer> offers, int side, ulong free)
    {
        var laid = chosen.Select(offer => new LaidShape(offers[offer].Shape!.Value, default, offer))
            .OrderByDescending(piece => piece.Shape.Cells).ThenBy(piece => piece.Offer).ToArray();
        var tries = 0;
        return LayFrom(0, free) ? laid : null;

        bool LayFrom(int next, ulong left)
        {
            if (next == laid.Length)
                return true;
            var shape = laid[next].Shape;
            // Equal shapes come in order, or each arrangement would be tried many times.
            var first = next > 0 && laid[next - 1].Offer == laid[next].Offer ? Bit(laid[next - 1].Corner) + 1 : 0;
            for (var row = 0; row <= side - shape.Height; row++)
                for (var column = 0; column <= side - shape.Width; column++)
                {
                    var corner = new Cell(column, row);
                    if (Bit(corner) < first)
                        continue;
                    if (++tries > MostTries)
                        return false;
                    var block = Bits(corner, shape);
                    if ((block & ~left) != 0)
                        continue;
                    laid[next] = laid[next] with { Corner = corner };
                    if (LayFrom(next + 1, left & ~block))
                        return true;
                }
            return false;
        }
    }

    private static int Bit(Cell cell) => cell.Row * FarmOrder.LargeSide + cell.Column;

    private static ulong Bits(Cell corner, FarmShape shape)
    {
        var (row, block) = ((1UL << shape.Width) - 1 << Bit(corner), 0UL);
        for (var i = 0; i < shape.Height; i++)
            block |= row << i * FarmOrder.LargeSide;
        return block;
    }

    private static ulong Bits(IEnumerable<Cell> cells) => cells.Aggregate(0UL, (bits, cell) => bits | 1UL << Bit(cell));
}
