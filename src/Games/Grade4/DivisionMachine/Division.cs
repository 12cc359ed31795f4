using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>
/// A division with its quotient, which is taken apart into thousands, hundreds, tens and ones. Each part times the divisor gives
/// a product; these and the remainder add up to the dividend.
/// </summary>
public sealed record Division(int Dividend, int Divisor, int Quotient, int Remainder = 0) : IQuestion<ResponseQuestion_P306>
{
    private const int Least = 100, Most = 9999;

    /// <summary>What a digit is worth in each place.</summary>
    public static readonly int[] Units = [1000, 100, 10, 1];

    /// <summary>"1234/3 = 411 R 1"</summary>
    public string Text => $"{Dividend}/{Divisor} = {Quotient}{(Remainder > 0 ? $" R {Remainder}" : "")}";

    /// <summary>The built-in question of a level.</summary>
    public static Division BuiltIn(int level) => level <= 2 ? new(1234, 2, 617) : new(1234, 3, 411, 1);

    /// <summary>Throws over a division that can't be set; the host then says a kind word and leads back.</summary>
    /// <param name="mostTimes">The highest divisor whose products the wheels have.</param>
    public static Division Read(ResponseQuestion_P306 record, int mostTimes)
    {
        int[] numbers = [.. (record.question ?? "").Replace(" ", "").Split('/', '=', 'R').Select(Number)];
        var division = numbers is [var dividend, var divisor, var quotient, .. var rest] && rest.Length <= 1
            ? new Division(dividend, divisor, quotient, rest.FirstOrDefault())
            : null;
        return division is { Quotient: >= Least and <= Most } && division.Divisor >= 1 && division.Divisor <= mostTimes
            && division.Quotient * division.Divisor + division.Remainder == division.Dividend
                ? division
                : throw new FormatException($"The machine can't set {record.question}");

        static int Number(string digits) => int.Parse(digits, NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public ResponseQuestion_P306 ToRecord() => new() { question = Text, answer = $"{Dividend}" };

    /// <summary>What a digit of the quotient is worth: 400 is the part of 411 in the place of the hundreds.</summary>
    public int Part(int place) => Quotient / Units[place] % 10 * Units[place];

    public int Product(int place) => Part(place) * Divisor;

    /// <summary>A wheel offers multiples of this. An empty place offers some as well, and only 0 is right there.</summary>
    public int Step(int place) => Part(place) > 0 ? Part(place) : Units[place];

    public bool IsMadeBy(int products) => products + Remainder == Dividend;

    /// <summary>"1200 + ? + ? + 1" after two places, without the empty ones. Nothing before the first product.</summary>
    public string ShortSum(int places)
    {
        object[] parts = [.. Enumerable.Range(0, places).Select(Product).Where(product => product > 0)];
        return parts.Length == 0 ? "" : Sum([.. parts, .. Enumerable.Repeat("?", Units.Length - places)]);
    }

    /// <summary>"0 + 1200 + 30 + 3 + 1"</summary>
    public string Sum<T>(IEnumerable<T> parts) => string.Join(" + ", parts) + (Remainder > 0 ? $" + {Remainder}" : "");
}
