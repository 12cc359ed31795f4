using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.ShoppingTrolley;

namespace Tolvik.Games.Tests.Ungraded;

public class ShoppingGameTests
{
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
    public async Task The_instruction_is_said_once_also_when_its_card_is_closed()
    {
        await using var open = await Open(budget: 3);
        open.Ask<GameManagerP124>();
        Assert.Single(open.Stage.Seconds(1).Game.Heard, static clip => clip.Contains("DragWhatIsOnTheList"));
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

    /// <summary>One milk and one honey are wanted, and a thing costs 1 to 5 dollars.</summary>
    [Theory]
    [InlineData("milk honey", 10, "1 milk, 1 honey", "1", "")]
    [InlineData("milk", 10, "1 milk", "0", "Something is still missing")]
    [InlineData("milk milk", 10, "2 milk", "0", "Something is still missing")]
    [InlineData("milk honey honey honey honey honey honey", 5, "1 milk, 6 honey", "0", "That costs too much")]
    public async Task An_errand_is_right_with_the_whole_list_and_money_that_lasts(
        string goods, int budget, string recorded, string correct, string reason)
    {
        await using var open = await Open(budget);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManagerP124>());
        foreach (var good in goods.Split(' '))
            Buy(hand, game, good);
        hand.Tap(OpenGame.Go);
        Assert.Equal(reason == "That costs too much", game.task.Text.Contains('>'));
        if (reason != "")
        {
            hand.Until(() => game.panelAnswerDisplay!.panel.Active, "the panel");
            Assert.Equal(reason, game.panelAnswerDisplay!.corrAnsUi_qLabel().Text);
        }
        Assert.Equal((recorded, correct), open.OnlyAnswer());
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
