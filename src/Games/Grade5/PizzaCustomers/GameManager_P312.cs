using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>The plain build. Its record keeps only a right answer.</summary>
public sealed class GameManager_P312 : CustomersGame
{
    private const int PointsPerServing = 1000;

    public GameManager_P312() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, 0, 0);

    protected override string AnswerText => lastanswer.Value == Serving.Customers ? $"{lastanswer.Value}" : "";

    protected override bool ShowsScoreInPlay => false;

    /// <summary>After a mistake in the tutorial the next touch brings its first step back.</summary>
    protected override void Update()
    {
        if (IsOpen && tutorialSteps!.retryStep!.Active && Pointer.Pressed())
            tutorialSteps.ShowAgain(0);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        // The answer has been counted by now.
        if (isRight && !IsTutorial)
            SetUserScore($"{userCorrectCount * PointsPerServing}");
        return base.ShowFeedback(isRight);
    }
}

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
