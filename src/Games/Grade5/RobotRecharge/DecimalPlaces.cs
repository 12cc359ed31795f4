using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.RobotRecharge;

/// <summary>
/// The place to which each level rounds. Numbers are written with three whole digits and four decimals, as the wheels show them.
/// </summary>
public static class DecimalPlaces
{
    public const int Decimals = 4, Digits = 3 + Decimals;

    public static Fraction At(int level) => level switch
    {
        1 => 10,
        2 => 100,
        3 => new Fraction(1, 10),
        4 => new Fraction(1, 100),
        _ => new Fraction(1, 1000),
    };

    public static string Write(Fraction number) =>
        ((decimal)number.Numerator / number.Denominator).ToString("000.0000", CultureInfo.InvariantCulture);

    public static RoundingRecord Record(Fraction number, int level) =>
        new() { question = Write(number), answer = Write(number.RoundedTo(At(level))) };
}
