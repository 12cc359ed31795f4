using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>
/// An amount with its unit, such as 2000 g, exact in any unit of its family. The metric units, those of feet and those of pounds are
/// families apart: school turns none into another.
/// </summary>
public readonly partial record struct Quantity(Fraction Amount, string Unit)
{
    private static readonly (string Unit, Fraction Size)[][] Families =
    [
        [("mm", 1), ("cm", 10), ("m", 1000), ("km", 1_000_000)],
        [("in", 1), ("ft", 12), ("yd", 36)],
        [("g", 1), ("kg", 1000)],
        [("oz", 1), ("lb", 16)],
        [("mℓ", 1), ("ℓ", 1000)],
        [("pt", 1), ("q", 2), ("gal", 8)],
        [("sec", 1), ("min", 60), ("hr", 3600)],
    ];

    /// <summary>The units that this one can be turned into, from the smallest, itself included.</summary>
    public IEnumerable<string> Family => FamilyOf(Unit).Select(static unit => unit.Unit);

    /// <summary>"2000g", "2.5 kg", "1 1/2 hr". Litres may have a plain l, as in "ml".</summary>
    public static Quantity Parse(string text)
    {
        if (Written().Match(text) is { Success: true } parts && Fraction.TryParse(parts.Groups["amount"].Value, out var amount))
        {
            var unit = parts.Groups["unit"].Value;
            unit = unit is "l" or "ml" ? unit.Replace('l', 'ℓ') : unit;
            if (FamilyOf(unit).Length > 0)
                return new(amount, unit);
        }
        throw new FormatException($"\"{text}\" is no quantity");
    }

    /// <summary>As much in another unit of its family.</summary>
    public Quantity In(string unit)
    {
        var sizes = FamilyOf(Unit).ToDictionary();
        return sizes.TryGetValue(unit, out var size)
            ? new((Amount * (sizes[Unit] / size).Reduced).Reduced, unit)
            : throw new ArgumentException($"{Unit} can't be turned into {unit}", nameof(unit));
    }

    public bool IsAsMuchAs(Quantity other) => Family.Contains(other.Unit) && other.In(Unit).Amount == Amount;

    /// <summary>
    /// A record's quantities as children read them: "800mℓ" is "800 ml", and "3 q" are "3 qt". Most units are signs, the same in all
    /// languages; those of time are words.
    /// </summary>
    public static string Shown(string text)
    {
        text = Quarts().Replace(MissingGap().Replace(text, " "), "qt").Replace("mℓ", "ml").Replace("ℓ", "L");
        return Thousands.Write(TimeUnits().Replace(text, static unit => Localiser.Translate(unit.Value)));
    }

    /// <summary>As children write it: "2.5 kg".</summary>
    public override string ToString() => $"{Amount.ToDecimal()} {Unit}";

    private static (string Unit, Fraction Size)[] FamilyOf(string unit) =>
        Array.Find(Families, family => Array.Exists(family, other => other.Unit == unit)) ?? [];

    [GeneratedRegex(@"^\s*(?<amount>[0-9][0-9./ ]*?)\s*(?<unit>[a-zℓ]+)\s*$")]
    private static partial Regex Written();

    [GeneratedRegex("(?<=[0-9])(?=[a-zℓ])")]
    private static partial Regex MissingGap();

    [GeneratedRegex(@"\bq\b")]
    private static partial Regex Quarts();

    [GeneratedRegex(@"\b(sec|min|hr)\b")]
    private static partial Regex TimeUnits();
}
