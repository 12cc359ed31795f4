using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Shows a solid in the light, turned as its object is turned about all three axes, so rotation tweens and fingers can turn
/// it. It takes its place among flat widgets by depth, as they do. Give its touch area to an object that doesn't turn, such
/// as its parent: an area seen from its edge can't be touched. Where several solids may hide each other, put them below one
/// <see cref="SolidGroup"/>.
/// </summary>
public sealed class SolidView : Widget
{
    public SolidShape? Shape { get; set; }

    /// <summary>Shown on every face that <see cref="Faces"/> says nothing about.</summary>
    public Picture? Picture { get; set; }

    /// <summary>
    /// What is written on each face, in the order of the shape's faces; for a box: front, back, below, above, left, right.
    /// </summary>
    public IReadOnlyList<Picture?> Faces { get; set; } = [];

    /// <summary>Traces its outline and the edges that are seen in this colour, as in a drawing.</summary>
    public Color? Lines { get; set; }

    internal float DepthInWorld => Object.World.Translation.Z;

    protected internal override void Draw(in Pen pen)
    {
        if (Object.Parent?.FindInParents<SolidGroup>() is { ActiveAndEnabled: true })
            return;
        var view = Object.Game.Tree.ViewOf(Object.Layer);
        SolidPainter.Paint(pen.In(FramePainter.Place(Matrix4x4.Identity, view)), this, Alpha);
    }
}

/// <summary>
/// Draws all solids below it as one, the nearest last. Right for cubes on a common grid, however they are turned, and for
/// pieces that stand apart.
/// </summary>
public sealed class SolidGroup : Widget
{
    private static readonly Comparison<(SolidView Solid, float Alpha, int Order)> FarthestFirst = static (a, b) =>
        b.Solid.DepthInWorld.CompareTo(a.Solid.DepthInWorld) is var order and not 0 ? order : a.Order.CompareTo(b.Order);

    [NotCopied]
    private readonly List<(SolidView Solid, float Alpha, int Order)> solids = [];

    protected internal override void Draw(in Pen pen)
    {
        solids.Clear();
        for (var i = 0; i < Object.ChildCount; i++)
            Collect(Object.Children[i], Alpha);
        solids.Sort(FarthestFirst);
        var world = pen.In(FramePainter.Place(Matrix4x4.Identity, Object.Game.Tree.ViewOf(Object.Layer)));
        foreach (var (solid, alpha, _) in solids)
            SolidPainter.Paint(world, solid, alpha);
    }

    private void Collect(SceneObject here, float alpha)
    {
        if (!here.Active)
            return;
        alpha *= (here.Panel?.Alpha ?? 1) * (here.Widget?.Alpha ?? 1);
        if (here.Widget is SolidView { Enabled: true } solid && alpha >= 0.001f)
            solids.Add((solid, alpha, solids.Count));
        for (var i = 0; i < here.ChildCount; i++)
            Collect(here.Children[i], alpha);
    }
}
