using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RoundingLab;

public sealed class GameManager_P205_AL : SparkRailGame
{
    public GameManager_P205_AL() => (timeToWake, timeToFail, timeAwake) = (0.933f, 1.266f, 1);

    protected override bool RoundLiesBelow => true;

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => WholeRounding.Read(record);
}
