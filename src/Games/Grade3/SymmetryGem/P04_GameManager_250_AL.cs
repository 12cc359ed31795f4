using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>The adaptive build: a wrong line is followed by the gem with one of its lines of symmetry.</summary>
public sealed class P04_GameManager_250_AL : SymmetryGame
{
    public GemBoard answerBoard;

    public P04_GameManager_250_AL() => totalGameTime = 300;

    protected override string AnswerText =>
        Judge(Question) ? "The sliced shape is symmetrical." : "The sliced shape is not symmetrical.";

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P250 question)
    {
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunAnimationOfInitializingQuestion());
        instruction.ShowTerm(TaskText);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P250 question) =>
        Solve(answerBoard, panel.corrAnsUi_qLabel());

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P250 question) => RunProof(answerBoard);
}
