using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// Small behaviours for the menu's panels.

/// <summary>A handle that remembers where it stood and whether it is held.</summary>
public sealed class DraggableBox : Behaviour
{
    public bool isBeingDragged;
    public Vector3 startPosition;

    public void IsDraggingOn() => isBeingDragged = true;

    public void IsDraggingOff() => isBeingDragged = false;

    protected override void Start() => startPosition = Object.LocalPosition;
}

/// <summary>Switches objects by whether they lie inside a rectangle, so that of a large layout only what is near is awake.</summary>
public sealed class ObjectEnablerWithinRange : Behaviour
{
    public enum TransformCheck { World, Local }

    /// <summary>What becomes of an object inside.</summary>
    public enum ObjectState { Enable, Disable }

    public List<SceneObject> listObject = [];
    public Area rectObjectActive;
    public TransformCheck transformCheck;
    public ObjectState objectState;

    protected override void LateUpdate()
    {
        foreach (var thing in listObject)
        {
            var (place, range) = (transformCheck == TransformCheck.World ? thing.Position : thing.LocalPosition, rectObjectActive);
            var isInside = place.X > range.Left && place.X < range.Right && place.Y > range.Bottom && place.Y < range.Top;
            thing.Active = isInside == (objectState == ObjectState.Enable);
        }
    }
}

/// <summary>A line that runs sideways, from one of its widths on one side to one on the other, again and again.</summary>
public sealed class TextHorizontalScrolling : Behaviour
{
    public float horizontalScrollRate = -200;

    private float Beginning => -Math.Sign(horizontalScrollRate) * Object.Get<Label>().Width;

    protected override void Start() => MoveTo(horizontalScrollRate == 0 ? Object.X : Beginning);

    protected override void Update()
    {
        var x = Object.X + horizontalScrollRate * GameClock.FrameTime;
        MoveTo(x * Math.Sign(horizontalScrollRate) > Math.Abs(Beginning) ? Beginning : x);
    }

    private void MoveTo(float x) => Object.X = x;
}
