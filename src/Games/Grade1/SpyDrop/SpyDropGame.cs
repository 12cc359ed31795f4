using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>
/// An agent hangs on a rope above secret plans. The child measures the drop with a case and sets the rope to as many case
/// lengths. The right length gets the plans; any other alerts the guards.
/// </summary>
public abstract partial class SpyDropGame : QuestionGame<ResponseQuestion_P215>
{
    public DropView view;
    public CaseObject_RivudadiMission objectCase;
    public SceneObject objectCaseHighlight, objectCaseSlot, objectCaseSlotHighlight, objectAnswerSubmitButton, objectCurrentQuestionWindow;
    public Sprite spriteObjective, spriteMeasuringLine, spriteMeasuringLineEnd;
    public Label labelCurrentLength, labelCurrentQuestion;
    public ScreenCover spriteScreenCover;

    /// <summary>The light that the objective floats on.</summary>
    public Sprite spriteObjectiveBeam;

    public SceneObject? objectTutorialArrow;

    /// <summary>The top of the measuring line, and one case length along it.</summary>
    public Vector3 objectCaseSnapInitial, objectCaseSnapPerOther;
    public float objectCaseSlotHighlightOffsetPositionY;
    public float spriteMeasuringLineOffsetX, spriteMeasuringLineOffsetY, spriteMeasuringLineEndOffsetY;

    protected SpyDropGame() => (timeBeforeScore, timeAfterScore) = (0, 0);

    [NotCopied] public DropQuestion Asked { get; private set; } = SpyDropRules.Tutorial;

    public MeasuringLine Line =>
        new(objectCaseSnapInitial.Y, -objectCaseSnapPerOther.Y, objectCaseSlotHighlightOffsetPositionY, Asked.Cases);

    /// <summary>It decides how much the case helps.</summary>
    protected virtual int Level => QuestionLevel;

    /// <summary>Seconds from the set-up until the question can be answered.</summary>
    protected virtual float Entrance => 1;

    protected override string AnswerText => Length.ToString(CultureInfo.InvariantCulture);

    protected override ResponseQuestion_P215 TutorialQuestion => Record(0, SpyDropRules.Tutorial);

    protected static ResponseQuestion_P215 Record(int id, DropQuestion question) =>
        new() { id = $"{id}", difficulty = "1", question = question.Prompt, answer = $"{question.Cases}" };

    /// <summary>The points come with the card: afterwards the stage is dark. The oldest build tells them at its end alone.</summary>
    protected override bool ScoreComesFirst => ShowsScoreInPlay;

    protected override bool ShowsScoreInPlay => build != GameBuild.First;

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, totalQuestions).Select(id => Record(id, new("Solve this equation!", 1)))];

    protected override void OnStart()
    {
        spriteMeasuringLine.Object.LocalPosition += new Vector3(spriteMeasuringLineOffsetX, 0, 0);
        objectCharacterInitialPos = objectCharacter.LocalPosition;
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P215 question)
    {
        Asked = SpyDropRules.Read(question) ?? throw new FormatException($"No rope answers question {question.id}");
        GameLog.Debug($"Question: {question.question}, Answer: {question.answer}");
        SetUpQuestion();
        StartRoutine(spriteScreenCover.ScreenCoverFadeOut());
        if (Entrance > 0)
            yield return Entrance;
        OpenControls();
    }

    protected virtual void SetUpQuestion()
    {
        objectiveDropEndAtPosition = view.Show(Asked.Cases);
        labelCurrentQuestion.ShowTerm(Asked.Prompt);
        objectCurrentQuestionWindow.Show();
        spriteObjective.At(objectCaseSnapInitial.X, Line.ObjectiveY).Turned(0).Object.Show();
        spriteObjectiveBeam.At(0, objectiveDropEndAtPosition).Faded(1).Height = (int)MathF.Round(Line.ObjectiveY - objectiveDropEndAtPosition);
        var lineTop = spriteMeasuringLine.Object.Y;
        spriteMeasuringLine.Height = (int)MathF.Round(spriteMeasuringLineOffsetY + lineTop - Line.ObjectiveY);
        spriteMeasuringLineEnd.At(objectCaseSnapInitial.X, Line.ObjectiveY + spriteMeasuringLineEndOffsetY);
        SetUpMeasuring();
        SetUpCast();
    }

    protected override bool Judge(ResponseQuestion_P215 question) => SpyDropRules.Drop(Asked, Length) == DropResult.Exact;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P215 question, bool isRight)
    {
        PutToolsAway();
        yield return Wait.For(RunDescent());
        yield return Wait.For(isRight ? RunGrabbing() : RunAlert());
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P215 question, bool isRight)
    {
        if (build == GameBuild.First)
            RecordAnswer();
        yield return Wait.For(RunDarkening(isRight));
        EndShow();
    }

    /// <summary>Ends when the cover hides the stage.</summary>
    protected virtual IEnumerator<Wait> RunDarkening(bool isRight)
    {
        StartRoutine(spriteScreenCover.ScreenCoverFadeIn());
        yield return 1;
    }
}
