using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>
/// A written multiplication hangs before a treasure room, and some of its digits aren't as they should be. Who puts them right gets
/// the treasure; else a trapdoor opens.
/// </summary>
public abstract class ExplorerGame : QuestionGame<ResponseQuestion_P307>
{
    /// <summary>Seconds in which the sum leaves, and the room behind it comes in sight.</summary>
    protected const float Leaving = 0.666f;

    public TreasureRoom room;
    public DigitSheet sheet;
    public Label task;

    /// <summary>The sum, and what it is worked with.</summary>
    public SceneObject board;

    /// <summary>The child has changed something.</summary>
    public abstract bool HasAnswer { get; }

    /// <summary>The record only says whether the answer was right.</summary>
    protected sealed override string AnswerText => "";

    /// <summary>The solved sum stays in sight when the sheet has left.</summary>
    protected void ShowSolved(LongProduct sum) => Tell($"{sum.Upper}x{sum.Lower}={sum.Product}");

    protected void Tell(string sum)
    {
        task.ShowSum(sum);
        task.Object.Pop();
    }

    protected void ShowBoard(float seconds) => board.ScaleTo(1, seconds, Ease.Out);

    protected Tween HideBoard(float seconds) => board.ScaleTo(0, seconds, Ease.In);
}
