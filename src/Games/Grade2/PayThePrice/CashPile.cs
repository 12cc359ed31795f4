using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>Money of one kind in the wallet, in stacks of ten. A tap takes a piece out again, and so does a pull.</summary>
public sealed class CashPile : Behaviour, IPressed
{
    private const int InStack = 10;
    private const float Rise = 10, DropHeight = 40, Popping = 0.1f, Dropping = 0.5f;

    public PriceGame game;

    /// <summary>The stacks, in the order in which they are filled.</summary>
    public SceneObject[] rows = [];

    /// <summary>Carries the stacks.</summary>
    public SceneObject stand;

    /// <summary>One piece of money, copied for each that is laid.</summary>
    public SceneObject prefab;

    /// <summary>Bears the amount.</summary>
    public SceneObject badge;
    public Label amount;

    /// <summary>Below the wallet, what the pile is worth, once it has been counted.</summary>
    public Label worth;
    public Cash kind = Cash.OneCent;

    [NotCopied] public int Count { get; private set; }

    public Money Worth => new(Count * kind.Cents);

    public bool IsFull => Count == Purchase.MostOfAKind;

    /// <summary>Lays one more piece.</summary>
    public void Lay(bool drops)
    {
        var (row, place) = (Count / InStack, Count % InStack + 1);
        amount.Text = $"{++Count}";
        amount.Object.Pop();
        var piece = prefab.Copy(rows[row]);
        piece.LocalPosition = new(0, Rise * place, 0);
        piece.Show();
        if (!drops)
            return;
        piece.LocalPosition = new(0, Rise * place + DropHeight, 0);
        piece.LocalScale = default;
        piece.ScaleTo(1, Popping);
        piece.MoveTo(0, Rise * place, Dropping, Ease.Out);
    }

    /// <summary>The last piece goes.</summary>
    public void TakeOne()
    {
        amount.Text = $"{--Count}";
        amount.Object.Pop();
        rows[Count / InStack].Children[^1].Hidden().Destroy();
    }

    public void Clear()
    {
        Count = 0;
        amount.Text = "0";
        worth.Text = "";
        foreach (var row in rows)
            row.DestroyChildren();
    }

    /// <summary>A tap or a pull takes a piece out, but one up to the shopkeeper brings the hand, as does a touch where none lies.</summary>
    void IPressed.OnPress(bool isPressed)
    {
        if (isPressed || Pointer.IsOutplayed)
            return;
        if (Count > 0 && Pointer.In(Object).Y < Wallet.Height / 2f)
            game.TakeBack(this);
        else
            RandomTScaleScript.ShowHandNow();
    }
}
