using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>Cuts one pizza after the other among the guests, and adds up the slices of the first guest.</summary>
public sealed class SolvedPizzas : Behaviour
{
    private const float CutTime = 0.6f;

    /// <summary>One row of pizzas may be larger than two.</summary>
    private const float OneRow = 1.55f, TwoRows = 1.3f;

    public SceneObject animStuff_Parent;
    public SliceDisc[] pizzas = [];
    public Label sum;

    public void SetUp(PizzaShare share)
    {
        animStuff_Parent.LocalScale = new(share.Pizzas > 3 ? TwoRows : OneRow);
        foreach (var pizza in pizzas)
            pizza.Object.Hide();
        foreach (var (pizza, place) in pizzas.Zip(Seating.OfSolved(share.Pizzas)))
        {
            pizza.face = SlicerArt.Face(1);
            pizza.Cut(1);
            pizza.At(place.X, place.Y).Object.Show();
        }
        var slices = string.Join('+', Enumerable.Repeat($"1/{share.Guests}", share.Pizzas));
        sum.ShowSum(share.Pizzas == 1 ? "?" : $"{slices}=?", answer: $"{share}");
    }

    public IEnumerator<Wait> RunCuts(PizzaShare share)
    {
        foreach (var pizza in pizzas.Take(share.Pizzas))
        {
            (pizza.face, pizza.chosenFace) = (SlicerArt.Face(share.Guests), SlicerArt.Face(share.Guests, isShare: true));
            pizza.Show(new(1, share.Guests));
            Feel.Hear("slicer-cut");
            yield return CutTime;
        }
    }
}
