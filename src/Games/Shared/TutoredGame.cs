using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>
/// Teaches with a question of its own, where a sound takes the place of the verdict. After a mistake the retry step is there at once,
/// and gives way to the last step when the child may try again.
/// </summary>
public abstract class TutoredGame<TRecord> : QuestionGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    protected TutoredGame() => retryStays = 1;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) =>
        IsTutorial ? ShowStepFeedback(isRight) : base.ShowFeedback(isRight);

    /// <summary>Between two questions. In a plain build the bar is marked a moment before, and the score counts up meanwhile.</summary>
    protected IEnumerator<Wait> CloseCover(ScreenCover cover)
    {
        if (IsAdaptive)
            yield return Wait.For(cover.Close(0.1f));
        else if (!IsTutorial)
            After(timeBeforeScore, () => StartRoutine(cover.Close(0.5f)));
    }
}
