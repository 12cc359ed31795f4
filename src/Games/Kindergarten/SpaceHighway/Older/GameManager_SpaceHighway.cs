namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>The plain build: it has a tutorial and no greeting. Each question brings its own difficulty.</summary>
public sealed class GameManager_SpaceHighway : HighwayGame
{
    /// <summary>Recorded with every question, in place of the sign.</summary>
    public string userAnswerInput = "";

    public GameManager_SpaceHighway() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1, 1, 0, 0);

    protected override RowPace Pace { get; } = new(Rate: 12, WhistleVolume: 1, ExtraWait: 0.5f, RightBob: 1);

    protected override string AnswerText => userAnswerInput;

    protected override bool ScoreComesFirst => true;

    protected override Meeting Read(ResponseQuestion_P288 question) => Meeting.ReadNested(question);
}
