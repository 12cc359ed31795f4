using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

public enum Topping { None, Pepperoni, Pickle, Mushroom }

/// <summary>A pizza in equal slices, and how many of them must carry each topping. Null is a topping that isn't asked for.</summary>
public sealed record PizzaOrder(int Slices, int? Pepperoni = null, int? Pickle = null, int? Mushroom = null)
    : IQuestion<ResponseQuestion_P263>
{
    /// <summary>In the order of the board and the buttons.</summary>
    public static readonly IReadOnlyList<Topping> AllToppings = [Topping.Pepperoni, Topping.Pickle, Topping.Mushroom];

    public static readonly IReadOnlyList<int> Cuts = [2, 3, 4, 6, 8];

    public int? this[Topping topping] => topping switch
    {
        Topping.Pepperoni => Pepperoni,
        Topping.Pickle => Pickle,
        Topping.Mushroom => Mushroom,
        _ => null,
    };

    public IEnumerable<Topping> Toppings => AllToppings.Where(topping => this[topping] is not null);

    /// <summary>A topping for each slice of a pizza that fills the order. The pickles come first; the rest stays bare.</summary>
    public IEnumerable<Topping> Laid() =>
        new[] { Topping.Pickle, Topping.Pepperoni, Topping.Mushroom }.SelectMany(topping => Enumerable.Repeat(topping, this[topping] ?? 0));

    public string Fraction(Topping topping) => $"{this[topping]}/{Slices}";

    /// <summary>One topping at level 1, the pickles; two at levels 2 and 3; then all three.</summary>
    public static IReadOnlyList<Topping> ToppingsAt(int level) => level switch
    {
        1 => [Topping.Pickle],
        2 or 3 => [Topping.Pepperoni, Topping.Pickle],
        _ => AllToppings,
    };

    /// <summary>Throws over an order that no pizza can fill; the host then says a kind word and leads back.</summary>
    public static PizzaOrder Read(ResponseQuestion_P263 record, int level)
    {
        var asked = ToppingsAt(level);
        var order = Of(Number(record.question) ?? 0, asked, [.. record.answer_options.Select(Number)]);
        return Cuts.Contains(order.Slices) && order.Toppings.Count() == asked.Count && order.Laid().Count() <= order.Slices
            ? order
            : throw new FormatException($"No pizza fills the order {record.id}");

        static int? Number(string? text) => WholeNumber.Read(text) is { } number && number <= Cuts[^1] ? number : null;
    }

    /// <param name="numbers">Slices for each of the toppings, in their order.</param>
    public static PizzaOrder Of(int slices, IReadOnlyList<Topping> toppings, IReadOnlyList<int?> numbers)
    {
        return new(slices, Share(Topping.Pepperoni), Share(Topping.Pickle), Share(Topping.Mushroom));

        int? Share(Topping topping) => toppings.Zip(numbers).FirstOrDefault(each => each.First == topping).Second;
    }

    public ResponseQuestion_P263 ToRecord() => new()
    {
        question = $"{Slices}", answer = string.Join(", ", Toppings.Select(Fraction)),
        answer_options = [.. Toppings.Select(topping => $"{this[topping]}")],
    };
}
