using System.Globalization;
using System.Text.Json.Serialization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lengths in inches, the ends of a line plot, and how many marks belong over each of its five points.</summary>
public sealed class ResponseQuestion_JunkPlot : ResponseQuestion
{
    public string? plot_point { get; set; }
    public string? question_object { get; set; }
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
    public string? answer_option_4 { get; set; }
    public string? answer_option_5 { get; set; }

    [JsonIgnore]
    public IEnumerable<int> Marks
    {
        get => new[] { answer_option_1, answer_option_2, answer_option_3, answer_option_4, answer_option_5 }
            .Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var marks) ? marks : -1);
        init => (answer_option_1, answer_option_2, answer_option_3, answer_option_4, answer_option_5) =
            value.Select(marks => $"{marks}").ToArray() is [var one, var two, var three, var four, var five]
                ? (one, two, three, four, five)
                : throw new ArgumentException("There are five points", nameof(value));
    }
}

/// <summary>Pieces of junk, and a line plot for their lengths.</summary>
/// <param name="First">Its first point, in parts of an inch: 6/4 is 1 2/4.</param>
/// <param name="Lengths">In inches.</param>
public sealed record JunkPlot(Fraction First, IReadOnlyList<Fraction> Lengths) : IQuestion<ResponseQuestion_JunkPlot>
{
    public const int Points = 5, MostMarks = 3, MostPieces = 5;

    public const string Prompt = "How many of each length?";

    /// <summary>Into how many parts the plot divides an inch.</summary>
    public int Parts => First.Denominator;

    public Fraction Last => PointAt(Points - 1);

    /// <summary>How many pieces are as long as each point says.</summary>
    public int[] Marks => [.. Enumerable.Range(0, Points).Select(point => Lengths.Count(length => length == PointAt(point)))];

    /// <summary>Halves, quarters or eighths at a level; 1 for whole inches.</summary>
    public static int PartsAt(string planet, int level) => planet switch
    {
        YardSite.Quarters => level switch { 2 or 4 => 2, 3 or 5 => 4, _ => 1 },
        YardSite.Eighths => level switch { 2 => 4, 4 or 5 => 8, _ => 2 },
        _ => 1,
    };

    /// <summary>Fractions keep their parts: after 1 1/4 comes 1 2/4.</summary>
    public Fraction PointAt(int point) => new(First.Numerator + point, Parts);

    /// <exception cref="FormatException">The plot can't hold the pieces, or the record says otherwise.</exception>
    public static JunkPlot Read(ResponseQuestion_JunkPlot record, int parts)
    {
        var first = Fraction.Parse(record.plot_point?.Split('-')[0].Trim());
        var plot = new JunkPlot(
            new(first.Reduced.Numerator * parts / first.Reduced.Denominator, parts),
            [.. (record.question_object ?? "").Split(',').Select(length => Fraction.Parse(length.Trim()))]);
        var marks = plot.Marks;
        return plot.First == first && marks.Sum() == plot.Lengths.Count && marks.Max() <= MostMarks && plot.Lengths.Count <= MostPieces
            && record.Marks.SequenceEqual(marks)
                ? plot
                : throw new FormatException($"The plot {record.plot_point} in parts of {parts} doesn't hold {record.question_object}");
    }

    public ResponseQuestion_JunkPlot ToRecord() => new()
    {
        question = Prompt, plot_point = $"{First.ToMixed()}-{Last.ToMixed()}",
        question_object = string.Join(",", Lengths.Select(length => length.ToMixed())), Marks = Marks,
    };
}
