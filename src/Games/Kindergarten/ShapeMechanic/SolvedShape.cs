using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The pieces of an order, which glide together into its shape and are counted there.</summary>
public sealed class SolvedShape : Behaviour
{
    private const float Apart = 1.35f, GlideTime = 1.4f, CountTime = 1.6f;

    public Sprite[] pieces = [];
    public float pitch;

    private Vector3[] places = [];

    public void Show(Arrangement solution, IReadOnlyList<Tint> tints)
    {
        var layout = new CellLayout(solution.Columns, solution.Rows, pitch) { RowsRunDown = true };
        places = [.. solution.Pieces.Select(laid => new Vector3(layout.PlaceOf(laid.Cells), 0))];
        foreach (var (i, sprite) in pieces.Index())
            sprite.Object.Active = i < places.Length;
        foreach (var (i, laid) in solution.Pieces.Index())
        {
            pieces[i].Picture = PieceArt.Piece(laid.Piece.Kind, pitch, tints[i]);
            pieces[i].Turned(-90 * laid.Piece.Quarters).UseNaturalSize();
        }
        Object.Replay();
    }

    protected override void OnEnabled()
    {
        foreach (var (i, place) in places.Index())
        {
            pieces[i].Object.LocalPosition = place * Apart;
            pieces[i].Object.MoveTo(place, GlideTime, Ease.InQuart);
        }
        After(GlideTime, () => this.OneByOne(pieces.Take(places.Length), CountTime, piece => piece.Object.Pop(Feel.SlightlySwollen)));
    }
}
