using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The adaptive build: it is quicker, deals by the child's level, and shows the right gifts after a mistake.</summary>
public sealed class P26_GameManager_194_AL : GiftGame
{
    private const float Praise = 1.5f, Breath = 0.1f, CoverClosing = 0.1f, Covered = 0.3f, PanelPitch = 410;

    public ShapeWish answerWish;
    public Label answerMarks;
    public GiftFigure[] answerGifts;
    public Narrator narrator;

    protected override Pace Waits { get; } =
        new(WishComing: 0.3f, AfterWish: 0.5f, LidsComing: 0.7f, LidsFalling: 1, Crosses: 1);

    protected override GiftOrder Deal(FlatShape wanted, ResponseQuestion_P194 question) =>
        GiftRules.Deal(wanted, CurrentLevel, GiftRules.AdaptiveMisfits, GameRandom.Dice);

    protected override string NameOf(ShapeType kind) => $"{kind}"[..1] + $"{kind}"[1..].ToLowerInvariant();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        yield return isRight ? Praise + Breath : Praise;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P194 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        answerWish.Show(Order);
        var isBroken = Chosen.Any(gift => gift.Kind == ShapeType.BROKEN_LINE && gift.Shape == Order.Wanted);
        answerMarks.ShowTerm(isBroken ? "The right shape has no gaps" : GiftRules.MarksOf(Order.Wanted));
        var right = Order.Gifts.Where(Order.Fits).ToArray();
        foreach (var (i, figure) in answerGifts.Index())
        {
            figure.Object.Active = i < right.Length;
            if (i < right.Length)
                figure.At((i - (right.Length - 1) / 2f) * PanelPitch, 0).Show(right[i]);
        }
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P194 question)
    {
        narrator.Say(Order.Wanted.Name(Order.Boxes));
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P194 question, bool isRight)
    {
        yield return CardIsRead;
        yield return Breath;
        CloseShop(isRight, CoverClosing);
        yield return Covered;
    }
}
