using System.Text.Json.Nodes;
using System.Text.Json;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>
/// The lists grow from two kinds of goods to four and from 2 things to 8, and the prices from $1 to $18. From level 3 on toys are bought,
/// as no apple costs so much. There is less money than the first things in sight would cost: it takes the cheaper ones, and now and
/// then a look at other goods.
/// </summary>
[QuestionsFor(ShoppingScene.Planet, "Rader Adadaraz", "Money and budgets", Emblem = "trolley")]
public sealed class ShoppingQuestions : QuestionMaker<ShoppingList>
{
    /// <summary>There is money for things at this percentage of the way from the lowest price to the highest.</summary>
    private const int Thrift = 35;

    private static readonly (int Kinds, int Fewest, int Most, PriceRange Prices)[] Levels =
        [(2, 2, 3, new(1, 5)), (2, 4, 5, new(2, 8)), (3, 4, 5, new(3, 11)), (3, 6, 7, new(5, 15)), (4, 7, 8, new(6, 18))];

    public override JsonNode Wrap(JsonArray questions, int level)
    {
        var (lowest, highest) = Levels[level - 1].Prices;
        var goods = GoodsAt(level);
        var prices = goods.Select((good, i) => new ResponsePriceListP124(good, lowest + (highest - lowest) * i / (goods.Count - 1)));
        return new JsonObject { ["question"] = questions, ["price_list"] = JsonSerializer.SerializeToNode(prices, GameJson.Options) };
    }

    protected override ShoppingList Make(int level, Random random)
    {
        var (kinds, fewest, most, (lowest, highest)) = Levels[level - 1];
        var counts = Enumerable.Repeat(1, kinds).ToArray();
        for (var more = random.Between(fewest, most) - kinds; more > 0; more--)
            counts[random.Next(kinds)]++;
        var goods = random.Shuffled(GoodsAt(level)).Take(kinds);
        var budget = counts.Sum() * (lowest * 100 + (highest - lowest) * Thrift) / 100;
        return new([.. goods.Zip(counts, (good, count) => new ListEntry(good, count))], budget);
    }

    private static IReadOnlyList<string> GoodsAt(int level) => level < 3 ? ShoppingList.Food : ShoppingList.Toys;
}
