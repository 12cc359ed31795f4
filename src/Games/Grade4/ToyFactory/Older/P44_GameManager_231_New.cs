using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The plain build.</summary>
public class P44_GameManager_231_New : TutoredToyGame
{
    /// <summary>Seconds from the doors' closing until the window closes, and from then to the next question.</summary>
    private const float BeforeCover = 0.5f, Covered = 1;

    public P44_GameManager_231_New() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, BeforeCover, Covered);

    protected override ResponseQuestion_Toy TutorialQuestion => ResponseQuestion_Toy.Of("7G:9N", "14G:18N", "21G:27N", "35G:45N");

    protected sealed override IEnumerator<Wait> TakeOut(ResponseQuestion_Toy question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        machine.CloseDoors();
        After(BeforeCover, () => StartRoutine(machine.cover!.Close(0.5f)));
    }
}
