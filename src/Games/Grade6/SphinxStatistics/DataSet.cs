using System.Globalization;
using Tolvik.Game.Core;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>In the order of the word tiles.</summary>
public enum Measure { Mean, Median, Mode }

public static class Measures
{
    /// <summary>The term with the measure's name.</summary>
    public static string Word(this Measure measure) => measure switch { Measure.Mean => "MEAN", Measure.Median => "MEDIAN", _ => "MODE" };
}

/// <summary>The numbers of one question, in the order in which they were sent.</summary>
public sealed record DataSet(IReadOnlyList<decimal> Values)
{
    /// <summary>More would be too small to read.</summary>
    public const int MostValues = 9;

    public decimal[] Sorted => [.. Values.Order()];

    public decimal Sum => Values.Sum();

    public decimal Mean => Sum / Values.Count;

    /// <summary>"77 / 7 = 11".</summary>
    public string MeanWorkedOut => $"{Write(Sum)} / {Values.Count} = {Write(Mean)}";

    /// <summary>Half way between the two in the middle, where there are two.</summary>
    public decimal Median => MiddlePlaces.Average(place => Sorted[place]);

    /// <summary>All that come most often.</summary>
    public decimal[] Modes
    {
        get
        {
            var groups = Values.GroupBy(value => value).ToList();
            return [.. groups.Where(group => group.Count() == groups.Max(each => each.Count())).Select(group => group.Key)];
        }
    }

    /// <summary>Each measure is a number of the set, and no two are the same: only who knows the measures can tell them apart.</summary>
    public bool IsFair => Values.Contains(Mean) && Values.Contains(Median) && Modes is [var mode]
        && Mean != Median && Mean != mode && Median != mode;

    /// <summary>The mean lies nearer to the middle between the two ends than the median does.</summary>
    public bool IsMeanCentral
    {
        get
        {
            var middle = (Values.Min() + Values.Max()) / 2;
            return Math.Abs(Mean - middle) < Math.Abs(Median - middle);
        }
    }

    private int[] MiddlePlaces => [(Values.Count - 1) / 2, Values.Count / 2];

    /// <summary>Throws over what can't be shown; the host then says a kind word and leads back.</summary>
    public static DataSet Read(ResponseQuestion_P325 record)
    {
        var texts = GameJson.Read<string[]>(record.qVar ?? "[]")!;
        return texts.Length is > 0 and <= MostValues
            ? new([.. texts.Select(text => decimal.Parse(text, CultureInfo.InvariantCulture))])
            : throw new FormatException($"Question {record.id} has {texts.Length} numbers");
    }

    public static string Write(decimal value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>The places in <see cref="Sorted"/> that show what a measure is: all make the mean.</summary>
    public bool Shows(Measure measure, int place) => measure switch
    {
        Measure.Mean => true,
        Measure.Median => MiddlePlaces.Contains(place),
        _ => Modes.Contains(Sorted[place]),
    };

    public override string ToString() => $"[ {string.Join(", ", Values.Select(Write))} ]";
}
