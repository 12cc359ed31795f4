using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>What the balloon does with its fuel. The numbers are those of older results.</summary>
public enum FlightResult { FallsShort, Arrives, ShootsOff }

/// <summary>A fraction of the fuel, and the percent that equals it.</summary>
public sealed record FuelQuestion(Fraction Amount, int Percent) : IQuestion<ResponseQuestion>
{
    public const int Full = 100;

    /// <summary>The questions that come with the game.</summary>
    public static IReadOnlyList<FuelQuestion> BuiltIn { get; } =
        [.. new[] { 20, 24, 50, 60, 40 }.Select(percent => new FuelQuestion(new(percent, Full), percent))];

    /// <summary>Throws over a question that the knob can't answer.</summary>
    public static FuelQuestion Read(ResponseQuestion record) =>
        Fraction.TryParse(record.question, out var amount)
        && int.TryParse(record.answer, CultureInfo.InvariantCulture, out var percent) && percent is > 0 and <= Full
            ? new(amount, percent)
            : throw new FormatException($"Question {record.id} has no answer on the knob");

    public FlightResult Burn(int fuel) => (FlightResult)(fuel.CompareTo(Percent) + 1);

    public ResponseQuestion ToRecord() =>
        new() { difficulty = "1", question = $"{Amount.Numerator}/{Amount.Denominator}", answer = $"{Percent}" };
}
