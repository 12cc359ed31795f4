using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Which kind of scene a camera's interface lies in; menus ask it to know how to stand in front of the game.</summary>
public enum CameraEventMode { World3D, Interface3D, World2D, Interface2D }

/// <summary>
/// Looks at the world from the front. A scene without one is seen by a fixed camera in the centre. Where there are
/// several, each draws its layers, in order; one without layers draws what no other names.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Interface units to one world unit.</summary>
    public const float UnitsPerWorld = 960;

    /// <summary>Higher ones draw over lower ones.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Listed();
        }
    }

    /// <summary>Null draws every layer that no other camera names.</summary>
    public IReadOnlyList<string>? Layers
    {
        get;
        set
        {
            field = value;
            Listed();
        }
    }

    /// <summary>Half the height that it sees, in world units: 1 shows the whole stage, 0.5 zooms in twice.</summary>
    public float Size { get; set; } = 1;

    public CameraEventMode EventMode { get; set; } = CameraEventMode.Interface2D;

    /// <summary>The part of the stage that it draws to, as fractions from the bottom left.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);

    public float Aspect => Object.Game.StageSize.X / Object.Game.StageSize.Y;

    internal View View => new(Object.Position, UnitsPerWorld / Size, -Object.WorldAngle);

    private void Listed()
    {
        if (HasObject)
            Object.Game.Tree.Changed();
    }

    /// <summary>From the world to stage units from the centre.</summary>
    public Vector2 ToStage(Vector3 place) => View.ToStage(place);

    public Vector3 FromStage(Vector2 point, float depth = 0) => View.FromStage(point, depth);

    /// <summary>From the world to fractions of the screen, (0, 0) bottom left; z tells the distance.</summary>
    public Vector3 ToViewport(Vector3 place)
    {
        var point = ToStage(place) / Object.Game.StageSize;
        return new(point.X + 0.5f, point.Y + 0.5f, place.Z - Object.Position.Z);
    }
}

/// <summary>How one camera maps the world to the stage.</summary>
internal readonly record struct View(Vector3 Centre, float Scale, float Turn)
{
    public static readonly View Fixed = new(Vector3.Zero, Camera.UnitsPerWorld, 0);

    public Vector2 ToStage(Vector3 place)
    {
        var point = new Vector2(place.X - Centre.X, place.Y - Centre.Y) * Scale;
        return Turn == 0 ? point : Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(Turn)));
    }

    public Vector3 FromStage(Vector2 point, float depth)
    {
        if (Turn != 0)
            point = Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(-Turn)));
        return new(point.X / Scale + Centre.X, point.Y / Scale + Centre.Y, depth);
    }
}
