using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.ShoppingTrolley;

namespace Tolvik.Games.Tests.Ungraded;

public class ShoppingGameTests
{
    private static SceneObject Go => Finder.First<GoButton>()!.Object;

    [Fact]
    public async Task Money_and_ticks_follow_what_goes_in_and_out_of_the_trolley()
    {
        await using var open = await Open(budget: 3);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManagerP124>());
        var milk = Buy(hand, game, "milk");
        var price = milk.Object.Get<SmartShopItemScript>().Price;
        Assert.InRange(price, 1, 5);
        var line = game.buyList.items[0];
        Assert.Equal(($"${price}", "1/1", true), (game.lblSpending.Text, line.label.Text, line.tick.Active));
        Assert.Equal(price > 3 ? $"−${price - 3}" : $"${3 - price}", game.lblBalance.Text);
        hand.TakeOut(milk);
        Assert.Equal(("$0", "$3", false), (game.lblSpending.Text, game.lblBalance.Text, game.buyList.items[0].tick.Active));
    }

    [Fact]
    public async Task Other_goods_leave_the_trolley_alone_and_always_have_one_of_the_list()
    {
        await using var open = await Open(budget: 30);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManagerP124>());
        var milk = Buy(hand, game, "milk");
        string[] turns = ["milk", "honey"];
        // The first filling was sure to have the second good; each shuffle goes on from there.
        var shuffles = 0;
        for (var i = 0; i < 6; i++, shuffles++)
        {
            hand.Tap(game.shuffleButton).Seconds(0.2f);
            var shelf = game.board.Pieces.Where(piece => piece.Slot is null).Select(piece => piece.Object.Name).ToArray();
            Assert.Equal(12, shelf.Length);
            Assert.True(shelf.Intersect(turns).Any());
        }
        Assert.Equal(["milk"], game.Bought);
        hand.TakeOut(milk).Seconds(0.3f);
        Assert.Equal((0, 12), (game.Bought.Count, game.board.Pieces.Count()));
    }

    [Fact]
    public async Task The_errand_is_recorded_with_what_was_bought()
    {
        await using var open = await Open(budget: 1);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManagerP124>());
        Buy(hand, game, "milk");
        Buy(hand, game, "honey");
        hand.Tap(Go);
        open.Ask<GameManagerP124>();
        Assert.Equal(("1 milk, 1 honey", "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Empty(game.Bought);
    }

    private static SnapPiece Buy(IHand hand, GameManagerP124 game, string good)
    {
        SnapPiece? piece;
        while ((piece = game.board.Pieces.FirstOrDefault(piece => piece.Slot is null && piece.Object.Name == good)) is null)
            hand.Tap(game.shuffleButton).Seconds(0.2f);
        hand.Put(piece, game.parentBucket);
        return piece;
    }

    private static Task<OpenGame> Open(int budget) => OpenGame.Open("P124_First", OpenGame.Records(7, new
    {
        essential_item_1 = "milk", item_number_1 = 1, essential_item_2 = "honey", item_number_2 = 1,
        essential_item_3 = "", item_number_3 = 0, essential_item_4 = "", item_number_4 = 0, budget,
    }), level: 1);
}
