using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>A field that is dug plot by plot, while its area and perimeter are counted along.</summary>
public sealed class SolvedField : Behaviour
{
    private const float DiggingTime = 3;

    public Farmland land;
    public SceneObject tick;

    private Field solution = new();

    public void Show(Field field)
    {
        solution = field;
        tick.Hide();
        land.Clear();
    }

    public IEnumerator<Wait> RunDigging()
    {
        var plots = solution.ConnectedTo(solution.Plots[0]).Plots;
        for (var dug = 1; dug <= plots.Count; dug++)
        {
            land.Show(new(plots.Take(dug)));
            Feel.Hear("tick");
            yield return DiggingTime / Math.Max(plots.Count, 10);
        }
        tick.Show();
    }
}
