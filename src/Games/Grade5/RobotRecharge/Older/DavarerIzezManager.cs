using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.RobotRecharge;

/// <summary>The oldest build. In its tutorial every wheel changes.</summary>
public sealed class DavarerIzezManager : FirstSparkGame
{
    protected override string AnswerText => DecimalPlaces.Write(wheels.Number);

    protected override RoundingRecord TutorialQuestion =>
        DecimalPlaces.Record(Fraction.Parse(CurrentLevel < 3 ? "199.99" : "199.9999"), CurrentLevel);

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => (record.question, DecimalPlaces.At(CurrentLevel));
}
