using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What a finger does on a grid.</summary>
public enum Choosing
{
    /// <summary>Nothing: the grid only holds pieces.</summary>
    None,

    /// <summary>One cell is chosen, the one under the finger.</summary>
    One,

    /// <summary>Each cell under a stroke is added. A stroke that begins on a chosen cell takes away.</summary>
    Stroke,

    /// <summary>A rectangle from the press to the finger, in place of what was chosen before.</summary>
    Block,
}

/// <summary>A grid whose cells a finger chooses. Each change of the choice calls <see cref="GameControl.Changed"/>.</summary>
public sealed partial class CellGrid : HandControl
{
    public GridPaper paper;
    public Choosing choosing;

    /// <summary>Of the chosen cells.</summary>
    public Tint tint = Tint.Orange;

    /// <summary>Where only some cells can be chosen.</summary>
    public Func<Cell, bool>? mayChoose;

    private readonly List<Cell> chosen = [];
    private Cell anchor;
    private bool takesAway;

    /// <summary>Another layout clears the grid.</summary>
    [NotCopied]
    public CellLayout Layout
    {
        get => paper.layout;
        set
        {
            Clear();
            paper.Rule(value);
            Object.Get<BoxCollider>().Size = value.Size;
        }
    }

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<Cell> Chosen => chosen;

    /// <summary>In place of what was chosen before.</summary>
    public void Choose(params IEnumerable<Cell> cells)
    {
        var wanted = cells.Where(Layout.Has).Distinct().ToList();
        var (gone, come) = (chosen.Except(wanted).ToList(), wanted.Except(chosen).ToList());
        if (gone.Count + come.Count == 0)
            return;
        chosen.RemoveAll(gone.Contains);
        chosen.AddRange(come);
        paper.Paint(gone, null);
        paper.Paint(come, tint);
        if (IsHeld)
            PlayRising("collect", chosen.Count);
        Changed.Call();
    }

    /// <summary>Nothing is chosen, painted or taken any more. The pieces that lay here are the game's to clear away.</summary>
    public void Clear()
    {
        LetGo();
        pieces.Clear();
        paper.Wipe();
        Choose();
    }

    protected override void OnGrab(Vector2 at)
    {
        anchor = Layout.Nearest(at);
        takesAway = chosen.Contains(anchor);
        Reach([anchor], anchor);
    }

    protected override void OnMove(Vector2 from, Vector2 to) => Reach(Layout.Under(from, to), Layout.Nearest(to));

    private void Reach(IEnumerable<Cell> passed, Cell finger)
    {
        if (choosing == Choosing.One && MayChoose(finger))
            Choose(finger);
        else if (choosing == Choosing.Stroke)
            Choose(takesAway ? chosen.Except(passed.Where(MayChoose)) : chosen.Union(passed.Where(MayChoose)));
        else if (choosing == Choosing.Block)
            Choose(anchor.BlockTo(finger).Where(MayChoose));
    }

    private bool MayChoose(Cell cell) => mayChoose?.Invoke(cell) ?? true;
}
