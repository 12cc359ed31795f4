using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Goes straight on.</summary>
public sealed class MoveObject : Behaviour
{
    public enum @direction { up, down, left, right }

    public direction currentDirection;

    /// <summary>1 is 0.1 world units a frame.</summary>
    public float speed;

    protected override void Update()
    {
        var way = currentDirection switch
        {
            direction.up => Vector3.UnitY,
            direction.down => -Vector3.UnitY,
            direction.left => -Vector3.UnitX,
            _ => Vector3.UnitX,
        };
        // Counted in frames, and still while the game is paused.
        Object.Position += Vector3.Transform(way, Object.WorldTurn) * (speed * 0.1f * GameClock.Scale);
    }
}

public sealed class FollowTransform : Behaviour
{
    public SceneObject target;

    protected override void Update()
    {
        if (target.Exists())
            Object.Position = target.Position;
    }
}

/// <summary>Takes its place beside an anchored object of the same parent, once and whenever the screen is laid out anew.</summary>
public sealed class AnchorFollower : Behaviour
{
    public SceneObject anchor;
    public float x, y, webx, weby;

    protected override void Start() => Execute();

    public void Execute() => StartRoutine(RunFollowing());

    private IEnumerator<Wait> RunFollowing()
    {
        // Anchors take their places at the end of a frame.
        yield return Wait.Frame;
        Object.LocalPosition = anchor.LocalPosition + new Vector3(x, y, 0);
    }
}

/// <summary>Keeps a body at one speed.</summary>
public sealed class InstantVelocity : Behaviour
{
    public Vector2 velocity;
    public Body? body2d;

    protected override void Start() => body2d = Object.Get<Body>();

    protected override void PhysicsUpdate() => body2d!.Velocity = velocity;
}

/// <summary>Draws the sprite on its object as a line to another one.</summary>
public sealed class DrawLine : Behaviour
{
    public SceneObject target;
    public Sprite? line;

    protected override void Start()
    {
        line = Object.Get<Sprite>();
        line.Pivot = new(0, 0.5f);
    }

    protected override void Update()
    {
        if (!target.Exists())
            return;
        var way = target.Position - Object.Position;
        Object.WorldAngle = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        line!.Width = (int)MathF.Round(Object.ToLocal(target.Position).X);
    }
}

/// <summary>Says how far from a point something shall stand.</summary>
public sealed class OffsetPoint : Behaviour
{
    public Vector3 positionOffset;

    public Vector3 GetPositionOffset() => positionOffset;
}
