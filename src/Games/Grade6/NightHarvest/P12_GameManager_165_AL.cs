using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>The adaptive build. After a mistake a panel shows shapes that make the area, and as many dark cells.</summary>
public sealed class P12_GameManager_165_AL : FarmGame
{
    public SolvedField solved;

    protected override int LevelOf(ResponseQuestion_P165 question) => CurrentLevel;

    protected override IEnumerator<Wait> RunOpening()
    {
        const float start = 0.1f, opening = 0.1f, buttonTime = 0.2f;
        MoveCover(isClosed: true, 0);
        yield return start;
        yield return MoveCover(isClosed: false, opening);
        OnOffButtons(true);
        yield return buttonTime;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        const float seen = 1.5f;
        ShowVerdict(isRight);
        yield return seen;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P165 question)
    {
        panel.corrAnsUi_qLabel().Text = questionLabelClass.Text;
        solved.Show(Order, grid.Layout.Columns, [.. Given], [.. buttonScriptArray.Select(button => button.tint.Upper)]);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P165 question, bool isRight)
    {
        const float start = 0.1f, closing = 0.1f, closed = 0.3f;
        yield return start;
        yield return CardIsRead;
        MoveCover(isClosed: true, closing);
        yield return closed;
    }
}
