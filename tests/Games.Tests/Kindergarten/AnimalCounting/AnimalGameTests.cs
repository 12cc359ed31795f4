using Tolvik.Engine;
using Tolvik.Games.Kindergarten.AnimalCounting;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.AnimalCounting;

public class AnimalGameTests
{
    private const string Adaptive = "P33_CountingWild_P300_AL", Plain = "P299";

    private static string Questions(int asked) => OpenGame.Records(3, new { answer = asked, question_param_1 = 2, question_param_2 = 1 });

    private static TapAnimal[] AskedOf(AnimalGame game) => [.. game.Animals.Where(animal => animal.Kind == game.Asked)];

    [Theory]
    [InlineData(4)]
    [InlineData(11)]
    public async Task Only_the_asked_count_and_each_once_and_the_panel_shows_them_all(int count)
    {
        await using var open = await OpenGame.Open(Adaptive, Questions(count));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P299_Proto>());
        var (asked, other) = (AskedOf(game), game.Animals.First(animal => animal.Kind != game.Asked));
        IHand hand = stage;
        hand.Tap(asked[2].Object).Tap(other.Object).Tap(asked[2].Object).Tap(asked[0].Object).Seconds(0.5f);
        Assert.Equal([2, 0, 1, 0], asked.Take(4).Select(animal => animal.badge.Number));
        Assert.Equal(game.line.TickAt(1).Object.MiddleOnStage.X, game.selector.MiddleOnStage.X, 1f);

        hand.Tap(game.submit.Object).Tap(asked[1].Object);
        stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        Assert.Equal((Tint.Red.Lower.StrikeOut("2"), $"{count}"), (game.countLabel.Text, game.solved.correctansnumlabel.Text));
        Assert.Equal(count, game.solved.showcorrectanimals.Count(marker => marker.Object.Active));

        Assert.Equal(("2", "0"), open.OnlyAnswer());
        Assert.Equal((0, count), (game.Counted, AskedOf(game).Length));
        Assert.All(game.Animals, animal => Assert.True(animal is { IsCounted: false, badge.Number: 0 }));
    }

    [Fact]
    public async Task The_question_can_be_heard_again_after_a_number_broke_it_off()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions(3));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P299_Proto>());
        stage.Until(() => game.narrator.IsAnybodySpeaking);
        IHand hand = stage;
        hand.Tap(AskedOf(game)[0].Object).Seconds(2);
        Assert.False(game.narrator.IsAnybodySpeaking);

        hand.Tap(stage.Find<Game.Framework.SpokenTask>().Object).Seconds(0.2f);
        Assert.True(game.narrator.IsAnybodySpeaking);
    }

    [Fact]
    public async Task The_plain_tutorial_begins_anew_after_a_mistake_and_leads_to_GO_after_two()
    {
        await using var open = await OpenGame.Open(Plain);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P299>(withTutorial: true));
        var steps = game.tutorialSteps!;
        IHand hand = stage;
        hand.Tap(game.submit.Object).Until(() => game.IsOpen, "the second try");
        Assert.True(steps.retryStep!.Active);

        hand.Slide(game.handle, 2);
        hand.Slide(game.handle, 0);
        hand.Tap(AskedOf(game)[0].Object).Seconds(0.6f);
        Assert.True(steps.tutorialStepObjectList[0].Active);
        hand.Tap(AskedOf(game)[1].Object).Seconds(0.6f);
        Assert.True(steps.tutorialStepObjectList[1].Active);
        hand.Tap(game.submit.Object).Until(() => game is { IsOpen: true, IsTutorial: false }, "the game");
        Assert.Empty(game.userAnswerList);
    }

    [Fact]
    public async Task Taps_count_from_one_also_after_the_handle_was_moved()
    {
        await using var open = await OpenGame.Open(Plain);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_P299>(withTutorial: true));
        foreach (var mark in new[] { 2, 5, 0 })
        {
            hand.Slide(game.handle, mark);
            hand.Tap(AskedOf(game)[0].Object).Seconds(0.6f);
            Assert.Equal((1, 1, true), (game.Counted, game.handle.Mark, game.tutorialSteps!.tutorialStepObjectList[0].Active));
            hand.Tap(AskedOf(game)[1].Object).Seconds(0.6f);
            Assert.Equal((2, 2, true), (game.Counted, game.handle.Mark, game.tutorialSteps.tutorialStepObjectList[1].Active));
        }
    }

    [Theory]
    [InlineData(3, 0, 3, "4", "1", 3.2f)]
    [InlineData(3, 3, 5, "6", "0", 5.5f)]
    [InlineData(11, 11, null, "12", "1", 3.2f)]
    public async Task In_the_plain_build_the_handle_overrules_the_taps_and_the_record_counts_from_one(
        int count, int taps, int? mark, string answer, string correct, float seconds)
    {
        await using var open = await OpenGame.Open(Plain, Questions(count));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P299>());
        IHand hand = stage;
        foreach (var animal in AskedOf(game).Take(taps))
            hand.Tap(animal.Object).Seconds(0.3f);
        if (mark is not null)
            hand.Slide(game.handle, mark.Value);
        var round = game.TimesAsked;
        hand.Tap(game.submit.Object).Seconds(seconds - 0.2f);
        Assert.Equal((answer, correct, round), (game.userAnswerList[0].answer, game.userAnswerList[0].correct, game.TimesAsked));
        hand.Seconds(0.4f);
        Assert.Equal((round + 1, 0, 0), (game.TimesAsked, game.Counted, game.handle.Mark));
    }
}
