using System.Text.Json;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>How y comes from x: an operand, a sign and another operand. One of them is "x", the other a number; two numbers give the same y in each row.</summary>
public sealed partial record FunctionRule(string Left, char Sign, string Right) : IQuestion<ResponseQuestion_P328>
{
    /// <summary>Rows of the table. So many fit only one rule of this kind.</summary>
    public const int Rows = 4;

    public const string Signs = "+-*/";

    private const int WrongNumbers = 4, Farthest = 10, HighestNumber = 98;

    /// <summary>The x values that are asked for, in any order.</summary>
    public IReadOnlyList<int> Range { get; init; } = [];

    /// <summary>As the child builds it, disc by disc.</summary>
    public IReadOnlyList<string> Tokens => [Left, $"{Sign}", Right];

    public int Constant => int.Parse(Right == "x" ? Left : Right);

    /// <summary>Only sums and products may be turned round.</summary>
    public IReadOnlyList<string> PossibleAnswers =>
        Sign is '+' or '*' ? [$"y={Left}{Sign}{Right}", $"y={Right}{Sign}{Left}"] : [$"y={Left}{Sign}{Right}"];

    /// <exception cref="FormatException">It isn't such a rule.</exception>
    /// <exception cref="JsonException">The x values are no list of whole numbers.</exception>
    public static FunctionRule Read(ResponseQuestion_P328 record) =>
        (TryRead((record.question ?? "").Replace("\\", ""))
            ?? throw new FormatException($"Question {record.id} asks for no rule of x and a number: {record.question}")) with
        {
            Range = string.IsNullOrEmpty(record.answer) ? [] : JsonSerializer.Deserialize<int[]>(record.answer) ?? [],
        };

    /// <summary>Null where a text such as "y=+7x" isn't such a rule.</summary>
    public static FunctionRule? TryRead(string text)
    {
        var parts = Written().Match(text);
        var (left, right) = (parts.Groups["left"].Value, parts.Groups["right"].Value);
        return parts.Success && (left, right) != ("x", "x") ? new(left, parts.Groups["sign"].Value[0], right) : null;
    }

    public ResponseQuestion_P328 ToRecord() => new()
    {
        question = PossibleAnswers[0], answer = Range.Count == 0 ? "" : $"[{string.Join(',', Range)}]",
    };

    /// <summary>Null where a division has a remainder, or none is possible.</summary>
    public int? At(int x)
    {
        var (left, right) = (Left == "x" ? x : int.Parse(Left), Right == "x" ? x : int.Parse(Right));
        return Sign switch
        {
            '+' => left + right,
            '-' => left - right,
            '*' => left * right,
            _ => right != 0 && left % right == 0 ? left / right : null,
        };
    }

    /// <summary>The x values of the table, all different. Those that have no whole y are replaced.</summary>
    /// <exception cref="FormatException">No x has a whole y, as in x / 0.</exception>
    public IReadOnlyList<int> Deal(Random random)
    {
        int[] table = [.. random.Shuffled(Range).Concat(random.Shuffled(Usual())).Where(x => At(x) is not null).Distinct().Take(Rows)];
        return table.Length > 0 ? table : throw new FormatException($"No row fits {PossibleAnswers[0]}");
    }

    /// <summary>The rule's own discs, four numbers near its own and a wrong sign, in any order.</summary>
    public IReadOnlyList<string> DealDiscs(Random random) =>
        random.Shuffled([.. Tokens, .. DealNumbers(random), $"{random.Pick(Signs.Where(sign => sign != Sign).ToArray())}"]).ToArray();

    /// <summary>How many of them are smaller is drawn too, or the one in the middle would mostly be right.</summary>
    public IEnumerable<string> DealNumbers(Random random)
    {
        var smaller = random.Shuffled(Enumerable.Range(Constant - Farthest, Farthest).Where(number => number >= 1)).ToArray();
        var larger = random.Shuffled(Enumerable.Range(Constant + 1, Farthest).Where(number => number <= HighestNumber)).ToArray();
        var fewer = random.Between(Math.Max(0, WrongNumbers - larger.Length), Math.Min(WrongNumbers, smaller.Length));
        return smaller.Take(fewer).Concat(larger.Take(WrongNumbers - fewer)).Select(number => $"{number}");
    }

    /// <summary>The x values for a question that names none. No y lies below zero.</summary>
    private IEnumerable<int> Usual() => (Sign, Left) switch
    {
        ('*', _) => Enumerable.Range(2, 7),
        ('-', "x") => Enumerable.Range(Constant + 1, 50),
        ('-', _) => Enumerable.Range(0, Constant + 1),
        ('/', "x") => Enumerable.Range(1, 10).Select(y => y * Constant),
        ('/', _) => Enumerable.Range(1, Constant),
        _ => Enumerable.Range(0, 50),
    };

    [GeneratedRegex(@"^y=(?<left>\d{1,4}|x)(?<sign>[-+*/])(?<right>\d{1,4}|x)$", RegexOptions.ECMAScript)]
    private static partial Regex Written();
}
