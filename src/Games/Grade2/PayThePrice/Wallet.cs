using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>
/// Holds what the child has laid down, the most valuable on the left. The sum is for the child to count: it stands there only afterwards.
/// </summary>
public sealed class Wallet : Behaviour
{
    public const int Width = 1030, Height = 420;

    private const float Room = 930, Fullest = 0.88f, Largest = 1.25f, BadgeRoom = 120, LargestBadge = 1.35f;

    public CashPile[] piles = [];

    /// <summary>Below what the piles are worth.</summary>
    public Label sum;

    public Money Total => new(piles.Sum(pile => pile.Worth.Cents));

    /// <summary>Only these kinds have a place in it.</summary>
    public void SetUp(IReadOnlyCollection<Cash> offered)
    {
        Clear();
        var width = offered.Sum(kind => kind.Width);
        var size = MathF.Min(Largest, Fullest * Room / width);
        var gap = (Room - width * size) / offered.Count;
        var badge = Math.Clamp((offered.Min(kind => kind.Width) * size + gap) / BadgeRoom, 1, LargestBadge);
        var x = -Room / 2;
        foreach (var pile in piles)
        {
            pile.Object.Active = offered.Contains(pile.kind);
            if (!pile.Object.Active)
                continue;
            var room = pile.kind.Width * size + gap;
            pile.Object.LocalPosition = new(x + room / 2, 0, 0);
            pile.stand.LocalScale = new(size);
            pile.badge.LocalScale = new(badge);
            pile.worth.Width = (int)room;
            pile.Object.Get<BoxCollider>().Size = new(room, Height);
            x += room;
        }
    }

    /// <summary>Pile by pile the money is added up, and then set against the price if it isn't the same.</summary>
    public void AddUp(Money price, float seconds)
    {
        var laid = piles.Where(pile => pile.Count > 0).ToArray();
        var counted = 0;
        this.OneByOne(laid, seconds, pile =>
        {
            pile.worth.Text = pile.Worth.Short;
            pile.worth.Object.Pop();
            pile.amount.Object.Pop();
            sum.Text = $"{new Money(counted += pile.Worth.Cents)}";
            Feel.Hear("coin");
        });
        if (Total != price)
            After(seconds, () => sum.Text = $"{Total} ≠ {price}");
    }

    public void Clear()
    {
        sum.Text = "";
        foreach (var pile in piles)
            pile.Clear();
    }
}
