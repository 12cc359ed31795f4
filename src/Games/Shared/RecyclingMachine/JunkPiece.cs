using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A piece of junk that is exactly as long as it says, so that a child can measure it.</summary>
public sealed class JunkPiece : Behaviour
{
    /// <summary>So far above its place it comes into sight.</summary>
    private const float Height = 1000;
    private const float ArrivalTime = 0.7f;

    /// <summary>Thin pieces are taken beside them too.</summary>
    private const float TouchMargin = 50, TouchThickness = 170;

    public Sprite picture;

    /// <summary>Of a piece that can be tapped.</summary>
    public BoxCollider? touchArea;

    [NotCopied] public Junk Kind { get; private set; }

    /// <summary>In units of the stage.</summary>
    [NotCopied] public float Length { get; private set; }

    /// <summary>Where it lies while it is measured.</summary>
    [NotCopied] public Vector2 Place { get; private set; }

    /// <summary>From its left end to the right one.</summary>
    public Vector2 Direction => DirectionOf(Object.Angle);

    /// <summary>The end at which a ruler's zero belongs.</summary>
    public Vector2 ZeroEnd => Place - Direction * Length / 2;

    public static Vector2 DirectionOf(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(cos, sin);
    }

    /// <summary>The middle of a piece whose end lies at <paramref name="zeroEnd"/>.</summary>
    public static Vector2 MiddleFrom(Vector2 zeroEnd, float angle, float length) => zeroEnd + DirectionOf(angle) * length / 2;

    public void Set(Junk kind, float length, float angle, Vector2 place)
    {
        (Kind, Length, Place) = (kind, length, place);
        picture.Become(kind.Picture((int)MathF.Round(length)));
        touchArea?.Size = new(length + TouchMargin, TouchThickness);
        Object.Angle = angle;
        Object.LocalScale = Vector3.One;
        Object.LocalPosition = new(place + new Vector2(0, Height), 0);
        Object.Show();
    }

    public Tween Arrive() => Object.MoveTo(Place.X, Place.Y, ArrivalTime, Ease.Out);
}
