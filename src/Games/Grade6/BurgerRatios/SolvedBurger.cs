using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>
/// The smallest right burger, taken apart: a stack for each ingredient, in as many groups as the ratio was taken times.
/// </summary>
public sealed class SolvedBurger : Behaviour
{
    private const int Pitch = 280, PieceGap = 19, LotGap = 32, Room = 350;
    private const float LotTime = 0.45f;

    /// <summary>The stacks of pieces, one for each button. Each object stands at the foot of its stack.</summary>
    public SceneObject[] stacks = [];
    public Label[] amounts = [];
    public SceneObject[] colons = [];
    public Sprite piece;
    public SceneObject tick;

    private readonly List<(int Lot, SceneObject Object)> pieces = [];

    private int lots;

    public void Lay(BurgerOrder order, IReadOnlyList<Ingredient> foods)
    {
        lots = order.Lots;
        tick.Hide();
        foreach (var (_, old) in pieces)
            old.DestroyNow();
        pieces.Clear();
        var highest = order.Smallest.Max() * PieceGap + (lots - 1) * LotGap;
        var scale = Math.Min(1, (float)Room / highest);
        foreach (var slot in Enumerable.Range(0, BurgerOrder.Buttons))
        {
            var place = order.PlaceOf(slot);
            stacks[slot].Active = place >= 0;
            if (place < 0)
                continue;
            stacks[slot].LocalPosition = new((place - (order.Slots.Count - 1) / 2f) * Pitch, stacks[slot].Y, 0);
            amounts[slot].Text = $"{order.Smallest[slot]}";
            colons[slot].Active = place > 0;
            foreach (var i in Enumerable.Range(0, order.Smallest[slot]))
            {
                var lot = i / order.Lowest[slot];
                var copy = piece.Object.Copy(stacks[slot]);
                copy.Get<Sprite>().Picture = foods[slot].Slab;
                copy.LocalPosition = new(0, (i * PieceGap + lot * LotGap) * scale, 0);
                pieces.Add((lot, copy));
            }
        }
    }

    /// <summary>Lays the pieces of the ratio again and again, until the burger is complete.</summary>
    public IEnumerator<Wait> RunLots(Action onLot)
    {
        for (var lot = 0; lot < lots; lot++)
        {
            foreach (var (_, laid) in pieces.Where(each => each.Lot == lot))
                laid.Show();
            onLot();
            yield return LotTime;
        }
        tick.Show();
    }
}
