using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RoundingLab;

public sealed class GameManager_P205 : SparkDialGame
{
    public GameManager_P205() => (timeToWake, timeToFail, timeToCard) = (0.933f, 1.266f, 1);

    protected override bool RoundLiesBelow => true;

    protected override RoundingRecord TutorialQuestion => WholeRounding.Record(35217, 10);

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => WholeRounding.Read(record);
}
