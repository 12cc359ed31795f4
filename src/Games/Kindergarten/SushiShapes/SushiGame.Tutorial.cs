using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

// The question for practice: it is judged in the open bowl, and tried until it is right.
public abstract partial class SushiGame
{
    public const int DragStep = 0;

    private const int GoStep = 1, PiecesBeforeGoIsTaught = 2;
    private const float TutorialBeat = 1;

    /// <summary>In the tutorial GO waits for its step.</summary>
    public bool TakesGo => IsOpen && !(IsTutorial && tutorialSteps is { tutorialIndex: GoStep });

    protected virtual IEnumerator<Wait> BringInTutorial()
    {
        yield return Wait.For(OpenMat(rest: 0));
        StartRoutine(LayAndRide());
        yield return TutorialBeat;
    }

    /// <summary>Seconds from the answer to the closing card, or to the second try.</summary>
    protected virtual float TutorialVerdictTime(bool isRight) => TutorialBeat;

    /// <summary>The bowl stays, the pieces come back, and soon the words that lead on from there.</summary>
    protected virtual IEnumerator<Wait> AskTutorialAgain()
    {
        After(TutorialBeat, () =>
        {
            if (IsTutorial && IsOpen)
                tutorialSteps!.ShowStep(bowl.Served.Count < PiecesBeforeGoIsTaught ? DragStep : GoStep);
        });
        return ResetQuestion();
    }

    private void TeachGo()
    {
        if (IsTutorial && bowl.Served.Count == PiecesBeforeGoIsTaught)
            tutorialSteps?.Done(DragStep);
    }

    private IEnumerator<Wait> ShowTutorialVerdict(bool isRight)
    {
        // The story is told once.
        openingCards = [];
        if (!isRight)
        {
            tutorialSteps?.ShowRetryStep();
            PlaySound(losingSoundClip);
        }
        yield return TutorialVerdictTime(isRight);
        if (!isRight)
            yield break;
        PlaySound(winningSoundClip);
        CloseMat(SlowMat);
    }
}
