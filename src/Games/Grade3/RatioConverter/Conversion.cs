namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>
/// One amount is to become another: "2000g:2kg", or only the units, as in "cm:m". The ratio a:b says that a of the left unit are as
/// much as b of the right one.
/// </summary>
/// <param name="Options">The ratios to choose from, the right one first.</param>
public sealed record Conversion(string Left, string Right, string LeftUnit, string RightUnit, IReadOnlyList<string> Options)
{
    /// <summary>Longer signs come first: "2kg" are no grams.</summary>
    public static IReadOnlyList<string> Units { get; } = ["kg", "gal", "pt", "mℓ", "km", "cm", "in", "ft", "yd", "g", "q", "ℓ", "m"];

    public string Ratio => Options[0];

    /// <summary>What the ratio says: "1000 g = 1 kg".</summary>
    public string Statement => $"{LeftShare} = {RightShare}";

    public string LeftShare => $"{Ratio.Split(':')[0]} {LeftUnit}";

    public string RightShare => $"{Ratio.Split(':')[^1]} {RightUnit}";

    /// <summary>Throws over a question that the machine can't show; the host then says a kind word and leads back.</summary>
    public static Conversion Read(ResponseQuestion_P239 record)
    {
        if (record.question?.Split(':') is not [var left, var right, ..] || UnitIn(left) is not { } from || UnitIn(right) is not { } to
            || string.IsNullOrWhiteSpace(record.answer))
            throw new FormatException($"Question {record.id} asks for \"{record.answer}\" in \"{record.question}\"");
        string?[] options = [record.answer, record.answer_option_1, record.answer_option_2, record.answer_option_3];
        return new(Spaced(left, from), Spaced(right, to), from, to, [.. options.Select(option => (option ?? "").Replace('/', ':'))]);
    }

    public static string? UnitIn(string side) => Units.FirstOrDefault(side.Contains);

    private static string Spaced(string side, string unit) =>
        side.EndsWith(unit) ? $"{side[..^unit.Length].Trim()} {unit}".Trim() : side;
}
