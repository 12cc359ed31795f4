using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>The asteroid that the child hits is the answer. After a miss the panel shows the right one, and why.</summary>
public sealed class GameManager_P326_AL : UiGame<P326_Ui, ResponseQuestion_P326, string>
{
    /// <summary>On the panel: the expression, and what the answer means.</summary>
    public Label expressionLabel, reasonLabel;

    public MoonSign answerSign;

    /// <summary>Takes the expression's place where its terms were to be counted.</summary>
    public TermRow termRow;

    protected override bool CheckAnswer(ResponseQuestion_P326 question, string answer) => answer == question.answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P326 question)
    {
        var asked = PartQuestion.Read(question);
        panel.corrAnsUi_qLabel().Text = GameSetting.GetLocalizedString(asked.Asks);
        expressionLabel.Text = asked.AsksForTerms ? "" : asked.Solved;
        termRow.Object.Hide();
        if (asked.AsksForTerms)
            termRow.Show(asked.Expression);
        answerSign.Show(asked.Answer);
        reasonLabel.Text = asked.PanelReason;
    }
}
