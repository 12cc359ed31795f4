using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>
/// The pizzas feed ever more customers: up to 18, 24, 30, 36 and 60. Each number of customers comes as often as any other.
/// </summary>
[QuestionsFor(CustomersScene.Planet, "Pizza Customers", "Whole number divided by a unit fraction", Emblem = "plate")]
public sealed class CustomersQuestions : QuestionMaker<PizzaServing>
{
    private static readonly (int Fewest, int Most)[] Levels = [(4, 18), (10, 24), (14, 30), (18, 36), (24, 60)];

    private static readonly PizzaServing[] All =
    [
        .. from pizzas in Enumerable.Range(2, PizzaServing.MostPizzas - 1)
           from slices in Enumerable.Range(2, PizzaServing.MostSlices - 1)
           select new PizzaServing(pizzas, slices),
    ];

    protected override PizzaServing Make(int level, Random random)
    {
        var (fewest, most) = Levels[level - 1];
        var servings = All.Where(serving => serving.Customers >= fewest && serving.Customers <= most)
            .GroupBy(serving => serving.Customers).ToArray();
        return random.Pick([.. random.Pick(servings)]);
    }
}
