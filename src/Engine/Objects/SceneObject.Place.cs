using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Where an object stands. Local values are in the parent's units: interface units below an interface root, where x goes
/// right and y up. Angles are in degrees, z grows anticlockwise, and they read back as 0 to 360.
/// </summary>
public sealed partial class SceneObject
{
    private Vector3 position;
    private Vector3 angles;
    private Vector3 scale = Vector3.One;
    private Pose pose;
    private Matrix4x4 world;
    private bool moved = true;

    public Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            MarkMoved();
        }
    }

    /// <summary>Its place in its parent, as two single numbers.</summary>
    public float X
    {
        get => position.X;
        set => LocalPosition = position with { X = value };
    }

    public float Y
    {
        get => position.Y;
        set => LocalPosition = position with { Y = value };
    }

    /// <summary>Turns about z, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => new(Circle(angles.X), Circle(angles.Y), Circle(angles.Z));
        set
        {
            if (angles == value)
                return;
            angles = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Turn in the plane of the screen.</summary>
    public float Angle
    {
        get => Circle(angles.Z);
        set => LocalAngles = angles with { Z = value };
    }

    /// <summary>What an animator adds for the eye; the place itself stays what code has set.</summary>
    internal Pose Pose
    {
        get => pose;
        set
        {
            if (pose == value)
                return;
            pose = value;
            MarkMoved();
        }
    }

    /// <summary>Place in world units.</summary>
    public Vector3 Position
    {
        get => pose == default ? World.Translation : Parent?.ToWorld(position) ?? position;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>Turn in the plane of the screen as it is seen, with the turns of all ancestors.</summary>
    public float WorldAngle
    {
        get => Circle(angles.Z + (Parent?.WorldAngle ?? 0));
        set => Angle = value - (Parent?.WorldAngle ?? 0);
    }

    /// <summary>Turns about an axis of the world through its own place, however it stands: the way a finger turns a solid.</summary>
    public void TurnBy(Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees)) * WorldTurn;
        LocalAngles = AnglesOf(Quaternion.Conjugate(Parent?.WorldTurn ?? Quaternion.Identity) * turn);
    }

    public Vector3 WorldScale => Parent is null ? scale : scale * Parent.WorldScale;

    /// <summary>How it is turned in space, for what turns about any axis.</summary>
    public Quaternion WorldTurn
    {
        get => Parent is null ? LocalTurn : Parent.WorldTurn * LocalTurn;
        set => LocalAngles = AnglesOf(Parent is null ? value : Quaternion.Conjugate(Parent.WorldTurn) * value);
    }

    private Quaternion LocalTurn => TurnOf(angles);

    private static Quaternion TurnOf(Vector3 angles) => angles.X == 0 && angles.Y == 0
        ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angles.Z))
        : Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angles.Y))
          * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(angles.X))
          * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angles.Z));

    /// <summary>From this object's units to world units.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (moved)
            {
                var seen = angles with { Z = angles.Z + pose.Turn };
                var turn = seen == Vector3.Zero ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(TurnOf(seen));
                world = Matrix4x4.CreateScale(scale * pose.Scale) * turn;
                world.Translation = position + pose.Offset;
                if (Parent is not null)
                    world *= Parent.World;
                moved = false;
            }
            return world;
        }
    }

    /// <summary>From a place in this object's units to the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>Where a place in this object's units is seen on the stage: where a finger must go to touch it.</summary>
    public Vector2 OnStage(Vector2 local) => Game.Tree.ViewOf(Layer).ToStage(ToWorld(new(local, 0)));

    /// <summary>From a place in the world to this object's units.</summary>
    public Vector3 ToLocal(Vector3 place)
    {
        var here = World;
        // An object with no depth still has a width and a height.
        if (here is { M31: 0, M32: 0, M33: 0 })
            here.M33 = 1;
        return Matrix4x4.Invert(here, out var back) ? Vector3.Transform(place, back) : Vector3.Zero;
    }

    private void PlaceInWorld(Vector3 place, Quaternion turn, Vector3 size)
    {
        Position = place;
        var parentSize = Parent?.WorldScale ?? Vector3.One;
        LocalScale = new(Over(size.X, parentSize.X), Over(size.Y, parentSize.Y), Over(size.Z, parentSize.Z));
        WorldTurn = turn;

        static float Over(float a, float b) => b == 0 ? a : a / b;
    }

    /// <summary>The angles about z, x and y whose turns make this one.</summary>
    internal static Vector3 AnglesOf(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var sinX = Math.Clamp(-m.M32, -1, 1);
        var x = MathF.Asin(sinX);
        return MathF.Abs(sinX) > 0.9999f
            ? new Vector3(x, MathF.Atan2(-m.M13, m.M11), 0) * (180 / MathF.PI)
            : new Vector3(x, MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22)) * (180 / MathF.PI);
    }

    internal void MarkMoved()
    {
        if (moved)
            return;
        moved = true;
        foreach (var child in children)
            child.MarkMoved();
    }

    private static float Circle(float degrees)
    {
        var turned = degrees % 360;
        return turned < 0 ? turned + 360 : turned;
    }
}
