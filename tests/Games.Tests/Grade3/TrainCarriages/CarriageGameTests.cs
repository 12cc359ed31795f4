using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade3.TrainCarriages;

namespace Tolvik.Games.Tests.TrainCarriages;

public class CarriageGameTests
{
    private const string Newer = "P208_AL_New", Adaptive = "P208_AL", Plain = "P208", First = "P208_First";
    private const string Six = """{"id":"1","difficulty":"1","question_param_1":"6","question_param_2":"3"}""", Questions = $"[{Six},{Six}]";

    [Theory]
    [InlineData(Newer, new[] { 2, 2, 2 }, "2", "1")]
    [InlineData(Newer, new[] { 2, 3, 1 }, "1", "0")]
    [InlineData(Newer, new[] { 2, 1, 2 }, "2", "0")]
    [InlineData(Adaptive, new[] { 3, 2, 1 }, "3, 2", "0")]
    [InlineData(Plain, new[] { 2, 2, 2 }, "2, 2", "1")]
    [InlineData(Plain, new[] { 6, 0, 0 }, "6, 0", "0")]
    [InlineData(First, new[] { 1, 2, 3 }, "2", "0")]
    public async Task All_carriages_need_as_many_and_each_build_records_them_in_its_own_way(
        string scene, int[] aboard, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Questions);
        var game = open.Ask<CarriageGame>();
        Submit(open.Stage, game, aboard);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Theory]
    [InlineData(new[] { 1, 1, 1 }, "6 ÷ 3 ≠ 1")]
    [InlineData(new[] { 1, 2, 1 }, "Not the same: 2, 1")]
    [InlineData(new[] { 3, 2, 1 }, "Not the same: 3, 2, 1")]
    public async Task A_mistake_says_what_is_wrong_until_the_right_answer_comes(int[] aboard, string said)
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var (stage, game) = (open.Stage, open.Ask<CarriageGame>());
        Submit(stage, game, aboard);
        string Said() => game.task.Text.Replace("[orange]", "").Replace("[-]", "").Replace('\u00A0', ' ');
        stage.Until(() => Said() == said, said).Seconds(2.5f);
        Assert.Equal(said, Said());
        stage.Until(() => game.solved!.Object.ActiveInHierarchy, "the right answer");
        Assert.Equal(said, Said());
    }

    /// <summary>Lets so many into each carriage, and taps GO.</summary>
    private static void Submit(IHand hand, CarriageGame game, int[] aboard)
    {
        foreach (var (carriage, count) in game.Carriages.ToArray().Zip(aboard))
        {
            if (!carriage.IsChosen)
                hand.Tap(carriage.Object);
            for (var i = 0; i < count; i++)
                hand.Tap(game.platform.Waiting.First().Object).Until(() => game.IsOpen, "the boarding");
        }
        hand.Tap(OpenGame.Go);
    }

    [Fact]
    public async Task A_frame_sends_all_in_it_and_a_smaller_one_leaves_some()
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        IHand hand = open.Stage;
        var places = game.platform.People.Select(person => person.Object.MiddleOnStage).ToArray();
        hand.Press(places[0]).MoveTo(places[^1]);
        Assert.Equal(6, game.selector.Chosen.Count);
        hand.MoveTo(places[1]);
        Assert.Equal(game.platform.People[..2], game.selector.Chosen);
        hand.Release().Until(() => game.IsOpen, "the boarding");
        Assert.Equal((2, 4, 0), (game.train1.Shown[0].Count, game.platform.Waiting.Count(), game.selector.Chosen.Count));
    }

    [Theory]
    [InlineData(Newer)]
    [InlineData(Plain)]
    public async Task Who_is_tapped_while_others_board_follows_into_the_carriage_that_was_chosen_then(string scene)
    {
        await using var open = await OpenGame.Open(scene, Questions);
        var game = open.Ask<CarriageGame>();
        var (people, carriages) = (game.platform.People, game.Carriages.ToArray());
        open.Stage.Tap(people[0].Object).Tap(people[1].Object).Tap(carriages[1].Object).Tap(people[2].Object);
        open.Stage.Until(() => game.IsOpen, "the boarding");
        Assert.Equal([2, 1, 0], carriages.Select(carriage => carriage.Count));
    }

    [Theory]
    [InlineData(0.45f, 0)]
    [InlineData(0, -0.45f)]
    public async Task Who_is_tapped_on_an_ear_or_a_foot_boards_too(float across, float up)
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        var (person, size) = (game.platform.People[0], game.platform.Object.LocalScale.X * new Vector2(Passenger.Width, Passenger.Height));
        open.Stage.Tap(person.Object.MiddleOnStage + size * new Vector2(across, up)).Seconds(1);
        Assert.Equal((1, false), (game.train1.Shown[0].Count, person.IsOnPlatform));
    }

    [Theory]
    [InlineData(0.3f, 5)]
    [InlineData(1.1f, 3)]
    [InlineData(4, 0)]
    [InlineData(4, 5, true)]
    public async Task A_held_carriage_lets_out_one_after_the_other_and_a_stroke_only_one(float seconds, int left, bool isStroke = false)
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        IHand hand = open.Stage;
        hand.Drag(game.platform.People[0].Object, game.platform.People[^1].Object).Until(() => game.IsOpen, "the boarding");
        hand.Press(game.Chosen.Object);
        if (isStroke)
            hand.MoveTo(game.selector.Object);
        hand.Seconds(seconds).Release().Seconds(0.5f);
        Assert.Equal(left, game.Chosen.Count);
    }

    [Fact]
    public async Task A_tap_chooses_a_carriage_and_the_next_one_lets_its_last_passenger_out()
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        IHand hand = open.Stage;
        var (first, second) = (game.train1.Shown[0], game.train1.Shown[1]);
        var (one, other) = (game.platform.People[0], game.platform.People[3]);
        foreach (var person in new[] { one, other })
            hand.Tap(person.Object).Until(() => game.IsOpen, "the boarding");
        hand.Tap(second.Object);
        Assert.Equal((2, false, true), (first.Count, first.IsChosen, second.IsChosen));
        hand.Tap(second.Object).Tap(first.Object);
        Assert.Equal((2, 0, true), (first.Count, second.Count, first.IsChosen));
        hand.Tap(first.Object).Until(() => game.IsOpen, "the way out");
        Assert.Equal((1, false, true), (first.Count, one.IsOnPlatform, other.IsOnPlatform));
        Assert.Equal(other.Spot, other.Object.LocalPosition);
    }

    [Fact]
    public async Task GO_waits_until_every_carriage_was_used()
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        IHand hand = open.Stage;
        hand.Drag(game.platform.People[0].Object, game.platform.People[^1].Object).Until(() => game.IsOpen, "the boarding");
        hand.Tap(OpenGame.Go).Seconds(1);
        Assert.True(game.IsOpen);
    }

    [Fact]
    public async Task A_pause_takes_the_frame_away_and_sends_nobody()
    {
        await using var open = await OpenGame.Open(Newer, Questions);
        var game = open.Ask<CarriageGame>();
        IHand hand = open.Stage;
        hand.Press(game.platform.People[0].Object).MoveTo(game.platform.People[^1].Object);
        GameClock.Scale = 0;
        hand.Seconds(0.1f);
        GameClock.Scale = 1;
        hand.Release().Seconds(1);
        Assert.Equal((0, 6, false), (game.train1.Shown[0].Count, game.platform.Waiting.Count(person => !person.IsChosen), game.selector.frame.Active));
    }

    [Theory]
    [InlineData(Plain)]
    [InlineData(First)]
    public async Task The_tutorial_leads_on_with_each_move_and_comes_again_after_a_mistake(string scene)
    {
        await using var open = await OpenGame.Open(scene, Questions, level: 4);
        var game = open.Ask<CarriageGame>(withTutorial: true);
        IHand hand = open.Stage;
        var steps = game.tutorialSteps!;
        Assert.Equal((4, 2, 1), (game.Asked.People, game.Asked.Carriages, steps.tutorialIndex));
        hand.Tap(game.platform.People[0].Object).Until(() => game.IsOpen, "the boarding");
        Assert.Equal(2, steps.tutorialIndex);
        hand.Tap(game.train1.Shown[0].Object).Until(() => game.IsOpen, "the way out");
        Assert.Equal(3, steps.tutorialIndex);
        hand.Tap(OpenGame.Go).Until(() => game.IsOpen, "the second try");
        Assert.Equal((true, true, 0), (game.IsTutorial, steps.retryStep!.Active, game.userAnswerList.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task The_tutorials_hand_lets_somebody_out_of_whichever_carriage_was_boarded(bool choosesAnother)
    {
        await using var open = await OpenGame.Open(Plain, Questions);
        var game = open.Ask<CarriageGame>(withTutorial: true);
        IHand hand = open.Stage;
        var (boarded, other) = (game.train2.Shown[0], game.train1.Shown[0]);
        hand.Tap(boarded.Object).Tap(game.platform.People[0].Object).Until(() => game.IsOpen, "the boarding");
        if (choosesAnother)
            hand.Tap(other.Object);
        hand.Until(() => Finder.First<ShowingHand>() is { IsPressing: true }, "the hand");
        Assert.InRange(Vector2.Distance(Finder.First<ShowingHand>()!.fingertip.MiddleOnStage, boarded.Object.MiddleOnStage), 0, 20);
    }

    [Fact]
    public async Task The_tutorials_hand_goes_to_the_other_carriage_when_the_words_do()
    {
        await using var open = await OpenGame.Open(Plain, Questions);
        var game = open.Ask<CarriageGame>(withTutorial: true);
        open.CopyHand(); // Some board.
        open.CopyHand(); // One gets out.
        Assert.Equal(3, game.tutorialSteps!.tutorialIndex);
        Assert.InRange(Vector2.Distance(open.CopyHand(), game.train2.Shown[0].Object.MiddleOnStage), 0, 20);
    }
}
