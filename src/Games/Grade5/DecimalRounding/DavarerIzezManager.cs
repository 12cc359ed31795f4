using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalRounding;

/// <summary>The oldest build. In its tutorial every wheel changes.</summary>
public sealed class DavarerIzezManager : SparkDialGame
{
    public DavarerIzezManager()
    {
        (timeToWake, timeToFail, timeAwake) = (1.2f, 1.2f, 2);
        (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2, 2, 0, 0);
    }

    protected override bool RoundLiesBelow => true;

    protected override string AnswerText => DecimalPlaces.Write(wheels.Number);

    protected override RoundingRecord TutorialQuestion =>
        DecimalPlaces.Record(Fraction.Parse(CurrentLevel < 3 ? "199.99" : "199.9999"), CurrentLevel);

    protected override (string? Number, Fraction Place) Read(RoundingRecord record) => (record.question, DecimalPlaces.At(CurrentLevel));
}
