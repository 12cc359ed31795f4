using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>On the counter. It is marked with lines first, and then cut along them.</summary>
public sealed class Pizza : Behaviour
{
    public const int Size = 300;

    /// <summary>The lines don't fit.</summary>
    public const string Refusing = "Refusing";

    public Sprite whole;
    public SliceDisc disc;

    [NotCopied] private Topping topping;

    public IReadOnlyList<DiscSlice> Slices => disc.Slices;

    /// <summary>Up to three lie in one row, more in two.</summary>
    /// <returns>The place from the middle of all, counted in pizzas.</returns>
    public static Vector2 PlaceOf(int index, int of)
    {
        var inFirst = of <= 3 ? of : (of + 1) / 2;
        var (column, inRow) = index < inFirst ? (index, inFirst) : (index - inFirst, of - inFirst);
        return new(column - (inRow - 1) / 2f, of <= 3 ? 0 : index < inFirst ? 0.5f : -0.5f);
    }

    /// <summary>Few pizzas are larger.</summary>
    public void Lay(int index, int of)
    {
        const float y = 94;
        var place = PlaceOf(index, of) * new Vector2(340, 256);
        Object.LocalPosition = new(place.X, y + place.Y, 0);
        Object.LocalScale = new(of switch { 1 => 1.4f, 2 or 3 => 1, _ => 0.78f });
        topping = GameRandom.Pick(Enum.GetValues<Topping>());
        disc.Object.Hide();
        whole.Object.Show();
        Mark(1);
        Object.Show();
    }

    /// <summary>1 takes the lines away.</summary>
    public void Mark(int parts) => whole.Picture = CustomersArt.Marked(topping, parts);

    public void Cut(int parts)
    {
        disc.face = disc.chosenFace = CustomersArt.Face(topping, parts);
        disc.Cut(parts);
        whole.Object.Hide();
        disc.Object.Show();
        disc.Object.Pop(Feel.SlightlySwollen);
    }

    protected override void OnCreated() =>
        whole.Object.Animated().State("Lying").State(Refusing, clip => clip.ShakeNo()).Then("Lying");
}
