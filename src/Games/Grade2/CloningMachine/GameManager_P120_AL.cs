using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The adaptive build: it records a sum, and after a mistake it shows which flies come from which box.</summary>
public sealed class GameManager_P120_AL : CloneGame
{
    public SolvedClones solved;

    public GameManager_P120_AL() => timeBeforePanel = SoonerPanel;

    protected override string AnswerText => Order.Sum(Chosen);

    protected override bool EntranceCountsAsAnswerTime => true;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P120 question)
    {
        panel.corrAnsUi_qLabel().ShowSum($"{Order.Boxes}x{Order.PerBox}={Order.Nests}");
        solved.Show(Order);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P120 question) =>
        solved.RunFilling(() => PlaySound("count"));

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P120 question, bool isRight)
    {
        StartClearing();
        yield break;
    }
}
