namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>The same with the adaptive engine.</summary>
public sealed class GameManager_P263_AL : PizzaGame
{
    protected override float PizzaStart => -1600;

    /// <summary>Each count over the slices of the whole pizza.</summary>
    protected override string AnswerText => string.Join(", ", PizzaOrder.AllToppings.Select(topping =>
        $"{topping.ToString().ToLowerInvariant()} on pizza {pizza.Count(topping)}/{pizza.Slices}"));
}
