namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The plain build, with a tutorial. Each question says its own level.</summary>
public sealed class GameManager_P296 : FenceGame
{
    private const int DefaultLevel = 5;

    private static readonly FenceOrder[] BuiltIn =
        [new(2, null), new(null, 4), new(4, null, IsMore: true), new(null, 6, IsMore: true), new(4, 8)];

    public GameManager_P296() => (feedbackTime, timeAfterScore) = (1, 0.1f);

    protected override string AnswerText => Order switch
    {
        { Perimeter: null } => $"{Field.Area}",
        { Area: null } => $"{Field.Perimeter}",
        _ => $"{Field.Area}, {Field.Perimeter}",
    };

    protected override bool ScorePulsesAlways => true;

    /// <summary>The tutorial asks in the same way as the first question.</summary>
    protected override ResponseQuestion TutorialQuestion =>
        BuiltIn[(questionData?.data?.questions is [var first, ..] ? LevelOf(first) : DefaultLevel) - 1].ToRecord();

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, 5).Select(_ => BuiltIn[DefaultLevel - 1].ToRecord())];

    protected override int LevelOf(ResponseQuestion question) =>
        question.Level() is >= 1 and <= DefaultLevel and var level
            ? level
            : DefaultLevel;
}
