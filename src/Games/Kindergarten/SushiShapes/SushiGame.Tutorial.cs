using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

// The question for practice: it is judged in the open bowl, and tried until it is right.
public abstract partial class SushiGame
{
    public const int DragStep = 0;

    private const int GoStep = 1, PiecesBeforeGo = 2;
    private const float TutorialBeat = 1;

    /// <summary>In the tutorial GO waits for the second piece, and the words ask for it only when the right ones are served.</summary>
    public bool TakesGo => IsOpen && !(IsTutorial && bowl.Served.Count < PiecesBeforeGo);

    /// <summary>To be called when a piece went into the bowl or out of it. The first words don't come back: she has done with them.</summary>
    public void TeachGo()
    {
        if (IsTutorialSolved)
            tutorialSteps?.Done(DragStep);
    }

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
                tutorialSteps!.ShowStep(IsTutorialSolved ? GoStep : DragStep);
        });
        return ResetQuestion();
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
