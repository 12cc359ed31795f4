using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The finger that digs. Plots that are dug already stay as they are.</summary>
public sealed class FenceBuilder_Selector : HandControl
{
    public Farmland land;

    public void Dig(params IEnumerable<Cell> plots)
    {
        Cell[] fresh = [.. plots.Except(land.Field.Plots)];
        if (fresh.Length == 0)
            return;
        land.Show(land.Field.With(fresh));
        Play("dig");
        Changed.Call();
    }

    protected override void OnGrab(Vector2 at) => Dig(land.layout.Nearest(at));

    protected override void OnMove(Vector2 from, Vector2 to) => Dig(land.layout.Under(from, to));
}
