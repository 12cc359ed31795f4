using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.RobotRecharge;

public sealed class GameManager_P222 : SparkDialGame
{
    public GameManager_P222() => (timeToWake, timeToFail) = (1.133f, 0.933f);

    protected override RoundingRecord TutorialQuestion => DecimalPlaces.Record(Fraction.Parse("215.3201"), CurrentLevel);

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => (record.question, DecimalPlaces.At(CurrentLevel));
}
