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
        // The way leaves the numbers on the other side of the axis. 0 steps aside for −1: together they would read as −10.
        var aside = (isHigh ? pair.A.Column : pair.A.Row) < 0 ? 1 : -1;
        var zeroAlong = pair.FromZero(pair.A) == -1 || pair.FromZero(pair.B) == -1 ? 1 : -1;
        grid.paper.side = isHigh ? new(aside, zeroAlong) : new(zeroAlong, aside);
        grid.paper.numbered = pair.IsStraight ? [pair.OnAxis(pair.A), pair.OnAxis(pair.B)] : null;
        grid.Layout = CellLayout.Around(seen, isHigh ? High : Low, LargestPitch);
        grid.Object.LocalPosition = isHigh ? new(-170, -20, 0) : new(0, 30, 0);
        answer.Object.LocalPosition = isHigh ? new(245, 40, 0) : new(-40, -262, 0);
        tick.LocalPosition = isHigh ? new(245, -120, 0) : new(350, -262, 0);
        foreach (var (point, tint) in (grid.paper.numbered ?? []).Zip(WatchArt.Colours))
            if (point != default)
                grid.paper.numbers.Find($"number at {point}")!.Get<Label>().Color = tint.Lip;
        path.Show(pair.A, pair.B);
        foreach (var (aim, window) in aims.Zip(seen))
            aim.LocalPosition = new(grid.Layout.PlaceOf(window), 0);
        answer.Text = $"{pair.Reason}{(isHigh ? '\n' : ' ')}{pair.Words}".Trim();
    }
}
