using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>A mouse wants to hatch a monster. The child lights as many cells in two ten-frames as the machine asks for.</summary>
public abstract class TenFramesGame : SpeakingGame<ResponseQuestion_P280>
{
    public const string TaskText = "Light this many cells!";
    public const float EvolveTime = 1, MonsterTime = 2;

    protected const float AppearTime = 0.6f;

    private const float TimeBeforeEvolving = 0.5f;

    public Label q_Label;
    public TenFrame containerL, containerR;
    public DaziVedezed_Selector selector;
    public Incubator incubator;
    public Hero mouse;
    public GoButton button_Submit;

    /// <summary>The grey cells of this question.</summary>
    [NotCopied] public int randGreyInt;

    public CellOrder Order { get; private set; } = new(0);

    /// <summary>The left frame's, then the right one's.</summary>
    public IEnumerable<DaziVedezed_Cell> Cells => containerL.cells.Concat(containerR.cells);

    public int Total => containerL.Count + containerR.Count;

    /// <summary>The child has lit a cell, or the grey ones are all that is asked.</summary>
    public bool HasAnswer => Total > randGreyInt || Total == Order.Cells;

    public virtual bool TakesAnswer => IsOpen;

    protected override string AnswerText => $"{Total}";

    public void Button_Submit() => TrySubmit();

    /// <summary>The finger switched a cell on or off. Only that sends the idle hand away.</summary>
    public virtual void OnCellSwitched()
    {
        const int hideAndCountAnew = 2;
        idleHint?.PlayPreMotionHand(hideAndCountAnew);
    }

    /// <summary>The level that says how many cells are given.</summary>
    protected virtual string? DifficultyOf(ResponseQuestion_P280 question) => question.difficulty;

    /// <summary>From the moment in which the grey cells appear until the question is open.</summary>
    protected abstract IEnumerator<Wait> Anim_Start();

    protected virtual void OnCellsEvolve() { }

    protected sealed override IEnumerator<Wait> BringIn(ResponseQuestion_P280 question)
    {
        Order = CellOrder.Read(question);
        randGreyInt = Order.DrawGreyCells(DifficultyOf(question), GameRandom.Dice);
        ShowOrder(q_Label);
        q_Label.Object.Pop();
        incubator.LayEgg(TimesAsked - 1);
        containerL.Clear();
        containerR.Clear();
        foreach (var cell in containerL.cells.Take(randGreyInt))
            cell.Light(isGrey: true);
        containerL.ShowCount();
        if (randGreyInt > 0)
            PlaySound(CellSounds.Appear);
        yield return Wait.For(Anim_Start());
    }

    protected override bool Judge(ResponseQuestion_P280 question) => Order.IsMetBy(containerL.Count, containerR.Count);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P280 question, bool isRight)
    {
        PlaySound(CellSounds.Evolve);
        yield return TimeBeforeEvolving;
        OnCellsEvolve();
        foreach (var cell in Cells.Where(cell => cell.IsLit))
            cell.Evolve();
        incubator.Charge(Total);
        yield return EvolveTime;
        PlaySound(CellSounds.Hatch);
        incubator.Hatch(isRight);
        mouse.Answer(isRight);
        foreach (var cell in Cells.Where(cell => cell.IsLit && !isRight))
            cell.Wonder();
        yield return MonsterTime;
    }

    protected void ShowOrder(Label label)
    {
        if (Order.IsWord)
            label.ShowTerm(Order.Text);
        else
            label.ShowSum(Order.Cells);
    }
}
