/*
 * Plays the count as one routine: RunCounting fills and resets the labels, then waits for RunDing
 * on each edge in turn and last on the total, so no step starts before the previous one ends.
 */
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>Counts the cubes before the cannon fires: edge by edge, then all together.</summary>
public sealed class CubeDisplay : Behaviour
{
    private const float FadeTime = 0.2f, Short = 0.25f, Long = 0.5f;

    public PrismGame manager;

    /// <summary>Carries the three edges.</summary>
    public SceneObject cannon_Labels;

    /// <summary>Width, length and height.</summary>
    public Label[] edges = [];

    public Label cannon_Labels_Total;

    public IEnumerator<Wait> RunCounting(Prism prism)
    {
        // White again, because RunDing leaves a label in its lit colour.
        foreach (var (label, edge) in edges.Zip(prism.Edges))
            (label.Text, label.Color) = ($"{edge}", Color.White);
        cannon_Labels_Total.Text = $"{prism.Cubes}";
        cannon_Labels_Total.Color = Color.White;
        // The edges start transparent to fade in below, while the object itself is made opaque
        // again after the fade that ended the previous run.
        cannon_Labels.FadeTo(0, 0);
        Object.FadeTo(1, 0);
        Object.Show();
        yield return cannon_Labels.FadeTo(1, FadeTime);
        yield return Short;
        foreach (var (i, label) in edges.Index())
        {
            yield return Wait.For(RunDing(label, PrismArt.Edges[i].Upper));
            yield return i < edges.Length - 1 ? Short : Long;
        }
        yield return cannon_Labels.FadeTo(0, FadeTime);
        yield return Wait.For(RunDing(cannon_Labels_Total, Tint.Yellow.Upper));
        yield return Long;
        // Not waited for, so the routine ends while this fade still runs.
        Object.FadeTo(0, FadeTime);
    }

    private IEnumerator<Wait> RunDing(Label label, Color lit)
    {
        yield return label.Object.ColorTo(lit, FadeTime);
        manager.PlaySound("prism/ding");
        label.Object.Pop();
    }
}
