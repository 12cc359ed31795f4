using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Games.Shared;

/// <summary>An amount of money, counted in whole cents.</summary>
public readonly partial record struct Money(int Cents)
{
    /// <summary>"23.37", as it stands without its sign.</summary>
    public string Digits => string.Create(CultureInfo.InvariantCulture, $"{Cents / 100}.{Cents % 100:00}");

    /// <summary>"$5", "50¢" or "$1.50".</summary>
    public string Short => Cents % 100 == 0 ? $"${Cents / 100}" : Cents < 100 ? $"{Cents}¢" : $"{this}";

    /// <summary>For a voice: "23", "Dollars", "37", "Cents".</summary>
    public IEnumerable<string> Spoken
    {
        get
        {
            var (dollars, cents) = (Cents / 100, Cents % 100);
            if (dollars > 0)
                yield return $"{dollars}";
            if (dollars > 0)
                yield return dollars == 1 ? "Dollar" : "Dollars";
            if (cents == 0 && dollars > 0)
                yield break;
            yield return $"{cents}";
            yield return cents == 1 ? "Cent" : "Cents";
        }
    }

    /// <summary>"$23.37", "$3" or "0.90".</summary>
    public static Money Parse(string? text) => Written().Match(text ?? "") is { Success: true } parts
        ? new(100 * Number(parts.Groups["dollars"].Value) + Number(parts.Groups["cents"].Value))
        : throw new FormatException($"\"{text}\" is no amount of money");

    public override string ToString() => $"${Digits}";

    private static int Number(string digits) => digits.Length == 0 ? 0 : int.Parse(digits, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^\$?(?<dollars>[0-9]{1,6})(\.(?<cents>[0-9]{2}))?$")]
    private static partial Regex Written();
}
