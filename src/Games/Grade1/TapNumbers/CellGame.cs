using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The child collects cells until they are worth what is asked. The bench does the work; the builds differ around it.</summary>
public abstract class CellGame : QuestionGame<ResponseQuestion_P10_New>
{
    public CellBench bench;
    public GoButton submitButton;

    protected CellGame() => (feedbackTime, tutorialFeedbackTime, totalGameTime) = (1.5f, 1.5f, 600);

    protected override string AnswerText => $"{bench.userPoints}";

    protected override ResponseQuestion_P10_New? TutorialQuestion => CellOrder.Tutorial.ToRecord();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P10_New question)
    {
        bench.SetUp(CellOrder.Read(question));
        yield break;
    }

    protected override bool Judge(ResponseQuestion_P10_New question) => bench.IsRight;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P10_New question, bool isRight)
    {
        bench.ShowOutcome();
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P10_New question, bool isRight)
    {
        bench.ResetAll();
        yield break;
    }

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, totalQuestions).Select(_ => CellOrder.Tutorial.ToRecord())];
}
