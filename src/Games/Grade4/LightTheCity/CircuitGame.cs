using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>The city's lights are out. The child draws the figure that is asked for on a board of bulbs, and current runs through it.</summary>
public abstract class CircuitGame : QuestionGame<ResponseQuestion_P303>
{
    public const string
        Story = "Oh no, the city lights are out! Can you help us fix the circuits to switch them back on?",
        TutorialText1 = "Read and understand the question.",
        TutorialText2 = "Drag to form correct line pattern and click submit.",
        TutorialWrongFeedback = "That's not right. Try again.",
        TutorialCorrectFeedback = "Well done, good luck to you in the upcoming challenges.";

    public Label questionLabelClass, hintLabelClass;
    public SceneObject hintObjectParent;
    public ScreenCover blackCoverSpriteObject;
    public CircuitBoard board;
    public City city;
    public Button resetButtonObject;

    [NotCopied] public FigureTask Task { get; private set; }

    public Circuit Circuit => board.Circuit;

    public bool HasAnswer => Circuit is { lines.Lines.Count: > 0 };

    protected override string AnswerText => $"{Circuit.Drawing.Is(Task.Figure)}";

    /// <summary>Seconds in which the cover opens.</summary>
    protected abstract float OpeningTime { get; }

    public void ResetQuestion()
    {
        if (IsOpen)
            Circuit.Clear();
    }

    protected virtual bool MayReset => IsOpen;

    protected override void Update() => resetButtonObject.Object.Active = MayReset;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P303 question)
    {
        const float before = 0.2f, opened = 0.2f, naming = 1, explaining = 0.5f;
        Task = FigureTask.Read(question);
        questionLabelClass.Text = "";
        hintObjectParent.LocalScale = default;
        blackCoverSpriteObject.Shut();
        city.Darken();
        board.SetUp(Task);
        yield return before;
        yield return Wait.For(blackCoverSpriteObject.Open(OpeningTime));
        yield return opened;
        questionLabelClass.ShowTerm(question.question!);
        questionLabelClass.Alpha = 0;
        questionLabelClass.Object.FadeTo(1, naming, Ease.BounceIn);
        PlaySound("question");
        yield return naming;
        hintLabelClass.ShowTerm(Task.Definition);
        yield return hintObjectParent.ScaleTo(1, explaining, Ease.BounceIn);
        if (IsTutorial)
            tutorialSteps?.ShowHighlights(); // With the first card already.
    }

    protected override bool Judge(ResponseQuestion_P303 question) => Circuit.Drawing.Is(Task.Figure);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P303 question, bool isRight)
    {
        const float before = 0.3f, folding = 0.5f, charging = 1, charged = 0.5f, shining = 1.5f, failing = 0.3f;
        yield return before;
        yield return hintObjectParent.ScaleTo(0, folding, Ease.BounceOut);
        city.Charge();
        PlaySound("circuit-charge");
        Circuit.Blink(true);
        yield return charging;
        Circuit.Blink(false);
        yield return charged;
        if (isRight)
        {
            PlaySound("city-lights");
            city.LightUp();
            yield return shining;
            yield break;
        }
        PlaySound("circuit-break");
        city.FadeCurrent();
        yield return failing;
        city.BreakCoils();
    }
}
