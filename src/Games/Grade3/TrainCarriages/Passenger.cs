using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>Somebody on the platform, or on board.</summary>
public sealed class Passenger : Behaviour
{
    /// <summary>The size of a passenger: three tenths of a <see cref="Cast.Creature"/>'s field.</summary>
    public const int Width = 90, Height = 120;

    public const string Waiting = "Idle", Succeeds = "Char_Succeed", Fails = "Char_Failed";

    /// <summary>Half of the body, which the selection has to touch, and of the whole picture, with ears and feet.</summary>
    private static readonly Vector2 Body = new(24, 36), Whole = new(Width / 2, Height / 2);

    public Cast.Creature who;
    public Animator figure;
    public SceneObject halo;

    /// <summary>Where this one stands on the platform.</summary>
    [NotCopied] public Vector3 Spot { get; private set; }

    public bool IsChosen => halo.Active;

    /// <summary>Is to board, or on the way.</summary>
    [NotCopied] public bool IsCalled { get; set; }

    public bool IsOnPlatform => Object.Active && !IsCalled;

    public void StandAt(Vector3 spot)
    {
        Spot = spot;
        halo.Hide();
        Object.Hide();
    }

    /// <summary>Walks from somewhere in the world to the own spot.</summary>
    public void ComeFrom(Vector3 place, float seconds)
    {
        IsCalled = false;
        Object.Position = place;
        Object.Show();
        Object.MoveTo(Spot, seconds, Ease.Out);
    }

    /// <summary>Whether a box in another object's units touches the body.</summary>
    public bool IsWithin(SceneObject frame, Vector2 low, Vector2 high) => Touches(Body, frame, low, high);

    public bool IsTapped(SceneObject frame, Vector2 at) => Touches(Whole, frame, at, at);

    private bool Touches(Vector2 part, SceneObject frame, Vector2 low, Vector2 high)
    {
        var (middle, reach) = (frame.ToLocal(Object.Position), part * Object.Parent!.LocalScale.X);
        return middle.X + reach.X >= low.X && middle.X - reach.X <= high.X && middle.Y + reach.Y >= low.Y && middle.Y - reach.Y <= high.Y;
    }
}
