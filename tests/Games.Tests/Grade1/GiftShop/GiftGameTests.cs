using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.GiftShop;

namespace Tolvik.Games.Tests.GiftShop;

public class GiftGameTests
{
    private const string Adaptive = "P194_AL", Plain = "P194";

    /// <summary>Sells single gifts until a pair wants two.</summary>
    private static GiftGame AskForTwo(OpenGame open)
    {
        var game = open.Ask<GiftGame>();
        for (; game.Order.Boxes == 1; open.Ask<GiftGame>())
            Submit(open.Stage, game, game.optionScriptArray.Single(option => option.isAnswer));
        return game;
    }

    private static void Submit(IHand hand, GiftGame game, params P26_OptionScript_194[] options)
    {
        foreach (var option in options)
            hand.Tap(option.touch).Seconds(0.4f);
        hand.Tap(game.submitButton.Object).Seconds(0.1f);
    }

    [Theory]
    [InlineData(Plain, "TRIANGLE, ")]
    [InlineData(Adaptive, "Triangle, ")]
    public async Task Full_boxes_take_no_more_and_an_emptied_one_is_filled_again(string scene, string triangle)
    {
        await using var open = await OpenGame.Open(scene, OpenGame.Records(7, new { question = "T", difficulty = 1 }), level: 1);
        var game = AskForTwo(open);
        IHand hand = open.Stage;
        hand.Tap(game.boxes[0].touch).Seconds(0.5f);
        Assert.True(Finder.First<ShowingHand>()?.IsInSight);
        var right = game.optionScriptArray.Where(option => option.isAnswer).ToArray();
        var wrong = game.optionScriptArray.First(option => !option.isAnswer);
        hand.Tap(wrong.touch).Tap(right[0].touch).Tap(right[1].touch);
        Assert.Equal([wrong, right[0]], game.boxes.Select(box => box.Content));
        hand.Seconds(0.5f);
        Assert.True(Finder.First<ShowingHand>()?.IsInSight);
        hand.Tap(game.boxes[0].touch).Tap(game.boxes[0].touch);
        Assert.Equal((1, true), (wrong.stand.Alpha, wrong.touch.Active));

        var before = game.userAnswerList.Count;
        Submit(hand, game, right[1]);
        Assert.Equal([right[1], right[0]], game.boxes.Select(box => box.Content));
        open.Stage.Until(() => game.userAnswerList.Count > before);
        Assert.Equal((triangle + triangle, "1"), (game.userAnswerList[^1].answer, game.userAnswerList[^1].correct));
    }

    [Fact]
    public async Task The_hand_sells_nothing_for_a_child()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 5);
        var game = open.Ask<GiftGame>();
        foreach (var option in game.optionScriptArray.Where(option => !option.isAnswer).Take(game.Order.Boxes))
            ((IHand)open.Stage).Tap(option.touch).Seconds(0.4f);
        Assert.False(open.HandPressesGo());
    }

    [Fact]
    public async Task One_gift_too_few_is_wrong_and_all_misfits_are_crossed_out()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 5);
        var game = (P26_GameManager_194_AL)AskForTwo(open);
        Submit(open.Stage, game, game.optionScriptArray.First(option => option.isAnswer));
        Assert.All(game.optionScriptArray, option =>
            Assert.Equal((true, !option.isAnswer), (option.stand.Alpha > 0, option.redCrossSpriteObject.Active)));
        open.Stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        Assert.Equal(
            game.optionScriptArray.Where(option => option.isAnswer).Select(option => option.Gift.Color),
            game.answerGifts.Where(figure => figure.Object.Active).Select(figure => figure.outline.Color));
    }

    [Fact]
    public async Task The_right_answer_is_gone_by_the_next_question()
    {
        await using var open = await OpenGame.Open(Adaptive);
        var game = open.Ask<GiftGame>();
        Submit(open.Stage, game);
        open.Stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        game.tapToContinueCorrectAnswer!.Hide();
        open.Stage.Until(() => game.TimesAsked == 2);
        Assert.False(game.panelAnswerDisplay!.panel.Active);
    }

    [Fact]
    public async Task A_mistake_in_the_tutorial_puts_the_same_gifts_back()
    {
        await using var open = await OpenGame.Open(Plain);
        var game = open.Ask<GiftGame>(withTutorial: true);
        var order = game.Order;
        Submit(open.Stage, game, game.optionScriptArray.First(option => !option.isAnswer));
        open.Stage.Seconds(2.2f);
        Assert.True(game.IsOpen && game.tutorialSteps!.retryStep!.Active);
        Assert.Same(order, game.Order);
        Assert.All(game.boxes, box => Assert.Null(box.Content));
        open.Stage.Seconds(1);
        Assert.True(game.tutorialSteps!.tutorialStepObjectList[0].Active);
    }
}
