using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The pieces of an order, which glide together into its shape and are counted there.</summary>
public sealed class SolvedShape : Patchwork
{
    private const float Apart = 1.35f, GlideTime = 1.4f, CountTime = 1.6f;

    public void Show(Arrangement solution, IReadOnlyList<Tint> tints)
    {
        Lay(solution, tints);
        Object.Replay();
    }

    protected override void OnEnabled()
    {
        foreach (var (piece, place) in pieces.Zip(Places))
        {
            piece.Object.LocalPosition = place * Apart;
            piece.Object.MoveTo(place, GlideTime, Ease.InQuart);
        }
        After(GlideTime, () => Count(CountTime));
    }
}
