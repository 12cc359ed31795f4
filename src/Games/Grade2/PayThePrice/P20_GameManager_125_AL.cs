using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>The adaptive build: a button rests after each press, and after a mistake the panel pays the price.</summary>
public sealed class P20_GameManager_125_AL : ShopGame
{
    public SolvedPurchase solved;

    private readonly HashSet<CashPile> pressed = [];

    protected override float MoneyStays => 0.4f;

    protected override float Speaking => 1;

    protected override void Add(CashPile pile)
    {
        if (!pressed.Add(pile))
            return;
        base.Add(pile);
        StartRoutine(RunPressing(pile, money.PieceOn(pile.kind)));
    }

    /// <summary>The money leaves its button, and the next press counts once it is back.</summary>
    private IEnumerator<Wait> RunPressing(CashPile pile, SceneObject piece)
    {
        const float way = 70, leaving = 0.2f, returning = 0.1f;
        var (x, y) = (piece.X, piece.Y);
        piece.MoveTo(x, y + way, leaving);
        yield return piece.FadeTo(0, leaving);
        piece.MoveTo(x, y, returning);
        yield return piece.FadeTo(1, returning);
        pressed.Remove(pile);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P125 question)
    {
        panel.corrAnsUi_qLabel().Text = $"{Purchase.Price}";
        solved.Show(Purchase);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P125 question) => solved.RunPaying();

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P125 question, bool isRight)
    {
        const float rest = 0.2f, closing = 0.1f, closed = 0.3f;
        yield return rest;
        StartRoutine(counter.curtain.Close(closing));
        yield return closed;
    }
}
