using Tolvik.Engine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary>The screen of a <see cref="UiGame{TUi,TRecord,TAnswer}"/>: all that is seen and touched. It neither judges nor records.</summary>
public abstract class GameUi<TRecord, TAnswer> : Behaviour where TRecord : ResponseQuestion
{
    /// <summary>Call it when the child commits an answer.</summary>
    public Handlers<TAnswer> onSelectedAnswer { get; } = new();

    /// <summary>The manager's, which knows whether the question is open.</summary>
    [NotCopied] internal Action<IEnumerator<Wait>, Action?>? Locks { get; set; }

    /// <summary>Clears what the last question left and brings this one in. When the steps end, the child can answer.</summary>
    public abstract IEnumerator<Wait> PrepareUI(TRecord question);

    /// <summary>What the answer leads to, before the feedback.</summary>
    public abstract IEnumerator<Wait> ShowResult(bool isCorrect);

    /// <summary>
    /// For an answer of several moves: plays what lies between two of them. Meanwhile the question isn't open, so timer, hands and
    /// the pieces named in <c>OnlyWhileOpen</c> wait.
    /// </summary>
    /// <param name="then">Called when it is open again. After the last move, <see cref="onSelectedAnswer"/> is called here.</param>
    protected void Lock(IEnumerator<Wait> steps, Action? then = null) => Locks?.Invoke(steps, then);
}
