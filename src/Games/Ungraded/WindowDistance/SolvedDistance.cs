using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>The part of the plane in which both points and 0 lie, with the way from one point to the other.</summary>
public sealed class SolvedDistance : Behaviour
{
    private const float Width = 740, Height = 380, LargestPitch = 96;

    public CellGrid grid;
    public GridPath path;

    /// <summary>On A and on B.</summary>
    public SceneObject[] aims = [];
    public Label answer;

    public void Show(WindowPair pair)
    {
        Cell[] seen = [pair.A, pair.B, default];
        var (left, right) = (seen.Min(cell => cell.Column) - 1, seen.Max(cell => cell.Column) + 1);
        var (bottom, top) = (seen.Min(cell => cell.Row) - 1, seen.Max(cell => cell.Row) + 1);
        var (columns, rows) = (right - left + 1, top - bottom + 1);
        grid.Layout = new(columns, rows, Math.Min(LargestPitch, Math.Min(Width / columns, Height / rows))) { First = new(left, bottom) };
        path.Show(pair.A, pair.B);
        foreach (var (aim, window) in aims.Zip(seen))
            aim.LocalPosition = new(grid.Layout.PlaceOf(window), 0);
        answer.Text = $"{pair.Distance} {GameSetting.GetLocalizedString(pair.Distance == 1 ? "Unit" : "Units")}";
    }
}
