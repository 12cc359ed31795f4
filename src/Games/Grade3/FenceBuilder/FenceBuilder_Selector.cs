using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The finger that digs. Plots that are dug already stay as they are.</summary>
public sealed class FenceBuilder_Selector : HandControl
{
    public Farmland land;

    /// <summary>The plot at which the stroke began.</summary>
    private Cell start;

    /// <summary>The place up to which the stroke has dug.</summary>
    private Vector2 reached;

    /// <summary>The press came down on a plot that was dug already.</summary>
    private bool isInVain;

    protected override bool OnlyDrags => isInVain;

    public void Dig(params IEnumerable<Cell> plots)
    {
        Cell[] fresh = [.. plots.Except(land.Field.Plots)];
        if (fresh.Length == 0)
            return;
        land.Show(land.Field.With(fresh));
        Play("dig");
        Changed.Call();
    }

    protected override void OnGrab(Vector2 at)
    {
        start = land.layout.Nearest(reached = at);
        isInVain = !Pointer.TapsAgain() && land.Field.Plots.Contains(start);
        Dig(start);
    }

    /// <summary>
    /// Digs each plot that the finger reaches, but a tap digs one, even if it trembles over an edge. One stroke makes one field: who
    /// leaves the land goes on beside what she has dug, or presses anew.
    /// </summary>
    protected override void OnMove(Vector2 from, Vector2 to)
    {
        if (IsStill)
            return;
        // A finger without any breadth could slip through where four plots meet.
        var breadth = new Vector2(2, 0);
        var way = Strokes.Along(reached, to, gap: 1).Prepend(reached)
            .SelectMany(place => new[] { place, place + breadth }).Select(land.layout.CellAt).OfType<Cell>();
        Dig(land.Field.With(way).ConnectedTo(start).Plots);
        reached = to;
    }
}
