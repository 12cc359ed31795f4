namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>The plain build. Its record keeps how many pizzas were cut into 1 to 6 slices: "0,0,0,3,0,0".</summary>
public sealed class GameManager_P310 : SlicerGame
{
    public GameManager_P310() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1, 2, 0.5f, 0.5f);

    protected override string AnswerText => string.Join(',', PizzaShare.Counts(Cuts));

    protected override bool ScorePulsesAlways => true;
}
