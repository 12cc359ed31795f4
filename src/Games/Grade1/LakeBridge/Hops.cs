using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>Arrows below a bridge, from each number of a pattern to the next one.</summary>
public sealed class Hops : Behaviour
{
    /// <summary>Each is the child of its arrow.</summary>
    public Label[] hops = [];

    private IEnumerable<SceneObject> Arrows => hops.Select(hop => hop.Object.Parent!);

    public void Show(Bridge bridge, IReadOnlyList<Plank> steps)
    {
        foreach (var (i, hop) in hops.Index())
        {
            var arrow = hop.Object.Parent!;
            arrow.Active = !bridge.IsSum && i + 1 < bridge.Steps.Count;
            if (!arrow.Active)
                continue;
            var middle = (steps[i].Object.LocalPosition.X + steps[i + 1].Object.LocalPosition.X) / 2;
            arrow.LocalPosition = arrow.LocalPosition with { X = middle };
            hop.Text = $"{bridge[i + 1] - bridge[i]:+0;−0}";
        }
    }

    /// <summary>One after the other, while somebody crosses.</summary>
    public void Tell(Bridge bridge, IReadOnlyList<Plank> steps, float seconds)
    {
        Show(bridge, steps);
        var arrows = Arrows.Where(arrow => arrow.Active).ToArray();
        Clear();
        this.OneByOne(arrows, seconds, arrow => arrow.Show());
    }

    public void Clear()
    {
        foreach (var arrow in Arrows)
            arrow.Hide();
    }
}
