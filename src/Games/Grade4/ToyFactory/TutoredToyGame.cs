using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The builds that tell why toys are made, and teach with a question of their own.</summary>
public abstract class TutoredToyGame : ToyGame
{
    /// <summary>Seconds that the word after a mistake stays before the instruction comes again.</summary>
    private const float MissedStays = 2;

    protected override void EndTutorialQuestion(bool isRight)
    {
        openingCards = []; // The story is told once, not before each try.
        base.EndTutorialQuestion(isRight);
        if (!isRight)
            After(MissedStays, () => tutorialSteps!.ShowAgain(0));
    }
}
