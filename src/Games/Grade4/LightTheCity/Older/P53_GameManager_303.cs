using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>The plain build, with a tutorial. After a mistake a board with the right figure slides over the child's own.</summary>
public sealed class P53_GameManager_303 : CircuitGame
{
    private const float Parked = -2000;

    public SceneObject displayAnswerPanel;
    public CircuitBoard solved;
    public Label answerHintLabel;

    public P53_GameManager_303() => (retryStays, feedbackTime, timeBeforeScore, timeAfterScore) = (1, 1.5f, 0, 0.5f);

    protected override float OpeningTime => 0.3f;

    /// <summary>No line more makes the figure, so the child has to begin anew.</summary>
    public bool IsSpoilt => HasAnswer && !Circuit.Drawing.Is(Task.Figure) && Circuit.MissingLine(Task.Figure) is null;

    protected override ResponseQuestion_P303 TutorialQuestion => BuiltIn[0];

    private static ResponseQuestion_P303[] BuiltIn =>
    [
        Known(Figure.RightAngle, FigureTask.Small), Known(Figure.LineSegment, FigureTask.Large),
        Known(Figure.AcuteAngle, FigureTask.Small), Known(Figure.ObtuseAngle, FigureTask.Small),
        Known(Figure.Parallel, FigureTask.Large),
    ];

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. BuiltIn];

    /// <summary>The tutorial has a reset button only where it is needed.</summary>
    protected override bool MayReset => base.MayReset && (!IsTutorial || IsSpoilt);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P303 question)
    {
        displayAnswerPanel.X = Parked;
        if (!IsTutorial || TimesAsked == 1)
            return base.BringIn(question);
        Circuit.Clear();
        return Pause(0);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P303 question, bool isRight)
    {
        const float slide = 0.3f, reading = 3;
        if (IsTutorial && !isRight)
            yield break;
        yield return Wait.For(base.ShowOutcome(question, isRight));
        if (isRight)
            yield break;
        answerHintLabel.ShowTerm(Task.Definition);
        solved.SetUp(Task);
        displayAnswerPanel.MoveTo(0, displayAnswerPanel.Y, slide, Ease.In);
        yield return Wait.For(solved.Circuit.Solve(Task.Solution, reading / 2));
        yield return reading / 2;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => IsTutorial ? ShowStepFeedback(isRight) : base.ShowFeedback(isRight);

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P303 question, bool isRight)
    {
        const float rest = 0.5f, closing = 0.5f;
        if (IsTutorial)
            yield break;
        yield return rest;
        yield return Wait.For(blackCoverSpriteObject.Close(closing));
    }

    private static ResponseQuestion_P303 Known(Figure figure, int size) =>
        new FigureTask(figure, size, FigureQuestions.Definitions(figure)[0]).ToRecord();
}
