using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>
/// Level 1: one fraction of any pizza. Levels 2 and 3: two fractions, of up to six slices and then of eight. Levels 4 and 5: three
/// fractions, likewise. What they leave over stays bare.
/// </summary>
[QuestionsFor(PizzaScene.Planet, "Pizza Slingshot", "Fractions of a whole", Emblem = "pizza")]
public sealed class PizzaQuestions : QuestionMaker<PizzaOrder>
{
    protected override PizzaOrder Make(int level, Random random)
    {
        var toppings = PizzaOrder.ToppingsAt(level);
        // A finer pizza has more fractions, so it comes more often.
        var slices = random.Pick<int>(level switch { 1 => [2, 3, 4, 4, 6, 6, 8, 8], 2 => [3, 4, 4, 6, 6, 6], 4 => [4, 6, 6, 6], _ => [8] });
        var shares = random.Until(
            draw => toppings.Select(_ => (int?)draw.Between(1, slices)).ToArray(), drawn => drawn.Sum() <= slices);
        return PizzaOrder.Of(slices, toppings, shares);
    }

    protected override string Answer(PizzaOrder question) => question.ToRecord().answer!;
}
