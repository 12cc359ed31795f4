using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>A table of x and y, the equation's three slots and eight discs for them. The last slot that is filled gives the answer.</summary>
public sealed class P328_Ui : GameUi<ResponseQuestion_P328, string>
{
    internal const float IntroTime = 1.2f;
    private const float OutcomeTime = 4.5f, Tried = 1.3f;

    public P328_ScienceTable table;
    public SnapBoard board;

    /// <summary>After an answer the child's rule is worked out here for a row of the table.</summary>
    public Label task;

    /// <summary>The two columns of the table.</summary>
    public Label[] redVars = [], blueVars = [];

    public P328_DataDiscDragDrop[] dataDiscs = [];

    /// <summary>From the left, as the equation is read.</summary>
    public SnapSlot[] dropSlots = [];

    [NotCopied] public FunctionRule? Asked { get; private set; }

    private string Given => "y=" + string.Concat(dropSlots.Select(slot => slot.Piece!.Object.Get<P328_DataDiscDragDrop>().variable));

    /// <summary>The x values in the table.</summary>
    [NotCopied] public IReadOnlyList<int> Range { get; private set; } = [];

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P328 question)
    {
        Asked = FunctionRule.Read(question);
        Range = Asked.Deal(GameRandom.Dice);
        foreach (var (i, label) in redVars.Index())
        {
            label.Text = i < Range.Count ? RuleTexts.Red(Sums.Write($"{Range[i]}")) : "";
            blueVars[i].Text = i < Range.Count ? RuleTexts.Blue(Sums.Write($"{Asked.At(Range[i])}")) : "";
        }
        foreach (var (disc, token) in dataDiscs.Zip(Asked.DealDiscs(GameRandom.Dice)))
        {
            disc.ResetItem();
            disc.SetData(token);
        }
        table.anim.Play(P328_ScienceTable.Intro, 0);
        yield return IntroTime;
    }

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        table.anim.Play(isCorrect ? P328_ScienceTable.Blooms : P328_ScienceTable.Fizzles, 0);
        // The equation is tried on each row of the table, or on the first one that it doesn't fit.
        var rule = FunctionRule.TryRead(Given);
        int[] rows = [.. Enumerable.Range(0, Range.Count).Where(i => isCorrect || rule?.At(Range[i]) != Asked!.At(Range[i]))];
        this.OneByOne(isCorrect ? rows : rows[..1], OutcomeTime, i =>
        {
            redVars[i].Object.Pop(Tried);
            blueVars[i].Object.Pop(Tried);
            if (rule is null)
                return;
            task.Text = isCorrect ? RuleTexts.WorkedOut(rule, Range[i]) : RuleTexts.Refuted(rule, Range[i], Asked!.At(Range[i]));
            task.Object.Pop();
        });
        yield return OutcomeTime;
    }

    protected override void OnCreated()
    {
        board.Dropped.Add(OnDropped);
        Array.ForEach(dataDiscs, static disc => disc.ResetItem());
        table.onReachDataDiscShowCheckpoint.Add(() =>
        {
            foreach (var disc in dataDiscs)
                disc.ShowItemOnIntro();
        });
    }

    private void OnDropped(SnapPiece piece)
    {
        if (piece.Slot is not null && board.IsFilled)
            onSelectedAnswer.Call(Given);
    }
}
