using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The adaptive build. After a mistake the squares are counted on a panel.</summary>
public sealed class P35_GameManager_210_AL : SaucerDigGame
{
    public SolvedDig solved;

    public P35_GameManager_210_AL() => totalGameTime = 420;

    protected override float ReactionTime(bool isRight) => isRight ? 2 : 1;

    /// <summary>The solved sum stays in sight until the next question.</summary>
    protected override void OnLifted(bool isRight)
    {
        if (isRight)
            instructionLabel.ShowSum(Excavation.Fossils is [var single] ? single.Rows : Excavation.Sum);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P210 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(CountingInstruction);
        solved.Show(Excavation, site);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P210 question) => solved.RunCount();

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P210 question, bool isRight)
    {
        const float covering = 0.1f, covered = 0.3f;
        Cover(covering);
        yield return covered;
    }
}
