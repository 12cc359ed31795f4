using Tolvik.Engine;
using Tolvik.Games.Grade2.AlienFeeder;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.AlienFeeder;

public class FeederGameTests
{
    private const string Groups = """{"id":"1","question":"2x3","answer":"3+3"}""";
    private const string Tamed = $"[{Groups},{Groups},{Groups}]";

    [Fact]
    public async Task The_first_food_that_is_tapped_decides_even_at_the_end_of_its_ride()
    {
        await using var open = await OpenGame.Open("P204", level: 3);
        var game = open.Ask<FeederGame>();
        IHand hand = open.Stage;
        hand.Until(() => game.Riding.Any(food => food.Object.MiddleOnStage.X > 500), "the end of a ride");
        var last = game.Riding.Single();
        hand.Tap(last.Object.MiddleOnStage with { X = 500 }).Tap(game.belt.Object).Seconds(0.5f);
        Assert.Equal((0, true), (game.Riding.Count(), last.Object.Active));
        hand.Until(() => game.userAnswerList.Count > 0, "the record");
        var correct = int.Parse(last.Text) % 2 == 1 ? "1" : "0";
        Assert.Equal((last.Text, correct), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task What_was_eaten_is_counted_until_the_next_request()
    {
        await using var open = await OpenGame.Open("P244_AL", Tamed, level: 1);
        var game = open.Ask<OneBiteGame>();
        IHand hand = open.Stage;
        Feed(hand, game, rightly: true);
        hand.Until(() => game.proof!.tick.Active, "the proof");
        var proof = Assert.IsType<SolvedGroups>(game.proof);
        Assert.Equal((Sums.Write("3+3=6"), Sums.Write("2x3=6")), (proof.sum.Text, proof.product.Text));
        hand.Until(() => game.TimesAsked == 2 && game.IsOpen, "the second question");
        Assert.False(game.proofCard!.Active);
    }

    [Fact]
    public async Task In_the_plain_build_the_right_food_follows_a_wrong_one()
    {
        await using var open = await OpenGame.Open("P244", Tamed, level: 1);
        var game = open.Ask<OneBiteGame>();
        Feed(open.Stage, game, rightly: false);
        ((IHand)open.Stage).Until(() => game.proof.tick.Active, "the right food").Seconds(1);
        Assert.Equal((true, Sums.Write("3+3=6")), (game.proof.tick.ActiveInHierarchy, game.proof.sum.Text));
    }

    [Fact]
    public async Task A_monster_grows_with_each_right_food_and_stays_as_it_is_after_a_wrong_one()
    {
        await using var open = await OpenGame.Open("P244", Tamed, level: 1);
        var game = open.Ask<FeederGame>();
        var baby = game.guests.Current;
        Feed(open.Stage, game, rightly: true);
        ((IHand)open.Stage).Until(() => game.TimesAsked == 2 && game.IsOpen, "the second question");
        Assert.Same(game.guests.figures[1], game.guests.Current);
        Feed(open.Stage, game, rightly: false);
        ((IHand)open.Stage).Until(() => game.TimesAsked == 3 && game.IsOpen, "the third question");
        Assert.Same(game.guests.figures[1], game.guests.Current);
        Assert.NotSame(baby, game.guests.Current);
    }

    [Fact]
    public async Task In_the_oldest_build_an_alien_bears_two_wrong_foods_and_the_last_one_is_recorded_by_its_value()
    {
        await using var open = await OpenGame.Open("P204_First", level: 5);
        var game = open.Ask<GameManager_AlienFeeder>();
        IHand hand = open.Stage;
        for (var bite = 1; bite <= 2; bite++)
        {
            Feed(hand, game, rightly: false);
            hand.Seconds(1);
            Assert.True(game.IsOpen && game.scientist.figure.Object.Active);
        }
        var right = Feed(hand, game, rightly: true);
        hand.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal(($"{ParityAppetite.ValueOf(right)}", "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));

        hand.Until(() => game.IsOpen, "the second question");
        for (var bite = 1; bite <= 3; bite++)
            Feed(hand, game, rightly: false);
        hand.Until(() => game.userAnswerList.Count > 1, "the record");
        Assert.Equal("0", game.userAnswerList[1].correct);
    }

    [Fact]
    public async Task In_the_oldest_build_a_monster_bears_no_wrong_food_and_the_right_one_is_recorded()
    {
        await using var open = await OpenGame.Open("P244_First", Tamed, level: 1);
        var game = open.Ask<GameManager_AlienFeeder>();
        Feed(open.Stage, game, rightly: false);
        Assert.Equal(("3+3", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_belt_hurries_only_while_its_button_is_held_also_when_a_question_ends_meanwhile()
    {
        await using var open = await OpenGame.Open("P244_First", Tamed, level: 1);
        var game = open.Ask<GameManager_AlienFeeder>();
        IHand hand = open.Stage;
        hand.Seconds(1);
        var pace = game.belt.Speed;
        hand.Press(game.fastForward.Object).Seconds(0.1f);
        Assert.Equal(4 * pace, game.belt.Speed, 1f);
        game.TrySubmit();
        hand.Seconds(0.5f).Release().Until(() => game.TimesAsked == 2 && game.IsOpen, "the second question").Seconds(1);
        Assert.Equal(pace, game.belt.Speed, 1f);
    }

    [Fact]
    public async Task Foods_never_ride_over_each_other_when_the_belt_slows_down()
    {
        const float foodWidth = 640;
        await using var open = await OpenGame.Open("P204_First", level: 1);
        var game = open.Ask<GameManager_AlienFeeder>();
        IHand hand = open.Stage;
        hand.Press(game.fastForward.Object).Until(() => game.Riding.Any(food => food.Object.MiddleOnStage.X > 400), "the first food");
        hand.Until(() => game.Riding.Any(food => food.Object.MiddleOnStage.X < -700), "the next food").Release();
        hand.Until(() => game.Riding.Count() == 2, "a third food");
        var places = game.Riding.Select(food => food.Object.MiddleOnStage.X).ToArray();
        Assert.InRange(MathF.Abs(places[0] - places[1]), foodWidth, 2 * foodWidth);
    }

    private static string Feed(IHand hand, FeederGame game, bool rightly)
    {
        Food? food = null;
        hand.Until(() => (food = game.Riding.FirstOrDefault(each =>
            game.Appetite.Accepts(each.Text) == rightly && MathF.Abs(each.Object.MiddleOnStage.X) < 220)) is not null, "such a food");
        hand.Tap(food!.Object);
        return food.Text;
    }
}
