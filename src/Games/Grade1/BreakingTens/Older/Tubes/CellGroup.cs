using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>Where cells line up: the place of the first, the step to the next one and to the next row, and how many make a row.</summary>
public readonly record struct CellRows(Vector2 First, Vector2 Step, int PerRow)
{
    public Vector2 this[int index] => First + Step * new Vector2(index % PerRow, index / PerRow);
}

/// <summary>The nine ten-cells, or one-cells, of a tube or of the answer. Those that are shown keep in tidy rows, to be counted.</summary>
public sealed class CellGroup : Behaviour
{
    public List<Collide> cells = [];
    public CellRows rows;

    /// <summary>Other rows, for cells that have left their tube.</summary>
    [NotCopied] public CellRows? poured;

    public IEnumerable<Collide> Shown => cells.Where(cell => cell.Object.Active);

    public int Count => cells.Count(cell => cell.Object.Active);

    public Collide? Last => cells.FindLast(cell => cell.Object.Active);

    /// <summary>False when all are shown already.</summary>
    public bool Add()
    {
        var next = cells.Find(cell => !cell.Object.Active);
        next?.Object.Show();
        return next is not null;
    }

    /// <summary>Starts anew with so many cells.</summary>
    public void Fill(int count)
    {
        poured = null;
        foreach (var (i, cell) in cells.Index())
        {
            cell.PutBack();
            cell.Object.Active = i < count;
        }
    }

    public void Play(string state)
    {
        foreach (var cell in Shown)
            cell.Object.FindInChildren<Animator>()!.Play(state);
    }

    protected override void Update()
    {
        var index = 0;
        foreach (var cell in cells)
            if (cell.Object.Active && cell.prey?.Last?.Object.LocalPosition is { } prey)
                cell.SwimTo(new(prey.X, prey.Y));
            else if (cell.Object.Active)
                cell.SwimTo((poured ?? rows)[index++]);
    }
}
