using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>The part of the plane in which both points and 0 lie, with the way from one point to the other.</summary>
public sealed class SolvedDistance : Behaviour
{
    private const float LargestPitch = 96;

    /// <summary>The room for the plane. A low plane has the answer below it, a high one beside it.</summary>
    private static readonly Vector2 Low = new(740, 380), High = new(420, 490);

    public CellGrid grid;
    public GridPath path;

    /// <summary>On A and on B.</summary>
    public SceneObject[] aims = [];
    public Label answer;
    public SceneObject tick;

    public void Show(WindowPair pair)
    {
        Cell[] seen = [pair.A, pair.B, default];
        var isHigh = pair.A.Column == pair.B.Column;
        // The way leaves the numbers on the other side of the axis, and takes the place of the one on which it would lie.
        grid.paper.side = new(isHigh && pair.A.Column < 0 ? 1 : -1, !isHigh && pair.A.Row < 0 ? 1 : -1);
        grid.Layout = CellLayout.Around(seen, isHigh ? High : Low, LargestPitch);
        grid.Object.LocalPosition = isHigh ? new(-170, -20, 0) : new(0, 30, 0);
        answer.Object.LocalPosition = isHigh ? new(245, 40, 0) : new(-40, -262, 0);
        tick.LocalPosition = isHigh ? new(245, -120, 0) : new(350, -262, 0);
        grid.paper.numbers.Find($"number at {pair.CoveredNumber}")?.Hide();
        path.Show(pair.A, pair.B);
        foreach (var (aim, window) in aims.Zip(seen))
            aim.LocalPosition = new(grid.Layout.PlaceOf(window), 0);
        answer.Text = $"{pair.Reason}{(isHigh ? '\n' : ' ')}{pair.Words}".Trim();
    }
}
