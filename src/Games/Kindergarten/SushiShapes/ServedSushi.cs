using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>A piece in the bowl. It goes on turning, and can be made to bob.</summary>
public sealed class ServedSushi : Behaviour
{
    private const float Scale = 0.58f, DegreesPerSecond = 6, RisePerSecond = 0.6f;

    public Sprite picture;

    private bool isFloating, isUp;
    private float floatingDuration, currentDuration;

    /// <summary>Takes the place of the child's piece, and glides to its spot.</summary>
    public void GenerateToSushiBowl(SushiPiece piece, Vector2 spot)
    {
        picture.Picture = piece.picture.Picture;
        Object.Show();
        (Object.Position, Object.Angle, Object.LocalScale) = (piece.Object.Position, piece.picture.Object.Angle, Vector3.One);
        Object.GlideTo(new(spot, 0));
        Object.SwellTo(new(Scale));
    }

    public void OnOffFloatingSystem(bool isOn)
    {
        Object.Active = isFloating = isOn;
        (floatingDuration, isUp, currentDuration) = (GameRandom.Range(1f, 1.5f), GameRandom.Range(0, 2) == 0, 0);
    }

    public void ResetFloatingDirection() => (currentDuration, isUp) = (0, !isUp);

    protected override void Update()
    {
        Object.Angle += DegreesPerSecond * GameClock.FrameTime;
        if (!isFloating)
            return;
        if ((currentDuration += GameClock.FrameTime) >= floatingDuration)
            ResetFloatingDirection();
        Object.LocalPosition += Vector3.UnitY * (isUp ? RisePerSecond : -RisePerSecond) * GameClock.FrameTime;
    }
}
