using System.Text.RegularExpressions;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>So much of one kind: 14 gears are "14G", 36 inches are "36in".</summary>
public sealed record ToyPart(int Amount, string Kind)
{
    public const string Gear = "G", Nut = "N";

    /// <summary>Gears and nuts are told apart by their shape, so they bear a number alone.</summary>
    public string Shown => Kind is Gear or Nut ? $"{Amount}" : Quantity.Shown($"{Amount} {Kind}");

    public override string ToString() => $"{Amount}{Kind}";
}

public sealed record ToyRow(ToyPart Left, ToyPart Right)
{
    public ToyRow Turned => new(Right, Left);

    public ToyPart this[bool isRight] => isRight ? Right : Left;
}

/// <summary>
/// What the machine builds by: a first pair, and three rows that keep it. Gears go with nuts, as in "7G:9N", or a measure is written in
/// two units, as in "1ft=12in".
/// </summary>
public sealed partial record ToyTable(ToyRow Base, IReadOnlyList<ToyRow> Rows, bool IsRatio)
{
    public const int Height = 3;

    /// <summary>Throws over a table that can't be laid out; the host then says a kind word and leads back.</summary>
    public static ToyTable Read(ResponseQuestion_Toy record)
    {
        var isRatio = record.question?.Contains(':') == true;
        ToyRow[] rows = [.. record.answer_options.Prepend(record.question).Select(text => Row(text, isRatio))];
        var kinds = new HashSet<string> { rows[0].Left.Kind, rows[0].Right.Kind };
        return rows.All(row => row.Left.Kind != row.Right.Kind && kinds.SetEquals([row.Left.Kind, row.Right.Kind]))
            ? new(rows[0], rows[1..], isRatio)
            : throw new FormatException($"The rows of question {record.id} are of different kinds");
    }

    /// <summary>How much there is of a kind in the first pair.</summary>
    public int BaseOf(string kind) => kind == Base.Left.Kind ? Base.Left.Amount : Base.Right.Amount;

    /// <summary>"3 : 5 = 9 : 15", "3 : 5 ≠ 9 : 25", "7 qt = 14 pt" or "3 L ≠ 5 L". Null for two gears or two nuts.</summary>
    public string? Judged(ToyRow row)
    {
        if (row.Left.Kind == row.Right.Kind)
            return IsRatio ? null : $"{row.Left.Shown} {(row.Left == row.Right ? '=' : '≠')} {row.Right.Shown}";
        var (left, right) = row.Left.Kind == Base.Left.Kind ? (row.Left, row.Right) : (row.Right, row.Left);
        var sign = Base.Left.Amount * right.Amount == Base.Right.Amount * left.Amount ? '=' : '≠';
        return IsRatio
            ? $"{Base.Left.Shown} : {Base.Right.Shown} {sign} {left.Shown} : {right.Shown}"
            : $"{left.Shown} {sign} {right.Shown}";
    }

    private static ToyRow Row(string? text, bool isRatio) => text?.Split(isRatio ? ':' : '=') is [var left, var right]
        ? new(Part(left, isRatio), Part(right, isRatio))
        : throw new FormatException($"\"{text}\" is no row of two parts");

    private static ToyPart Part(string text, bool isRatio)
    {
        var parts = Written().Match(text);
        var kind = isRatio ? parts.Groups["kind"].Value.ToUpperInvariant() : parts.Groups["kind"].Value;
        return int.TryParse(parts.Groups["amount"].Value, out var amount) && (!isRatio || kind is ToyPart.Gear or ToyPart.Nut)
            ? new(amount, kind)
            : throw new FormatException($"\"{text}\" is no part");
    }

    [GeneratedRegex(@"^\s*(?<amount>[0-9]+)\s*(?<kind>[a-zA-Zℓ]+)\s*$")]
    private static partial Regex Written();
}
