using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The building once more, with every aim where it belongs.</summary>
public sealed class SolvedBoard : Behaviour
{
    public const int ThiefWidth = 196;

    public const float StepTime = 0.35f;

    public CellGrid grid;
    public GridPath path;
    public Sprite[] aims = [];

    /// <summary>All thieves, side by side. Five are drawn smaller, so that they fit on the panel.</summary>
    public SceneObject row;

    /// <summary>A thief's face over what was known of him.</summary>
    public SceneObject[] thieves = [];
    public Label[] labels = [];

    /// <summary>Before each face: the steps that lead to him, across and up.</summary>
    public Label[] steps = [];

    private IReadOnlyList<Cell> places = [];
    private Cell[] trail = [];

    /// <param name="words">What the question said of each place.</param>
    /// <param name="isTrail">The thieves hide in a pattern.</param>
    /// <param name="start">The x and the y from which the first thief is reached, if the question told them.</param>
    public void Show(IReadOnlyList<Cell> places, IReadOnlyList<string> words, bool isTrail, int? start = null)
    {
        this.places = places;
        trail = isTrail ? Grounds.Way(places) : [];
        path.Clear();
        row.LocalScale = new(Math.Min(1, 4.6f / places.Count));
        for (var i = 0; i < aims.Length; i++)
        {
            aims[i].Object.Active = thieves[i].Active = i < places.Count;
            if (i >= places.Count)
                continue;
            aims[i].Object.LocalPosition = new(grid.Layout.PlaceOf(places[i]), 0);
            thieves[i].LocalPosition = new((i - (places.Count - 1) / 2f) * ThiefWidth, 0, 0);
            labels[i].Text = words[i];
            steps[i].Text = !isTrail ? "" : i > 0 ? Steps(places[i - 1], places[i]) : start is { } x ? Steps(new(x, x), places[i], $"{x}") : "";
        }

        static string Steps(Cell from, Cell to, string first = "") =>
            $"{first}{to.Column - from.Column:+0;−0}\n{first}{to.Row - from.Row:+0;−0}";
    }

    /// <summary>Goes from thief to thief, so that the pattern is seen. Then it tells what was missing.</summary>
    public IEnumerator<Wait> RunTrail()
    {
        yield return Wait.For(path.Trace(trail, StepTime));
        foreach (var (label, place) in labels.Zip(places).Where(static known => known.First.Text != $"{known.Second}"))
        {
            label.Text = $"{place}";
            StartRoutine(label.Object.Pulse(1.25f, 0.3f));
        }
    }
}
