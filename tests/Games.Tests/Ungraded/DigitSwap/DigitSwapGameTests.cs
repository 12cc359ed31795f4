using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.DigitSwap;

namespace Tolvik.Games.Tests.DigitSwap;

public class DigitSwapGameTests
{
    private const string Scene = "P341_AL";

    [Fact]
    public async Task Two_taps_swap_digits_also_between_rows_and_the_question_stays()
    {
        await using var open = await OpenGame.Open(Scene, Questions("23x14"));
        var (stage, sheet) = (open.Stage, open.Ask<GameManager_VozivizEvere>().currentType.sheet);
        IHand hand = stage;
        hand.Tap(sheet[0, 0].Object).Seconds(0.5f);
        Assert.True(Finder.First<ShowingHand>()?.IsInSight);
        hand.Solve(sheet).Tap(sheet[2, 1].Object).Tap(sheet[0, 0].Object);
        Assert.Equal((sheet[2, 1], "23"), (sheet.Held, sheet.Read(0)));
        hand.Tap(sheet[4, 2].Object);
        Assert.Equal(("32", "922"), (sheet.Read(2), sheet.Read(4)));
        hand.Tap(sheet[4, 0].Object).Seconds(0.6f).Tap(sheet[4, 0].Object);
        Assert.Null(sheet.Held);
        Assert.Equal("922", sheet.Read(4));
    }

    /// <summary>A digit in the wrong row makes it wrong, though the product reads right.</summary>
    [Fact]
    public async Task Every_row_counts()
    {
        await using var open = await OpenGame.Open(Scene, Questions("23x14"));
        var game = open.Ask<GameManager_VozivizEvere>();
        var sheet = game.currentType.sheet;
        ((IHand)open.Stage).Solve(sheet).Tap(sheet[2, 1].Object).Tap(sheet[3, 2].Object).Tap(OpenGame.Go);
        Assert.Equal(("322", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_points_have_moved_before_the_child_begins_and_the_quotient_keeps_its_own()
    {
        await using var open = await OpenGame.Open(Scene, Questions("4.5/0.5"));
        var game = open.Ask<GameManager_VozivizEvere>();
        var sheet = game.currentType.sheet;
        Assert.Equal("5. 45.", string.Concat(sheet.Cells.Where(cell => cell.Row == 1 && cell.Object.Active).Select(cell => cell.Digit)));
        ((IHand)open.Stage).Solve(sheet).Tap(OpenGame.Go);
        Assert.Equal(("9.", "1"), open.OnlyAnswer());
    }

    private static string Questions(string question)
    {
        var record = Calculation.Of(question).ToRecord();
        return OpenGame.Records(7, new { record.question, record.answer, record.questionparameter });
    }
}
