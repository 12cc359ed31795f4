using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>Two numbers of four digits, and what they make together.</summary>
/// <param name="Digits">Those of all three numbers, in reading order.</param>
public sealed partial record Equation(string Digits, char Sign) : IQuestion<ResponseQuestion_P195>
{
    public const int Columns = 4, Rows = 3;

    /// <exception cref="FormatException">It isn't written as "3962+3433=7395".</exception>
    public static Equation Read(string? text) => Form().Match(text ?? "") is { Success: true, Groups: var parts }
        ? new(parts["first"].Value + parts["second"].Value + parts["result"].Value, parts["sign"].Value[0])
        : throw new FormatException($"\"{text}\" is no equation of numbers with four digits");

    public override string ToString() => $"{Row(0)}{Sign}{Row(1)}={Row(2)}";

    public ResponseQuestion_P195 ToRecord() => new() { difficulty = "1", question = $"{this}", answer = Row(2) };

    /// <summary>As it is written on paper.</summary>
    public WrittenRow[] Written => [new(Row(0)), new(Row(1), $"{Sign}"), new(Row(2), IsRuledOff: true)];

    private string Row(int row) => Digits.Substring(row * Columns, Columns);

    [GeneratedRegex(@"^(?<first>[0-9]{4})(?<sign>[-+])(?<second>[0-9]{4})=(?<result>[0-9]{4})$")]
    private static partial Regex Form();
}

/// <summary>What stands on the field when the child says GO.</summary>
/// <param name="Digits">In reading order; null where nobody parks.</param>
public sealed record ParkedSum(IReadOnlyList<int?> Digits, char Sign)
{
    public bool IsFull => Digits.All(static digit => digit is not null);

    /// <summary>Any digits that make the equation true are right. An empty berth in the two upper rows counts as 0.</summary>
    public bool IsTrue => Row(2).All(static digit => digit is not null) && Value == Number(2);

    /// <summary>What the two upper rows make, whatever is parked below them.</summary>
    public int Value => Sign == '+' ? Number(0) + Number(1) : Number(0) - Number(1);

    /// <summary>Without noughts in front: "305+3433".</summary>
    public string Terms => $"{Number(0)}{Sign}{Number(1)}";

    /// <summary>What the field says, as a label takes it: "305+3433!=3638". Empty where only a berth is empty.</summary>
    public string Told => IsTrue ? $"{Terms}={Value}" : Value != Number(2) ? $"{Terms}!={Number(2)}" : "";

    /// <summary>All three rows as they stand, with -1 for an empty berth.</summary>
    public override string ToString() => $"{Text(0)}{Sign}{Text(1)}={Text(2)}";

    private IEnumerable<int?> Row(int row) => Digits.Skip(row * Equation.Columns).Take(Equation.Columns);

    private int Number(int row) => Row(row).Aggregate(0, static (number, digit) => number * 10 + (digit ?? 0));

    private string Text(int row) => string.Concat(Row(row).Select(static digit => (digit ?? -1).ToString(CultureInfo.InvariantCulture)));
}
