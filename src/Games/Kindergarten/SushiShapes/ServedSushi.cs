using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>A piece in the bowl. It goes on turning, can be made to bob, and can be drawn back to the board.</summary>
public sealed class ServedSushi : CarriedPiece
{
    private const float Scale = 0.58f, DegreesPerSecond = 6, RisePerSecond = 0.6f;

    public Sprite picture;

    private SushiPiece piece;
    private Vector3 place;
    private bool isFloating, isUp;
    private float floatingDuration, currentDuration;

    public Sushi Sushi => piece.Sushi;

    /// <summary>Takes the place of the child's piece, and glides to its spot.</summary>
    public void GenerateToSushiBowl(SushiPiece piece, Vector2 spot)
    {
        (this.piece, place) = (piece, new(spot, 0));
        picture.Picture = piece.picture.Picture;
        Object.Show();
        (Object.Position, Object.Angle, Object.LocalScale) = (piece.Object.Position, piece.picture.Object.Angle, Vector3.One);
        Object.GlideTo(place);
        Object.SwellTo(new(Scale));
    }

    public void OnOffFloatingSystem(bool isOn)
    {
        Object.Active = isFloating = isOn;
        (floatingDuration, isUp, currentDuration) = (GameRandom.Range(1f, 1.5f), GameRandom.Range(0, 2) == 0, 0);
    }

    public void ResetFloatingDirection() => (currentDuration, isUp) = (0, !isUp);

    protected override void OnLifted() { }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        Feel.Hear(byChild ? snapSound : null);
        if (byChild && Object.MiddleOnStage.Y < SushiBoard.Edge)
        {
            Object.Hide();
            piece.ComeBack(Object.Position);
        }
        else
            Object.GlideTo(place);
    }

    protected override void Update()
    {
        base.Update();
        Object.Angle += DegreesPerSecond * GameClock.FrameTime;
        if (!isFloating)
            return;
        if ((currentDuration += GameClock.FrameTime) >= floatingDuration)
            ResetFloatingDirection();
        Object.LocalPosition += Vector3.UnitY * (isUp ? RisePerSecond : -RisePerSecond) * GameClock.FrameTime;
    }
}
