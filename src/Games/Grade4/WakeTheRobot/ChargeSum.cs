using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>A mixed number as it is written, such as 1 3/4, or 5/4 with no whole.</summary>
public readonly record struct Addend(int Whole, int Numerator, int Parts)
{
    public Fraction Value => new(Whole * Parts + Numerator, Parts);

    public override string ToString() => Whole == 0 ? $"{Numerator}/{Parts}" : $"{Whole} {Numerator}/{Parts}";
}

/// <summary>Two numbers in the same parts. Each fills a battery for every whole in it, and one more with what is left.</summary>
public sealed record ChargeSum(Addend First, Addend Second) : IQuestion<ResponseQuestion>
{
    /// <summary>There are no more batteries for wholes.</summary>
    public const int MostWholes = 4;

    /// <summary>More cells couldn't be told apart.</summary>
    private const int MostParts = 12;

    public int Parts => First.Parts;

    public Fraction Total => new(First.Value.Numerator + Second.Value.Numerator, Parts);

    public string Question => $"{First}+{Second}";

    /// <summary>
    /// Throws over a question that can't be laid out, or whose sum can't be entered; the host then says a kind word and leads back.
    /// </summary>
    public static ChargeSum Read(ResponseQuestion record)
    {
        var numbers = (record.question ?? "").Split('+', '/', ',')
            .Select(part => WholeNumber.Read(part) ?? -1).ToArray();
        return numbers is [var whole1, var upper1, var parts, var whole2, var upper2, var otherParts]
            && numbers.All(number => number is >= 0 and < 100) && parts is >= 2 and <= MostParts && parts == otherParts
            && new ChargeSum(new(whole1, upper1, parts), new(whole2, upper2, parts)) is { CanBePlayed: true } sum
            && Fraction.TryParse(record.answer, out var answer) && answer == sum.Total
                ? sum
                : throw new FormatException($"Question {record.id} can't be charged: {record.question} = {record.answer}");
    }

    public ResponseQuestion ToRecord() => new()
    {
        difficulty = "1", answer = $"{Total}",
        question = $"{First.Whole}+{First.Numerator}/{Parts}+{Second.Whole}+{Second.Numerator}/{Parts}",
    };

    /// <summary>The charge lies as in the sum: full batteries for its wholes, and one with the rest.</summary>
    public bool IsLaidOutIn(IReadOnlyCollection<int> charges) =>
        charges.Count(charge => charge == Parts) == Total.Whole && charges.Contains(Total.Rest.Numerator);

    /// <summary>No sum may be a whole number: the entry can't show 0 parts beside a whole.</summary>
    private bool CanBePlayed => !Total.IsWhole && First.Value.Whole + Second.Value.Whole <= MostWholes;
}
