using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary>
/// The manager of a game whose screen is a behaviour of its own. The <see cref="GameUi{TRecord,TAnswer}"/> shows the question,
/// takes the child's hand and plays the outcome; the manager judges the answer and fills the panel. Neither does the other's work.
/// </summary>
/// <typeparam name="TUi">The game's own screen, so that its player and its panel need no cast.</typeparam>
/// <typeparam name="TAnswer">What the screen hands over: a text, a number, a yes or no.</typeparam>
public abstract class UiGame<TUi, TRecord, TAnswer> : QuestionGame<TRecord>
    where TUi : GameUi<TRecord, TAnswer> where TRecord : ResponseQuestion, new()
{
    public TUi gameUI;

    /// <summary>Seconds in which the panel with the right answer can be read before it asks for the tap.</summary>
    public float panelRest;

    /// <summary>The child's last answer.</summary>
    [NotCopied] public TAnswer? cachedAnswer { get; private set; }

    /// <summary>What the panel tells, in the order in which it is read. Each hops meanwhile.</summary>
    protected virtual IEnumerable<Widget> Explanation => [];

    protected override string AnswerText => $"{cachedAnswer}";

    /// <summary>Most screens bring a question in within a second. Those that take longer say otherwise.</summary>
    protected override bool EntranceCountsAsAnswerTime => true;

    protected abstract bool CheckAnswer(TRecord question, TAnswer answer);

    protected sealed override bool Judge(TRecord question) => cachedAnswer is { } answer && CheckAnswer(question, answer);

    protected override IEnumerator<Wait> BringIn(TRecord question)
    {
        gameUI.onSelectedAnswer.Set(SetSelectedAnswer);
        gameUI.Locks = Lock;
        return gameUI.PrepareUI(question);
    }

    protected override IEnumerator<Wait> ShowOutcome(TRecord question, bool isRight) => gameUI.ShowResult(isRight);

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, TRecord question)
    {
        this.OneByOne(Explanation, panelRest, part => part.Object.Pop());
        yield return panelRest;
    }

    /// <summary>A screen that commits twice, or too early, is heard once and in time.</summary>
    private void SetSelectedAnswer(TAnswer answer)
    {
        if (!IsOpen)
            return;
        cachedAnswer = answer;
        TrySubmit();
    }
}
