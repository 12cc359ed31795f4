using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What a burger is stacked of.</summary>
/// <param name="Tint">Of its button and of the bubble that counts it.</param>
/// <param name="Slab">One piece from the side. The next one lies on its upper edge.</param>
public sealed record Ingredient(string Name, Tint Tint, Picture Slab)
{
    /// <summary>Each ingredient of an adaptive order comes from another of these, so that no two look alike.</summary>
    public static IReadOnlyList<IReadOnlyList<Ingredient>> Groups =>
    [
        [new("bacon", Tint.Red, IngredientArt.Bacon), Ketchup, Meat, new("tomato", Tint.Red, IngredientArt.Tomato)],
        [new("egg", Tint.Yellow, IngredientArt.Egg), new("majerin", Tint.Yellow, IngredientArt.Margarine), Pineapple],
        [Lettuce, Onion],
    ];

    /// <summary>The kitchen of the older builds.</summary>
    public static IReadOnlyList<Ingredient> FoodType =>
    [
        Ketchup, Meat, new("cheese", Tint.Orange, IngredientArt.Cheese), Lettuce, Onion,
        new("squid", Tint.Pink, IngredientArt.Squid), Pineapple,
    ];

    public static Ingredient Meat => new("meat", Tint.Brown, IngredientArt.Meat);

    public static Ingredient Lettuce => new("vege", Tint.Teal, IngredientArt.Lettuce);

    private static Ingredient Ketchup => new("ketchup", Tint.Red, IngredientArt.Ketchup);

    private static Ingredient Pineapple => new("grill", Tint.Yellow, IngredientArt.Pineapple);

    private static Ingredient Onion => new("onion", Tint.Purple, IngredientArt.Onion);
}
