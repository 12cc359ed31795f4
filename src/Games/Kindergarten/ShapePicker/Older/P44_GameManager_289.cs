using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>The plain build: one chef, a tutorial, and marks on the row after a mistake.</summary>
public sealed class P44_GameManager_289 : PickerGame
{
    public const string TutorialText1 = "Read the question and look at the options given.";
    public const string TutorialText2 = "Click or swipe left or right to choose the real answer.";
    public const string TutorialWrongFeedback = "That's not right. Try again.";

    private const float RestAfterProgress = 1, RestAfterClearing = 0.1f, RestAfterScore = 1;

    public Hero chef;
    public SceneObject speechLabelObject;
    public Label tutorial2Label;
    public SpokenTask? voice;

    private Routine? retryNote;

    public P44_GameManager_289() => (timeBeforeScore, timeAfterScore) = (RestAfterProgress + RestAfterClearing + RestAfterScore, 0);

    protected override Hero Chef => chef;

    protected override string AnswerText => $"{showcase.Chosen?.optionShapeType}";

    protected override ResponseQuestion_P289 TutorialQuestion => Practice[0].ToRecord();

    /// <summary>A mistake in the tutorial leaves the treats on their plates.</summary>
    public override void OnClickSubmitButton()
    {
        if (IsTutorial && TakesMove && !Judge(Question))
            Lock(RunSecondTry(), then: () => voice?.SayAgain());
        else
            base.OnClickSubmitButton();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P289 question)
    {
        SetUp(question, rowX: 0);
        showcase.RollDown(0);
        Slide(Showcase.Middle);
        yield return 0.2f;
        showcase.RollUp(0.3f);
        yield return 0.5f;
        ShowTicket(1);
        if (!IsTutorial)
        {
            PlaySound(HelloSound);
            speechLabelObject.ScaleTo(1, 0.5f, Ease.BounceIn);
        }
        yield return 1;
    }

    protected override void OnAnswerSubmitted() => speechLabelObject.ScaleTo(0, 0.2f);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P289 question, bool isRight) =>
        IsTutorial ? RunPractised() : isRight ? RunRight() : RunWrong();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
        {
            PlaySound(winningSoundClip);
            yield return 0.1f;
            yield break;
        }
        feedbackTime = isRight ? 1.5f : 2;
        yield return Wait.For(base.ShowFeedback(isRight));
    }

    /// <summary>The bar is marked at once, and the counter is cleared while it is looked at.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P289 question, bool isRight)
    {
        if (!IsTutorial)
            StartRoutine(RunClearing());
        yield break;
    }

    private IEnumerator<Wait> RunRight()
    {
        Wrap();
        yield return 1.5f;
        React(isRight: true);
        yield return 2;
    }

    private IEnumerator<Wait> RunWrong()
    {
        yield return 0.5f;
        showcase.MarkMistake();
        React(isRight: false);
        yield return 1;
        showcase.SlideTo(showcase.Wanted.optionPositionID);
        yield return 2;
    }

    private IEnumerator<Wait> RunClearing()
    {
        yield return RestAfterProgress;
        showcase.OffAllShapeObjects();
        customers.Leave();
        PutTicketAway();
        yield return RestAfterClearing;
        showcase.RollDown(0.5f);
        ScoreAtOnce();
    }

    private IEnumerator<Wait> RunPractised()
    {
        Wrap(vanishTime: 1);
        yield return 2;
    }

    private IEnumerator<Wait> RunSecondTry()
    {
        retryNote?.Stop();
        PlaySound(losingSoundClip);
        tutorial2Label.ShowTerm(TutorialWrongFeedback);
        yield return 1;
        showcase.HasChosen = false;
        Slide(Showcase.Middle);
        retryNote = StartRoutine(RunAskingAgain());
    }

    private IEnumerator<Wait> RunAskingAgain()
    {
        yield return 1;
        tutorial2Label.ShowTerm(TutorialText2);
    }
}
