using Tolvik.Engine;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>The plain build, with a tutorial in which a marked triangle takes the gem's place.</summary>
public sealed class P04_GameManager_250 : SymmetryGame
{
    public const string storyText = "We must solve the gem puzzle of the Guardians of Symmetria to get the treasure!";
    public const string tutorialText1 = "Look at the Gem and drag across to form a line of symmetry.";
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    public SceneObject highlightObjectsParent, tutorialMainParent;
    public Label tutorial1Label;

    public P04_GameManager_250() => (timeBeforeScore, timeAfterScore) = (0.5f, 1);

    protected override string AnswerText => userAnswerString;

    protected override ResponseQuestion_P250 TutorialQuestion => NamedGem.Find("Triangle 1", 1)!.ToRecord();

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    protected override void OnGameStarted() => ShowTutorial(false);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P250 question)
    {
        if (IsTutorial && TimesAsked > 1)
        {
            board.lines.Clear();
            board.OnOffAllPointObjects(true);
            yield break;
        }
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunAnimationOfInitializingQuestion());
        if (!IsTutorial)
        {
            instruction.ShowTerm(TaskText);
            yield break;
        }
        board.gem.OnOffMainSpriteObject(false);
        ShowTutorial(true);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P250 question, bool isRight) =>
        IsTutorial ? RunAnimationOfSubmittingAnswerDuringTutorial(isRight) : base.ShowOutcome(question, isRight);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        yield return Wait.For(base.ShowFeedback(isRight));
        if (isRight || IsTutorial)
            yield break;
        // No panel tells the right answer there.
        Solve(board, instruction);
        yield return Wait.For(RunProof(board));
        instruction.Text = "";
    }

    /// <summary>The bar is marked meanwhile, and the score comes with the cover.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P250 question, bool isRight)
    {
        if (!IsTutorial)
            After(timeBeforeScore, () => StartRoutine(cover.Close(0.5f)));
        yield break;
    }

    private IEnumerator<Wait> RunAnimationOfSubmittingAnswerDuringTutorial(bool isRight)
    {
        board.HidePoints();
        if (!isRight)
        {
            tutorial1Label.ShowTerm(tutorialWrongFeedbackString);
            PlaySound(losingSoundClip);
            yield return 1;
            After(1, () => tutorial1Label.ShowTerm(tutorialText1));
            yield break;
        }
        board.gem.OnOffMainSpriteObject(true);
        ShowTutorial(false);
        yield return 0.5f;
        SeparateGem();
        yield return 1;
        PlaySound(winningSoundClip);
        yield return 0.1f;
    }

    private void ShowTutorial(bool isOn) => (highlightObjectsParent.Active, tutorialMainParent.Active) = (isOn, isOn);
}
