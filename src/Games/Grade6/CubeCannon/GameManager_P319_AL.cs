using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>With the adaptive engine, a click at each step of a slider, and the right edges on a panel.</summary>
public sealed class GameManager_P319_AL : PrismGame
{
    public SolvedPrism solved;

    protected override string AnswerText => $"Width: {Set.Width}, Length: {Set.Length}, Height: {Set.Height}";

    protected override void OnSliderMoved() => PlaySound("tick");

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P319 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(PrismScene.Asked);
        solved.Show(Asked);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P319 question, bool isRight)
    {
        yield return CloseCover();
    }
}
