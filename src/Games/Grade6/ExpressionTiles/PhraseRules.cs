using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>A phrase such as "7 subtracted from n", by its key and by what it names, and the expressions that it means.</summary>
public sealed record Phrase(string Key, IReadOnlyList<string> Vars, IReadOnlyList<string> PossibleAnswers)
    : IQuestion<ResponseQuestion_P324>
{
    public const int MostTiles = 6;

    /// <summary>The expression whose tiles are dealt, and which the panel shows.</summary>
    public string Expression => PossibleAnswers[0];

    /// <summary>Writes the phrase as a textbook does: a number stands before its letter, and a factor before its brackets.</summary>
    public static Phrase Of(string key, params string[] vars)
    {
        var (a, b, c) = (vars[0], vars[1], vars.ElementAtOrDefault(2) ?? "");
        return new(key, vars, key switch
        {
            "SUBTRACT" => [$"{a}-{b}"],
            "ADD" or "SUM" => [$"{a}+{b}", $"{b}+{a}"],
            "MULTI_SUBTRACT" => [$"{Product(a, b)}-{c}"],
            "MULTI_ADD" => [$"{Product(a, b)}+{c}", $"{c}+{Product(a, b)}"],
            "MULTI_SUM" => [$"{c}+{Product(a, b)}", $"{Product(a, b)}+{c}"],
            "SUBTRACT_MULTI" => [$"{c}({a}-{b})", $"({a}-{b}){c}"],
            "ADD_MULTI" or "SUM_MULTI" => [$"{c}({a}+{b})", $"({a}+{b}){c}"],
            _ => throw new ArgumentException($"There is no phrase {key}", nameof(key)),
        });

        static string Product(string one, string other) => string.Concat(new[] { one, other }.Order(StringComparer.Ordinal));
    }

    /// <exception cref="FormatException">The tiles can't hold its expression.</exception>
    public static Phrase Read(ResponseQuestion_P324 record) =>
        record.answer is { Length: > 0 and <= MostTiles }
            ? new(record.question ?? "", Filled(record.questionVars), Filled(record.answer, record.answer2))
            : throw new FormatException($"Question {record.id} has no expression for {MostTiles} tiles");

    public ResponseQuestion_P324 ToRecord() => new()
    {
        question = Key, answer = Expression, answer2 = PossibleAnswers.ElementAtOrDefault(1) ?? "",
        questionVars = [.. Vars],
    };

    /// <summary>
    /// The service names two expressions at most, but "3(n+7)" may be written in four ways: whatever always has the same value
    /// is as right.
    /// </summary>
    public bool IsWrittenBy(string row) =>
        PossibleAnswers.Contains(row) || Samples.All(first => ValueOf(row, first) is { } value && value == ValueOf(Expression, first));

    /// <summary>It can be worked out, whatever it comes to.</summary>
    public bool IsReadable(string row) => ValueOf(row, Samples[0]) is not null;

    /// <summary>The characters in any order but a right one.</summary>
    public string Shuffle(Random random)
    {
        const int mostTries = 50;
        var row = Expression;
        for (var i = 0; i < mostTries && IsWrittenBy(row); i++)
            row = string.Concat(random.Shuffled(Expression));
        return row;
    }

    /// <summary>What "a" stands for; every other letter has a value of its own. Two expressions that agree on both are the same.</summary>
    private static readonly int[] Samples = [101, 157];

    private Fraction? ValueOf(string row, int first)
    {
        var sum = string.Concat(row.Select(sign => IsLetter(sign) ? $"({first + 3 * (sign - 'a')})" : $"{sign}"));
        return Arithmetic.TryEvaluate(sum, out var value) ? value : null;
    }

    /// <summary>An x that the phrase doesn't name means times.</summary>
    private bool IsLetter(char sign) => char.IsAsciiLetterLower(sign) && (sign != 'x' || Vars.Contains("x"));

    private static List<string> Filled(params string?[] texts) => [.. texts.OfType<string>().Where(text => text != "")];
}
