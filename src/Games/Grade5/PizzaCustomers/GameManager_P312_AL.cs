using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>The adaptive build keeps no answers. A mistake is followed by the pizzas, cut and counted.</summary>
public sealed class GameManager_P312_AL : CustomersGame
{
    public SolvedPizzas solved;

    public GameManager_P312_AL() => totalGameTime = 480;

    protected override string AnswerText => "";

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Each slice feeds one");
        solved.Show(Serving);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record) =>
        solved.RunCounting(Serving);
}
