using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>A mould takes exactly as much chocolate as its area. The child sets the amount at a valve and pours it in.</summary>
public sealed class GameManager_P330_AL : UiGame<P330_Ui, ResponseQuestion_P330, int>
{
    /// <summary>On the panel, below the mould.</summary>
    public Label working;
    public P330_Shape[] solved = [];

    public GameManager_P330_AL() => (totalGameTime, panelRest) = (450, 2);

    protected override IEnumerable<Widget> Explanation => [.. solved[gameUI.Chosen].labels, working];

    protected override string AnswerText => $"Area = {cachedAnswer}";

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P330 question)
    {
        gameUI.Asked = AreaTask.Read(question, CurrentLevel);
        return base.BringIn(question);
    }

    protected override bool CheckAnswer(ResponseQuestion_P330 question, int answer) => $"{answer}" == question.answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P330 question)
    {
        var task = gameUI.Asked;
        panel.corrAnsUi_qLabel().Text = P330_Valve.Amount(task.Area);
        working.ShowSum(task.Solved);
        foreach (var (i, shape) in solved.Index())
            shape.Object.Active = i == gameUI.Chosen;
        solved[gameUI.Chosen].SetData(task.H1, task.W1, task.H2, task.W2);
    }
}
