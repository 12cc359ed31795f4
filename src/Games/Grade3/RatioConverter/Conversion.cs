using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>
/// One amount is to become another: "2000g:2kg", or only the units, as in "cm:m". The ratio a:b says that a of the left unit are as
/// much as b of the right one.
/// </summary>
/// <param name="Options">The ratios to choose from, the right one first.</param>
public sealed record Conversion(string Left, string Right, string LeftUnit, string RightUnit, IReadOnlyList<string> Options)
{
    /// <summary>The units that the machine knows. Longer signs come first, so that "2kg" isn't read as grams.</summary>
    public static IReadOnlyList<string> Units { get; } = ["kg", "gal", "pt", "mℓ", "km", "cm", "in", "ft", "yd", "g", "q", "ℓ", "m"];

    public string Ratio => Options[0];

    /// <summary>What one of the ratios says, and whether it is so: "1000 g = 1 kg", "100 g ≠ 1 kg".</summary>
    public string Claim(string ratio) => $"{LeftOf(ratio)} {(ratio == Ratio ? "=" : "≠")} {RightOf(ratio)}";

    /// <summary>Throws over a question that the machine can't show; the host then says a kind word and leads back.</summary>
    public static Conversion Read(ResponseQuestion_P239 record)
    {
        if (record.question?.Split(':') is not [var left, var right, ..] || UnitIn(left) is not { } from || UnitIn(right) is not { } to
            || string.IsNullOrWhiteSpace(record.answer))
            throw new FormatException($"Question {record.id} asks for \"{record.answer}\" in \"{record.question}\"");
        return new(Spaced(left, from), Spaced(right, to), from, to,
            [.. record.answer_options.Prepend(record.answer).Select(option => (option ?? "").Replace('/', ':'))]);
    }

    /// <summary>How many times the right side of a ratio its left side is; null where nobody turns the one unit into the other.</summary>
    public Fraction? Compare(string ratio)
    {
        var (left, right) = (Quantity.Parse(LeftOf(ratio)), Quantity.Parse(RightOf(ratio)));
        return left.Family.Contains(RightUnit) ? left.In(RightUnit).Amount / right.Amount : null;
    }

    public static string? UnitIn(string side) => Units.FirstOrDefault(side.Contains);

    public string LeftOf(string ratio) => $"{ratio.Split(':')[0]} {LeftUnit}";

    public string RightOf(string ratio) => $"{ratio.Split(':')[^1]} {RightUnit}";

    private static string Spaced(string side, string unit) =>
        side.EndsWith(unit) ? $"{side[..^unit.Length].Trim()} {unit}".Trim() : side;
}
