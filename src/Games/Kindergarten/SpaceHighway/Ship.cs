using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

public enum ShipColor { Green, Blue, Purple, Red, Yellow }

/// <summary>The colours of one question, all different, and the make of ship that wears them.</summary>
public readonly record struct Livery(int Make, ShipColor Left, ShipColor Right, ShipColor Decoy)
{
    public static Livery Draw(int make)
    {
        var colors = Enum.GetValues<ShipColor>();
        GameRandom.Shuffle(colors);
        return new(make, colors[0], colors[1], colors[2]);
    }

    public Picture Of(ShipColor color) => ShipArt.Ship(Make, color);
}

/// <summary>One ship on the highway. It is solid only for the bump after a wrong answer.</summary>
public sealed class Ship : Behaviour, IContacted
{
    public Sprite hull;
    public Body body;
    public BoxCollider bumper;
    public SceneObject stars;

    [NotCopied] public ShipColor Color { get; set; }

    /// <summary>−1 on the left, 1 on the right.</summary>
    [NotCopied] public int Side { get; set; }

    /// <summary>Its place in its row.</summary>
    [NotCopied] public int Place { get; set; }

    /// <summary>Where it hovers while there are no rows.</summary>
    [NotCopied] public Vector3 Rest { get; set; }

    public void Approach(Vector3 place, float scale, float rate)
    {
        Object.LocalPosition = Kit.Lerp(Object.LocalPosition, place, rate * GameClock.FrameTime);
        Object.LocalScale = Kit.Lerp(Object.LocalScale, new(scale), rate * GameClock.FrameTime);
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Find<Ship>()?.Side == -Side)
            stars.Show();
    }

    public void OnContactEnd(Collider own, Collider other) { }
}
