using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>The adaptive build: a wrong step is followed by the whole bridge on the panel.</summary>
public sealed class P09_GameManager_249_AL : BridgeGame
{
    public Bridge solved;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P249 question)
    {
        panel.corrAnsUi_qLabel().Text = Asked.Statement(Gaps);
        solved.Show(Asked, [], question.answer!);
        foreach (var gap in Gaps)
            solved.planks[gap].Mend(Asked.Planks[gap]);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P249 question, bool isRight)
    {
        CloseCover(0.1f);
        yield return 0.3f;
    }
}
