using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>So much sand is wanted, and these cards are dealt.</summary>
/// <param name="Text">The amount as the child reads it: "350", "1,250" or "550-220".</param>
public sealed record SandOrder(string Text, int Amount, IReadOnlyList<int> Cards) : IQuestion<ResponseQuestion_P107>
{
    public const int FewestCards = 3, MostCards = 6;

    /// <summary>One for each level. The first is the tutorial's.</summary>
    public static IReadOnlyList<SandOrder> BuiltIn { get; } =
    [
        Of("350", 260, 90, 10),
        Of("420", 130, 290, 200, 10, 120, 180),
        Of("600", 260, 130, 210, 60, 210, 20),
        Of("550-220", 150, 70, 110, 10, 100, 20),
        Of("790+60", 170, 20, 660, 410, 420, 220),
    ];

    public bool IsSum => !Text.All(sign => char.IsAsciiDigit(sign) || sign == ',');

    public static SandOrder Of(string text, params IReadOnlyList<int> cards) => new(text, ValueOf(text), cards);

    /// <exception cref="FormatException">The amount can't be worked out, or a card bears no whole number.</exception>
    public static SandOrder Read(ResponseQuestion_P107 record)
    {
        var cards = record.answer_options.Where((option, i) => i < FewestCards || !string.IsNullOrEmpty(option));
        return Of(record.question ?? "", [.. cards.Select(card => int.Parse(card ?? "", CultureInfo.InvariantCulture))]);
    }

    public ResponseQuestion_P107 ToRecord() => new()
    {
        difficulty = "1", question = Text, answer = string.Join('+', Solution()),
        answer_options = [.. Cards.Select(card => $"{card}")],
    };

    public static long Total(IEnumerable<int> cards) => cards.Sum(card => (long)card);

    public bool IsRight(IEnumerable<int> chosen) => Total(chosen) == Amount;

    /// <summary>0 for the smallest card. Equal cards have the same rank.</summary>
    public int Rank(int card) => Cards.Count(other => other < card);

    /// <summary>The first two or three cards that make the amount, the smallest first. None where it takes more, or only one.</summary>
    public IReadOnlyList<int> Solution()
    {
        var cards = Cards.Order().ToArray();
        for (var first = 0; first < cards.Length; first++)
            for (var second = first + 1; second < cards.Length; second++)
            {
                var missing = (long)Amount - cards[first] - cards[second];
                if (missing == 0)
                    return [cards[first], cards[second]];
                if (missing > 0 && cards.Skip(second + 1).Any(card => card == missing))
                    return [cards[first], cards[second], (int)missing];
            }
        return [];
    }

    /// <summary>Every choice of cards that makes the amount.</summary>
    public IEnumerable<int[]> Ways() =>
        Enumerable.Range(1, (1 << Cards.Count) - 1)
            .Select(choice => Cards.Where((_, i) => (choice >> i & 1) == 1).ToArray())
            .Where(IsRight);

    /// <summary>A comma in a number is for the eye. A fraction is cut off.</summary>
    private static int ValueOf(string text) => Arithmetic.Evaluate(text.Replace(",", "")).Whole;
}
