using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>The builds with a tutorial: a card beside the bowl says what to do, and for a while after a mistake that it was one.</summary>
public abstract class TutoredCakeGame : CakeGame
{
    public const string tutorialText1 =
        "Drag and drop ingredients from the bowl to the cake. Follow the instruction boards that the kids hold up.";

    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    /// <summary>The card, the marks and the hand.</summary>
    public SceneObject tutorialMainParent;
    public Label tutorial1Label;

    /// <summary>Says what the card tells after a mistake.</summary>
    public SceneObject tutorialMistake;

    /// <summary>Ends the tutorial where the children ask for fourths, too.</summary>
    public WaitingCard fourthsCard;

    /// <summary>The tutorial's question was missed and is asked again.</summary>
    protected bool IsRetry => IsTutorial && TimesAsked > 1;

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>The hand leads all the way: it tops as many pieces as the one child wants, or takes fruit off, and then taps GO.</summary>
    public Gesture NextTutorialMove()
    {
        var missing = Order.Requests[0].Pieces - Totals[0];
        if (missing == 0)
            return Gesture.Tap(submitButton.Object);
        var piece = cake.Pieces.First(piece => piece.isOccupied == missing < 0).Object;
        return missing > 0 ? Gesture.Drag(BowlsToTouch, [piece]) : Gesture.Drag([piece], BowlsToTouch);
    }

    protected override void OnJsonDataDeserialized()
    {
        if (CurrentLevel > 1)
            closingCards = [fourthsCard, closingCards[^1]];
    }

    protected override void OnGameStarted() => tutorialMainParent.Hide();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? RunTutorialFeedback(isRight) : base.ShowFeedback(isRight);

    private IEnumerator<Wait> RunTutorialFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        baker.Answer(isRight);
        if (isRight)
        {
            tutorialMainParent.Hide();
            yield return 0.1f;
            yield break;
        }
        tutorial1Label.ShowTerm(tutorialWrongFeedbackString);
        tutorialMistake.Show();
        yield return 1;
        After(1, () =>
        {
            tutorial1Label.ShowTerm(tutorialText1);
            tutorialMistake.Hide();
        });
    }
}
