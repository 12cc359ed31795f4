using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The adaptive build. A mistake is followed by the sum, laid out in batteries.</summary>
public sealed class GameManager_P298_AL : TransferGame
{
    public SolvedCharge solved;

    public GameManager_P298_AL() => totalGameTime = 480;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        yield return isRight ? 2.5f : 2.5f + 1.45f;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Count the full batteries first");
        solved.Show(Sum);
    }
}
