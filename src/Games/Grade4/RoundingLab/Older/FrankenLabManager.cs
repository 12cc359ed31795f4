using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RoundingLab;

/// <summary>The oldest build, whose tutorial goes by the level.</summary>
public sealed class FrankenLabManager : FirstSparkGame
{
    protected override string AnswerText => $"{wheels.Value}";

    protected override RoundingRecord TutorialQuestion => CurrentLevel switch
    {
        1 => WholeRounding.Record(1117, 10),
        2 => WholeRounding.Record(1575, 100),
        3 => WholeRounding.Record(11598, 1000),
        4 => WholeRounding.Record(59769, 100),
        _ => WholeRounding.Record(78699, 1000),
    };

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => WholeRounding.Read(record);
}
