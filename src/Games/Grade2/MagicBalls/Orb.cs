using System.Globalization;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A colour's letter and the number on it; where orbs have shapes, the number is a shape's code.</summary>
public readonly record struct Orb(string Color, string Number)
{
    public const string Colors = "BYGPOR";

    /// <summary>Stands in a record for an orb that its row doesn't have.</summary>
    public static Orb None { get; } = new("0", "0");

    public int Value => int.TryParse(Number, CultureInfo.InvariantCulture, out var value) ? value : -1;

    /// <summary>Two colours poured together; null where they make none of the six. A colour with itself stays as it is.</summary>
    public static string? Mix(string? color, string? other) => string.Concat(((string[])[color ?? "", other ?? ""]).Order()) switch
    {
        "RY" => "O",
        "BY" => "G",
        "BR" => "P",
        [var one, var two] when one == two => $"{one}",
        _ => null,
    };

    /// <summary>The colours that were poured together; the colour itself where it isn't mixed.</summary>
    public static string PartsOf(string color) => color switch
    {
        "O" => "RY",
        "G" => "BY",
        "P" => "BR",
        _ => color,
    };

    /// <summary>How its colour is mixed, as a term; null for a colour that isn't.</summary>
    public string? Mixture => Color switch
    {
        "O" => "Red and yellow make orange",
        "G" => "Blue and yellow make green",
        "P" => "Red and blue make purple",
        _ => null,
    };

    /// <summary>As the older records keep it: "Y7".</summary>
    public override string ToString() => Color + Number;
}
