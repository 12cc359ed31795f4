using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>A fraction times a whole number, as "1/2x2", and three expressions. The first is the right one.</summary>
public sealed class ResponseQuestion_P217 : ResponseQuestion
{
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];
}

/// <param name="Whole">Multiplies the fraction.</param>
/// <param name="Runes">Expressions such as "1x2/2". Only the first equals the question.</param>
public sealed partial record RuneQuestion(Fraction Fraction, int Whole, IReadOnlyList<string> Runes) : IQuestion<ResponseQuestion_P217>
{
    public string Text => $"{Fraction.Numerator}/{Fraction.Denominator}x{Whole}";

    /// <summary>The question with the right rune: "2/3 × 4 = (2 × 4)/3".</summary>
    public string Solved => With(Runes[0]);

    public Fraction Product => new(Fraction.Numerator * Whole, Fraction.Denominator);

    /// <summary>One fraction bar below all of the product, so that it can't be read as 1 × 2/2.</summary>
    public static string Write(string rune) => Expression().Match(rune) is { Success: true } parts
        ? $"[frac]{Sums.Write(parts.Groups["top"].Value)}[over]{parts.Groups["bottom"].Value}[/frac]"
        : Sums.Write(rune);

    /// <exception cref="FormatException">It asks for no product, or not exactly one rune has its value.</exception>
    public static RuneQuestion Read(ResponseQuestion_P217 record)
    {
        string[] runes = [.. record.answer_options.Select(rune => rune ?? "")];
        var parts = Asked().Match(record.question ?? "");
        if (parts.Success && Number("b") > 0)
        {
            var question = new RuneQuestion(new(Number("a"), Number("b")), Number("c"), runes);
            if (runes.Index().All(rune => HasValue(rune.Item, out var isRight) && isRight == (rune.Index == 0)))
                return question;

            bool HasValue(string rune, out bool isRight)
            {
                var hasValue = Arithmetic.TryEvaluate(rune, out var value);
                isRight = value == question.Product;
                return hasValue;
            }
        }
        throw new FormatException($"\"{record.question}\" opens no door");

        int Number(string part) => int.Parse(parts.Groups[part].Value, CultureInfo.InvariantCulture);
    }

    /// <summary>The question beside this rune, with "=" or "≠" between them.</summary>
    public string With(string rune) => $"{Sums.Write(Text + (rune == Runes[0] ? "=" : "!="))} {Write(rune)}";

    public ResponseQuestion_P217 ToRecord() => new() { question = Text, difficulty = "1", answer_options = [.. Runes] };

    [GeneratedRegex(@"^(?<a>\d{1,2})/(?<b>\d{1,2})x(?<c>\d{1,2})$")]
    private static partial Regex Asked();

    [GeneratedRegex(@"^(?<top>\d+x\d+)/(?<bottom>\d+)$")]
    private static partial Regex Expression();
}
