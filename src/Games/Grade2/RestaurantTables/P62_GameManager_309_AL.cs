using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>The adaptive build: it shows the right total plate by plate after a mistake.</summary>
public sealed class P62_GameManager_309_AL : TablesGame
{
    public SolvedTotal answerDisplay;

    protected override float Uncovering => 0.3f;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P309 question, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(question, isRight));
        yield return isRight ? 1.5f : 1;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P309 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(questionLabel.Term ?? Order.Prompt);
        answerDisplay.Show(Order, Foods);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P309 question, bool isRight)
    {
        blackCover.StartRoutine(blackCover.Close(0.1f));
        yield return 0.3f;
    }
}
