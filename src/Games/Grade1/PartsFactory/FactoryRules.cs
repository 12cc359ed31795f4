using System.Text.RegularExpressions;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>So many parts of each category to catch, and what is asked about them afterwards.</summary>
public sealed partial record FactoryOrder(int A, int B, int C, string Text, string Answer) : IQuestion<ResponseQuestion_Factory>
{
    public const string Letters = "ABC";
    public const string AskTotal = "What is the total number of parts?", AskLeast = "Which has the least number of parts?";

    /// <summary>A row of the chart holds so many.</summary>
    public const int MostOfAKind = 12;

    public int[] Counts => [A, B, C];

    /// <summary>The sum that leads to the answer, with "?" in its place; "?" alone where it is just read off.</summary>
    public string Working
    {
        get
        {
            var counts = Concerned.Select(kind => Counts[kind]).ToArray();
            if (Text == AskTotal && Answer == $"{A + B + C}")
                return string.Join('+', counts) + "=?";
            return counts is [var one, var other] && Answer == $"{Math.Abs(one - other)}" ? $"{counts.Max()}-{counts.Min()}=?" : "?";
        }
    }

    /// <summary>The categories that the answer comes from: those that are named, else all that have parts.</summary>
    public int[] Concerned => Named().Matches($"{Text} {Answer}") is { Count: > 0 } named
        ? [.. named.Select(letter => Letters.IndexOf(letter.Value[0])).Distinct()]
        : [.. Enumerable.Range(0, Letters.Length).Where(kind => Counts[kind] > 0)];

    /// <summary>The parts that make the answer, as row and place: of a difference those that the longer row has more.</summary>
    public IEnumerable<(int Kind, int Place)> Counted
    {
        get
        {
            var shorter = Working.Contains('-') ? Concerned.Min(kind => Counts[kind]) : 0;
            return from kind in Concerned from place in Enumerable.Range(0, Counts[kind]) where place >= shorter select (kind, place);
        }
    }

    public bool IsLetter => Answer is "A" or "B" or "C";

    public static FactoryOrder Total(int a, int b) => new(a, b, 0, AskTotal, $"{a + b}");

    public static FactoryOrder HowMany(int a, int b, int kind) =>
        new(a, b, 0, $"How many parts are there in Category {Letters[kind]}?", $"{(kind == 0 ? a : b)}");

    public static FactoryOrder Least(int[] counts) =>
        new(counts[0], counts[1], counts[2], AskLeast, $"{Letters[Array.IndexOf(counts, counts.Min())]}");

    /// <param name="noun">"Category" or "Parts".</param>
    public static FactoryOrder Difference(int[] counts, string noun, int one, int other) => new(
        counts[0], counts[1], counts[2],
        $"What's the difference between {noun} {Letters[one]} & {Letters[other]}?", $"{Math.Abs(counts[one] - counts[other])}");

    /// <summary>Throws over counts that the chart can't show and answers that the dial can't offer.</summary>
    public static FactoryOrder Read(ResponseQuestion_Factory record)
    {
        int[] parts = [.. record.question_params.Select(Whole)];
        var order = new FactoryOrder(parts[0], parts[1], parts[2], record.question ?? "", record.answer ?? "");
        if (order.Counts.Max() > MostOfAKind)
            throw new FormatException($"Question {record.id} has more parts than the chart holds");
        return order.IsLetter ? order : order with { Answer = $"{Whole(order.Answer)}" };

        int Whole(string? text) => WholeNumber.Read(text)
            ?? throw new FormatException($"Question {record.id}: \"{text}\" is no whole number");
    }

    /// <summary>The first factory's wrong answers lie below this.</summary>
    public static int TotalPartsAt(int level) => level switch { 2 => 10, 3 => 12, 4 => 14, 5 => 15, _ => 8 };

    public ResponseQuestion_Factory ToRecord() => new()
    {
        difficulty = "1", question = Text, answer = Answer,
        question_params = [$"{A}", $"{B}", $"{C}"],
    };

    /// <summary>The category of each part, in the order in which they come.</summary>
    public int[] GenerateParts(Random random) => random.Shuffled(Counts.SelectMany((count, kind) => Enumerable.Repeat(kind, count)));

    /// <summary>The dial's three answers: the letters, or the number with two others below <paramref name="totalParts"/>.</summary>
    public string[] Choices(int totalParts, Random random)
    {
        var all = IsLetter ? Letters.Select(letter => $"{letter}") : Enumerable.Range(1, totalParts - 1).Select(number => $"{number}");
        return random.Shuffled(random.Shuffled(all.Where(choice => choice != Answer)).Take(2).Append(Answer));
    }

    [GeneratedRegex(@"\b[ABC]\b")]
    private static partial Regex Named();
}
