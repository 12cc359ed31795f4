using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Games.Shared;

/// <summary>
/// An exact number that keeps the terms it was written in: 2/4 stays 2/4 until it is <see cref="Reduced"/>. Equality and
/// order go by value, so 2/4 == 1/2; <see cref="HasTermsOf"/> tells the two apart. Terms that outgrow an int throw.
/// </summary>
public readonly partial record struct Fraction : IComparable<Fraction>
{
    // Kept one less, so that the default is 0/1.
    private readonly int denominatorLessOne;

    public Fraction(int numerator, int denominator)
    {
        if (denominator == 0)
            throw new DivideByZeroException($"{numerator}/0 is no number");
        (Numerator, denominatorLessOne) = checked((numerator * Math.Sign(denominator), Math.Abs(denominator) - 1));
    }

    /// <summary>Carries the sign.</summary>
    public int Numerator { get; }

    public int Denominator => denominatorLessOne + 1;

    /// <summary>The 1 of 1 3/4, the −1 of −1 3/4.</summary>
    public int Whole => Numerator / Denominator;

    /// <summary>What is left beside the <see cref="Whole"/>, with the same sign.</summary>
    public Fraction Rest => new(Numerator % Denominator, Denominator);

    public bool IsWhole => Numerator % Denominator == 0;

    /// <summary>In lowest terms.</summary>
    public Fraction Reduced => Over(Denominator / Gcd(Numerator, Denominator));

    public bool IsReduced => HasTermsOf(Reduced);

    /// <summary>Reads "3", "3/4", "1 3/4", "0.75" and each of them after a minus.</summary>
    public static Fraction Parse(string? text) =>
        TryParse(text, out var fraction) ? fraction : throw new FormatException($"\"{text}\" is no fraction");

    public static bool TryParse(string? text, out Fraction fraction)
    {
        fraction = default;
        if (Written().Match(text ?? "") is not { Success: true, Groups: var parts })
            return false;
        long Number(string name) => parts[name].Success ? long.Parse(parts[name].ValueSpan, CultureInfo.InvariantCulture) : 0;
        var denominator = parts["lower"].Success ? Number("lower") : (long)Math.Pow(10, parts["decimals"].Length);
        var numerator = Number("whole") * denominator + Number("upper") + Number("decimals");
        if (denominator == 0 || numerator > int.MaxValue)
            return false;
        fraction = new((int)(parts["minus"].Success ? -numerator : numerator), (int)denominator);
        return true;
    }

    /// <summary>The greatest common divisor.</summary>
    public static int Gcd(int a, int b) => b == 0 ? Math.Abs(a) : Gcd(b, a % b);

    /// <summary>The least common multiple.</summary>
    public static int Lcm(int a, int b) => a == 0 ? 0 : Math.Abs(checked(a / Gcd(a, b) * b));

    /// <summary>The same value in other parts: 1/2 over 8 is 4/8. Throws where they don't come out even.</summary>
    public Fraction Over(int denominator) => Math.DivRem((long)Numerator * denominator, Denominator) is (var numerator, 0)
        ? new(checked((int)numerator), denominator)
        : throw new ArgumentException($"{this} can't be written over {denominator}", nameof(denominator));

    public bool HasTermsOf(Fraction other) => Numerator == other.Numerator && Denominator == other.Denominator;

    public int CompareTo(Fraction other) => ((long)Numerator * other.Denominator).CompareTo((long)other.Numerator * Denominator);

    public bool Equals(Fraction other) => CompareTo(other) == 0;

    public override int GetHashCode() => HashCode.Combine(Reduced.Numerator, Reduced.Denominator);

    /// <summary>The nearest multiple of a step, such as 10 or 1/10. Half way goes up.</summary>
    public Fraction RoundedTo(Fraction step)
    {
        var (number, one) = ((long)Numerator * step.Denominator, (long)Denominator * step.Numerator);
        var (steps, rest) = Math.DivRem(2 * number + one, 2 * one);
        return (checked((int)(rest < 0 ? steps - 1 : steps)) * step).Reduced;
    }

    /// <summary>In its own terms: "7/4", "8/4"; over 1 just "3".</summary>
    public override string ToString() => Denominator == 1 ? Digits(Numerator) : $"{Digits(Numerator)}/{Digits(Denominator)}";

    /// <summary>With the wholes taken out: "1 3/4", "2", "2/4".</summary>
    public string ToMixed() => IsWhole ? Digits(Whole) : Whole == 0 ? ToString() : $"{Digits(Whole)} {(Numerator < 0 ? -Rest : Rest)}";

    /// <summary>"0.75", without noughts at the end. What never ends is rounded to nine places.</summary>
    public string ToDecimal() => ((decimal)Numerator / Denominator).ToString("0.#########", CultureInfo.InvariantCulture);

    public static implicit operator Fraction(int whole) => new(whole, 1);

    /// <summary>For places and sizes, never for judging.</summary>
    public static explicit operator float(Fraction a) => (float)a.Numerator / a.Denominator;

    public static Fraction operator -(Fraction a) => new(checked(-a.Numerator), a.Denominator);

    /// <summary>Over the least common denominator, as a child writes it before reducing: 1/4 + 1/4 is 2/4.</summary>
    public static Fraction operator +(Fraction a, Fraction b)
    {
        var common = Lcm(a.Denominator, b.Denominator);
        return new(checked(a.Over(common).Numerator + b.Over(common).Numerator), common);
    }

    public static Fraction operator -(Fraction a, Fraction b) => a + -b;

    /// <summary>Not reduced: 2/3 × 3/5 is 6/15.</summary>
    public static Fraction operator *(Fraction a, Fraction b) => checked(new(a.Numerator * b.Numerator, a.Denominator * b.Denominator));

    public static Fraction operator /(Fraction a, Fraction b) => a * new Fraction(b.Denominator, b.Numerator);

    public static bool operator <(Fraction a, Fraction b) => a.CompareTo(b) < 0;

    public static bool operator >(Fraction a, Fraction b) => b < a;

    public static bool operator <=(Fraction a, Fraction b) => !(b < a);

    public static bool operator >=(Fraction a, Fraction b) => !(a < b);

    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    [GeneratedRegex("""
        ^\s* (?<minus>[-−])?
        ( ((?<whole>[0-9]{1,9})\s+)? (?<upper>[0-9]{1,9}) \s*/\s* (?<lower>[0-9]{1,9})
        | (?<whole>[0-9]{1,9}) (\.(?<decimals>[0-9]{1,9}))? ) \s*$
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Written();
}
