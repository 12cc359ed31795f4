using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>The plain build: the count is tapped, or set with a handle on the number line, which each tap pushes on.</summary>
public sealed class GameManager_P299 : AnimalGame
{
    /// <summary>The line begins at 0.</summary>
    public const int LastMark = 9;

    private const float StepDelay = 0.5f;

    public LineMarker handle;

    public GameManager_P299() => (timeBeforeScore, timeAfterScore) = (TransitionTime, 0);

    /// <summary>This build's records keep the place on the line, which counts from 1.</summary>
    protected override string AnswerText => $"{Counted + 1}";

    public void OnHandleMoved()
    {
        // Past the end of the line the taps count on alone.
        if (handle.Mark == Math.Min(Counted, LastMark))
            return;
        Counted = handle.Mark;
        // Who then taps the creatures counts them anew, and not on from there.
        foreach (var animal in Animals)
            animal.highlight.Hide();
        tutorialSteps!.Done(0, Judge(Question));
    }

    protected override void ResetCount() => handle.Mark = 0;

    protected override void OnClickAnimal(TapAnimal animal)
    {
        handle.Mark = Counted;
        if (IsTutorial)
            After(StepDelay, () => tutorialSteps?.Done(0, Judge(Question)));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        if (isRight)
        {
            ScoreAtOnce();
            yield return CheerDelay;
        }
        LetCreaturesAnswer(isRight);
        if (!isRight)
            yield return CardTime;
        else if (showHintButton)
            yield break;
        ShowCard(isRight);
        yield return CardTime;
    }
}
