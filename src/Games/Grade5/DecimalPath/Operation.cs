using System.Globalization;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>What a stone does to the number: "x10", "÷10^2", "+0.04". Counted in decimals, so 0.1 and 0.2 are 0.3.</summary>
/// <param name="Power">0 where none is written.</param>
public readonly record struct Operation(char Sign, decimal Number, int Power = 0)
{
    /// <summary>The number that it works with: 100 for 10^2.</summary>
    private decimal Operand => Power == 0 ? Number : Enumerable.Repeat(Number, Power).Aggregate((a, b) => a * b);

    /// <summary>Without powers: "÷100".</summary>
    public string Plain => $"{Sign}{Write(Operand)}";

    public static Operation Parse(string text) => text[1..].Split('^') is [var number, var power]
        ? new(text[0], Read(number), int.Parse(power, CultureInfo.InvariantCulture))
        : new(text[0], Read(text[1..]));

    /// <summary>Throws over what is no plain decimal number.</summary>
    public static decimal Read(string? number) =>
        decimal.Parse(number ?? "", NumberStyles.AllowDecimalPoint | NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    /// <summary>As a child writes it: without noughts at the end.</summary>
    public static string Write(decimal number) => number.ToString("0.################", CultureInfo.InvariantCulture);

    public decimal From(decimal number) => Sign switch
    {
        'x' => number * Operand,
        '÷' => number / Operand,
        '+' => number + Operand,
        '-' => number - Operand,
        _ => throw new FormatException($"\"{Sign}\" is no operation"),
    };

    public override string ToString() => Power == 0 ? Plain : $"{Sign}{Write(Number)}^{Power}";
}
