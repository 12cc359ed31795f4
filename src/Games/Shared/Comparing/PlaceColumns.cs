using System.Globalization;

namespace Tolvik.Games.Shared;

/// <summary>Two numbers written so that equal places stand below each other: "0.450" and "0.500", " 980" and "1020".</summary>
/// <param name="Deciding">The first place that differs; null where none does.</param>
public sealed record PlaceColumns(string Upper, string Lower, int? Deciding)
{
    public static PlaceColumns Of(Fraction upper, Fraction lower, int leastDecimals)
    {
        var (one, other) = ((decimal)upper.Numerator / upper.Denominator, (decimal)lower.Numerator / lower.Denominator);
        var decimals = Math.Max(Decimals(upper.ToDecimal()), Decimals(lower.ToDecimal()));
        var format = $"F{Math.Max(leastDecimals, decimals)}";
        var (above, below) = (one.ToString(format, CultureInfo.InvariantCulture), other.ToString(format, CultureInfo.InvariantCulture));
        var length = Math.Max(above.Length, below.Length);
        (above, below) = (above.PadLeft(length), below.PadLeft(length));
        var same = above.Zip(below).TakeWhile(pair => pair.First == pair.Second).Count();
        return new(above, below, same < length ? same : null);
    }

    public static int Decimals(string number) => number.Split('.') is [_, var behind] ? behind.Length : 0;
}
