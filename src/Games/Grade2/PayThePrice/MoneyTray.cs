using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>The buttons for the kinds of money: bills above, coins below.</summary>
public sealed class MoneyTray : Behaviour
{
    private const float RowPitch = 208, LoneRowSize = 1.05f;

    public SceneObject notes, coins;

    /// <summary>In the order of <see cref="Purchase.AllCash"/>.</summary>
    public SceneObject[] buttons = [];

    /// <summary>The pictures on the buttons, in the same order.</summary>
    public List<SceneObject> pieces = [];

    public SceneObject ButtonOf(Cash kind) => buttons[Array.IndexOf(Purchase.AllCash, kind)];

    public SceneObject PieceOn(Cash kind) => pieces[Array.IndexOf(Purchase.AllCash, kind)];

    /// <summary>A single row lies in the middle, and is larger.</summary>
    public void Offer(IReadOnlyCollection<Cash> kinds, float seconds)
    {
        var (hasNotes, hasCoins) = (kinds.Any(kind => kind.IsNote), kinds.Any(kind => !kind.IsNote));
        Place(notes, hasNotes, hasCoins ? RowPitch / 2 : 0);
        Place(coins, hasCoins, hasNotes ? -RowPitch / 2 : 0);

        void Place(SceneObject row, bool isOffered, float y)
        {
            row.LocalPosition = new(0, y, 0);
            row.Active = isOffered;
            row.LocalScale = default;
            row.ScaleTo(y == 0 ? LoneRowSize : 1, seconds);
        }
    }

    public void Clear(float seconds)
    {
        notes.ScaleTo(0, seconds);
        coins.ScaleTo(0, seconds);
    }
}
