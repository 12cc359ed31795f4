using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>The adaptive build: each order has other ingredients.</summary>
public sealed class GameManager_P153_AL : BurgerGame
{
    public GameManager_P153_AL() => totalGameTime = 300;

    /// <summary>Kept as older results have it, with a second space in an order of two.</summary>
    protected override string AnswerText => Order.Write(burger.Pieces, Order.Slots.Count == 2 ? "  : " : " : ");

    protected override BurgerOrder ReadOrder(ResponseQuestion_Burger question) => BurgerOrder.Read(question, CurrentLevel);

    protected override void ChooseIngredients() =>
        foods = [.. GameRandom.Dice.Shuffled(Ingredient.Groups).Select(GameRandom.Pick)];
}
