using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>The bin that a finger pushes along its line. It bumps when a part falls in.</summary>
public sealed class DraggableCollectionBin : HandControl
{
    private const float PartScale = 0.6f, BumpScale = 1.2f, HeldScale = 1.06f, SettlingRate = 4;

    /// <summary>How far a caught part may lie from the middle of the load.</summary>
    private static readonly Vector2 Spread = new(85, 22);

    public float restrictPosX = 550;
    public SceneObject picture, load, burst;

    private float grabbedAt;

    public void Take(SceneObject part)
    {
        part.SetParent(load, Keep.World);
        part.LocalPosition = new(GameRandom.Range(-Spread.X, Spread.X), GameRandom.Range(-Spread.Y, Spread.Y), 0);
        part.LocalScale = new(PartScale);
        picture.LocalScale = new(BumpScale);
        burst.LocalPosition = load.LocalPosition + part.LocalPosition;
        burst.Replay();
    }

    protected override bool OnlyDrags => true;

    protected override void OnGrab(Vector2 at)
    {
        grabbedAt = at.X;
        Play("pick-up");
    }

    protected override void OnMove(Vector2 from, Vector2 to) => Object.LocalPosition =
        Object.LocalPosition with { X = Math.Clamp(Object.X + to.X - grabbedAt, -restrictPosX, restrictPosX) };

    protected override void Advance(float seconds) =>
        picture.LocalScale = Vector3.Lerp(picture.LocalScale, new(IsHeld ? HeldScale : 1), Math.Min(1, SettlingRate * seconds));
}
