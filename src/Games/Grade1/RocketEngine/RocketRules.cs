using System.Text.RegularExpressions;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>A port and the thruster that belongs on it, by their texts.</summary>
public sealed record RocketPair(string Port, string Thruster);

/// <summary>What a child matches in one question.</summary>
/// <param name="Product">Rocket Factor: the number that every pair must make.</param>
public sealed record RocketQuestion(IReadOnlyList<RocketPair> Pairs, int Product = 0);

/// <summary>The texts on the rocket, already shuffled; some thrusters may fit no port.</summary>
public sealed record RocketTexts(IReadOnlyList<string> Ports, IReadOnlyList<string> Thrusters);

/// <summary>
/// Three games share one rocket: a child drags thrusters onto its ports so that each pair matches. They differ in
/// what matches, and in how a question is written down.
/// </summary>
public abstract class RocketRules
{
    /// <summary>Ports, and thrusters, that a rocket has room for.</summary>
    public const int Most = 6;

    /// <summary>The rules of planet 220, 221 or 233; null for any other.</summary>
    public static RocketRules? For(string planetId) => planetId switch
    {
        "220" => new RocketEngineRules(),
        "221" => new RocketFactorRules(),
        "233" => new RocketRepairRules(),
        _ => null,
    };

    public abstract string Title { get; }

    /// <summary>Records that the plain build takes for one question.</summary>
    public abstract int RecordsPerQuestion { get; }

    /// <summary>A question of the plain build; null when the records do not hold it.</summary>
    /// <param name="index">Number of the question, from 0. Its first record, whose id goes with the answer, is the one at index × <see cref="RecordsPerQuestion"/>.</param>
    public RocketQuestion? Read(IReadOnlyList<ResponseQuestion_P220> records, int index)
    {
        var own = records.Skip(index * RecordsPerQuestion).Take(RecordsPerQuestion).Select(Read).ToList();
        if (own.Count < RecordsPerQuestion || own.Contains(null))
            return null;
        return Playable(own[0]! with { Pairs = [.. own.SelectMany(question => question!.Pairs)] });
    }

    /// <summary>The question that one record holds, as the adaptive build takes it; null when it holds none.</summary>
    public RocketQuestion? Read(ResponseQuestion_P220 record) => Playable(ReadPairs(record));

    /// <summary>The question that teaches the game.</summary>
    public abstract RocketQuestion Tutorial(int level);

    /// <summary>True when this thruster belongs on this port.</summary>
    public abstract bool Fits(RocketQuestion question, string port, string thruster);

    /// <summary>What ports and thrusters show: shuffled, and with thrusters that fit nowhere where the game has them.</summary>
    public RocketTexts Deal(RocketQuestion question, int level, Random random)
    {
        var thrusters = question.Pairs.Select(pair => pair.Thruster).ToList();
        AddDistractors(question, level, thrusters, random);
        return new(random.Shuffled(question.Pairs.Select(pair => pair.Port)), random.Shuffled(thrusters));
    }

    protected abstract RocketQuestion? ReadPairs(ResponseQuestion_P220 record);

    protected virtual void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random) { }

    protected static RocketQuestion? Pair(string? ports, string? thrusters)
    {
        var (left, right) = (Split(ports), Split(thrusters));
        return left.Length == right.Length ? new([.. left.Zip(right, (port, thruster) => new RocketPair(port, thruster))]) : null;
    }

    protected static string[] Split(string? list) =>
        (list ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A question must have a port, fit on the rocket, and be right when each thruster sits where it belongs.</summary>
    private RocketQuestion? Playable(RocketQuestion? question) =>
        question?.Pairs.Count is >= 1 and <= Most && question.Pairs.All(pair => Fits(question, pair.Port, pair.Thruster)) ? question : null;
}

/// <summary>Rocket Engine: expressions of equal value, such as 3+4 and 5+2, or 3+4 and 7.</summary>
public sealed class RocketEngineRules : RocketRules
{
    public override string Title => "Rocket Engine";
    public override int RecordsPerQuestion => 3;

    public override RocketQuestion Tutorial(int level) => new([new("1+0", "1"), new("1+1", "2"), new("1+2", "3")]);

    /// <summary>What cannot be worked out fits nothing, not even another such text.</summary>
    public override bool Fits(RocketQuestion question, string port, string thruster) =>
        Arithmetic.TryEvaluate(port, out var needed) && Arithmetic.TryEvaluate(thruster, out var given) && needed == given;

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record) => Pair(record.question_option_1, record.question_option_2);
}

/// <summary>Rocket Factor: two factors that make the number shown, whatever pairs the question lists.</summary>
public sealed class RocketFactorRules : RocketRules
{
    public override string Title => "Rocket Factor";
    public override int RecordsPerQuestion => 1;

    public override RocketQuestion Tutorial(int level) => new([new("1", "1")], Product: 1);

    public override bool Fits(RocketQuestion question, string port, string thruster) =>
        int.TryParse(port, out var one) && int.TryParse(thruster, out var other) && (long)one * other == question.Product;

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record)
    {
        var pairs = Split(record.answer).Select(pair => pair.Split('x', StringSplitOptions.TrimEntries)).ToArray();
        return int.TryParse(record.question, out var product) && pairs.All(pair => pair.Length == 2)
            ? new([.. pairs.Select(pair => new RocketPair(pair[0], pair[1]))], product)
            : null;
    }

    /// <summary>A single port gets two wrong thrusters: one near the right one, one near the first wrong one.</summary>
    protected override void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random)
    {
        if (thrusters.Count != 1)
            return;
        for (var i = 0; i < 2; i++)
        {
            var near = int.Parse(thrusters[i]);
            thrusters.Add(random.Until(draw => draw.Between(Math.Max(0, near - 10), near + 10).ToString(), text => !thrusters.Contains(text)));
        }
    }
}

/// <summary>Rocket RePair: a statement such as "Add 3 and 4" and its expression, here 3+4.</summary>
public sealed partial class RocketRepairRules : RocketRules
{
    /// <summary>Distractors use the numbers 1 to 8, so questions do too: nothing gives the right ones away.</summary>
    public const int HighestNumber = 8;

    public override string Title => "Rocket RePair";
    public override int RecordsPerQuestion => 2;

    public override RocketQuestion Tutorial(int level) => level switch
    {
        1 => new([new("Add 1 and 1", "1+1"), new("Add 2 and 2", "2+2")]),
        2 => new([new("Remove 1 and 1", "1-1"), new("Remove 2 and 2", "2-2")]),
        3 => new([new("Multiply 1 and 1", "1x1"), new("Multiply 2 and 2", "2x2")]),
        4 => new([new("Add 1 and 1 then multiply by 1", "(1+1)x1"), new("Add 2 and 2 then multiply by 2", "(2+2)x2")]),
        _ => new([new("Remove 1 and 1 then multiply by 1", "(1-1)x1"), new("Remove 2 and 2 then multiply by 2", "(2-2)x2")]),
    };

    public override bool Fits(RocketQuestion question, string port, string thruster) => question.Pairs.Contains(new(port, thruster));

    /// <summary>The question with its statements in the child's language. Each word of a statement is a translation key.</summary>
    public static RocketQuestion Translate(RocketQuestion question, Func<string, string> translate) =>
        question with { Pairs = [.. question.Pairs.Select(pair => pair with { Port = Words().Replace(pair.Port, word => translate(word.Value)) })] };

    /// <summary>An expression of the level's form.</summary>
    public static string Expression(int level, int a, int b, int c) => level switch
    {
        1 => $"{a}+{b}",
        2 => $"{a}-{b}",
        3 => $"{a}x{b}",
        4 => $"({a}+{b})x{c}",
        _ => $"({a}-{b})x{c}",
    };

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record) => Pair(record.question, record.answer);

    /// <summary>Two more expressions of the level's form. None says the same as a right one: "Add 3 and 4" must not call 4+3 wrong.</summary>
    protected override void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random)
    {
        for (var i = 0; i < 2; i++)
        {
            thrusters.Add(random.Until(
                draw => Expression(level, draw.Between(1, HighestNumber), draw.Between(1, HighestNumber), draw.Between(1, HighestNumber)),
                expression => !thrusters.Exists(other => SaysTheSame(other, expression))));
        }
    }

    /// <summary>The same numbers in another order, with the same result.</summary>
    public static bool SaysTheSame(string one, string other) =>
        one.Order().SequenceEqual(other.Order()) && Arithmetic.TryEvaluate(one, out var value) && Arithmetic.TryEvaluate(other, out var otherValue) && value == otherValue;

    [GeneratedRegex(@"\b(Add|Remove|Multiply|and|from|then multiply by)\b")]
    private static partial Regex Words();
}
