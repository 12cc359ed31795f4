using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>
/// The pizzas of the question, cut as they should be. Each tells how many slices there are up to it, and with the last one the
/// sum gets its answer.
/// </summary>
public sealed class SolvedPizzas : Behaviour
{
    public Sprite[] pizzas = [];

    /// <summary>How many slices there are up to each pizza.</summary>
    public Label[] counts = [];
    public Label sum;
    public SceneObject tick;

    public void Show(PizzaServing serving)
    {
        const float y = 70;
        foreach (var (i, pizza) in pizzas.Index())
        {
            pizza.Object.Active = i < serving.Pizzas;
            pizza.Picture = CustomersArt.Marked(null, serving.Slices);
            pizza.Width = pizza.Height = serving.Pizzas <= 3 ? 260 : 185;
            var place = Pizza.PlaceOf(i, serving.Pizzas);
            pizza.At(place.X * 280, y + place.Y * 196);
        }
        foreach (var count in counts)
            count.Text = "";
        sum.ShowSum(serving.Question);
        tick.Hide();
    }

    public IEnumerator<Wait> RunCounting(PizzaServing serving)
    {
        const float step = 0.5f;
        yield return step;
        for (var i = 0; i < serving.Pizzas; i++)
        {
            pizzas[i].Object.Pop();
            Feel.Hear("count");
            counts[i].Text = $"{(i + 1) * serving.Slices}";
            if (i == serving.Pizzas - 1)
                sum.ShowSum(serving.Question, counts[i].Text);
            yield return step;
        }
        tick.Show();
    }
}
