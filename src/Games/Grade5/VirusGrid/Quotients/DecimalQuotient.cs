using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>How many times one decimal goes into another, on a screen of a hundred cells.</summary>
/// <param name="Dividend">In hundredths: up to one whole.</param>
/// <param name="Divisor">In hundredths.</param>
public sealed record DecimalQuotient(int Dividend, int Divisor) : IQuestion<ResponseQuestion_P317>
{
    public const int Cells = 100, MostTimes = 99;

    public int Times => Dividend / Divisor;

    public string Question => $"{Decimal(Dividend)}÷{Decimal(Divisor)}";

    public static string Decimal(int hundredths) => new Fraction(hundredths, Cells).ToDecimal();

    /// <summary>Throws where the answer is no whole number that two digits can show.</summary>
    public static DecimalQuotient Read(ResponseQuestion_P317 record) =>
        Hundredths(record.question_param_1) is { } dividend && Hundredths(record.question_param_2) is { } divisor
        && dividend % divisor == 0 && dividend / divisor <= MostTimes
            ? new(dividend, divisor)
            : throw new FormatException($"{record.question_param_1} divided by {record.question_param_2} can't be shown");

    /// <summary>"3/10", or "25/100".</summary>
    public static string AsFraction(int hundredths, bool inTenths) => inTenths ? $"{hundredths / 10}/10" : $"{hundredths}/100";

    public ResponseQuestion_P317 ToRecord() => new()
    {
        question = Question, question_param_1 = Decimal(Dividend), question_param_2 = Decimal(Divisor), answer = $"{Times}",
    };

    private static int? Hundredths(string? text) =>
        Fraction.TryParse(text, out var number) && number > 0 && number <= 1 && Cells % number.Reduced.Denominator == 0
            ? number.Reduced.Over(Cells).Numerator
            : null;
}

public sealed class ResponseQuestion_P317 : ResponseQuestion
{
    /// <summary>The dividend, such as "0.3".</summary>
    public string? question_param_1 { get; set; }

    /// <summary>The divisor, such as "0.1".</summary>
    public string? question_param_2 { get; set; }
}
