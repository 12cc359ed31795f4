/*
 * Plays the taxi scenes through a simulated hand: cards are tapped to load passengers, the load is
 * submitted or runs out of time, and the flight, the panel and the recorded answer are checked.
 * Board is the shared way in, as it waits for the deal before it taps. Most tests open a scene
 * with three equal questions, while the tutorial and story tests open it without records. Many
 * waits are tied to the length of an animation, so a change of timing in the game can break a test
 * whose rule still holds.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.SpaceTaxi;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SpaceTaxi;

public class TaxiGameTests
{
    /// <summary>
    /// Seven can be made by the card 7 alone or by 6 and 1. That lets the same record tell apart
    /// scenes that want a sum from those that want the one card with the number.
    /// </summary>
    private const string Seven =
        """{"id":"1","difficulty":"2","question":"7","answer_option_1":"7","answer_option_2":"6","answer_option_3":"1"}""";
    private const string Sevens = $"[{Seven},{Seven},{Seven}]";

    /// <summary>
    /// Waits until the cards are dealt, then taps the first card of each value in the order given.
    /// A value that wasn't dealt throws in First, and a repeated value taps the same card again.
    /// Without values it only waits.
    /// </summary>
    private static void Board(IHand hand, TaxiGame game, params int[] values)
    {
        hand.Seconds(P02_NumberCardScript.Dealing + 0.1f);
        foreach (var value in values)
            hand.Tap(game.Dealt.First(card => card.cardIntValue == value).face.Object);
    }

    [Theory]
    [InlineData("P157"), InlineData("P157_AL")]
    public async Task Reset_empties_the_taxi_and_every_card_can_be_tapped_again(string scene)
    {
        await using var open = await OpenGame.Open(scene, Sevens);
        var (stage, game) = (open.Stage, open.Ask<TaxiGame>());
        Board(stage, game, 7, 1);
        // The cards 7 and 1 seat 7 + 1 = 8 passengers, one more than the question wants.
        Assert.Equal(8, game.taxi.cabin.passengers.Count(passenger => passenger.Object.Active));

        stage.Tap(game.resetButtonObject).Seconds(0.5f);
        Assert.DoesNotContain(game.taxi.cabin.passengers, passenger => passenger.Object.Active);

        Board(stage, game, 1, 6);
        stage.Tap(game.submitButton.Object);
        // The answer lists the cards in the order of the taps, with a separator also after the
        // last. A 7 left over from before the reset would show up here.
        Assert.Equal(("1, 6, ", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task Who_touches_the_passengers_sees_how_they_get_out_again()
    {
        await using var open = await OpenGame.Open("P02_SpaceTaxi_K_505_AL", Sevens);
        IHand hand = open.Stage;
        var game = open.Ask<TaxiGame>();
        Board(hand, game, 6);
        var passenger = game.taxi.cabin.passengers[0].Object;
        // The first touch alone isn't the condition: after the second one, some visible hand must
        // have its fingertip over the reset button.
        hand.Seconds(1).Tap(passenger).Seconds(0.5f).Tap(passenger).Until(
            () => Finder.All<ShowingHand>().Any(
                shown => shown.IsInSight && Pointer.At(shown.fingertip.MiddleOnStage)?.Object == game.resetButtonObject),
            "the hand on the reset button");
    }

    [Theory]
    [InlineData(new[] { 7, 1 }, Taxi.TooHeavy, "7+1!=7")]
    [InlineData(new[] { 6 }, Taxi.TooLight, "6!=7")]
    [InlineData(new int[0], Taxi.TooLight, "")]
    public async Task A_wrong_load_shows_in_the_flight_and_the_panel_seats_the_right_one(int[] tapped, string failure, string sum)
    {
        await using var open = await OpenGame.Open("P157_AL", Sevens);
        var (stage, game) = (open.Stage, open.Ask<AdaptiveTaxiGame>());
        Board(stage, game, tapped);
        stage.Tap(game.submitButton.Object).Seconds(1);
        Assert.True(game.taxi.hull.IsIn(failure));
        // An empty taxi has no sum to write, so the question stays in view. Otherwise the sum
        // takes its place, such as 7+1!=7.
        Assert.Equal((Sums.Write(sum), sum == ""), (game.answer.Text, game.asked.Active));

        stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        // The panel shows 6 and 1 although the card 7 would do as well, because a pair is
        // preferred to a single card.
        Assert.Equal([6, 1], game.solved.cards.Where(card => card.Object.Active).Select(card => card.cardIntValue));
        Assert.Equal(7, game.solved.cabin.Count);
    }

    [Fact]
    public async Task The_solved_sum_stands_in_the_card_until_the_next_question()
    {
        await using var open = await OpenGame.Open("P157_AL", Sevens);
        var (stage, game) = (open.Stage, open.Ask<AdaptiveTaxiGame>());
        Board(stage, game, 6, 1);
        stage.Tap(game.submitButton.Object).Until(() => game.userAnswerList.Count > 0);
        Assert.Equal((Sums.Write("6+1=7"), true, false), (game.answer.Text, game.answer.Object.Active, game.asked.Active));
        stage.Until(() => game.IsOpen, "the next question");
        // The next question has the same number, so only the two Active flags tell that the solved
        // sum has made room for it.
        Assert.Equal((false, true), (game.answer.Object.Active, game.asked.Active));
    }

    [Theory]
    [InlineData("P157"), InlineData("P157_Proto"), InlineData("P157_First")]
    public async Task In_the_older_builds_the_right_cards_stay_after_a_mistake(string scene)
    {
        await using var open = await OpenGame.Open(scene, Sevens);
        var (stage, game) = (open.Stage, open.Ask<TaxiGame>());
        Board(stage, game, 7, 1);
        stage.Tap(game.submitButton.Object).Seconds(0.4f);
        // A card counts as gone when it is inactive or shrunk to nothing, hence the check of its
        // scale. Of the tapped 7 and 1 only the 1 belongs to the solution 6 + 1, and the untapped
        // 6 stays too.
        Assert.Equal([6, 1], game.Dealt.Where(card => card.Object is { Active: true, WorldScale.X: > 0 }).Select(card => card.cardIntValue));
    }

    [Fact]
    public async Task A_plain_build_marks_the_bar_before_the_cover_closes()
    {
        await using var open = await OpenGame.Open("P157", Sevens);
        var (stage, game) = (open.Stage, open.Ask<TaxiGame>());
        Board(stage, game, 7);
        stage.Tap(game.submitButton.Object).Seconds(3.8f);
        // The answer must be recorded while the cover is still away, and half a second later the
        // cover must be there. Both moments lie close to the change, so the waits can't be
        // rounded.
        Assert.Equal((1, false), (game.userAnswerList.Count, game.cover.cover.Object.Active));
        stage.Seconds(0.5f);
        Assert.True(game.cover.cover.Object.Active);
    }

    [Fact]
    public async Task The_oldest_build_tells_its_story_and_its_demonstration_leads_into_the_game()
    {
        await using var open = await OpenGame.Open("P157_First");
        open.Stage.Game.Enter();
        var (stage, game) = (open.Stage, open.Stage.Find<P02_SpaceTaxiNoTimer_ScriptManager>());
        stage.Until(() => game.GetCurrentGameStatus() == GameManager_Tolvik.GameStatus.READY).Seconds(1);
        Assert.True(stage.Shows("drivers are sick"));
        // The demonstration is started directly and looked at midway, 9.5 seconds in, when its
        // text is showing and the game isn't open yet.
        game.StartRoutine(game.StartTutorialAnimation());
        stage.Seconds(9.5f);
        Assert.Equal((Localiser.English("Click Fly"), false), (game.demonstration.text.Text, game.IsOpen));
        stage.Until(() => game.IsOpen, "the first question");
        Assert.False(game.IsTutorial || game.demonstration.sheet.Active);
    }

    /// <summary>
    /// P505 wants the single card, so 7 is right and 6 with 1 is wrong although they add up. Nobody
    /// aboard is written as "0", not as an empty text.
    /// </summary>
    [Theory]
    [InlineData("P505", new[] { 7 }, "7, ", "1")]
    [InlineData("P505", new[] { 6, 1 }, "6, 1, ", "0")]
    [InlineData("P103", new int[0], "0", "0")]
    public async Task When_time_is_up_who_is_aboard_is_the_answer(string scene, int[] tapped, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Sevens);
        var (stage, game) = (open.Stage, open.Ask<TaxiGame>());
        Board(stage, game, tapped);
        // Board has already used up some of the time, so waiting for the whole timer surely passes
        // its end.
        stage.Seconds(game.gameTimer);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Theory]
    [InlineData("P157", new[] { 1, 2 }, new[] { 1, 6 })]
    [InlineData("P504", new[] { 3 }, new[] { 4 })]
    [InlineData("P157_First", new[] { 2, 5 }, new[] { 5, 3 })]
    public async Task The_tutorial_offers_Fly_after_its_taps_and_ends_only_with_the_right_load(string scene, int[] wrong, int[] right)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, game) = (open.Stage, open.Ask<TaxiGame>(withTutorial: true));
        // Everything but the last tap comes first, to show that Fly isn't offered too early. For a
        // single card this slice is empty and Board only waits.
        Board(stage, game, wrong[..^1]);
        Assert.False(game.CanFly);

        Board(stage, game, wrong[^1]);
        stage.Tap(game.resetButtonObject).Seconds(0.5f);
        Assert.Empty(game.Tapped);

        // The reset has emptied the load, so the whole wrong load is tapped again before Fly can
        // be tried.
        Board(stage, game, wrong);
        Assert.True(game.CanFly && game.tutorialSteps!.tutorialStepObjectList[0].Active);
        stage.Tap(game.submitButton.Object).Seconds(0.5f);
        Assert.True(game.tutorialSteps!.retryStep!.Active);

        stage.Until(() => game.IsOpen).Seconds(1.2f);
        Assert.False(game.tutorialSteps.retryStep.Active);
        // The taxi is empty again, so the words ask for cards, not for Fly.
        Assert.True(game.tutorialSteps.tutorialStepObjectList[0].Active);
        Board(stage, game, right);
        Assert.True(game.tutorialSteps.tutorialStepObjectList[1].Active);
        stage.Tap(game.submitButton.Object).Until(() => game.closingCards[0].Object.Active, "the closing card").Seconds(0.5f);
        stage.Tap(game.closingCards[0].button.Object).Until(() => game.IsOpen && !game.IsTutorial, "the first question");
        // The loads flown in the tutorial, wrong and right, must leave no answer behind when the
        // first real question opens.
        Assert.Empty(game.userAnswerList);
    }
}
