using System.Globalization;
using System.Text.Json.Nodes;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>A number and its factor pairs, each written once: 6 has "1 x 6" and "2 x 3".</summary>
public sealed record FactorNumber(int Value, IReadOnlyList<string> Pairs)
{
    public static FactorNumber Of(int value) => new(value, [.. SmallFactors(value).Select(factor => $"{factor} x {value / factor}")]);

    public static int CountPairs(int value) => SmallFactors(value).Count();

    /// <summary>From 1 up to the number itself.</summary>
    public IEnumerable<int> Factors => Enumerable.Range(1, Value).Where(factor => Value % factor == 0);

    /// <summary>The smaller one of each pair.</summary>
    private static IEnumerable<int> SmallFactors(int value) =>
        Enumerable.Range(1, (int)Math.Sqrt(value)).Where(factor => value % factor == 0);
}

/// <summary>One question: two numbers, the coins with factor pairs of both and of neither, and the greatest common factor.</summary>
public sealed record FactorOrder(FactorNumber Left, FactorNumber Right, IReadOnlyList<string> Choices, string Answer)
{
    /// <summary>Coins on the tray, and pairs on a box.</summary>
    public const int MostChoices = 8, MostPairs = 4;

    /// <summary>Higher numbers would be more than the stage can stack.</summary>
    private const int HighestNumber = 200;

    /// <param name="wrong">Coins with pairs of neither number.</param>
    public static FactorOrder Of(int left, int right, params IEnumerable<string> wrong)
    {
        var (first, second) = (FactorNumber.Of(left), FactorNumber.Of(right));
        return new(first, second, [.. first.Pairs, .. second.Pairs, .. wrong], $"{Fraction.Gcd(left, right)}");
    }

    /// <summary>That many burgers can all be the same.</summary>
    public bool IsSharedBy(int burgers) => Left.Value % burgers == 0 && Right.Value % burgers == 0;

    /// <exception cref="FormatException">No child could fill both boxes, or name the answer.</exception>
    public static FactorOrder Read(ResponseQuestion_P300 record)
    {
        var order = new FactorOrder(
            new(Number(record.question_number1), Entries(record.answer_number1)),
            new(Number(record.question_number2), Entries(record.answer_number2)),
            Entries(record.question_option), record.answer ?? "");
        FactorNumber[] numbers = [order.Left, order.Right];
        var pairs = numbers.SelectMany(number => number.Pairs).ToList();
        return numbers.All(number => number.Value is > 0 and <= HighestNumber && number.Pairs.Count is > 0 and <= MostPairs)
            && order.Choices.Count <= MostChoices && order.Choices.Distinct().Count() == order.Choices.Count
            && pairs.Distinct().Count() == pairs.Count && pairs.All(order.Choices.Contains) && Number(order.Answer) > 0
            ? order
            : throw new FormatException($"Question {record.id} can't be sorted into two boxes");
    }

    public ResponseQuestion_P300 ToRecord(int id = 0) =>
        Record(id, static entries => new JsonArray([.. entries.Select(entry => (JsonNode?)entry)]));

    public ResponseQuestion_P300 ToAdaptiveRecord() => Record(0, static entries => string.Join(',', entries));

    private ResponseQuestion_P300 Record(int id, Func<IReadOnlyList<string>, JsonNode?> write) => new()
    {
        id = $"{id}", question = $"{id}", answer = Answer, difficulty = "1",
        question_number1 = $"{Left.Value}", question_number2 = $"{Right.Value}",
        question_option = write(Choices), answer_number1 = write(Left.Pairs), answer_number2 = write(Right.Pairs),
    };

    private static IReadOnlyList<string> Entries(JsonNode? list) => list switch
    {
        JsonArray entries => [.. entries.Select(entry => $"{entry}")],
        null => [],
        _ => list.ToString().Split(','),
    };

    private static int Number(string? text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
