using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>Money of one kind in the wallet, in stacks of ten.</summary>
public sealed class CashPile : Behaviour
{
    private const int InStack = 10;
    private const float Rise = 10, DropHeight = 40, Popping = 0.1f, Dropping = 0.5f;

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

    public void Clear()
    {
        Count = 0;
        amount.Text = "0";
        worth.Text = "";
        foreach (var row in rows)
            row.DestroyChildren();
    }
}
