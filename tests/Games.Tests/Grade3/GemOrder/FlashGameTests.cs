using Tolvik.Engine;
using Tolvik.Games.Grade3.GemOrder;

namespace Tolvik.Games.Tests.GemOrder;

public class FlashGameTests
{
    private const string Adaptive = "P343_AL", Plain = "P343";

    private static readonly string FromEleven = OpenGame.Records(7, new { question = "11,12,13,14", difficulty = 2 });

    private static void Tap(OpenGame open, FlashGame game, params int[] numbers)
    {
        foreach (var number in numbers)
        {
            open.Stage.Until(() => game.IsOpen, "the cards");
            ((IHand)open.Stage).Seconds(0.5f).Tap(game.CardOf(number).Object).Seconds(0.1f);
        }
    }

    [Theory]
    [InlineData(Plain, new[] { 11, 12, 13, 14 }, "11, 12, 13, 14", "1", 3)]
    [InlineData(Plain, new[] { 12, 13, 14, 11, 11, 12, 13, 14 }, "11, 12, 13, 14", "1", 2)]
    [InlineData(Plain, new[] { 11, 13, 11, 13, 11, 13 }, "11, 13", "0", 0)]
    [InlineData(Plain, new[] { 11, 11, 12, 12, 11, 12, 12 }, "11, 12, 12", "0", 0)]
    [InlineData(Adaptive, new[] { 12, 12, 11, 12, 13, 11, 11, 12, 13, 14 }, "11, 12, 13, 14", "1", 3)]
    [InlineData(Adaptive, new[] { 11, 14, 12, 11, 13, 12 }, "13, 12", "0", 0)]
    public async Task Three_cards_out_of_turn_lose_the_question(string scene, int[] taps, string answer, string correct, int chances)
    {
        await using var open = await OpenGame.Open(scene, FromEleven, level: 2);
        var game = open.Ask<FlashGame>();
        Tap(open, game, taps);
        Assert.Equal(chances, game.lights.Left);
        open.Stage.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal((answer, correct), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        open.Stage.Until(() => game is { IsOpen: true, TimesAsked: > 1 }, "the next question");
        Assert.Equal((3, 0), (game.lights.Left, game.Chosen.Count));
    }

    /// <summary>After the mistake the row begins anew, and any card may be its first.</summary>
    [Fact]
    public async Task Who_taps_on_and_on_at_a_refused_card_chooses_it_once_it_is_right()
    {
        await using var open = await OpenGame.Open(Adaptive, FromEleven, level: 2);
        var game = open.Ask<FlashGame>();
        Tap(open, game, 11);
        open.Stage.TapOnAndOn(open.Stage.PlaceOf(game.CardOf(13).Object), 0.3f, () => game.Chosen is [13], "the card");
        Assert.Equal(2, game.lights.Left);
    }

    [Theory]
    [InlineData(new[] { 11, 13 }, new[] { true, false, true, false })]
    [InlineData(new[] { 12, 13, 11 }, new[] { false, true, true, false })]
    public async Task A_number_left_out_is_a_hole_in_the_crown(int[] taps, bool[] filled)
    {
        await using var open = await OpenGame.Open(Adaptive, FromEleven, level: 2);
        var game = open.Ask<FlashGame>();
        Tap(open, game, taps);
        Assert.Equal(filled, game.crown.gems.Select(gem => gem.Object.Active));
        open.Stage.Until(() => game.IsOpen, "the next try");
        Assert.DoesNotContain(game.crown.gems, gem => gem.Object.Active);
    }

    [Fact]
    public async Task A_word_can_be_heard_without_being_chosen()
    {
        await using var open = await OpenGame.Open(Adaptive, FromEleven, level: 4);
        var game = open.Ask<FlashGame>();
        Tap(open, game, 11);
        ((IHand)open.Stage).Tap(game.CardOf(14).hear!.Object).Seconds(0.2f);
        Assert.Equal((1, 3), (game.Chosen.Count, game.lights.Left));
    }

    [Fact]
    public async Task The_adaptive_level_overrules_the_record_and_the_panel_repeats_the_cards_in_order()
    {
        await using var open = await OpenGame.Open(Adaptive, OpenGame.Records(7, new { question = "7,8,9,10", difficulty = 1 }), level: 5);
        var game = open.Ask<P22_GameManager_343_AL>();
        Assert.Equal(5, game.CurrentLevel);
        Assert.DoesNotContain(game.cards, card => card.Form == CardForm.Digits);
        Tap(open, game, 7, 9, 7, 9, 7, 9);
        open.Stage.Until(() => game.panelAnswerDisplay!.panel.Active, "the panel");
        Assert.Equal([7, 8, 9, 10], game.answerCards.Select(card => card.Number));
        Assert.All(game.answerCards, card =>
            Assert.Equal((game.CardOf(card.Number).Form, game.CardOf(card.Number).Tint), (card.Form, card.Tint)));
    }

    [Fact]
    public async Task The_tutorial_gives_new_chances_until_it_is_solved()
    {
        await using var open = await OpenGame.Open(Plain);
        var game = open.Ask<FlashGame>(withTutorial: true);
        Assert.True(game.tutorialSteps!.tutorialHighlightList[0].Active);
        Tap(open, game, 1, 3, 1, 3, 1, 3);
        open.Stage.Until(() => game.tutorialSteps!.retryStep!.Active, "the word about the mistake");
        open.Stage.Until(() => game is { IsOpen: true, TimesAsked: 2 }, "the second try");
        // Any later its voice would cut off the task.
        Assert.Equal((3, true), (game.lights.Left, game.tutorialSteps!.tutorialStepObjectList[0].Active));

        Tap(open, game, 1, 2, 3, 4);
        open.Stage.Until(() => game.closingCards[0].Object.Active, "the end of the tutorial");
        Assert.Empty(game.userAnswerList);
    }
}
