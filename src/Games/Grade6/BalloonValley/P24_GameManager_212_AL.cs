using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>The adaptive build. After a mistake a gauge shows the fraction beside its percent.</summary>
public sealed class P24_GameManager_212_AL : FuelGame
{
    public FuelGauge answerDisplayScript;

    public P24_GameManager_212_AL() => totalGameTime = 420;

    protected override string AnswerText => $"{knob.Value} %";

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        answerDisplayScript.Show(Asked);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) =>
        answerDisplayScript.Fill(Asked);

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        const float flyingOn = 1, rest = 0.6f, closing = 0.1f, covered = 0.3f;
        yield return Wait.For(base.TakeOut(question, isRight));
        yield return isRight ? flyingOn + rest : rest;
        StartRoutine(cover.Close(closing));
        yield return covered;
    }
}
