namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>The adaptive build keeps no answers.</summary>
public sealed class GameManager_P312_AL : CustomersGame
{
    public GameManager_P312_AL() => (totalGameTime, timeBeforePanel) = (480, SoonerPanel);

    protected override string AnswerText => "";
}
