using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>The plain build: it has a tutorial, steam wipes each question away, and a wrong answer is posted empty.</summary>
public sealed class GameManager_P285 : RailGame
{
    private const float CardTime = 2.5f;

    public GameManager_P285() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (CardTime, CardTime, Wipe, 0);

    protected override string AnswerText => Built.Holds ? Built.WritePairs("+", "+") : "";

    // The bar is marked as the steam comes, so in play that is waited for afterwards.
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P285 question, bool isRight)
    {
        transition.Replay();
        if (IsTutorial)
            yield return Wipe;
    }
}
