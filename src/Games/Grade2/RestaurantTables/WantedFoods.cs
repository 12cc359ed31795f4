using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>What a question asks for: one food, or two with a sign between them.</summary>
public sealed class WantedFoods : Behaviour
{
    public const int FoodX = 118;

    public Sprite first, sign, second;

    /// <summary>Where a single food stands.</summary>
    public float loneX;

    public void Show(Order order, IReadOnlyList<Food> foods)
    {
        var hasTwo = order.Wanted != Wanted.First;
        first.Picture = TablesArt.Picture(foods[0]);
        second.Picture = TablesArt.Picture(foods[1]);
        sign.Picture = Look.Sign(order.Wanted == Wanted.Sum ? Icon.Plus : Icon.Minus, 70);
        first.At(hasTwo ? -FoodX : loneX, 0);
        (sign.Object.Active, second.Object.Active) = (hasTwo, hasTwo);
    }
}
