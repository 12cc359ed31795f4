using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>The question as the service sends it. A game adds its own properties, named like the service's keys.</summary>
public class ResponseQuestion_Example : ResponseQuestion;

/// <summary>
/// The least that a game needs: it shows a question, takes a digit, and compares it with the answer. The folder Builds shows
/// what each kind of build adds.
/// </summary>
public class GameManager_Template : QuestionGame<ResponseQuestion_Example>
{
    public Label lblQuestion, lblAnswer;

    /// <summary>Empty until the child has chosen.</summary>
    [NotCopied] public string userAnswerInput = "";

    protected override string AnswerText => userAnswerInput;

    public void Choose(int digit)
    {
        if (!IsOpen)
            return;
        userAnswerInput = $"{digit}";
        lblAnswer.ShowSum("?", userAnswerInput);
        lblAnswer.Object.Pop();
    }

    public void TapButtonSubmit()
    {
        if (userAnswerInput != "")
            TrySubmit();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        userAnswerInput = "";
        lblQuestion.ShowSum(question.question ?? "");
        lblAnswer.ShowSum("?");
        yield return Wait.Frame;
    }

    protected override bool Judge(ResponseQuestion_Example question) => userAnswerInput == question.answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_Example question) =>
        panel.corrAnsUi_qLabel().ShowSum($"{question.question}=?", question.answer);
}
