using Tolvik.Games.Grade5.DecimalPath;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade5;

public class PathBoardTests
{
    [Theory]
    [InlineData(1, 3, new[] { 1, 2 }, new[] { 3 }, new[] { 3 })]
    [InlineData(3, 5, new[] { 1, 2 }, new[] { 3, 4 }, new[] { 4, 5 }, new[] { 6 }, new[] { 6, 7 }, new[] { 7 }, new[] { 8 }, new[] { 8 })]
    [InlineData(5, 7, new[] { 1, 2 }, new[] { 3, 4 }, new[] { 4, 5 }, new[] { 6, 7 }, new[] { 7, 8 }, new[] { 8, 9 },
        new[] { 10 }, new[] { 10, 11 }, new[] { 11, 12 }, new[] { 12 },
        new[] { 13 }, new[] { 13, 14 }, new[] { 14 }, new[] { 15 }, new[] { 15 })]
    public void Each_stone_leads_to_those_that_touch_it_in_the_next_row(int level, int rows, params int[][] links)
    {
        var board = PathBoard.Of("258", level);
        Assert.Equal((rows, links.Length), (board.Rows, board.End));
        Assert.Equal(links, Enumerable.Range(0, board.End).Select(stone => board.LinksOf(stone).ToArray()));
        Assert.Empty(board.LinksOf(board.End));
    }

    [Theory]
    [InlineData("247", 2, "500", "5", "÷10 x1 ÷10")]
    [InlineData("247", 4, "30", "30", "x10 ÷10 x1 ÷10 x10")]
    [InlineData("247", 4, "1100", "1100000", "x10 x1 x10 ÷1 x10")] // A thousand times as much.
    [InlineData("255", 4, "4.2", "0.42", "÷10^1 x10^1 ÷10^1 x10^1 ÷10^1")]
    [InlineData("255", 5, "4.2", "0.0042", "÷10^1 x10^1 ÷10^1 ÷10^3 x10^1")]
    [InlineData("255", 5, "4.2", "4200", "x10^1 x10^2 ÷10^1 x10^2 ÷10^1")]
    [InlineData("258", 2, "3.2", "3.34", "+0.01 +0.04 +0.09")]
    [InlineData("258", 2, "1", "1.50", "+0.01 +0.4 +0.09")] // As much as 1.5.
    [InlineData("258", 4, "1", "2.61", "+0.09 +0.05 +0.5 +0.07 +0.9")]
    [InlineData("258", 5, "1", "0.04", "-0.05 +0.09 -0.2 -0.7 -0.1")]
    public void A_way_is_found_to_all_that_the_board_can_reach(string planet, int level, string start, string target, string way)
    {
        var board = PathBoard.Of(planet, level);
        var asked = PathQuestion.Read(new ResponseQuestion { question = start, answer = target }, board);
        Assert.Equal(way, string.Join(" ", board.FindWay(asked.Start, asked.Target)!.Select(stone => $"{board[stone]}")));
    }

    [Theory]
    [InlineData("1", "1.3")] // Not with the stones of this board.
    [InlineData("1", "")]
    [InlineData("1,5", "2")]
    [InlineData("NaN", "NaN")]
    public void A_target_without_a_way_is_refused(string start, string target)
    {
        var record = new ResponseQuestion { question = start, answer = target };
        Assert.Throws<FormatException>(() => PathQuestion.Read(record, PathBoard.Of("258", 2)));
    }

    [Fact]
    public void Numbers_stay_exact_however_small_they_get()
    {
        var board = PathBoard.Of("255", 5);
        var least = board.Ways.Min(way => board.Reach(4.2m, way));
        Assert.Equal("0.000042", Operation.Write(least));
        Assert.Equal("0.3", Operation.Write(Operation.Parse("+0.1").From(0.2m)));
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        (string, PathQuestions)[] makers =
            [("247", new TensQuestions()), ("255", new PowersQuestions()), ("258", new HundredthsQuestions())];
        foreach (var (planet, maker) in makers)
        {
            // Rows to look through, then digits or kinds of steps to keep in mind.
            MakerCheck.GrowsHarder(maker, (question, level) => 10 * PathBoard.Of(planet, level).Rows
                + $"{question.Start}".Trim('0').Length + (level is 3 or 5 && planet != "247" ? 2 : 0));
            MakerCheck.AllCanBeRead<ResponseQuestion>(planet, (record, level) => PathQuestion.Read(record, PathBoard.Of(planet, level)));
        }
    }
}
