using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A line from cell to cell of a grid: the outline of a shape, when it ends where it began, or the way of something.</summary>
public sealed class GridPath : Behaviour
{
    public CellGrid grid;
    public LineView view;

    public void Show(params IReadOnlyList<Cell> corners) => Draw(corners, corners.Count);

    public void Clear() => Show();

    /// <summary>Draws it side by side, for the child to watch.</summary>
    public IEnumerator<Wait> Trace(IReadOnlyList<Cell> corners, float secondsEach = 0.3f)
    {
        for (var sides = 0f; sides < corners.Count - 1; sides += GameClock.FrameTime / secondsEach)
        {
            Draw(corners, sides);
            yield return Wait.Frame;
        }
        Show(corners);
    }

    private void Draw(IReadOnlyList<Cell> corners, float sides)
    {
        view.Begin();
        for (var i = 0; i < corners.Count - 1 && i < sides; i++)
        {
            var (from, to) = (grid.Layout.PlaceOf(corners[i]), grid.Layout.PlaceOf(corners[i + 1]));
            view.Line(from, Vector2.Lerp(from, to, Math.Min(1, sides - i)));
        }
        view.End();
    }
}
