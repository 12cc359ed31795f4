using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

// How each build is explained, and what follows a mistake.
sealed partial class CustomersScene
{
    private const int StepY = 690;

    private void Teach(CustomersGame game)
    {
        if (game is GameManager_P312_AL adaptive)
        {
            game.idleHint = IdleHint(game.NextGesture);
            Instruction("Cut each pizza into the right slices. How many can you feed?", Cutting);
            using (AnswerPictures())
                adaptive.solved = Solved();
            return;
        }
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Everyone wants a third. Tap the wheel until there are 3 parts!", () => Gesture.Tap(game.addline.Object), StepY),
            TutorialStep("Each slice feeds one. Set how many can eat, then tap GO!", game.NextGesture, StepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
        game.tutorialSteps.successStep = TutorialStep("Well done! Now it counts.", StepY);
    }

    /// <summary>One pizza in thirds feeds three.</summary>
    private Gesture Cutting()
    {
        const int x = -175, y = 60, size = 360;
        var serving = new PizzaServing(1, 3);
        var pizzas = Enumerable.Range(1, serving.Slices)
            .Select(parts => Sprite($"in {parts}", CustomersArt.Marked(Topping.Pepperoni, parts), x, y, size, size).Object).ToArray();
        var wheel = Sprite("wheel", CustomersArt.Wheel, 205, -60).Object;
        var sums = new[] { serving.Question, serving.Question.Replace("?", $"{serving.Customers}") }
            .Select(sum => Sum("sum", sum, 205, 150, Letters.Heading with { Size = 80 }, 350, 170).Object).ToArray();
        foreach (var later in new[] { pizzas[1], pizzas[2], sums[1] })
            later.Hide();
        return Gesture.Tap(wheel).Hides(pizzas[0]).Shows(pizzas[1])
            .Then(Gesture.Tap(wheel)).Hides(pizzas[1], sums[0]).Shows(pizzas[2], sums[1]);
    }

    private SolvedPizzas Solved()
    {
        const int sumY = -215;
        var solved = Part<SolvedPizzas>("solved");
        using var _ = Inside(solved);
        var pizzas = Enumerable.Range(1, PizzaServing.MostPizzas).Select(number =>
        {
            var pizza = Sprite($"pizza {number}", null);
            using (Inside(pizza))
                return (Pizza: pizza, Count: Text("count", "", 0, 0, Letters.Golden with { Size = 110 }, 150, 130).Deep(1));
        }).ToArray();
        (solved.pizzas, solved.counts) = ([.. pizzas.Select(each => each.Pizza)], [.. pizzas.Select(each => each.Count)]);
        solved.sum = Sum("sum", "", -50, sumY, Large, 640, 190);
        solved.tick = Tick(350, sumY).Object;
        return solved;
    }
}
