using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>The adaptive build. After a mistake the panel loads the right cards, beside a bar as long as the amount.</summary>
public sealed class P02_GameManager_107_AL : SandGame
{
    private const float ShortestFeedback = 1.5f;

    public SolvedLoad solved;

    public P02_GameManager_107_AL() => totalGameTime = 420;

    protected override string AnswerText => string.Join(" + ", ChosenValues);

    protected override IEnumerator<Wait> RunOutcome(bool isRight)
    {
        const float hidden = 0.6f, fallen = 1;
        yield return hidden;
        if (isRight)
        {
            yield return Wait.For(RunDelivery());
            yield break;
        }
        crane.FallDown();
        yield return fallen;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        yield return ShortestFeedback;
        yield return CardIsRead;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P107 question)
    {
        var line = panel.corrAnsUi_qLabel();
        line.ShowSum(Order.IsSum ? $"{Order.Text}=?" : Order.Text, $"{Order.Amount}");
        solved.Show(Order);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P107 question) => solved.RunLoading();

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P107 question, bool isRight)
    {
        const float rest = 0.2f, covering = 0.1f, covered = 0.3f;
        yield return rest;
        CloseCover(covering);
        yield return covered;
    }
}
