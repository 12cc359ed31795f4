using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>The fork, which leans so that the finger and the way of the shot lie on one line, and the pouch between its rubbers.</summary>
public sealed class Slingshot : Behaviour
{
    private const float MostLean = 40, Suppleness = 12;

    public SceneObject fork, ballhandler;
    public projectile ingredient;

    protected override void LateUpdate()
    {
        var parent = Object.Parent!;
        var way = Pointer.In(parent) - Object.LocalPosition.AsVector2();
        // Above the fork the finger shows where to, below it pulls: both are the same line.
        var lean = way.Y == 0 ? 0 : -float.RadiansToDegrees(MathF.Atan(way.X / way.Y));
        lean = Math.Clamp(lean, -MostLean, MostLean);
        fork.Angle += (lean - Signed(fork.Angle)) * Math.Min(1, Suppleness * GameClock.FrameTime);
        var pouch = ingredient.IsInSling ? ingredient.Object.LocalPosition : Object.LocalPosition;
        ballhandler.LocalPosition = pouch - Object.LocalPosition;
    }

    private static float Signed(float angle) => angle > 180 ? angle - 360 : angle;
}

#pragma warning disable CS8981 // Its name is all in small letters.
/// <summary>A rubber from a tip of the fork to the pouch.</summary>
public sealed class slingshotLine : Behaviour
#pragma warning restore CS8981
{
    public SceneObject tip, ballhandler;
    public Sprite band;

    protected override void LateUpdate()
    {
        var (from, to) = (Object.Parent!.ToLocal(tip.Position).AsVector2(), ballhandler.LocalPosition.AsVector2());
        var way = to - from;
        var middle = (from + to) / 2;
        band.At(middle.X, middle.Y).Width = (int)Math.Max(1, way.Length());
        band.Object.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}
