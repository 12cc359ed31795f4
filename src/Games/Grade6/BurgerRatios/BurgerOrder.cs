using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>
/// One question: a ratio of two or three ingredients, and a burger that was begun. Both lists have a place for each of the
/// three buttons; an ingredient that isn't asked for has the term 0.
/// </summary>
public sealed class BurgerOrder
{
    public const int Buttons = 3;

    /// <summary>
    /// At this level the adaptive questions store the begun pieces of the last ingredient in the field of the second one.
    /// </summary>
    private const int LastIsSecond = 2;

    private BurgerOrder(int[] terms, int[] begun)
    {
        (Terms, Begun) = (terms, begun);
        Slots = [.. Enumerable.Range(0, Buttons).Where(slot => terms[slot] > 0)];
    }

    public IReadOnlyList<int> Terms { get; }

    public IReadOnlyList<int> Begun { get; }

    /// <summary>The buttons whose ingredients are asked for.</summary>
    public IReadOnlyList<int> Slots { get; }

    /// <summary>Where the button's ingredient stands in the order, from 0; -1 if it isn't asked for.</summary>
    public int PlaceOf(int slot) => Slots.Contains(slot) ? Slots.Count(other => other < slot) : -1;

    /// <summary>The ratio in lowest terms.</summary>
    public IReadOnlyList<int> Lowest => LowestOf(Terms);

    /// <summary>The smallest right burger that holds all begun pieces has so many times the lowest terms.</summary>
    public int Lots => LotsFor(Begun);

    /// <summary>The pieces of the smallest right burger.</summary>
    public IReadOnlyList<int> Smallest => [.. Lowest.Select(term => term * Lots)];

    /// <summary>As the adaptive build reads it. Two ingredients stand on the outer buttons.</summary>
    public static BurgerOrder Read(ResponseQuestion_Burger record, int level)
    {
        var (first, second, third) = (Number(record.patty), Number(record.greens), Number(record.cheese));
        var (begun, begunSecond, begunThird) = (Number(record.preset_patty), Number(record.preset_greens), Number(record.preset_cheese));
        return Checked(record, third == 0 ? [first, 0, second] : [first, second, third],
            level == LastIsSecond ? [begun, 0, begunSecond] : [begun, begunSecond, begunThird], third == 0 ? 2 : Buttons);
    }

    /// <summary>As the older builds read it: the scene or the level says whether there is a third ingredient.</summary>
    public static BurgerOrder ReadEarly(ResponseQuestion_Burger record, bool hasThree) => Checked(record,
        [Number(record.greens), Number(record.patty), hasThree ? Number(record.cheese) : 0],
        [Number(record.preset_greens), Number(record.preset_patty), hasThree ? Number(record.preset_cheese) : 0], hasThree ? Buttons : 2);

    /// <summary>Any multiple of the ratio is right.</summary>
    public bool IsRight(IReadOnlyList<int> pieces) =>
        Slots.All(slot => pieces[slot] > 0 && pieces[slot] * Terms[Slots[0]] == pieces[Slots[0]] * Terms[slot]);

    /// <summary>An ingredient that is still missing for the smallest right burger that holds these pieces; null if none is.</summary>
    public int? Missing(IReadOnlyList<int> pieces) =>
        Slots.Where(slot => pieces[slot] < LotsFor(pieces) * Lowest[slot]).Cast<int?>().FirstOrDefault();

    /// <summary>
    /// The ingredients of which there are too many or too few for the right burger that is most like this one. That holds what was begun.
    /// </summary>
    public IEnumerable<int> Mistaken(IReadOnlyList<int> pieces)
    {
        var lots = Enumerable.Range(Lots, Math.Max(1, pieces.Max()))
            .MinBy(times => Slots.Sum(slot => Math.Abs(pieces[slot] - times * Lowest[slot])));
        return Slots.Where(slot => pieces[slot] != lots * Lowest[slot]);
    }

    /// <summary>Writes a ratio, such as 2 : 3, of the ingredients that are asked for.</summary>
    public string Write(IReadOnlyList<int> amounts, string colon = " : ") => string.Join(colon, Slots.Select(slot => amounts[slot]));

    public static int[] LowestOf(IReadOnlyList<int> amounts)
    {
        var factor = Math.Max(1, amounts.Aggregate(0, Fraction.Gcd));
        return [.. amounts.Select(amount => amount / factor)];
    }

    private int LotsFor(IReadOnlyList<int> pieces) =>
        Math.Max(1, Slots.Max(slot => (pieces[slot] + Lowest[slot] - 1) / Lowest[slot]));

    private static BurgerOrder Checked(ResponseQuestion_Burger record, int[] terms, int[] begun, int ingredients) =>
        terms.Count(term => term > 0) == ingredients && terms.Concat(begun).All(amount => amount >= 0)
            ? new(terms, begun)
            : throw new FormatException($"Order {record.id} can't be filled");

    private static int Number(string? text) =>
        string.IsNullOrEmpty(text) ? 0 : int.Parse(text, NumberStyles.Number, CultureInfo.InvariantCulture);
}
