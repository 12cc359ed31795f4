using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The right answer on the panel: a row of cells for each of its places, all counted up together.</summary>
public sealed class SolvedCells : Behaviour
{
    private const float RowGap = 90, StepTime = 0.1f, LookTime = 2;

    /// <summary>From the ones up. A single row takes the whole answer.</summary>
    public SceneObject[] list_CellParents = [];
    public Label[] list_Labels = [];
    public SceneObject tick;

    private int[] counts = [];

    public void Prepare(int answer)
    {
        counts = list_CellParents.Length == 1 ? [answer] : [.. CellTypes.OfPlace.Select(kind => answer / kind.Worth() % 10)];
        var (shown, rows) = (0, counts.Count(count => count > 0));
        tick.Hide();
        foreach (var (place, cells) in list_CellParents.Index())
        {
            var row = cells.Parent!;
            row.Active = counts[place] > 0;
            if (row.Active)
                row.LocalPosition = new(0, RowGap * (shown++ - (rows - 1) / 2f), 0);
            list_Labels[place].Text = "0";
            foreach (var cell in cells.Children)
                cell.LocalScale = new(0);
        }
    }

    public IEnumerator<Wait> RunCounting()
    {
        for (var step = 0; step < Math.Min(counts.Max(), list_CellParents[0].Children.Count); step++)
        {
            foreach (var (place, cells) in list_CellParents.Index())
                if (counts[place] > step)
                {
                    list_Labels[place].ShowNumber(CellTypes.OfPlace[place].Worth() * (step + 1));
                    cells.Children[step].ScaleTo(1, Feel.GlideTime, Ease.BackOut);
                }
            Feel.Hear("count");
            yield return StepTime;
        }
        tick.Show();
        yield return LookTime;
    }
}
