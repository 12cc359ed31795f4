using System.Numerics;

namespace Tolvik.Engine;

public sealed partial class SceneObject
{
    /// <summary>Opacity of the object's panel, or of its widget where it carries no panel.</summary>
    public float Alpha
    {
        get => Panel?.Alpha ?? Widget?.Alpha ?? 1;
        set
        {
            if (Panel is { } panel)
                panel.Alpha = value;
            else if (Widget is { } widget)
                widget.Alpha = value;
        }
    }

    /// <summary>What is left of its opacity after all that stands above it.</summary>
    internal float ShownAlpha => (Panel?.Alpha ?? 1) * (Widget?.Alpha ?? 1) * (Parent?.ShownAlpha ?? 1);

    /// <summary>The middle of what can be touched or seen of this object, in stage units.</summary>
    public Vector2 MiddleOnStage
    {
        get
        {
            var middle = Vector2.Zero;
            if (Find<BoxCollider>() is { } box)
                middle = box.Center;
            else if (Widget?.LocalArea is { } area)
                middle = new((area.Left + area.Right) / 2, (area.Bottom + area.Top) / 2);
            return Game.Tree.ViewOf(Layer).ToStage(ToWorld(new(middle, 0)));
        }
    }

    /// <summary>A point of the stage in this object's own units, whichever camera sees it.</summary>
    public Vector2 FromStage(Vector2 point) => Game.Tree.ToLocal(this, point) ?? Vector2.Zero;

    /// <summary>
    /// Asks for the pictures of things that are hidden and will show up soon. They are painted beside the game while this object
    /// is shown.
    /// </summary>
    public void PaintAhead(params IEnumerable<SceneObject> things) => new SceneObject("painted ahead", this).Add(new Widget
    {
        Ahead = [.. things.SelectMany(static thing => thing.AllInChildren<Sprite>(hiddenToo: true)).Select(static sprite => sprite.Picture).OfType<Picture>().Distinct()],
    });

    /// <summary>What all clipping panels above let through, in the world's plane.</summary>
    internal Area ClipInWorld
    {
        get
        {
            var clip = Parent?.ClipInWorld ?? Area.Everything;
            if (Panel is not { Clips: true, Enabled: true } panel)
                return clip;
            var area = panel.ClipArea;
            var a = ToWorld(new Vector3(area.Left, area.Bottom, 0));
            var b = ToWorld(new Vector3(area.Right, area.Top, 0));
            return clip.Cut(new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y)));
        }
    }
}
