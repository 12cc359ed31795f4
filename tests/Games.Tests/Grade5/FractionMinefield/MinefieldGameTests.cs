using Tolvik.Engine;
using Tolvik.Games.Grade5.FractionMinefield;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class MinefieldGameTests
{
    private static Task<OpenGame> Open(string question, int level, string scene = "P260_AL") =>
        OpenGame.Open(scene, OpenGame.Records(5, new { question, answer = "" }), level: level);

    private static IHand Swipe(OpenGame open, MinefieldGame game) => ((IHand)open.Stage)
        .Swipe(game.swipes.Object, new(200, 0)).Swipe(game.swipes.Object, new(0, -200))
        .Until(() => game.IsOpen && game.IsAnswering, "the mines");

    [Fact]
    public async Task Each_way_of_swiping_shows_its_own_fraction_and_the_time_runs_afterwards()
    {
        await using var open = await Open("2/3x3/5", level: 2);
        var (hand, game) = ((IHand)open.Stage, open.Ask<MinefieldGame>());
        hand.Swipe(game.swipes.Object, new(0, 200)).Swipe(game.swipes.Object, new(-200, 0)).Seconds(1);
        Assert.Equal((false, false), (game.field.HasColumns, game.field.HasRows));
        hand.Swipe(game.swipes.Object, new(200, 0)).Seconds(20);
        Assert.Equal((false, true, 15), (game.field.HasColumns, game.field.HasRows, game.timer!.remainingTime));
        hand.Swipe(game.swipes.Object, new(0, -200)).Until(() => game.IsAnswering, "the mines").Seconds(2);
        Assert.InRange(game.timer.remainingTime, 12.5f, 13.5f);
        Assert.Equal(6, game.field.mines.Count(mine => mine.Object.Active));
    }

    [Theory]
    [InlineData(1, "6/1", "6/15")]
    [InlineData(4, "0/15", "6/15")]
    [InlineData(5, "0/1", "2/5")]
    public async Task Each_level_asks_for_its_terms_and_an_equal_fraction_is_right(int level, string atFirst, string entered)
    {
        await using var open = await Open("2/3x3/5", level);
        var game = open.Ask<MinefieldGame>();
        var hand = Swipe(open, game);
        Assert.Equal(atFirst, game.entry.Written);
        var fraction = Fraction.Parse(entered);
        foreach (var (term, value) in new[] { (game.entry.numerator, fraction.Numerator), (game.entry.denominator, fraction.Denominator) })
            if (term.more.Object.Active)
                hand.Step(term, value);
        hand.Tap(game.submit.Object);
        Assert.Equal((entered, "1"), open.OnlyAnswer());
    }

    /// <summary>She looks for three seconds, and then taps four times a second.</summary>
    [Fact]
    public async Task Who_taps_has_time_for_the_largest_numbers_of_the_last_level()
    {
        var largest = Enumerable.Range(0, 1000).Select(seed => new FieldQuestions().Make(5, seed))
            .MaxBy(field => field.Product.Numerator + field.Product.Denominator)!;
        await using var open = await Open(largest.Question, level: 5);
        var game = open.Ask<MinefieldGame>();
        var (hand, entry, product) = (Swipe(open, game).Seconds(3), game.entry, largest.Product);
        foreach (var (term, value) in new[] { (entry.numerator, product.Numerator), (entry.denominator, product.Denominator) })
            while (game.IsOpen && term.Value < value)
                hand.Tap(term.more.Object).Seconds(0.17f);
        hand.Tap(game.submit.Object);
        Assert.Equal(($"{product}", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task When_time_is_up_what_stands_is_recorded_and_not_the_right_answer()
    {
        await using var open = await Open("1/2x1/2", level: 2, "P260");
        var game = open.Ask<MinefieldGame>();
        Swipe(open, game).Tap(game.entry.numerator.more.Object).Tap(game.entry.numerator.more.Object).Seconds(17);
        Assert.Equal((1, "4"), (game.entry.numerator.Value, $"{game.entry.denominator.Value}"));
        Assert.Equal(("2/4", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_tutorials_second_try_lays_the_mines_by_itself_and_wants_the_terms_that_are_seen()
    {
        await using var open = await Open("1/2x1/2", level: 5, "P260");
        var game = open.Ask<MinefieldGame>(withTutorial: true);
        Swipe(open, game).Step(game.entry.numerator, 2).Tap(game.submit.Object)
            .Until(() => game.TimesAsked == 2 && game.IsOpen, "a second try");
        Assert.Equal((true, "0/4"), (game.IsAnswering, game.entry.Written));
        ((IHand)open.Stage).Step(game.entry.numerator, 1).Tap(game.submit.Object)
            .Until(() => !game.IsTutorial && game.IsOpen, "the first question");
        Assert.Equal((false, "0/1", 0), (game.IsAnswering, game.entry.Written, game.userAnswerList.Count));
    }
}
