using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>
/// The ship that one shape becomes. Its balloon is what the child has put together; where that is the shape, it comes to life.
/// It waits unseen above its parent's middle.
/// </summary>
public sealed class Airship : Behaviour
{
    public const string Submitted = "Submitted", Correct = "Correct", Wrong = "Wrong";
    public const int Height = 155;

    /// <summary>The balloon's lower edge, and the room above it.</summary>
    private const float Foot = -55, Width = 480, Tallest = 370, LargestCell = 105;

    public FlatShape shape;
    public Animator body;
    public Patchwork balloon;
    public SceneObject face;

    /// <summary>The flames, the balloon's face, and the pilot who looks out when they burn.</summary>
    public SceneObject[] underWay = [];

    public string StateOf(string moment) =>
        (shape, moment) is (FlatShape.Rectangle, Submitted) ? "RectangleShip_Submtted" : $"{shape}Ship_{moment}";

    public void Wear(Arrangement built, IReadOnlyList<Tint> tints)
    {
        balloon.pitch = MathF.Min(LargestCell, MathF.Min(Width / built.Columns, Tallest / built.Rows));
        balloon.Lay(built, tints);
        balloon.At(0, Foot + built.Rows * balloon.pitch / 2);
        // Where most of its cloth is: low in a triangle.
        face.LocalPosition = balloon.pieces.Zip(built.Pieces, (piece, laid) =>
            balloon.Object.ToLocal(piece.Object.ToWorld(new(PieceArt.Heart(laid.Piece.Kind) * balloon.pitch, 0))) / built.Pieces.Count)
            .Aggregate(Vector3.Zero, Vector3.Add);
    }

    public void Play(string moment)
    {
        Object.Show();
        body.Play(StateOf(moment), 0);
        if (moment == Submitted)
            After(0.5f, () => balloon.Count(2));
        if (moment == Wrong)
            balloon.PullApart(1.3f, 1.2f);
    }

    public void LightFlames()
    {
        foreach (var thing in underWay)
            thing.Show();
    }

    public void Dock()
    {
        Object.Hide();
        Object.MoveTo(0, Height, 0);
        Object.ScaleTo(1, 0);
        foreach (var thing in underWay)
            thing.Hide();
    }
}
