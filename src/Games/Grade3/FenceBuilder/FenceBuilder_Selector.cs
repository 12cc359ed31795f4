using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The finger that digs. Plots that are dug already stay as they are.</summary>
public sealed class FenceBuilder_Selector : HandControl
{
    public Farmland land;

    /// <summary>The plot that the finger reached last.</summary>
    private Cell last;

    public void Dig(params IEnumerable<Cell> plots)
    {
        Cell[] fresh = [.. plots.Except(land.Field.Plots)];
        if (fresh.Length == 0)
            return;
        land.Show(land.Field.With(fresh));
        Play("dig");
        Changed.Call();
    }

    protected override void OnGrab(Vector2 at) => Dig(last = land.layout.Nearest(at));

    /// <summary>
    /// Digs each plot that the finger reaches. One stroke makes one field: from plot to plot it goes aside and then up or down, also
    /// where the finger slips over a corner, or leaves the land and comes back.
    /// </summary>
    protected override void OnMove(Vector2 from, Vector2 to)
    {
        var way = new List<Cell>();
        foreach (var plot in Strokes.Along(from, to, gap: 1).Select(land.layout.CellAt).OfType<Cell>())
        {
            var turn = plot with { Row = last.Row };
            way.AddRange([.. last.BlockTo(turn), .. turn.BlockTo(plot)]);
            last = plot;
        }
        Dig(way);
    }
}
