using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>How a weight shows its fraction.</summary>
public enum Face
{
    /// <summary>Equal parts, the counted ones side by side.</summary>
    Parts,

    /// <summary>Equal parts, the counted ones anywhere.</summary>
    ScatteredParts,

    Numbers,
}

/// <summary>One question: the weight on the pole, the one that balances it, and three that don't.</summary>
public sealed record WeightSet(Fraction Question, Fraction Answer, IReadOnlyList<Fraction> Others) : IQuestion<ResponseQuestion_P209>
{
    public const int Count = 4;

    /// <summary>For play without the service, and the first of them for practice.</summary>
    public static readonly IReadOnlyList<WeightSet> BuiltIn =
    [
        Read(Record("1/2", "2/4", "3/8", "5/6", "2/3")),
        Read(Record("4/8", "2/4", "1/4", "2/8", "2/3")),
        Read(Record("3/6", "1/2", "2/3", "5/6", "2/3")),
        Read(Record("3/4", "6/8", "1/2", "3/6", "2/3")),
        Read(Record("1/2", "2/4", "3/4", "6/8", "1/3")),
    ];

    /// <summary>The weights to choose from. The first one balances.</summary>
    public IEnumerable<Fraction> Weights => Others.Prepend(Answer);

    public static WeightSet Read(ResponseQuestion_P209 record) => new(
        Fraction.Parse(record.question), Fraction.Parse(record.answer), [.. record.answer_options.Select(Fraction.Parse)]);

    public ResponseQuestion_P209 ToRecord() => Record($"{Question}", $"{Answer}", [.. Others.Select(weight => $"{weight}")]);

    /// <summary>Equal weights balance, whatever their parts.</summary>
    public bool IsBalancedBy(Fraction weight) => weight == Answer;

    private static ResponseQuestion_P209 Record(string question, string answer, params string[] others) =>
        new() { question = question, answer = answer, answer_options = others };
}
