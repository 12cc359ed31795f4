using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>The plain build, with a tutorial in which the task is read first and the cut is drawn after a tap.</summary>
public sealed class P37_GameManager_269 : GolemGame
{
    public const string storyText = "Greetings Zivorero, we need you to help us revive this ancient golem.";
    public const string tutorialText1 = "Read and understand the question, drag to form answer line.";
    public const string tutorialText2 = "After formed your answer, click submit.";
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    public SceneObject highlightObjectsParent, tutorialMainParent;
    public Label tutorial2Label;

    /// <summary>The first step, before the points are there.</summary>
    public WaitingCard readingStep;

    public P37_GameManager_269() => (timeBeforeScore, timeAfterScore) = (0.9f, 0.5f);

    /// <summary>"AE, CG, 2": each line from its start, and how many there are.</summary>
    protected override string AnswerText => string.Concat(board.Cuts.Select(line => $"{line}, ")) + board.lines.Lines.Count;

    protected override ResponseQuestion_P269 TutorialQuestion => CutTask.BuiltIn[0].ToRecord();

    protected override float BreakingVolume => 0.3f;

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>Hides the tutorial's steps, since the child may have skipped them.</summary>
    protected override void OnGameStarted()
    {
        readingStep.Object.Hide();
        ShowTutorial(false);
    }

    protected override void OnOffButtons(bool isOn) => resetButtonObject.Active = isOn;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P269 question)
    {
        if (IsTutorial && TimesAsked > 1)
        {
            board.lines.Clear();
            AllowDrawing();
            yield break;
        }
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunComingNear());
        if (IsTutorial)
        {
            highlightObjectsParent.Show();
            questionLabel.Text = Task.Shown;
            yield return Wait.For(readingStep.ShowUntilTapped());
            ShowTutorial(true);
        }
        AllowDrawing();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P269 question, bool isRight) =>
        IsTutorial ? RunAnimationOfSubmittingAnswerDuringTutorial(isRight) : base.ShowOutcome(question, isRight);

    /// <summary>The bar is marked meanwhile, and the score comes behind the cover.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P269 question, bool isRight)
    {
        if (!IsTutorial)
            After(0.5f, () => StartRoutine(cover.Close(0.3f)));
        yield break;
    }

    private IEnumerator<Wait> RunAnimationOfSubmittingAnswerDuringTutorial(bool isRight)
    {
        board.HidePoints();
        if (!isRight)
        {
            tutorial2Label.ShowTerm(tutorialWrongFeedbackString);
            PlaySound(losingSoundClip);
            yield return 1;
            After(1, () => tutorial2Label.ShowTerm(tutorialText2));
            yield break;
        }
        PlaySound("magic");
        gemBrokenParticle.Replay();
        yield return 0.1f;
        board.gem.Object.FadeTo(0, 0.5f);
        board.points.FadeTo(0, 0.5f);
        yield return 1;
        ShowTutorial(false);
        PlaySound(winningSoundClip);
        yield return 0.1f;
    }

    private void ShowTutorial(bool isOn) => (highlightObjectsParent.Active, tutorialMainParent.Active) = (isOn, isOn);
}
