using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>With the adaptive engine, and the right nets on a panel.</summary>
public sealed class GameManager_P318_AL : NetsGame
{
    private const float Settling = 0.5f;

    public SolvedNets solved;

    protected override string AnswerText => Sites.All(IsRight) ? "Correct net" : "Wrong net";

    protected override string TaskFor(int buildings) =>
        buildings == 1 ? "Pick the correct net for the building" : "Pick the correct net for these buildings";

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P318 question, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(question, isRight));
        yield return Settling;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P318 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(TaskFor(Asked.Buildings.Length));
        solved.Show(Asked);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P318 question) => solved.RunOpening();
}
