using Tolvik.Engine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary>The screen of a <see cref="UiGame{TUi,TRecord,TAnswer}"/>: all that is seen and touched. It neither judges nor records.</summary>
public abstract class GameUi<TRecord, TAnswer> : Behaviour where TRecord : ResponseQuestion
{
    /// <summary>Call it when the child commits an answer.</summary>
    public Handlers<TAnswer> onSelectedAnswer { get; } = new();

    /// <summary>Clears what the last question left and brings this one in. When the steps end, the child can answer.</summary>
    public abstract IEnumerator<Wait> PrepareUI(TRecord question);

    /// <summary>What the answer leads to, before the feedback.</summary>
    public abstract IEnumerator<Wait> ShowResult(bool isCorrect);
}
