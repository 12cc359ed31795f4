using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RoundingLab;

/// <summary>How the questions are written: a whole number, its place, and the number rounded.</summary>
public static class WholeRounding
{
    public static RoundingRecord Record(int number, int place) => new()
    {
        question = $"{number}",
        question_param_1 = $"{number}",
        question_param_2 = $"{place}",
        answer = $"{((Fraction)number).RoundedTo(place)}",
    };

    public static (string? Number, Fraction Place) Read(RoundingRecord record) =>
        (record.question_param_1, int.Parse(record.question_param_2!, CultureInfo.InvariantCulture));
}
