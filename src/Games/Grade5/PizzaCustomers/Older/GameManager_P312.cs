using Tolvik.Engine;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>The plain build. Its record keeps only a right answer.</summary>
public sealed class GameManager_P312 : CustomersGame
{
    private const int PointsPerServing = 1000;

    public GameManager_P312() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, 0, 0);

    protected override string AnswerText => lastanswer.Value == Serving.Customers ? $"{lastanswer.Value}" : "";

    protected override bool ShowsScoreInPlay => false;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        // The answer has been counted by now.
        if (isRight)
            SetUserScore($"{userCorrectCount * PointsPerServing}");
        return base.ShowFeedback(isRight);
    }
}
