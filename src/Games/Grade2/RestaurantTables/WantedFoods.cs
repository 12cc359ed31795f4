using Tolvik.Engine;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>What a question asks for: one food, or two with a sign between them.</summary>
public sealed class WantedFoods : Behaviour
{
    /// <summary>How far from the middle of the foods each food stands, and the words.</summary>
    public const int FoodX = 118, WordsX = 395;

    public Sprite first, sign, second;

    /// <summary>The task's words, left of the foods. With a single food both move to the middle. The answer panel has no words here.</summary>
    public Label? words;

    public void Show(Order order, IReadOnlyList<Food> foods)
    {
        const int toMiddle = 72;
        var hasTwo = order.Wanted != Wanted.First;
        first.Picture = TablesArt.Picture(foods[0]);
        second.Picture = TablesArt.Picture(foods[1]);
        sign.Picture = Look.Sign(order.Wanted == Wanted.Sum ? Icon.Plus : Icon.Minus, 70);
        first.At(hasTwo ? -FoodX : words is null ? 0 : toMiddle - FoodX, 0);
        words?.Object.X = Object.X - WordsX + (hasTwo ? 0 : toMiddle);
        (sign.Object.Active, second.Object.Active) = (hasTwo, hasTwo);
    }
}
