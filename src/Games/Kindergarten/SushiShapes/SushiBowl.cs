using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>It rides in on the belt, holds what is served so that it can be counted, and rides off under its lid.</summary>
public sealed class SushiBowl : Behaviour
{
    public const float StartX = -820, MouthY = 190;

    /// <summary>Units a second.</summary>
    private const float SpeedIn = 1500, SpeedOut = 2500;
    private const float EndX = 1300, LidRaisedY = 300, LidY = 205;

    /// <summary>Half the area around its mouth in which the middle of a piece touches it.</summary>
    private static readonly Vector2 Reach = new(290, 215);

    /// <summary>From the mouth's middle outwards, enough for the largest order. Further pieces are heaped on these.</summary>
    private static readonly Vector2[] Spots =
        [new(-58, 44), new(58, 44), new(0, -48), new(-116, -42), new(116, -42), new(-170, 36), new(170, 36), new(0, 134)];
    private static readonly Vector2 Heaped = new(18, 14);

    public Belt belt;
    public SceneObject mouth, lid;
    public SceneObject? glow;
    public ServedSushi[] servedPieces;

    public IReadOnlyList<Sushi> Served => [.. servedPieces.Where(piece => piece.Object.Active).Select(piece => piece.Sushi)];

    /// <summary>While it rides in, its place on the belt counts: a quick piece would lie there unserved, and look as if it were in.</summary>
    public bool Touches(SceneObject piece)
    {
        var apart = Vector2.Abs(piece.MiddleOnStage - mouth.MiddleOnStage with { X = 0 });
        return apart.X < Reach.X && apart.Y < Reach.Y;
    }

    public int Count(FlatShape shape) => Served.Count(sushi => sushi.Shape == shape);

    public void Take(SushiPiece piece)
    {
        var free = Array.FindIndex(servedPieces, static piece => !piece.Object.Active);
        var (layer, spot) = Math.DivRem(free, Spots.Length);
        servedPieces[free].GenerateToSushiBowl(piece, Spots[spot] + Heaped * layer);
    }

    public void Empty()
    {
        foreach (var piece in servedPieces)
            piece.Object.Hide();
    }

    public void WaitOffStage()
    {
        Empty();
        lid.Hide();
        belt.Stop();
        Object.LocalPosition = new(StartX, 0, 0);
    }

    public Wait RideIn() => belt.Bring(Object, 0, SpeedIn);

    public Wait RideOff() => belt.Bring(Object, EndX, SpeedOut);

    public void Close(float seconds)
    {
        (lid.LocalPosition, lid.LocalScale) = (new(0, LidRaisedY, 0), new(0.1f));
        lid.Show();
        lid.ScaleTo(1, 0.1f);
        lid.MoveTo(0, LidY, seconds);
    }
}
