using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>Pieces side by side, as they lie on a grid of this pitch.</summary>
public class Patchwork : Behaviour
{
    public Sprite[] pieces = [];
    public float pitch;

    protected Vector3[] Places { get; private set; } = [];

    public void Lay(Arrangement arrangement, IReadOnlyList<Tint> tints)
    {
        var layout = new CellLayout(arrangement.Columns, arrangement.Rows, pitch) { RowsRunDown = true };
        Places = [.. arrangement.Pieces.Select(laid => new Vector3(layout.PlaceOf(laid.Cells), 0))];
        foreach (var (i, sprite) in pieces.Index())
            sprite.Object.Active = i < Places.Length;
        foreach (var (i, laid) in arrangement.Pieces.Index())
        {
            pieces[i].Picture = PieceArt.Piece(laid.Piece.Kind, pitch, tints[i]);
            pieces[i].Turned(-90 * laid.Piece.Quarters).UseNaturalSize();
            pieces[i].Object.LocalPosition = Places[i];
        }
    }

    public void Count(float seconds) => this.OneByOne(pieces.Take(Places.Length), seconds, piece =>
    {
        piece.Object.Pop(Feel.SlightlySwollen);
        Feel.Hear("pop");
    });

    public void PullApart(float by, float seconds)
    {
        foreach (var (piece, place) in pieces.Zip(Places))
            piece.Object.MoveTo(place * by, seconds, Ease.Out);
    }
}
