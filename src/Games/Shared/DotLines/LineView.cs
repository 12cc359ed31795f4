using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Shows lines, and a ring around each dot that is lit. It is told everything anew in each frame, and keeps its pictures.</summary>
public sealed class LineView : Behaviour
{
    /// <summary>What they are copied from.</summary>
    public Sprite line, ring;

    private readonly List<Sprite> lines = [];
    private readonly Dictionary<int, SceneObject> rings = [];
    private readonly HashSet<int> lit = [];
    private int used;

    internal void Begin()
    {
        used = 0;
        lit.Clear();
    }

    internal void Line(Vector2 from, Vector2 to, float alpha = 1)
    {
        if (used == lines.Count)
            lines.Add(line.Object.Copy().Get<Sprite>());
        var shown = lines[used++];
        (shown.Width, shown.Alpha) = ((int)Vector2.Distance(from, to) + shown.Height, alpha);
        shown.Object.LocalPosition = new((from + to) / 2, 0);
        // Never upside down: the light comes from above.
        shown.Object.Angle = Kit.AngleOf(to.X < from.X ? from - to : to - from);
        shown.Object.Show();
    }

    internal void Light(int dot, Vector2 place)
    {
        if (!rings.ContainsKey(dot))
            rings[dot] = ring.Object.Copy();
        rings[dot].LocalPosition = new(place, 0);
        lit.Add(dot);
    }

    internal void End()
    {
        for (var i = used; i < lines.Count; i++)
            lines[i].Object.Hide();
        foreach (var (dot, shown) in rings)
            shown.Active = lit.Contains(dot);
    }
}
