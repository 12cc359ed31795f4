using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>After a burnt pizza the chef brings one that fills the order.</summary>
public sealed class GameManager_P263 : PizzaGame
{
    public SceneObject manager;
    public Hero chef;
    public Pizza managerpizza;

    private const float ManagerX = 300, ManagerAwayX = 900, ManagerY = -560, ComingTime = 0.5f;

    public GameManager_P263() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2, 0, 0);

    protected override float PizzaStart => -1000;

    protected override string AnswerText =>
        string.Concat(PizzaOrder.AllToppings.Select(topping => $"{topping.ToString().ToLowerInvariant()} on pizza{pizza.Count(topping)}"));

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P263 question)
    {
        manager.MoveTo(ManagerAwayX, ManagerY, 0);
        // At the tutorial's second try hand and frames show the way, without words.
        if (IsTutorial && TimesAsked > 1)
            tutorialSteps!.tutorialStepObjectList = [new("first step"), new("second step")];
        return base.BringIn(question);
    }

    protected override void ShowMistake()
    {
        managerpizza.Show(Order);
        manager.MoveTo(ManagerX, ManagerY, ComingTime, Ease.Out);
    }
}
