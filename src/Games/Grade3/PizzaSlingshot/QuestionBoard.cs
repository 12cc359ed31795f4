using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>One to three fractions, each beside its topping.</summary>
public sealed class QuestionBoard : Behaviour
{
    private const float Width = 870, WidestPitch = 356;

    /// <summary>One for each topping.</summary>
    public SceneObject[] fractions = [];
    public Label[] labels = [];

    /// <summary>The lines between two fractions.</summary>
    public SceneObject[] lines = [];

    public void Show(PizzaOrder order)
    {
        var toppings = order.Toppings.ToArray();
        var pitch = Math.Min(WidestPitch, Width / toppings.Length);
        foreach (var (i, topping) in PizzaOrder.AllToppings.Index())
        {
            var place = Array.IndexOf(toppings, topping);
            fractions[i].Active = place >= 0;
            if (place < 0)
                continue;
            fractions[i].LocalPosition = new(PlaceOf(place), 0, 0);
            labels[i].ShowSum(order.Fraction(topping));
        }
        foreach (var (i, line) in lines.Index())
        {
            line.Active = i + 1 < toppings.Length;
            if (line.Active)
                line.LocalPosition = new(PlaceOf(i + 0.5f), 0, 0);
        }

        float PlaceOf(float number) => (number - (toppings.Length - 1) / 2f) * pitch;
    }
}
