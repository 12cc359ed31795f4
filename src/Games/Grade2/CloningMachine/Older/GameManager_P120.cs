namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The plain build, with a tutorial. The score moves after every answer, and then the machine leaves.</summary>
public sealed class GameManager_P120 : CloneGame
{
    private const int TooManyToLearn = 4;

    public GameManager_P120() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.1f);

    /// <summary>The first question, if its nests are few.</summary>
    protected override ResponseQuestion_P120 TutorialQuestion =>
        Records[0] is { option_rows: < TooManyToLearn, option_columns: < TooManyToLearn } few ? few : base.TutorialQuestion;

    protected override bool ScorePulsesAlways => true;
}
