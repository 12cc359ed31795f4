using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Pack;

/// <summary>Writes a line as the voice must read it: numbers in words, and what it says wrong as it sounds.</summary>
public static partial class Reading
{
    private static readonly string[] Small =
    [
        "zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten", "eleven", "twelve", "thirteen", "fourteen",
        "fifteen", "sixteen", "seventeen", "eighteen", "nineteen",
    ];

    private static readonly string[] Tens = ["", "", "twenty", "thirty", "forty", "fifty", "sixty", "seventy", "eighty", "ninety"];

    /// <param name="respelled">How to write the words that the voice says wrong.</param>
    public static string Of(string line, IReadOnlyDictionary<string, string> respelled)
    {
        string Respell(Match word) => respelled.GetValueOrDefault(word.Value) ?? respelled.GetValueOrDefault(word.Value.ToLowerInvariant(), word.Value);
        line = Word().Replace(line.Replace('’', '\''), Respell);
        line = TheBeforeVowel().Replace(LetterA().Replace(line, "Ay"), "$1ee");
        return Number().Replace(line, number => InWords(number.Value.Replace(",", "")));
    }

    /// <summary>
    /// The voice misreads "3/4", "$0.75", "1:30" and "5 cm", spells out a word with a letter that it doesn't know, and passes over
    /// the minus of "10 - 3" or "-3".
    /// </summary>
    public static bool IsClear(string line) => line.Any(char.IsAsciiLetter) && !Unclear().IsMatch(line);

    private static string InWords(string number)
    {
        var parts = number.Split('.');
        var words = Whole(long.Parse(parts[0], CultureInfo.InvariantCulture));
        return parts.Length == 1 ? words : $"{words} point {string.Join(' ', parts[1].Select(digit => Small[digit - '0']))}";
    }

    private static string Whole(long number) => number switch
    {
        < 20 => Small[number],
        < 100 => With(Tens[number / 10], number % 10),
        < 1000 => With(Small[number / 100] + " hundred", number % 100),
        < 1_000_000 => With(Whole(number / 1000) + " thousand", number % 1000),
        _ => With(Whole(number / 1_000_000) + " million", number % 1_000_000),
    };

    private static string With(string words, long rest) => rest == 0 ? words : $"{words} {Whole(rest)}";

    [GeneratedRegex("[A-Za-z]+")]
    private static partial Regex Word();

    /// <summary>In "Compare A and B", not at a sentence's start.</summary>
    [GeneratedRegex(@"(?<=[a-z,] )A\b")]
    private static partial Regex LetterA();

    [GeneratedRegex(@"\b([Tt]h)e(?= (?!on(e|es|ce)\b|uni|us)[aeiouAEIOU])")]
    private static partial Regex TheBeforeVowel();

    /// <summary>A number that stands by itself. With a sign at it, as in "3/4" or "$5", it is read otherwise.</summary>
    [GeneratedRegex(@"(?<![\w$/:.,])(\d{1,3}(,\d{3}){1,2}|\d{1,9})(\.\d+)?(?![\w%/]|[:.,]\d)")]
    private static partial Regex Number();

    /// <summary>An unknown sign, a lonely minus, or a short form, which has no vowel.</summary>
    [GeneratedRegex(@"[^A-Za-z ,.?!:;'""()-]|(?<!\S)-|(?<![A-Za-z'])[b-df-hj-np-tv-xz]+(?![A-Za-z'])")]
    private static partial Regex Unclear();
}
