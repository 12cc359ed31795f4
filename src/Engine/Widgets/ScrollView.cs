using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Lets the content of a clipped panel be dragged. The panel moves one way and its window the other, so the window stays
/// in place; code may do the same itself. Everything below the panel that takes a touch and can't be dragged itself drags the list.
/// </summary>
public sealed class ScrollView : Behaviour, IDragged, IScrolled, IHearsFirst
{
    /// <summary>What is left of the speed from frame to frame once the finger is gone.</summary>
    private const float Glide = 0.94f;

    private const float SpringBack = 0.2f;
    private const float SpeedOfNotch = 9;

    [NotCopied]
    private Vector2 dragged;

    [NotCopied]
    private bool isGliding;

    [NotCopied]
    private Vector2 barValues;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>At rest the content fills the window; what is smaller doesn't scroll. Code may still place it anywhere.</summary>
    public bool KeepsInside { get; set; } = true;

    public bool HasMomentum { get; set; } = true;

    public ScrollBar? HorizontalBar { get; set; }

    public ScrollBar? VerticalBar { get; set; }

    public Handlers DragStarted { get; } = new();

    public Handlers DragEnded { get; } = new();

    /// <summary>The list has come to rest after a drag, the wheel or a spring.</summary>
    public Handlers Stopped { get; } = new();

    /// <summary>Still true while the release that ends the drag is heard.</summary>
    [NotCopied]
    public bool IsDragging { get; private set; }

    /// <summary>Units that it glides in a frame.</summary>
    [NotCopied]
    internal Vector2 Speed { get; private set; }

    public bool IsDraggable => CanMove(Horizontal, across: true) || CanMove(Vertical, across: false);

    private Panel Panel => Object.Panel ?? Object.Add<Panel>();

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>Moves the content and leaves its window where it is.</summary>
    public void MoveBy(Vector2 distance)
    {
        Object.LocalPosition += new Vector3(distance, 0);
        Panel.ClipOffset -= distance;
    }

    /// <summary>Shows the beginning: the top left of the content.</summary>
    public void ShowStart()
    {
        Hold();
        if (ContentArea() is { } content)
            MoveBy(new Vector2(Panel.ClipArea.Left - content.Left, Panel.ClipArea.Top - content.Top) * Axes);
    }

    /// <summary>Stops it under a finger that comes down.</summary>
    internal void Hold() => Speed = Vector2.Zero;

    public void OnDragStart()
    {
        Hold();
        Object.Find<SpringMove>()?.GiveUp();
        IsDragging = true;
        DragStarted.Call();
    }

    public void OnDrag(Vector2 moved)
    {
        var tree = Object.Game.Tree;
        var distance = (tree.ToParent(Object, moved) - tree.ToParent(Object, Vector2.Zero)) * Axes;
        // Beyond its end the list follows more and more unwillingly.
        var outside = Outside();
        if (distance.X * outside.X < 0)
            distance.X /= 2;
        if (distance.Y * outside.Y < 0)
            distance.Y /= 2;
        dragged += distance;
        MoveBy(distance);
    }

    public void OnDragEnd()
    {
        IsDragging = false;
        if (!HasMomentum)
            Speed = Vector2.Zero;
        isGliding = true;
        DragEnded.Call();
        if (Snap is { } snap)
            snap.CenterNearest();
    }

    public void OnScroll(float notches)
    {
        Object.Find<SpringMove>()?.GiveUp();
        isGliding = true;
        Speed += SpeedOfNotch * notches * (Vertical ? new Vector2(0, -1) : new(1, 0));
    }

    private CenterOnChild? Snap => Object.FindInChildren<CenterOnChild>() is { Enabled: true } snap ? snap : null;

    protected internal override void Update()
    {
        if (IsDragging)
        {
            Speed = Vector2.Lerp(Speed, dragged, 0.4f);
            dragged = Vector2.Zero;
        }
        else if (isGliding)
            GlideOn();
        if (Object.Find<BoxCollider>() is { } box)
            box.Center = Panel.ClipOffset;
        if (HorizontalBar is not null || VerticalBar is not null)
            FollowBars();
    }

    protected internal override void OnDisabled()
    {
        if (IsDragging || isGliding)
            MoveBy(Outside());
        (IsDragging, isGliding, Speed) = (false, false, Vector2.Zero);
    }

    /// <summary>Gives way to a spring, which tells when the list rests.</summary>
    internal void StopGliding() => (isGliding, Speed) = (false, Vector2.Zero);

    private void GlideOn()
    {
        var outside = Outside();
        // Beyond an end it springs back, unless it comes in faster by itself.
        var (freeX, freeY) = (outside.X == 0 || Speed.X / outside.X > SpringBack, outside.Y == 0 || Speed.Y / outside.Y > SpringBack);
        MoveBy(new(freeX ? Speed.X : outside.X * SpringBack, freeY ? Speed.Y : outside.Y * SpringBack));
        Speed *= Glide * new Vector2(freeX ? 1 : 0, freeY ? 1 : 0);
        if (Speed.Length() >= 0.5f || outside.Length() >= 1)
            return;
        MoveBy(Outside());
        (isGliding, Speed) = (false, Vector2.Zero);
        if (Snap is { } snap)
            snap.CenterNearest();
        else
            Stopped.Call();
    }

    /// <summary>How far the content must move to fill its window again.</summary>
    private Vector2 Outside()
    {
        if (!KeepsInside || !Panel.Clips || ContentArea() is not { } content)
            return Vector2.Zero;
        var window = Panel.ClipArea;
        return Axes * new Vector2(
            Gap(content.Left, content.Right, window.Left, window.Right),
            Gap(content.Bottom, content.Top, window.Bottom, window.Top));
    }

    private static float Gap(float contentFrom, float contentTo, float from, float to)
    {
        var (low, high) = (from - contentFrom, to - contentTo);
        // A list that is longer than the window must reach both ends, a shorter one must lie between them.
        if (low > high)
            (low, high) = (high, low);
        return low > 0.01f ? low : high < -0.01f ? high : 0;
    }

    private bool CanMove(bool along, bool across)
    {
        if (!along || !KeepsInside || !Panel.Clips)
            return along;
        if (ContentArea() is not { } content)
            return false;
        return across ? content.Width > Panel.ClipSize.X + 1 : content.Height > Panel.ClipSize.Y + 1;
    }

    /// <summary>What all visible widgets below cover, in the panel's units.</summary>
    private Area? ContentArea()
    {
        Area? all = null;
        if (Matrix4x4.Invert(Object.World, out var back))
            for (var i = 0; i < Object.ChildCount; i++)
                Cover(Object.Children[i], back, ref all);
        return all;
    }

    private static void Cover(SceneObject thing, in Matrix4x4 back, ref Area? all)
    {
        if (!thing.Active)
            return;
        if (thing.Widget is { Enabled: true } widget)
        {
            var (area, place) = (widget.LocalArea, thing.World * back);
            var a = Vector3.Transform(new Vector3(area.Left, area.Bottom, 0), place);
            var b = Vector3.Transform(new Vector3(area.Right, area.Top, 0), place);
            var covered = new Area(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
            all = all is not { } so ? covered : new(
                Math.Min(so.Left, covered.Left), Math.Min(so.Bottom, covered.Bottom), Math.Max(so.Right, covered.Right), Math.Max(so.Top, covered.Top));
        }
        for (var i = 0; i < thing.ChildCount; i++)
            Cover(thing.Children[i], back, ref all);
    }

    /// <summary>A bar that was moved moves the list; else it shows where the list is.</summary>
    private void FollowBars()
    {
        if (!Panel.Clips)
            return;
        var window = Panel.ClipArea;
        var content = ContentArea() ?? window;
        var hidden = Vector2.Max(new(content.Width - window.Width, content.Height - window.Height), Vector2.Zero);
        var wish = new Vector2(HorizontalBar?.Value ?? 0, VerticalBar?.Value ?? 0);
        if (wish != barValues)
        {
            Hold();
            if (wish.X != barValues.X)
                MoveBy(new(window.Left - content.Left - hidden.X * wish.X, 0));
            if (wish.Y != barValues.Y)
                MoveBy(new(0, window.Top - content.Top + hidden.Y * wish.Y));
        }
        else
            wish = new(Share(window.Left - content.Left, hidden.X), Share(content.Top - window.Top, hidden.Y));
        HorizontalBar?.Follow(wish.X, window.Width / Math.Max(1, content.Width));
        VerticalBar?.Follow(wish.Y, window.Height / Math.Max(1, content.Height));
        barValues = new(HorizontalBar?.Value ?? 0, VerticalBar?.Value ?? 0);

        static float Share(float part, float all) => all <= 0 ? 0 : Math.Clamp(part / all, 0, 1);
    }
}
