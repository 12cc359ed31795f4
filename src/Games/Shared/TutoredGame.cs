using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>
/// Teaches with a question of its own, where a sound takes the place of the verdict. After a mistake the retry step is there at once,
/// and gives way to the instruction when the child may try again.
/// </summary>
public abstract class TutoredGame<TRecord> : QuestionGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    /// <summary>Seconds from a mistake until the question is open again, and from then until the instruction is back.</summary>
    private const float Beat = 1;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? RunTutorialFeedback(isRight) : base.ShowFeedback(isRight);

    protected override void EndTutorialQuestion(bool isRight)
    {
        openingCards = []; // They are read once, not before each try.
        base.EndTutorialQuestion(isRight);
        if (!isRight)
            After(Beat, () => tutorialSteps?.ShowAgain(0));
    }

    private IEnumerator<Wait> RunTutorialFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        if (!isRight)
            tutorialSteps?.ShowRetryStep();
        yield return isRight ? 0.1f : Beat;
    }
}
