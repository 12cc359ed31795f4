/*
 * Finds out whether rectangles lie in the camera's view or overlap one another, and hides, shows
 * or colours objects by the outcome. At each update GameObjectDisabler builds the corners of its
 * area, maps them to world and then to viewport coordinates, and sets its object's Active from the
 * result. SpriteDisabler instead stores a world area at each update and compares it with the one
 * that its partner last stored; its own view test is separate from that update.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The corners of an upright rectangle, from the upper left in the order of reading.</summary>
internal readonly record struct Corners(Vector3 TopLeft, Vector3 TopRight, Vector3 BottomLeft, Vector3 BottomRight)
{
    /// <summary>
    /// Width and height are whole extents, so they are halved: around (10, 5, 0) with 4 by 2, the
    /// upper left is (8, 6, 0) and the lower right (12, 4, 0).
    /// </summary>
    public static Corners Around(Vector3 middle, float width, float height) => new(
        middle + new Vector3(-width, height, 0) / 2, middle + new Vector3(width, height, 0) / 2,
        middle + new Vector3(-width, -height, 0) / 2, middle + new Vector3(width, -height, 0) / 2);

    public Corners Each(Func<Vector3, Vector3> map) => new(map(TopLeft), map(TopRight), map(BottomLeft), map(BottomRight));
}

/// <summary>Shows an object while a corner of its area is in the camera's view.</summary>
public sealed class GameObjectDisabler : Behaviour
{
    public Camera m_Camera;
    public Vector3 Position;

    /// <summary>The area around the object's place, in the object's own units.</summary>
    public float Width, Height;

    [NotCopied] public bool IsVisible;
    public SceneObject disableObject;
    [NotCopied] public bool isTopLeft, isTopRight, isBottonLeft, isTBottomRight;

    /// <summary>
    /// The viewport corners that were last logged, kept only to notice a change.
    /// </summary>
    private Corners seen;

    protected override void Start() => GameLog.Debug($"{m_Camera.Viewport}");

    protected override void Update()
    {
        IsVisible = IsVisibleToCamera();
        // Written at each update, so an Active set elsewhere lasts only until the next one.
        disableObject.Active = IsVisible;
    }

    public bool IsVisibleToCamera()
    {
        var local = Corners.Around(disableObject.LocalPosition, Width, Height);
        var world = local.Each(disableObject.ToWorld);
        var view = world.Each(m_Camera.ToViewport);
        // Records compare by value, so the twelve log lines come only when a corner has moved, not
        // at every update.
        if (view != seen)
        {
            Log("Local", local);
            Log("Convert", world);
            Log("", view);
            seen = view;
        }
        (isTopLeft, isTopRight) = (checkPosition(view.TopLeft), checkPosition(view.TopRight));
        (isBottonLeft, isTBottomRight) = (checkPosition(view.BottomLeft), checkPosition(view.BottomRight));
        var camera = m_Camera.Object.Position;
        return isTopLeft || isTopRight || isBottonLeft || isTBottomRight
            || camera.X >= view.TopLeft.X && camera.X <= view.BottomRight.X && camera.Y >= view.BottomRight.Y && camera.Y <= view.TopLeft.Y;
    }

    /// <summary>
    /// The borders count as inside: (0, 1) passes, (1.01, 0.5) doesn't. Z isn't looked at.
    /// </summary>
    public bool checkPosition(Vector3 pos) => pos is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    private static void Log(string stage, Corners corners)
    {
        GameLog.Debug($"{stage}TopLeft : {corners.TopLeft}");
        GameLog.Debug($"{stage}TopRight : {corners.TopRight}");
        GameLog.Debug($"{stage}BottonLeft : {corners.BottomLeft}");
        GameLog.Debug($"{stage}BottomRight : {corners.BottomRight}");
    }
}

/// <summary>Paints its sprite red while its area overlaps another's.</summary>
public sealed class SpriteDisabler : Behaviour
{
    public Camera m_Camera;
    public Sprite sprite;
    public int Width, Height;
    [NotCopied] public bool isTopLeft, isTopRight, isBottonLeft, isTBottomRight;
    [NotCopied] public Vector3 boundCenter;
    [NotCopied] public float boundWidth, boundHeight;
    public SpriteDisabler? otherSpriteDisabler;

    /// <summary>In world units.</summary>
    [NotCopied] public Area bounds;

    protected override void Start()
    {
        GameLog.Debug($"{m_Camera.Viewport}");
        bounds = default;
    }

    protected override void Update()
    {
        boundCenter = sprite.Object.Position;
        (boundWidth, boundHeight) = (sprite.Width * sprite.Object.WorldScale.X, sprite.Height * sprite.Object.WorldScale.Y);
        var middle = sprite.Object.ToWorld(sprite.Object.LocalPosition);
        // Dividing by 2f keeps the half of an odd size: a Width of 5 reaches 2.5 to each side,
        // where whole numbers would give 2. The size comes from Width and Height, not from the
        // scaled sprite size above.
        bounds = new(middle.X - Width / 2f, middle.Y - Height / 2f, middle.X + Width / 2f, middle.Y + Height / 2f);
        sprite.Color = IsOverlap() ? Color.Red : Color.White;
    }

    /// <summary>
    /// False without a partner. Areas that only share an edge overlap too: 0 to 4 meets 4 to 6. The
    /// partner's area may be one update old, depending on which of the two updates first.
    /// </summary>
    public bool IsOverlap() => otherSpriteDisabler is { bounds: var other }
        && bounds.Left <= other.Right && other.Left <= bounds.Right && bounds.Bottom <= other.Top && other.Bottom <= bounds.Top;

    public bool IsVisibleToCamera(Sprite sprite)
    {
        var middle = sprite.Object.LocalPosition;
        var view = Corners.Around(middle, sprite.Width, sprite.Height).Each(Object.ToWorld).Each(m_Camera.ToViewport);
        (isTopLeft, isTopRight) = (checkPosition(view.TopLeft), checkPosition(view.TopRight));
        (isBottonLeft, isTBottomRight) = (checkPosition(view.BottomLeft), checkPosition(view.BottomRight));
        // The middle is tested as well, for a sprite so large that its four corners all fall
        // outside the view around it.
        return isTopLeft || isTopRight || isBottonLeft || isTBottomRight || checkPosition(m_Camera.ToViewport(Object.ToWorld(middle)));
    }

    /// <summary>
    /// Z must not be negative either: (0.5, 0.5, -1) fails here.
    /// </summary>
    public bool checkPosition(Vector3 pos) => pos is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 };

    /// <summary>
    /// Borders included; with top below bottom or right below left nothing passes.
    /// </summary>
    public bool checkPositionWithinBorder(Vector3 pos, float top, float bottom, float left, float right) =>
        pos.Y >= bottom && pos.Y <= top && pos.X >= left && pos.X <= right;
}
