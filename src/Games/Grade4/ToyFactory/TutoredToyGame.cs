using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The builds that tell why toys are made, and teach with a question of their own, for which no toy is built.</summary>
public abstract class TutoredToyGame : ToyGame
{
    /// <summary>Seconds that the word after a mistake stays before the instruction comes again.</summary>
    private const float MissedStays = 2;

    protected sealed override IEnumerator<Wait> RunMachine(bool isRight) =>
        IsTutorial ? ShowTutorialOutcome(isRight) : base.RunMachine(isRight);

    protected virtual IEnumerator<Wait> ShowTutorialOutcome(bool isRight)
    {
        machine.Judge();
        yield return isRight ? 1 : 0;
    }

    protected sealed override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial)
        {
            yield return Wait.For(base.ShowFeedback(isRight));
            yield break;
        }
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        yield return isRight ? 0.1f : 1;
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        openingCards = []; // The story is told once, not before each try.
        base.EndTutorialQuestion(isRight);
        if (!isRight)
            After(MissedStays, () => tutorialSteps!.ShowAgain(0));
    }
}
