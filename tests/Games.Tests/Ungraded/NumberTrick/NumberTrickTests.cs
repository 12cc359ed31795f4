using Tolvik.Engine;
using Tolvik.Games.Ungraded.NumberTrick;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Ungraded;

public class NumberTrickTests
{
    /// <summary>Rows and columns hold 24 ways to pick one box of each.</summary>
    [Fact]
    public void Any_four_boxes_of_different_rows_and_columns_make_the_year()
    {
        var dice = new Random(2018);
        for (var draw = 0; draw < 200; draw++)
        {
            var grid = NumberGrid.Draw(dice);
            Assert.InRange(grid.Columns[3], 175, 518);
            var sums = from a in Enumerable.Range(0, 4)
                       from b in Enumerable.Range(0, 4)
                       from c in Enumerable.Range(0, 4)
                       where a != b && b != c && a != c
                       select grid[a] + grid[4 + b] + grid[8 + c] + grid[12 + 6 - a - b - c];
            Assert.Equal(24, sums.Count(sum => sum == 2018));
        }
    }

    [Fact]
    public void Each_pick_closes_its_row_and_column_and_the_four_are_laid_out_in_their_order()
    {
        using var stage = new PlayStage();
        stage.Open("NumberTrick");
        var (hand, game) = ((IHand)stage, stage.Find<CNY_Dog_Manager>());
        int[] picks = [9, 0, 7, 14];
        foreach (var (i, left) in new[] { 9, 4, 1, 0 }.Index())
        {
            hand.Tap(game.box[picks[i]]).Tap(game.box[picks[i]]).Tap(game.box[picks[i] ^ 1]).Seconds(0.1f);
            Assert.Equal(i + 1, game.Chosen.Count);
            Assert.Equal(left, game.box.Count(box => box.Get<BoxCollider>().Enabled));
        }
        var numbers = picks.Select(pick => int.Parse(game.label[pick].Text)).ToArray();
        hand.Seconds(2);
        Assert.Equal([-900, -450, 0, 450], picks.Select(pick => (int)game.box[pick].X));
        Assert.Equal(2018, numbers.Sum());
        hand.Until(() => game.End.Active, "the last page").Seconds(1);
        stage.Tap("how").Tap("again").Seconds(1);
        Assert.Empty(stage.Find<CNY_Dog_Manager>().Chosen);
        Assert.Empty(stage.Errors);
    }
}
