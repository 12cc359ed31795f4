using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.RobotRecharge;

public sealed class GameManager_P222_AL : SparkRailGame
{
    public GameManager_P222_AL() => (timeToWake, timeToFail, timeToCard) = (1.133f, 0.933f, 1.5f);

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => (record.question, DecimalPlaces.At(CurrentLevel));
}
