using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>
/// A length that is to be dialled in the other unit of its pair. The four windows are read as one number of four digits: feet are
/// dialled as inches, inches as feet and inches with two digits each, metres as centimetres, and centimetres as hundredths of a metre.
/// </summary>
public sealed record Conversion(Quantity Given) : IQuestion<ResponseQuestion_P230>
{
    public const int Windows = 4;

    private const int Hundred = 100, InchesPerFoot = 12, MostFeet = 19, HighestDialled = 9999;

    /// <summary>In the order of the displays that name the windows.</summary>
    public static IReadOnlyList<string> Units { get; } = ["ft", "in", "m", "cm"];

    public string Unit => Given.Unit;

    /// <summary>The larger unit of the pair, and as much in the smaller one.</summary>
    public (Quantity Large, Quantity Small) Pair => IsInFeet ? (Given.In("ft"), Given.In("in")) : (Given.In("m"), Given.In("cm"));

    /// <summary>What the windows show when they are right.</summary>
    public int Answer => Unit == "in" ? Hundred * (Small / InchesPerFoot) + Small % InchesPerFoot : Small;

    /// <summary>Also a translation key.</summary>
    public string Prompt => Unit switch
    {
        "ft" => "How many inches?",
        "in" => "How many feet and inches?",
        "m" => "How many centimeters?",
        _ => "How many meters?",
    };

    private bool IsInFeet => Unit is "ft" or "in";

    private int Small => Pair.Small.Amount.Whole;

    public static Conversion Of(int amount, string unit) => new(new Quantity(amount, unit));

    /// <summary>Up to 19 feet and 19 inches can be dialled, and 9999 of anything else.</summary>
    public int HighestDigit(int window) => Unit == "in" && window % 2 == 0 ? 1 : 9;

    /// <exception cref="FormatException">The unit is unknown, or the windows can't show the answer.</exception>
    public static Conversion Read(ResponseQuestion_P230 record)
    {
        var (first, second) = (Number(record.answer_1), Number(record.answer_2));
        Quantity? given = record.question_unit switch
        {
            "ft" => new Quantity(first, "in").In("ft"),
            "in" => new Quantity(first * InchesPerFoot + second, "in"),
            "m" => new Quantity(first, "cm").In("m"),
            "cm" => new Quantity(first, "m").In("cm"),
            _ => null,
        };
        return given is { } length && new Conversion(length) is { CanBeDialled: true } conversion
            ? conversion
            : throw new FormatException($"Nobody can dial {record.answer_1} {record.answer_1_unit} {record.answer_2} {record.answer_2_unit}");
    }

    /// <summary>As the record keeps what was dialled: "24 in", "2 ft, 6 in", "3.45 m".</summary>
    public string Write(int dialled) => Unit switch
    {
        "ft" => $"{dialled} in",
        "m" => $"{dialled} cm",
        "cm" => $"{new Fraction(dialled, Hundred).ToDecimal()} m",
        _ when dialled % Hundred == 0 => $"{dialled / Hundred} ft",
        _ => $"{dialled / Hundred} ft, {dialled % Hundred} in",
    };

    public ResponseQuestion_P230 ToRecord()
    {
        var isMixed = Unit == "in";
        return new()
        {
            difficulty = "1", answer = "0", question = Given.Amount.ToDecimal(), question_unit = Unit,
            answer_1 = Unit switch
            {
                "in" => $"{Answer / Hundred}",
                "cm" => $"{Answer / Hundred}.{Answer % Hundred:00}",
                _ => $"{Answer}",
            },
            answer_1_unit = Unit switch { "ft" => "in", "in" => "ft", "m" => "cm", _ => "m" },
            answer_2 = isMixed ? $"{Answer % Hundred}" : "0",
            answer_2_unit = isMixed ? "in" : "",
        };
    }

    private bool CanBeDialled => Pair.Small.Amount is { IsWhole: true } && Small is > 0 and <= HighestDialled
        && (Unit != "in" || Answer / Hundred <= MostFeet);

    private static Fraction Number(string? text) => Fraction.TryParse(text, out var number) ? number : 0;
}
