using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>The adaptive build: a wrong cut is followed by the gem in its equal parts.</summary>
public sealed class P37_GameManager_269_AL : GolemGame
{
    private const float ButtonTime = 0.1f;

    public GemBoard answerBoard;

    protected override string AnswerText => Judge(Question) ? "Shape was cut equally." : "Shape was cut wrongly.";

    protected override float BreakingVolume => 0.15f;

    protected override float AwakeTime => 3.5f;

    protected override void OnOffButtons(bool isOn) => resetButtonObject.ScaleTo(isOn ? 1 : 0, ButtonTime);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P269 question)
    {
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunComingNear(openingTime: 0.3f, rest: 0.5f));
        AllowDrawing();
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P269 question)
    {
        panel.corrAnsUi_qLabel().Text = Task.Shown;
        answerBoard.Show(board.gem.Gem, board.gem.Tint);
        answerBoard.Draw(Task.Solution);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P269 question)
    {
        const float counting = 1;
        PlaySound("gem");
        yield return Wait.For(answerBoard.gem.RunGemSeparateAnimation(answerBoard.Cuts.ToArray(), apart: 30));
        answerBoard.gem.CountPieces(counting);
        yield return counting;
    }
}
