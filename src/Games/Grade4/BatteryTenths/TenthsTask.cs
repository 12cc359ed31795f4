using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>A battery to be found, and the one that is added to it, if there is one.</summary>
public sealed record TenthsTask(Fraction First, Fraction? Second = null)
{
    public const int Hundred = 100, Choices = 3;

    /// <summary>How many parts a wrong battery may be off.</summary>
    private const int Farthest = 10;

    /// <summary>In hundredths, so 3/10 + 4/100 is 34/100.</summary>
    public Fraction Sum => new(First.Over(Hundred).Numerator + (Second?.Over(Hundred).Numerator ?? 0), Hundred);

    /// <summary>The first battery as a decimal: with one place, or with the two that hundredths need.</summary>
    public string Decimal(bool hasTwoPlaces) => ((decimal)First.Numerator / First.Denominator)
        .ToString(hasTwoPlaces || !(First * 10).IsWhole ? "0.00" : "0.0", CultureInfo.InvariantCulture);

    /// <summary>Throws over what no battery bears; the host then says a kind word and leads back.</summary>
    public static TenthsTask ReadDistance(ResponseQuestion_P301 record) => new(Read(record.question, record));

    /// <summary>The same; the sum must stay below a whole, where the wheel stops.</summary>
    /// <param name="isAdded">Else the first battery is all that is asked for.</param>
    public static TenthsTask ReadSum(ResponseQuestion_P301 record, bool isAdded)
    {
        var task = new TenthsTask(Read(record.question_param_1, record), isAdded ? Read(record.question_param_2, record) : null);
        return !isAdded || task.Sum < 1 ? task : throw new FormatException($"Question {record.id} adds up to {task.Sum}");
    }

    /// <summary>
    /// The right battery and two near ones in the same parts, in any order. How many are smaller is drawn first, so that neither
    /// the smallest nor the middle one is right more often.
    /// </summary>
    public IReadOnlyList<Fraction> Options(Random dice)
    {
        var (right, parts) = (First.Numerator, First.Denominator);
        var lowest = Math.Max(1, right - Farthest);
        int[] smaller = dice.Shuffled(Enumerable.Range(lowest, right - lowest));
        int[] larger = dice.Shuffled(Enumerable.Range(right + 1, Math.Min(parts, right + Farthest) - right));
        const int others = Choices - 1;
        var fromBelow = dice.Between(Math.Max(0, others - larger.Length), Math.Min(others, smaller.Length));
        int[] counts = dice.Shuffled([right, .. smaller[..fromBelow], .. larger[..(others - fromBelow)]]);
        return [.. counts.Select(count => new Fraction(count, parts))];
    }

    private static Fraction Read(string? text, ResponseQuestion_P301 record) =>
        Fraction.TryParse(text, out var fraction) && fraction.Denominator is 10 or Hundred && fraction > 0 && fraction <= 1
            ? fraction
            : throw new FormatException($"Question {record.id} needs tenths or hundredths, not {text}");
}
