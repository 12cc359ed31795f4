using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The builds that tell why toys are made, and teach with a question of their own, for which no toy is built.</summary>
public abstract class TutoredToyGame : ToyGame
{
    /// <summary>Seconds from a mistake until the table is dealt anew, and from then until the instruction comes again.</summary>
    private const float Beat = 1;

    /// <summary>Each question says its own.</summary>
    protected sealed override int LevelOf(ResponseQuestion_Toy question) =>
        question.difficulty is [>= '1' and <= '5' and var digit] ? digit - '0' : CurrentLevel;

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
        if (!isRight)
            tutorialSteps!.ShowRetryStep();
        yield return isRight ? 0.1f : Beat;
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        openingCards = []; // The story is told once, not before each try.
        base.EndTutorialQuestion(isRight);
        if (!isRight)
            After(Beat, () => tutorialSteps!.ShowAgain(0));
    }
}
